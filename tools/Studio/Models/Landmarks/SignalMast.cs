/*
 * Assembles the mast in one Model without any randomness: footing, tower, platforms, dishes,
 * aerials, lamp, ropes and huts. The method lattice serves twice, for the standing tower and, with
 * smaller numbers, for the length that lies on the ground. Platforms and dishes don't ask the
 * tower how wide it is; they follow its taper by formulas of their own, so a change to lattice's
 * arguments must be carried into those by hand.
 */
using System.Numerics;
using Redoubt.Studio.Modelling;
using Redoubt.Studio.Rendering;
using static Redoubt.Studio.Models.Hardware;
using static Redoubt.Studio.Rendering.Materials;

namespace Redoubt.Studio.Models;

/// <summary>The one mast that speaks for the whole line, with its ropes, its huts, and the part that the last repair replaced.</summary>
public static class SignalMast
{
    /// <summary>
    /// The tower, aerials and lamp follow this height. Platforms, dishes and rope ends have fixed
    /// heights, and the topmost rope, at 4.1, needs the tower to reach at least that far.
    /// </summary>
    private const float Top = 4.3f;

    private static readonly Material
        SignalRed = new("#A8301F", 0.7f, wear: 0.7f, grime: 0.8f),
        SignalWhite = new("#B9B3A2", 0.7f, wear: 0.7f, grime: 0.9f);

    public static Model build(float facing)
    {
        var m = new Model(facing);
        m.prism(ConcreteDark, 0, 0.07f, 0, 6, 1.0f, 0.94f, 0.07f);
        m.prism(Concrete, 0, 0.18f, 0, 6, 0.78f, 0.72f, 0.06f);
        lattice(m, Top, 0.56f, 0.11f, 9, 0.062f);
        foreach (var height in (float[])[1.55f, 2.95f])
        {
            // The radius follows the tower's taper: 0.405 at height 1.55, where the legs stand
            // about 0.41 from the axis, and 0.265 at 2.95.
            m.prism(Gunmetal, 0, height, 0, 6, 0.56f - 0.1f * height, 0.56f - 0.1f * height, 0.03f);
            m.ringed(6, 0.56f - 0.1f * height, _ => m.rod(SignalWhite, v(0, height, 0), v(0, height + 0.17f, 0), 0.014f));
        }

        dish(m, 2.2f, 215, 0.60f);
        dish(m, 1.25f, 120, 0.42f);
        dish(m, 3.3f, 160, 0.36f);
        dish(m, 2.75f, 300, 0.32f);
        for (var i = 0; i < 3; i++)
        {
            // The bars shorten as they climb: half lengths 0.5, 0.4 and 0.3 at heights 3.98, 4.18
            // and 4.38. The last is above the tower and hangs on the spike that starts at Top.
            var half = 0.5f - 0.1f * i;
            m.rod(SignalWhite, v(-half, Top - 0.32f + 0.2f * i, 0), v(half, Top - 0.32f + 0.2f * i, 0), 0.024f);
            m.both(_ => m.rod(SignalRed, v(half, Top - 0.42f + 0.2f * i, 0), v(half, Top - 0.2f + 0.2f * i, 0), 0.02f));
        }

        m.rod(SignalRed, v(0, Top, 0), v(0, Top + 0.55f, 0), 0.03f);
        m.ball(RedLamp, 0, Top + 0.57f, 0, 0.075f);
        ropes(m);
        huts(m);
        // Nobody has fetched what was taken down.
        m.at(-1.5f, 0.2f, -1.5f, 72, 90, 10, () => lattice(m, 1.7f, 0.24f, 0.17f, 4, 0.04f));
        return m;
    }

