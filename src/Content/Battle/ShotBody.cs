using Redoubt.Engine;

namespace Redoubt.Content;

internal static partial class ShotBody
{
    /// <summary>Something that flies, with a trail behind it.</summary>
    public static SpriteRenderer addShot(this SceneObject shot, Sprite picture, float size, Colour colour, Material trailLook, Colour trailColour)
    {
        shot.add<TrailRenderer>(trail =>
        {
            // Among the units: the blast at its end lies over it.
            trail.SharedMaterial = trailLook;
            trail.Colour = trailColour;
            trail.Width = size * 0.8f;
            trail.Lifetime = 0.35f;
        });
        shot.add<TrailRendererController>();
        return shot.addChild("Body", child => child.Transform.LocalScale = new(size / picture.Size.X)).add<SpriteRenderer>(renderer =>
        {
            renderer.Sprite = picture;
            renderer.Colour = colour;
            renderer.SortingLayerId = GlobalSortingsLayers.inFrontOfDefault;
        });
    }
}
