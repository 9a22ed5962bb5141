using Redoubt.Engine;

namespace Redoubt;

/// <summary>Knows the player's active towers and tells others what happens to them. The platforms stand below its object.</summary>
public sealed partial class PlayerUnitManager : SingletonManager
{
    private readonly List<TowerUnit> activeTowerUnits = [];

    public Callback<TowerUnit> OnTowerCreatedWithUnlockedSpecialAbilityCallback { get; } = new();

    /// <summary>A build or an upgrade is over, and the player may go on with the tower.</summary>
    public Callback<TowerUnit> OnNewlyBuiltTowerBecameInteractableCallback { get; } = new();

    /// <summary>Called while the tower is still listed.</summary>
    public Callback<TowerUnit> OnTowerRemovedCallback { get; } = new();

    public Callback<TowerUnit> OnTowerUpgradeRequestedCallback { get; } = new();

    public int TotalNumberOfActiveTowers => activeTowerUnits.Count;

    public void registerActiveTower(TowerUnit tower)
    {
        activeTowerUnits.Add(tower);
        discover(tower);
        if (IsPickingUnit && tower.OwningTowerPlatform is { } platform) highlight(platform.SceneObject);
    }

    public void deregisterActiveTower(TowerUnit tower)
    {
        OnTowerRemovedCallback.invoke(tower);
        if (IsPickingUnit && tower.OwningTowerPlatform is { } platform) tryStopHighlightingPlayerUnit(platform.SceneObject);
        activeTowerUnits.Remove(tower);
    }

    public void onTowerCreatedWithUnlockedSpecialAbility(TowerUnit tower) =>
        OnTowerCreatedWithUnlockedSpecialAbilityCallback.invoke(tower);

    public void onNewlyBuiltTowerBecameInteractable(TowerUnit tower) => OnNewlyBuiltTowerBecameInteractableCallback.invoke(tower);

    public void onTowerUpgradeRequested(TowerUnit tower) => OnTowerUpgradeRequestedCallback.invoke(tower);

    /// <summary>The gun of the command centre has no platform, so it is never meant.</summary>
    public TowerUnit? findFirstTowerUnitThatCanBeUpgradedForCredits(int availableCredits, Func<TowerUnit, bool>? isWanted = null) =>
        findFirstTowerUnit(action => action is UnitUpgrade upgrade && upgrade.Cost <= availableCredits, isWanted);

    /// <summary>In the order of the scene.</summary>
    public IEnumerable<TowerPlatform> listAllTowerPlatforms()
    {
        var platforms = new List<TowerPlatform>();
        SceneObject.getComponentsInChildren(platforms, includeInactive: false);
        return platforms;
    }

    private TowerUnit? findFirstTowerUnit(Func<UnitMenuAction, bool> doesOffer, Func<TowerUnit, bool>? isWanted)
    {
        foreach (var tower in activeTowerUnits)
            if (tower.OwningTowerPlatform is { IsInteractable: true } && tower.MenuActions.Available.Any(doesOffer) && isWanted?.Invoke(tower) != false)
                return tower;
        return null;
    }
}
