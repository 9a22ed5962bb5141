/*
 * Paints a window of the ground as seen by a slanted camera, and cuts out the rocks that can hide
 * a walker. The constructor does all the painting: it builds the relief and the surface, fills the
 * picture column by column, sharpens it and lays the dressing on top. Along the way each sample
 * notes the rock it shows in owners, which both the dressing and foreground read later. A ground
 * point appears on the screen at height * Scene.Upright + z * Scene.Depth, and most conversions
 * here are that sum or its inverse.
 */
using System.Numerics;
using Redoubt.Studio.Rendering;
using static Redoubt.Studio.Rendering.Noise;

namespace Redoubt.Studio.Grounds;

/// <summary>Draws a window of the ground with the camera and the lights that units have.</summary>
public sealed partial class GroundPainter
{
    private const int Samples = 2;

    /// <summary>How far beyond the window rocks may be seen or throw shadows.</summary>
    private const float Margin = 3;

    private readonly Layout layout;
    private readonly Relief relief;
    /// <summary>
    /// Its Y grows upward while pixel rows grow downward, which is why rows are subtracted from it.
    /// </summary>
    private readonly Vector2 upperLeft;
    private readonly float pixelsPerUnit;
    private readonly GroundSurface surface;

    /// <summary>Which big rock each sample shows.</summary>
    private readonly ushort[] owners;

    /// <param name="upperLeft">Corner of the window on the screen, in units from the middle of the field.</param>
    public GroundPainter(Layout layout, Vector2 upperLeft, Vector2 size, float pixelsPerUnit)
    {
        this.layout = layout;
        this.upperLeft = upperLeft;
        this.pixelsPerUnit = pixelsPerUnit;
        // Dividing by Scene.Depth turns heights on the screen into depths on the ground. The last
        // argument grows with the scale but stops at 144: 40 pixels per unit give 48, and 135 give
        // 144 instead of 162.
        relief = new(layout, upperLeft.X - Margin, (upperLeft.Y - size.Y) / Scene.Depth - Margin, upperLeft.X + size.X + Margin, upperLeft.Y / Scene.Depth + Margin,
            MathF.Min(pixelsPerUnit * 1.2f, 144));
        surface = new(layout, relief);

        int width = (int)MathF.Round(size.X * pixelsPerUnit), height = (int)MathF.Round(size.Y * pixelsPerUnit);
        Picture = new(width, height);
        // Stored row by row, Samples times as wide as the picture; 0 means no big rock, and n
        // means layout.Owners[n - 1].
        owners = new ushort[width * height * Samples * Samples];
        // Each column writes only its own pixels and samples, so the threads need no lock.
        // Sharpening needs all columns finished, and the dressing comes after it so that its
        // pieces are not sharpened too.
        Parallel.For(0, width, new ParallelOptions { MaxDegreeOfParallelism = Packing.SetBaker.Threads }, Progress.of("ground", width, column));
        sharpen();
        dress();
    }

    public FloatImage Picture { get; }

    /// <summary>The rocks that something walking on the road or standing on a building site can be hidden by, each as its own picture.</summary>
    public IEnumerable<(Rock Rock, BakedPicture Picture)> foreground()
    {
        // The first pass finds the box of pixels around each visible rock, and whether it hides
        // anybody; the second cuts the pictures out.
        var boxes = new Dictionary<ushort, (int X0, int Y0, int X1, int Y1, bool Hides)>();
        var wide = Picture.Width * Samples;
        for (var i = 0; i < owners.Length; i++)
        {
            var owner = owners[i];
            if (owner == 0) continue;
            int x = i % wide / Samples, y = i / wide / Samples;
            if (!boxes.TryGetValue(owner, out var box)) box = (x, y, x, y, false);
            // The test is costly, so it runs on each seventh sample only, and no more once the
            // rock is known to hide something.
            var hides = box.Hides || (i % 7 == 0 && hidesWalker(x, y, layout.Owners[owner - 1]));
            boxes[owner] = (Math.Min(box.X0, x), Math.Min(box.Y0, y), Math.Max(box.X1, x), Math.Max(box.Y1, y), hides);
        }
        // Sorted by owner, so that the rocks come out in the same order each time.
        foreach (var (owner, box) in boxes.OrderBy(entry => entry.Key))
        {
            if (!box.Hides) continue;
            var rock = layout.Owners[owner - 1];
            var image = new FloatImage(box.X1 - box.X0 + 1, box.Y1 - box.Y0 + 1);
            for (var y = 0; y < image.Height; y++)
                for (var x = 0; x < image.Width; x++)
                {
                    int count = 0, px = box.X0 + x, py = box.Y0 + y;
                    for (var s = 0; s < Samples * Samples; s++)
                        if (owners[(py * Samples + s / Samples) * wide + px * Samples + s % Samples] == owner) count++;
                    // A pixel on the rock's outline gets only the share of its samples: three of
                    // four give 0.75, applied to colour and alpha alike.
                    var share = count / (float)(Samples * Samples);
                    for (var c = 0; c < 4; c++) image.Data[(y * image.Width + x) * 4 + c] = Picture.Data[(py * Picture.Width + px) * 4 + c] * share;
                }
            // The pivot is the rock's own place measured from the corner of its box.
            var foot = new Vector2(rock.X - upperLeft.X, upperLeft.Y - rock.Z * Scene.Depth) * pixelsPerUnit;
            yield return (rock, new(image, foot - new Vector2(box.X0, box.Y0), pixelsPerUnit));
        }
    }

