using System.Numerics;
using Redoubt.Content.Grounds;
using Redoubt.Studio.Rendering;
using static Redoubt.Studio.Rendering.Noise;

namespace Redoubt.Studio.Grounds;

/// <summary>Ground that has fallen in: ledges lead down to black water.</summary>
public sealed class Sinkhole
{
    private const float Radius = 2.75f, Water = -2.15f;

    /// <summary>How far from the middle each ledge breaks off, and how deep the next one lies.</summary>
    private static readonly (float Edge, float Depth)[] ledges = [(1, 0.45f), (0.87f, 0.5f), (0.74f, 0.65f), (0.6f, 0.75f)];

    private readonly Vector2 middle;
    private readonly float radius;

    private Sinkhole(GroundPlan.Landmark mark) => (middle, radius) = (new(mark.X, mark.Y), Radius * mark.Scale);

    public static Sinkhole? of(GroundPlan plan) =>
        Array.Find(plan.Landmarks, mark => mark.Kind == LandmarkKind.Sinkhole) is { Scale: > 0 } mark ? new(mark) : null;

    /// <summary>0 in the middle, 1 at the rim.</summary>
    private float away(float x, float z) => Vector2.Distance(middle, new(x, z)) / radius;

    public float lower(float x, float z, float y)
    {
        var away = this.away(x, z);
        if (away > 1.7f) return y;
        var ragged = away + (layered(new(x * 0.7f, 3, z * 0.7f), 4) - 0.5f) * 0.34f;
        // The rim sags toward the hole before it breaks.
        y -= 0.16f * smooth(1.35f, 1, ragged);
        for (var i = 0; i < ledges.Length; i++)
        {
            var edge = ledges[i].Edge + (layered(new(x * 1.3f, 20 + i * 5, z * 1.3f), 3) - 0.5f) * 0.26f;
            y -= ledges[i].Depth * smooth(edge, edge - 0.045f, ragged);
        }

        return MathF.Max(y, Water + (value(new(x * 5, 2, z * 8)) - 0.5f) * 0.008f);
    }

    public Vector3 paint(Vector3 p, Vector3 ground, float fine)
    {
        var away = this.away(p.X, p.Z);
        if (away > 1.7f) return ground;
        if (p.Y < Water + 0.012f)
        {
            // Only a strip of sky is mirrored so far down.
            var sheen = smooth(0.52f, 0.72f, layered(new(p.X * 0.6f, 5, p.Z * 1.7f), 3));
            return new Vector3(0.003f, 0.0045f, 0.006f) + new Vector3(0.008f, 0.014f, 0.018f) * sheen;
        }

        if (p.Y < -0.35f) return ground * lerp(1.12f, 0.5f, smooth(-0.3f, Water, p.Y)) * (0.8f + 0.4f * fine) * (p.Y < Water + 0.12f ? 0.55f : 1);
        // Around the rim the plates have begun to part.
        var ring = away + (layered(p * 0.9f, 3) - 0.5f) * 0.3f;
        var crack = MathF.Min(MathF.Abs(ring - 1.16f), MathF.Abs(ring - 1.33f) * 1.6f) * radius;
        return ground * (1 - 0.75f * smooth(0.045f, 0.01f, crack) * smooth(0.38f, 0.5f, value(p * 0.8f)));
    }
}
