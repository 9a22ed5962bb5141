/*
 * Builds the howitzer for a given level, folded or open, at rest or in recoil. The set method
 * binds the level and passes build to TowerClips.turning with a recoil sequence that starts at 1
 * and dies away to 0. In build, the legs slide out first and the barrel then tilts up, with the
 * two movements overlapping. Level widens the base and thickens the barrel, and it also chooses
 * the extras. The barrel and the shield are drawn inside the same tilted frame, so they rise
 * together.
 */
using Redoubt.Studio.Modelling;
using Redoubt.Studio.Packing;
using static Redoubt.Studio.Models.Hardware;
using static Redoubt.Studio.Rendering.Materials;

namespace Redoubt.Studio.Models;

/// <summary>
/// A howitzer: one huge raised barrel with a wide muzzle brake, known from every side, above spread legs. Each level has a thicker
/// barrel; the second one brings its own shells, the third a gun shield.
/// </summary>
public static class Artillery
{
    public static ArtSet set(int level) => TowerClips.set("Artillery" + level, level,
        TowerClips.turning((facing, shot, open) => build(level, facing, shot, open), 12, loops: false, 1, 1, 0.55f, 0.2f, 0),
        ("Muzzle", v(0, 0.84f + 0.02f * level, 0.50f + 0.02f * level)));

    /// <summary>
    /// The wide value adds 0, 0.025 or 0.05 to the base and cheeks for levels 1 to 3, so the cheeks
    /// move outward as the barrel grows thicker.
    /// </summary>
    private static Model build(int level, float facing, float recoil, float open)
    {
        var m = tower(facing, OlivePlain, level);
        // The legs finish at open 0.5 and the raising starts at 0.3, so both move in between.
        float raise = step(open, 0.3f, 1), legs = step(open, 0, 0.5f), wide = 0.025f * (level - 1);
        m.prism(Gunmetal, 0, 0.04f, 0, 8, 0.34f + wide, 0.32f + wide, 0.04f, 0.015f);
        m.prism(Olive, 0, 0.125f, 0, 8, 0.28f + wide, 0.24f + wide, 0.055f);
        // They would hide the lamps if they turned.
        m.bolted(facing, () => m.both(_ => m.at(0, 0.09f, 0, 62, 0, 0, () =>
        {
            m.wedge(GraphitePlain, 0, 0, 0.22f + 0.08f * legs, 0.045f, 0.04f, 0.17f, 0.035f, 0.15f, 0, 0.012f);
            m.box(Hazard, 0, 0.012f, 0.37f + 0.08f * legs, 0.065f, 0.05f, 0.022f, 0.008f);
        })));
        m.both(_ =>
        {
            m.wedge(Olive, 0.205f + wide, 0.29f, -0.02f, 0.045f, 0.16f, 0.20f, 0.035f, 0.09f, 0.03f, 0.018f);
            // The quarter turn lays the discs on their side. Minus y then points outward, which
            // puts the amber cap outside the grey one.
            m.at(0.255f + wide, 0.36f, 0.01f, 0, 0, 90, () =>
            {
                m.cylinder(Gunmetal, 0, 0, 0, 0.075f, 0.02f, 0.008f);
                m.cylinder(Amber, 0, -0.02f, 0, 0.038f, 0.012f, 0.004f);
            });
        });
        // Only level 2 carries shells; level 3 has the shield instead.
        if (level == 2) shells(m);
        // Tilts from 32 degrees when folded to 48 when open. Thickness is 1.12, 1.25 and 1.38 for
        // levels 1 to 3.
        m.at(0, 0.36f, 0, 0, 32 + 16 * raise, 0, () =>
        {
            if (level == 3) shield(m);
            barrel(m, recoil, 1.12f + 0.13f * (level - 1), level);
        });
        return m;
    }

    /// <summary>
    /// Three shells on each side, at z -0.14, -0.03 and 0.08. Each is a copper rod with a tapering
    /// orange tip above it.
    /// </summary>
    private static void shells(Model m) => m.both(_ =>
    {
        m.box(GraphitePlain, 0.33f, 0.17f, -0.03f, 0.06f, 0.03f, 0.17f, 0.012f);
        for (var i = -1; i <= 1; i++)
        {
            m.rod(Copper, v(0.34f, 0.20f, -0.03f + i * 0.11f), v(0.34f, 0.29f, -0.03f + i * 0.11f), 0.042f);
            m.limb(Orange, v(0.34f, 0.30f, -0.03f + i * 0.11f), v(0.34f, 0.37f, -0.03f + i * 0.11f), 0.038f, 0.012f);
        }
    });

    /// <summary>Two plates beside the barrel, which rise with it.</summary>
    private static void shield(Model m) => m.both(_ => m.at(0.245f, 0.03f, 0.20f, 14, 0, 0, () =>
    {
        m.box(OlivePlain, 0, 0, 0, 0.105f, 0.20f, 0.028f, 0.016f);
        m.box(Orange, 0, 0.14f, 0.008f, 0.108f, 0.032f, 0.028f, 0.008f);
    }));

    /// <summary>Built along z, tilted up by its caller.</summary>
    private static void barrel(Model m, float recoil, float thick, int level)
    {
        // These rods are outside the recoiling frame below, so they stay still while the barrel
        // slides past them.
        m.both(_ =>
        {
            m.rod(Steel, v(0.085f, 0.125f * thick, -0.14f), v(0.085f, 0.125f * thick, 0.20f), 0.030f);
            m.rod(Copper, v(0.085f, 0.125f * thick, 0.2f), v(0.085f, 0.125f * thick, 0.36f), 0.016f);
        });
        // The slide is applied before the turn of -90, so recoil runs along the tilted barrel, by
        // 0.11 at most.
        m.at(0, 0, -0.11f * recoil, 0, -90, 0, () =>
        {
            // Up runs along the barrel here.
            m.box(Olive, 0, -0.13f, 0, 0.125f * thick, 0.115f, 0.115f * thick, 0.03f);
            m.box(Red, 0, -0.245f, 0, 0.07f, 0.012f, 0.07f, 0.01f);
            m.cylinder(OlivePlain, 0, 0.15f, 0, 0.118f * thick, 0.18f, 0.015f);
            m.cylinder(Orange, 0, 0.25f, 0, 0.124f * thick, 0.022f * thick, 0.006f);
            if (level > 1) m.cylinder(Orange, 0, 0.17f, 0, 0.124f * thick, 0.022f * thick, 0.006f);
            m.cylinder(GraphitePlain, 0, 0.04f, 0, 0.127f * thick, 0.028f, 0.01f);
            m.cylinder(Gunmetal, 0, 0.42f, 0, 0.092f * thick, 0.14f, 0.012f);
            // The brake is laid down first, then a slot and the bore are cut from it. The orange
            // ring follows outside the group, after the cuts.
            m.blend(0, () =>
            {
                m.cylinder(Gunmetal, 0, 0.60f, 0, 0.150f * thick, 0.085f, 0.02f);
                m.box(Black, 0, 0.60f, 0, 0.25f, 0.022f, 0.07f, 0.005f, Join.Cut);
                m.cylinder(Black, 0, 0.68f, 0, 0.082f * thick, 0.14f, 0.004f, Join.Cut);
            });
            m.ring(Orange, 0, 0.68f, 0, 0.118f * thick, 0.024f);
        });
    }
}
