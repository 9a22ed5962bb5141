namespace Redoubt;

public sealed class TowerPlatformPrimaryStateManager : UnitPrimaryStateManager<ITowerPlatformState>
{
    protected override void preCacheStates()
    {
        base.preCacheStates();
        preCache<IdleState>(1);
        preCache<WaitingForUpgradeToArriveState>(1);
        preCache<TowerPlatformUpgradingState>(1);
    }
}
