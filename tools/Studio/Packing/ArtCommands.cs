/*
 * Runs two commands of the studio. With bake, the chosen sets go through SetBaker into an
 * AtlasWriter, and a set whose atlas already ends with its fingerprint is skipped; close-ups
 * follow when all atlases are done. With look, the same baker makes a few frames at a chosen zoom,
 * which contactSheet lays out in rows and saves as a picture, without touching any atlas. Both
 * pick their sets through choose and return 1 if it finds none, otherwise 0.
 */
using System.Diagnostics;
using System.Numerics;
using Redoubt.Studio.Models;
using Redoubt.Studio.Rendering;
using SkiaSharp;

namespace Redoubt.Studio.Packing;

public static class ArtCommands
{
    /// <summary>Facings that show most of a unit.</summary>
    private static readonly int[] Stills = [6, 10, 2, 15];

    public static int bake(string[] arguments)
    {
        // Bakes even what is up to date; the close-ups get the same wish.
        var all = arguments.Contains("--all");
        var index = Path.Combine(Project.Root, "src/Content/Art");
        var sets = choose(arguments);
        var baked = 0;
        foreach (var set in Progress.through(sets, set => set.Name))
        {
            var folder = Path.Combine(Project.Assets, set.Folder);
            var file = Path.Combine(folder, set.Name + ".atlas");
            Directory.CreateDirectory(folder);
            // Taken before Late adds its clips, in this run as in the next, so that the two can be
            // compared.
            var fingerprint = SetBaker.fingerprint(set);
            if (!all && AtlasWriter.isCurrent(file, fingerprint)) continue;

            var watch = Stopwatch.StartNew();
            // Runs only past the check above, which spares a current set the cost, and before the
            // index and the atlas are written, as both list the clips it adds.
            set.Late?.Invoke();
            if (set.HasIndex) ArtIndex.write(set, index);
            var writer = new AtlasWriter(set);
            // A reversed clip borrows the cells of a clip that the writer already holds, so its
            // source has to come earlier in the list.
            foreach (var clip in set.Clips)
                if (clip.Reversed is null) writer.add(clip, SetBaker.bake(clip, set.PixelsPerUnit, 3));
                else writer.addReversed(clip);
            writer.write(folder, fingerprint);
            report(set.Name, file, watch);
        }

        // Films show the sets as they are by now.
        foreach (var set in Progress.through(sets, set => $"{set.Name}, close-ups"))
        {
            var watch = Stopwatch.StartNew();
            if (CloseUps.bake(set, all)) report($"{set.Name}, close-ups", CloseUps.file(set), watch);
        }

        if (sets.Length > 0) Progress.print(baked == 0 ? "all up to date" : $"{baked} baked");
        return sets.Length > 0 ? 0 : 1;

        void report(string name, string file, Stopwatch watch)
        {
            // Counts atlases and close-ups alike, so a single set can add 2 to the total. The file
            // must be written by now, because its size is measured here.
            baked++;
            var (size, memory) = SizeCommand.measure(file);
            Progress.print($"{name}: {watch.Elapsed.TotalSeconds:0} s, {size * 1024:0} KB, {memory:0.0} MB of graphics memory");
        }
    }

    /// <summary>Each clip as strips of frames: four facings for moving ones, all facings for still ones.</summary>
    public static int look(string[] arguments)
    {
        var draft = arguments.Contains("--draft");
        var still = arguments.Contains("--still");
        // A wish for stills wins over a wish for big pictures.
        float zoom = still ? 3 : arguments.Contains("--big") ? 2 : 1;
        var clips = arguments.Where(argument => !argument.StartsWith("--")).Skip(1).ToArray();
        var sets = choose(arguments.Take(1).ToArray());
        foreach (var set in Progress.through(sets, set => set.Name))
        {
            var rows = new List<(string Title, BakedFrame[] Frames)>();
            foreach (var clip in set.Clips)
            {
                // Reversed clips have no frames of their own to show. Clip names must match
                // exactly, while choose accepts the beginning of a set's name in any case.
                if (clip.Reversed is not null || (clips.Length > 0 && !clips.Contains(clip.Name))) continue;
                if (still)
                {
                    // The remainder fits the facings to clips that have fewer: with 8 of them, 6,
                    // 10, 2 and 15 become 6, 2, 2 and 7, and with a single one all become 0. The
                    // frame is the middle one, such as 6 of 12.
                    rows.Add((clip.Name, Stills.Select(facing =>
                        SetBaker.bake(clip, facing % clip.Facings, clip.Frames / 2, set.PixelsPerUnit * zoom, 2)).ToArray()));
                    continue;
                }
                // Limits the work: a turret with 32 facings and one frame shows 16 of them, or 8
                // in a draft, in rows of eight. A moving clip gets a row for each facing, so 4
                // frames from 4 facings make four rows of four.
                var facings = clip.Frames == 1 ? Math.Min(clip.Facings, draft ? 8 : 16) : Math.Min(clip.Facings, 4);
                var frames = SetBaker.bake(clip, set.PixelsPerUnit * zoom, draft ? 2 : 3, facings);
                var across = clip.Frames == 1 ? Math.Min(8, frames.Length) : clip.Frames;
                for (var i = 0; i < frames.Length; i += across)
                    rows.Add((i == 0 ? clip.Name : "", frames[i..Math.Min(frames.Length, i + across)]));
            }
            var path = Path.Combine(Project.Artifacts, "look", set.Name + ".png");
            contactSheet(rows).savePng(path);
            Progress.print(path);
        }
        return sets.Length > 0 ? 0 : 1;
    }

