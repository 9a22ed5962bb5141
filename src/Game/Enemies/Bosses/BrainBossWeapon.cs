/*
 * Fires in two timed steps: onAttackSequenceStart shows a charge and starts the charging tween,
 * whose end calls launch; launch sends the visible shot off and starts the flying tween, whose end
 * calls hit. Damage comes from that second tween, not from the visible shot. Calling off works
 * during the first step; the release of the firing unit stops both.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Gathers a charge that everybody can see, then throws it. Until it leaves, the shot can be called off.</summary>
public sealed class BrainBossWeapon : AnimationDrivenWeapon
{
    /// <summary>Seconds from the first light to the shot.</summary>
    private const float AudioFireStartDelaySeconds = 1;

    /// <summary>World units a second.</summary>
    private const float ShotSpeed = 20;

    /// <summary>In front of the weapon.</summary>
    public float muzzleDistance = 1.5f;

    public TemplateDesc<EnergyCharge>? energyChargeTemplate;

    /// <summary>Flies to the target.</summary>
    public Template? energyShotTemplate;

    public TemplateDesc<ImpactEffect>? hitTemplate;

    // No routine, since each costs garbage.
    private readonly Action launchAction;
    private readonly Action hitAction;
    private Tween charging;
    private Tween flying;
    /// <summary>
    /// The target of the charge, copied to shotAt at launch. A new charge can so begin for another
    /// target without changing whom the flying shot hits.
    /// </summary>
    private AttackableTargetDesc chargedFor;
    private AttackableTargetDesc shotAt;
    private Vector3 impactPosition;
    private EnergyCharge? chargeInstance;

    public BrainBossWeapon() => (launchAction, hitAction) = (launch, hit);

    public override DamageType DamageType => DamageType.Continuous;

    private Vector3 Muzzle => Position + FiringUnit!.Forward * muzzleDistance;

    public override DeathEffectBundle? getDeathEffectBundleInstance(Vector3 position, AttackableTarget target) =>
        target.IsBlockingObstacle ? null : base.getDeathEffectBundleInstance(position, target);

    public override void onAttackSequenceStart(AttackableTarget? target, Vector3 attackPosition)
    {
        base.onAttackSequenceStart(target, attackPosition);
        // The fields hold a single charge, so one still gathering is dropped, with its light and
        // sounds, before the new one takes its place.
        tryAbortShooting();
        playFireStartAudioClip();
        playFireAudioClip(loopClip: false, AudioFireStartDelaySeconds);
        chargedFor = new(target!);
        chargeInstance = energyChargeTemplate is { } charge ? ResourceManager.Instance.loadInstance(charge, Muzzle) : null;
        chargeInstance?.apply(target!, AudioFireStartDelaySeconds);
        charging = Tweens.after(AudioFireStartDelaySeconds, launchAction).boundTo(this);
    }

    /// <summary>False when there is nothing to call off: the shot is under way, or has hit.</summary>
    public bool tryAbortShooting()
    {
        // The charging tween is what tells whether a shot can still be called off; once launch has
        // run, the flying tween is left alone here.
        if (!charging.IsPlaying) return false;
        charging.kill();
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
        charging.kill();
        // Here the shot under way is stopped as well, so it deals no damage after its unit is
        // gone. Its visible part still has its own timed release.
        flying.kill();
        releaseCharge();
    }

    protected override AttackingTargetState createAttack(UnitStateManager states) => states.getStateInstance<BrainBossAttackingState>();

    private void launch()
    {
        releaseCharge();
        shotAt = chargedFor;
        // Fixed at launch, so the shot doesn't follow a target that moves, though the damage still
        // reaches it.
        impactPosition = shotAt.AttackableTarget.AttackPosition;
        var from = Muzzle;
        // Over 30 units the flight takes 1.5 seconds, and the movement, the release of the shot
        // and the hit all use this one time.
        var flightTime = Vector3.Distance(from, impactPosition) / ShotSpeed;
        if (energyShotTemplate is { } template)
        {
            var shot = ResourceManager.Instance.loadInstance(template, from);
            shot.Transform.moveTo(impactPosition, flightTime);
            ResourceManager.Instance.release(shot, flightTime);
        }

        flying = Tweens.after(flightTime, hitAction).boundTo(this);
    }

    /// <summary>Not one that has taken the target's place meanwhile.</summary>
    private void hit()
    {
        if (hitTemplate is { } template && ResourceManager.Instance.loadInstance(template, impactPosition) is { } impact)
        {
            impact.onImpact();
            ResourceManager.Instance.release(impact.SceneObject, impact.Duration);
        }

        // The impact is shown in any case; damage needs the same target, still open to attack.
        if (shotAt.HasGenerationChanged || !shotAt.AttackableTarget.CanBeAttacked) return;
        var target = shotAt.AttackableTarget;
        // A target that can be suppressed is dealt its whole current health, others the weapon's
        // usual damage.
        var damage = target.CanBeSuppressed ? target.Health : getDamageToApply(target);
        target.applyDamage(damage, this, applyCreditsIfKilled: false, doShowHealthBar: false);
    }

    private void releaseCharge()
    {
        if (chargeInstance is not { } charge) return;
        // Emptied before the release, so that launch, an abort and the unit's release can all call
        // this and a charge is given back once.
        chargeInstance = null;
        ResourceManager.Instance.release(charge.SceneObject);
    }
}
