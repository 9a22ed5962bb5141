using System.Numerics;
using Redoubt.Content;
using Redoubt.Content.Grounds;
using Redoubt.Studio.Packing;
using Redoubt.Studio.Rendering;
using static Redoubt.Studio.Rendering.Noise;

namespace Redoubt.Studio.Grounds;

/// <summary>The battlefield at nightfall, as somebody sees it who stands beside its road: low, with a horizon, and with those who come.</summary>
public sealed partial class Outlook
{
    private const int Samples = 2;

    /// <summary>Half the picture's width at a distance of 1.</summary>
    private const float Spread = 0.62f;

    private const float EyeHeight = 0.55f, Farthest = 42, LampHeight = 0.82f;

    private static readonly Vector3 dusk = new(0.50f, 0.47f, 0.58f), lampLight = Colour.fromHex("#FFA62E");

    private readonly Layout layout;
    private readonly Relief relief;
    private readonly GroundSurface surface;
    private readonly Vector3 eye, ahead, right, up, haze, sky;

    /// <summary>Light of the sun that has just reached the horizon, in the hue of this planet's air.</summary>
    private readonly Vector3 sunset;

    private readonly int width, height;
    private readonly Vector3[] lamps;

    private Outlook(Level level, int width, int height)
    {
        var plan = level.Ground;
        (this.width, this.height) = (width, height);
        layout = new(plan);
        var half = layout.HalfSize + new Vector2(3);
        relief = new(layout, -half.X, -half.Y, half.X, half.Y, MathF.Min(144, width / 12f), grassFineness: 2);
        surface = new(layout, relief);
        var (sin, cos) = MathF.SinCos(plan.Outlook.Angle * MathF.PI / 180);
        ahead = Vector3.Normalize(new(sin, -0.075f, cos));
        right = new(cos, 0, -sin);
        up = Vector3.Cross(ahead, right);
        eye = new(plan.Outlook.Place.X, 0, plan.Outlook.Place.Y);
        // Level with the nearest of the cast, whose feet must stay above the text, but never in the ground.
        var nearest = eye + (ahead * marks[0].Distance) + right * ((marks[0].Across * 2 - 1) * Spread * marks[0].Distance);
        eye.Y = MathF.Max(relief.at(relief.Heights, nearest.X, nearest.Z) + EyeHeight, relief.at(relief.Heights, eye.X, eye.Z) + 0.2f);
        var dust = Colour.fromHex(plan.Theme.Dust);
        sunset = Vector3.Lerp(new(1.25f, 0.62f, 0.26f), Colour.fromHex(level.Planet.Air) * 1.1f, 0.68f);
        haze = Vector3.Lerp(dust, new(0.62f, 0.40f, 0.26f), 0.2f) * 0.55f;
        sky = Vector3.Lerp(Colour.fromHex(plan.Theme.ColdRock), new(0.05f, 0.10f, 0.19f), 0.75f) * 0.45f;
        if (plan.HasRoof) (haze, sky) = (haze * 0.22f, sky * 0.2f);
        lamps = [.. plan.Props.Where(prop => prop.Kind == PropKind.Lamp).Select(lamp =>
            new Vector3(lamp.X, relief.at(relief.Heights, lamp.X, lamp.Y) + LampHeight, lamp.Y))];
        figures = findFigures(level);
    }

    public static FloatImage paint(Level level, int width, int height)
    {
        var view = new Outlook(level, width, height);
        var image = new FloatImage(width, height);
        Parallel.For(0, height, new ParallelOptions { MaxDegreeOfParallelism = SetBaker.Threads }, Progress.of("picture", height, y =>
        {
            for (var x = 0; x < width; x++)
            {
                var sum = Vector3.Zero;
                for (var i = 0; i < Samples * Samples; i++)
                    sum += Colour.tone(view.seen(x + (i % Samples + 0.5f) / Samples, y + (i / Samples + 0.5f) / Samples));
                new Vector4(graded(Colour.toScreen(sum / (Samples * Samples)), (x + 0.5f) / width, (y + 0.5f) / height), 1).CopyTo(image.Data, (y * width + x) * 4);
            }
        }));
        return image;
    }

