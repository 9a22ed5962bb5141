/*
 * Holds the entry points body and shadow and the work on tiles. body measures the picture, lets
 * bodyTile fill depths, colours and lights tile by tile, then finishes with resolve, outline and
 * glow. bodyTile narrows the groups to those its rays can meet, marches the samples, and calls
 * gather before shadePixel, as shading reads the lists that gather leaves. shadow goes a similar
 * way for points on the ground, with gather before shade. The lists are fields that tiles
 * overwrite, so tiles must run one after the other.
 */
using System.Numerics;
using Redoubt.Studio.Modelling;
using static Redoubt.Studio.Rendering.Noise;

namespace Redoubt.Studio.Rendering;

/// <summary>
/// Turns a model into a picture by marching rays. The picture is cut into tiles; each tile knows the few groups that can touch it,
/// so most work is skipped. One instance serves one thread.
/// </summary>
public sealed partial class Baker(Model model, float pixelsPerUnit, int samples = 3)
{
    private const int Tile = 8;
    /// <summary>
    /// Farther than any hit; also the starting value for bounds. Depth 0 would not do, since rays
    /// are measured from a plane through the origin and hits in front of it are negative.
    /// </summary>
    private const float Missed = 1e9f;

    /// <summary>
    /// As long as the list of groups, so that no tile can overflow them; only the first entries, up
    /// to the matching count, hold for the present tile.
    /// </summary>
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
        // Three floats for each pixel, not for each sample, as this light is blurred later anyway.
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
            // Takes the part's centre and the place where the key light throws that centre onto
            // the foot of the pedestal: the step along Key is chosen so that y ends at −Height.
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
                // 0.42 is enough for shade: its highest probe stands 0.2 up and looks 0.2 far, so
                // nothing beyond 0.4 counts as contact.
                gather(ground(tx + Tile / 2, ty + Tile / 2, pivot), (Tile * 0.95f) / pixelsPerUnit + model.Pedestal.Height * 1.4f, 0.42f);
                // Nothing can darken this tile, and darkness is 0 already.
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
        // The point this pixel would show if the surface lay drop below the top: the deeper it
        // lies, the larger the z at which the same line of sight meets it.
        Vector3 at(float drop) => new(gx, -drop, (up + drop * Scene.Upright) / Scene.Depth);
        // How low the pedestal's surface is at a place: 0 on the top, growing to height at the
        // foot.
        float lower(Vector3 p) => height * saturate((MathF.Sqrt(p.X * p.X + p.Z * p.Z) - top) / (foot - top));
        if (height <= 0 || lower(at(0)) <= 0) return at(0);
        // Halves the range in which the line of sight meets the slope: at low it is still above
        // the surface, at high it has reached it. Nine rounds leave 1/512 of the height.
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
        // Full key shadow takes 54% of the light and full contact 60% of what is left; both
        // together give 1 − 0.46 · 0.40 = 0.816.
        return 1 - (1 - 0.54f * (1 - lit)) * (1 - 0.60f * (1 - open));
    }

    /// <summary>
    /// With nothing nearer to the probe than the ground below it, this is 1; matter 0.045 away from
    /// a probe at 0.09 gives 0.5.
    /// </summary>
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
            // Keeps a group if its sphere reaches the bundle round the tile's middle ray; 0.72 of
            // a side just covers half the diagonal, 0.707.
            if ((offset - Scene.View * along).Length() >= group.radius + Tile * 0.72f / pixelsPerUnit) continue;
            seen[count++] = i;
            (nearest, farthest) = (MathF.Min(nearest, along - group.radius), MathF.Max(farthest, along + group.radius));
        }
        if (count == 0) return;

        var list = seen.AsSpan(0, count);
        int right = Math.Min(width, left + Tile) * samples, lower = Math.Min(height, upper + Tile) * samples, hits = 0;
        Vector3 low = new(Missed), high = new(-Missed);
        // One thick beam takes the whole tile over the empty space, so that each pixel and then
        // each sample starts close to the model.
        nearest = beam(middle, nearest - 0.02f, farthest, Tile * 0.72f, list);
        for (var y = upper * samples; y < lower; y += samples)
            for (var x = left * samples; x < right; x += samples)
            {
                // origin gives the first sample's centre; this shifts it to the pixel's centre,
                // with 3 samples by 1/3 of a pixel right and down.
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
        // Shading waits until the tile is marched, since the box round its hits decides which
        // groups count.
        gather(centre, reach, 0.16f);
        tightCount = 0;
        foreach (var i in near.AsSpan(0, nearCount))
            if ((model.Groups[i].centre - centre).Length() < model.Groups[i].radius + reach + 0.035f) tight[tightCount++] = i;
        for (var y = upper; y < lower / samples; y++)
            for (var x = left; x < right / samples; x++)
            {
                var pixel = (y * width + x) * 3;
                // light is the sum over the samples; times share it becomes the mean over the
                // whole pixel, misses included.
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
        // In depth, 2.5 pixels: more than that counts as another surface, which must not lend its
        // colour.
        var same = 2.5f / pixelsPerUnit;
        glowing = default;
        // With 3 samples, the first pass shades columns 1, 0 and 2 of rows 0, 1 and 2; the second
        // copies from shaded samples where it can and shades the rest.
        for (var pass = 0; pass < 2; pass++)
            for (var y = 0; y < samples; y++)
                for (var x = 0; x < samples; x++)
                {
                    // One sample a row first, each in another column.
                    if ((x == (y * 2 + 1) % samples) != (pass == 0)) continue;
                    var i = (upper + y) * wide + left + x;
                    if (depths[i] >= Missed) continue;
                    var twin = -1;
                    // Any shaded sample close in depth will do, but one from the same row replaces
                    // it.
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

    /// <summary>
    /// Start of a sample's ray, on the plane through the model's origin; a sample at the pivot
    /// starts at the origin itself.
    /// </summary>
    private Vector3 origin(int x, int y, Vector2 pivot) => new Vector3(((x + 0.5f) / samples - pivot.X) / pixelsPerUnit, 0, 0)
        + Scene.ScreenUp * ((pivot.Y - (y + 0.5f) / samples) / pixelsPerUnit);
}
