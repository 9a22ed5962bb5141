/*
 * Lays a copy of effectMaterial over the target's Unit through applySecondaryMaterial, with an
 * optional colour change on that copy. When effectTimePeriod is set, onPeriodOver takes it off and
 * reports completion; release and disabling take it off through remove without calling
 * onEffectComplete here.
 */
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Draws a unit once more over itself with another material.</summary>
public sealed class SecondaryMaterialUnitReplacementEffect : Effect
{
    private readonly Action onPeriodOverAction;
    private Material? effectMaterialInstance;
    private Unit? unit;
    private Tween period;
    private Tween colourChange;

    public Material? effectMaterial;

    /// <summary>Seconds; without it the effect lasts until it is released.</summary>
    public float? effectTimePeriod;

    public ColourChanger? optionalColourChange;

    public SecondaryMaterialUnitReplacementEffect() => onPeriodOverAction = onPeriodOver;

    public override void apply(SceneObject target)
    {
        remove();
        unit = target.getRequiredComponent<Unit>();
        if (unit is null)
        {
            onEffectComplete();
            return;
        }

        // Made once and used again for later targets, so a change of effectMaterial after the
        // first apply has no effect; the mask is taken anew each time.
        effectMaterialInstance ??= new Material(effectMaterial!);
        effectMaterialInstance.takeMaskOf(unit.SceneObject.getComponentInChildren<Renderer>(includeInactive: true)?.SharedMaterial);
        unit.applySecondaryMaterial(effectMaterialInstance);
        if (optionalColourChange is not null)
            colourChange = optionalColourChange.apply(effectMaterialInstance, null).boundTo(this);
        if (effectTimePeriod is { } seconds) period = Tweens.after(seconds, onPeriodOverAction).boundTo(this);
    }

    public override void onRelease()
    {
        base.onRelease();
        remove();
    }

    protected override void onDisabled()
    {
        base.onDisabled();
        remove();
    }

    private void onPeriodOver()
    {
        remove();
        onEffectComplete();
    }

    /// <summary>
    /// Can run repeatedly: unit is null after the first pass, so the material is taken off once per
    /// apply.
    /// </summary>
    private void remove()
    {
        period.kill();
        colourChange.kill();
        if (unit.exists()) unit.removeSecondaryMaterial(effectMaterialInstance!);
        unit = null;
    }
}
