/*
 * Wrecks the building in two steps that building() runs in order. While the building's own parts
 * are added, scorch() swaps their materials; afterwards wounds() adds holes, craters and rubble in
 * their own colours. Damage runs from 0, intact, to 3, destroyed. Places and sizes are fixed or
 * computed from an index, not drawn at random, so a mark stays where it is from one frame to the
 * next.
 */
using Redoubt.Studio.Modelling;
using Redoubt.Studio.Rendering;
using static Redoubt.Studio.Models.Hardware;
using static Redoubt.Studio.Rendering.Materials;

namespace Redoubt.Studio.Models;

public static partial class CommandCentre
{
    /// <summary>
    /// Damage 1 changes no material and damage 2 only the windows.
    /// </summary>
    private static Material scorch(Material material, int damage)
    {
        if (damage == 3)
        {
            // Tested first, so anything that gives light goes black whatever colour it has.
            if (material.Light > 0) return Black;
            if (material == ArmourLarge || material == Weathered || material == ArmourPlain) return SootyArmour;
            if (material == Amber || material == Red || material == Hazard) return Rust;
            return material == Deck || material == GraphiteLarge ? Charred : material;
        }

        // The lamps outlast the windows.
        return damage == 2 && material == Windows ? Glass : material;
    }

    /// <summary>Holes with burnt edges, and what has fallen out of them.</summary>
    private static void wounds(Model m, int damage)
    {
        // Stages add up: 7 pieces of rubble at damage 1, 7 + 8 = 15 at damage 2 and 15 + 12 + 9 =
        // 36 at damage 3.
        hole(m, -0.66f, 0.56f, 0.66f, 0.15f);
        hole(m, 0.52f, 0.30f, 0.76f, 0.10f);
        crater(m, 0.16f, 0.02f, 0.22f);
        rubble(m, -0.62f, 0.98f, 7);
        if (damage < 2) return;
        hole(m, 0.98f, 0.58f, 0.60f, 0.17f);
        hole(m, -1.04f, 0.30f, 0.74f, 0.12f);
        crater(m, -0.78f, 0.12f, 0.17f);
        rubble(m, 0.95f, 0.98f, 8);
        if (damage < 3) return;
        hole(m, -0.30f, 0.66f, 0.64f, 0.20f);
        hole(m, 0.30f, 0.52f, 0.70f, 0.16f);
        rubble(m, 0.15f, 1.02f, 12);
        rubble(m, -1.05f, 0.85f, 9);
        m.rod(Charred, v(-0.10f, 0.86f, 0.30f), v(0.42f, 1.20f, 0.10f), 0.03f);
        m.rod(Charred, v(0.80f, 0.86f, 0.30f), v(0.62f, 1.26f, 0.02f), 0.026f);
    }

    /// <summary>In the roof, with its plates bent up around it.</summary>
    private static void crater(Model m, float x, float z, float radius) => m.at(x, 0.885f, z, 0, 0, 0, () =>
    {
        // The height of 0.885 puts this just above the roof deck, whose top is at 0.845 + 0.035 =
        // 0.88.
        m.prism(Charred, 0, 0.008f, 0, 9, radius * 1.5f, radius * 1.3f, 0.014f, 0.003f);
        m.cylinder(Black, 0, 0.018f, 0, radius, 0.012f, 0.003f);
        m.ringed(7, radius, i => m.at(0, 0.01f, 0, 0, -35 - i * 4, 0, () =>
            m.box(Charred, 0, 0.03f, 0, radius * 0.35f, 0.05f, 0.012f, 0.004f)), 10);
    });

    private static void hole(Model m, float x, float y, float z, float radius) => m.at(x, y, z, 0, 76, 0, () =>
    {
        // The pitch of 76 degrees tips the whole hole from lying flat to nearly upright, so y
        // counts outward from the wall here.
        m.prism(Charred, 0, 0.015f, 0, 7, radius * 1.18f, radius, 0.02f, 0.01f);
        m.prism(Black, 0, 0.03f, 0, 7, radius * 0.8f, radius * 0.8f, 0.012f, 0.004f);
        m.ringed(5, radius * 0.95f, i => m.at(0, 0.03f, 0, 0, 30 + 9 * i, 12 * i, () => m.box(Rust, 0, 0.02f, 0, radius * 0.28f, 0.035f, 0.008f, 0.003f)), 20);
    });

    private static void rubble(Model m, float x, float z, int count)
    {
        for (var i = 0; i < count; i++)
        {
            // Steps of 2.4 radians with a root for the distance spread the pieces evenly without a
            // visible row. Piece 0 lies 0.05 out, piece 8 lies 0.05 + 0.06 * 4 = 0.29 out, before
            // the stretch along x and the squeeze along z.
            float angle = i * 2.4f, way = 0.05f + 0.06f * MathF.Sqrt(i * 2), size = 0.035f + 0.03f * (i * 7 % 5) / 5;
            m.at(x + MathF.Sin(angle) * way * 1.4f, 0.13f + size * 0.6f, z + MathF.Cos(angle) * way * 0.7f, i * 67, i * 31, i * 17, () =>
                m.box(i % 3 == 0 ? Charred : i % 3 == 1 ? Weathered : ConcreteDark, 0, 0, 0, size * 1.3f, size * 0.6f, size, 0.01f));
        }
    }
}
