/*
 * Paints a steel plate whose lower side runs to a point, with a coloured rim inside it. One
 * outline method gives both paths, the rim being the same shape 5 further in. The shading covers
 * the inner half of the ink line, so 2 of its 4 units remain outside.
 */
using System.Numerics;
using Redoubt.Engine;
using SkiaSharp;

namespace Redoubt.Content;

/// <summary>A plate with a point at its lower side and an edge in the colour of what comes from there.</summary>
public sealed record ArrowPlatePainting(Colour Edge) : IPainting
{
    public float Margin => 20;

    public void paint(SKCanvas canvas, Vector2 size)
    {
        using var shape = outline(size, 0);
        using var rim = outline(size, 5);
        canvas.blur(shape, Palette.Ink, 0.6f, 8);
        canvas.line(shape, Palette.Ink, 1, 4);
        canvas.shade(shape, Palette.SteelLight, Palette.Steel, Palette.SteelDark);
        canvas.line(rim, Edge, 0.95f, 2.6f);
    }

    private static SKPath outline(Vector2 size, float inset)
    {
        // The sides end at 62% of the height. For 100 by 50 and no inset they end at 31 and the
        // point is at 50 50; with an inset of 5 that becomes 29 and 43.25.
        const float cut = 12, shoulder = 0.62f;
        float left = inset, right = size.X - inset, top = inset, side = size.Y * shoulder, corner = cut - inset * 0.4f;
        using var path = new SKPathBuilder();
        path.MoveTo(left + corner, top);
        path.LineTo(right - corner, top);
        path.LineTo(right, top + corner);
        path.LineTo(right, side - inset * 0.4f);
        path.LineTo(size.X / 2, size.Y - inset * 1.35f);
        path.LineTo(left, side - inset * 0.4f);
        path.LineTo(left, top + corner);
        path.Close();
        return path.Detach();
    }
}
