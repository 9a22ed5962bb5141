namespace Redoubt;

/// <summary>Walks, and lays an egg now and then.</summary>
public sealed class EnemyMovingAlongPathAndSpawningState : EnemyMovingAlongPathState
{
    private readonly Action onSpawnTimerEventDueAction;
    private StandaloneTimer? spawningTimer;

    public EnemyMovingAlongPathAndSpawningState() => onSpawnTimerEventDueAction = onSpawnTimerEventDue;

    private SpawningEnemyUnit? SpawningEnemyUnit => field ??= UnitSceneObject.getComponent<SpawningEnemyUnit>();

    public override void onStateEnter()
    {
        base.onStateEnter();
        if (!IsCurrent || SpawningEnemyUnit is null) return;
        if (spawningTimer is null)
        {
            spawningTimer = UnitSceneObject.add<StandaloneTimer>().runContinuously();
            spawningTimer.OnEventDueCallback.add(onSpawnTimerEventDueAction);
        }

        spawningTimer.PeriodicityInSeconds = SpawningEnemyUnit.getSpawnPeriod();
        spawningTimer.start();
    }

    protected override void onStateExit(CompletionStatus status)
    {
        base.onStateExit(status);
        spawningTimer?.stop();
    }

    private void onSpawnTimerEventDue()
    {
        if (!IsStateActive || !SpawningEnemyUnit!.CanSpawn || Path is not { } path) return;
        var rest = new VectorPath(path.createPathFromPointAlongPath(CurrentDestinationIndexOfPath, SpawningEnemyUnit.PositionOnPath));
        spawningTimer!.PeriodicityInSeconds = SpawningEnemyUnit.getSpawnPeriod();
        if (!SpawningEnemyUnit.UseSpawningState)
        {
            SpawningEnemyUnit.spawn(rest);
            return;
        }

        UnitStateManager.getStateInstance<SpawningState>()
            .withSpawningCompleteCallback(() => SpawningEnemyUnit.spawn(rest))
            .divertVia();
    }
}
