/*
 * Names three platform states to be cached ahead; TowerPlatformSellingState isn't among them.
 */
namespace Redoubt;

public sealed class TowerPlatformPrimaryStateManager : UnitPrimaryStateManager
{
    protected override void preCacheStates()
    {
        preCache<IdleState>();
        preCache<WaitingForUpgradeToArriveState>();
        preCache<TowerPlatformUpgradingState>();
    }
}
