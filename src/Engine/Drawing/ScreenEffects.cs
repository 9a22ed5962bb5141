/*
 * Lays a camera's noise and fade over its picture: draw queues a full-screen quad through cover
 * for each effect above zero, then hands the pass to the device, with its view projection left at
 * identity.
 */
using System.Numerics;

namespace Redoubt.Engine;

/// <summary>What a camera lays over its finished picture.</summary>
internal static class ScreenEffects
{
    private static readonly Material fade = new(Shader.Sprite, "Fade");
    private static readonly Material noise = new(Shader.ScreenNoise, "Noise");

    public static void draw(Camera camera, GraphicsDevice device, DrawPass pass, bool isFlipped)
    {
        if (camera.Fade.A <= 0 && camera.Noise <= 0) return;
        // Straight onto the picture, past the camera.
        pass.ViewProjection = Matrix4x4.Identity;
        if (camera.Noise > 0) cover(pass, noise, Colour.White.withAlpha(camera.Noise), 0);
        // Sorting order 1 against the noise's 0 puts the fade on top of the static.
        if (camera.Fade.A > 0) cover(pass, fade, camera.Fade, 1);
        device.draw(pass, isFlipped);
    }

    private static void cover(DrawPass pass, Material material, Colour32 colour, int order)
    {
        var vertices = pass.Queue.addQuads(new DrawState { Material = material, SortingOrder = order }, 1);
        // With an identity matrix, -1 to 1 spans the whole screen; v is 1 at the bottom, as it
        // grows downward.
        vertices[0] = new(new(-1, -1, 0), new(0, 1), colour);
        vertices[1] = new(new(1, -1, 0), new(1, 1), colour);
        vertices[2] = new(new(1, 1, 0), new(1, 0), colour);
        vertices[3] = new(new(-1, 1, 0), new(0, 0), colour);
    }
}
