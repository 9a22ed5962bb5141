/*
 * Paints the button, then its icon in the state's colour through a layer, for places that need a
 * single painting instead of a RoundButton with its parts.
 */
using System.Numerics;
using Redoubt.Engine;
using SkiaSharp;

namespace Redoubt.Content;

/// <summary>A round button with its icon, all in one picture.</summary>
public sealed record RoundIconPainting(Icon Icon, RoundButtonState State = RoundButtonState.Normal) : IPainting
{
    private const float IconSize = 0.51f;

    private readonly RoundButtonPainting button = new(State);

    public float Margin => button.Margin;

    public void paint(SKCanvas canvas, Vector2 size)
    {
        // Keeps clips and moves made by the button's painting from reaching the icon.
        canvas.Save();
        button.paint(canvas, size);
        canvas.Restore();
        var iconSize = size * IconSize;
        // Multiplies, so white parts of the icon take the state's colour and darker ones stay
        // darker.
        using var colour = SKColorFilter.CreateBlendMode(RoundButtonLook.of(State).Icon.skia(), SKBlendMode.Modulate);
        using var paint = new SKPaint { ColorFilter = colour };
        canvas.SaveLayer(paint);
        canvas.Translate((size.X - iconSize.X) / 2, (size.Y - iconSize.Y) / 2);
        Icon.paint(canvas, iconSize);
        canvas.Restore();
    }
}
