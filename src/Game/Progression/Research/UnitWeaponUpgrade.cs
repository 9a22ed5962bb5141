/*
 * Turns a percentage into a multiplier and writes it to one property of a weapon. The base class
 * computes Multiplier and puts these upgrades into the shared UnitWeaponUpgrades list, while each
 * subclass chooses the property in apply. Since apply assigns the value and doesn't multiply by
 * it, two upgrades of the same kind don't add up: the last one applied counts.
 */
namespace Redoubt;

/// <summary>Research that improves the weapons of a class of units.</summary>
public abstract class UnitWeaponUpgrade(int id, string name, UnitClass unitClass, int percent)
    : UnitPurchasableUpgrade(id, $"{name}\n+{percent}%", unitClass)
{
    /// <summary>
    /// A percent of 25 gives 1.25; dividing by the integer 100 would cut that fraction to 0.
    /// </summary>
    public float Multiplier { get; } = 1 + percent / 100f;

    /// <summary>Does no more when it is applied again.</summary>
    public abstract void apply(Weapon weapon);

    internal override List<Serialisable> listIn(PurchasesForSerialisation purchases) => purchases.UnitWeaponUpgrades;
}

public sealed class UnitWeaponDamageUpgrade(int id, UnitClass unitClass, int percent)
    : UnitWeaponUpgrade(id, "Damage", unitClass, percent)
{
    public override void apply(Weapon weapon) => weapon.DamageUpgradeBoostMultiplier = Multiplier;
}

public sealed class UnitWeaponRangeUpgrade(int id, UnitClass unitClass, int percent)
    : UnitWeaponUpgrade(id, "Range", unitClass, percent)
{
    public override void apply(Weapon weapon) => weapon.RangeUpgradeBoostMultiplier = Multiplier;
}

/// <summary>Leaves weapons alone whose rate can't be changed.</summary>
public sealed class UnitRateOfDamageApplicationUpgrade(int id, UnitClass unitClass, int percent)
    : UnitWeaponUpgrade(id, "Fire Rate", unitClass, percent)
{
    public override void apply(Weapon weapon)
    {
        if (weapon is IUpgradeableRateOfDamageApplication upgradeable)
            upgradeable.RateOfDamageApplicationUpgradeBoostMultiplier = Multiplier;
    }
}
