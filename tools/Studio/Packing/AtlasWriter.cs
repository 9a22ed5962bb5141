/*
 * Collects the frames of one set, then writes its pages and an atlas file that describes them.
 * Each add call trims the pictures and stores equal ones once, as entries, and a sheet only holds
 * indices into that list. When all clips are in, write calls pack, which tries several page widths
 * through place and draws the entries where the best one puts them. So write comes last, and a
 * reversed clip comes after its source.
 */
using System.Numerics;
using System.Security.Cryptography;
using Redoubt.Engine;
using Redoubt.Studio.Rendering;
using SkiaSharp;

namespace Redoubt.Studio.Packing;

/// <summary>Packs baked frames into pages and writes them as <see cref="SpriteAtlas"/> reads them.</summary>
public sealed class AtlasWriter(ArtSet set)
{
    private const int PageSize = 4096;

    /// <summary>Clear pixels between sprites, so that neither filtering nor compression lets one bleed into the next.
    /// A sprite alone fills its picture exactly: it may be a sheet of cells.</summary>
    private int Gap => entries.Count == 1 ? 0 : 2;

    /// <summary>
    /// A cell, a shadow and the file refer to entries by their position here, so the order must not
    /// change once something is added.
    /// </summary>
    private readonly List<Entry> entries = [];
    /// <summary>
    /// From a picture's key to its index in entries.
    /// </summary>
    private readonly Dictionary<string, int> known = [];
    private readonly List<(Clip Clip, int[] Cells)> sheets = [];

    private sealed class Entry
    {
        public required FloatImage image;
        public required Vector2 pivot;
        public required float pixelsPerUnit;
        public required Vector2[] corners;
        /// <summary>
        /// The shadow is an index into entries, or −1 for none. Page, x and y mean nothing until
        /// place has set them; they are fields because it passes them as out arguments.
        /// </summary>
        public int shadow = -1, page, x, y;
    }

    public void add(Clip clip, BakedFrame[] frames)
    {
        var cells = new int[frames.Length];
        for (var i = 0; i < frames.Length; i++)
        {
            // The shadow is added first because the body's entry stores its index.
            var shadow = frames[i].Shadow is { } picture ? add(picture, -1) : -1;
            cells[i] = add(frames[i].Body, shadow);
        }
        sheets.Add((clip, cells));
    }

    public void addReversed(Clip clip)
    {
        var (source, cells) = sheets.Single(sheet => sheet.Clip.Name == clip.Reversed);
        var reversed = new int[cells.Length];
        // Cells lie facing by facing, so only the order within a facing is turned. With 12 frames,
        // cell 0 takes 11, and cell 13, the second of the next facing, takes 12 + 11 − 1 = 22.
        for (var i = 0; i < cells.Length; i++) reversed[i] = cells[i / source.Frames * source.Frames + source.Frames - 1 - i % source.Frames];
        var copy = new Clip
        {
            Name = clip.Name,
            Facings = source.Facings,
            Frames = source.Frames,
            FramesPerSecond = clip.FramesPerSecond,
            Loops = clip.Loops,
        };
        sheets.Add((copy, reversed));
    }

    public void write(string folder, byte[] fingerprint)
    {
        // Packing comes before anything is deleted: it sets the places that are written below, and
        // if a picture is too large it throws while the old files still exist.
        var pages = pack();
        // The new atlas may have fewer pages, and the surplus would stay behind.
        foreach (var old in Directory.GetFiles(folder, set.Name + ".*.webp")) File.Delete(old);
        using var file = new BinaryWriter(File.Create(Path.Combine(folder, set.Name + ".atlas")));
        file.Write(SpriteAtlas.FormatMark);
        file.Write((ushort)pages.Count);
        for (var i = 0; i < pages.Count; i++)
        {
            var name = $"{set.Name}.{i}.webp";
            File.WriteAllBytes(Path.Combine(folder, name), encode(pages[i], set.Quality));
            file.Write(name);
            file.Write((ushort)pages[i].Width);
            file.Write((ushort)pages[i].Height);
        }
        file.Write(entries.Count);
        foreach (var entry in entries) write(file, entry);
        file.Write((ushort)sheets.Count);
        // No number of cells is written, so there must be exactly Facings × Frames of them. Both
        // have to fit in a byte, and a cell's index in 16 bits.
        foreach (var (clip, cells) in sheets)
        {
            file.Write(clip.Name);
            file.Write((byte)clip.Facings);
            file.Write((byte)clip.Frames);
            file.Write(clip.FramesPerSecond);
            file.Write(clip.Loops);
            foreach (var cell in cells) file.Write((ushort)cell);
        }
        // Has to stay at the very end, where isCurrent looks for it. If writing breaks off
        // earlier, the mark is missing and the next run bakes the set again.
        file.Write(fingerprint);
    }

    public static bool isCurrent(string path, byte[] fingerprint) =>
        File.Exists(path) && File.ReadAllBytes(path).AsSpan().EndsWith(fingerprint);

