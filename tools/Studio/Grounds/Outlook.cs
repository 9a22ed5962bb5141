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

    private const float EyeHeight = 0.8f, Farthest = 42, LampHeight = 0.82f;

    private static readonly Vector3 dusk = new(0.50f, 0.47f, 0.58f), lampLight = Colour.fromHex("#FFA62E");

    private readonly Layout layout;
    private readonly Relief relief;
    private readonly GroundSurface surface;
    private readonly Vector3 eye, ahead, right, up, haze, sky;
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
        ahead = Vector3.Normalize(new(sin, -0.10f, cos));
        right = new(cos, 0, -sin);
        up = Vector3.Cross(ahead, right);
        eye = new(plan.Outlook.Place.X, 0, plan.Outlook.Place.Y);
        eye.Y = MathF.Max(0, relief.at(relief.Heights, eye.X, eye.Z)) + EyeHeight;
        var dust = Colour.fromHex(plan.Theme.Dust);
        haze = Vector3.Lerp(dust, new(0.62f, 0.40f, 0.26f), 0.45f) * 0.55f;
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
        Parallel.For(0, height, new ParallelOptions { MaxDegreeOfParallelism = SetBaker.Threads }, y =>
        {
            for (var x = 0; x < width; x++)
            {
                var sum = Vector3.Zero;
                for (var i = 0; i < Samples * Samples; i++)
                    sum += Colour.tone(view.seen(x + (i % Samples + 0.5f) / Samples, y + (i / Samples + 0.5f) / Samples));
                new Vector4(Colour.toScreen(sum / (Samples * Samples)), 1).CopyTo(image.Data, (y * width + x) * 4);
            }
        });
        return image;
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
                var light = through(surface.look(place) * lit(place) * grain * openness(place), t, way);
                return withLamps(withFigures(light, x, y, way, t), way, t);
            }
            last = t;
            t += MathF.Max(0.0005f * t + 0.001f, above * 0.16f);
        }
        return withLamps(withFigures(distance(way), x, y, way, Farthest), way, Farthest);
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

    /// <summary>The air is brightest at the horizon, and where the sun stands.</summary>
    private Vector3 air(Vector3 way)
    {
        if (layout.Plan.HasRoof) return Vector3.Lerp(haze, sky, smooth(-0.02f, 0.32f, way.Y));
        var level = new Vector3(Scene.Key.X, 0.25f, Scene.Key.Z);
        var sun = MathF.Pow(saturate(Vector3.Dot(way, Vector3.Normalize(level))), 5);
        return Vector3.Lerp(haze, sky, smooth(-0.02f, 0.32f, way.Y)) + new Vector3(0.75f, 0.42f, 0.20f) * sun * 0.8f;
    }

    /// <summary>Ranges of hills behind the field, each paler than the one before it.</summary>
    private Vector3 distance(Vector3 way)
    {
        if (layout.Plan.HasRoof) return air(way) * (0.5f + layered(way * 9, 4));
        var angle = MathF.Atan2(way.X, way.Z);
        for (var range = 0; range < 3; range++)
        {
            var ridge = 0.035f + 0.03f * range + 0.13f * (layered(new(angle * (5 - range) + range * 9, range, layout.Plan.Seed), 6) - 0.42f);
            if (way.Y < ridge) return Vector3.Lerp(sky * 0.55f, air(way), 0.5f + 0.2f * range);
        }
        var cloud = layered(new(way.X / (way.Y + 0.15f) * 0.7f, 2, way.Z / (way.Y + 0.15f) * 1.6f), 5);
        return air(way) * (0.9f + 0.35f * smooth(0.45f, 0.75f, cloud));
    }
}
