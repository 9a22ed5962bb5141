/*
 * Shapes the cart, the glowing columns and the nest's chimney. As with the other props, build
 * picks the method by PropKind and hands it a fresh Model to fill; the methods call neither each
 * other nor keep anything between calls. Tables and loop indices set the places of repeated parts.
 */
using System.Numerics;
using Redoubt.Studio.Modelling;
using static Redoubt.Studio.Models.Creature;
using static Redoubt.Studio.Models.Hardware;
using static Redoubt.Studio.Rendering.Materials;

namespace Redoubt.Studio.Models;

/// <summary>What belongs to one place alone: a mine, the mast of the line, the nest.</summary>
public static partial class Props
{
    /// <summary>A mine's cart with the last load, which still shines.</summary>
    private static void cart(Model m)
    {
        m.blend(0, () =>
        {
            m.wedge(Rust, 0, 0.27f, 0, 0.15f, 0.13f, 0.24f, 0.21f, 0.31f, 0, 0.012f);
            // Hollows the tub, so it must follow the outer wedge. That one spans 0.14 to 0.40 in
            // height and the cut 0.22 to 0.44: a floor 0.08 thick remains and the top is open.
            m.wedge(Charred, 0, 0.33f, 0, 0.13f, 0.11f, 0.22f, 0.19f, 0.29f, 0, 0.01f, Join.Cut);
        });
        m.box(Gunmetal, 0, 0.12f, 0, 0.11f, 0.025f, 0.25f);
        m.both(_ =>
        {
            foreach (var z in (float[])[-0.15f, 0.15f])
                m.at(0.14f, 0.085f, z, 0, 0, 90, () => m.cylinder(Gunmetal, 0, 0, 0, 0.075f, 0.018f, 0.008f));
        });
        // The load is added after the tub is hollowed. Lumps 0, 3 and 6 are made of Egg, the
        // others of OldBone.
        for (var i = 0; i < 7; i++)
            m.ball(i % 3 == 0 ? Egg : OldBone, 0.09f * wave(i * 0.37f), 0.33f + i % 2 * 0.04f, -0.18f + i * 0.06f, 0.08f, 0.065f, 0.075f);
    }

    /// <summary>Waxen columns that shine from inside.</summary>
    private static void crystals(Model m)
    {
        (float X, float Z, float High, float Lean, float Turn)[] columns =
        [
            (0.02f, -0.04f, 0.62f, 5, 0), (-0.14f, 0.03f, 0.42f, 17, 270), (0.15f, 0.02f, 0.46f, 15, 80), (0.03f, 0.14f, 0.30f, 20, 10),
            (-0.07f, -0.15f, 0.34f, 18, 200), (0.22f, -0.12f, 0.24f, 28, 110),
        ];
        // Turn points from the middle of the group to the column's foot, so the outer columns lean
        // away from each other. Each pivots about its foot on the ground.
        foreach (var (x, z, high, lean, turn) in columns)
            m.at(x, 0, z, turn, lean, 0, () =>
            {
                m.prism(Egg, 0, high * 0.45f, 0, 6, high * 0.15f, high * 0.13f, high * 0.45f, 0.008f);
                // High is not the full height: the shaft ends at 0.9 of it and the point at 1.07,
                // so 0.62 gives about 0.66. The slight overlap at 0.89 closes the joint.
                m.prism(Egg, 0, high * 0.98f, 0, 6, high * 0.13f, 0.008f, high * 0.09f, 0.004f);
            });
    }

    /// <summary>A chimney of the nest, with warm air holes.</summary>
    private static void spire(Model m)
    {
        m.blend(0.08f, () =>
        {
            m.ball(Root, 0, 0.02f, 0, 0.36f, 0.10f, 0.32f);
            m.limb(Root, v(0, 0, 0), v(0.03f, 0.52f, 0.02f), 0.25f, 0.17f);
            m.limb(Root, v(0.03f, 0.52f, 0.02f), v(-0.02f, 0.98f, -0.03f), 0.17f, 0.09f);
            // Cuts the mouth into the top; its radius of 0.065 against the limb's 0.09 leaves a
            // rim.
            m.ball(Black, -0.02f, 1.07f, -0.03f, 0.065f, 0.1f, 0.065f, Join.Cut);
        });
        for (var i = 0; i < 9; i++)
        {
            // 2.4 radians are about 137.5 degrees, so the holes wind upwards without standing
            // above one another. Away shrinks with height to keep them on the tapering wall: 0.235
            // at the bottom, 0.123 at the top. If the limbs change, it must follow.
            var (sin, cos) = MathF.SinCos(i * 2.4f);
            float y = 0.22f + i * 0.075f, away = 0.235f - i * 0.014f;
            m.ball(Pilot, sin * away, y, cos * away, 0.026f, 0.036f, 0.026f);
        }

        for (var i = 0; i < 6; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 1.05f + 0.4f);
            m.horn(EmberShell, v(sin * 0.26f, 0.02f, cos * 0.24f), v(sin * 0.36f, 0.22f, cos * 0.33f), v(sin * 0.24f, 0.46f, cos * 0.22f), 0.05f);
        }
    }
}
