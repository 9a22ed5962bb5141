/*
 * Holds a picture as floats so that layers can be stacked and blurred without rounding to bytes in
 * between. A picture starts transparent or filled; draw then changes it in place, while crop and
 * blur return new data. savePng and saveWebp both go through save, which takes its bytes from
 * toBytes. Since colours are premultiplied, draw and blur can treat all four channels alike.
 */
using System.Numerics;
using SkiaSharp;

namespace Redoubt.Studio.Rendering;

/// <summary>A picture while it is worked on: premultiplied screen colours, four floats a pixel, top row first.</summary>
public sealed class FloatImage(int width, int height)
{
    public int Width { get; } = width;

    public int Height { get; } = height;

    public float[] Data { get; } = new float[width * height * 4];

    public static FloatImage filled(int width, int height, Vector3 colour)
    {
        var image = new FloatImage(width, height);
        for (var i = 0; i < image.Data.Length; i += 4)
        {
            colour.CopyTo(image.Data, i);
            image.Data[i + 3] = 1;
        }
        return image;
    }

    /// <summary>Lays another picture over this one.</summary>
    public void draw(FloatImage top, int left, int upper, float strength = 1)
    {
        // The bounds are in the top picture's pixels and cut off what hangs over: left = -3 starts
        // at its column 3, and a picture wholly outside gives an empty loop.
        int x0 = Math.Max(0, -left), x1 = Math.Min(top.Width, Width - left);
        for (var y = Math.Max(0, -upper); y < Math.Min(top.Height, Height - upper); y++)
            for (var x = x0; x < x1; x++)
            {
                int to = ((y + upper) * Width + x + left) * 4, from = (y * top.Width + x) * 4;
                // Top colours already contain their alpha, so only strength scales them: alpha 0.5
                // at strength 0.5 leaves 0.75 of what lies below.
                var through = 1 - top.Data[from + 3] * strength;
                for (var c = 0; c < 4; c++) Data[to + c] = MathF.Min(1, Data[to + c] * through + top.Data[from + c] * strength);
            }
    }

    public FloatImage crop(int left, int upper, int width, int height)
    {
        var part = new FloatImage(width, height);
        for (var y = 0; y < height; y++)
            for (var x = 0; x < width; x++)
                if (x + left >= 0 && y + upper >= 0 && x + left < Width && y + upper < Height)
                    Array.Copy(Data, ((y + upper) * Width + x + left) * 4, part.Data, (y * width + x) * 4, 4);
        return part;
    }

    /// <summary>Bytes with colours as they are here (premultiplied).</summary>
    public byte[] toBytes()
    {
        var bytes = new byte[Data.Length];
        // The cast cuts off decimals, so adding 0.5 rounds to the nearest: 0.5 becomes 128.
        for (var i = 0; i < bytes.Length; i++) bytes[i] = (byte)(Noise.saturate(Data[i]) * 255 + 0.5f);
        return bytes;
    }

    public void savePng(string path) => save(path, SKEncodedImageFormat.Png, 100);

    public void saveWebp(string path, int quality) => save(path, SKEncodedImageFormat.Webp, quality);

    private void save(string path, SKEncodedImageFormat format, int quality)
    {
        using var image = SKImage.FromPixelCopy(new SKImageInfo(Width, Height, SKColorType.Rgba8888, SKAlphaType.Premul), toBytes());
        using var data = image.Encode(format, quality);
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        using var file = File.Create(path);
        data.SaveTo(file);
    }

    /// <summary>Close to a Gaussian blur: three passes of a running mean.</summary>
    public static float[] blur(float[] source, int width, int height, int channels, float sigma)
    {
        // Three means of width 2r + 1 together have the variance ((2r + 1)² - 1) / 4; setting that
        // to sigma² gives r. Sigma 3 gives 2.54, so r is 3.
        var r = Math.Max(1, (int)MathF.Round((MathF.Sqrt(4 * sigma * sigma + 1) - 1) / 2));
        float[] a = (float[])source.Clone(), b = new float[source.Length];
        for (var pass = 0; pass < 3; pass++)
        {
            for (var y = 0; y < height; y++) mean(a, b, y * width * channels, channels, width, channels, r);
            for (var x = 0; x < width; x++) mean(b, a, x * channels, width * channels, height, channels, r);
        }
        return a;
    }

    private static void mean(float[] from, float[] to, int start, int step, int count, int channels, int r)
    {
        for (var c = 0; c < channels; c++)
        {
            float sum = 0;
            var o = start + c;
            for (var i = -r; i < count; i++)
            {
                // The sum starts r steps early to fill up. Values past the ends count as zero
                // while the divisor stays 2r + 1, so borders fade. from and to must be different
                // arrays, because old values are read again as they leave the window.
                if (i + r < count) sum += from[o + (i + r) * step];
                if (i - r - 1 >= 0) sum -= from[o + (i - r - 1) * step];
                if (i >= 0) to[o + i * step] = sum / (2 * r + 1);
            }
        }
    }
}
