/*
 * Describes four clips: two pictures of the empty slot, which differ only in the colour of the
 * lamps, and a wall that rises, whose frames also serve backwards for sinking. The slot and the
 * wall are separate models, built by bed and wall, and both measure their length by Half. Neither
 * keeps any state, so a picture depends only on facing, charge and time.
 */
using Redoubt.Studio.Modelling;
using Redoubt.Studio.Packing;
using static Redoubt.Studio.Models.Hardware;
using static Redoubt.Studio.Rendering.Materials;

namespace Redoubt.Studio.Models;

/// <summary>A fortification wall that rises out of the road. It runs across, its outer face looks along its facing.</summary>
public static class Wall
{
    /// <summary>
    /// Half the length of the wall. The slot is cut 0.02 longer at each end, so changing this moves
    /// both together.
    /// </summary>
    private const float Half = 0.76f;

    public static ArtSet set() => new("Wall")
    {
        Clips =
        [
            new() { Name = "Base", Facings = 8, Build = (facing, _) => bed(facing, false) },
            new() { Name = "BaseCharged", Facings = 8, Build = (facing, _) => bed(facing, true) },
            new() { Name = "Rise", Facings = 8, Frames = 10, FramesPerSecond = 14, Build = (facing, time) => wall(facing, time) },
            new() { Name = "Sink", Reversed = "Rise", FramesPerSecond = 14 },
        ],
    };

    /// <summary>A slot in the ground, framed in steel, with lamps that show whether a wall is ready.</summary>
    private static Model bed(float facing, bool charged)
    {
        var m = new Model(facing);
        m.blend(0, () =>
        {
            m.box(ConcreteDark, 0, 0.0f, 0, Half + 0.12f, 0.035f, 0.26f);
            // The cut reaches down to 0.04 − 0.03 = 0.01, below the concrete's top at 0.035. The
            // lid drawn next ends at 0.02, so it lies 0.015 below the rim.
            m.box(Slats, 0, 0.04f, 0, Half + 0.02f, 0.03f, 0.18f, 0.004f, Join.Cut);
        });
        m.box(PadDeck, 0, -0.03f, 0, Half, 0.05f, 0.172f, 0.006f);
        m.box(Black, 0, 0.02f, 0, Half, 0.006f, 0.008f, 0.002f);
        m.both(_ =>
        {
            // A stripe covers 5 % to 95 % of its half, which leaves a small break in the middle of
            // the wall. At 0.222 it lies on the rim, between the slot's edge at 0.18 and the
            // concrete's at 0.26.
            m.box(Hazard, Half * 0.5f, 0.036f, 0.222f, Half * 0.45f, 0.006f, 0.025f, 0.004f);
            m.box(Hazard, Half * 0.5f, 0.036f, -0.222f, Half * 0.45f, 0.006f, 0.025f, 0.004f);
            m.wedge(GraphitePlain, Half + 0.13f, 0.07f, 0, 0.07f, 0.07f, 0.22f, 0.05f, 0.17f, 0, 0.015f);
            m.box(charged ? CyanLamp : Black, Half + 0.13f, 0.142f, 0, 0.018f, 0.006f, 0.10f, 0.004f);
        });
        return m;
    }

    private static Model wall(float facing, float rise)
    {
        var m = new Model(facing);
        // It comes up fast and settles with a jolt.
        var up = step(rise, 0, 0.8f) + 0.05f * MathF.Sin(step(rise, 0.7f, 1) * MathF.PI);
        // The sine adds a bump that is 0 at both of its ends, so the wall still comes to rest at
        // exactly its height. At its peak up can reach 1.05, which lifts the wall 0.66 × 0.05 =
        // 0.033 too high. At 0 even the lamps on the posts, which end at 0.597, are below the
        // ground.
        m.at(0, -0.66f * (1 - up), 0, 0, 0, 0, () =>
        {
            m.wedge(Concrete, 0, 0.20f, 0, Half, 0.24f, 0.165f, Half, 0.115f, 0, 0.012f);
            m.blend(0, () =>
            {
                m.box(Concrete, 0, 0.47f, 0.05f, Half, 0.075f, 0.06f);
                // Three notches make the battlements. They start at 0.54 − 0.05 = 0.49 and so take
                // 0.055 off the parapet, whose top is at 0.545.
                for (var i = -1; i <= 1; i++) m.box(Concrete, i * 0.48f, 0.54f, 0.05f, 0.085f, 0.05f, 0.2f, 0.01f, Join.Cut);
            });
            m.box(Deck, 0, 0.437f, -0.05f, Half - 0.02f, 0.012f, 0.06f, 0.005f);
            for (var i = -1; i <= 1; i++)
                m.at(i * 0.48f, 0.22f, 0.142f, 0, 12, 0, () =>
                {
                    m.box(ArmourPlain, 0, 0.01f, 0, 0.205f, 0.13f, 0.026f, 0.014f);
                    m.box(Hazard, 0, -0.08f, 0.012f, 0.205f, 0.022f, 0.020f, 0.005f);
                    m.box(AmberLamp, 0, 0.085f, 0.02f, 0.05f, 0.012f, 0.012f, 0.004f);
                });
            m.both(_ =>
            {
                m.wedge(GraphitePlain, Half - 0.02f, 0.27f, 0, 0.065f, 0.31f, 0.20f, 0.05f, 0.14f, 0, 0.015f);
                m.box(RedLamp, Half - 0.02f, 0.585f, 0, 0.02f, 0.012f, 0.05f, 0.006f);
                m.wedge(GraphitePlain, 0.24f, 0.2f, -0.15f, 0.04f, 0.2f, 0.06f, 0.03f, 0.02f, 0.03f, 0.012f);
            });
        });
        return m;
    }
}
