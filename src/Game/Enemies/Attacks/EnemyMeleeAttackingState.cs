/*
 * Strikes the target on entry and again each time the animator leaves its attacking state, until
 * the unit may no longer choose to go on; then the state ends successfully. Damage falls at the
 * start of a strike, not at a moment within the animation. The watch on the target and the
 * animation callback last from entry to exit.
 */
namespace Redoubt;

/// <summary>Strikes at once, and then whenever the attack animation has ended.</summary>
public sealed class EnemyMeleeAttackingState : EnemyAttackingState
{
    private readonly Action onAttackAnimationCompleteAction;

    public EnemyMeleeAttackingState() => onAttackAnimationCompleteAction = onAttackAnimationComplete;

    private new EnemyMeleeWeapon Weapon => (EnemyMeleeWeapon)base.Weapon;

    public override void onStateEnter()
    {
        base.onStateEnter();
        if (!IsCurrent) return;
        var target = TargetToAttack!;
        EnemyUnit.PlaceInCrowd.lookAtTarget(target);
        UnitAnimationManager?.getAnimationStateExitCallback(AnimatorStateTags.Attacking).add(onAttackAnimationCompleteAction);
        // Watch and callback are in place before the first blow, since that blow may already kill
        // the target and end the state, and onStateExit then has to find them.
        TargetWatch.begin(target, isNoticed: true);
        attackTarget();
    }

    protected override void lookForNewTarget() => endStateSuccessfully();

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
        // Here the watch begins after the IsCurrent check, so an entry that turned away to leave a
        // wall has nothing to undo.
        if (!TargetWatch.IsOn) return;
        TargetWatch.end();
        UnitAnimationManager?.InflictingDamage = false;
        UnitAnimationManager?.getAnimationStateExitCallback(AnimatorStateTags.Attacking).remove(onAttackAnimationCompleteAction);
        Weapon.stopFireAudioClip();
    }

    private void attackTarget()
    {
        UnitAnimationManager?.InflictingDamage = true;
        var target = TargetToAttack!;
        var didKill = target.applyDamage(Weapon.getDamageToApply(target), Weapon, applyCreditsIfKilled: true, doShowHealthBar: false);
        // The blow itself can end this state. Without asking again, the sound would start after
        // onStateExit had stopped it.
        if (!didKill && IsStateActive) Weapon.playFireAudioClip(loopClip: false, Weapon.FireAudioEffectDelaySeconds);
    }

    private void onAttackAnimationComplete()
    {
        if (!IsStateActive) return;
        if (CanAttackOtherTargets) attackTarget();
        else endStateSuccessfully();
    }
}