    /// <summary>
    /// Rows lie below each other, each with cells of its own size. Within a row all cells share one
    /// size and one origin, so the pivots line up and movement can be judged from frame to frame.
    /// </summary>
    private static FloatImage contactSheet(List<(string Title, BakedFrame[] Frames)> rows)
    {
        var sizes = rows.ConvertAll(row => cell(row.Frames));
        var width = Math.Max(600, rows.Zip(sizes).Max(row => row.First.Frames.Length * row.Second.Width));
        var sheet = FloatImage.filled(width, sizes.Sum(size => size.Height), Colour.toScreen(Colour.fromHex("#66605F")));
        var y = 0;
        for (var i = 0; i < rows.Count; i++)
        {
            var (w, h, origin) = sizes[i];
            for (var k = 0; k < rows[i].Frames.Length; k++)
            {
                var (body, shadow) = rows[i].Frames[k];
                // The shadow goes first, so that the body covers it. It may be baked with fewer
                // pixels per unit and is brought to the body's scale before both are placed by
                // their pivots.
                if (shadow is not null) put(sheet, enlarged(shadow, body.PixelsPerUnit), k * w + origin.X, y + origin.Y);
                put(sheet, body, k * w + origin.X, y + origin.Y);
            }
            y += h;
        }
        return sheet;
    }

    /// <summary>
    /// Finds the box around all frames of a row, measured from their pivots, with clear margins
    /// left out. It starts at 10 pixels to each side, so even empty frames get a cell.
    /// </summary>
    private static (int Width, int Height, Vector2 Origin) cell(BakedFrame[] frames)
    {
        Vector2 low = new(-10), high = new(10);
        foreach (var (body, shadow) in frames)
        {
            var (x, y, width, height) = Silhouette.trim(body.Image);
            low = Vector2.Min(low, new Vector2(x, y) - body.Pivot);
            high = Vector2.Max(high, new Vector2(x + width, y + height) - body.Pivot);
            if (shadow is null) continue;
            // Shadow pixels are converted to body pixels, as contactSheet draws the shadow
            // enlarged by this same factor.
            var larger = body.PixelsPerUnit / shadow.PixelsPerUnit;
            (x, y, width, height) = Silhouette.trim(shadow.Image);
            low = Vector2.Min(low, (new Vector2(x, y) - shadow.Pivot) * larger);
            high = Vector2.Max(high, (new Vector2(x + width, y + height) - shadow.Pivot) * larger);
        }
        var size = high - low;
        // Leaves 4 pixels on each side: with low at −30 and high at 50, the cell is 88 wide and
        // the pivot lies at 34.
        return ((int)size.X + 8, (int)size.Y + 8, new Vector2(4) - low);
    }

    private static void put(FloatImage sheet, BakedPicture picture, float x, float y) =>
        sheet.draw(picture.Image, (int)MathF.Round(x - picture.Pivot.X), (int)MathF.Round(y - picture.Pivot.Y));

    /// <summary>
    /// Scales with linear filtering through 8-bit pixels, which is enough for looking. The pivot
    /// grows by the same factor, so the picture stays in place.
    /// </summary>
    private static BakedPicture enlarged(BakedPicture small, float pixelsPerUnit)
    {
        var larger = pixelsPerUnit / small.PixelsPerUnit;
        using var source = SKImage.FromPixelCopy(new SKImageInfo(small.Image.Width, small.Image.Height, SKColorType.Rgba8888,
            SKAlphaType.Premul),
            small.Image.toBytes());
        // Fractions of a pixel are dropped: 101 pixels at a factor of 1.5 become 151.
        var info = new SKImageInfo((int)(small.Image.Width * larger), (int)(small.Image.Height * larger), SKColorType.Rgba8888,
            SKAlphaType.Premul);
        using var target = new SKBitmap(info);
        source.ScalePixels(target.PeekPixels(), new SKSamplingOptions(SKFilterMode.Linear));
        var large = new FloatImage(info.Width, info.Height);
        var bytes = target.GetPixelSpan();
        for (var i = 0; i < bytes.Length; i++) large.Data[i] = bytes[i] / 255f;
        return new(large, small.Pivot * larger, pixelsPerUnit);
    }

    /// <summary>
    /// Takes the sets whose names begin with any of the given ones, in the catalogue's order and
    /// each only once. Options are ignored, and without names all sets are taken. If nothing fits,
    /// it lists what exists and returns an empty array, from which the callers make their exit
    /// code.
    /// </summary>
    private static ArtSet[] choose(string[] arguments)
    {
        var names = arguments.Where(argument => !argument.StartsWith("--")).ToArray();
        ArtSet[] chosen = [.. Catalogue.All.Where(set => names.Length == 0
            || names.Any(name => set.Name.StartsWith(name, StringComparison.OrdinalIgnoreCase)))];
        if (chosen.Length == 0)
            Console.Error.WriteLine($"No art is named {string.Join(", ", names)}. There is: {string.Join(", ", Catalogue.All.Select(set => set.Name))}");
        return chosen;
    }
}
