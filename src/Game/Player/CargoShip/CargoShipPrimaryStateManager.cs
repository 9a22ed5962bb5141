/*
 * Prepares the ship's states up front: idling, moving to a position and delivering an upgrade.
 */
namespace Redoubt;

public sealed class CargoShipPrimaryStateManager : UnitPrimaryStateManager
{
    protected override void preCacheStates()
    {
        preCache<IdleState>();
        preCache<MovingToPositionState>();
        preCache<DeliveringUnitUpgradeState>();
    }
}
