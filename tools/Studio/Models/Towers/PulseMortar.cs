/*
 * Builds a squat mortar that tilts up as it opens and whose coils light when it fires.
 * TowerClips.turning passes build a shot value that falls from 1 to 0, used for recoil, coil
 * colour and coil thickness alike. The base reacts only to open: its ring lights early, while the
 * barrel is still starting to rise. The barrel is drawn upright and laid into the tilted frame by
 * build.
 */
using Redoubt.Studio.Modelling;
using Redoubt.Studio.Packing;
using static Redoubt.Studio.Models.Hardware;
using static Redoubt.Studio.Rendering.Materials;

namespace Redoubt.Studio.Models;

/// <summary>Artillery's last level: a short, very wide bore inside glowing coils, on a base that stores the shock wave.</summary>
public static class PulseMortar
{
    public static ArtSet set() => TowerClips.set("PulseMortar", 5,
        TowerClips.turning(build, 12, loops: false, 1, 1, 0.55f, 0.2f, 0),
        ("Muzzle", v(0, 0.84f, 0.40f)));

    private static Model build(float facing, float shot, float open)
    {
        var m = tower(facing, OlivePlain, 5);
        float raise = step(open, 0.3f, 1), wake = step(open, 0, 0.4f);
        m.cylinder(Gunmetal, 0, 0.04f, 0, 0.365f, 0.04f, 0.015f);
        // The ring changes colour at once when wake passes 0.5, with no fading.
        m.ring(wake > 0.5f ? Orange : Steel, 0, 0.083f, 0, 0.34f, 0.014f);
        m.prism(Olive, 0, 0.13f, 0, 8, 0.33f, 0.28f, 0.06f);
        m.ringed(4, 0.31f, _ => m.wedge(GraphitePlain, 0, 0.11f, 0, 0.055f, 0.085f, 0.065f, 0.04f, 0.035f, 0, 0.012f), 45);
        m.both(_ =>
        {
            m.wedge(Olive, 0.275f, 0.30f, -0.02f, 0.045f, 0.17f, 0.20f, 0.035f, 0.09f, 0.03f, 0.018f);
            m.at(0.325f, 0.38f, 0.01f, 0, 0, 90, () =>
            {
                m.cylinder(Gunmetal, 0, 0, 0, 0.085f, 0.02f, 0.008f);
                m.cylinder(Pilot, 0, -0.02f, 0, 0.042f, 0.012f, 0.004f);
            });
        });
        // Tilts from 32 to 52 degrees. The recoil of up to 0.08 is inside the tilt, so it follows
        // the barrel.
        m.at(0, 0.37f, 0, 0, 32 + 20 * raise, 0, () => m.at(0, 0, -0.08f * shot, 0, -90, 0, () => barrel(m, shot)));
        return m;
    }

    /// <summary>Up runs toward the mouth.</summary>
    private static void barrel(Model m, float shot)
    {
        m.cylinder(Olive, 0, -0.10f, 0, 0.17f, 0.10f, 0.03f);
        m.cylinder(Gunmetal, 0, 0.20f, 0, 0.135f, 0.26f, 0.015f);
        // Thick orange coils alternate with thin ones, each pair 0.135 further along: 0.06, 0.195
        // and 0.33 for the thick ones. The thin ones glow while shot is above 0 and grow from
        // 0.016 to 0.030.
        for (var i = 0; i < 3; i++)
        {
            m.ring(Orange, 0, 0.06f + i * 0.135f, 0, 0.155f, 0.038f);
            m.ring(shot > 0 ? Pilot : Gunmetal, 0, 0.127f + i * 0.135f, 0, 0.146f, 0.016f + 0.014f * shot);
        }
        m.blend(0, () =>
        {
            m.prism(OlivePlain, 0, 0.53f, 0, 8, 0.165f, 0.205f, 0.075f, 0.02f);
            m.cylinder(Black, 0, 0.58f, 0, 0.145f, 0.12f, 0.004f, Join.Cut);
        });
        // This glowing disc comes after the bore is cut and outside its group.
        m.cylinder(Pilot, 0, 0.48f, 0, 0.10f, 0.01f, 0.004f);
        m.ring(Orange, 0, 0.575f, 0, 0.148f, 0.012f + 0.010f * shot);
    }
}
