/*
 * Builds a flame thrower around a ball-shaped tank, with a wide nozzle below and a curved spout
 * above. TowerClips.turning loops build over the shot values 1 and 2; both light the nozzle, and 2
 * also shakes it. One extend value brings nozzle and spout forward together, while the ball only
 * rises with the body. Each of the two outlets has its own named point, placed for the open pose.
 */
using Redoubt.Studio.Modelling;
using Redoubt.Studio.Packing;
using static Redoubt.Studio.Models.Hardware;
using static Redoubt.Studio.Rendering.Materials;

namespace Redoubt.Studio.Models;

/// <summary>The flame thrower's last level: a great ball of fuel, a wide nozzle, and a second one that reaches over it to pour.</summary>
public static class NapalmThrower
{
    public static ArtSet set() => TowerClips.set("NapalmThrower", 5,
        TowerClips.turning(build, 14, loops: true, 1, 2), ("Muzzle", v(0, 0.27f, 0.66f)), ("Spout", v(0, 0.72f, 0.52f)));

    private static Model build(float facing, float shot, float open)
    {
        var m = tower(facing, CrimsonPlain, 5);
        float lift = step(open, 0, 0.5f), extend = step(open, 0.4f, 1);
        m.turningRing(0.30f);
        m.at(0, -0.08f * (1 - lift), 0, 0, 0, 0, () =>
        {
            m.prism(Crimson, 0, 0.18f, 0, 8, 0.31f, 0.24f, 0.08f, 0.025f);
            m.both(_ =>
            {
                m.wedge(CrimsonPlain, 0.24f, 0.27f, 0.12f, 0.04f, 0.12f, 0.17f, 0.03f, 0.10f, 0, 0.018f);
                m.rod(Copper, v(0.19f, 0.30f, -0.12f), v(0.12f, 0.29f, 0.20f), 0.032f);
            });
            ball(m);
            // Folded, it looks up, clear of the lamps.
            m.at(0, 0.28f, 0.12f * extend - 0.12f, 0, -92 + 28 * (1 - extend), 0, () => nozzle(m, shot));
            spout(m, extend);
        });
        return m;
    }

    private static void ball(Model m)
    {
        m.ball(CrimsonPlain, 0, 0.42f, -0.13f, 0.235f);
        // The frame is centred on the ball, so the belt, its lamps and the cap need only their
        // distances from the centre.
        m.at(0, 0.42f, -0.13f, 0, 0, 0, () =>
        {
            m.cylinder(ArmourPlain, 0, 0, 0, 0.245f, 0.026f, 0.01f);
            m.ringed(6, 0.243f, _ => m.box(AmberLamp, 0, 0, 0, 0.028f, 0.012f, 0.008f, 0.004f));
            m.cylinder(GraphitePlain, 0, 0.225f, 0, 0.085f, 0.022f, 0.008f);
        });
    }

    /// <summary>Up runs toward the mouth.</summary>
    private static void nozzle(Model m, float shot)
    {
        m.cylinder(Gunmetal, 0, 0.14f, 0, 0.115f, 0.12f, 0.02f);
        m.cylinder(Amber, 0, 0.24f, 0, 0.122f, 0.022f, 0.008f);
        // Everything beyond the collar jumps by 0.012 at shot 2. The pilot ball is drawn at any
        // shot value, the ring only above 0.
        m.at(0, shot > 1 ? 0.012f : 0, 0, 0, 0, 0, () =>
        {
            m.cylinder(Steel, 0, 0.34f, 0, 0.085f, 0.10f, 0.01f);
            m.blend(0, () =>
            {
                m.prism(Burnt, 0, 0.53f, 0, 16, 0.09f, 0.185f, 0.10f, 0.012f);
                m.prism(Black, 0, 0.58f, 0, 16, 0.06f, 0.16f, 0.09f, 0.002f, Join.Cut);
            });
            m.ball(Pilot, 0, 0.52f, 0, 0.035f);
            if (shot > 0) m.ring(Pilot, 0, 0.63f, 0, 0.172f, 0.016f);
        });
    }

    /// <summary>A swan's neck.</summary>
    private static void spout(Model m, float extend)
    {
        // Runs from -0.30 when folded to 0 when open. The neck's foot stays on the ball, its first
        // bend takes 0.3 of the shift and the rest takes all of it. When folded, the bends are at
        // z -0.07 and -0.06, so the middle piece stands almost upright.
        var front = 0.30f * (extend - 1);
        m.limb(Gunmetal, v(0, 0.62f, -0.13f), v(0, 0.78f, 0.02f + front * 0.3f), 0.05f, 0.05f);
        m.limb(Gunmetal, v(0, 0.78f, 0.02f + front * 0.3f), v(0, 0.82f, 0.24f + front), 0.05f, 0.05f);
        m.limb(Gunmetal, v(0, 0.82f, 0.24f + front), v(0, 0.76f, 0.42f + front), 0.05f, 0.05f);
        m.ball(Amber, 0, 0.82f, 0.24f + front, 0.066f);
        // The mouth points 22 degrees below level. Going 0.09 along it from height 0.75 and z 0.43
        // leads to about 0.72 and 0.51, close to the Spout point.
        m.at(0, 0.75f, 0.43f + front, 0, -112, 0, () => m.blend(0, () =>
        {
            m.prism(Copper, 0, 0.05f, 0, 12, 0.055f, 0.095f, 0.055f, 0.01f);
            m.prism(Black, 0, 0.09f, 0, 12, 0.04f, 0.075f, 0.05f, 0.002f, Join.Cut);
        }));
    }
}
