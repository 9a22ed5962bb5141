/*
 * Plays the standing-up animation of a unit whose animation manager implements ICanStandUp, and
 * ends when the Complete animation state is left; for other units it logs an error and aborts.
 */
namespace Redoubt;

/// <summary>What looked like a part of the scenery gets up.</summary>
public sealed class StandingUpState : State
{
    private readonly Action onStandingCompleteAction;

    public StandingUpState() => onStandingCompleteAction = onStandingComplete;

    /// <summary>
    /// Getting up is meant to run to its end before another state takes over.
    /// </summary>
    public override bool CanInterrupt => false;

    public override void onStateEnter()
    {
        base.onStateEnter();
        if (UnitAnimationManager is not ICanStandUp body)
        {
            logError("The unit has no animation for standing up");
            abortState();
            return;
        }

        // Subscribed before the animation starts, so that its end can't be missed.
        UnitAnimationManager.getAnimationStateExitCallback(AnimatorStateTags.Complete).add(onStandingCompleteAction);
        body.playStandingUpAnimation();
    }

    protected override void onStateExit(CompletionStatus status)
    {
        base.onStateExit(status);
        UnitAnimationManager?.getAnimationStateExitCallback(AnimatorStateTags.Complete).remove(onStandingCompleteAction);
    }

    private void onStandingComplete()
    {
        if (IsStateActive) endStateSuccessfully();
        else logError("onStandingComplete received on inactive state");
    }
}
