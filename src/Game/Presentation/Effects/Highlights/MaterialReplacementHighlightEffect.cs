using Redoubt.Engine;

namespace Redoubt;

/// <summary>Makes a unit stand out by a colour over its sprites and an outline around them, until it is released or switched off.</summary>
public class MaterialReplacementHighlightEffect : MaterialReplacementEffect<MaterialReplacementHighlightEffectController>, IFadeable
{
    private static readonly int overLayColorID = ShaderProperty.idOf("_OverLayColor");
    private static readonly int outlineColorID = ShaderProperty.idOf("_OutlineColor");
    private static readonly int outlineSizeID = ShaderProperty.idOf("_OutlineSize");

    /// <summary>Where the unit has no <see cref="MaterialReplacementHighlightEffectController"/> that knows better.</summary>
    public float defaultOutlineWidth = 0.1f;

    private float alphaFraction = 1;

    // Parts of a unit have outlines of their own.
    public MaterialReplacementHighlightEffect() => createCopyOfSourceMaterialPerRenderer = true;

    private static InGameUIManager? Manager => InGameUIManager.IfPresent;

    public float getAlpha() => alphaFraction;

    /// <summary>Fades colour and outline together; 1 shows them as they were made.</summary>
    public void setAlpha(float alpha)
    {
        if (MaterialReplacements.IsEmpty)
        {
            logError("Cannot apply - not yet initialised");
            return;
        }

        alphaFraction = alpha;
        if (IsApplied) writeValues();
        else applyReplacementMaterial();
    }

    /// <summary>For a moment in which nothing must stand out, such as a picture of the battle.</summary>
    public void pauseEffect() => base.endEffect();

    public void resumeEffect() => applyReplacementMaterial();

    public override void endEffect()
    {
        base.endEffect();
        // Also when it ends while it is paused: it must not come back then.
        Manager?.deregisterActiveHighlightEffects(this);
    }

    protected override void applyReplacementMaterial()
    {
        base.applyReplacementMaterial();
        writeValues();
        Manager?.registerActiveHighlightEffects(this);
    }

    private void writeValues()
    {
        var fraction = Math.Clamp(alphaFraction, 0, 1);
        var (overlay, outline) = (sourceMaterial!.getColour(overLayColorID), sourceMaterial.getColour(outlineColorID));
        foreach (var (renderer, _, highlight) in MaterialReplacements)
        {
            highlight!.setColour(overLayColorID, overlay.withAlpha(overlay.A * fraction));
            highlight.setColour(outlineColorID, outline.withAlpha(outline.A * fraction));
            highlight.setFloat(outlineSizeID, EffectController?.getOutlineWidth(renderer, defaultOutlineWidth) ?? defaultOutlineWidth);
        }
    }
}
