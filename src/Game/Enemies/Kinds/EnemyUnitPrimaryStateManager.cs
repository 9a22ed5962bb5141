namespace Redoubt;

/// <summary>Runs what an enemy does, and makes the states in advance that every enemy needs.</summary>
public class EnemyUnitPrimaryStateManager : UnitPrimaryStateManager<IEnemyUnitState>
{
    /// <summary>What the unit does first, before it walks.</summary>
    public Type? startStateType;

    private bool isInitialStateExecuted;

    public override bool HasInitialState => startStateType is not null;

    /// <summary>Once in each life.</summary>
    public void tryExecuteInitialState()
    {
        if (startStateType is null || isInitialStateExecuted) return;
        isInitialStateExecuted = true;
        executeImmediately(startStateType);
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
        base.preCacheStates();
        var moving = getComponent<EnemyUnit>()!.getMovingAlongPathStateInstance();
        preCache(moving, typeof(SteeringAlongPathState));
        preCache(new EnemyDyingState(SceneObject, this), typeof(DyingState));
        preCache(new EnemyIdleState(SceneObject, this), typeof(IdleState));
        preCache<MovingToAttackPositionState>(1);
        preCache<TurningToAngleState>(1);
        preCache<TurningToAttackTargetState>(1);
        if (moving is not EnemyMovingAlongPathAndSpawningState) return;
        preCache<SpawningState>(1);
        preCache<HatchingState>(1);
    }
}
