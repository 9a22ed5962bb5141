/*
 * Makes one still picture of each munition. The entries in set pass still a delegate that adds
 * shapes, and still runs it on a fresh Model whenever the clip is built. The shapes are laid out
 * along z with the nose towards positive z; the single angle of 90 is what brings them onto x, so
 * a new munition must be built along z as well.
 */
using Redoubt.Studio.Modelling;
using Redoubt.Studio.Packing;
using Redoubt.Studio.Rendering;
using static Redoubt.Studio.Models.Hardware;
using static Redoubt.Studio.Rendering.Materials;

namespace Redoubt.Studio.Models;

/// <summary>What flies from a weapon to its target. Everything points along x from its middle, to be turned as it flies.</summary>
public static class Munitions
{
    public static ArtSet set() => new("Munitions")
    {
        Clips =
        [
            still("Rocket", m => missile(m, 0.18f, 0.045f, ArmourPlain, Red)),
            still("DroneMissile", m => missile(m, 0.24f, 0.052f, GraphitePlain, Amber)),
            still("Shell", m => shell(m, 0.070f, Copper, Red)),
            still("HotShell", m => shell(m, 0.080f, Gunmetal, AmberLamp)),
            still("PulseShell", m => shell(m, 0.095f, ArmourPlain, CyanLamp)),
            still("Bomb", bomb),
        ],
    };

    private static Clip still(string name, Action<Model> build) => new()
    {
        Name = name,
        Facings = 1,
        SingleAngle = 90,
        HasShadow = false,
        Build = (facing, _) =>
        {
            var m = new Model(facing);
            build(m);
            return m;
        },
    };

    /// <summary>
    /// Half is half the length, and body and nose meet at half of that. For Rocket the body runs
    /// from −0.135 to 0.09 and the nose on to 0.18. The fins take the nose's material too.
    /// </summary>
    private static void missile(Model m, float half, float radius, Material body, Material nose)
    {
        m.rod(body, v(0, 0, -half + radius), v(0, 0, half * 0.5f), radius);
        m.limb(nose, v(0, 0, half * 0.5f), v(0, 0, half), radius * 1.06f, radius * 0.3f);
        // The frame is tipped by −90 so that the ring of four fins lies around the flight axis
        // instead of the vertical one.
        m.at(0, 0, -half * 0.7f, 0, -90, 0, () => m.ringed(4, radius * 1.3f, _ => m.wedge(nose, 0, 0, 0, 0.008f, half * 0.24f, radius, 0.006f, radius * 0.4f, -radius * 0.5f, 0.004f), 45));
        m.ball(AmberLamp, 0, 0, -half, radius * 0.75f, radius * 0.75f, radius * 1.5f);
    }

    /// <summary>
    /// Lengths follow the radius, so a larger calibre keeps its proportions: at 0.070 the body
    /// starts at −0.07 and the tip ends at 0.154.
    /// </summary>
    private static void shell(Model m, float radius, Material body, Material tip)
    {
        m.rod(body, v(0, 0, -radius), v(0, 0, radius * 0.5f), radius);
        m.limb(tip, v(0, 0, radius * 0.7f), v(0, 0, radius * 2.2f), radius * 0.92f, radius * 0.25f);
        m.at(0, 0, -radius * 0.6f, 0, -90, 0, () => m.cylinder(Steel, 0, 0, 0, radius * 1.08f, radius * 0.22f, 0.006f));
    }

    private static void bomb(Model m)
    {
        // The hull's front end is at 0.04 + 0.24 = 0.28, just where the red lamp sits. Its rear
        // end is at −0.20, so the tail, which starts at −0.10, grows out of it without a gap.
        m.ball(GraphitePlain, 0, 0, 0.04f, 0.115f, 0.115f, 0.24f);
        m.at(0, 0, 0.06f, 0, -90, 0, () => m.cylinder(Amber, 0, 0, 0, 0.118f, 0.020f, 0.006f));
        m.limb(GraphitePlain, v(0, 0, -0.10f), v(0, 0, -0.28f), 0.075f, 0.045f);
        m.at(0, 0, -0.27f, 0, -90, 0, () =>
        {
            m.ringed(4, 0.07f, _ => m.box(Red, 0, 0, 0, 0.010f, 0.065f, 0.06f, 0.006f), 45);
            m.ring(Steel, 0, -0.04f, 0, 0.12f, 0.014f);
        });
        m.ball(RedLamp, 0, 0, 0.28f, 0.028f);
    }
}
