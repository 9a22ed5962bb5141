using System.Numerics;
using Redoubt.Engine;
using SkiaSharp;

namespace Redoubt.Content;

/// <summary>
/// A sign of solid shapes on a grid of 48 units, with one full and one half tone. It is drawn in white: whoever shows it gives
/// the colour.
/// </summary>
public sealed class Icon : IPainting
{
    public const float Grid = 48;

    private const float HalfTone = 0.5f;

    private readonly Shape[] shapes;

    internal Icon(string label, Shape[] shapes) => (Label, this.shapes) = (label, shapes);

    public string Label { get; }

    /// <summary>For everything that takes sprites; the interface paints it in its own size all the same.</summary>
    public Sprite Sprite => field ??= PaintedSprite.make(Label, this, new(Grid), density: 3);

    internal enum Tone
    {
        Full,
        Half,

        /// <summary>Takes away what was drawn before.</summary>
        None,
    }

    /// <summary>A path in the notation of vector graphics files; without a line width it is filled.</summary>
    internal readonly record struct Shape(Tone Tone, string Path, float LineWidth = 0);

    public void paint(SKCanvas canvas, Vector2 size)
    {
        var scale = Math.Min(size.X, size.Y) / Grid;
        canvas.Translate((size.X - Grid * scale) / 2, (size.Y - Grid * scale) / 2);
        canvas.Scale(scale);
        foreach (var shape in shapes)
        {
            using var path = SKPath.ParseSvgPathData(shape.Path);
            using var paint = new SKPaint
            {
                IsAntialias = true,
                Color = SKColors.White.WithAlpha((byte)(shape.Tone == Tone.Half ? HalfTone * 255 : 255)),
                BlendMode = shape.Tone == Tone.None ? SKBlendMode.DstOut : SKBlendMode.SrcOver,
                IsStroke = shape.LineWidth > 0,
                StrokeWidth = shape.LineWidth,
                StrokeJoin = SKStrokeJoin.Miter,
            };
            canvas.DrawPath(path, paint);
        }
    }

    public override string ToString() => Label;
}
