using System.Numerics;
using Redoubt.Studio.Modelling;
using static Redoubt.Studio.Rendering.Noise;

namespace Redoubt.Studio.Rendering;

/// <summary>
/// Turns a model into a picture by marching rays. The picture is cut into tiles; each tile knows the few groups that can touch it,
/// so most work is skipped. One instance serves one thread.
/// </summary>
public sealed class Baker(Model model, float pixelsPerUnit, int samples = 3)
{
    private const int Tile = 8;
    private const float Missed = 1e9f;

    private readonly int[] seen = new int[model.Groups.Length], near = new int[model.Groups.Length];
    private readonly int[] shading = new int[model.Groups.Length], tight = new int[model.Groups.Length];
    private int nearCount, shadingCount, tightCount;

    public bool Outline { get; init; } = true;

    /// <summary>How far the edges of the shadow are softened, in units.</summary>
    public float Blur { get; init; } = 0.014f;

    /// <summary>Nothing lower is drawn, but for what a shaft shows.</summary>
    public float Floor { get; init; } = -0.03f;

    private float Glow => model.Parts.Any(part => part.material.Light > 0) ? 0.12f : 0.02f;

    public BakedPicture body()
    {
        float left = Missed, right = -Missed, low = Missed, high = -Missed;
        foreach (var part in model.Parts)
        {
            if (part.join != Join.Add) continue;
            float x = part.centre.X, y = Vector3.Dot(part.centre, Scene.ScreenUp);
            (left, right) = (MathF.Min(left, x - part.radius), MathF.Max(right, x + part.radius));
            (low, high) = (MathF.Min(low, y - part.radius), MathF.Max(high, y + part.radius));
        }
        var margin = Glow * pixelsPerUnit + 3;
        var pivot = new Vector2(MathF.Ceiling(-left * pixelsPerUnit + margin), MathF.Ceiling(high * pixelsPerUnit + margin));
        int width = (int)(pivot.X + MathF.Ceiling(right * pixelsPerUnit + margin)), height = (int)(pivot.Y + MathF.Ceiling(-low * pixelsPerUnit + margin));

        int wide = width * samples, tall = height * samples;
        var depths = new float[wide * tall];
        Array.Fill(depths, Missed);
        var colours = new Vector3[wide * tall];
        var lights = new float[width * height * 3];
        for (var y = 0; y < height; y += Tile)
            for (var x = 0; x < width; x += Tile) bodyTile(x, y, pivot, width, height, depths, colours, lights);

        var image = resolve(width, height, depths, colours, out var cover);
        if (Outline) outline(image, cover);
        if (lights.Any(light => light > 0)) glow(image, lights);
        return new(image, pivot, pixelsPerUnit);
    }

    /// <summary>Key shadow and contact shadow on the ground, without the body.</summary>
    public BakedPicture shadow()
    {
        float left = Missed, right = -Missed, low = Missed, high = -Missed;
        foreach (var part in model.Parts)
        {
            if (part.join != Join.Add) continue;
            var r = part.radius * 1.2f + 0.12f;
            foreach (var foot in new[] { part.centre, part.centre - Scene.Key * ((part.centre.Y + model.Pedestal.Height) / Scene.Key.Y) })
            {
                var y = foot.Z * Scene.Depth - model.Pedestal.Height * Scene.Upright;
                (left, right) = (MathF.Min(left, foot.X - r), MathF.Max(right, foot.X + r));
                (low, high) = (MathF.Min(low, y - r), MathF.Max(high, MathF.Max(y, foot.Z * Scene.Depth) + r));
            }
        }
        float blur = MathF.Max(0.7f, Blur * pixelsPerUnit), margin = MathF.Ceiling(blur * 3) + 2;
        var pivot = new Vector2(MathF.Ceiling(-left * pixelsPerUnit + margin), MathF.Ceiling(high * pixelsPerUnit + margin));
        int width = (int)(pivot.X + MathF.Ceiling(right * pixelsPerUnit + margin)), height = (int)(pivot.Y + MathF.Ceiling(-low * pixelsPerUnit + margin));
        var darkness = new float[width * height];
        for (var ty = 0; ty < height; ty += Tile)
            for (var tx = 0; tx < width; tx += Tile)
            {
                gather(ground(tx + Tile / 2, ty + Tile / 2, pivot), (Tile * 0.95f) / pixelsPerUnit + model.Pedestal.Height * 1.4f, 0.42f);
                if (nearCount + shadingCount == 0) continue;
                for (var y = ty; y < Math.Min(height, ty + Tile); y++)
                    for (var x = tx; x < Math.Min(width, tx + Tile); x++)
                        darkness[y * width + x] = shade(ground(x + 0.5f, y + 0.5f, pivot) + new Vector3(0, 0.002f, 0));
            }
        darkness = FloatImage.blur(darkness, width, height, 1, blur);
        var image = new FloatImage(width, height);
        for (var i = 0; i < darkness.Length; i++)
        {
            // Few steps are enough for something so soft, and pack far better.
            var dark = MathF.Round(darkness[i] * 56) / 56;
            new Vector4(0.030f * dark, 0.035f * dark, 0.075f * dark, dark).CopyTo(image.Data, i * 4);
        }
        return new(image, pivot, pixelsPerUnit);
    }

