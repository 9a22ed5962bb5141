/*
 * Gives the same pseudo-random values for the same place on each run, with no stored state, so
 * textures can be computed point by point. hash mixes three whole numbers into 32 bits, and random
 * scales that to a fraction below 1. value blends random over the corners of a grid cell and
 * layered sums value at several sizes, while cells scatters one point per grid cell and measures
 * the two nearest.
 */
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Redoubt.Studio.Rendering;

/// <summary>Repeatable randomness in space, and the small curves that go with it.</summary>
public static class Noise
{
    public static float saturate(float x) => x < 0 ? 0 : x > 1 ? 1 : x;

    public static float lerp(float a, float b, float t) => a + (b - a) * t;

    /// <summary>0 at a, 1 at b, smooth between; a may be the larger one.</summary>
    public static float smooth(float a, float b, float x)
    {
        // With a > b both differences turn negative and the curve falls: smooth(0.45, 0.15, x) is
        // 1 at 0.15 and 0 at 0.45. a and b must differ, or x = a gives 0 / 0.
        x = saturate((x - a) / (b - a));
        return x * x * (3 - 2 * x);
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static uint hash(int x, int y, int z)
    {
        var h = (uint)x * 0x9E3779B1u ^ (uint)y * 0x85EBCA77u ^ (uint)z * 0xC2B2AE3Du;
        h ^= h >> 15;
        h *= 0x2C1B3C6Du;
        h ^= h >> 12;
        h *= 0x297A2D39u;
        return h ^ h >> 15;
    }

    /// <summary>0 to 1 for a whole-numbered place.</summary>
    public static float random(int x, int y, int z) => (hash(x, y, z) & 0xffffff) / (float)0x1000000;

    /// <summary>0 to 1, smooth in space.</summary>
    public static float value(Vector3 p)
    {
        // Floor, not a bare cast, so that cells go on evenly below zero: -0.25 lies in cell -1 at
        // 0.75.
        float fx = MathF.Floor(p.X), fy = MathF.Floor(p.Y), fz = MathF.Floor(p.Z);
        int x = (int)fx, y = (int)fy, z = (int)fz;
        float u = p.X - fx, v = p.Y - fy, w = p.Z - fz;
        u = u * u * (3 - 2 * u);
        v = v * v * (3 - 2 * v);
        w = w * w * (3 - 2 * w);
        var near = lerp(lerp(random(x, y, z), random(x + 1, y, z), u), lerp(random(x, y + 1, z), random(x + 1, y + 1, z), u), v);
        z++;
        var far = lerp(lerp(random(x, y, z), random(x + 1, y, z), u), lerp(random(x, y + 1, z), random(x + 1, y + 1, z), u), v);
        return lerp(near, far, w);
    }

    /// <summary>Several sizes of noise added up, 0 to 1.</summary>
    public static float layered(Vector3 p, int layers = 4)
    {
        float sum = 0, weight = 0.5f, total = 0;
        for (var i = 0; i < layers; i++)
        {
            sum += weight * value(p);
            total += weight;
            weight *= 0.5f;
            // A factor just off 2 and a shift keep the grids of the layers from lining up.
            p = p * 2.03f + new Vector3(3.7f, 1.3f, 8.1f);
        }
        // Four layers weigh 0.9375 in all, and dividing brings the range back to 0 to 1; layers
        // must be at least 1.
        return sum / total;
    }

    /// <summary>Distances to the nearest and second nearest of scattered points, and the nearest one's number.</summary>
    public static (float First, float Second, uint Id) cells(float x, float z, int seed)
    {
        int ix = (int)MathF.Floor(x), iz = (int)MathF.Floor(z);
        // These are squared distances; 9 is more than the second nearest can reach, since the
        // point's own cell and its neighbours hold closer ones.
        float first = 9, second = 9;
        uint id = 0;
        for (var j = -1; j <= 1; j++)
            for (var i = -1; i <= 1; i++)
            {
                float px = ix + i + random(ix + i, iz + j, seed) - x, pz = iz + j + random(ix + i, iz + j, seed + 77) - z;
                var d = px * px + pz * pz;
                if (d < first)
                {
                    (second, first) = (first, d);
                    id = hash(ix + i, iz + j, seed + 5);
                }
                else if (d < second) second = d;
            }
        return (MathF.Sqrt(first), MathF.Sqrt(second), id);
    }

    /// <summary>The same in space; used for scales and pores.</summary>
    public static (float First, float Second, uint Id) cells(Vector3 p, int seed)
    {
        int ix = (int)MathF.Floor(p.X), iy = (int)MathF.Floor(p.Y), iz = (int)MathF.Floor(p.Z);
        float first = 9, second = 9;
        uint id = 0;
        for (var k = -1; k <= 1; k++)
            for (var j = -1; j <= 1; j++)
                for (var i = -1; i <= 1; i++)
                {
                    int x = ix + i, y = iy + j, z = iz + k;
                    var h = hash(x, y, z + seed * 131);
                    // One hash supplies all three offsets, ten bits apiece, and serves as Id too.
                    var point = new Vector3(x + (h & 1023) / 1023f, y + (h >> 10 & 1023) / 1023f, z + (h >> 20 & 1023) / 1023f);
                    var d = (point - p).LengthSquared();
                    if (d < first)
                    {
                        (second, first, id) = (first, d, h);
                    }
                    else if (d < second) second = d;
                }
        return (MathF.Sqrt(first), MathF.Sqrt(second), id);
    }
}
