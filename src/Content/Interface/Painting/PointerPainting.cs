using System.Numerics;
using Redoubt.Engine;
using SkiaSharp;

namespace Redoubt.Content;

/// <summary>A broad arrowhead that points down.</summary>
public sealed record PointerPainting(Colour Top, Colour Bottom) : IPainting
{
    public void paint(SKCanvas canvas, Vector2 size)
    {
        // Room for the outline and the shadow.
        const float inset = 0.12f;
        using var head = Brush.openLine(at(inset, 0.3f), at(0.5f, 0.46f), at(1 - inset, 0.3f), at(0.5f, 1 - inset), at(inset, 0.3f));
        canvas.blur(head, Palette.Ink, 0.7f, 3);
        canvas.line(head, Palette.Ink, 1, 5);
        canvas.shade(head, Top, Bottom);

        SKPoint at(float x, float y) => new(x * size.X, y * size.Y);
    }
}
