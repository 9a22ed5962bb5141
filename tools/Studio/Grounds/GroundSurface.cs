using System.Numerics;
using Redoubt.Content.Grounds;
using Redoubt.Studio.Rendering;
using static Redoubt.Studio.Rendering.Noise;

namespace Redoubt.Studio.Grounds;

/// <summary>Colours and lights every place of the ground.</summary>
public sealed class GroundSurface(Layout layout, Relief relief)
{
    /// <summary>How far from the middle of a road the walls of a canal stand.</summary>
    public const float CanalWall = 0.78f;

    public const float WaterLevel = -0.14f;

    private static readonly Vector3 lampLight = Colour.fromHex("#FFB45A");

    private readonly Vector3 soil = Colour.fromHex(layout.Plan.Theme.Soil), dust = Colour.fromHex(layout.Plan.Theme.Dust);
    private readonly Vector3 coldRock = Colour.fromHex(layout.Plan.Theme.ColdRock), warmRock = Colour.fromHex(layout.Plan.Theme.WarmRock);

    private readonly Vector3[] lamps = layout.Plan.Daylight >= 1 ? []
        : [.. layout.Plan.Props.Where(prop => prop.Kind == PropKind.Lamp).Select(lamp => new Vector3(lamp.X, 0.85f, lamp.Y))];

    private readonly (Vector2 Place, float Radius, Vector3 Colour)[] glows =
        [.. layout.Plan.Glows.Select(glow => (new Vector2(glow.X, glow.Y), glow.Radius, Colour.fromHex(glow.Colour)))];

    private float sunlight(Vector3 p)
    {
        float t = 0.02f, lit = 1;
        for (var i = 0; i < 70; i++)
        {
            var q = p + Scene.Key * t;
            if (q.Y > 3.2f) break;
            var above = q.Y - relief.at(relief.Heights, q.X, q.Z);
            lit = MathF.Min(lit, 0.5f + above * 3.5f / t);
            if (lit <= 0) return 0;
            t += MathF.Max(0.015f, above * 0.35f);
        }
        return smooth(0, 1, lit);
    }

    /// <summary>The light that a place sends to the viewer.</summary>
    public Vector3 look(Vector3 p)
    {
        var e = MathF.Max(0.0075f, 1.1f / relief.Fine);
        var slopeX = relief.at(relief.Heights, p.X + e, p.Z) - relief.at(relief.Heights, p.X - e, p.Z);
        var slopeZ = relief.at(relief.Heights, p.X, p.Z + e) - relief.at(relief.Heights, p.X, p.Z - e);
        var normal = Vector3.Normalize(new(-slopeX, 2 * e, -slopeZ));
        float rock = relief.at(relief.Rocks, p.X, p.Z), fine = layered(p * new Vector3(6, 9, 6), 4);
        var colour = paint(p, normal, rock, fine);
        var grass = layout.Plan.Grass > 0 ? relief.at(relief.Grass, p.X, p.Z) : 0;
        if (grass > 0)
        {
            // Tips are pale and roots are dark; blades are too thin to have sides.
            var tip = smooth(-0.03f, 0.09f, p.Y - relief.at(relief.Wide, p.X, p.Z));
            var blades = Vector3.Lerp(soil * 0.52f, Vector3.Lerp(dust, soil, 0.25f + 0.6f * layered(p * 0.9f, 3)) * 0.72f, tip);
            colour = Vector3.Lerp(colour, blades * (0.75f + 0.5f * fine), grass);
            normal = Vector3.Normalize(Vector3.Lerp(normal, Vector3.UnitY, 0.75f * grass));
        }

        normal = Vector3.Normalize(normal + (new Vector3(value(p * 26), 0.5f, value(p * 26 + new Vector3(7))) - new Vector3(0.5f)) * 0.28f);

        float close = relief.at(relief.Close, p.X, p.Z), edge = Math.Clamp((p.Y - close) * 14f, -1, 1);
        colour *= 1 + (0.75f * rock + 0.25f) * MathF.Max(0, edge) - 0.30f * MathF.Max(0, -edge);
        var open = (1 - 0.60f * saturate((close - p.Y) * 5f)) * (1 - 0.72f * saturate((relief.at(relief.Wide, p.X, p.Z) - p.Y) * 1.5f));
        float toKey = saturate(Vector3.Dot(normal, Scene.Key)), sun = toKey > 0 ? sunlight(p + normal * 0.012f) : 0;
        var light = Scene.KeyLight * toKey * sun + Scene.FillLight * saturate(Vector3.Dot(normal, Scene.Fill) * 0.8f + 0.2f) * open
            + Scene.SkyLight * (0.55f + 0.45f * normal.Y) * open;
        light = light * layout.Plan.Daylight + (lamplight(p, normal) + warmth(p)) * open;
        var grazing = 1 - saturate(-Vector3.Dot(normal, Scene.View));
        light += Scene.RimLight * MathF.Pow(grazing, 2.5f) * saturate(Vector3.Dot(normal, Scene.Rim)) * 0.5f * open;
        // The massif at the border falls back into cool shade, so that the eye stays on the roads.
        var inside = layout.HalfSize - new Vector2(MathF.Abs(p.X), MathF.Abs(p.Z));
        var shade = 0.45f * smooth(5.5f, 0, MathF.Min(inside.X + 1.5f, inside.Y)) * smooth(0.7f, 2f, layout.roadDistance(new(p.X, p.Z)));
        return colour * light * 0.76f * (Vector3.One - new Vector3(1.1f, 1, 0.8f) * shade) + veins(p, rock);
    }

