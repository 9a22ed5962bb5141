using System.Numerics;
using Redoubt.Engine;
using SkiaSharp;

namespace Redoubt.Content;

/// <summary>The lit glass of an ability's button, with its icon. White: the state of the charge gives the colour.</summary>
public sealed record ChargedAbilityPainting(Icon Icon) : IPainting
{
    private const float IconSize = 0.51f;

    public void paint(SKCanvas canvas, Vector2 size)
    {
        var middle = size / 2;
        var radius = Math.Min(middle.X, middle.Y);
        var inner = radius - RoundButtonPainting.bezelOf(radius);
        using var face = Brush.circle(middle.X, middle.Y, inner);
        canvas.shade(face, Colour.White.withAlpha(0.34f), Colour.White.withAlpha(0.1f));
        canvas.line(face, Colour.White, 1, 2.5f);
        var iconSize = size * IconSize;
        // Gaps in the icon show the glass.
        canvas.SaveLayer();
        canvas.Translate((size.X - iconSize.X) / 2, (size.Y - iconSize.Y) / 2);
        Icon.paint(canvas, iconSize);
        canvas.Restore();
    }
}

/// <summary>White light around a round button.</summary>
public sealed record HaloPainting : IPainting
{
    public float Margin => 24;

    public void paint(SKCanvas canvas, Vector2 size)
    {
        var middle = size / 2;
        var radius = Math.Min(middle.X, middle.Y);
        using var button = Brush.circle(middle.X, middle.Y, radius);
        using var face = Brush.circle(middle.X, middle.Y, radius - RoundButtonPainting.bezelOf(radius));
        canvas.ClipPath(face, SKClipOperation.Difference, antialias: true);
        canvas.blur(button, Colour.White, 0.5f, radius * 0.2f);
    }
}
