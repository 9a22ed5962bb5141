using System.Numerics;
using SkiaSharp;

namespace Redoubt.Engine;

/// <summary>The pixels of letters, in the very sizes and places between pixels in which they are seen.</summary>
internal static class GlyphCache
{
    /// <summary>A letter may begin at any quarter of a pixel.</summary>
    public const int Steps = 4;

    private static readonly Dictionary<(int Font, char Character, int Size, int Step), PaintedPiece?> glyphs = [];
    private static int generation;

    /// <param name="size">In quarters of a pixel.</param>
    /// <param name="step">How far the letter is shifted to the right, in quarters of a pixel.</param>
    /// <returns>None for a letter without ink.</returns>
    public static PaintedPiece? get(Font font, char character, int size, int step)
    {
        if (generation != PaintCache.Generation)
        {
            generation = PaintCache.Generation;
            glyphs.Clear();
        }

        var key = (font.Id, character, size, step);
        if (glyphs.TryGetValue(key, out var known)) return known;
        return glyphs[key] = make(font, character, (float)size / Steps, (float)step / Steps);
    }

    private static PaintedPiece? make(Font font, char character, float size, float shift)
    {
        using var sized = font.inSize(size);
        using var path = sized.GetGlyphPath(sized.GetGlyph(character));
        var bounds = path.Bounds;
        if (bounds.IsEmpty) return null;
        int left = (int)MathF.Floor(bounds.Left + shift), top = (int)MathF.Floor(bounds.Top);
        int width = (int)MathF.Ceiling(bounds.Right + shift) - left, height = (int)MathF.Ceiling(bounds.Bottom) - top;
        var pixels = PaintCache.draw(width, height, canvas =>
        {
            using var paint = new SKPaint { IsAntialias = true, Color = SKColors.White };
            canvas.Translate(shift - left, -top);
            canvas.DrawPath(path, paint);
        });
        var (texture, place) = PaintCache.store(pixels, width, height);
        return new PaintedPiece(texture, place, new Vector2(left, -top - height));
    }
}
