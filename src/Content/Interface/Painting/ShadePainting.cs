using System.Numerics;
using Redoubt.Engine;
using SkiaSharp;

namespace Redoubt.Content;

/// <summary>Darkness that rises from the lower edge, or comes from the left one, so that text over a picture can be read.</summary>
public sealed record ShadePainting(bool IsFromLeft = false) : IPainting
{
    public float Margin => 0;

    public void paint(SKCanvas canvas, Vector2 size)
    {
        using var shade = SKShader.CreateLinearGradient(IsFromLeft ? new(size.X, 0) : default, IsFromLeft ? default : new(0, size.Y),
            [Palette.Ink.skia(0), Palette.Ink.skia(0.8f), Palette.Ink.skia(0.96f)], [0, 0.5f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shade };
        canvas.DrawRect(0, 0, size.X, size.Y, paint);
    }
}
