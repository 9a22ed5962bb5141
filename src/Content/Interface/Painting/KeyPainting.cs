/*
 * Paints a key as three nested plates: an ink outline 2 larger than the key, the steel bezel, and
 * the darker face 3.5 further in. Each covers the middle of the one before, so only their rims
 * remain, and the shadow has to come first.
 */
using System.Numerics;
using Redoubt.Engine;
using SkiaSharp;

namespace Redoubt.Content;

/// <summary>A square key in a steel bezel.</summary>
public sealed record KeyPainting : IPainting
{
    private const float Bezel = 3.5f;

    public float Margin => 16;

    public void paint(SKCanvas canvas, Vector2 size)
    {
        using var shape = Brush.cutRectangle(Brush.rectangle(size), new(7));
        using var outline = Brush.cutRectangle(Brush.rectangle(size, -2), new(8));
        using var face = Brush.cutRectangle(Brush.rectangle(size, Bezel), new(5));
        canvas.blur(shape, Palette.Ink, 0.7f, 5, new(2, 3));
        canvas.fill(outline, Palette.Ink);
        canvas.shade(shape, Colour.parse("#6C7A87"), Colour.parse("#3A4651"), Colour.parse("#29323A"));
        canvas.shade(face, Colour.parse("#3B4751"), Colour.parse("#242C33"));
        canvas.line(face, Colour.White, 0.1f, 1);
    }
}
