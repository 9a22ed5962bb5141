/*
 * Builds the machine gun for three levels, and a second version of its level 2 for a roof. Both
 * versions use the same clips and the same build method; they differ in the base model handed in,
 * which comes from tower or onPlatform. The shot value runs 1, 0, -1, 0, and its sign decides
 * which side recoils. Opening is split into lift, spread and extend, which bring up the body, then
 * shield, drums and instruments, then the barrels. All barrels go through tube, which handles
 * recoil and folding as one backward shift.
 */
using System.Numerics;
using Redoubt.Studio.Modelling;
using Redoubt.Studio.Packing;
using static Redoubt.Studio.Models.Hardware;
using static Redoubt.Studio.Rendering.Materials;

namespace Redoubt.Studio.Models;

/// <summary>Barrels behind a sloped shield, an ammunition drum at the side. Each level adds barrels and armour.</summary>
public static class MachineGun
{
    public static ArtSet set(int level) => TowerClips.set("MachineGun" + level, level,
        clips((facing, shot, open) => build(tower(facing, OchrePlain, level), level, shot, open)), ("Muzzle", muzzle(level)));

    /// <summary>The second level as the command centre has it: small, and without a stand.</summary>
    public static ArtSet roofGun() => new("RoofGun")
    {
        Points = { ["Muzzle"] = muzzle(2) },
        Clips = clips((facing, shot, open) => build(onPlatform(facing), 2, shot, open)),
    };

    /// <summary>
    /// Shared by both versions, so a change to the firing rhythm reaches the tower and the roof gun
    /// alike.
    /// </summary>
    private static List<Clip> clips(BuildTower build) => TowerClips.turning(build, 24, loops: true, 1, 0, -1, 0);

    /// <summary>
    /// A point on the right side: level 1 gives x 0.11 and z 0.60, level 3 gives x 0.15 and z 0.66.
    /// </summary>
    private static Vector3 muzzle(int level) => v(0.09f + 0.02f * level, 0.33f, level == 1 ? 0.60f : 0.66f);

    /// <param name="shot">1 when the barrels on the right are back, −1 when those on the left are.</param>
    private static Model build(Model m, int level, float shot, float open)
    {
        // The lift ends at 0.45, before the barrels start to move out at 0.55. Only level 3 is
        // wider.
        float lift = step(open, 0, 0.45f), spread = step(open, 0.35f, 0.75f), extend = step(open, 0.55f, 1), wide = level == 3 ? 0.03f : 0;
        m.turningRing(level == 3 ? 0.32f : 0.29f);
        m.at(0, -0.05f * (1 - lift), 0, 0, 0, 0, () =>
        {
            m.both(_ => m.wedge(Gunmetal, 0.235f + wide, 0.22f, -0.02f, 0.035f, 0.12f, 0.13f, 0.03f, 0.08f, 0, 0.015f));
            m.wedge(Ochre, 0, 0.29f, -0.06f, 0.195f + wide, 0.125f, 0.26f, 0.13f + wide, 0.17f, -0.02f, 0.025f);
            m.box(GraphitePlain, 0, 0.405f, -0.08f, 0.035f, 0.022f, 0.16f, 0.01f);
            if (level > 1) sidePlates(m, level, wide);
            shield(m, spread, wide);
            // The product of shot and side is positive on one side only, and Max drops the other.
            // At shot -1 the left barrel gets a recoil of 1 and the right one 0.
            m.both(side => barrel(m, level, MathF.Max(0, shot * side), extend));
            // The middle barrel of level 2 recoils together with the left one.
            if (level == 2) tube(m, 0, 0.385f, -0.06f * MathF.Max(0, -shot) - 0.26f * (1 - extend), 0.05f, 1.5f);
            drum(m, spread, wide, 1);
            // At level 3 a second drum stands on the left, where the lower levels have the optic.
            if (level == 3) drum(m, spread, wide, -1);
            else optic(m, spread);
            if (level > 1) radar(m, level, spread);
            m.box(Slats, 0, 0.31f, -0.32f, 0.11f, 0.06f, 0.03f, 0.01f);
        });
        return m;
    }

    /// <summary>
    /// Tilts from -44 degrees when folded to 18 when open, rising by 0.05. The openings for the
    /// barrels are cut before the top rim is added.
    /// </summary>
    private static void shield(Model m, float spread, float wide) => m.at(0, 0.30f - 0.05f * (1 - spread), 0.19f, 0, 18 - 62 * (1 - spread), 0, () =>
    {
        m.box(OchrePlain, 0, 0, 0, 0.24f + wide, 0.135f, 0.026f, 0.016f);
        m.both(_ => m.box(OchrePlain, 0.11f, 0, 0, 0.075f, 0.065f, 0.1f, 0.01f, Join.Cut));
        m.box(OchrePlain, 0, 0.115f, 0.01f, 0.24f + wide, 0.022f, 0.03f, 0.01f);
    });