    /// <summary>Deep shades, strong colours, and corners that lead the eye back to the middle.</summary>
    private static Vector3 graded(Vector3 c, float x, float y)
    {
        c = Vector3.Lerp(c, c * c * (new Vector3(3) - 2 * c), 0.55f);
        c = Vector3.Lerp(new(Vector3.Dot(c, new(0.3f, 0.59f, 0.11f))), c, 1.18f);
        var corner = new Vector2((x - 0.52f) * 1.15f, y - 0.45f).Length();
        return Vector3.Clamp(c * (1.06f - 0.75f * smooth(0.35f, 0.95f, corner)), default, Vector3.One);
    }

    private Vector3 seen(float x, float y)
    {
        float toSide = (x / width * 2 - 1) * Spread, upward = (1 - y / height * 2) * Spread * height / width;
        var way = Vector3.Normalize(ahead + right * toSide + up * upward);
        float t = 0.4f, last = t;
        while (t < Farthest)
        {
            var p = eye + way * t;
            if (!relief.covers(p.X, p.Z) || (way.Y > 0 && p.Y > 4)) break;
            var above = p.Y - relief.at(relief.Heights, p.X, p.Z);
            if (above < 0)
            {
                var place = hit(way, last, t);
                // From so near the ground needs grain that the view from above never shows.
                var grain = 0.62f + 0.5f * layered(place * 19, 3) + 0.25f * value(place * 95);
                var stone = relief.at(relief.Rocks, place.X, place.Z);
                if (stone > 0) grain = lerp(grain, weathered(place), stone);
                var light = through(surface.look(place) * lit(place) * grain * openness(place), t, way);
                return withLamps(withFigures(light, x, y, way, ref t), way, t);
            }
            last = t;
            t += MathF.Max(0.0005f * t + 0.001f, above * 0.16f);
        }
        t = Farthest;
        return withLamps(withFigures(distance(way), x, y, way, ref t), way, t);
    }

    private Vector3 lit(Vector3 place)
    {
        var light = dusk;
        foreach (var lamp in lamps) light += lampLight * MathF.Max(0, 3.2f / (1 + 5 * Vector3.DistanceSquared(lamp, place)) - 0.12f);
        return light;
    }

    /// <summary>Slender posts, and heads that glow in the dusty air.</summary>
    private Vector3 withLamps(Vector3 light, Vector3 way, float far)
    {
        foreach (var lamp in lamps)
        {
            var t = Vector2.Dot(new(lamp.X - eye.X, lamp.Z - eye.Z), new(way.X, way.Z)) / (way.X * way.X + way.Z * way.Z);
            if (t < 0.3f || t > far) continue;
            var p = eye + way * t;
            float aside = Vector2.Distance(new(p.X, p.Z), new(lamp.X, lamp.Z)), below = lamp.Y - p.Y;
            if (below is > 0 and < LampHeight) light = Vector3.Lerp(light, air(way) * 0.12f, smooth(0.024f, 0.016f, aside));
            var away = MathF.Sqrt(aside * aside + below * below);
            light += lampLight * (6 * smooth(0.055f, 0.035f, away) + 0.5f * MathF.Exp(-away * 7) + 0.10f * MathF.Exp(-away * 1.8f)) / (1 + 0.05f * t);
        }
        return light;
    }

    private Vector3 hit(Vector3 way, float outside, float inside)
    {
        for (var i = 0; i < 6; i++)
        {
            var t = (outside + inside) / 2;
            var p = eye + way * t;
            if (p.Y > relief.at(relief.Heights, p.X, p.Z)) outside = t;
            else inside = t;
        }
        var place = eye + way * inside;
        return place with { Y = relief.at(relief.Heights, place.X, place.Z) };
    }

    private Vector3 through(Vector3 light, float far, Vector3 way) =>
        Vector3.Lerp(light, air(way), 1 - MathF.Exp(-far * far * 0.0013f - far * 0.004f));

