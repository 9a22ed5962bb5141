/*
 * Poses the tower for TowerClips.still, where shot runs from 0 to 1 at rest and from 1 to 2 during
 * a shot. From open, build derives rise, which stretches pylons, coil and the height of the ball
 * together, and kindle, which makes the ball grow. The lightning comes last, in storm, which takes
 * the pylon tips from the same tipOf as pylon does, so that arcs end at the lamps.
 */
using System.Numerics;
using Redoubt.Studio.Modelling;
using Redoubt.Studio.Packing;
using static Redoubt.Studio.Models.Hardware;
using static Redoubt.Studio.Rendering.Materials;

namespace Redoubt.Studio.Models;

/// <summary>The plasma gun's last level: a great ball of lightning held between four pylons.</summary>
public static class StormTower
{
    private const float Height = 0.70f;

    public static ArtSet set() => TowerClips.set("StormTower", 5, TowerClips.still(build, 8, 8), ("Muzzle", v(0, Height, 0)));

    private static Model build(float facing, float shot, float open)
    {
        var m = tower(facing, TealPlain, 5);
        // The two parts must add up to 1: storm leaves out the arcs as long as kindle is below
        // that.
        float rise = step(open, 0.1f, 0.7f), kindle = 0.55f + 0.45f * step(open, 0.5f, 1);
        m.cylinder(Gunmetal, 0, 0.035f, 0, 0.36f, 0.035f);
        m.prism(Teal, 0, 0.10f, 0, 8, 0.35f, 0.32f, 0.045f, 0.02f);
        m.ring(CyanLamp, 0, 0.15f, 0, 0.27f, 0.014f);
        m.ringed(4, 0.29f, _ => pylon(m, rise), 45);
        m.cylinder(GraphitePlain, 0, 0.18f, 0, 0.19f, 0.05f, 0.02f);
        // Folded, the four rings lie at the same height of 0.24. At rise 1 the top one is at 0.24
        // + 3 × 0.045 = 0.375, just below the cap at 0.40.
        for (var i = 0; i < 4; i++) m.ring(Copper, 0, 0.24f + i * 0.045f * rise, 0, 0.165f - i * 0.012f, 0.026f);
        m.cylinder(GraphitePlain, 0, 0.24f + 0.16f * rise, 0, 0.09f, 0.03f, 0.01f);
        storm(m, shot, kindle, Height - 0.20f * (1 - rise));
        return m;
    }

    private static void pylon(Model m, float rise)
    {
        m.wedge(TealPlain, 0, 0.23f, 0, 0.065f, 0.12f, 0.07f, 0.045f, 0.045f, 0, 0.015f);
        m.box(Amber, 0, 0.22f, 0.064f, 0.022f, 0.05f, 0.008f, 0.004f);
        Vector3 knee = v(0, 0.30f + 0.24f * rise, 0.05f), tip = tipOf(rise);
        m.limb(TealPlain, v(0, 0.30f, 0), knee, 0.050f, 0.042f);
        m.limb(Copper, knee, tip, 0.038f, 0.022f);
        m.ball(CyanLamp, tip.X, tip.Y, tip.Z, 0.030f);
    }

    private static Vector3 tipOf(float rise) => v(0, 0.33f + 0.52f * rise, -0.02f);

    private static void storm(Model m, float shot, float kindle, float height)
    {
        var glow = PlasmaGun.power(shot);
        var radius = 0.25f * kindle * (0.85f + 0.2f * glow);
        PlasmaGun.core(m, height, radius, glow);
        // The arcs below use the full Height and tipOf(1), which fit the ball and the pylons only
        // once the tower has opened.
        if (kindle < 1) return;
        // Seeded by the pose alone, so that a pose gets the same arcs in each bake: shot 0.125
        // gives 8 + 3 = 11.
        var random = new Random((int)(shot * 64) + 3);
        m.ringed(4, 0, i =>
        {
            // Pairs of pylons take turns: 0 and 2 at shot 0, 1 and 3 at shot 0.125. Early in a
            // shot all four spark. This ring has radius 0, so the 0.29 by which build moves the
            // pylons out is added to the tip here.
            if ((i + (int)(shot * 8)) % 2 == 0 || shot is > 1 and < 1.4f)
                ArcTower.arc(m, random, v(0, Height, radius * 0.8f), tipOf(1) + v(0, 0, 0.29f), 0.016f);
        }, 45);
        // Veins of light around the ball.
        for (var i = 0; i < 5; i++)
        {
            float angle = random.NextSingle() * MathF.Tau, lift = random.NextSingle() * 1.6f - 0.4f;
            // A point on a sphere 4 % wider than the ball, so that veins are not buried in it;
            // both angles are in radians.
            Vector3 at(float turn, float up) => v(0, Height, 0) + radius * 1.04f
                * v(MathF.Cos(angle + turn) * MathF.Cos(up), MathF.Sin(up), MathF.Sin(angle + turn) * MathF.Cos(up));
            ArcTower.arc(m, random, at(0, lift), at(0.9f, lift + 0.35f), 0.010f);
        }
    }
}
