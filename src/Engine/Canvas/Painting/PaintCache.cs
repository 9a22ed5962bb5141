using System.Numerics;
using SkiaSharp;

namespace Redoubt.Engine;

/// <summary>
/// Keeps the pixels of paintings and letters in a few shared textures, so that a whole interface needs few draw calls.
/// </summary>
internal static class PaintCache
{
    private const int LargestShared = 1024;
    private const int MostPages = 5;
    private const int MostLargeOnes = 24;

    private static readonly Dictionary<Key, PaintedPiece> pieces = [];
    private static readonly List<PaintPage> pages = [];
    private static readonly List<Texture> largeOnes = [];

    // Pictures made of paintings are read by other threads.
    [ThreadStatic]
    private static byte[]? scratch;

    /// <summary>Grows when all pieces are thrown away; whoever holds one must ask anew.</summary>
    public static int Generation { get; private set; }

    private readonly record struct Key(IPainting Painting, int Width, int Height, float Scale);

    /// <summary>When old sizes have filled too much, everything is painted anew. Called before anything is drawn.</summary>
    public static void startFrame()
    {
        if (pages.Count > MostPages || largeOnes.Count > MostLargeOnes) clear();
    }

    public static void clear()
    {
        Generation++;
        pieces.Clear();
        foreach (var page in pages) page.Texture.Dispose();
        pages.Clear();
        foreach (var texture in largeOnes) texture.Dispose();
        largeOnes.Clear();
    }

    public static PaintedPiece get(IPainting painting, int width, int height, float scale)
    {
        var key = new Key(painting, width, height, scale);
        return pieces.TryGetValue(key, out var known) ? known : pieces[key] = make(painting, width, height, scale);
    }

    private static PaintedPiece make(IPainting painting, int width, int height, float scale)
    {
        var margin = (int)MathF.Ceiling(painting.Margin * scale);
        int fullWidth = width + margin * 2, fullHeight = height + margin * 2;
        var pixels = draw(fullWidth, fullHeight, canvas =>
        {
            canvas.Translate(margin, margin);
            canvas.Scale(scale);
            painting.paint(canvas, new Vector2(width, height) / scale);
        });
        var (texture, place) = store(pixels, fullWidth, fullHeight);
        return new PaintedPiece(texture, place, new(-margin), painting, width, height, scale);
    }

    /// <summary>Runs the drawing on an empty sheet; the pixels are valid until the next call.</summary>
    public static unsafe ReadOnlySpan<byte> draw(int width, int height, Action<SKCanvas> paint)
    {
        var length = width * height * 4;
        if (scratch is null || scratch.Length < length) scratch = new byte[Math.Max(length, 256 * 256 * 4)];
        Array.Clear(scratch, 0, length);
        fixed (byte* memory = scratch)
        {
            using var surface = SKSurface.Create(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul),
                (IntPtr)memory, width * 4);
            paint(surface.Canvas);
            surface.Canvas.Flush();
        }

        return scratch.AsSpan(0, length);
    }

    public static (Texture Texture, Rect Place) store(ReadOnlySpan<byte> pixels, int width, int height)
    {
        if (width > LargestShared || height > LargestShared)
        {
            var own = new Texture("Painting", width, height, pixels.ToArray()) { HasSmallerCopies = false };
            largeOnes.Add(own);
            return (own, new(0, 0, width, height));
        }

        int x = 0, y = 0;
        var page = pages.Find(page => page.tryPlace(width, height, out x, out y));
        if (page is null)
        {
            page = new PaintPage();
            pages.Add(page);
            page.tryPlace(width, height, out x, out y);
        }

        page.Texture.setPixels(x, y, width, height, pixels);
        return (page.Texture, new(x, y, width, height));
    }
}
