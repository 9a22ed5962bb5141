/*
 * Shows lightning on a unit from apply until its release to the pool. After each frame the
 * remaining time shrinks, and follow copies the unit's place, size, sorting and mask to the
 * lightning. When the time is up, or the target has changed generation or can't be attacked, the
 * object releases itself.
 */
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Lightning crawls over a unit for a time, or until it can no longer be attacked.</summary>
public sealed class ElectricalSurfaceDischarge : CompRefEnhancedBehaviour
{
    private const float FadeTime = 0.2f;

    private LightningRenderer lightning = null!;
    private MaterialGroupStencilValueController mask = null!;
    private AttackableTargetDesc target;
    private float timeLeft;

    public void apply(AttackableTarget attackableTarget, float lengthOfTimeToApply)
    {
        target = new(attackableTarget);
        timeLeft = lengthOfTimeToApply;
        // Comes last, as it reads both the target and the time left.
        follow();
    }

    public override void onRelease()
    {
        base.onRelease();
        // An empty target keeps onAfterFrame idle until the next apply.
        target = default;
    }

    protected override void onCreated()
    {
        base.onCreated();
        lightning = getRequiredComponent<LightningRenderer>();
        mask = SceneObject.getOrCreateComponent<MaterialGroupStencilValueController>();
    }

    /// <summary>When the unit has moved.</summary>
    protected override void onAfterFrame()
    {
        if (IsInCacheOrIsBeingPreparedForCached || target.AttackableTarget is null) return;
        timeLeft -= TimeManager.DeltaTime;
        if (timeLeft > 0 && target is { HasGenerationChanged: false, AttackableTarget.CanBeAttacked: true }) follow();
        else ResourceManager.Instance.release(SceneObject);
    }

    private void follow()
    {
        var unit = target.AttackableTarget.Unit!;
        lightning.Start = unit.getPlaceOfCover();
        lightning.Body = unit.getSelectionReticleSize();
        // Full strength until the last 0.2 seconds, then it falls evenly: with 0.1 seconds left it
        // is 0.5.
        lightning.Strength = MathF.Min(1, timeLeft / FadeTime);
        (lightning.SortingLayerId, lightning.SortingOrder) = (unit.RenderingSortingLayerId, unit.RenderingSortingOrder);
        mask.hideLike(unit.getComponent<MaterialGroupStencilValueController>());
    }
}
