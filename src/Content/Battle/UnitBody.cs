/*
 * Gives a unit its picture, a shadow on a child object, and an animation component that is handed
 * both renderers. The renderers are therefore made first, and the animation is what the caller
 * gets back.
 */
using Redoubt.Engine;

namespace Redoubt.Content;

internal static class UnitBody
{
    /// <summary>Adds an animated body to a unit's object, with its shadow below all bodies.</summary>
    public static T addBody<T>(this SceneObject unit, Sprite first) where T : SingleSpriteAnimationManager, new()
    {
        var body = unit.add<SpriteRenderer>(renderer => renderer.Sprite = first);
        var shadow = unit.addChild("Shadow").add<SpriteRenderer>(renderer =>
        {
            // Taken from the same sprite as the body, so that the two match before any animation
            // has run.
            renderer.Sprite = first.Shadow;
            renderer.SortingLayerId = GlobalSortingsLayers.behindDefault;
        });
        shadow.SceneObject.add<BodyShadow>(follower => follower.body = body);
        return unit.add<T>(animation => (animation.SpriteRenderer, animation.ShadowRenderer) = (body, shadow));
    }
}
