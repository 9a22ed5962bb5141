/*
 * Holds the unit still while its spawning animation plays, then runs the caller's callback and
 * ends. The exit of the Complete animation state is what leads to onSpawnAnimationComplete; if the
 * state is left earlier, onStateExit removes that handler and the callback isn't invoked.
 */
namespace Redoubt;

/// <summary>Stops to lay an egg.</summary>
public sealed class SpawningState : State
{
    private readonly Action onSpawnAnimationCompleteAction;
    private readonly Action<AttackableTarget> onEnterTargetProximityVolumeAction;
    private Action? callback;

    public SpawningState()
    {
        onSpawnAnimationCompleteAction = onSpawnAnimationComplete;
        onEnterTargetProximityVolumeAction = target =>
        {
            if (IsStateActive) EnemyUnit.Surroundings.askObstacle(target);
        };
    }

    private EnemyUnit EnemyUnit => field ??= UnitSceneObject.getComponent<EnemyUnit>()!;

    public SpawningState withSpawningCompleteCallback(Action action)
    {
        callback = action;
        return this;
    }

    public override void onStateEnter()
    {
        base.onStateEnter();
        UnitAnimationManager?.getAnimationStateExitCallback(AnimatorStateTags.Complete).add(onSpawnAnimationCompleteAction);
        UnitAnimationManager?.Speed = 0;
        UnitAnimationManager?.IsSpawning = true;
        EnemyUnit.Velocity = default;
        EnemyUnit.OnEnterTargetProximityVolumeCallback.add(onEnterTargetProximityVolumeAction);
    }

    public override void resetInternalState()
    {
        base.resetInternalState();
        // A later use that sets no callback must not run the one from before.
        callback = null;
    }

    protected override void onStateExit(CompletionStatus status)
    {
        base.onStateExit(status);
        UnitAnimationManager?.IsSpawning = false;
        UnitAnimationManager?.getAnimationStateExitCallback(AnimatorStateTags.Complete).remove(onSpawnAnimationCompleteAction);
        EnemyUnit.OnEnterTargetProximityVolumeCallback.remove(onEnterTargetProximityVolumeAction);
    }

    private void onSpawnAnimationComplete()
    {
        if (!IsStateActive) return;
        // Runs while this state is still active; the unit moves on to its next state only after
        // the callback has returned.
        callback?.Invoke();
        endStateSuccessfully();
    }
}
