using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>A highlight with a line that points at the unit from a part of the interface: the effect's own object.</summary>
public abstract class MaterialReplacementHighlightWithLineEffect : MaterialReplacementHighlightEffect
{
    private HighlightLine line = null!;

    private Vector3 TargetPosition => MaterialReplacements[0].Renderer.Bounds.Centre;

    public override void apply(SceneObject target)
    {
        SceneObject.Active = true;
        base.apply(target);
        if (MaterialReplacements.IsEmpty)
        {
            logError("No renderers specified - cannot apply");
            return;
        }

        setAlpha(1);
        drawLine(line, TargetPosition);
        line.show();
    }

    public override void onRelease()
    {
        line.stop();
        base.onRelease();
    }

    protected abstract void drawLine(HighlightLine line, Vector3 target);

    protected override void onCreated()
    {
        base.onCreated();
        line = new(this, onEffectComplete);
    }

    protected override void onEnabled()
    {
        base.onEnabled();
        line.IsVisible = true;
    }

    /// <summary>The interface moves with the view, its target doesn't.</summary>
    protected override void onAfterFrame()
    {
        if (!MaterialReplacements.IsEmpty) drawLine(line, TargetPosition);
    }

    protected override void onDisabled()
    {
        line.stop();
        line.IsVisible = false;
        base.onDisabled();
    }
}
