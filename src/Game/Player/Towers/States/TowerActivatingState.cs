/*
 * Holds the tower in this state from the start of the unfolding animation until its end callback
 * clears the flag that blocks the exit. After that the state ends at once if an exit is pending or
 * automatic attack is off. Otherwise it activates the tower and asks for the best target, and the
 * answer queues an attack before this state ends.
 */
namespace Redoubt;

/// <summary>The tower unfolds, then attacks who is in range.</summary>
public class TowerActivatingState : State
{
    private readonly Action<AnimationPlaybackState> onActivationAnimationPlaybackEndedAction;
    private readonly Action<AttackableTarget?> onSearchForNewTargetCompleteAction;
    private bool attackInRangeTargetsAutomatically = true;
    private bool isActivationAnimationPlaying;

    public TowerActivatingState()
    {
        onActivationAnimationPlaybackEndedAction = onActivationAnimationPlaybackEnded;
        onSearchForNewTargetCompleteAction = onSearchForNewTargetComplete;
    }

    private TowerUnit TowerUnit => field ??= UnitSceneObject.getRequiredComponent<TowerUnit>();

    protected override bool CanExitState => base.CanExitState && !isActivationAnimationPlaying;

    /// <summary>Only unfold: something else follows.</summary>
    public TowerActivatingState doNotAutomaticallyAttackInRangeTargets()
    {
        // Lasts only until resetInternalState turns it on again, so ask for it on each use.
        attackInRangeTargetsAutomatically = false;
        return this;
    }

    public override void onStateEnter()
    {
        base.onStateEnter();
        // Set before playing: without a sprite manager the end handler runs inside this method,
        // and a later assignment would leave the exit blocked.
        isActivationAnimationPlaying = true;
        if (UnitAnimationManager is TowerSpriteAnimationManager animation)
            animation.playActivationAnimation(onActivationAnimationPlaybackEndedAction);
        else onActivationAnimationPlaybackEnded(default);
    }

    public override void resetInternalState()
    {
        base.resetInternalState();
        attackInRangeTargetsAutomatically = true;
        isActivationAnimationPlaying = false;
    }

    protected virtual void onActivationAnimationPlaybackEnded(AnimationPlaybackState animationPlaybackStateOnEnd)
    {
        // Cleared ahead of the checks, as CanExitState would otherwise still refuse the ending
        // below.
        isActivationAnimationPlaying = false;
        if (InCache || !IsCurrent) return;
        if (IsStateExitPending || !attackInRangeTargetsAutomatically)
        {
            endStateSuccessfully();
            return;
        }

        TowerUnit.activateTower();
        TowerUnit.getBestInRangeTargetAsync(TowerUnit.CurrentPrimaryWeapon, onSearchForNewTargetCompleteAction);
    }

    private void onSearchForNewTargetComplete(AttackableTarget? target)
    {
        // The answer can come after the state has been left, and must not queue an attack then.
        if (!IsStateActive || !IsCurrent) return;
        if (target is not null)
            TowerUnit.CurrentPrimaryWeapon!.getAttackingState(UnitStateManager).withTargetToAttack(target).executeNext();
        endStateSuccessfully();
    }
}
