using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Gathers a charge that everybody can see, then throws it. Until it leaves, the shot can be called off.</summary>
public sealed class BrainBossWeapon : AnimationDrivenWeapon<BrainBossAttackingState>
{
    /// <summary>Seconds from the first light to the shot.</summary>
    public float audioFireStartDelaySeconds = 1;

    /// <summary>In front of the weapon.</summary>
    public float muzzleDistance = 1.5f;

    /// <summary>World units a second.</summary>
    public float shotSpeed = 20;

    public TemplateDesc<EnergyCharge>? energyChargeTemplate;

    /// <summary>Flies to the target.</summary>
    public Template? energyShotTemplate;

    public TemplateDesc<ImpactEffect>? hitTemplate;

    private Routine? currentShootingSequence;
    private EnergyCharge? chargeInstance;
    private bool isCharged;

    public override DamageType DamageType => DamageType.Continuous;

    private Vector3 Muzzle => Position + FiringUnit!.Forward * muzzleDistance;

    public override DeathEffectBundle? getDeathEffectBundleInstance(Vector3 position, AttackableTarget target) =>
        target.IsBlockingObstacle ? null : base.getDeathEffectBundleInstance(position, target);

    public override void onAttackSequenceStart(AttackableTarget? target, Vector3 attackPosition)
    {
        base.onAttackSequenceStart(target, attackPosition);
        tryAbortShooting();
        playFireStartAudioClip();
        playFireAudioClip(loopClip: false, audioFireStartDelaySeconds);
        currentShootingSequence = startRoutine(shoot(new(target!)));
    }

    /// <summary>False when there is nothing to call off: the shot is under way, or has hit.</summary>
    public bool tryAbortShooting()
    {
        if (isCharged || currentShootingSequence is null) return false;
        currentShootingSequence.stop();
        currentShootingSequence = null;
        releaseCharge();
        stopFireStartAudioClip();
        stopFireAudioClip();
        return true;
    }

    /// <summary>A shot that has left still hits.</summary>
    public override void onAttackSequenceEnd()
    {
        base.onAttackSequenceEnd();
        tryAbortShooting();
    }

    public override void onFiringUnitRelease()
    {
        base.onFiringUnitRelease();
        currentShootingSequence?.stop();
        currentShootingSequence = null;
        isCharged = false;
        releaseCharge();
    }

    private IEnumerator<Wait?> shoot(AttackableTargetDesc target)
    {
        isCharged = false;
        chargeInstance = energyChargeTemplate is { } charge ? ResourceManager.loadInstance(charge, Muzzle) : null;
        chargeInstance?.apply(target.AttackableTarget, audioFireStartDelaySeconds);
        yield return Yielders.getWaitScaled(audioFireStartDelaySeconds);
        releaseCharge();
        isCharged = true;
        var (from, to) = (Muzzle, target.AttackableTarget.AttackPosition);
        var flightTime = Vector3.Distance(from, to) / shotSpeed;
        if (energyShotTemplate is { } template)
        {
            var shot = ResourceManager.loadInstance(template, from);
            shot.Transform.moveTo(to, flightTime);
            ResourceManager.release(shot, flightTime);
        }

        yield return Yielders.getWaitScaled(flightTime);
        isCharged = false;
        currentShootingSequence = null;
        hit(target, to);
    }

    /// <summary>Not one that has taken the target's place meanwhile.</summary>
    private void hit(AttackableTargetDesc desc, Vector3 place)
    {
        if (hitTemplate is { } template && ResourceManager.loadInstance(template, place) is { } impact)
        {
            impact.onImpact();
            ResourceManager.release(impact.SceneObject, impact.Duration);
        }

        if (desc.HasGenerationChanged || !desc.AttackableTarget.CanBeAttacked) return;
        var target = desc.AttackableTarget;
        var damage = target.CanBeSuppressed ? target.Health : getDamageToApply(target);
        target.applyDamage(damage, this, applyCreditsIfKilled: false, doShowHealthBar: false);
    }

    private void releaseCharge()
    {
        if (chargeInstance is not { } charge) return;
        chargeInstance = null;
        ResourceManager.release(charge.SceneObject);
    }
}
