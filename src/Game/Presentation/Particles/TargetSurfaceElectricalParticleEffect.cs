using Redoubt.Engine;

namespace Redoubt;

/// <summary>Sparks all over a unit, as large as it is, for a time or until it can no longer be attacked.</summary>
public sealed class TargetSurfaceElectricalParticleEffect : ParticleEffect
{
    /// <summary>Of the unit for which the particles are made.</summary>
    private const float AuthoredWidth = 0.72f;

    private AttackableTargetDesc target;

    public void apply(AttackableTarget attackableTarget, float effectLengthOfTime)
    {
        target = new(attackableTarget);
        LocalScale = new(attackableTarget.Unit!.getSelectionReticleSize().X / AuthoredWidth);
        follow();
        apply(attackableTarget.SceneObject, effectLengthOfTime);
    }

    public override void onRelease()
    {
        base.onRelease();
        target = default;
    }

    /// <summary>When the unit has moved.</summary>
    protected override void onAfterFrame()
    {
        if (IsInCacheOrIsBeingPreparedForCached || target.AttackableTarget is null) return;
        if (target is { HasGenerationChanged: false, AttackableTarget.CanBeAttacked: true }) follow();
        else ResourceManager.Instance.release(SceneObject);
    }

    private void follow()
    {
        var unit = target.AttackableTarget.Unit!;
        Position = unit.getPlaceOfCover();
        (Particles.RenderLayerId, Particles.RenderOrderInLayer) = (unit.RenderingSortingLayerId, unit.RenderingSortingOrder);
        Particles.hideLike(unit.getComponent<MaterialGroupStencilValueController>());
    }
}
