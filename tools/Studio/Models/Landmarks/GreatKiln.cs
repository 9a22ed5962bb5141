/*
 * Builds a round furnace with seven mouths, a slag channel from each and curved horns between
 * them. wall() stacks the courses and cuts out the shaft and the mouths, build() adds the fire and
 * the horns, and channel() lays one stream at a time. Walls, fires and channels must agree on the
 * angles of the mouths: they share Mouths and start half a turn around, written as 180 degrees for
 * the rings and as pi for the channels. A fixed seed keeps the streams the same in each build.
 */
using System.Numerics;
using Redoubt.Studio.Modelling;
using Redoubt.Studio.Rendering;
using static Redoubt.Studio.Models.Hardware;
using static Redoubt.Studio.Rendering.Materials;

namespace Redoubt.Studio.Models;

/// <summary>The oldest thing on its planet: a furnace as high as a house, held by what has grown over it. Its slag runs out in glowing channels.</summary>
public static class GreatKiln
{
    private const int Mouths = 7;

    private static readonly Material
        Brick = new("#4E3630", 0.9f, pattern: Pattern.Concrete, grime: 1.1f),
        BrickDark = new("#38292A", 0.92f, pattern: Pattern.Concrete, grime: 1.2f),
        Slag = new("#171012", 0.9f, grime: 0.4f),
        Fire = new("#FF8A2A", 0.4f, light: 2.2f),
        Melt = new("#FF4A10", 0.4f, light: 0.6f);

    /// <summary>Radius of the wall at the foot of each course.</summary>
    private static readonly float[] courses = [1.62f, 1.66f, 1.60f, 1.46f, 1.24f, 0.98f, 0.76f, 0.64f, 0.60f, 0.66f];

    public static Model build(float facing)
    {
        var m = new Model(facing);
        wall(m);
        m.ringed(Mouths, 0, i =>
        {
            m.ball(Fire, 0, 0.28f, 1.38f, 0.3f, 0.4f, 0.16f);
            m.horn(EmberShell, v(0.72f, 0, 2.05f), v(0.85f, 1.3f, 1.75f), v(0.28f, 2.55f, 0.62f), 0.17f, 0.07f, 8);
            // Of seven mouths, numbers 0, 2, 4 and 6 have a glowing gap above them.
            if (i % 2 == 0) m.box(Fire, 0.1f, 1.35f, 1.24f, 0.06f, 0.13f, 0.14f, 0.02f);
        }, 180);
        var random = new Random(11);
        for (var i = 0; i < Mouths; i++) channel(m, random, MathF.PI + i * MathF.Tau / Mouths);
        return m;
    }

    private static void wall(Model m)
    {
        const float course = 0.3f;
        m.prism(BrickDark, 0, 0.05f, 0, 14, 1.95f, 1.8f, 0.09f);
        m.blend(0, () =>
        {
            // Ten radii make nine courses, as each needs the next radius for its top. The top is
            // 0.03 wider than the foot of the course above, which leaves a ledge, and the extra
            // 0.004 in height makes them overlap.
            for (var i = 0; i + 1 < courses.Length; i++)
                m.prism(i % 3 == 2 ? BrickDark : Brick, 0, 0.15f + (i + 0.5f) * course, 0, 18, courses[i], courses[i + 1] + 0.03f, course / 2 + 0.004f, 0.02f);
            m.cylinder(Charred, 0, 2.8f, 0, 0.47f, 0.35f, 0.02f, Join.Cut);
            m.ringed(Mouths, 0, _ => m.ball(Charred, 0, 0.22f, 1.65f, 0.4f, 0.58f, 0.34f, Join.Cut), 180);
        });
        // Comes after the group, so the cut of the shaft doesn't apply to it. It lies 0.23 below
        // the top of the wall at 2.85.
        m.cylinder(Fire, 0, 2.62f, 0, 0.46f, 0.03f);
    }

    /// <summary>Stiff at its banks, and slower and darker the farther it has come.</summary>
    private static void channel(Model m, Random random, float angle)
    {
        const int steps = 9;
        var length = 1.5f + 0.9f * random.NextSingle();
        float bend = random.NextSingle() * 6;
        Vector3 at(int step)
        {
            // The sway grows with the step: none at step 0, so the stream starts right at its
            // mouth, and at most 0.2 radians at its end.
            var (sin, cos) = MathF.SinCos(angle + 0.2f * MathF.Sin(step * 0.8f + bend) * step / steps);
            var away = 1.5f + length * step / steps;
            return v(sin * away, 0, cos * away);
        }

        for (var i = 0; i < steps; i++)
        {
            // Points sideways on the ground. Each step is farther out than the last, so there is a
            // length to divide by.
            Vector3 here = at(i), next = at(i + 1), aside = Vector3.Normalize(v(next.Z - here.Z, 0, here.X - next.X));
            // From 0.158 at the mouth down to 0.024 at the last piece; the 0.05 above 1 keeps it
            // from getting thinner still.
            var thick = 0.15f * (1.05f - i / (float)steps);
            // Sunk, so that only a flat ribbon of it shows.
            m.limb(i < 5 ? Fire : Melt, here with { Y = 0.02f - thick }, next with { Y = 0.02f - thick }, thick * 1.3f, thick * 1.2f);
            foreach (var side in (float[])[-1, 1])
                for (var k = 0; k < 3; k++)
                {
                    // Crusts that the stream has pushed up and aside.
                    float size = 0.05f + 0.11f * random.NextSingle(), away = thick + 0.06f + 0.13f * k * random.NextSingle();
                    // Measured from the stream's middle, past its edge. For k = 0 the random part
                    // is nothing, so one crust on each side stays close to the bank.
                    var spot = Vector3.Lerp(here, next, random.NextSingle()) + aside * (side * away);
                    m.at(spot.X, 0, spot.Z, random.Next(360), random.Next(60) - 30, random.Next(60) - 30, () =>
                        m.wedge(Slag, 0, 0, 0, size, 0.035f + size * 0.4f, size * 0.7f, size * 0.55f, size * 0.3f, 0, 0.006f));
                }
        }
    }
}
