using System.Numerics;
using Redoubt.Studio.Modelling;
using Redoubt.Studio.Packing;
using Redoubt.Studio.Rendering;
using static Redoubt.Studio.Models.Hardware;
using static Redoubt.Studio.Rendering.Materials;

namespace Redoubt.Studio.Models;

/// <summary>
/// The building site of a tower: a ring around a lift. What stands on the lift sinks with it behind <c>Mask</c>,
/// is exchanged below ground, and comes up again.
/// </summary>
public static class Platform
{
    /// <summary>How deep the lift goes: enough to hide the tallest tower.</summary>
    private const float ShaftDepth = 1.02f, HoleRadius = 0.47f;

    private enum Lamps
    {
        Off, On, Waiting,
    }

    public static ArtSet set() => new("Platform")
    {
        PixelsPerUnit = 110,
        Points = { ["Deck"] = new(0, DeckHeight, 0), ["Lowered"] = new(0, DeckHeight - ShaftDepth * PlatformSize, 0) },
        Clips =
        [
            still("Inactive", _ => build(Lamps.Off)),
            still("Active", _ => build(Lamps.On)),
            new() { Name = "Waiting", Facings = 1, Frames = 8, FramesPerSecond = 10, Loops = true, Build = (_, time) => build(Lamps.Waiting, time) },
            new() { Name = "Install", Facings = 1, Frames = 32, FramesPerSecond = 16, Build = (_, time) => build(Lamps.On, time, depth(time)) },
            new() { Name = "Mask", Facings = 1, HasShadow = false, HasOutline = false, Paint = (_, scale) => mask(scale) },
        ],
    };

    /// <summary>Down, a short rest, and up again; the same way both times, so that the pictures serve twice.</summary>
    private static float depth(float time) => ShaftDepth * step(MathF.Min(time, 1 - time), 0.03f, 0.44f);

    private static Clip still(string name, Func<float, Model> build) => new() { Name = name, Facings = 1, Build = (facing, _) => build(facing) };

    private static Model build(Lamps lamps, float time = 0, float depth = 0)
    {
        var m = new Model(180) { Size = PlatformSize, ShaftRadius = (HoleRadius + 0.02f) * PlatformSize };
        m.blend(0, () =>
        {
            m.prism(ConcreteDark, 0, 0.03f, 0, 16, 0.66f, 0.62f, 0.04f);
            m.cylinder(PlatformDeck, 0, 0.08f, 0, 0.575f, 0.06f, 0.02f);
            m.cylinder(Slats, 0, -0.5f, 0, HoleRadius + 0.06f, 0.56f);
            m.cylinder(Slats, 0, -0.2f, 0, HoleRadius, 0.8f, 0.005f, Join.Cut);
        });
        m.ring(Gunmetal, 0, 0.135f, 0, HoleRadius + 0.012f, 0.018f);
        m.ringed(4, 0.527f, _ => m.box(Hazard, 0, 0.137f, 0, 0.09f, 0.014f, 0.040f, 0.008f), 45);
        m.ringed(4, 0.53f, _ => m.cylinder(Steel, 0, 0.145f, 0, 0.018f, 0.012f, 0.004f), 0);
        m.ringed(4, 0.64f, i => m.box(GraphitePlain, 0, 0.06f, 0, 0.10f, 0.06f, 0.05f));
        m.ringed(4, 0.64f, i => m.box(lit(lamps, time, i) ? AmberLamp : Black, 0, 0.105f, 0.036f, 0.060f, 0.022f, 0.022f, 0.006f));
        m.at(0, -depth, 0, 0, 0, 0, () => lift(m, lamps, time));
        return m;
    }

    private static void lift(Model m, Lamps lamps, float time)
    {
        m.cylinder(PlatformDeck, 0, 0.08f, 0, HoleRadius - 0.008f, 0.03f, 0.008f);
        m.cylinder(GraphitePlain, 0, 0.105f, 0, 0.27f, 0.035f, 0.015f);
        m.cylinder(Gunmetal, 0, 0.15f, 0, 0.17f, 0.035f, 0.01f, Join.Cut);
        m.ring(Steel, 0, 0.14f, 0, 0.18f, 0.016f);
        // Seen only while nothing stands here: from far away it tells a free place from a tower.
        m.box(Amber, 0, 0.119f, 0, 0.032f, 0.006f, 0.125f, 0.003f);
        m.box(Amber, 0, 0.119f, 0, 0.125f, 0.006f, 0.032f, 0.003f);
        m.ringed(4, 0.36f, i => m.box(lit(lamps, time, i) ? AmberLamp : Amber, 0, 0.112f, 0, 0.022f, 0.006f, 0.055f, 0.003f));
        m.ringed(8, 0.42f, _ => m.cylinder(Steel, 0, 0.11f, 0, 0.012f, 0.008f, 0.003f), 22.5f);
    }

    /// <summary>While it waits for a delivery, a light runs around the ring.</summary>
    private static bool lit(Lamps lamps, float time, int lamp) => lamps == Lamps.On || (lamps == Lamps.Waiting && (int)(time * 8) / 2 == lamp);

    /// <summary>Everything in front of and below the hole where something sunk could show; only its shape matters.</summary>
    private static BakedPicture mask(float scale)
    {
        scale *= PlatformSize;
        // Its hard edge would show on the picture beside it if they shared a block of pixels.
        int width = (int)(1.9f * scale) / 4 * 4, height = (int)(1.5f * scale);
        var image = new FloatImage(width, height);
        var pivot = new Vector2(width / 2, 0.2f * scale);
        for (var y = 0; y < height; y++)
            for (var x = 0; x < width; x++)
                new Vector4(inFront((x + 0.5f - pivot.X) / scale, (pivot.Y - y - 0.5f) / scale, scale)).CopyTo(image.Data, (y * width + x) * 4);
        return new(image, pivot, scale / PlatformSize);
    }

    private static float inFront(float x, float up, float scale)
    {
        const float edge = 0.13f;
        if (MathF.Abs(x) >= HoleRadius) return up < edge * Scene.Upright ? 1 : 0;
        var front = edge * Scene.Upright - MathF.Sqrt(HoleRadius * HoleRadius - x * x) * Scene.Depth;
        return Noise.saturate((front - up) * scale + 0.5f);
    }
}
