using Redoubt.Engine;

namespace Redoubt;

/// <summary>Lays a pulsing skin over a target, for as long as the effect isn't released or ended by its owner.</summary>
public sealed class ShieldEffect : DissolvingSkinEffect
{
    /// <summary>Seconds from one end of the range to the other.</summary>
    private const float AlphaChangeTime = 1.5f;

    private readonly Action executeFadeAction;
    private float lastTargetAlpha;

    /// <summary>How much of the skin is dissolved at the two ends of the pulse.</summary>
    public Range alphaRange;

    public ShieldEffect() => executeFadeAction = executeFade;

    public override void addNewRenderer(Renderer renderer)
    {
        base.addNewRenderer(renderer);
        // Once more, for the new renderer's material.
        if (IsApplied) DissolveAmount = DissolveAmount;
    }

    public override void endEffect()
    {
        stop();
        base.endEffect();
    }

    protected override void applyReplacementMaterial()
    {
        base.applyReplacementMaterial();
        DissolveAmount = alphaRange.Min;
        executeFade();
    }

    // The unit's own material stays as it is: others share it.
    protected override void cover(Renderer renderer, Material? original, Material replacement)
    {
        if (renderer is SpriteRenderer sprite)
        {
            sprite.Enabled = true;
            if (sprite.Alpha == 0) sprite.Alpha = 1;
        }

        replacement.takeMaskOf(renderer.SharedMaterial);
        renderer.addOverlay(replacement);
    }

    protected override void uncover(Renderer renderer, Material? original, Material replacement) =>
        renderer.removeOverlay(replacement);

    protected override void begin()
    {
        if (!Target.exists()) return;
        replaceMaterials();
        if (MaterialReplacements.IsEmpty)
        {
            logError("No materials specified - cannot apply effect");
            return;
        }

        tint(AlphaChangeTime);
    }

    private void executeFade()
    {
        lastTargetAlpha = lastTargetAlpha == alphaRange.Min ? alphaRange.Max : alphaRange.Min;
        dissolveTo(lastTargetAlpha, AlphaChangeTime, executeFadeAction);
    }
}