    /// <summary>From near, rock is never a plain face: beds that lie level, cracks across them, and what has run down.</summary>
    private static float weathered(Vector3 p)
    {
        float bed = layered(new(p.X * 1.2f, p.Y * 16, p.Z * 1.2f), 4), run = layered(new(p.X * 9, p.Y * 1.1f, p.Z * 9), 3);
        var crack = MathF.Abs(layered(p * 4.2f + new Vector3(7), 4) - 0.5f);
        return (0.45f + 1.1f * bed) * (0.72f + 0.5f * run) * (1 - 0.6f * smooth(0.028f, 0, crack));
    }

    /// <summary>The air glows at the horizon, most where the sun has gone down: always a little aside of the middle.</summary>
    private Vector3 air(Vector3 way)
    {
        if (layout.Plan.HasRoof) return Vector3.Lerp(haze, sky, smooth(-0.02f, 0.32f, way.Y));
        float toSide = Vector3.Dot(way, right) + 0.16f, high = MathF.Max(0, way.Y);
        var sun = MathF.Exp(-toSide * toSide * 5 - high * high * 38);
        var blue = Vector3.Lerp(haze * 0.72f, sky * 0.5f, smooth(-0.02f, 0.30f, way.Y));
        return blue + sunset * (0.62f * sun) + new Vector3(0.34f, 0.10f, 0.13f) * MathF.Exp(-high * high * 60) * 0.35f;
    }

    /// <summary>Ranges of hills behind the field, each paler than the one before it, below a sky with a neighbour in it.</summary>
    private Vector3 distance(Vector3 way)
    {
        if (layout.Plan.HasRoof) return air(way) * (0.5f + layered(way * 9, 4));
        // From the middle of the picture, so that no ridge breaks where the angles begin anew.
        var angle = MathF.Asin(Vector3.Dot(way, right));
        for (var range = 0; range < 3; range++)
        {
            var ridge = 0.02f + 0.022f * range + 0.12f * (layered(new(angle * (6 - range) + range * 9, range, layout.Plan.Seed), 7) - 0.42f);
            if (way.Y < ridge) return Vector3.Lerp(sky * 0.30f, air(way), 0.30f + 0.22f * range);
        }
        var light = air(way) + neighbour(way);
        var flat = new Vector3(way.X / (way.Y + 0.12f), 2, way.Z / (way.Y + 0.12f));
        var cloud = smooth(0.42f, 0.62f, layered(new(flat.X * 0.8f, layout.Plan.Seed, flat.Z * 1.1f), 6)) * smooth(0.02f, 0.10f, way.Y);
        // Lit from below while the sky above is dark already.
        return Vector3.Lerp(light, air(way with { Y = way.Y * 0.35f }) * 1.15f, 0.62f * cloud);
    }

    /// <summary>Another world, half in shade, whose lower rim sinks into the air; and the first stars.</summary>
    private Vector3 neighbour(Vector3 way)
    {
        // Each world has another one beside it, always on the side away from the sun.
        var size = lerp(0.05f, 0.19f, random(layout.Plan.Seed, 1, 3));
        var (x, y) = ((Vector3.Dot(way, right) - lerp(0.06f, 0.42f, random(layout.Plan.Seed, 2, 3))) / size, (Vector3.Dot(way, up) - 0.20f) / size);
        var away = x * x + y * y;
        if (away >= 1)
        {
            var star = cells(way * 95, 5);
            var halo = MathF.Exp(-(MathF.Sqrt(away) - 1) * 14) * saturate(-x * 0.8f + 0.1f);
            return new Vector3(0.5f, 0.55f, 0.65f) * (star.Id % 5 == 0 ? smooth(0.10f, 0.02f, star.First) * smooth(0.12f, 0.3f, way.Y) : 0) + sunset * (0.14f * halo);
        }
        var ball = new Vector3(x, y, MathF.Sqrt(1 - away));
        var lit = smooth(-0.1f, 0.75f, Vector3.Dot(ball, Vector3.Normalize(new(-0.86f, -0.32f, 0.30f))));
        var land = layered(new(ball.X * 1.6f + layout.Plan.Seed, ball.Y * 5 + layered(ball * 3, 4) * 1.6f, ball.Z * 1.6f), 5);
        return Vector3.Lerp(Colour.fromHex(layout.Plan.Theme.WarmRock) * 2.2f, new(0.62f, 0.55f, 0.50f), land) * lit * smooth(0.02f, 0.22f, way.Y) * 0.8f;
    }
}
