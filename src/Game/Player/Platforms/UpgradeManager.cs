namespace Redoubt;

/// <summary>What may be built in this mission, and what a sale returns.</summary>
public sealed class UpgradeManager : SingletonManager
{
    /// <summary>For all classes without a value of their own.</summary>
    private const int MaxTowerUpgradeLevel = 5;

    /// <summary>Of the last step's price.</summary>
    public const float TowerSaleFractionOfOriginalCost = 0.5f;

    public Dictionary<UnitClass, int> MaxUpgradeLevelOverrides { get; } = [];

    /// <summary>To its second level. The gun on its roof is for sale anyway.</summary>
    public bool CanUpgradeCommandCentre { get; set; } = true;

    public int getMaxUpgradeLevel(UnitClass towerClass) =>
        MaxUpgradeLevelOverrides.GetValueOrDefault(towerClass, MaxTowerUpgradeLevel);
}
