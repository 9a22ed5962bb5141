namespace Redoubt;

/// <summary>Strikes at once, and then whenever the attack animation has ended.</summary>
public sealed class EnemyMeleeAttackingState : EnemyAttackingState
{
    private readonly Action onAttackAnimationCompleteAction;
    private readonly Action<AttackableTarget> onExitAttackRangeAction;
    private readonly Action<AttackableTarget> onTargetLostAction;
    private bool didStartAttacking;

    public EnemyMeleeAttackingState()
    {
        onAttackAnimationCompleteAction = onAttackAnimationComplete;
        onExitAttackRangeAction = onExitAttackRange;
        onTargetLostAction = onPrimaryTargetCanNoLongerBeAttacked;
    }

    private new EnemyMeleeWeapon Weapon => (EnemyMeleeWeapon)base.Weapon;

    public override void onStateEnter()
    {
        didStartAttacking = false;
        base.onStateEnter();
        if (UnitStateManager.CurrentState != this) return;
        var target = TargetToAttack!;
        EnemyUnit.lookAtTarget(target);
        didStartAttacking = true;
        UnitAnimationManager?.registerAnimationStateExitEventListener(AnimatorStateTags.Attacking, onAttackAnimationCompleteAction);
        EnemyUnit.registerOnExitMaxAttackRangeCallbacks(onExitAttackRangeAction);

        // Who stands in the last row has never had the target in range.
        target.registerOnTargetCanNoLongerBeAttackedCallback(onTargetLostAction);
        target.onAttackStart(EnemyUnit, doShowHealthBar: true);
        attackTarget();
    }

    protected override void lookForNewTarget() => endStateSuccessfuly();

    protected override void pauseAttack(float lengthOfPause)
    {
        base.pauseAttack(lengthOfPause);
        Weapon.pauseFireAudioClip();
    }

    protected override void resumeAttackAfterPause()
    {
        base.resumeAttackAfterPause();
        if (IsStateActive) Weapon.unPauseFireAudioClip();
    }

    protected override void onStateExit(CompletionStatus status)
    {
        base.onStateExit(status);
        if (!didStartAttacking) return;
        didStartAttacking = false;
        UnitAnimationManager?.InflictingDamage = false;
        UnitAnimationManager?.deregisterAnimationStateExitEventListener(AnimatorStateTags.Attacking, onAttackAnimationCompleteAction);
        EnemyUnit.deRegisterOnExitMaxAttackRangeCallbacks(onExitAttackRangeAction);
        TargetToAttack?.deregisterOnTargetCanNoLongerBeAttackedCallback(onTargetLostAction);
        if (!HasTargetGenerationChanged) TargetToAttack!.onAttackEnd(1);
        Weapon.stopFireAudioClip();
    }

    private void attackTarget()
    {
        UnitAnimationManager?.InflictingDamage = true;
        var target = TargetToAttack!;
        var didKill = target.applyDamage(Weapon.getDamageToApply(target), Weapon, applyCreditsIfKilled: true, doShowHealthBar: false);
        if (!didKill && IsStateActive) Weapon.playFireAudioClip(loopClip: false, Weapon.FireAudioEffectDelaySeconds);
    }

    private void onAttackAnimationComplete()
    {
        if (!IsStateActive) return;
        if (CanAttackOtherTargets) attackTarget();
        else endStateSuccessfuly();
    }
}
