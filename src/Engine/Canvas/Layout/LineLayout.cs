/*
 * Lines children up along one axis, with Spacing between them, and aligns or stretches them across
 * it. The base class passes in the children and the inner room, and hands the size from measure
 * back to arrange, which steps a start point along the line. The two sealed classes differ only in
 * IsVertical.
 */
using System.Numerics;

namespace Redoubt.Engine;

/// <summary>Children one after the other.</summary>
public abstract class LineLayout : LayoutGroup
{
    /// <summary>Children become as wide as a column or as high as a row.</summary>
    public bool Stretches { get; set; }

    protected abstract bool IsVertical { get; }

    protected override Vector2 measure(List<RectTransform> children, Vector2 room)
    {
        var size = Vector2.Zero;
        foreach (var child in children)
        {
            if (IsVertical) size = new(Math.Max(size.X, child.Width), size.Y + child.Height);
            else size = new(size.X + child.Width, Math.Max(size.Y, child.Height));
        }

        // Gaps lie only between children: three of height 20 with a Spacing.Y of 5 need 60 + 10 =
        // 70.
        if (children.Count > 1) size += Spacing * (IsVertical ? Vector2.UnitY : Vector2.UnitX) * (children.Count - 1);
        if (!Stretches) return size;
        // A group that fits itself across the line takes the largest child there, not the room,
        // which comes from its own present size.
        return IsVertical && !FitsWidth ? size with { X = room.X } : !IsVertical && !FitsHeight ? size with { Y = room.Y } : size;
    }

    protected override void arrange(List<RectTransform> children, Vector2 start, Vector2 size)
    {
        foreach (var child in children)
        {
            var childSize = child.Size;
            if (Stretches) childSize = IsVertical ? childSize with { X = size.X } : childSize with { Y = size.Y };
            // Only the part across the line is used. In a row 50 high, a child of 30 with
            // Alignment.Y 0 goes down by 20.
            var spare = size - childSize;
            if (IsVertical)
            {
                child.fromTopLeft(start.X + MathF.Round(spare.X * Alignment.X), start.Y, childSize.X, childSize.Y);
                start.Y += childSize.Y + Spacing.Y;
            }
            else
            {
                child.fromTopLeft(start.X, start.Y + MathF.Round(spare.Y * (1 - Alignment.Y)), childSize.X, childSize.Y);
                start.X += childSize.X + Spacing.X;
            }
        }
    }
}

public sealed class HorizontalLayout : LineLayout
{
    protected override bool IsVertical => false;
}

public sealed class VerticalLayout : LineLayout
{
    protected override bool IsVertical => true;
}
