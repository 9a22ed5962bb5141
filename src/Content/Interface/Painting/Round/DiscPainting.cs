/*
 * Fills the largest circle that fits, less 1 so that the outline, 2 wide and centred on the edge,
 * stays within the rectangle.
 */
using System.Numerics;
using Redoubt.Engine;
using SkiaSharp;

namespace Redoubt.Content;

/// <summary>A round display of dark glass.</summary>
public sealed record DiscPainting : IPainting
{
    public void paint(SKCanvas canvas, Vector2 size)
    {
        using var disc = Brush.circle(size.X / 2, size.Y / 2, Math.Min(size.X, size.Y) / 2 - 1);
        canvas.shade(disc, Palette.Ink, Palette.Glass);
        canvas.line(disc, Palette.Ink, 1, 2);
    }
}