    /// <summary>Stores premultiplied colours as they are, so that light without alpha survives.</summary>
    public static byte[] encode(FloatImage image, int quality)
    {
        // For lossless pictures the 60 sets the encoder's effort, not a loss.
        var options = quality > 100
            ? new SKWebpEncoderOptions(SKWebpEncoderCompression.Lossless, 60)
            : new SKWebpEncoderOptions(SKWebpEncoderCompression.Lossy, quality);
        // Only the bytes are changed below, not the image. A glow of (0, 40, 90) with alpha 0 gets
        // alpha 1, while a colour with no channel above 1 stays clear.
        var bytes = image.toBytes();
        // The format throws away the colour of clear pixels, so light keeps a trace of alpha.
        for (var i = 0; i < bytes.Length; i += 4)
            if (bytes[i + 3] == 0 && (bytes[i] | bytes[i + 1] | bytes[i + 2]) > 1) bytes[i + 3] = 1;
        // Called unpremultiplied although the colours are premultiplied, because Skia would
        // otherwise divide them by alpha on encoding, and faint light would burn out.
        using var pixels = SKImage.FromPixelCopy(new SKImageInfo(image.Width, image.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul), bytes);
        using var data = pixels.PeekPixels()!.Encode(options);
        return data!.ToArray();
    }

    private static void write(BinaryWriter file, Entry entry)
    {
        file.Write((byte)entry.page);
        file.Write((ushort)entry.x);
        file.Write((ushort)entry.y);
        file.Write((ushort)entry.image.Width);
        file.Write((ushort)entry.image.Height);
        file.Write(entry.pivot.X);
        file.Write(entry.pivot.Y);
        file.Write(entry.pixelsPerUnit);
        for (var i = 0; i < 4; i++) file.Write((ushort)0);
        file.Write(entry.shadow);
        file.Write((byte)entry.corners.Length);
        // Corners count from the trimmed picture's own top left, not from the page.
        foreach (var corner in entry.corners)
        {
            file.Write((ushort)MathF.Round(corner.X));
            file.Write((ushort)MathF.Round(corner.Y));
        }
    }

    /// <summary>
    /// Returns the index of an equal entry, or of a new one. Trimming moves the pivot along: (50,
    /// 60) becomes (38, 40) when 12 columns and 20 rows are cut off.
    /// </summary>
    private int add(BakedPicture picture, int shadow)
    {
        var (x, y, width, height) = Silhouette.trim(picture.Image);
        var image = picture.Image.crop(x, y, width, height);
        var pivot = picture.Pivot - new Vector2(x, y);
        // The hash covers only the pixels' bytes, so the width tells 2 × 8 from 4 × 4; the height
        // follows from both. Equal bodies with different shadows stay apart, since an entry has
        // room for one shadow.
        var key = $"{shadow} {width} {pivot} {picture.PixelsPerUnit} {Convert.ToHexString(SHA256.HashData(image.toBytes()))}";
        if (known.TryGetValue(key, out var index)) return index;
        known.Add(key, entries.Count);
        entries.Add(new Entry
        {
            image = image,
            pivot = pivot,
            pixelsPerUnit = picture.PixelsPerUnit,
            corners = [.. Silhouette.outline(image)],
            shadow = shadow,
        });
        return entries.Count - 1;
    }

    private List<FloatImage> pack()
    {
        int widest = entries.Max(entry => entry.image.Width) + Gap, tallest = entries.Max(entry => entry.image.Height) + Gap;
        if (Math.Max(widest, tallest) > PageSize)
            throw new InvalidOperationException($"{set.Name} holds a picture of {widest} × {tallest} pixels; a page has {PageSize}.");
        // The width that wastes least is found by trying; fewer pages win over a little less waste.
        var best = PageSize;
        var least = long.MaxValue;
        // With the widest at 300 the step is 156, which gives 25 tries; widths stay multiples of
        // 4. A lone sprite keeps its exact width, because any wider page has more area.
        for (var width = entries.Count == 1 ? widest : (widest + 3) / 4 * 4; width <= PageSize; width += Math.Max(4, (PageSize - widest) / 24 / 4 * 4))
        {
            var tried = place(width);
            // Each page costs as much as 200,000 pixels, so one more has to save at least that.
            var area = tried.Sum(shelf => (long)shelf.UsedHeight * width) + tried.Count * 200_000L;
            if (area < least) (least, best) = (area, width);
        }
        // Places again, because each try has overwritten the entries' places and the last one need
        // not be the best. Heights are rounded up to multiples of 4, such as 1021 to 1024.
        var pages = place(best).ConvertAll(shelf => new FloatImage(best, Math.Min(PageSize, entries.Count == 1 ? shelf.UsedHeight : (shelf.UsedHeight + 3) / 4 * 4)));
        foreach (var entry in entries) pages[entry.page].draw(entry.image, entry.x, entry.y);
        return pages;
    }

    /// <summary>
    /// Tall pictures go first, so that those side by side differ little in height. Each one tries
    /// the pages from the first on, which lets small ones fill room left earlier. A new page opens
    /// only when all have refused, and the check in pack makes sure that it has room, so the loop
    /// ends.
    /// </summary>
    private List<Shelf> place(int width)
    {
        var shelves = new List<Shelf>();
        foreach (var entry in entries.OrderByDescending(entry => entry.image.Height).ThenByDescending(entry => entry.image.Width))
        {
            entry.page = 0;
            while (true)
            {
                if (entry.page == shelves.Count) shelves.Add(new(width, PageSize));
                if (shelves[entry.page].place(entry.image.Width + Gap, entry.image.Height + Gap, out entry.x, out entry.y)) break;
                entry.page++;
            }
        }
        return shelves;
    }
}