    /// <summary>Warm pools below the lamps.</summary>
    private Vector3 lamplight(Vector3 p, Vector3 normal)
    {
        const float reach = 3.6f;
        var sum = 0f;
        foreach (var lamp in lamps)
        {
            var way = lamp - p;
            var squared = way.LengthSquared();
            if (squared > reach * reach) continue;
            var distance = MathF.Sqrt(squared);
            var facing = 0.35f + 0.65f * saturate(Vector3.Dot(normal, way) / distance);
            sum += facing * smooth(reach, 0, distance) / (0.35f + 0.3f * squared);
        }

        return lampLight * (4.6f * sum / (1 + 0.45f * sum));
    }

    private Vector3 warmth(Vector3 p)
    {
        var light = Vector3.Zero;
        foreach (var (place, radius, colour) in glows)
            light += colour * (1.5f * MathF.Pow(smooth(radius * 1.3f, 0, Vector2.Distance(place, new(p.X, p.Z))), 1.6f));
        return light;
    }

    /// <summary>Cracks that shine from below. Roads stay free of them, so that nothing there is overlooked.</summary>
    private Vector3 veins(Vector3 p, float rock)
    {
        var light = Vector3.Zero;
        foreach (var (place, radius, colour) in glows)
        {
            var near = smooth(radius, radius * 0.25f, Vector2.Distance(place, new(p.X, p.Z))) * smooth(0.75f, 1.1f, relief.at(relief.Roads, p.X, p.Z));
            if (near <= 0) continue;
            var warped = new Vector2(p.X, p.Z) + new Vector2(layered(p * 1.3f, 3), layered(p * 1.3f + new Vector3(5), 3)) * 0.7f;
            var crack = cells(warped.X * 0.95f, warped.Y * 0.95f, 57);
            var thin = (crack.Second - crack.First) / (0.035f + 0.05f * near);
            light += colour * near * (1.35f * MathF.Exp(-thin * thin) + 0.14f * MathF.Exp(-thin * 0.5f)) * (0.35f + 0.9f * value(p * 2.1f)) * (1 - 0.5f * rock);
        }

        return light;
    }