    private bool hidesWalker(int x, int y, Rock rock)
    {
        float gx = upperLeft.X + x / pixelsPerUnit, gz = (upperLeft.Y - y / pixelsPerUnit) / Scene.Depth;
        for (float tall = 0; tall < 0.8f; tall += 0.25f)
        {
            // Something at this height that covers the pixel stands nearer to the viewer than the
            // ground seen there. Once it would stand in front of the rock's middle the rock can't
            // hide it, and greater heights only bring it nearer.
            var foot = new Vector2(gx, gz - tall * Scene.Upright / Scene.Depth);
            if (foot.Y < rock.Z) break;
            if (layout.roadDistance(foot) < 0.8f) return true;
            foreach (var (place, radius) in layout.Level)
                if (Vector2.DistanceSquared(place, foot) < radius * radius) return true;
        }
        return false;
    }

    /// <summary>
    /// Walks from the viewer away over one column of the ground. Whatever rises above all that came before is seen:
    /// this finds every visible point without marching a ray for each.
    /// </summary>
    private void column(int px)
    {
        int rows = Picture.Height * Samples, wide = Picture.Width * Samples;
        Span<Vector3> sums = new Vector3[Picture.Height];
        float fine = pixelsPerUnit * Samples, step = 0.6f / fine;
        for (var sub = 0; sub < Samples; sub++)
        {
            var sx = px * Samples + sub;
            var x = upperLeft.X + (sx + 0.5f) / fine;
            float z = (upperLeft.Y - Picture.Height / pixelsPerUnit) / Scene.Depth - Margin + 0.05f, end = upperLeft.Y / Scene.Depth + Margin;
            // The first step has no predecessor; this low value makes t below 1, so that the first
            // z itself is taken.
            float lastUp = -1e9f, lastZ = z;
            int row = rows - 1, shadedPixel = -1;
            Vector3 shaded = default;
            float shadedZ = 0;
            for (; z < end && row >= 0; z += step)
            {
                var up = relief.at(relief.Heights, x, z) * Scene.Upright + z * Scene.Depth;
                // One step may uncover several rows on a steep face, or none where the ground dips
                // behind something nearer.
                while (row >= 0)
                {
                    var wanted = upperLeft.Y - (row + 0.5f) / fine;
                    if (up < wanted) break;
                    // Finds where between two steps the row meets the ground: from 1.0 to 1.2 with
                    // 1.05 wanted, t is 0.25.
                    float t = up - lastUp < 1e-6f || lastUp < -1e8f ? 1 : saturate((wanted - lastUp) / (up - lastUp)), seenZ = lerp(lastZ, z, t);
                    var py = row / Samples;
                    // Shading is costly, so samples in one pixel share it unless the depth jumps,
                    // as it does where a rock ends and the ground behind it begins.
                    if (py != shadedPixel || MathF.Abs(seenZ - shadedZ) > 2.5f / pixelsPerUnit)
                    {
                        shaded = Colour.tone(surface.look(new(x, relief.at(relief.Heights, x, seenZ), seenZ)));
                        (shadedPixel, shadedZ) = (py, seenZ);
                    }
                    sums[py] += shaded;
                    owners[row * wide + sx] = relief.ownerAt(x, seenZ);
                    row--;
                }
                (lastUp, lastZ) = (up, z);
            }
        }
        // The samples are averaged before the conversion to screen colours. Rows that no ground
        // reached still have a sum of zero.
        for (var y = 0; y < Picture.Height; y++)
            new Vector4(Colour.toScreen(sums[y] / (Samples * Samples)), 1).CopyTo(Picture.Data, (y * Picture.Width + px) * 4);
    }

    private void sharpen()
    {
        var width = Picture.Width;
        var data = Picture.Data;
        // Neighbours must be read as they were before sharpening, also while other threads write
        // their rows.
        var soft = (float[])data.Clone();
        // A small cross is enough at this strength.
        Parallel.For(1, Picture.Height - 1, new ParallelOptions { MaxDegreeOfParallelism = Packing.SetBaker.Threads }, y =>
        {
            // The outermost pixels stay as they are, for the cross would reach past the picture.
            for (var i = (y * width + 1) * 4; i < (y * width + width - 1) * 4; i++)
            {
                if ((i & 3) == 3) continue;
                var mean = (soft[i - 4] + soft[i + 4] + soft[i - width * 4] + soft[i + width * 4] + soft[i]) / 5;
                // Pushes a value away from the mean around it: 0.6 among four of 0.5 has a mean of
                // 0.52 and becomes 0.644.
                data[i] = saturate(soft[i] + 0.55f * (soft[i] - mean));
            }
        });
    }
}
