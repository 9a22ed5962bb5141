namespace Redoubt;

/// <summary>As that of other enemies, but its unit falls when it dies.</summary>
public sealed class FlyingEnemyUnitPrimaryStateManager : UnitPrimaryStateManager<IFlyingEnemyUnitState>
{
    protected override void preCacheStates()
    {
        base.preCacheStates();
        preCache(new EnemyMovingAlongPathState(SceneObject, this), typeof(SteeringAlongPathState));
        preCache(new FlyingUnitDyingState(SceneObject, this), typeof(DyingState));
        preCache(new EnemyIdleState(SceneObject, this), typeof(IdleState));
        preCache<TurningToAngleState>(1);
        preCache<TurningToAttackTargetState>(1);
        preCache<MovingToAttackPositionState>(1);
    }
}
