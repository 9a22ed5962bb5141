/*
 * Draws a twin-barrelled turret in four clips from one parametric model. A clip's delegate hands
 * its facing and time to build, which turns them into poses and passes these to shield and barrel;
 * both add their shapes to the same Model. The defaults of build, fire −1 and open 1, mean resting
 * and ready, so Turret sets neither, and Fire and Unpack set one each. Pack has no Build and names
 * Unpack as the clip it reverses.
 */
using System.Numerics;
using Redoubt.Studio.Modelling;
using Redoubt.Studio.Packing;
using static Redoubt.Studio.Models.Hardware;
using static Redoubt.Studio.Rendering.Materials;

namespace Redoubt.Studio.Models;

/// <summary>Twin barrels behind a sloped shield, an ammunition drum at the side.</summary>
public static class MachineGun
{
    /// <summary>
    /// The muzzle point is a plain number, not derived from barrel: it lies just ahead of the
    /// muzzle piece, whose centre is at x 0.10, y 0.327, z 0.63 when ready. Move both together.
    /// </summary>
    public static ArtSet first() => new("MachineGun1")
    {
        Points = { ["Muzzle"] = new(0.10f, 0.33f, 0.70f) },
        Clips =
        [
            new() { Name = "Turret", Build = (facing, _) => build(facing) },
            new() { Name = "Fire", Frames = 4, FramesPerSecond = 24, Loops = true, Build = (facing, time) => build(facing, fire: time) },
            new() { Name = "Unpack", Facings = 1, Frames = 12, FramesPerSecond = 14, Build = (facing, time) => build(facing, open: time) },
            new() { Name = "Pack", Reversed = "Unpack", FramesPerSecond = 14 },
        ],
    };

    /// <param name="fire">Place in the firing cycle; −1 at rest.</param>
    /// <param name="open">0 folded into its transport shape, 1 ready.</param>
    private static Model build(float facing, float fire = -1, float open = 1)
    {
        var m = tower(facing);
        m.turningRing(0.29f);
        // Three overlapping stages of unpacking: the body rises first, then shield, drum and sight
        // spread, and the barrels slide out last. At open 0.5 the first window has ended, the
        // second is under way and the third has not begun.
        float lift = step(open, 0, 0.45f), spread = step(open, 0.35f, 0.75f), extend = step(open, 0.55f, 1);
        // The turning ring is added before this frame, so it stays in place while everything else
        // starts 0.13 lower.
        m.at(0, -0.13f * (1 - lift), 0, 0, 0, 0, () =>
        {
            m.both(_ => m.wedge(Gunmetal, 0.235f, 0.22f, -0.02f, 0.035f, 0.12f, 0.13f, 0.03f, 0.08f, 0, 0.015f));
            m.wedge(Armour, 0, 0.29f, -0.06f, 0.195f, 0.125f, 0.26f, 0.13f, 0.17f, -0.02f, 0.025f);
            m.box(Amber, 0, 0.405f, -0.08f, 0.035f, 0.022f, 0.16f, 0.01f);
            shield(m, spread);
            m.both(side => barrel(m, recoil(fire, side), extend));
            m.at(0.27f - 0.06f * (1 - spread), 0.30f, -0.13f, 0, 0, 90, () =>
            {
                m.cylinder(Blue, 0, 0, 0, 0.125f, 0.07f, 0.02f);
                m.cylinder(Amber, 0, -0.06f, 0, 0.07f, 0.02f, 0.008f);
            });
            m.box(GraphitePlain, -0.2f, 0.40f - 0.09f * (1 - spread), 0.03f, 0.045f, 0.045f, 0.08f);
            m.ball(CyanLamp, -0.2f, 0.405f - 0.09f * (1 - spread), 0.11f, 0.026f);
            m.box(Slats, 0, 0.31f, -0.32f, 0.11f, 0.06f, 0.03f, 0.01f);
        });
        return m;
    }

    /// <summary>Both barrels fire in turn.</summary>
    private static float recoil(float fire, float side)
    {
        if (fire < 0) return 0;
        // The barrels are half a cycle apart. At fire 0 one side gets 1, the other 1 − 0.5 × 2.2,
        // held at 0; at 0.5 they swap. A kick fades within 1 / 2.2, about 0.45 of the cycle, so
        // the two never overlap.
        float since = side > 0 ? fire : (fire + 0.5f) % 1;
        return MathF.Max(0, 1 - since * 2.2f);
    }

    /// <summary>
    /// The tilt goes from −44 folded to 18 ready. The two slots are cut at x 0.10, where barrel
    /// places its rods.
    /// </summary>
    private static void shield(Model m, float spread) => m.at(0, 0.30f - 0.05f * (1 - spread), 0.19f, 0, 18 - 62 * (1 - spread), 0, () =>
    {
        m.box(ArmourPlain, 0, 0, 0, 0.24f, 0.135f, 0.026f, 0.016f);
        m.both(_ => m.box(ArmourPlain, 0.10f, 0, 0, 0.052f, 0.055f, 0.1f, 0.01f, Join.Cut));
        m.box(GraphitePlain, 0, 0.115f, 0.01f, 0.24f, 0.022f, 0.03f, 0.01f);
    });

    private static void barrel(Model m, float recoil, float extend)
    {
        // Recoil and folding add up in one shift along z. The sleeve's front end takes only 0.6 of
        // it: folded, 0.36 − 0.216 leaves it at 0.144, still ahead of its rear end at 0.1, whereas
        // the full shift would put it behind.
        float z = -0.06f * recoil - 0.36f * (1 - extend);
        m.rod(Gunmetal, v(0.10f, 0.30f, 0.1f), v(0.10f, 0.315f, 0.36f + z * 0.6f), 0.050f);
        m.rod(Steel, v(0.10f, 0.315f, 0.3f + z), v(0.10f, 0.325f, 0.60f + z), 0.030f);
        m.at(0.10f, 0.327f, 0.63f + z, 0, -88, 0, () =>
        {
            m.cylinder(Gunmetal, 0, 0, 0, 0.046f, 0.055f, 0.01f);
            m.cylinder(Black, 0, 0.05f, 0, 0.024f, 0.03f, 0.002f, Join.Cut);
        });
        m.at(0.10f, 0.315f, 0.44f + z, 0, -88, 0, () => m.cylinder(Gunmetal, 0, 0, 0, 0.04f, 0.012f, 0.004f));
    }
}
