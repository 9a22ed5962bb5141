/*
 * Moves the origin to the middle of the ground and flattens the canvas once, so that glow, rings
 * and rays can all be drawn as if seen from straight above.
 */
using System.Numerics;
using Redoubt.Engine;
using SkiaSharp;

namespace Redoubt.Content;

/// <summary>The ground below whatever a display shows: rings and rays as flat as the battlefield.</summary>
public sealed record SensorFloorPainting : IPainting
{
    private const int Rings = 4, Rays = 12;

    /// <summary>How much a circle on the ground is flattened.</summary>
    private static readonly float slope = MathF.Sin(BattleGround.Tilt * MathF.PI / 180);

    public float Margin => 0;

    public void paint(SKCanvas canvas, Vector2 size)
    {
        // Height is divided by the slope because the canvas is flattened later. Where height is
        // the limit, the ground reaches 0.46 of it below a middle at 0.54, just to the lower edge.
        var radius = MathF.Min(size.X, size.Y / slope) * 0.46f;
        canvas.Translate(size.X / 2, size.Y * 0.54f);
        canvas.Scale(1, slope);
        using (var glow = SKShader.CreateRadialGradient(default, radius, [Palette.Cyan.skia(0.2f), Palette.Cyan.skia(0)], SKShaderTileMode.Clamp))
        using (var paint = new SKPaint { Shader = glow, IsAntialias = true })
            canvas.DrawCircle(0, 0, radius, paint);
        // Strength falls outward from 0.25 to 0.1.
        for (var ring = 1; ring <= Rings; ring++)
            using (var circle = Brush.circle(0, 0, radius * ring / Rings)) canvas.line(circle, Palette.Cyan, 0.3f - 0.05f * ring, 1.5f);
        for (var ray = 0; ray < Rays; ray++)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * ray / Rays);
            // Rays start at the innermost ring, which keeps the middle free.
            using var line = Brush.openLine(new(cos * radius / Rings, sin * radius / Rings), new(cos * radius, sin * radius));
            canvas.line(line, Palette.Cyan, 0.1f, 1.5f);
        }
    }
}
