namespace Redoubt;

public sealed class CargoShipPrimaryStateManager : UnitPrimaryStateManager<ICargoShipState>
{
    protected override void preCacheStates()
    {
        base.preCacheStates();
        preCache<IdleState>(1);
        preCache<MovingToPositionState>(1);
        preCache<DeliveringUnitUpgradeState>(1);
    }
}
