/*
 * Keeps a unit in place until a timer runs out, plays its hatching animation and then sends it
 * down a given path. The caller supplies direction and path, without which isValidForExecution
 * refuses the state, and may set a time. From onStateEnter control goes through the timer to
 * hatch, then through the exit of the Activating animation state to onHatchAnimationComplete,
 * which queues the walk and ends the state. An obstacle met in the meantime is remembered and
 * handed to that walk.
 */
using System.Numerics;

namespace Redoubt;

/// <summary>Lies in its egg for a time, breaks it and walks on down the path of its parent.</summary>
public sealed class HatchingState : State
{
    private readonly Action onHatchAction;
    private readonly Action onHatchAnimationCompleteAction;
    private readonly Action<AttackableTarget> onEnterTargetProximityVolumeAction;
    private StandaloneTimer? hatchTimer;
    private Vector3? forwardDirection;
    private IPath? pathToFollow;
    private int nextPathPoint;
    /// <summary>
    /// The latest obstacle met; a newer one replaces it.
    /// </summary>
    private AttackableTarget? approachedBlockingAttackableTarget;
    /// <summary>
    /// Keeps a second call of hatch from triggering the animation again, and tells onStateExit
    /// whether there is an animation callback to remove.
    /// </summary>
    private bool hatchInProgress;

    public HatchingState()
    {
        onHatchAction = hatch;
        onHatchAnimationCompleteAction = onHatchAnimationComplete;
        onEnterTargetProximityVolumeAction = onEnterTargetProximityVolume;
    }

    private EnemyUnit EnemyUnit => field ??= UnitSceneObject.getComponent<EnemyUnit>()!;

    public HatchingState withTimeToHatch(float seconds)
    {
        if (hatchTimer is null)
        {
            hatchTimer = UnitSceneObject.add<StandaloneTimer>();
            hatchTimer.OnEventDueCallback.add(onHatchAction);
            // Counting must not begin before onStateEnter starts it.
            hatchTimer.stop();
        }

        hatchTimer.PeriodicityInSeconds = seconds;
        return this;
    }

    public HatchingState withForwardDirection(Vector3 direction)
    {
        forwardDirection = direction;
        return this;
    }

    /// <param name="nextPoint">Where the unit heads to first.</param>
    public HatchingState withPathToFollow(IPath path, int nextPoint = 1)
    {
        pathToFollow = path;
        nextPathPoint = nextPoint;
        return this;
    }

    public override bool isValidForExecution() => base.isValidForExecution() && forwardDirection is not null && pathToFollow is not null;

    public override void onStateEnter()
    {
        base.onStateEnter();
        // A zero vector has no angle, so the unit then keeps the one it has.
        if (forwardDirection is { } forward && forward != default)
            EnemyUnit.CurrentAngleAroundYAxis = EnemyUnit.getAngleOfLookVectorAroundYAxis(forward);
        UnitAnimationManager?.IsHatching = true;
        EnemyUnit.PathFollowData.Path = pathToFollow;
        EnemyUnit.PathFollowData.CurrentIndexOfPath = nextPathPoint;
        EnemyUnit.OnEnterTargetProximityVolumeCallback.add(onEnterTargetProximityVolumeAction);
        // With no timer, or a time of 0, hatching begins within onStateEnter.
        if (hatchTimer is { PeriodicityInSeconds: > 0 }) hatchTimer.start();
        else hatch();
    }

    public override void resetInternalState()
    {
        base.resetInternalState();
        // The timer outlives the reset, so its time is cleared; otherwise the next use without
        // withTimeToHatch would wait as long as this one.
        hatchTimer?.PeriodicityInSeconds = 0;
        approachedBlockingAttackableTarget = null;
        pathToFollow = null;
        forwardDirection = null;
        hatchInProgress = false;
    }

    protected override void onStateExit(CompletionStatus status)
    {
        base.onStateExit(status);
        if (hatchInProgress)
            UnitAnimationManager?.getAnimationStateExitCallback(AnimatorStateTags.Activating).remove(onHatchAnimationCompleteAction);
        hatchTimer?.stop();
        if (UnitAnimationManager is { IsHatching: true } body) body.IsHatching = false;
        EnemyUnit.OnEnterTargetProximityVolumeCallback.remove(onEnterTargetProximityVolumeAction);
    }

    private void onEnterTargetProximityVolume(AttackableTarget target)
    {
        if (IsStateActive && EnemyUnit.Surroundings.askObstacle(target) is not null) approachedBlockingAttackableTarget = target;
    }

    private void hatch()
    {
        if (hatchInProgress || !IsStateActive) return;
        hatchInProgress = true;
        hatchTimer?.stop();
        UnitAnimationManager?.getAnimationStateExitCallback(AnimatorStateTags.Activating).add(onHatchAnimationCompleteAction);
        UnitAnimationManager?.triggerEvent1();
    }

    private void onHatchAnimationComplete()
    {
        if (!IsStateActive) return;
        // The walk is queued before the state ends, because it is the end of this state that sets
        // it off.
        EnemyUnit.moveAlongPathWhenCurrentStateCompletes(pathToFollow!, approachedBlockingAttackableTarget);
        endStateSuccessfully();
    }
}
