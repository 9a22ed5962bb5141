using System.Numerics;

namespace Redoubt.Engine;

/// <summary>Places the rectangles of its active children once a frame, in their own sizes and in their order.</summary>
public abstract class LayoutGroup : Component, ILayout
{
    private readonly List<RectTransform> rectangles = [];

    /// <summary>Left, bottom, right, top.</summary>
    public Vector4 Padding { get; set; }

    public Vector2 Spacing { get; set; }

    /// <summary>Where the children go when there is room left: (0, 1) is the upper left corner.</summary>
    public Vector2 Alignment { get; set; } = new(0, 1);

    /// <summary>Its own rectangle gets the size of what it holds.</summary>
    public bool FitsWidth { get; set; }

    public bool FitsHeight { get; set; }

    public RectTransform Rectangle => SceneObject.Rectangle ?? SceneObject.add<RectTransform>();

    /// <summary>Runs by itself once a frame; call it when the places are needed at once.</summary>
    public void layOut()
    {
        rectangles.Clear();
        var children = SceneObject.ChildList;
        for (var i = 0; i < children.Count; i++)
            if (children[i].Active && children[i].Rectangle is { } rectangle) rectangles.Add(rectangle);

        var padding = new Vector2(Padding.X + Padding.Z, Padding.Y + Padding.W);
        var needed = measure(rectangles, Rectangle.Size - padding);
        var size = needed + padding;
        Rectangle.Size = new(FitsWidth ? size.X : Rectangle.Width, FitsHeight ? size.Y : Rectangle.Height);
        var room = Rectangle.Size - size;
        // Whole units, so that text and edges stay sharp.
        var start = new Vector2(Padding.X + MathF.Round(room.X * Alignment.X), Padding.W + MathF.Round(room.Y * (1 - Alignment.Y)));
        arrange(rectangles, start, needed);
    }

    protected internal override void onEnabled() => Layouts.add(this);

    protected internal override void onDisabled() => Layouts.remove(this);

    /// <summary>The size of all children together.</summary>
    protected abstract Vector2 measure(List<RectTransform> children, Vector2 room);

    /// <param name="start">From the upper left corner, right and down.</param>
    /// <param name="size">What <see cref="measure"/> gave.</param>
    protected abstract void arrange(List<RectTransform> children, Vector2 start, Vector2 size);
}
