/*
 * Shows a text block in the plane of the object's transform. The block keeps the text and style;
 * Bounds turns its local rectangle into a world box, while draw readies a painter that all
 * instances share, aims it at the transform and lets the block paint through it.
 */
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

    /// <summary>What the text covers, in local units.</summary>
    public Rect TextBounds => block.boundsIn(default);

    public override Bounds Bounds
    {
        get
        {
            var rect = TextBounds;
            Transform.planeAxes(out var origin, out var right, out var up);
            var centre = origin + right * rect.Centre.X + up * rect.Centre.Y;
            // Absolute axes keep a turned text enclosed: 4 wide and 2 high, turned 90 degrees
            // about Z at scale 1, it gives extents (1, 2, 0).
            var extents = Vector3.Abs(right) * rect.Width / 2 + Vector3.Abs(up) * rect.Height / 2;
            return new(centre - extents, centre + extents);
        }
    }

    protected internal override void draw(DrawPass pass)
    {
        painter.begin(pass, stateFor(pass, SharedMaterial ?? Material.Default), 0);
        if (painter.aim(Transform, Colour.withAlpha(Colour.A * GroupAlpha))) block.draw(painter, default, ref rasterScale);
    }
}
