using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

public static class SpriteRendererExtension
{
    /// <summary>Half the size of the sprite in the camera's picture, in pixels.</summary>
    public static Vector2 getScreenSpaceExtents(this SpriteRenderer renderer, Camera camera)
    {
        var bounds = renderer.Bounds;
        var corner = camera.worldToScreen(bounds.Min with { Z = 0 });
        return ((camera.worldToScreen(bounds.Max with { Z = 0 }) - corner) / 2).asVector2();
    }
}
