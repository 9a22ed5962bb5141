using System.Numerics;

namespace Redoubt;

/// <summary>A weapon that a tower gets, where it sits, and how the tower ranks targets for it.</summary>
public sealed class UnitWeaponDesc
{
    /// <summary>Without one the tower has no such weapon.</summary>
    public Template? WeaponTemplate { get; init; }

    /// <summary>In the tower's own space.</summary>
    public Vector3 WeaponOffset { get; set; }

    public TowerTargetPrioritisationHierarchy? SharedTargetPrioritisationHierarchy { get; init; }

    /// <summary>For reading what it was authored with.</summary>
    public Weapon? WeaponOnTemplate => WeaponTemplate?.read<Weapon>();

    public bool IsLineOfSightRequiredToHitTarget => WeaponOnTemplate!.IsLineOfSightRequiredToHitTarget;

    public static void applyPurchasedUpgrades(Weapon weapon, UnitClass owningUnitClass)
    {
        if (PurchasedUpgradeManager.IfPresent is not { } purchased) return;
        var upgrades = purchased.listUnitWeaponUpgrades(owningUnitClass);
        for (var i = 0; i < upgrades.Count; i++) upgrades[i].apply(weapon);
    }

    public float getMinRange() => WeaponOnTemplate!.Range.Min;

    // What a weapon would have that the unit got now, with the player's research.

    public float getMaxRange(UnitClass owningUnitClass) => readUpgraded(owningUnitClass, weapon => weapon.Range.Max);

    public float? getRateOfFire(UnitClass owningUnitClass) => readUpgraded(owningUnitClass, weapon => weapon.RateOfFire);

    public Range getDamageRange(UnitClass owningUnitClass) => readUpgraded(owningUnitClass, weapon => weapon.getDamageRange());

    private T readUpgraded<T>(UnitClass owningUnitClass, Func<Weapon, T> read)
    {
        var weapon = WeaponOnTemplate!;
        weapon.resetUpgrades();
        applyPurchasedUpgrades(weapon, owningUnitClass);
        var value = read(weapon);
        weapon.resetUpgrades();
        return value;
    }
}
