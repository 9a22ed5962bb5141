/*
 * Supplies the enemy's own idle and dying states, and runs an optional start state once in each
 * life. First activation and loading from the cache both try to start it; a flag lets only one of
 * them through, and onRelease resets it for the next life.
 */
namespace Redoubt;

/// <summary>Runs what an enemy does, and makes the states in advance that every enemy needs.</summary>
public sealed class EnemyUnitPrimaryStateManager : UnitPrimaryStateManager
{
    /// <summary>Takes what the unit does first, before it walks, from its state manager.</summary>
    public Func<UnitStateManager, State>? getStartState;

    private bool isInitialStateExecuted;

    /// <summary>
    /// Remains true after the state has run. moveAlongPathFromSpawnPoint reads it to hold the walk
    /// back until the next frame.
    /// </summary>
    public override bool HasInitialState => getStartState is not null;

    public override IdleState getIdleState() => getStateInstance<EnemyIdleState>();

    public override DyingState getDyingState() => getStateInstance<EnemyDyingState>();

    /// <summary>Once in each life.</summary>
    public void tryExecuteInitialState()
    {
        if (getStartState is null || isInitialStateExecuted) return;
        // Set before the state starts, so that a call from within it can't start it again.
        isInitialStateExecuted = true;
        executeImmediately(getStartState(this));
    }

    public override void onRelease()
    {
        base.onRelease();
        isInitialStateExecuted = false;
    }

    public override void onLoadFromCacheComplete()
    {
        base.onLoadFromCacheComplete();
        tryExecuteInitialState();
    }

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        tryExecuteInitialState();
    }

    protected override void preCacheStates()
    {
        addToCache(getIdleState());
        addToCache(getDyingState());
        preCache<MovingToAttackPositionState>();
        preCache<TurningToAngleState>();
        preCache<TurningToAttackTargetState>();
        // A SpawningEnemyUnit asks for its own walking state, so it gets that one in place of the
        // plain walk.
        if (getComponent<SpawningEnemyUnit>() is null)
        {
            preCache<EnemyMovingAlongPathState>();
            return;
        }

        preCache<EnemyMovingAlongPathAndSpawningState>();
        preCache<SpawningState>();
        preCache<HatchingState>();
    }
}
