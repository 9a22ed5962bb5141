/*
 * Defines the clips for muzzle flashes and flying shots, painted as strokes of light. Each painter
 * sizes its picture from the scale in pixels per unit, draws lines into Strokes, and returns the
 * finished image with the pivot by which it is placed. Both painters point along +x, with the
 * pivot at the barrel's mouth for a flash and at the head for a streak.
 */
using System.Numerics;
using Redoubt.Studio.Packing;
using Redoubt.Studio.Rendering;

namespace Redoubt.Studio.Effects;

/// <summary>Flashes and tracers: light that adds to what is below it.</summary>
public static class ShotSet
{
    private static readonly Vector3 orange = new(2.4f, 1.2f, 0.35f);

    public static ArtSet set() => new("Shots")
    {
        Quality = 85,
        Clips =
        [
            variants("MuzzleFlash", 4, muzzleFlash),
            variants("Tracer", 1, (_, scale) => streak(scale, 0.62f, 1.8f, new(2.8f, 1.7f, 0.55f))),
            variants("AcidShot", 1, (_, scale) => streak(scale, 0.34f, 4.5f, new(0.7f, 2.0f, 0.35f))),
        ],
    };

    /// <summary>
    /// Frames serve as variants here: the frame index reaches paint as the variant number.
    /// </summary>
    private static Clip variants(string name, int count, Func<int, float, BakedPicture> paint) =>
        new() { Name = name, Facings = 1, Frames = count, Paint = paint };

    /// <summary>Points along x from its pivot.</summary>
    private static BakedPicture muzzleFlash(int variant, float scale)
    {
        int width = (int)(0.62f * scale), height = (int)(0.46f * scale);
        var light = new Strokes(width, height);
        // A fixed seed for each variant repeats the same flash at every bake. Adding or reordering
        // random calls changes the rays.
        var random = new Random(variant + 40);
        var mouth = new Vector2(0.14f * scale, height / 2f);
        for (var i = -3; i <= 3; i++)
        {
            // Rays stand 0.36 radians apart and stray by at most 0.1, so they never swap places.
            // The middle one is longest, at most 0.34 * 1.25 = 0.425 units, and from the mouth at
            // 0.14 it ends inside the width of 0.62.
            float angle = i * 0.36f + ((float)random.NextDouble() - 0.5f) * 0.2f,
                length = scale * (0.34f - 0.065f * MathF.Abs(i)) * (0.75f + 0.5f * (float)random.NextDouble());
            light.line(mouth, mouth + new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * length,
                0.028f * scale * (1 - 0.12f * MathF.Abs(i)), orange, 1, 0);
        }
        light.line(mouth, mouth + new Vector2(0.05f * scale, 0), 0.045f * scale, new(3, 2.2f, 1.1f));
        return new(light.finish(0.07f * scale), mouth, scale);
    }

    /// <summary>A line of light along x with its bright head at the pivot.</summary>
    private static BakedPicture streak(float scale, float length, float wide, Vector3 colour)
    {
        // Room on all sides for the stroke and its glow. Here wide is in pixels, while length is
        // in units.
        var margin = 0.08f * scale + wide * 2;
        int width = (int)(length * scale + margin * 2), height = (int)(margin * 2);
        var light = new Strokes(width, height);
        var head = new Vector2(width - margin, height / 2f);
        light.line(head - new Vector2(length * scale, 0), head, wide, colour, 0.03f, 1);
        // A wider, brighter stroke over the last 12 percent makes the head stand out.
        light.line(head - new Vector2(length * scale * 0.12f, 0), head, wide * 1.3f, colour * 1.2f, 0.3f, 1);
        return new(light.finish(0.05f * scale), head, scale);
    }
}
