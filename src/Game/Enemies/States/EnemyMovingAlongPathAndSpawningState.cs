using Redoubt.Engine;

namespace Redoubt;

/// <summary>Walks, and lays an egg now and then.</summary>
public sealed class EnemyMovingAlongPathAndSpawningState : EnemyMovingAlongPathState
{
    private readonly SpawningEnemyUnit? spawningEnemyUnit;
    private readonly Action onSpawnTimerEventDueAction;
    private StandaloneTimer? spawningTimer;

    public EnemyMovingAlongPathAndSpawningState(SceneObject unitSceneObject, UnitStateManager unitStateManager)
        : base(unitSceneObject, unitStateManager)
    {
        spawningEnemyUnit = unitSceneObject.getComponent<SpawningEnemyUnit>();
        onSpawnTimerEventDueAction = onSpawnTimerEventDue;
    }

    public override void onStateEnter()
    {
        base.onStateEnter();
        if (UnitStateManager.CurrentState != this || spawningEnemyUnit is null) return;
        if (spawningTimer is null)
        {
            spawningTimer = UnitSceneObject.add<StandaloneTimer>().runContinuously();
            spawningTimer.registerEventDueCallBack(onSpawnTimerEventDueAction);
        }

        spawningTimer.PeriodicityInSeconds = spawningEnemyUnit.getSpawnPeriod();
        spawningTimer.start();
    }

    protected override void onStateExit(CompletionStatus status)
    {
        base.onStateExit(status);
        spawningTimer?.stop();
    }

    private void onSpawnTimerEventDue()
    {
        if (!IsStateActive || !spawningEnemyUnit!.CanSpawn || Path is not { } path) return;
        var rest = new VectorPath(path.createPathFromPointAlongPath(CurrentDestinationIndexOfPath, spawningEnemyUnit.PositionOnPath));
        spawningTimer!.PeriodicityInSeconds = spawningEnemyUnit.getSpawnPeriod();
        if (!spawningEnemyUnit.UseSpawningState)
        {
            spawningEnemyUnit.spawn(rest);
            return;
        }

        UnitStateManager.getStateInstance<SpawningState>()
            .withSpawningCompleteCallback(() => spawningEnemyUnit.spawn(rest))
            .divertVia();
    }
}
