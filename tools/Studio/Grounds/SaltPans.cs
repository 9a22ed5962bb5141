using System.Numerics;
using Redoubt.Content.Grounds;
using Redoubt.Studio.Rendering;
using static Redoubt.Studio.Rendering.Noise;

namespace Redoubt.Studio.Grounds;

/// <summary>Three walled pans beside the boiling house. The brine wanders from one to the next and leaves a ring of salt wherever it has stood.</summary>
public sealed class SaltPans
{
    private const float Dam = 0.13f;

    /// <summary>Middle and half size of each, and how far the brine has drawn back from its dams.</summary>
    private static readonly (Vector2 Middle, Vector2 Half, float Dry)[] pans =
        [(new(-3.6f, 0), new(1.3f, 1.9f), 0.08f), (new(-0.86f, 0), new(1.3f, 1.9f), 0.42f), (new(1.64f, 0), new(1.06f, 1.9f), 0.74f)];

    private static readonly Vector3 salt = Colour.fromHex("#D6CFBF"), brine = Colour.fromHex("#7A9E96"), clay = Colour.fromHex("#8A7A60");

    private readonly Vector2 middle, across, along;

    private SaltPans(GroundPlan.Landmark mark)
    {
        var (sin, cos) = MathF.SinCos(mark.Angle * MathF.PI / 180);
        (middle, across, along) = (new(mark.X, mark.Y), new Vector2(cos, -sin) / mark.Scale, new Vector2(sin, cos) / mark.Scale);
    }

    public static SaltPans? of(GroundPlan plan) =>
        Array.Find(plan.Landmarks, mark => mark.Kind == LandmarkKind.Saltworks) is { Scale: > 0 } mark ? new(mark) : null;

    public float level(float x, float z, float y)
    {
        var inside = find(x, z, out _);
        if (inside < -0.6f) return y;
        var dam = smooth(-0.4f, -0.24f, inside) * smooth(0.03f, -0.03f, inside);
        var floor = -0.06f + (value(new(x * 24, 5, z * 24)) - 0.5f) * 0.006f;
        y = lerp(y, floor, smooth(-0.05f, 0.02f, inside));
        return lerp(y, 0.10f + (layered(new(x * 4, 1, z * 4), 3) - 0.5f) * 0.04f, dam);
    }

    public Vector3 paint(Vector3 p, Vector3 ground, float fine)
    {
        var inside = find(p.X, p.Z, out var pan);
        if (inside < -0.6f) return ground;
        // Trodden clay with what fell off the barrows.
        var spilt = smooth(0.5f, 0.64f, layered(p * 2.4f, 3));
        if (inside < 0.015f)
            return Vector3.Lerp(ground, Vector3.Lerp(clay * (0.45f + 0.4f * fine), salt * 0.55f, 0.6f * spilt), smooth(-0.6f, -0.3f, inside + 0.3f * (fine - 0.5f)));

        var (_, half, dry) = pans[pan];
        var depth = inside / MathF.Min(half.X, half.Y) + (layered(new(p.X * 0.9f, pan * 9, p.Z * 0.9f), 3) - 0.5f) * 0.34f;
        var crust = salt * (0.52f + 0.22f * fine);
        var plate = cells(p.X * 3.4f, p.Z * 3.4f, 77);
        crust *= 1 - 0.22f * smooth(0.06f, 0.01f, plate.Second - plate.First);
        if (depth < dry)
        {
            // Each tide of the pump has left its line.
            var ring = MathF.Abs(depth * 7 - MathF.Round(depth * 7));
            var lasts = smooth(0.3f, 0.62f, layered(p * 1.4f, 3));
            return Vector3.Lerp(crust, Vector3.Lerp(clay, brine, 0.5f) * 0.62f, lerp(0.1f, 0.5f, lasts) * smooth(0.2f, 0.44f, ring + 0.2f * (fine - 0.5f)));
        }

        var deep = smooth(0, 0.5f, depth - dry);
        var water = Vector3.Lerp(brine * 0.8f, brine * 0.3f, deep) * (0.88f + 0.22f * layered(new(p.X * 1.5f, 4, p.Z * 3.5f), 3));
        return Vector3.Lerp(crust * 1.15f, water, smooth(0, 0.07f, depth - dry));
    }

    /// <summary>How far a place lies within the nearest pan; negative on its dams and beyond.</summary>
    private float find(float x, float z, out int pan)
    {
        var offset = new Vector2(x, z) - middle;
        var place = new Vector2(Vector2.Dot(offset, across), Vector2.Dot(offset, along));
        var best = -9f;
        pan = 0;
        for (var i = 0; i < pans.Length; i++)
        {
            var room = pans[i].Half - new Vector2(Dam / 2) - Vector2.Abs(place - pans[i].Middle);
            var inside = MathF.Min(room.X, room.Y);
            if (inside > best) (best, pan) = (inside, i);
        }

        return best;
    }
}
