using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Fires at the moment that the attack animation marks, and turns to obstacles that rise in its line of fire.</summary>
public sealed class EnemyProjectileAttackingState : EnemyRangedAttackingState
{
    private const float SecondsToNoticeWall = 2;

    private readonly Action<AttackableTarget> onExitAttackRangeAction;
    private readonly Action<AttackableTarget> onEnterMaxAttackRangeAction;
    private readonly Action<AttackableTarget> onTargetLostAction;
    private readonly Action<AttackableTarget> onEnterTargetProximityVolumeAction;
    private readonly Action onAttackAnimationCompleteAction;
    private readonly Action fireProjectileAction;
    private Vector3 projectileStartPosition;
    private int startGeneration;

    public EnemyProjectileAttackingState()
    {
        onExitAttackRangeAction = onExitAttackRange;
        onEnterMaxAttackRangeAction = onEnterMaxAttackRange;
        onTargetLostAction = onPrimaryTargetCanNoLongerBeAttacked;
        onEnterTargetProximityVolumeAction = onEnterTargetProximityVolume;
        onAttackAnimationCompleteAction = onAttackAnimationComplete;
        fireProjectileAction = fireProjectile;
    }

    private new EnemyRangedWeapon Weapon => (EnemyRangedWeapon)base.Weapon;

    private bool IsStillSameAttack => IsStateActive && Generation == startGeneration && UnitStateManager.CurrentState == this;

    public override void onStateEnter()
    {
        HasRegisteredCallbacks = false;
        base.onStateEnter();
        if (UnitStateManager.CurrentState != this || !isFacingTarget(out var aim)) return;
        var target = TargetToAttack!;
        Weapon.onAttackSequenceStart(target, aim);
        target.onAttackStart(EnemyUnit, doShowHealthBar: true);
        HasRegisteredCallbacks = true;
        EnemyUnit.registerOnExitMaxAttackRangeCallbacks(onExitAttackRangeAction);
        EnemyUnit.registerOnEnterMaxAttackRangeAndVisibleCallbacks(onEnterMaxAttackRangeAction);
        target.registerOnTargetCanNoLongerBeAttackedCallback(onTargetLostAction);
        UnitAnimationManager?.registerAnimationStateExitEventListener(AnimatorStateTags.Attacking, onAttackAnimationCompleteAction);
        EnemyUnit.OnEnterTargetProximityVolumeCallback.add(onEnterTargetProximityVolumeAction);
        projectileStartPosition = Weapon.getMuzzlePosition();
        startGeneration = Generation;
        playAttackAnimationAndFireProjectile();
    }

    protected override void lookForNewTarget()
    {
        if (CanAttackOtherTargets && EnemyUnit.getBestInRangeTarget(Weapon) is { } next)
            Weapon.getAttackingState(UnitStateManager).withTargetToAttack(next).executeImmediately();
        else
            endStateSuccessfuly();
    }

    protected override void onPrimaryTargetCanNoLongerBeAttacked(AttackableTarget primaryTarget)
    {
        if (IsStateActive) lookForNewTarget();
    }

    protected override void onStateExit(CompletionStatus status)
    {
        if (HasRegisteredCallbacks)
        {
            HasRegisteredCallbacks = false;
            if (!HasTargetGenerationChanged) TargetToAttack!.onAttackEnd(1);
            EnemyUnit.deRegisterOnExitMaxAttackRangeCallbacks(onExitAttackRangeAction);
            EnemyUnit.deRegisterOnEnterMaxAttackRangeAndVisibleCallbacks(onEnterMaxAttackRangeAction);
            TargetToAttack?.deregisterOnTargetCanNoLongerBeAttackedCallback(onTargetLostAction);
            UnitAnimationManager?.deregisterAnimationStateExitEventListener(AnimatorStateTags.Attacking, onAttackAnimationCompleteAction);
        }

        UnitAnimationManager?.InflictingDamage = false;
        Weapon.onAttackSequenceEnd();
        EnemyUnit.OnEnterTargetProximityVolumeCallback.remove(onEnterTargetProximityVolumeAction);
        base.onStateExit(status);
    }

    private void playAttackAnimationAndFireProjectile()
    {
        UnitAnimationManager?.InflictingDamage = true;
        (UnitAnimationManager as IAttackAnimationWithEventCallback)?.playAttackingAnimation(fireProjectileAction);
    }

    private void onAttackAnimationComplete()
    {
        if (!IsStillSameAttack || UnitAnimationManager is not { InflictingDamage: true }) return;
        if (CanAttackOtherTargets) playAttackAnimationAndFireProjectile();
        else endStateSuccessfuly();
    }

    private void fireProjectile()
    {
        if (IsStillSameAttack && IsTargetToAttackStillAlive)
            Weapon.fire(TargetToAttack!, projectileStartPosition, OverriddenAttackPosition ?? TargetToAttack!.AttackPosition);
    }

    /// <summary>An obstacle between the unit and its target draws the fire, a wall only when it has risen.</summary>
    private void onEnterMaxAttackRange(AttackableTarget target)
    {
        if (!IsStateActive || !CanAttackOtherTargets || !target.IsBlockingObstacle) return;
        if (!Physics.rayCast(EnemyUnit.Position, EnemyUnit.Forward, Weapon.Range.Max, Layers.mask(GlobalLayers.playerTowerUnit), out var hit)
            || hit.SceneObject != target.SceneObject) return;
        if (target.isInSecondaryLayer(SecondaryLayer.FortificationWall)) UnitStateManager.startRoutine(changeTargetLater(new(target), hit.Point));
        else changeTarget(target, hit.Point);
    }

    private IEnumerator<Wait?> changeTargetLater(AttackableTargetDesc target, Vector3 aim)
    {
        yield return Yielders.getWaitScaled(SecondsToNoticeWall);
        if (IsStillSameAttack && !target.HasGenerationChanged) changeTarget(target.AttackableTarget, aim);
    }

    private void changeTarget(AttackableTarget target, Vector3 aim)
    {
        var attack = UnitStateManager.getStateInstance<EnemyProjectileAttackingState>();
        attack.withOverriddenAttackPosition(aim).withTargetToAttack(target).withWeapon(Weapon).executeNext();
        endStateSuccessfuly();
    }
}