    private Vector3 paint(Vector3 p, Vector3 normal, float rock, float fine)
    {
        float broad = layered(p * 1.1f, 4), road = relief.at(relief.Roads, p.X, p.Z);
        // Soil with drifts of dust.
        var colour = Vector3.Lerp(soil * 0.58f, soil * 0.84f, smooth(0.3f, 0.7f, broad));
        colour = Vector3.Lerp(colour, dust * 0.5f, smooth(0.50f, 0.74f, layered(p * 0.8f + new Vector3(4), 3) + 0.22f * (fine - 0.5f)) * 0.22f) * (0.80f + 0.4f * fine);

        var hard = MathF.Max(smooth(0.1f, 0.8f, rock), smooth(0.85f, 0.5f, normal.Y));
        if (hard > 0) colour = Vector3.Lerp(colour, stone(p, normal, broad, fine), hard);

        float low = 1 - smooth(0.12f, 0.3f, p.Y), on = smooth(0.66f, 0.44f, road + 0.16f * (fine - 0.5f)) * low;
        if (on > 0)
        {
            var trodden = Vector3.Lerp(dust, soil * 1.25f, 0.08f + 0.25f * smooth(0.4f, 0.65f, broad));
            trodden *= (0.72f + 0.62f * fine) * lerp(0.9f, 1.12f, smooth(0.55f, 0.1f, road));
            var rut = (road - 0.27f) / 0.06f;
            trodden *= 1 - 0.28f * MathF.Exp(-rut * rut) * smooth(0.35f, 0.6f, layered(p * 2.5f, 3));
            colour = Vector3.Lerp(colour, trodden, on * 0.92f);
        }
        var bank = (road - 0.66f) / 0.075f;
        colour *= 1 - 0.5f * MathF.Exp(-bank * bank) * low;
        if (layout.Plan.HasWalledRoads && MathF.Abs(layout.roadDistance(new(p.X, p.Z)) - CanalWall) < 0.11f && p.Y is > 0.06f and < 0.2f)
            colour = Vector3.Lerp(coldRock, warmRock, 0.4f + 0.3f * broad) * (0.75f + 0.6f * fine);
        if (layout.Plan.Basins.Length > 0) colour = pool(p, road, colour, broad, fine);
        return colour * (0.92f + 0.16f * value(p * 45));
    }

    /// <summary>White crust with stained joints, or water that darkens with its depth.</summary>
    private Vector3 pool(Vector3 p, float road, Vector3 ground, float broad, float fine)
    {
        var shore = layout.shoreDistance(p.X, p.Z, out var isWater);
        if (shore > 0.6f || p.Y > 0.1f) return ground;
        if (!isWater)
        {
            var plate = cells(p.X * 2.1f, p.Z * 2.1f, 77);
            var crust = Vector3.Lerp(dust, new(0.72f, 0.70f, 0.66f), 0.55f) * (0.40f + 0.26f * fine) * (0.9f + 0.12f * (plate.Id % 16 / 16f));
            crust = Vector3.Lerp(crust, soil, 0.45f * smooth(0.45f, 0.7f, broad));
            return Vector3.Lerp(ground, crust, smooth(0.25f, -0.15f, shore + 0.5f * (fine - 0.5f)) * smooth(0.6f, 0.9f, road));
        }
        if (p.Y > WaterLevel + 0.035f) return ground * lerp(0.62f, 1, smooth(WaterLevel + 0.03f, WaterLevel + 0.12f, p.Y));
        var depth = smooth(0.35f, -1.6f, shore);
        var water = Vector3.Lerp(Vector3.Lerp(soil, new(0.05f, 0.13f, 0.14f), 0.6f), new(0.012f, 0.035f, 0.05f), depth);
        var surf = MathF.Abs(shore - 0.12f + 0.35f * (layered(p * 1.6f, 3) - 0.5f));
        return water + new Vector3(0.30f, 0.33f, 0.33f) * smooth(0.10f, 0.02f, surf) * smooth(0.35f, 0.6f, fine);
    }

    /// <summary>Cold grey with warm layers, cracks, and dust on level tops.</summary>
    private Vector3 stone(Vector3 p, Vector3 normal, float broad, float fine)
    {
        var layer = layered(new(p.X * 0.7f, p.Y * 7f + broad * 2, p.Z * 0.7f), 3);
        var colour = Vector3.Lerp(coldRock, warmRock, smooth(0.35f, 0.75f, layer) * 0.75f) * (0.46f + 0.5f * fine);
        var crack = MathF.Abs(layered(p * 3.1f + new Vector3(9, 2, 4), 4) - 0.5f);
        colour *= 1 - 0.40f * smooth(0.030f, 0.0f, crack) * smooth(0.50f, 0.62f, value(p * 2.3f));
        colour *= 0.82f + 0.36f * value(p * 17f);
        return Vector3.Lerp(colour, soil * 0.9f, smooth(0.75f, 0.97f, normal.Y) * 0.4f * smooth(0.35f, 0.6f, broad + 0.1f));
    }
}
