/*
 * Strikes enemies with the same sphere that the base class uses for its blast, but has it active
 * from the moment of firing. Whoever comes into it is struck at once and kept in near; on impact
 * those still inside are struck again. struck remembers until the release what each has been
 * dealt, so that the second blow adds only what it has over the first. Each bolt then leads to
 * freeze, which pauses attackers and slows the others.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>
/// Strikes everybody near it with lightning, on its way as where it lands. Who attacks is interrupted, who walks becomes slower or
/// stands still.
/// </summary>
public sealed class EmpProjectileExplosive : BallisticExplosive
{
    public TemplateDesc<LightningFiringEffect>? lightningFiringEffectTemplate;

    /// <summary>Over a target that can't do anything.</summary>
    public TemplateDesc<TargetSurfaceElectricalParticleEffect>? surfaceEffectTemplate;

    public Optional<SpeedReduction> speedReduction;

    public Optional<AttackPause> attackPause;

    private readonly List<AttackableTarget> near = [];
    /// <summary>
    /// The generation in the desc tells whether the same object now stands for another enemy, which
    /// must not inherit the damage of the former one.
    /// </summary>
    private readonly List<(AttackableTargetDesc Target, float Damage)> struck = [];

    public override void fire(Vector3 startPosition, Vector3 targetPositionOnGround, float firingAngleDegrees)
    {
        base.fire(startPosition, targetPositionOnGround, firingAngleDegrees);
        DamageTriggerVolume.SceneObject.Active = true;
    }

    public override void onDamageVolumeEnter(Collider other)
    {
        // The base method isn't called, as strike takes the place of its blast damage.
        if (findVictim(other) is not { } target) return;
        near.Add(target);
        target.Attackers.onAttackStart(ParentWeapon!.FiringUnit!, doShowHealthBar: false);
        strike(target);
    }

    public override void onDamageVolumeExit(Collider other)
    {
        base.onDamageVolumeExit(other);
        if (other.getComponent<AttackableTarget>() is { } target) near.Remove(target);
    }

    public override void onRelease()
    {
        base.onRelease();
        near.Clear();
        struck.Clear();
    }

    /// <summary>Whoever the falling shell has touched would else be spared by the blast.</summary>
    protected override void onImpact()
    {
        // Comes first, as it sets the radius of the blast, by which strike lessens the damage.
        base.onImpact();
        // Backwards, so that a target which drops out of near while it is struck doesn't shift
        // those still to come.
        for (var i = near.Count - 1; i >= 0; i--)
            if (near[i].CanBeAttacked) strike(near[i]);
    }

    private void strike(AttackableTarget target)
    {
        // Measured straight through the air, so height counts here, unlike in the base class.
        var damage = takeRestOfDamage(target, getDamageAtDistance(target, Vector3.Distance(Position, target.Position)));
        if (damage <= 0) return;
        var survives = damage < target.Health;
        if (lightningFiringEffectTemplate is null)
        {
            logError("The lightning template is not specified");
            target.applyDamage(damage, applyCreditsIfKilled: true, showHealthBar: survives);
            return;
        }

        var bolt = ResourceManager.Instance.loadInstance(lightningFiringEffectTemplate, Position)!;
        bolt.apply(this, target);
        target.applyDamage(damage, weaponApplyingDamage: null, bolt.BoltLifeTime, doShowHealthBar: survives);
        if (target.Unit is EnemyUnit { CanBeFrozen: true } enemy) freeze(enemy, target);
    }

    /// <summary>Who was grazed before suffers no more in all than by the harder one of the two blows.</summary>
    private float takeRestOfDamage(AttackableTarget target, float damage)
    {
        var before = 0f;
        foreach (var (other, dealt) in struck)
            if (other.AttackableTarget == target && !other.HasGenerationChanged) before += dealt;
        // Grazed for 30 and then hit for 50, a target takes 20 more, and struck holds 30 and 20. A
        // second blow of 25 leaves -5, so strike returns without bolt or freeze.
        damage -= before;
        if (damage > 0) struck.Add((new(target), damage));
        return damage;
    }

    private void freeze(EnemyUnit enemy, AttackableTarget target)
    {
        if (enemy.IsAttacking)
        {
            // An attacker is not slowed instead if no pause is set.
            if (!attackPause.HasValue) return;
            enemy.pauseAttacking(attackPause.Value.LengthOfTime);
            showEffect(target, attackPause.Value.LengthOfTime);
        }
        else if (speedReduction.HasValue)
        {
            var (fraction, lengthOfTime) = speedReduction.Value;
            enemy.changeSpeed(fraction, lengthOfTime);
            if (fraction == 0) showEffect(target, lengthOfTime);
        }
    }

    private void showEffect(AttackableTarget target, float seconds)
    {
        if (surfaceEffectTemplate is not null && target.IsVisibleToCamera)
            ResourceManager.Instance.loadInstance(surfaceEffectTemplate, target.Position)?.apply(target, seconds);
    }
}