    /// <summary>Three legs in bands of red and white, with rungs between them.</summary>
    private static void lattice(Model m, float high, float lower, float upper, int rungs, float thick)
    {
        for (var rung = 0; rung < rungs; rung++)
            for (var leg = 0; leg < 3; leg++)
            {
                // Integer division bands the rungs in pairs: 0 and 1 red, 2 and 3 white, 4 and 5
                // red again. With nine rungs the top one is red.
                var paint = rung / 2 % 2 == 0 ? SignalRed : SignalWhite;
                // The product with 0.4f comes first, so the division is not an integer one; the
                // tower's legs thin from 0.062 to about 0.04.
                m.rod(paint, at(leg, rung), at(leg, rung + 1), thick * (1 - 0.4f * rung / rungs));
                m.rod(paint, at(leg, rung), at(leg + 1, rung + 1), thick * 0.45f);
                m.rod(paint, at(leg, rung + 1), at(leg + 1, rung + 1), thick * 0.5f);
            }

        Vector3 at(int leg, int rung)
        {
            // Leg 3 comes out a full turn after leg 0, at the same place, so leg + 1 needs no
            // wrapping.
            var (sin, cos) = MathF.SinCos(leg * MathF.Tau / 3 + 0.5f);
            // Rung 0 sits at 0.16, on the footing, and rung = rungs at exactly high, while the
            // radius goes from lower to upper.
            var part = rung / (float)rungs;
            return v(sin, 0, cos) * (lower + (upper - lower) * part) + v(0, 0.16f + (high - 0.16f) * part, 0);
        }
    }

    private static void dish(Model m, float height, float yaw, float size) => m.at(0, height, 0, yaw, 0, 0, () =>
    {
        // The arm shortens as the mast thins: 0.345 at height 1.25, but 0.222 at 3.3.
        var away = 0.42f - 0.06f * height;
        m.rod(Gunmetal, v(0, 0, 0), v(0, 0, away + 0.1f), 0.04f);
        m.at(0, 0, away + 0.12f, 0, 68, 0, () =>
        {
            // The raised second ball hollows the first, and the box takes off all above 0.15 of
            // size, which leaves an open bowl with a level rim.
            m.blend(0, () =>
            {
                m.ball(SignalWhite, 0, 0, 0, size, size * 0.42f, size);
                m.ball(Deck, 0, size * 0.3f, 0, size * 0.93f, size * 0.42f, size * 0.93f, Join.Cut);
                m.box(Deck, 0, size * 0.55f, 0, size * 1.1f, size * 0.4f, size * 1.1f, 0, Join.Cut);
            });
            m.rod(Gunmetal, v(0, -size * 0.1f, 0), v(0, size * 0.5f, 0), 0.018f);
            m.ball(SignalRed, 0, size * 0.52f, 0, 0.05f);
        });
    });

    /// <summary>
    /// Each anchor is drawn in a frame 2.35 from the axis with the mast towards negative z, so
    /// ropes that go back 2.25 end 0.1 short of the axis, at the lattice.
    /// </summary>
    private static void ropes(Model m) => m.ringed(3, 2.35f, _ =>
    {
        m.prism(Concrete, 0, 0.08f, 0, 4, 0.17f, 0.12f, 0.1f);
        foreach (var height in (float[])[1.6f, 2.95f, 4.1f])
            m.rod(SignalWhite, v(0, 0.17f, 0), v(0, height, -2.25f), 0.011f);
    }, firstAngle: 30);

    private static void huts(Model m)
    {
        m.at(1.35f, 0, -0.75f, -18, 0, 0, () =>
        {
            m.box(ConcreteDark, 0, 0.03f, 0, 0.50f, 0.03f, 0.36f);
            m.wedge(FadedWhite, 0, 0.26f, 0, 0.42f, 0.22f, 0.28f, 0.40f, 0.26f);
            m.box(SignalRed, 0, 0.50f, 0, 0.45f, 0.025f, 0.31f);
            m.box(Black, -0.16f, 0.21f, -0.285f, 0.07f, 0.14f, 0.01f, 0.004f);
            m.box(AmberLamp, 0.15f, 0.30f, -0.285f, 0.09f, 0.035f, 0.008f, 0.003f);
            m.cylinder(Gunmetal, 0.2f, 0.56f, 0.05f, 0.08f, 0.05f);
        });
        m.at(1.15f, 0, 0.35f, 10, 0, 0, () =>
        {
            m.box(FadedAmber, 0, 0.17f, 0, 0.22f, 0.15f, 0.16f);
            m.box(Slats, 0, 0.17f, -0.165f, 0.17f, 0.1f, 0.01f);
        });
        // The cables lie in the mast's coordinates, outside the turned groups, so a hut that is
        // moved leaves its cable's end behind.
        m.limb(Rubber, v(0.95f, 0.03f, -0.6f), v(0.45f, 0.05f, -0.55f), 0.03f, 0.03f);
        m.limb(Rubber, v(0.95f, 0.03f, 0.3f), v(0.5f, 0.05f, 0.1f), 0.03f, 0.03f);
    }
}