    /// <summary>The point that a pixel shows: on the pedestal, on its slope, or on the ground around it.</summary>
    private Vector3 ground(float x, float y, Vector2 pivot)
    {
        float gx = (x - pivot.X) / pixelsPerUnit, up = (pivot.Y - y) / pixelsPerUnit;
        var (height, top, foot) = model.Pedestal;
        Vector3 at(float drop) => new(gx, -drop, (up + drop * Scene.Upright) / Scene.Depth);
        float lower(Vector3 p) => height * saturate((MathF.Sqrt(p.X * p.X + p.Z * p.Z) - top) / (foot - top));
        if (height <= 0 || lower(at(0)) <= 0) return at(0);
        float low = 0, high = height;
        for (var i = 0; i < 9; i++)
        {
            var middle = (low + high) / 2;
            if (lower(at(middle)) > middle) low = middle;
            else high = middle;
        }
        return at(high);
    }

    private float shade(Vector3 p)
    {
        float lit = shadingCount > 0 ? softShadow(p, 15f) : 1, open = 1;
        if (nearCount > 0)
            open = openAt(p, 0.03f) * 0.4f + openAt(p, 0.09f) * 0.35f + openAt(p, 0.2f) * 0.25f;
        return 1 - (1 - 0.54f * (1 - lit)) * (1 - 0.60f * (1 - open));
    }

    private float openAt(Vector3 p, float height) => saturate(model.distance(p + new Vector3(0, height, 0), near.AsSpan(0, nearCount)) / height);

    private void bodyTile(int left, int upper, Vector2 pivot, int width, int height, float[] depths, Vector3[] colours, float[] lights)
    {
        var wide = width * samples;
        var middle = new Vector3((left + Tile / 2 - pivot.X) / pixelsPerUnit, 0, 0) + Scene.ScreenUp * ((pivot.Y - upper - Tile / 2) / pixelsPerUnit);
        var count = 0;
        float nearest = Missed, farthest = -Missed;
        for (var i = 0; i < model.Groups.Length; i++)
        {
            ref var group = ref model.Groups[i];
            var offset = group.centre - middle;
            var along = Vector3.Dot(offset, Scene.View);
            if ((offset - Scene.View * along).Length() >= group.radius + Tile * 0.72f / pixelsPerUnit) continue;
            seen[count++] = i;
            (nearest, farthest) = (MathF.Min(nearest, along - group.radius), MathF.Max(farthest, along + group.radius));
        }
        if (count == 0) return;

        var list = seen.AsSpan(0, count);
        int right = Math.Min(width, left + Tile) * samples, lower = Math.Min(height, upper + Tile) * samples, hits = 0;
        Vector3 low = new(Missed), high = new(-Missed);
        nearest = beam(middle, nearest - 0.02f, farthest, Tile * 0.72f, list);
        for (var y = upper * samples; y < lower; y += samples)
            for (var x = left * samples; x < right; x += samples)
            {
                var pixel = origin(x, y, pivot) + (new Vector3(1, 0, 0) - Scene.ScreenUp) * (0.5f * (1 - 1f / samples) / pixelsPerUnit);
                var from = beam(pixel, nearest, farthest, 0.75f, list);
                if (from >= farthest) continue;
                for (var sy = y; sy < y + samples; sy++)
                    for (var sx = x; sx < x + samples; sx++)
                    {
                        var start = origin(sx, sy, pivot);
                        var depth = march(start, from, farthest, list);
                        if (depth >= Missed) continue;
                        depths[sy * wide + sx] = depth;
                        var p = start + Scene.View * depth;
                        (low, high) = (Vector3.Min(low, p), Vector3.Max(high, p));
                        hits++;
                    }
            }
        if (hits == 0) return;

        var centre = (low + high) / 2;
        float reach = (high - low).Length() / 2, share = 1f / (samples * samples);
        gather(centre, reach, 0.16f);
        tightCount = 0;
        foreach (var i in near.AsSpan(0, nearCount))
            if ((model.Groups[i].centre - centre).Length() < model.Groups[i].radius + reach + 0.035f) tight[tightCount++] = i;
        for (var y = upper; y < lower / samples; y++)
            for (var x = left; x < right / samples; x++)
            {
                var pixel = (y * width + x) * 3;
                shadePixel(x * samples, y * samples, wide, pivot, depths, colours, out var light);
                (light * share).CopyTo(lights, pixel);
            }
    }

