/*
 * Paints a dark display: shaded glass, then a faint glow from the middle and fine dark lines, both
 * clipped to the shape, and at last a lit edge outside it.
 */
using System.Numerics;
using Redoubt.Engine;
using SkiaSharp;

namespace Redoubt.Content;

/// <summary>The dark glass of a display, set into a plate.</summary>
/// <param name="Tint">Its faint glow.</param>
public sealed record GlassPainting(float Cut, Colour Tint) : IPainting
{
    private const int LineDistance = 3;

    public float Margin => 2;

    public void paint(SKCanvas canvas, Vector2 size)
    {
        var area = Brush.rectangle(size);
        using var shape = Brush.cutRectangle(area, new(Cut));
        canvas.shade(shape, Palette.Ink.withAlpha(0.96f), Palette.Glass.withAlpha(0.96f));
        canvas.Save();
        canvas.ClipPath(shape, antialias: true);
        using (var glow = SKShader.CreateRadialGradient(new(area.MidX, area.MidY), Math.Max(area.Width, area.Height) * 0.7f,
            [Tint.skia(0.09f), Tint.skia(0.01f)], SKShaderTileMode.Clamp))
        using (var paint = new SKPaint { Shader = glow })
            canvas.DrawRect(area, paint);
        using (var paint = new SKPaint { Color = Palette.Ink.skia(0.2f) })
            for (var y = 0; y < area.Bottom; y += LineDistance) canvas.DrawRect(0, y, area.Width, 1, paint);
        // Still under the clip, so only the inner 2 of its 4 units show.
        canvas.line(shape, Palette.Ink, 0.95f, 4);
        canvas.Restore();
        // Follows the lower and the right edge half a unit outside, so that the line covers the
        // first unit beyond the glass. It has to come after Restore, as the clip would hide it.
        using var lit = Brush.openLine(new(Cut, size.Y + 0.5f), new(size.X - Cut, size.Y + 0.5f),
            new(size.X + 0.5f, size.Y - Cut), new(size.X + 0.5f, 0));
        canvas.line(lit, Palette.Edge, 0.3f, 1);
    }
}
