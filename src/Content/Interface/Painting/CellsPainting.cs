using System.Numerics;
using Redoubt.Engine;
using SkiaSharp;

namespace Redoubt.Content;

/// <summary>A bar of equal cells in white: whoever shows it gives the colour, and fills it as far as it is due.</summary>
public sealed record CellsPainting(int Count, float Gap = 2) : IPainting
{
    public float Margin => 0;

    public void paint(SKCanvas canvas, Vector2 size)
    {
        var pitch = (size.X + Gap) / Count;
        using var paint = new SKPaint { Color = SKColors.White, IsAntialias = true };
        for (var i = 0; i < Count; i++) canvas.DrawRect(i * pitch, 0, pitch - Gap, size.Y, paint);
    }
}
