/*
 * Turns the owned research into lists of ids, one list for each kind, and back.
 * PurchasedUpgradeManager fills a new record through add for each save, and walks AllLists when it
 * loads.
 */
using System.Text.Json.Serialization;

namespace Redoubt;

/// <summary>All research that the player owns, by kind and in the order in which he bought it.</summary>
public sealed class PurchasesForSerialisation : ISavedRecord
{
    public static string FileName => "pu.dat";

    public List<Serialisable> UnitWeaponUpgrades { get; set; } = [];

    public List<Serialisable> UnitCostUpgrades { get; set; } = [];

    public List<Serialisable> UnitUnlocks { get; set; } = [];

    public List<Serialisable> AbilityUnlocks { get; set; } = [];

    public List<Serialisable> AbilityRechargeUpgrades { get; set; } = [];

    public List<Serialisable> AbilityLengthUpgrades { get; set; } = [];

    public List<Serialisable> UnitSpeedUpgrades { get; set; } = [];

    public List<Serialisable> AbilityReuseUpgrades { get; set; } = [];

    /// <summary>
    /// A new kind needs its list here too, or its purchases would be saved but not loaded. These
    /// must be the lists themselves, not copies, since loading compares them by reference with what
    /// listIn returns.
    /// </summary>
    [JsonIgnore]
    internal List<Serialisable>[] AllLists =>
    [
        UnitWeaponUpgrades, UnitCostUpgrades, UnitUnlocks, AbilityUnlocks,
        AbilityRechargeUpgrades, AbilityLengthUpgrades, UnitSpeedUpgrades, AbilityReuseUpgrades,
    ];

    /// <summary>
    /// The upgrade picks the list itself, so no switch over kinds is needed; only its id is kept.
    /// </summary>
    public void add(PurchasableUpgrade upgrade) => upgrade.listIn(this).Add(new(upgrade.Id));
}
