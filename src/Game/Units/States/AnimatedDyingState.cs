/*
 * Ends a unit's life in one of two ways. With the animation, entry subscribes to the exit of the
 * animator state tagged Dying, and that callback ends the state; otherwise entry ends it at once.
 * Both ways lead to onStateExit, which undoes the animation setup and releases a scene object that
 * is still active.
 */
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Plays the death animation, then returns the unit to the pool.</summary>
public class AnimatedDyingState : DyingState
{
    private readonly Action onDyingAnimationCompleteAction;
    private bool playDeathAnimation = true;

    public AnimatedDyingState() => onDyingAnimationCompleteAction = endStateSuccessfully;

    public override DyingState withoutDyingAnimation()
    {
        playDeathAnimation = false;
        return this;
    }

    public override void onStateEnter()
    {
        base.onStateEnter();
        if (playDeathAnimation && UnitAnimationManager is { } animation)
        {
            // Subscribed before the flag is set, so that the exit can't be missed.
            animation.getAnimationStateExitCallback(AnimatorStateTags.Dying).add(onDyingAnimationCompleteAction);
            animation.IsDying = true;
            return;
        }

        endStateSuccessfully();
    }

    public override void resetInternalState()
    {
        base.resetInternalState();
        // States are reused, so withoutDyingAnimation holds for one use.
        playDeathAnimation = true;
    }

    protected override void onStateExit(CompletionStatus status)
    {
        base.onStateExit(status);
        if (playDeathAnimation && UnitAnimationManager is { } animation)
        {
            animation.getAnimationStateExitCallback(AnimatorStateTags.Dying).remove(onDyingAnimationCompleteAction);
            animation.IsDying = false;
        }

        // Not when the unit is put to sleep by others, as at the end of the level.
        if (UnitSceneObject.ActiveInHierarchy) ResourceManager.IfPresent?.release(UnitSceneObject, seconds: 0);
    }
}
