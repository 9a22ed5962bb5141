/*
 * Defines the four kinds of ability research: unlocking, longer effect, faster recharge and
 * repeated use. Each builds its short text from its numbers and keeps the value that
 * PurchasedUpgradeManager looks up by type and ability class. Through listIn each kind also names
 * its list in the saved purchases.
 */
namespace Redoubt;

/// <summary>Research that serves one of the player's abilities.</summary>
public abstract class AbilityPurchasableUpgrade(int id, string shortText, AbilityClass abilityClass) : PurchasableUpgrade(id, shortText)
{
    public AbilityClass AbilityClass { get; } = abilityClass;
}

public sealed class AbilityUnlockUpgrade(int id, string name, AbilityClass abilityClass)
    : AbilityPurchasableUpgrade(id, name, abilityClass)
{
    /// <summary>
    /// Used both for saving and loading: an id found in any list but this one is dropped with a
    /// warning.
    /// </summary>
    internal override List<Serialisable> listIn(PurchasesForSerialisation purchases) => purchases.AbilityUnlocks;
}

/// <summary>The ability works for longer.</summary>
public sealed class AbilityLengthUpgrade(int id, string name, AbilityClass abilityClass, int percent)
    : AbilityPurchasableUpgrade(id, $"{name}\n+{percent}%", abilityClass)
{
    /// <summary>
    /// Dividing by 100f keeps the fraction: 25 becomes 0.25, where whole numbers would give 0.
    /// </summary>
    public float UpgradeFraction { get; } = percent / 100f;

    internal override List<Serialisable> listIn(PurchasesForSerialisation purchases) => purchases.AbilityLengthUpgrades;
}

/// <summary>The ability is ready again sooner.</summary>
public sealed class AbilityRechargeUpgrade(int id, AbilityClass abilityClass, int percent)
    : AbilityPurchasableUpgrade(id, $"Recharge\n-{percent}%", abilityClass)
{
    /// <summary>
    /// Positive although the text shows a minus: 20 is shown as -20% and kept as 0.2, the part to
    /// be taken off.
    /// </summary>
    public float UpgradeFraction { get; } = percent / 100f;

    internal override List<Serialisable> listIn(PurchasesForSerialisation purchases) => purchases.AbilityRechargeUpgrades;
}

/// <summary>The ability can be used several times for each charge.</summary>
public sealed class AbilityReuseUpgrade(int id, AbilityClass abilityClass, int executionsPerCharge)
    : AbilityPurchasableUpgrade(id, $"Reuse x{executionsPerCharge}", abilityClass)
{
    /// <summary>
    /// Without this research the manager reports 0, not 1, so callers must handle that case.
    /// </summary>
    public int ExecutionsPerCharge { get; } = executionsPerCharge;

    internal override List<Serialisable> listIn(PurchasesForSerialisation purchases) => purchases.AbilityReuseUpgrades;
}
