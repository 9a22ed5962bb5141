/*
 * Builds a crashed lander, its parachute on the ground and the wreckage around it. lander() models
 * the craft upright around its own axis, and build() tilts it as a whole; parachute() and debris()
 * work in the model's coordinates and have to be moved separately if the craft moves. The
 * parachute follows formulas and the debris a fixed seed, so each build gives the same scene.
 */
using System.Numerics;
using Redoubt.Studio.Modelling;
using Redoubt.Studio.Rendering;
using static Redoubt.Studio.Models.Creature;
using static Redoubt.Studio.Models.Hardware;
using static Redoubt.Studio.Rendering.Materials;

namespace Redoubt.Studio.Models;

/// <summary>The first freight that missed its pad: it hangs over the rim of the sinkhole, its parachute lies where the wind left it.</summary>
public static class BrokenLander
{
    private static readonly Material
        Hull = new("#8E8A80", 0.7f, 0.1f, 0.9f, pattern: Pattern.Panels, scale: 0.34f, grime: 1.2f),
        Scorched = new("#332F2C", 0.85f, 0.1f, 0.9f, grime: 1.2f);

    /// <summary>
    /// Three shades for each of the two colours that alternate around the parachute.
    /// </summary>
    private static readonly Material[]
        reds = [new("#5E241C", 0.95f), new("#4E1E18", 0.95f), new("#662E24", 0.95f)],
        pales = [new("#6A6050", 0.95f), new("#5C5344", 0.95f), new("#746A58", 0.95f)];

    public static Model build(float facing)
    {
        var m = new Model(facing);
        m.at(3.05f, 0.30f, 0.25f, 35, 0, 24, () => lander(m));
        parachute(m);
        debris(m);
        return m;
    }

    private static void lander(Model m)
    {
        // The lower hull and the nose are two groups, each with its own cuts, so the holes in one
        // don't depend on the shape of the other.
        m.blend(0, () =>
        {
            m.prism(Hull, 0, 0.42f, 0, 8, 0.92f, 0.80f, 0.30f, 0.05f);
            m.box(Charred, 0.72f, 0.55f, 0.32f, 0.42f, 0.3f, 0.28f, 0.02f, Join.Cut);
            m.ball(Charred, -0.5f, 0.45f, 0.75f, 0.26f, 0.2f, 0.2f, Join.Cut);
        });
        m.prism(FadedRed, 0, 0.75f, 0, 8, 0.815f, 0.79f, 0.045f, 0.01f);
        m.blend(0, () =>
        {
            m.prism(Hull, 0, 1.03f, 0, 8, 0.76f, 0.36f, 0.24f, 0.03f);
            m.ball(Charred, 0.45f, 1.05f, -0.35f, 0.2f, join: Join.Cut);
        });
        m.cylinder(Gunmetal, 0, 1.29f, 0, 0.3f, 0.05f);
        m.ring(FadedAmber, 0, 1.34f, 0, 0.2f, 0.03f);
        m.ringed(4, 0.78f, _ => m.box(Black, 0, 0.98f, -0.13f, 0.12f, 0.06f, 0.02f, 0.01f), 22.5f);
        m.prism(Charred, 0, 0.08f, 0, 8, 0.66f, 0.82f, 0.06f);
        m.ringed(4, 0.36f, _ => m.prism(Gunmetal, 0, -0.08f, 0, 10, 0.2f, 0.1f, 0.12f, 0.01f), 45);
        m.ringed(4, 0.86f, i =>
        {
            // One leg is gone; the others still reach for a ground that gave way.
            if (i == 1) return;
            m.rod(Steel, v(0, 0.5f, 0), v(0, 0.05f, 0.55f), 0.045f);
            m.rod(Gunmetal, v(0.2f, 0.2f, -0.05f), v(0, 0.05f, 0.55f), 0.028f);
            m.rod(Gunmetal, v(-0.2f, 0.2f, -0.05f), v(0, 0.05f, 0.55f), 0.028f);
            m.cylinder(FadedWhite, 0, 0.02f, 0.58f, 0.17f, 0.03f);
        }, 22.5f);
    }

