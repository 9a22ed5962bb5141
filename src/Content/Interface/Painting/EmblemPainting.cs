/*
 * Paints the CommandCentre icon in amber on a dark plate, at three quarters of its size with an
 * eighth left on each side.
 */
using System.Numerics;
using Redoubt.Engine;
using SkiaSharp;

namespace Redoubt.Content;

/// <summary>The game among others: in the task bar, and on its file.</summary>
public sealed record EmblemPainting : IPainting
{
    public void paint(SKCanvas canvas, Vector2 size)
    {
        using var plate = Brush.cutRectangle(Brush.rectangle(size), new(size.X / 6));
        canvas.shade(plate, Palette.Steel, Palette.Ink);
        canvas.Translate(size.X / 8, size.Y / 8);
        // SrcIn keeps the alpha of the layer and replaces its colours with amber.
        using var amber = new SKPaint { ColorFilter = SKColorFilter.CreateBlendMode(Palette.Amber.skia(), SKBlendMode.SrcIn) };
        canvas.SaveLayer(amber);
        Icons.CommandCentre.paint(canvas, size * 0.75f);
        canvas.Restore();
    }
}
