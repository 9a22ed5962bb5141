namespace Redoubt;

public sealed class AirDronePrimaryStateManager : UnitPrimaryStateManager<IAirDroneState>
{
    protected override void preCacheStates()
    {
        base.preCacheStates();
        preCache<IdleState>(1);
        preCache<MovingToPositionState>(1);
        preCache<AirDroneCirclingUnitState>(1);
    }
}
