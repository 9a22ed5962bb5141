namespace Redoubt;

/// <summary>As that of other enemies, but its unit does nothing before it flies, and falls when it dies.</summary>
public sealed class FlyingEnemyUnitPrimaryStateManager : UnitPrimaryStateManager
{
    public override IdleState getIdleState() => getStateInstance<EnemyIdleState>();

    public override DyingState getDyingState() => getStateInstance<FlyingUnitDyingState>();

    protected override void preCacheStates()
    {
        addToCache(getIdleState());
        addToCache(getDyingState());
        preCache<EnemyMovingAlongPathState>();
        preCache<MovingToAttackPositionState>();
        preCache<TurningToAngleState>();
        preCache<TurningToAttackTargetState>();
    }
}
