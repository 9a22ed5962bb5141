/*
 * Builds a flame cannon that rises as it opens, with its fuel tank lying across behind it.
 * TowerClips.turning calls build with a shot value that falls from 1 to 0, and the same value
 * drives both the recoil and the glow. The base, cheeks and tank do not depend on shot or open.
 * Only the barrel moves, in a frame that tilts first and then slides, so its travel follows its
 * own axis.
 */
using Redoubt.Studio.Modelling;
using Redoubt.Studio.Packing;
using static Redoubt.Studio.Models.Hardware;
using static Redoubt.Studio.Rendering.Materials;

namespace Redoubt.Studio.Models;

/// <summary>The flame thrower's fourth level: a raised cannon before one long tank that lies across.</summary>
public static class FlameCannon
{
    public static ArtSet set() => TowerClips.set("FlameCannon", 4,
        TowerClips.turning(build, 12, loops: false, 1, 1, 0.55f, 0.2f, 0), ("Muzzle", v(0, 0.68f, 0.54f)));

    /// <param name="shot">How far the barrel is back; it still glows then.</param>
    private static Model build(float facing, float shot, float open)
    {
        var m = tower(facing, CrimsonPlain, 4);
        var raise = step(open, 0.2f, 1);
        m.turningRing(0.31f);
        m.prism(Crimson, 0, 0.17f, 0, 8, 0.30f, 0.24f, 0.07f, 0.025f);
        m.both(_ =>
        {
            m.wedge(Crimson, 0.185f, 0.30f, 0.02f, 0.045f, 0.15f, 0.18f, 0.035f, 0.09f, 0.02f, 0.018f);
            m.at(0.235f, 0.37f, 0.04f, 0, 0, 90, () => m.cylinder(Amber, 0, 0, 0, 0.055f, 0.02f, 0.008f));
            m.rod(Copper, v(0.24f, 0.44f, -0.22f), v(0.10f, 0.42f, 0.02f), 0.032f);
        });
        tank(m);
        // The tilt goes from 6 to 32 degrees. The slide adds recoil to folding: -0.16 when folded
        // at rest, -0.04 when open at rest and -0.14 when open at full recoil.
        m.at(0, 0.38f, 0.02f, 0, 6 + 26 * raise, 0, () => m.at(0, 0, -0.04f - 0.10f * shot - 0.12f * (1 - raise), 0, -90, 0, () => barrel(m, shot)));
        return m;
    }

    /// <summary>
    /// The tank runs along x, so its bands need a quarter turn to wrap around it. The hazard plate
    /// at 0.485 lies at the top of the tank, whose axis is at 0.34 and whose radius is 0.150.
    /// </summary>
    private static void tank(Model m)
    {
        m.rod(CrimsonPlain, v(-0.26f, 0.34f, -0.25f), v(0.26f, 0.34f, -0.25f), 0.150f);
        m.both(_ => m.at(0.17f, 0.34f, -0.25f, 0, 0, 90, () =>
        {
            m.cylinder(ArmourPlain, 0, 0, 0, 0.158f, 0.034f, 0.006f);
            m.cylinder(GraphitePlain, 0, -0.13f, 0, 0.156f, 0.018f, 0.006f);
        }));
        m.box(Hazard, 0, 0.485f, -0.25f, 0.085f, 0.014f, 0.045f, 0.006f);
    }

    /// <summary>Up runs toward the mouth.</summary>
    private static void barrel(Model m, float shot)
    {
        m.cylinder(GraphitePlain, 0, 0.0f, 0, 0.125f, 0.12f, 0.025f);
        m.cylinder(Gunmetal, 0, 0.24f, 0, 0.098f, 0.16f, 0.015f);
        m.cylinder(Red, 0, 0.16f, 0, 0.110f, 0.024f, 0.008f);
        m.cylinder(Amber, 0, 0.25f, 0, 0.110f, 0.018f, 0.008f);
        m.blend(0, () =>
        {
            m.prism(Burnt, 0, 0.50f, 0, 16, 0.10f, 0.165f, 0.11f, 0.012f);
            m.prism(Black, 0, 0.56f, 0, 16, 0.07f, 0.14f, 0.10f, 0.002f, Join.Cut);
        });
        // This disc is added after the bore is cut and outside that group. Its radius grows from
        // 0.04 to 0.07 with shot.
        m.cylinder(Pilot, 0, 0.47f, 0, 0.04f + 0.03f * shot, 0.01f, 0.004f);
        // With the shot values 1, 1, 0.55, 0.2 and 0, the mouth glows for the first three and is
        // dark for the last two.
        if (shot > 0.3f) m.ring(Pilot, 0, 0.60f, 0, 0.152f, 0.014f);
    }
}
