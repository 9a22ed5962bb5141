/*
 * Prepares the bomber's states up front: idling and the bombing run.
 */
namespace Redoubt;

public sealed class BomberPrimaryStateManager : UnitPrimaryStateManager
{
    protected override void preCacheStates()
    {
        preCache<IdleState>();
        preCache<BombingRunState>();
    }
}
