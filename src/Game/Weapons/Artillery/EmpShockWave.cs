using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>
/// A ring that runs out over the ground as far as its weapon reaches, and hurts and slows whom it meets. It is built one unit
/// wide on each side, and scaled for each use.
/// </summary>
public sealed class EmpShockWave : CompRefEnhancedBehaviour, IDamageInflictor
{
    private const float HideHealthBarDelay = 1;

    /// <summary>For a last physics step at full size.</summary>
    private const float TimeAtFullSize = 0.1f;

    /// <summary>Seconds until the ring is at its full size. What it has stirred up may take longer.</summary>
    public float spreadTime = 1;

    /// <summary>The part of the damage at each part of the way.</summary>
    public Curve damageFallOffWithDistance = Curve.Falling;

    public Optional<SpeedReduction> speedReduction;

    /// <summary>Over those whom it has slowed.</summary>
    public TemplateDesc<TargetSurfaceElectricalParticleEffect>? surfaceEffectTemplate;

    public Audio? audio;

    private readonly Action stopTriggeringAction;
    private ParticleSystemController particles = null!;
    private SphereCollider damageTriggerVolume = null!;
    private Tween spreading;
    private Tween end;

    public EmpShockWave() => stopTriggeringAction = stopTriggering;

    /// <summary>Whose wave it is; set it before the detonation.</summary>
    public ShockWaveLauncher? Weapon { get; set; }

    public void detonate()
    {
        Transform.LocalScale = new(Weapon!.Range.Max);
        particles.play();
        audio?.playRandom(SceneObject);
        damageTriggerVolume.Enabled = true;
        spreading = Tweens.to(damageTriggerVolume, static ring => ring.Radius, static (ring, radius) => ring.Radius = radius, 1, spreadTime)
            .boundTo(this);
        end = Tweens.after(spreadTime + TimeAtFullSize, stopTriggeringAction).boundTo(this);
        ResourceManager.Instance.release(SceneObject, particles.Duration);
    }

    public override void onRelease()
    {
        base.onRelease();
        spreading.kill();
        end.kill();
        stopTriggering();
        Weapon = null;
    }

    protected override void onCreated()
    {
        base.onCreated();
        particles = getRequiredComponent<ParticleSystemController>();
        damageTriggerVolume = getRequiredComponent<SphereCollider>();
        stopTriggering();
    }

    protected override void onTriggerEnter(Collider other)
    {
        if (IsInCacheOrIsBeingPreparedForCached || other.SceneObject.Layer != GlobalLayers.enemyUnit) return;
        if (other.getComponent<AttackableTarget>() is not { CanBeAttacked: true } target || !Weapon!.isMeantFor(target)) return;
        target.Attackers.onAttackStart(Weapon.FiringUnit!, doShowHealthBar: false);
        var part = damageFallOffWithDistance.evaluate(Vector3.Distance(Position, target.Position) / Weapon.Range.Max);
        var damage = part * Weapon.getDamageToApply(target);
        target.applyDamage(damage, applyCreditsIfKilled: true, showHealthBar: damage < target.Health);
        target.Attackers.onAttackEnd(HideHealthBarDelay);
        if (speedReduction.HasValue && target is { CanBeAttacked: true, Unit: DynamicOffensiveUnit { IsAttacking: false } unit })
            slow(unit, target);
    }

    private void slow(DynamicOffensiveUnit unit, AttackableTarget target)
    {
        var (fraction, lengthOfTime) = speedReduction.Value;
        unit.changeSpeed(fraction, lengthOfTime);
        if (surfaceEffectTemplate is not null && target.IsVisibleToCamera)
            ResourceManager.Instance.loadInstance(surfaceEffectTemplate, target.Position)?.apply(target, lengthOfTime);
    }

    private void stopTriggering() => (damageTriggerVolume.Enabled, damageTriggerVolume.Radius) = (false, 0);
}