    /// <summary>
    /// Works out the colour of a few samples; their neighbours on the same surface take it over, as shading varies little within a pixel.
    /// </summary>
    private void shadePixel(int left, int upper, int wide, Vector2 pivot, float[] depths, Vector3[] colours, out Vector3 glowing)
    {
        Span<int> shaded = stackalloc int[samples * samples];
        Span<Vector3> lights = stackalloc Vector3[samples * samples];
        var count = 0;
        var same = 2.5f / pixelsPerUnit;
        glowing = default;
        for (var pass = 0; pass < 2; pass++)
            for (var y = 0; y < samples; y++)
                for (var x = 0; x < samples; x++)
                {
                    // One sample a row first, each in another column.
                    if ((x == (y * 2 + 1) % samples) != (pass == 0)) continue;
                    var i = (upper + y) * wide + left + x;
                    if (depths[i] >= Missed) continue;
                    var twin = -1;
                    for (var k = 0; k < count && pass == 1; k++)
                        if (MathF.Abs(depths[shaded[k]] - depths[i]) < same && (twin < 0 || shaded[k] / wide == upper + y)) twin = k;
                    if (twin >= 0)
                    {
                        colours[i] = colours[shaded[twin]];
                        glowing += lights[twin];
                        continue;
                    }
                    var colour = look(origin(left + x, upper + y, pivot) + Scene.View * depths[i], out var light);
                    colours[i] = Colour.tone(colour + light);
                    glowing += light;
                    (shaded[count], lights[count]) = (i, light);
                    count++;
                }
    }

    private Vector3 origin(int x, int y, Vector2 pivot) => new Vector3(((x + 0.5f) / samples - pivot.X) / pixelsPerUnit, 0, 0)
        + Scene.ScreenUp * ((pivot.Y - (y + 0.5f) / samples) / pixelsPerUnit);

    /// <summary>How far a bundle of rays, so many pixels thick, can go before any of them may hit.</summary>
    private float beam(Vector3 start, float from, float to, float pixels, ReadOnlySpan<int> groups)
    {
        float t = from, thick = pixels / pixelsPerUnit;
        while (t < to)
        {
            var free = model.distance(start + Scene.View * t, groups) - thick;
            if (free < 0.002f) return t;
            t += free * 0.92f;
        }
        return t;
    }

    private float march(Vector3 start, float from, float to, ReadOnlySpan<int> groups)
    {
        float t = from, close = 0.25f / pixelsPerUnit;
        for (var step = 0; step < 90 && t < to; step++)
        {
            var d = model.distance(start + Scene.View * t, groups);
            if (d < close) return visible(start + Scene.View * t) ? t : Missed;
            t += d * 0.92f;
        }
        return Missed;
    }

    private bool visible(Vector3 p)
    {
        if (p.Y >= Floor) return true;
        if (model.ShaftRadius <= 0) return false;
        var entry = p + Scene.View * (p.Y / Scene.Depth);
        return entry.X * entry.X + entry.Z * entry.Z < model.ShaftRadius * model.ShaftRadius;
    }

    /// <summary>Lists the groups that can darken a place: those close by, and those toward the key light.</summary>
    private void gather(Vector3 centre, float radius, float contact)
    {
        nearCount = shadingCount = 0;
        for (var i = 0; i < model.Groups.Length; i++)
        {
            ref var group = ref model.Groups[i];
            var offset = group.centre - centre;
            if (offset.Length() < group.radius + radius + contact) near[nearCount++] = i;
            float along = Vector3.Dot(offset, Scene.Key), spread = group.radius + radius + 0.05f + MathF.Max(0, along + group.radius + radius) * 0.13f;
            if (along > -group.radius - radius && (offset - Scene.Key * along).Length() < spread) shading[shadingCount++] = i;
        }
    }

