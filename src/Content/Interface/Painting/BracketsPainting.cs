using System.Numerics;
using Redoubt.Engine;
using SkiaSharp;

namespace Redoubt.Content;

/// <summary>Four corners in white around something chosen.</summary>
/// <param name="Inset">From the edge of the area, for those who cut off what reaches beyond it.</param>
public sealed record BracketsPainting(float Length = 12, float Width = 2.6f, float Inset = 0) : IPainting
{
    public float Margin => 4;

    public void paint(SKCanvas canvas, Vector2 size)
    {
        canvas.Translate(Inset, Inset);
        var (right, bottom) = (size.X - Inset * 2, size.Y - Inset * 2);
        drawCorner(canvas, new(0, Length), new(0, 0), new(Length, 0));
        drawCorner(canvas, new(right - Length, 0), new(right, 0), new(right, Length));
        drawCorner(canvas, new(right, bottom - Length), new(right, bottom), new(right - Length, bottom));
        drawCorner(canvas, new(Length, bottom), new(0, bottom), new(0, bottom - Length));
    }

    private void drawCorner(SKCanvas canvas, SKPoint from, SKPoint corner, SKPoint to)
    {
        using var path = Brush.openLine(from, corner, to);
        canvas.line(path, Palette.Ink, 0.6f, Width + 2.5f);
        canvas.line(path, Colour.White, 1, Width);
    }
}
