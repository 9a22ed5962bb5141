/*
 * Paints concentric circles from the largest to the smallest, each covering the middle of the one
 * before, so the order of the calls makes the rings. RoundButtonLook gives the face and rim
 * colours for the state; the bezel has its own, duller when disabled.
 */
using System.Numerics;
using Redoubt.Engine;
using SkiaSharp;

namespace Redoubt.Content;

/// <summary>Bezel and face of a round button, without its icon.</summary>
public sealed record RoundButtonPainting(RoundButtonState State) : IPainting
{
    public float Margin => 18;

    /// <summary>
    /// At least 4: a radius of 50 gives 6.5, one of 20 gives 4 instead of 2.6. Whatever must line
    /// up with the face takes its radius from here.
    /// </summary>
    public static float bezelOf(float radius) => Math.Max(4, radius * 0.13f);

    public void paint(SKCanvas canvas, Vector2 size)
    {
        var look = RoundButtonLook.of(State);
        var isDisabled = State == RoundButtonState.Disabled;
        // With a radius of 50 the outline reaches 51.5, the bezel 50, the dark gap 45 and the face
        // 43.5.
        float x = size.X / 2, y = size.Y / 2, radius = Math.Min(x, y), inner = radius - bezelOf(radius);
        using var outline = Brush.circle(x, y, radius + 1.5f);
        using var bezel = Brush.circle(x, y, radius);
        using var gap = Brush.circle(x, y, inner + 1.5f);
        using var face = Brush.circle(x, y, inner);
        canvas.blur(outline, Palette.Ink, isDisabled ? 0.4f : 0.7f, radius * 0.16f, new(1.5f, radius * 0.12f));
        if (look.Rim.A > 0) canvas.blur(outline, State == RoundButtonState.Confirmed ? Palette.Amber : look.Rim, 0.55f, radius * 0.2f);
        canvas.fill(outline, Palette.Ink);
        SKPoint from = new(x - radius * 0.6f, y - radius), to = new(x + radius * 0.6f, y + radius);
        if (isDisabled) canvas.shade(bezel, from, to, Colour.parse("#3A444D"), Colour.parse("#20272D"));
        else canvas.shade(bezel, from, to, Colour.parse("#94A2AE"), Palette.Rim, Colour.parse("#262E36"));
        canvas.fill(gap, Palette.Ink);
        canvas.shade(face, look.Top, look.Bottom);
        drawHighlight(canvas, x, y, inner, isDisabled ? 0.03f : 0.13f);
        if (look.Rim.A <= 0) return;
        using var rim = Brush.circle(x, y, inner + 0.5f);
        canvas.line(rim, look.Rim, 1, 2);
    }

    /// <summary>
    /// The oval is wider than the face, so the clip shapes its sides; its lower end, 0.15 of the
    /// radius above the middle, lies where the gradient has already faded to 0.02.
    /// </summary>
    private static void drawHighlight(SKCanvas canvas, float x, float y, float radius, float strength)
    {
        using var inside = Brush.circle(x, y, radius - 1);
        canvas.Save();
        canvas.ClipPath(inside, antialias: true);
        using var light = SKShader.CreateLinearGradient(new(0, y - radius), new(0, y - radius * 0.2f),
            [Colour.White.skia(strength), Colour.White.skia(0.02f)], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { IsAntialias = true, Shader = light };
        canvas.DrawOval(x, y - radius * 0.75f, radius * 1.1f, radius * 0.6f, paint);
        canvas.Restore();
    }
}
