using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>A highlighted unit with its name: the line runs below the text and on to the unit.</summary>
public sealed class MaterialReplacementHighlightWithTextLabelEffect : MaterialReplacementHighlightWithLineEffect
{
    public TextLabel text = null!;

    private HighlightLabel label = null!;

    public override void apply(SceneObject target)
    {
        label.name(target);
        base.apply(target);
    }

    public override void onRelease()
    {
        base.onRelease();
        label.reset();
    }

    protected override void onCreated()
    {
        base.onCreated();
        label = new(text);
    }

    protected override void drawLine(HighlightLine line, Vector3 target)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        label.Rectangle.getWorldCorners(corners);
        line.draw(corners[0], corners[3], target);
    }
}
