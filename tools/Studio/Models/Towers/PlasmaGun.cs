/*
 * Builds one to three glowing balls, each on a copper coil and held by claws that open.
 * TowerClips.still receives build with the level bound. A shot value below 1 is the idle flicker,
 * and from 1 upward it is the discharge; power turns it into the brightness that core uses to pick
 * material and size. The layout comes from apart and first, which both the emitters and the sparks
 * read, so the sparks find the balls.
 */
using System.Numerics;
using Redoubt.Studio.Modelling;
using Redoubt.Studio.Packing;
using static Redoubt.Studio.Models.Hardware;
using static Redoubt.Studio.Rendering.Materials;

namespace Redoubt.Studio.Models;

/// <summary>
/// Balls of plasma on copper coils, as many as its level. It needs no barrel, so it never turns.
/// </summary>
public static class PlasmaGun
{
    public static ArtSet set(int level) => TowerClips.set("PlasmaGun" + level, level,
        TowerClips.still((facing, shot, open) => build(level, facing, shot, open), 8, 8), ("Muzzle", v(0, 0.66f, 0)));

    private static Model build(int level, float facing, float shot, float open)
    {
        var m = tower(facing, TealPlain, level);
        // A closed tower shows 0.6 of the brightness, so the resting 0.62 becomes about 0.37 and
        // reaches its full value as the tower opens.
        float rise = step(open, 0.1f, 0.8f), claws = step(open, 0.4f, 1), glow = power(shot) * (0.6f + 0.4f * step(open, 0.6f, 1)), wide = 0.27f + 0.03f * level;
        m.cylinder(Gunmetal, 0, 0.035f, 0, wide + 0.07f, 0.035f);
        m.prism(Teal, 0, 0.115f, 0, 6, wide, wide - 0.07f, 0.055f, 0.02f);
        m.ringed(6, wide - 0.025f, i => m.box(i % 2 == 0 ? CyanLamp : GraphitePlain, 0, 0.125f, 0, 0.045f, 0.022f, 0.022f, 0.008f));
        m.at(0, -0.16f * (1 - rise), 0, 0, 0, 0, () =>
        {
            // A single ball stands in the middle and is larger, so it needs no ring.
            if (level == 1) emitter(m, 0.155f, 0.66f, glow, claws);
            else m.ringed(level, apart(level), _ => emitter(m, 0.135f, 0.64f, glow, claws), first(level));
            if (level > 1 && open >= 1) sparks(m, level, shot);
        });
        return m;
    }

    /// <summary>
    /// Distance of each ball from the middle; emitters and sparks must use the same value.
    /// </summary>
    private static float apart(int level) => level == 2 ? 0.165f : 0.19f;

    /// <summary>Two stand side by side, three with one behind.</summary>
    private static float first(int level) => level == 2 ? 90 : 180;

    /// <summary>A coil, and a ball that three claws hold above it.</summary>
    private static void emitter(Model m, float radius, float top, float glow, float open)
    {
        coil(m, radius * 0.80f, 0.20f, 6);
        m.cylinder(GraphitePlain, 0, top - radius - 0.025f, 0, radius * 0.82f, 0.03f, 0.012f);
        core(m, top, radius, glow);
        m.ringed(3, radius * 0.95f, _ =>
        {
            Vector3 knee = v(0, top - radius * (0.9f - 0.6f * open), 0.045f), tip = v(0, top - radius * (0.6f - 1.4f * open), -0.012f);
            m.limb(GraphitePlain, v(0, top - radius - 0.05f, -0.01f), knee, 0.030f, 0.027f);
            m.limb(ArmourPlain, knee, tip, 0.029f, 0.015f);
        }, 60);
    }

    /// <summary>Light that jumps between the balls; much of it during a shot.</summary>
    private static void sparks(Model m, int level, float shot)
    {
        var random = new Random((int)(shot * 64) + level);
        // Between 1 and 1.5 there are three sparks per ball. Otherwise each eighth of a cycle
        // switches one spark on or off: shot 0.125 gives one, 0.25 none.
        var count = shot is > 1 and < 1.5f ? 3 * level : (int)(shot * 8) % 2;
        for (var i = 0; i < count; i++)
        {
            Vector3 place(int ball)
            {
                // The ball number may run past the last one, as the angle then goes round the
                // circle: with three balls, number 3 lands on number 0. Sine gives x and cosine
                // gives z, so 90 degrees is to the right and 180 behind.
                var angle = (first(level) + ball * 360f / level) * MathF.PI / 180;
                return v(MathF.Sin(angle) * apart(level), 0.67f, MathF.Cos(angle) * apart(level));
            }

            ArcTower.arc(m, random, place(i), place(i + 1), 0.011f);
        }
    }

    /// <summary>It flickers at rest; a shot lets it flare up and sink below its usual light.</summary>
    internal static float power(float shot) => shot < 1
        ? 0.62f + 0.08f * MathF.Sin(shot * MathF.Tau) + 0.05f * MathF.Sin(shot * 2 * MathF.Tau)
        : 0.62f + MathF.Max(0, 0.9f - 2.4f * (shot - 1)) - 0.35f * MathF.Sin(MathF.PI * step(shot, 1.3f, 2));

    /// <summary>
    /// Rings stand 0.046 apart from the foot upward: six turns from 0.20 put the last at 0.43. The
    /// grey post is centred using the same number of turns.
    /// </summary>
    internal static void coil(Model m, float radius, float foot, int turns)
    {
        m.cylinder(Gunmetal, 0, foot + turns * 0.022f, 0, radius - 0.02f, turns * 0.024f + 0.02f, 0.01f);
        for (var i = 0; i < turns; i++) m.ring(Copper, 0, foot + i * 0.046f, 0, radius, 0.024f);
    }

    /// <summary>
    /// Below 0.05 the ball is dull glass and above 0.95 it uses Orb. At the start of a shot power
    /// gives 1.52, so an open tower's ball swells to about 1.17 times its radius.
    /// </summary>
    internal static void core(Model m, float height, float radius, float glow)
    {
        if (glow < 0.05f) m.ball(Glass, 0, height, 0, radius * 0.9f);
        else m.ball(glow > 0.95f ? Orb : Plasma, 0, height, 0, radius * (0.87f + 0.2f * glow));
    }
}
