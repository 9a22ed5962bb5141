/*
 * Draws the emblem at six sizes, encodes each as PNG and packs them into one icon file.
 */
using Redoubt.Content;
using SkiaSharp;

namespace Redoubt.Studio.Compositions;

/// <summary>An icon file: a list of places, then one picture for each size.</summary>
public static class EmblemCommand
{
    /// <summary>
    /// Three shorts make up the header; eight single bytes and two ints make up an entry. A change
    /// to what is written must change these too, or the offsets point to wrong places.
    /// </summary>
    private const int HeaderLength = 6, EntryLength = 16;

    private static readonly int[] sizes = [16, 24, 32, 48, 64, 256];

    public static int run(string[] arguments)
    {
        // Drawn before the file is created, because the entries need the encoded lengths.
        var pictures = Array.ConvertAll(sizes, draw);
        using var file = new BinaryWriter(File.Create(Path.Combine(Project.Root, "src/Redoubt.App/Redoubt.ico")));
        foreach (var value in (short[])[0, 1, (short)sizes.Length]) file.Write(value);
        // The first picture starts behind the whole list, at 6 + 16 * 6 = 102; each next one
        // starts where the last ends.
        var place = HeaderLength + EntryLength * sizes.Length;
        for (var i = 0; i < sizes.Length; i++)
        {
            // 256 is written as 0.
            foreach (var value in (byte[])[(byte)sizes[i], (byte)sizes[i], 0, 0, 1, 0, 32, 0]) file.Write(value);
            file.Write(pictures[i].Length);
            file.Write(place);
            place += pictures[i].Length;
        }

        foreach (var picture in pictures) file.Write(picture);
        return 0;
    }

    private static byte[] draw(int size)
    {
        using var picture = new SKBitmap(size, size, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var canvas = new SKCanvas(picture);
        canvas.Clear();
        new EmblemPainting().paint(canvas, new(size));
        using var data = picture.Encode(SKEncodedImageFormat.Png, 100);
        return data.ToArray();
    }
}
