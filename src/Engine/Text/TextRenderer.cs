using System.Numerics;
using System.Runtime.CompilerServices;

namespace Redoubt.Engine;

/// <summary>Text that stands in the world, about its object's position. The font size counts in units of the world.</summary>
public sealed class TextRenderer : Renderer
{
    private static readonly FlatPainter painter = new();

    private readonly TextBlock block = new() { Align = TextAlign.Centre };
    private RasterScale rasterScale;

    public Colour Colour { get; set; } = Colour.White;

    public string Text
    {
        get => block.Text;
        set => block.Text = value;
    }

    public TextStyle Style
    {
        get => block.Style;
        set => block.Style = value;
    }

    public TextAlign Align
    {
        get => block.Align;
        set => block.Align = value;
    }

    public VerticalAlign VerticalAlign
    {
        get => block.VerticalAlign;
        set => block.VerticalAlign = value;
    }

    /// <summary>Shows only the first ones; tags don't count.</summary>
    public int VisibleCharacters
    {
        get => block.VisibleCharacters;
        set => block.VisibleCharacters = value;
    }

    /// <summary>What the text covers, in local units.</summary>
    public Rect TextBounds => block.boundsIn(default);

    public override Bounds Bounds
    {
        get
        {
            var rect = TextBounds;
            Transform.planeAxes(out var origin, out var right, out var up);
            var centre = origin + right * rect.Centre.X + up * rect.Centre.Y;
            var extents = Vector3.Abs(right) * rect.Width / 2 + Vector3.Abs(up) * rect.Height / 2;
            return new(centre - extents, centre + extents);
        }
    }

    /// <summary>For texts that change often: makes no string, and does nothing when the text is the same.</summary>
    public void set(ReadOnlySpan<char> text) => block.set(text);

    /// <summary>Takes <c>set($"{lives} / {all}")</c> without making a string.</summary>
    public void set(ref DefaultInterpolatedStringHandler text)
    {
        block.set(text.Text);
        text.Clear();
    }

    protected internal override void draw(DrawPass pass)
    {
        painter.begin(pass, stateFor(pass, SharedMaterial ?? Material.Default), 0);
        if (painter.aim(Transform, Colour.withAlpha(Colour.A * GroupAlpha))) block.draw(painter, default, ref rasterScale);
    }
}
