using System.Numerics;
using Redoubt.Studio.Rendering;

namespace Redoubt.Studio.Effects;

/// <summary>What stays on the ground for a while, seen from above.</summary>
public static class Stains
{
    private static readonly Vector3 soot = new(0.075f, 0.06f, 0.055f), ash = new(0.3f, 0.27f, 0.25f);

    /// <summary>A burnt patch: black in the middle, with streaks blown outward.</summary>
    public static FloatImage scorch(int size, int number) => Shapes.paint(size, p =>
    {
        var distance = p.Length();
        var outward = p / Math.Max(distance, 0.02f);
        var rays = Noise.layered(new(outward * 3.2f, number * 5.3f));
        var streaks = Noise.value(new(outward * 11, number * 3.1f));
        var reach = 0.42f + 0.42f * rays + 0.16f * streaks;
        var grain = Noise.layered(new(p * 7, number * 2.7f));
        var cover = Noise.smooth(reach, reach * 0.3f, distance) * Noise.smooth(1, 0.8f, distance);
        var burnt = cover * (0.62f + 0.5f * grain);
        var whitened = Noise.smooth(0.34f, 0.08f, distance) * Noise.smooth(0.45f, 0.75f, grain) * 0.6f;
        return new(Vector3.Lerp(soot, ash, whitened), Noise.saturate(burnt) * 0.85f);
    });

    /// <summary>A puddle with its drops, pale so that the game can colour it; wet edges catch the light from the upper left.</summary>
    public static FloatImage splat(int size, int number)
    {
        var drops = createDrops(number);
        return Shapes.paint(size, p =>
        {
            var depth = depthAt(drops, p);
            var cover = Noise.smooth(0.94f, 1.06f, depth);
            if (cover <= 0) return default;
            const float step = 0.03f;
            var slope = new Vector2(depthAt(drops, p + new Vector2(step, 0)) - depth,
                depthAt(drops, p + new Vector2(0, step)) - depth) / step;
            var edge = Noise.smooth(1.9f, 1, depth);
            var light = Vector2.Dot(Vector2.Normalize(slope + new Vector2(1e-4f)), new(0.6f, -0.8f)) * edge;
            var shade = 0.62f + 0.2f * light + 0.3f * MathF.Pow(Noise.saturate(light), 6) - 0.18f * Noise.layered(new(p * 4, number));
            return new(new(Noise.saturate(shade)), cover * 0.92f);
        });
    }

    private static List<(Vector2 Place, float Radius)> createDrops(int number)
    {
        var random = new Random(number * 97 + 5);
        var drops = new List<(Vector2, float)>();
        for (var i = 0; i < 8; i++) drops.Add((around(random, 0.3f), 0.1f + 0.12f * random.NextSingle()));
        for (var i = 0; i < 16; i++)
        {
            // Thrown outward: a thin thread with a bead at its end, or the bead alone.
            var angle = (i + random.NextSingle() * 0.8f) * MathF.Tau / 16;
            var way = new Vector2(MathF.Cos(angle), MathF.Sin(angle));
            float reach = 0.45f + 0.45f * random.NextSingle() * random.NextSingle(), bead = 0.025f + 0.035f * random.NextSingle();
            drops.Add((way * reach, bead));
            if (i % 3 == 0) drops.Add((way * (reach + 0.09f), bead * 0.6f));
            if (i % 2 == 0) continue;
            for (var at = 0.25f; at < reach; at += 0.05f) drops.Add((way * at, 0.05f * (1 - at * 0.75f)));
        }
        return drops;
    }

    private static Vector2 around(Random random, float radius) =>
        new Vector2(random.NextSingle() * 2 - 1, random.NextSingle() * 2 - 1) * radius;

    private static float depthAt(List<(Vector2 Place, float Radius)> drops, Vector2 p)
    {
        float sum = 0;
        foreach (var (place, radius) in drops)
        {
            var near = Vector2.DistanceSquared(place, p) / (radius * radius);
            sum += 1 / (near * near * near + 0.2f);
        }
        return sum;
    }
}
