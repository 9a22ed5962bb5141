namespace Redoubt;

/// <summary>What the player's research changes in battle. Fractions are 0 without research.</summary>
public sealed partial class PurchasedUpgradeManager
{
    public IReadOnlyList<UnitWeaponUpgrade> listUnitWeaponUpgrades(UnitClass unitClass) =>
        [.. purchasedUpgrades.OfType<UnitWeaponUpgrade>().Where(upgrade => upgrade.UnitClass == unitClass)];

    /// <summary>For who shows how far a weapon reaches before there is one.</summary>
    public float getWeaponRangeMultiplier(UnitClass unitClass) => find<UnitWeaponRangeUpgrade>(unitClass)?.Multiplier ?? 1;

    public float getCostReductionFraction(UnitClass unitClass) => find<UnitCostUpgrade>(unitClass)?.UpgradeFraction ?? 0;

    public float getUnitSpeedBoostFraction(UnitClass unitClass) => find<UnitSpeedUpgrade>(unitClass)?.UpgradeFraction ?? 0;

    public float getAbilityLengthBoostFraction(AbilityClass abilityClass) => find<AbilityLengthUpgrade>(abilityClass)?.UpgradeFraction ?? 0;

    public float getAbilityRechargeTimeReductionFraction(AbilityClass abilityClass) =>
        find<AbilityRechargeUpgrade>(abilityClass)?.UpgradeFraction ?? 0;

    /// <summary>0 without research.</summary>
    public int getAbilityExecutionsPerChargeMultiplier(AbilityClass abilityClass) =>
        find<AbilityReuseUpgrade>(abilityClass)?.ExecutionsPerCharge ?? 0;

    /// <summary>Research could unlock it, but the player hasn't bought that yet.</summary>
    public bool isAbilityLocked(AbilityClass abilityClass)
    {
        foreach (var upgrade in sharedPurchasableUpgradeRegistry.AllPurchasableUpgrades)
            if (upgrade is AbilityUnlockUpgrade unlock && unlock.AbilityClass == abilityClass) return !isOwned(unlock);
        return false;
    }

    /// <summary>Research that isn't owned unlocks exactly this level.</summary>
    public bool isUnitUpgradeLocked(UnitClass unitClass, int upgradeLevel)
    {
        foreach (var upgrade in sharedPurchasableUpgradeRegistry.AllPurchasableUpgrades)
            if (upgrade is UnitUnlockUpgrade unlock && unlock.UnitClass == unitClass && unlock.UnlockLevel == upgradeLevel) return !isOwned(unlock);
        return false;
    }

    // Menus ask in every frame, so these allocate nothing.

    private T? find<T>(UnitClass unitClass) where T : UnitPurchasableUpgrade
    {
        foreach (var upgrade in purchasedUpgrades)
            if (upgrade is T found && found.UnitClass == unitClass) return found;
        return null;
    }

    private T? find<T>(AbilityClass abilityClass) where T : AbilityPurchasableUpgrade
    {
        foreach (var upgrade in purchasedUpgrades)
            if (upgrade is T found && found.AbilityClass == abilityClass) return found;
        return null;
    }
}
