/*
 * Builds the flame thrower for a given level, with its tanks at the back and a nozzle that swings
 * down and forward as it opens. The set method binds the level and gives TowerClips.turning a
 * looping pair of shot values, 1 and 2. Any shot above 0 lights the mouth, and the step between
 * the two values makes the nozzle shake. Tanks and nozzle share a frame that rises with the body,
 * and level decides the number of tanks and the size of the nozzle.
 */
using Redoubt.Studio.Modelling;
using Redoubt.Studio.Packing;
using static Redoubt.Studio.Models.Hardware;
using static Redoubt.Studio.Rendering.Materials;

namespace Redoubt.Studio.Models;

/// <summary>Upright red tanks behind a flared nozzle. Each level adds a tank and widens the nozzle.</summary>
public static class FlameThrower
{
    public static ArtSet set(int level) => TowerClips.set("FlameThrower" + level, level,
        TowerClips.turning((facing, shot, open) => build(level, facing, shot, open), 14, loops: true, 1, 2),
        ("Muzzle", v(0, 0.30f, 0.48f + 0.06f * level)));

    /// <param name="shot">While it burns, the nozzle shakes and glows.</param>
    private static Model build(int level, float facing, float shot, float open)
    {
        var m = tower(facing, CrimsonPlain, level);
        // The body is up at open 0.5, and the nozzle starts to move at 0.4, shortly before that.
        float lift = step(open, 0, 0.5f), extend = step(open, 0.4f, 1);
        m.turningRing(0.28f + 0.02f * level);
        m.at(0, -0.10f * (1 - lift), 0, 0, 0, 0, () =>
        {
            m.prism(Crimson, 0, 0.19f, -0.02f, 8, 0.25f + 0.015f * level, 0.19f, 0.09f, 0.025f);
            m.both(_ => m.wedge(CrimsonPlain, 0.17f, 0.26f, 0.09f, 0.035f, 0.13f, 0.15f, 0.03f, 0.08f, 0.01f, 0.015f));
            tanks(m, level);
            // Folded, it looks up, clear of the lamps.
            m.at(0, 0.32f, 0.02f, 0, -4 + 34 * (1 - extend), 0, () => m.at(0, 0, -0.08f - 0.16f * (1 - extend), 0, -90, 0, () => nozzle(m, level, shot)));
        });
        return m;
    }

    /// <summary>
    /// One tank in the middle, then a pair, then a wider pair with a taller tank behind them. The
    /// pair moves out from 0.135 to 0.20 at level 3.
    /// </summary>
    private static void tanks(Model m, int level)
    {
        if (level == 1) tank(m, 0, -0.17f, 0.15f, 0.30f);
        else m.both(_ => tank(m, level == 2 ? 0.135f : 0.20f, level == 2 ? -0.16f : -0.12f, 0.115f, 0.31f));
        if (level == 3) tank(m, 0, -0.25f, 0.125f, 0.42f);
    }

    /// <summary>
    /// Heights count from the foot of the rod at 0.22. The valve also adds the radius: a height of
    /// 0.30 and a radius of 0.15 put it at 0.67. The copper pipe ends at 0.6 of x, so pipes from a
    /// pair draw together toward the nozzle.
    /// </summary>
    internal static void tank(Model m, float x, float z, float radius, float height)
    {
        m.rod(CrimsonPlain, v(x, 0.22f, z), v(x, 0.22f + height, z), radius);
        m.cylinder(GraphitePlain, x, 0.27f, z, radius + 0.008f, 0.018f, 0.006f);
        m.cylinder(ArmourPlain, x, 0.20f + height * 0.72f, z, radius + 0.006f, 0.034f, 0.006f);
        m.cylinder(Steel, x, 0.22f + height + radius, z, 0.034f, 0.022f, 0.008f);
        m.limb(Copper, v(x, 0.23f + height + radius, z), v(x * 0.6f, 0.42f, 0.04f), 0.024f, 0.024f);
    }

    /// <summary>Up runs toward the mouth.</summary>
    private static void nozzle(Model m, int level, float shot)
    {
        // Level 3 gives a length of 0.18 and a mouth radius of 0.171. Shake is 0 at shot 1 and
        // 0.012 at shot 2, so the front part jumps along its axis on alternate frames while the
        // rear collar stays still.
        float length = 0.06f * level, wide = 0.105f + 0.022f * level, shake = shot > 1 ? 0.012f : 0;
        m.cylinder(Gunmetal, 0, 0.12f, 0, 0.088f, 0.12f, 0.015f);
        m.cylinder(Amber, 0, 0.22f, 0, 0.096f, 0.020f, 0.008f);
        if (level == 3)
            m.blend(0, () =>
            {
                m.cylinder(Steel, 0, 0.36f, 0, 0.112f, 0.10f, 0.012f);
                m.ringed(8, 0.112f, _ => m.box(Black, 0, 0.36f, 0, 0.016f, 0.06f, 0.02f, 0.004f, Join.Cut));
            });
        m.at(0, shake, 0, 0, 0, 0, () =>
        {
            m.cylinder(Steel, 0, 0.30f + length / 2, 0, 0.066f, 0.08f + length / 2, 0.01f);
            m.blend(0, () =>
            {
                m.prism(Burnt, 0, 0.43f + length, 0, 16, 0.07f, wide, 0.085f, 0.01f);
                m.prism(Black, 0, 0.47f + length, 0, 16, 0.045f, wide - 0.02f, 0.075f, 0.002f, Join.Cut);
            });
            // At rest a small pilot flame replaces the burning ring.
            if (shot > 0) m.ring(Pilot, 0, 0.51f + length, 0, wide - 0.012f, 0.014f);
            else m.ball(Pilot, 0, 0.44f + length, 0, 0.028f);
        });
    }
}
