/*
 * Models a single pose from three numbers and keeps no state of its own. TowerClips.turning calls
 * build for the turning turret, the firing loop and the unpacking alike: facing gives the
 * direction, shot the recoil, open the progress of unfolding. The barrels and arms are drawn in
 * build, which hands the rack over to rack, and that places the rockets one by one.
 */
using Redoubt.Studio.Modelling;
using Redoubt.Studio.Packing;
using static Redoubt.Studio.Models.Hardware;
using static Redoubt.Studio.Rendering.Materials;

namespace Redoubt.Studio.Models;

/// <summary>The machine gun's fourth level: a short gun below an open rack with six rockets, whose red noses show from afar.</summary>
public static class RocketGun
{
    public static ArtSet set() => TowerClips.set("RocketGun", 4,
        TowerClips.turning(build, 24, loops: true, 1, 0, -1, 0), ("Muzzle", v(0.10f, 0.30f, 0.62f)), ("Rack", v(0, 0.66f, 0.34f)));

    /// <param name="shot">1 when the right barrel is back, −1 when the left one is.</param>
    private static Model build(float facing, float shot, float open)
    {
        var m = tower(facing, OchrePlain, 4);
        // The moves overlap: the body rises while open goes from 0 to 0.5, the barrels slide out
        // from 0.4 to 0.9, and the rack tilts from 0.5 on. Fully open, the rack stands at 0.38 +
        // 0.11 = 0.49, tilted by 12 degrees.
        float lift = step(open, 0, 0.5f), extend = step(open, 0.4f, 0.9f), raise = step(open, 0.5f, 1);
        m.turningRing(0.31f);
        m.at(0, -0.10f * (1 - lift), 0, 0, 0, 0, () =>
        {
            m.wedge(Ochre, 0, 0.26f, -0.05f, 0.19f, 0.12f, 0.27f, 0.15f, 0.18f, -0.02f, 0.025f);
            m.both(side =>
            {
                // Max holds the other barrel still: at shot −1, side −1 slides back by 0.06 and
                // side 1 by 0.
                MachineGun.tube(m, 0.10f, 0.27f, -0.06f * MathF.Max(0, shot * side) - 0.24f * (1 - extend), -0.06f, 1.3f);
                // Arms that carry the rack.
                m.wedge(GraphitePlain, 0.245f, 0.30f, -0.08f, 0.035f, 0.20f, 0.15f, 0.03f, 0.08f, 0, 0.015f);
                m.wedge(OchrePlain, 0.29f, 0.20f, 0.02f, 0.03f, 0.10f, 0.20f, 0.022f, 0.13f, 0, 0.014f);
                m.at(0.285f, 0.47f, -0.08f, 0, 0, 90, () => m.cylinder(Amber, 0, 0, 0, 0.055f, 0.02f, 0.008f));
            });
            m.at(0, 0.38f + 0.11f * lift, -0.08f, 0, 12 * raise, 0, () => rack(m));
        });
        return m;
    }

    private static void rack(Model m)
    {
        m.box(GraphitePlain, 0, 0, -0.02f, 0.225f, 0.025f, 0.23f, 0.01f);
        // The lower row stands 0.09 + 0.02 = 0.11 further forward than the upper one.
        for (var row = 0; row < 2; row++)
            for (var column = -1; column <= 1; column++)
                rocket(m, column * 0.132f, 0.075f + row * 0.115f, row == 0 ? 0.09f : -0.02f);
        m.both(_ => m.box(OchrePlain, 0.215f, 0.10f, -0.05f, 0.022f, 0.125f, 0.19f, 0.012f));
        m.box(GraphitePlain, 0, 0.235f, -0.17f, 0.235f, 0.022f, 0.045f, 0.01f);
        m.box(Amber, 0, 0.235f, 0.07f, 0.235f, 0.022f, 0.028f, 0.01f);
    }

    private static void rocket(Model m, float x, float y, float z)
    {
        m.rod(ArmourPlain, v(x, y, z - 0.22f), v(x, y, z + 0.14f), 0.052f);
        // The nose starts 0.01 inside the end of the body, so no gap opens between them.
        m.limb(Red, v(x, y, z + 0.13f), v(x, y, z + 0.25f), 0.057f, 0.018f);
    }
}