    private static void parachute(Model m)
    {
        // Has to be even: colours and raised seams alternate, and with an odd number two alike
        // would meet where the circle closes.
        const int gores = 14;
        const float middleX = 3.2f, middleZ = 2.75f;
        for (var i = 0; i < gores; i++)
        {
            Vector3 rim(int k, float reach)
            {
                // The remainder makes seam 14 the same as seam 0, so the last gore joins the first
                // without a gap.
                var angle = k % gores * MathF.Tau / gores;
                // Blown to one side, and folded here and there.
                reach *= 1 + 0.13f * MathF.Sin(k % gores * 1.35f + reach * 2);
                // Works with the reach changed above. The square in x drags the rim farther to the
                // side than the middle, and the height that lifts every other seam shrinks toward
                // the rim.
                return v(middleX + 1.55f * reach * MathF.Sin(angle) + 0.25f * reach * reach, 0.03f + (k % 2 == 0 ? 0.2f : 0) * (1.2f - reach), middleZ + 1.05f * reach * MathF.Cos(angle));
            }

            var cloth = (i % 2 == 0 ? reds : pales)[i % 3];
            // Two neighbours compute their common seam from the same k and so get the same points:
            // an inner pair, a middle pair and the rim.
            Vector3 a = rim(i, 0.14f), b = rim(i + 1, 0.14f), c = rim(i, 0.62f), d = rim(i + 1, 0.62f), e = rim(i, 1), f = rim(i + 1, 1);
            c.Y += 0.06f;
            d.Y += 0.06f;
            e.Y = f.Y = 0.02f;
            // Raised above the middle of its gore, so the cloth creases here and doesn't lie flat.
            var fold = (c + d) / 2 + v(0, 0.07f, 0);
            m.sheet(cloth, a, b, fold, 0.006f);
            m.sheet(cloth, a, fold, c, 0.006f);
            m.sheet(cloth, b, d, fold, 0.006f);
            // Some have torn off.
            if (i is 3 or 9) continue;
            m.sheet(cloth, c, fold, e, 0.006f);
            m.sheet(cloth, fold, f, e, 0.006f);
            m.sheet(cloth, fold, d, f, 0.006f);
            // Gores 5 to 8 have a line, as the torn gore 9 has left the loop already. The lines
            // end in one point by the lander.
            if (i is > 4 and < 10) m.horn(CanvasDark, e, v(3.1f + 0.06f * i, 0.06f, 1.5f), v(3.0f, 0.85f, 0.75f), 0.012f, 0.01f, 5);
        }
    }

    private static void debris(Model m)
    {
        var random = new Random(3);
        // The missing leg, with a foot of the same size as those in lander().
        m.at(4.35f, 0.05f, -0.55f, 70, 0, 4, () =>
        {
            m.rod(Steel, v(0, 0, -0.4f), v(0, 0.02f, 0.4f), 0.045f);
            m.cylinder(FadedWhite, 0, 0.06f, 0.46f, 0.17f, 0.03f);
        });
        for (var i = 0; i < 26; i++)
        {
            // The product of two random numbers is mostly small, so the pieces crowd near x = 3.4,
            // on average at 3.4 + 1.5 / 4, and thin out toward 4.9.
            float x = 3.4f + 1.5f * random.NextSingle() * random.NextSingle(), z = -1.4f + 2.6f * random.NextSingle(), size = 0.04f + 0.1f * random.NextSingle();
            m.at(x, 0.03f, z, random.Next(360), random.Next(30) - 15, random.Next(30) - 15, () =>
                m.box(i % 4 == 0 ? FadedRed : i % 2 == 0 ? Scorched : Charred, 0, 0, 0, size, 0.014f, size * 0.6f, 0.005f));
        }
    }
}
