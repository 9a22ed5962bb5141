using System.Numerics;
using Redoubt.Engine;
using SkiaSharp;

namespace Redoubt.Content;

/// <summary>A plain surface with cut corners and an outline: rows of lists, tags, flat buttons, panels over a picture.</summary>
/// <param name="Shadow">0 for none, 1 for a panel that floats.</param>
public sealed record PanelPainting(Cuts Cuts, Colour Top, Colour Bottom, Colour Outline, float LineWidth = 1,
    float Shadow = 0) : IPainting
{
    public float Margin => Shadow > 0 ? 24 : 2;

    /// <summary>Over a planet or the battlefield.</summary>
    public static PanelPainting translucent(float cut) =>
        new(new(cut), Colour.parse("#1B242B").withAlpha(0.9f), Colour.parse("#10161B").withAlpha(0.93f),
            Colour.parse("#6F7F8C").withAlpha(0.7f), 1.4f, 1);

    /// <summary>One entry of a list.</summary>
    public static PanelPainting row(float cut) =>
        new(new(0, 0, cut, 0), Palette.Glass.withAlpha(0.85f), Palette.Glass.withAlpha(0.85f), Palette.Rim.withAlpha(0.6f));

    public static PanelPainting selected(Cuts cuts) =>
        new(cuts, Colour.parse("#5A4520"), Colour.parse("#2F2617"), Palette.Amber, 2.2f);

    /// <summary>Shows what would come.</summary>
    public static PanelPainting preview(Cuts cuts) => new(cuts, Colour.parse("#1D4350"), Colour.parse("#12303A"), Palette.Cyan, 1.6f);

    public void paint(SKCanvas canvas, Vector2 size)
    {
        using var shape = Brush.cutRectangle(Brush.rectangle(size), Cuts);
        if (Shadow > 0) canvas.blur(shape, Palette.Ink, 0.55f * Shadow, 9, new(2, 5));
        canvas.shade(shape, Top, Bottom);
        if (Outline.A <= 0) return;
        using var edge = Brush.cutRectangle(Brush.rectangle(size, LineWidth / 2), Cuts.shrunkBy(LineWidth / 2));
        canvas.line(edge, Outline, 1, LineWidth);
    }
}
