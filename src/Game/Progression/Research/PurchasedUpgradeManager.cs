namespace Redoubt;

/// <summary>What the player's research changes in battle.</summary>
public sealed partial class PurchasedUpgradeManager : SingletonManager
{
    /// <summary>0 without research.</summary>
    public float getCostReductionFraction(UnitClass unitClass) => 0;

    /// <summary>Research that isn't owned unlocks exactly this level.</summary>
    public bool isUnitUpgradeLocked(UnitClass unitClass, int upgradeLevel) => false;

    public IReadOnlyList<IWeaponUpgrade> listUnitWeaponUpgrades(UnitClass unitClass) => [];
}
