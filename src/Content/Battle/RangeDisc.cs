/*
 * Paints one disc with a glow, rings and degree marks, and lays it flat on the ground beneath a
 * platform. The picture is shared; addTo gives each platform its own child and returns the
 * renderer switched off, so the caller has to enable it and to size it for the tower.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using Redoubt.Engine;
using SkiaSharp;

namespace Redoubt.Content;

/// <summary>A disc on the ground that shows how far a tower reaches.</summary>
internal static class RangeDisc
{
    private const int DiscPixels = 1024;
    /// <summary>
    /// The 6 pixels left at the edge hold the outer half of the rim's stroke, 2.5, and its smoothed
    /// border.
    /// </summary>
    private const float DiscRadius = DiscPixels / 2f - 6;

    /// <summary>Above the stains on the ground, below platforms, shadows and units.</summary>
    private const int DiscOrder = -8;

    private static readonly Sprite disc = new(new Picture("Range disc", DiscPixels, DiscPixels, paintDisc), DiscRadius);

    public static SpriteRenderer addTo(SceneObject platform)
    {
        var ground = platform.addChild("Range");
        // The right-hand turn applies first: a quarter turn about X lays the upright picture flat,
        // then the ground's rotation tilts it.
        ground.Transform.LocalRotation = BattleGround.Rotation * Quaternion.CreateFromAxisAngle(Vector3.UnitX, MathF.PI / 2);
        return ground.add<SpriteRenderer>(renderer =>
        {
            renderer.Sprite = disc;
            renderer.SortingLayerId = GlobalSortingsLayers.behindDefault;
            renderer.SortingOrder = DiscOrder;
            renderer.Enabled = false;
        });
    }

    private static byte[] paintDisc()
    {
        var format = new SKImageInfo(DiscPixels, DiscPixels, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var surface = SKSurface.Create(format);
        var canvas = surface.Canvas;
        canvas.Translate(DiscPixels / 2f, DiscPixels / 2f);
        using var paint = new SKPaint { IsAntialias = true };
        var cyan = new SKColor(0x5F, 0xD4, 0xE8);
        using (var glow = SKShader.CreateRadialGradient(default, DiscRadius,
            [cyan.WithAlpha(13), cyan.WithAlpha(26), cyan.WithAlpha(66)], [0, 0.6f, 1], SKShaderTileMode.Clamp))
        {
            paint.Shader = glow;
            canvas.DrawCircle(0, 0, DiscRadius, paint);
            // A shader takes precedence over the paint's colour, so the rings and marks below
            // would otherwise be drawn in the glow's gradient.
            paint.Shader = null;
        }

        paint.Style = SKPaintStyle.Stroke;
        (paint.Color, paint.StrokeWidth) = (cyan.WithAlpha(60), 2);
        canvas.DrawCircle(0, 0, DiscRadius / 3, paint);
        canvas.DrawCircle(0, 0, DiscRadius * 2 / 3, paint);
        (paint.Color, paint.StrokeWidth) = (cyan.WithAlpha(150), 2.5f);
        // Draws each mark at the top and turns the canvas instead: 72 marks, 5 degrees apart,
        // every sixth one twice as long. After the full circle the canvas stands as before.
        for (var angle = 0; angle < 360; angle += 5)
        {
            canvas.DrawLine(0, -DiscRadius, 0, -DiscRadius + (angle % 30 == 0 ? 20 : 10), paint);
            canvas.RotateDegrees(5);
        }

        (paint.Color, paint.StrokeWidth) = (new SKColor(0xC9, 0xF4, 0xFC, 230), 5);
        // Comes last, to cover the outer ends of the marks.
        canvas.DrawCircle(0, 0, DiscRadius, paint);
        var pixels = new byte[format.BytesSize];
        // The pointer belongs to the surface, which is disposed on return, so the pixels are
        // copied out first.
        Marshal.Copy(surface.PeekPixels().GetPixels(), pixels, 0, pixels.Length);
        return pixels;
    }
}
