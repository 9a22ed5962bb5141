namespace Redoubt;

/// <summary>Research that serves all units of a class.</summary>
public abstract class UnitPurchasableUpgrade(int id, string shortText, UnitClass unitClass) : PurchasableUpgrade(id, shortText)
{
    public UnitClass UnitClass { get; } = unitClass;
}

/// <summary>Allows a step that is then paid for in the battle.</summary>
public sealed class UnitUnlockUpgrade(int id, string name, UnitClass unitClass, int unlockLevel)
    : UnitPurchasableUpgrade(id, name, unitClass)
{
    public int UnlockLevel { get; } = unlockLevel;

    internal override List<Serialisable> listIn(PurchasesForSerialisation purchases) => purchases.UnitUnlocks;
}

/// <summary>Every step of the class costs less.</summary>
public sealed class UnitCostUpgrade(int id, UnitClass unitClass, int percent)
    : UnitPurchasableUpgrade(id, $"Cost\n-{percent}%", unitClass)
{
    public float UpgradeFraction { get; } = percent / 100f;

    internal override List<Serialisable> listIn(PurchasesForSerialisation purchases) => purchases.UnitCostUpgrades;
}

/// <summary>The units fly faster.</summary>
public sealed class UnitSpeedUpgrade(int id, UnitClass unitClass, int percent)
    : UnitPurchasableUpgrade(id, $"Speed\n+{percent}%", unitClass)
{
    public float UpgradeFraction { get; } = percent / 100f;

    internal override List<Serialisable> listIn(PurchasesForSerialisation purchases) => purchases.UnitSpeedUpgrades;
}
