/*
 * Grows three to seven wax columns from the caller's Random, so its state decides the shape and
 * each call moves it on. Base, columns and drips share one blend, which melts them into a single
 * body.
 */
using Redoubt.Studio.Modelling;
using Redoubt.Studio.Rendering;

namespace Redoubt.Studio.Models;

/// <summary>The wax that a cave is named after: it wells up, stiffens in columns, and runs down them again.</summary>
public static class TallowStumps
{
    private static readonly Material
        Wax = new("#F0923A", 0.35f, light: 0.40f, pattern: Pattern.Sac, second: "#8A4414", softness: 0.7f),
        Cold = new("#8A5626", 0.5f, light: 0.05f, pattern: Pattern.Sac, second: "#5E3C1C", softness: 0.6f);

    public static Model build(Random random, float facing)
    {
        var m = new Model(facing);
        var columns = 3 + random.Next(5);
        m.blend(0.05f, () =>
        {
            m.ball(Cold, 0, 0, 0, 0.27f, 0.05f, 0.23f);
            for (var i = 0; i < columns; i++)
            {
                // Columns spiral outwards by about 2.4 radians each, with up to one radian of
                // chance.
                var (sin, cos) = MathF.SinCos(i * 2.4f + random.NextSingle());
                float away = 0.12f * MathF.Sqrt(i) + 0.03f, thick = 0.055f + 0.07f * random.NextSingle();
                // Outer columns are lower: the first is 0.41 to 0.86 high, a seventh only 0.12 to
                // 0.24. The factor 0.75 - 0.09 * i would turn negative from i = 9.
                float x = sin * away, z = cos * away, high = (0.75f - 0.09f * i) * (0.55f + 0.6f * random.NextSingle());
                m.limb(i % 3 == 2 ? Cold : Wax, new(x, 0, z), new(x * 1.15f, high, z * 1.15f), thick * 1.35f, thick);
                for (var drip = 0; drip < 3; drip++)
                {
                    var (dx, dz) = MathF.SinCos(drip * 2.1f + i);
                    // A drip ends between 20% and 70% of its column's height.
                    var end = high * (0.2f + 0.5f * random.NextSingle());
                    m.limb(Wax, new(x * 1.15f + dx * thick, high * 0.97f, z * 1.15f + dz * thick), new(x * 1.05f + dx * thick * 1.2f, end, z * 1.05f + dz * thick * 1.2f), 0.024f, 0.036f);
                }
            }
        });
        return m;
    }
}
