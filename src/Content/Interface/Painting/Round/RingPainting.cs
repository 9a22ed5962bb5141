using System.Numerics;
using Redoubt.Engine;
using SkiaSharp;

namespace Redoubt.Content;

/// <summary>A ring in white; show it in part to count something down.</summary>
public sealed record RingPainting(float Width) : IPainting
{
    public void paint(SKCanvas canvas, Vector2 size)
    {
        using var ring = Brush.circle(size.X / 2, size.Y / 2, (Math.Min(size.X, size.Y) - Width) / 2);
        canvas.line(ring, Colour.White, 1, Width);
    }
}