    private float softShadow(Vector3 p, float hardness)
    {
        var groups = shading.AsSpan(0, shadingCount);
        float t = 0.015f, lit = 1;
        for (var i = 0; i < 40 && t < 4; i++)
        {
            var d = model.distance(p + Scene.Key * t, groups);
            if (d < 0.0008f) return 0;
            lit = MathF.Min(lit, hardness * d / t);
            t += Math.Clamp(d * 0.9f, 0.008f, 0.3f);
            if (d > 3) break;
        }
        return smooth(0, 1, lit);
    }

    private Vector3 look(Vector3 p, out Vector3 light)
    {
        var groups = tight.AsSpan(0, tightCount);
        var h = 0.45f / pixelsPerUnit;
        float a = model.distance(p + new Vector3(h, -h, -h), groups), b = model.distance(p + new Vector3(-h, -h, h), groups);
        float c = model.distance(p + new Vector3(-h, h, -h), groups), d = model.distance(p + new Vector3(h, h, h), groups);
        var slope = new Vector3(a - b - c + d, -a - b + c + d, -a + b - c + d);
        var normal = slope.LengthSquared() > 1e-14f ? Vector3.Normalize(slope) : -Scene.View;

        const float within = 0.018f;
        var nearOpen = saturate(model.distance(p + normal * 0.03f, groups) / 0.03f);
        var farOpen = saturate(model.distance(p + normal * 0.12f, near.AsSpan(0, nearCount)) / 0.12f);
        var open = (0.35f + 0.65f * nearOpen) * (0.35f + 0.65f * farOpen) * (0.72f + 0.28f * saturate(p.Y / 0.25f + 0.2f));

        model.owners(p, groups, out var main, out var second, out var share);
        var own = p - model.Root.origin;
        var place = new Surface.Place
        {
            model = new(Vector3.Dot(own, model.Root.x), own.Y, Vector3.Dot(own, model.Root.z)),
            world = p,
            normal = normal,
            edge = saturate((model.distance(p - normal * within, groups) + within) / within * 1.1f),
            open = nearOpen,
        };
        var surface = Surface.of(model.Parts[main], place);
        if (share > 0.02f && model.Parts[second].material != model.Parts[main].material)
            surface = Surface.mix(surface, Surface.of(model.Parts[second], place), share);
        light = surface.light;
        if (surface.bump != Vector3.Zero) normal = Vector3.Normalize(normal + surface.bump);
        return lit(p, normal, surface, open, farOpen);
    }

    private Vector3 lit(Vector3 p, Vector3 normal, in Surface surface, float open, float farOpen)
    {
        float soft = surface.softness, toKey = Vector3.Dot(normal, Scene.Key);
        var sun = toKey > (soft > 0 ? -0.3f : 0) ? softShadow(p + normal * 0.006f, 10f) : 0;
        var diffuse = soft > 0 ? saturate((toKey + 0.45f * soft) / (1 + 0.45f * soft)) : saturate(toKey);
        var light = Scene.KeyLight * diffuse * (soft > 0 ? lerp(sun, 1, 0.18f * soft) : sun);
        light += Scene.FillLight * saturate(Vector3.Dot(normal, Scene.Fill) * 0.8f + 0.2f) * open;
        light += Scene.SkyLight * (0.55f + 0.45f * normal.Y) * open;
        light += Scene.Dust * (0.5f - 0.5f * normal.Y) * open * 0.55f * MathF.Exp(-MathF.Max(0, p.Y) * 1.2f);

        float facing = saturate(-Vector3.Dot(normal, Scene.View)), grazing = 1 - facing, rough = surface.roughness;
        var shine = Vector3.Lerp(new(0.04f), surface.colour, surface.metal);
        shine += (Vector3.One - shine) * grazing * grazing * grazing * grazing * (1 - rough) * (soft > 0 ? 0.4f : 0.8f);
        var half = Vector3.Normalize(Scene.Key - Scene.View);
        float g = MathF.Max(0.03f, rough * rough), nh = saturate(Vector3.Dot(normal, half)), spread = nh * nh * (g * g - 1) + 1;
        var spot = MathF.Min(12, g * g / (spread * spread) * 0.32f / MathF.Max(0.12f, g * 0.9f + 0.12f));

        var colour = surface.colour * light * (1 - surface.metal * 0.85f);
        colour += shine * Scene.mirrored(Vector3.Reflect(Scene.View, normal), rough) * (0.3f + 0.7f * open) * (soft > 0 ? 0.45f : surface.metal > 0.4f ? 1.1f : 0.9f);
        colour += shine * Scene.KeyLight * spot * sun * saturate(toKey * 3) * (soft > 0 ? 0.7f : 1);
        var rim = MathF.Pow(grazing, 2.2f) * saturate(Vector3.Dot(normal, Scene.Rim) * 1.1f + 0.05f);
        colour += Scene.RimLight * rim * (new Vector3(soft > 0 ? 0.05f : 0.10f) + 0.5f * surface.colour) * (0.4f + 0.6f * farOpen);
        if (soft > 0) colour += surface.colour * new Vector3(1.0f, 0.35f, 0.5f) * grazing * grazing * 0.5f * soft * open;
        return colour;
    }

