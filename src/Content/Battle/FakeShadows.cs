using Redoubt.Engine;

namespace Redoubt.Content;

internal static class FakeShadows
{
    /// <summary>For small things that fly. Units have their own shadow in each picture.</summary>
    public static SpriteRenderer addFakeShadow(this SceneObject caster, float size)
    {
        var shadow = caster.addChild("Shadow").add<SpriteRenderer>(spot =>
        {
            (spot.Sprite, spot.Colour) = (Art.Effects.Glow, Colour.Black);
            spot.SortingLayerId = GlobalSortingsLayers.behindDefault;
        });
        caster.add<FakeShadowCaster>(light => (light.Shadow, light.size) = (shadow, size));
        return shadow;
    }
}