    private static void barrel(Model m, int level, float recoil, float extend)
    {
        // Recoil takes up to 0.06 and folding up to 0.26, and both count backward along z.
        float z = -0.06f * recoil - 0.26f * (1 - extend), length = level == 1 ? -0.10f : -0.04f;
        if (level == 3)
        {
            tube(m, 0.065f, 0.31f, z, length, 1.15f);
            // The outer barrel of each pair is 0.06 shorter and makes only 0.8 of the movement.
            tube(m, 0.185f, 0.28f, z * 0.8f, length - 0.06f, 1.15f);
            m.box(Gunmetal, 0.125f, 0.305f, 0.40f + z * 0.6f, 0.115f, 0.05f, 0.035f, 0.012f);
            return;
        }
        tube(m, level == 2 ? 0.14f : 0.10f, 0.30f, z, length, 1.35f);
        if (level == 2) m.at(0.14f, 0.318f, 0.48f + z, 0, -88, 0, () => m.cylinder(Amber, 0, 0, 0, 0.05f, 0.014f, 0.005f));
    }

    /// <summary>
    /// The rear end of the jacket stays at z 0.1 and its front follows 0.6 of the shift, while the
    /// steel barrel follows all of it. A recoil of -0.06 moves the jacket's front by 0.036, so the
    /// barrel slides into it. The muzzle piece uses the same z and length as the barrel's end and
    /// must change with them.
    /// </summary>
    internal static void tube(Model m, float x, float y, float z, float length, float thick)
    {
        m.rod(Gunmetal, v(x, y, 0.1f), v(x, y + 0.015f, 0.36f + z * 0.6f), 0.050f * thick);
        m.rod(Steel, v(x, y + 0.015f, 0.3f + z), v(x, y + 0.025f, 0.60f + z + length), 0.030f * thick);
        m.at(x, y + 0.027f, 0.63f + z + length, 0, -88, 0, () =>
        {
            m.cylinder(Gunmetal, 0, 0, 0, 0.046f * thick, 0.055f, 0.01f);
            m.cylinder(Black, 0, 0.05f, 0, 0.024f * thick, 0.03f, 0.002f, Join.Cut);
        });
        m.at(x, y + 0.015f, 0.44f + z, 0, -88, 0, () => m.cylinder(Gunmetal, 0, 0, 0, 0.04f * thick, 0.012f, 0.004f));
    }

    /// <summary>
    /// Mirrors itself through side instead of using both, because levels 1 and 2 need a single
    /// drum. The roll changes sign too, which keeps the cap facing outward.
    /// </summary>
    private static void drum(Model m, float spread, float wide, float side) =>
        m.at((0.27f + wide - 0.06f * (1 - spread)) * side, 0.30f, -0.13f, 0, 0, 90 * side, () =>
        {
            m.cylinder(OchrePlain, 0, 0, 0, 0.15f, 0.07f, 0.02f);
            m.cylinder(GraphitePlain, 0, -0.06f, 0, 0.08f, 0.02f, 0.008f);
        });

    private static void optic(Model m, float spread)
    {
        var y = -0.09f * (1 - spread);
        m.box(GraphitePlain, -0.2f, 0.40f + y, 0.03f, 0.045f, 0.045f, 0.08f);
        m.ball(CyanLamp, -0.2f, 0.405f + y, 0.11f, 0.026f);
    }

    private static void sidePlates(Model m, int level, float wide) => m.both(_ =>
    {
        m.wedge(OchrePlain, 0.205f + wide, 0.37f, 0.0f, 0.03f, 0.075f, 0.15f, 0.02f, 0.09f, 0.01f, 0.014f);
        if (level == 3) m.wedge(OchrePlain, 0.33f, 0.17f, 0.05f, 0.03f, 0.10f, 0.17f, 0.022f, 0.11f, 0, 0.014f);
    });

    /// <summary>
    /// Level 2 gets a thin mast with a red lamp, level 3 a box with two rods. Either one starts
    /// 0.12 lower and rises with spread.
    /// </summary>
    private static void radar(Model m, int level, float spread)
    {
        var y = -0.12f * (1 - spread);
        if (level == 2)
        {
            m.rod(Steel, v(0.09f, 0.36f + y, -0.22f), v(0.09f, 0.62f + y, -0.24f), 0.012f);
            m.ball(RedLamp, 0.09f, 0.63f + y, -0.24f, 0.02f);
            return;
        }
        m.box(GraphitePlain, 0, 0.47f + y, -0.12f, 0.06f, 0.05f, 0.06f);
        m.box(CyanLamp, 0, 0.475f + y, -0.058f, 0.04f, 0.016f, 0.006f, 0.004f);
        m.both(_ => m.rod(Steel, v(0.05f, 0.45f + y, -0.16f), v(0.075f, 0.66f + y, -0.22f), 0.010f));
    }
}