    /// <summary>Averages the samples of each pixel and inks the edges that lie well behind a neighbour.</summary>
    private FloatImage resolve(int width, int height, float[] depths, Vector3[] colours, out float[] cover)
    {
        var image = new FloatImage(width, height);
        cover = new float[width * height];
        int wide = width * samples, tall = height * samples, reach = samples - 1;
        for (var y = 0; y < height; y++)
            for (var x = 0; x < width; x++)
            {
                var sum = Vector3.Zero;
                var count = 0;
                for (var sy = y * samples; sy < (y + 1) * samples; sy++)
                    for (var sx = x * samples; sx < (x + 1) * samples; sx++)
                    {
                        var depth = depths[sy * wide + sx];
                        if (depth >= Missed) continue;
                        count++;
                        var closest = MathF.Min(MathF.Min(depths[sy * wide + Math.Min(wide - 1, sx + reach)], depths[sy * wide + Math.Max(0, sx - reach)]),
                            MathF.Min(depths[Math.Min(tall - 1, sy + reach) * wide + sx], depths[Math.Max(0, sy - reach) * wide + sx]));
                        sum += colours[sy * wide + sx] * (1 - 0.6f * saturate((depth - closest - 0.035f) / 0.09f));
                    }
                if (count == 0) continue;
                var alpha = count / (float)(samples * samples);
                cover[y * width + x] = alpha;
                new Vector4(Colour.toScreen(sum / count) * alpha, alpha).CopyTo(image.Data, (y * width + x) * 4);
            }
        return image;
    }

    private void outline(FloatImage image, float[] cover)
    {
        var thick = pixelsPerUnit / 90f;
        int r = (int)MathF.Ceiling(thick), width = image.Width, height = image.Height;
        for (var y = 0; y < height; y++)
            for (var x = 0; x < width; x++)
            {
                float own = cover[y * width + x], ink = 0;
                if (own >= 0.999f) continue;
                for (var j = Math.Max(0, y - r); j <= Math.Min(height - 1, y + r); j++)
                    for (var i = Math.Max(0, x - r); i <= Math.Min(width - 1, x + r); i++)
                        if (cover[j * width + i] > 0)
                            ink = MathF.Max(ink, cover[j * width + i] * saturate(thick + 0.6f - MathF.Sqrt((i - x) * (i - x) + (j - y) * (j - y))));
                ink *= 0.62f * (1 - own);
                var o = (y * width + x) * 4;
                image.Data[o] += 0.035f * ink;
                image.Data[o + 1] += 0.04f * ink;
                image.Data[o + 2] += 0.06f * ink;
                image.Data[o + 3] += ink;
            }
    }

    /// <summary>Light around lamps: colour without alpha, which adds up when drawn.</summary>
    private void glow(FloatImage image, float[] lights)
    {
        int width = image.Width, height = image.Height;
        float[] close = FloatImage.blur(lights, width, height, 3, pixelsPerUnit * 0.022f), wide = FloatImage.blur(lights, width, height, 3, pixelsPerUnit * 0.07f);
        for (var y = 0; y < height; y++)
            for (var x = 0; x < width; x++)
            {
                var edge = saturate(MathF.Min(MathF.Min(x, width - 1 - x), MathF.Min(y, height - 1 - y)) / 6f);
                var i = y * width + x;
                for (var c = 0; c < 3; c++)
                {
                    var add = (1 - MathF.Exp(-(close[i * 3 + c] * 0.16f + wide[i * 3 + c] * 0.26f))) * edge;
                    if (add > 0.004f) image.Data[i * 4 + c] += add;
                }
            }
    }
}
