using System.Numerics;
using Redoubt.Engine;
using SkiaSharp;

namespace Redoubt.Content;

/// <summary>The glowing content of a round button that charges, shown from below as far as it has come.</summary>
public sealed record ChargePainting : IPainting
{
    public void paint(SKCanvas canvas, Vector2 size)
    {
        using var shape = Brush.circle(size.X / 2, size.Y / 2, Math.Min(size.X, size.Y) / 2);
        canvas.shade(shape, Palette.Cyan.withAlpha(0.55f), Palette.Cyan.withAlpha(0.2f));
    }
}

/// <summary>The line through something that is not allowed.</summary>
public sealed record SlashPainting : IPainting
{
    public void paint(SKCanvas canvas, Vector2 size)
    {
        var inset = (1 - MathF.Sqrt(0.5f)) / 2;
        using var slash = Brush.openLine(new(size.X * inset, size.Y * (1 - inset)), new(size.X * (1 - inset), size.Y * inset));
        canvas.line(slash, Colour.White, 1, 3);
    }
}
