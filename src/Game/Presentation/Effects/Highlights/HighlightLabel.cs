using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>The text that names what a highlight shows.</summary>
public sealed class HighlightLabel
{
    private readonly TextLabel text;
    private readonly string originalText;
    private readonly Colour originalTextColor;

    public HighlightLabel(TextLabel text) => (this.text, originalText, originalTextColor) = (text, text.Text, text.Colour);

    public RectTransform Rectangle => text.Rectangle;

    /// <summary>A unit's own label comes first, its name last.</summary>
    public void name(SceneObject target)
    {
        if (target.getComponent<Label>() is { } label) text.Text = label.Value;
        else if (originalText.Length == 0) text.Text = target.Name;
    }

    /// <summary>As it was made, for the next unit.</summary>
    public void reset() => (text.Text, text.Colour) = (originalText, originalTextColor);

    /// <summary>Along the upper or lower edge, whichever is nearer to the target, to the nearer corner and on to the target.</summary>
    public void underline(HighlightLine line, Vector3 target)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        Rectangle.getWorldCorners(corners);
        var (lowerLeft, upperLeft, upperRight, lowerRight) = (corners[0], corners[1], corners[2], corners[3]);
        var isLeft = isNearer(lowerLeft, lowerRight);
        var (left, right) = isNearer(upperLeft, lowerLeft) ? (upperLeft, upperRight) : (lowerLeft, lowerRight);
        if (isLeft) line.draw(right, left, target);
        else line.draw(left, right, target);

        bool isNearer(Vector3 corner, Vector3 other) =>
            Vector3.DistanceSquared(target, corner) <= Vector3.DistanceSquared(target, other);
    }
}
