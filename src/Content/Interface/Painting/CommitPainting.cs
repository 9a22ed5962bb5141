/*
 * Paints an amber button from the back to the front: glow, ink line, shading, bright edge. The
 * order matters, as the shading hides the inner half of the glow and of the ink line.
 */
using System.Numerics;
using Redoubt.Engine;
using SkiaSharp;

namespace Redoubt.Content;

/// <summary>Solid amber: only for the one action that commits.</summary>
public sealed record CommitPainting(float Cut = 14) : IPainting
{
    public float Margin => 26;

    public void paint(SKCanvas canvas, Vector2 size)
    {
        using var shape = Brush.cutRectangle(Brush.rectangle(size), new(Cut));
        canvas.blur(shape, Palette.Amber, 0.45f, 9);
        canvas.line(shape, Palette.Ink, 1, 5);
        canvas.shade(shape, Colour.parse("#FFD184"), Palette.Amber, Colour.parse("#D98520"));
        canvas.line(shape, Colour.parse("#FFF0D2"), 0.8f, 1.5f);
    }
}
