/*
 * Grows a fern at the origin out of random numbers. build() makes a model of its own with a random
 * facing, while grow() adds the same plant to a model that exists already. Each frond is a chain
 * of stalk pieces along a curve with pairs of leaflets. The order of the draws is part of the
 * result: with the same seed, one more draw changes all that follows.
 */
using System.Numerics;
using Redoubt.Studio.Modelling;
using Redoubt.Studio.Rendering;
using static Redoubt.Studio.Models.Hardware;

namespace Redoubt.Studio.Models;

/// <summary>A tuft of fronds that bend over under their own weight. Old ones are brown, young ones still rolled up.</summary>
public static class Fern
{
    private static readonly Material
        Stalk = new("#3E3A22", 0.9f),
        Green = new("#5A7038", 0.9f, softness: 0.35f),
        Dark = new("#3A5030", 0.9f, softness: 0.3f),
        Brown = new("#7A6034", 0.95f, softness: 0.3f),
        Spores = new("#E8A23C", 0.4f, light: 0.6f, softness: 0.6f);

    public static Model build(Random random)
    {
        var m = new Model(random.Next(360));
        grow(m, random);
        return m;
    }

    public static void grow(Model m, Random random)
    {
        // From 6 to 9 fronds. Even at 9 they are 40 degrees apart and the random turn stays below
        // 29, so they keep their order around the tuft.
        var fronds = 6 + random.Next(4);
        for (var i = 0; i < fronds; i++)
        {
            var leaf = random.Next(6) == 0 ? Brown : i % 2 == 0 ? Green : Dark;
            frond(m, leaf, i * MathF.Tau / fronds + 0.5f * random.NextSingle(), 0.42f + 0.22f * random.NextSingle(), 0.3f + 0.2f * random.NextSingle());
        }

        if (random.Next(3) == 0)
        {
            m.limb(Stalk, default, v(0.03f, 0.34f, 0), 0.014f, 0.01f);
            m.ball(Spores, 0.03f, 0.36f, 0, 0.04f);
        }
    }

    private static void frond(Model m, Material leaf, float angle, float reach, float high)
    {
        var (sin, cos) = MathF.SinCos(angle);
        var aside = v(cos, 0, -sin);
        // The sine peaks at t = 0.63 and falls to about 0.6 of that at t = 1, which bends the tip
        // down.
        Vector3 along(float t) => v(sin * reach * t, high * MathF.Sin(t * 2.5f) + 0.01f, cos * reach * t);
        const int pairs = 8;
        for (var k = 0; k < pairs; k++)
        {
            float t = k / (float)pairs, next = (k + 1f) / pairs;
            m.limb(Stalk, along(t), along(next), 0.012f, 0.008f);
            // The first piece is bare stem.
            if (k == 0) continue;
            // Widest at about t = 0.4, with 0.17, and down to 0.06 at the last pair.
            var width = 0.17f * MathF.Sin(0.5f + t * 2.6f);
            foreach (var side in (float[])[-1, 1])
                m.sheet(leaf, along(t - 0.02f), along(next), along(next + 0.08f) + aside * (side * width) - v(0, 0.035f, 0), 0.003f, 0.003f);
        }
    }
}
