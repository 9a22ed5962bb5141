/*
 * Adds a repeating timer to the walk. When it is due, the unit either spawns at once or is
 * diverted through SpawningState, which spawns by its completion callback. The timer is created on
 * the first entry, then reused: started on entering, stopped on leaving.
 */
namespace Redoubt;

/// <summary>Walks, and lays an egg now and then.</summary>
public sealed class EnemyMovingAlongPathAndSpawningState : EnemyMovingAlongPathState
{
    private readonly Action onSpawnTimerEventDueAction;
    private readonly Action spawnAction;
    private StandaloneTimer? spawningTimer;

    public EnemyMovingAlongPathAndSpawningState()
    {
        onSpawnTimerEventDueAction = onSpawnTimerEventDue;
        spawnAction = () => SpawningEnemyUnit!.spawn();
    }

    private SpawningEnemyUnit? SpawningEnemyUnit => field ??= UnitSceneObject.getComponent<SpawningEnemyUnit>();

    public override void onStateEnter()
    {
        base.onStateEnter();
        // Entering the base state may already have led on to another state; a timer started then
        // would run outside the walk.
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
        // A due time at which the unit can't spawn is skipped, not made up for later.
        if (!IsStateActive || !SpawningEnemyUnit!.CanSpawn) return;
        spawningTimer!.PeriodicityInSeconds = SpawningEnemyUnit.getSpawnPeriod();
        if (SpawningEnemyUnit.UseSpawningState)
            UnitStateManager.getStateInstance<SpawningState>().withSpawningCompleteCallback(spawnAction).divertVia();
        else
            SpawningEnemyUnit.spawn();
    }
}
