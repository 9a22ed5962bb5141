using Redoubt.Engine;

namespace Redoubt;

/// <summary>Gives a part of the interface the height of a text. Its lower edge stays.</summary>
public sealed class UIElementHeightSynchroniser : BoundsChangedListener
{
    /// <summary>For what stands above the text.</summary>
    public float additionalHeight;

    protected override void onBoundsChanged(Bounds bounds)
    {
        var rectangle = getComponent<RectTransform>()!;
        rectangle.OffsetMax = rectangle.OffsetMax with { Y = rectangle.OffsetMin.Y + bounds.Size.Y + additionalHeight };
    }
}
