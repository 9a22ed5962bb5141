using Redoubt.Engine;

namespace Redoubt;

/// <summary>Stops to lay an egg.</summary>
public sealed class SpawningState : State
{
    private readonly EnemyUnit enemyUnit;
    private readonly Action onSpawnAnimationCompleteAction;
    private readonly Action<AttackableTarget> onEnterTargetProximityVolumeAction;
    private Action? callback;

    public SpawningState(SceneObject unitSceneObject, UnitStateManager unitStateManager) : base(unitSceneObject, unitStateManager)
    {
        enemyUnit = unitSceneObject.getComponent<EnemyUnit>()!;
        onSpawnAnimationCompleteAction = onSpawnAnimationComplete;
        onEnterTargetProximityVolumeAction = target =>
        {
            if (IsStateActive) enemyUnit.askObstacle(target);
        };
    }

    public SpawningState withSpawningCompleteCallback(Action action)
    {
        callback = action;
        return this;
    }

    public override void onStateEnter()
    {
        base.onStateEnter();
        UnitAnimationManager?.registerAnimationStateExitEventListener(AnimatorStateTags.Complete, onSpawnAnimationCompleteAction);
        UnitAnimationManager?.Speed = 0;
        UnitAnimationManager?.IsSpawning = true;
        enemyUnit.Velocity = default;
        enemyUnit.OnEnterTargetProximityVolumeCallback.add(onEnterTargetProximityVolumeAction);
    }

    public override void resetInternalState()
    {
        base.resetInternalState();
        callback = null;
    }

    protected override void onStateExit(CompletionStatus status)
    {
        base.onStateExit(status);
        UnitAnimationManager?.IsSpawning = false;
        UnitAnimationManager?.deregisterAnimationStateExitEventListener(AnimatorStateTags.Complete, onSpawnAnimationCompleteAction);
        enemyUnit.OnEnterTargetProximityVolumeCallback.remove(onEnterTargetProximityVolumeAction);
    }

    private void onSpawnAnimationComplete()
    {
        if (!IsStateActive) return;
        callback?.Invoke();
        endStateSuccessfuly();
    }
}
