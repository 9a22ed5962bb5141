/*
 * Has the drone's idle, moving and circling states cached ahead of use.
 */
namespace Redoubt;

public sealed class AirDronePrimaryStateManager : UnitPrimaryStateManager
{
    protected override void preCacheStates()
    {
        preCache<IdleState>();
        preCache<MovingToPositionState>();
        preCache<AirDroneCirclingUnitState>();
    }
}
