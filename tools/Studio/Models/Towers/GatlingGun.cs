/*
 * Builds a gun whose six barrels spin as one bundle. TowerClips.turning loops build over the shot
 * values 0, 1/3 and 2/3, which here mean a turn and not a recoil. Opening lifts the body, moves
 * the drums outward and pushes the bundle forward, in overlapping stages. The bundle is drawn
 * upright and laid down by its caller, so both its spin and its slide act along the barrels.
 */
using Redoubt.Studio.Modelling;
using Redoubt.Studio.Packing;
using static Redoubt.Studio.Models.Hardware;
using static Redoubt.Studio.Rendering.Materials;

namespace Redoubt.Studio.Models;

/// <summary>The machine gun's last level: one thick bundle of six spinning barrels, fed from two large drums.</summary>
public static class GatlingGun
{
    /// <summary>
    /// Sets both the number of barrels in the ring and the angle of one step, so the two stay in
    /// agreement.
    /// </summary>
    private const int Barrels = 6;

    public static ArtSet set() => TowerClips.set("GatlingGun", 5,
        TowerClips.turning(build, 24, loops: true, 0, 1 / 3f, 2 / 3f), ("Muzzle", v(0, 0.40f, 0.70f)));

    /// <param name="shot">How far the bundle has turned toward the place of the next barrel.</param>
    private static Model build(float facing, float shot, float open)
    {
        var m = tower(facing, OchrePlain, 5);
        float lift = step(open, 0, 0.45f), extend = step(open, 0.4f, 1), spread = step(open, 0.2f, 0.7f);
        m.turningRing(0.30f);
        m.at(0, -0.05f * (1 - lift), 0, 0, 0, 0, () =>
        {
            m.both(_ =>
            {
                m.wedge(OchrePlain, 0.22f, 0.23f, 0.02f, 0.05f, 0.15f, 0.22f, 0.04f, 0.11f, 0.02f, 0.015f);
                m.wedge(OchrePlain, 0.175f, 0.44f, 0.07f, 0.035f, 0.10f, 0.16f, 0.025f, 0.09f, -0.02f, 0.015f);
            });
            m.wedge(Ochre, 0, 0.36f, -0.14f, 0.215f, 0.16f, 0.28f, 0.14f, 0.20f, -0.01f, 0.03f);
            m.box(OchrePlain, 0, 0.515f, -0.15f, 0.10f, 0.018f, 0.17f, 0.010f);
            m.box(Slats, 0, 0.525f, -0.16f, 0.065f, 0.022f, 0.13f, 0.008f);
            m.both(side => drum(m, side, spread));
            // A turn of -90 would lay the bundle level; -88 leaves the barrels pointing up by 2
            // degrees. When folded, they are drawn back by 0.22.
            m.at(0, 0.39f, 0.14f, 0, -88, 0, () => bundle(m, shot, -0.22f * (1 - extend)));
        });
        return m;
    }

    /// <summary>
    /// The drum moves from 0.30 to 0.355 as it spreads, but the belt is drawn outside that frame
    /// and keeps its place. Minus y is outward after the quarter turn, so the hub caps face away
    /// from the gun.
    /// </summary>
    private static void drum(Model m, float side, float spread)
    {
        m.at(0.30f + 0.055f * spread, 0.31f, -0.15f, 0, 0, 90, () =>
        {
            m.cylinder(OchrePlain, 0, 0, 0, 0.18f, 0.075f, 0.025f);
            m.cylinder(GraphitePlain, 0, -0.07f, 0, 0.105f, 0.02f, 0.008f);
            m.cylinder(Gunmetal, 0, -0.085f, 0, 0.045f, 0.02f, 0.008f);
        });
        // Belts.
        m.rod(Copper, v(0.32f, 0.46f, -0.07f), v(0.15f, 0.46f, 0.12f), 0.036f);
    }

    /// <summary>Up runs along the barrels.</summary>
    private static void bundle(Model m, float shot, float slide)
    {
        // The breech and its amber band stay outside the frame below, and so neither turn nor
        // slide.
        m.cylinder(Gunmetal, 0, 0.02f, 0, 0.160f, 0.07f, 0.02f);
        m.cylinder(Amber, 0, 0.10f, 0, 0.164f, 0.022f, 0.008f);
        // One step is 360 / 6 = 60 degrees, so the three shot values turn the bundle by 0, 20 and
        // 40. At 60 each barrel would stand in its neighbour's place.
        m.at(0, slide, 0, 360f / Barrels * shot, 0, 0, () =>
        {
            m.rod(Gunmetal, v(0, 0.05f, 0), v(0, 0.40f, 0), 0.035f);
            m.ringed(Barrels, 0.102f, i =>
            {
                m.rod(Steel, v(0, 0.08f, 0), v(0, 0.48f, 0), 0.044f);
                m.cylinder(i % 2 == 0 ? Gunmetal : Steel, 0, 0.48f, 0, 0.051f, 0.045f, 0.008f);
                // The bore is cut after the barrel and its tip are in place.
                m.cylinder(Black, 0, 0.53f, 0, 0.027f, 0.02f, 0.002f, Join.Cut);
                // Notches let the turning be seen.
                if (i % 2 == 0) m.box(Amber, 0, 0.29f, 0.060f, 0.03f, 0.03f, 0.012f, 0.005f);
            });
            // The clamps are inside the turning frame and slide along with the barrels.
            m.cylinder(GraphitePlain, 0, 0.29f, 0, 0.164f, 0.028f, 0.01f);
            m.cylinder(GraphitePlain, 0, 0.42f, 0, 0.160f, 0.022f, 0.01f);
        });
    }
}
