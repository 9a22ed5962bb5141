using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>A button points at what it is for. The line starts at the edge that faces the unit.</summary>
public sealed class MaterialReplacementHighlightWithButtonEffect : MaterialReplacementHighlightWithLineEffect
{
    /// <summary>Where along the edge, from 0 to 1.</summary>
    private const float AttachFraction = 0.5f;

    private RectTransform button = null!;

    protected override void onCreated()
    {
        base.onCreated();
        button = getRequiredComponent<RectTransform>();
    }

    protected override void drawLine(HighlightLine line, Vector3 target)
    {
        var (first, second) = button.getWorldPositionOfTwoClosestCorners(target);
        line.draw(Vector3.Lerp(first, second, AttachFraction), target);
    }
}
