using System.Numerics;
using Redoubt.Engine;
using SkiaSharp;

namespace Redoubt.Content;

/// <summary>Darkness that rises from the lower edge, so that text over a picture can be read.</summary>
public sealed record ShadePainting : IPainting
{
    public float Margin => 0;

    public void paint(SKCanvas canvas, Vector2 size)
    {
        using var shade = SKShader.CreateLinearGradient(new(0, 0), new(0, size.Y),
            [Palette.Ink.skia(0), Palette.Ink.skia(0.8f), Palette.Ink.skia(0.96f)], [0, 0.5f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shade };
        canvas.DrawRect(0, 0, size.X, size.Y, paint);
    }
}
