/*
 * Computes smooth noise from slopes at the corners of a unit grid, and builds two layered forms on
 * it. Both add ever finer and weaker layers and divide by the sum of the weights, so the range
 * doesn't depend on the number of layers. They need at least one layer, as none would give 0 / 0.
 */
using System.Numerics;
using Redoubt.Studio.Rendering;

namespace Redoubt.Studio.Planets;

/// <summary>Noise without the grid that value noise shows on large smooth surfaces.</summary>
public static class GradientNoise
{
    /// <summary>About −1 to 1.</summary>
    public static float at(Vector3 p)
    {
        // A cast alone would round −0.5 to 0; the floor gives −1, which keeps the fraction between
        // 0 and 1.
        var corner = new Vector3(MathF.Floor(p.X), MathF.Floor(p.Y), MathF.Floor(p.Z));
        int x = (int)corner.X, y = (int)corner.Y, z = (int)corner.Z;
        var f = p - corner;
        // This curve is flat at 0 and 1, so neighbouring cells join without a crease.
        var t = f * f * f * (f * (f * 6 - new Vector3(15)) + new Vector3(10));
        return Noise.lerp(layer(0), layer(1), t.Z);

        float layer(int k) => Noise.lerp(row(0, k), row(1, k), t.Y);
        float row(int j, int k) => Noise.lerp(corners(0, j, k), corners(1, j, k), t.X);
        float corners(int i, int j, int k) => slope(Noise.hash(x + i, y + j, z + k), f.X - i, f.Y - j, f.Z - k);
    }

    /// <summary>Several sizes added up, about −1 to 1. A larger gain makes it rougher.</summary>
    public static float layered(Vector3 p, int layers, float gain = 0.5f)
    {
        float sum = 0, weight = 1, total = 0;
        for (var i = 0; i < layers; i++)
        {
            sum += weight * at(p);
            total += weight;
            weight *= gain;
            // Turned axes keep the layers from lining up.
            p = new Vector3(p.Y, p.Z, p.X) * 2.03f + new Vector3(7.1f, -3.7f, 1.3f);
        }

        return sum / total;
    }

    /// <summary>Sharp crests, 0 to 1: mountains.</summary>
    public static float ridges(Vector3 p, int layers)
    {
        float sum = 0, weight = 1, total = 0, carried = 1;
        for (var i = 0; i < layers; i++)
        {
            // Crests lie where the noise crosses zero, and nothing is left from 0.625 on.
            var crest = MathF.Max(1 - MathF.Abs(at(p)) * 1.6f, 0);
            crest *= crest;
            sum += weight * crest * carried;
            // A layer shows only as far as the one before it had a crest, which keeps fine detail
            // off the valleys.
            carried = Noise.saturate(crest * 1.6f);
            total += weight;
            weight *= 0.5f;
            p = new Vector3(p.Y, p.Z, p.X) * 2.07f + new Vector3(4.1f, -1.7f, 5.3f);
        }

        return sum / total;
    }

    /// <summary>
    /// The dot product of the offset with one of twelve directions toward the edges of a cube.
    /// </summary>
    private static float slope(uint hash, float a, float b, float c) => (hash % 12) switch
    {
        0 => a + b,
        1 => b - a,
        2 => a - b,
        3 => -a - b,
        4 => a + c,
        5 => c - a,
        6 => a - c,
        7 => -a - c,
        8 => b + c,
        9 => c - b,
        10 => b - c,
        _ => -b - c,
    };
}
