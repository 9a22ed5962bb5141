/*
 * Plays the attack animation and lets its event release the shot through the weapon. Entry goes on
 * when the unit faces its target; it then fixes the muzzle position and the generation and starts
 * the first round, and the end of each animation starts the next round or ends the state. An
 * obstacle that comes into range in the line of fire makes the state queue a new attack on it and
 * end itself.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Fires at the moment that the attack animation marks, and turns to obstacles that rise in its line of fire.</summary>
public sealed class EnemyProjectileAttackingState : EnemyRangedAttackingState
{
    private const float SecondsToNoticeWall = 2;

    private readonly Action fireProjectileAction;
    private Vector3 projectileStartPosition;
    private int startGeneration;

    public EnemyProjectileAttackingState() => fireProjectileAction = fireProjectile;

    private new EnemyRangedWeapon Weapon => (EnemyRangedWeapon)base.Weapon;

    /// <summary>
    /// Holds for the run that stored startGeneration on entry. An instance that has got a new
    /// Generation, but hasn't come through onStateEnter again, thus ignores late animation
    /// callbacks.
    /// </summary>
    private bool IsStillSameAttack => IsStateActive && Generation == startGeneration && IsCurrent;

    public override void onStateEnter()
    {
        base.onStateEnter();
        if (!IsCurrent || !isFacingTarget(out var aim)) return;
        var target = TargetToAttack!;
        Weapon.onAttackSequenceStart(target, aim);
        startWatching(isNoticed: true);
        // Taken once, when the unit has finished turning; the later rounds of this attack start
        // from the same point.
        projectileStartPosition = Weapon.getMuzzlePosition();
        startGeneration = Generation;
        playAttackAnimationAndFireProjectile();
    }

    private void playAttackAnimationAndFireProjectile()
    {
        UnitAnimationManager?.InflictingDamage = true;
        (UnitAnimationManager as IAttackAnimationWithEventCallback)?.playAttackingAnimation(fireProjectileAction);
    }

    protected override void onAttackAnimationComplete()
    {
        if (!IsStillSameAttack || UnitAnimationManager is not { InflictingDamage: true }) return;
        if (CanAttackOtherTargets) playAttackAnimationAndFireProjectile();
        else endStateSuccessfully();
    }

    private void fireProjectile()
    {
        if (IsStillSameAttack && IsTargetToAttackStillAlive)
            Weapon.fire(TargetToAttack!, projectileStartPosition, OverriddenAttackPosition ?? TargetToAttack!.AttackPosition);
    }

    /// <summary>An obstacle between the unit and its target draws the fire, a wall only when it has risen.</summary>
    protected override void onEnterMaxAttackRange(AttackableTarget target)
    {
        if (!IsStateActive || !CanAttackOtherTargets || !target.IsBlockingObstacle) return;
        // The ray goes straight ahead as far as the weapon reaches and must hit this very target,
        // so an obstacle beside the line of fire changes nothing.
        if (!Physics.rayCast(EnemyUnit.Position, EnemyUnit.Forward, Weapon.Range.Max, Layers.mask(GlobalLayers.playerTowerUnit), out var hit)
            || hit.SceneObject != target.SceneObject) return;
        if (target.isInSecondaryLayer(SecondaryLayer.FortificationWall)) UnitStateManager.startRoutine(changeTargetLater(new(target), hit.Point));
        else changeTarget(target, hit.Point);
    }

    private IEnumerator<Wait?> changeTargetLater(AttackableTargetDesc target, Vector3 aim)
    {
        // Kept in a local because startGeneration is overwritten when the instance enters another
        // attack during the wait; IsStillSameAttack alone would then let the old routine through.
        var generation = Generation;
        yield return Yielders.getWaitScaled(SecondsToNoticeWall);
        // By now the state may serve another attack.
        if (Generation == generation && IsStillSameAttack && !target.HasGenerationChanged) changeTarget(target.AttackableTarget, aim);
    }

    private void changeTarget(AttackableTarget target, Vector3 aim)
    {
        var attack = UnitStateManager.getStateInstance<EnemyProjectileAttackingState>();
        // The next attack is queued before this one ends, so that the end has something to lead
        // to. It aims at the point the ray hit, not at the target's own point.
        attack.withOverriddenAttackPosition(aim).withTargetToAttack(target).withWeapon(Weapon).executeNext();
        endStateSuccessfully();
    }
}
