/*
 * Holds the research subjects in the order given, with a flat array of their upgrades built once
 * at construction, which serves the lookup by id.
 */
namespace Redoubt;

/// <summary>The whole research tree.</summary>
public sealed class SharedPurchasableUpgradeRegistry(params IReadOnlyList<PurchasableUpgradeOptions> subjects)
{
    public IReadOnlyList<PurchasableUpgradeOptions> Subjects { get; } = subjects;

    public PurchasableUpgrade[] AllPurchasableUpgrades { get; } =
        [.. subjects.SelectMany(subject => subject.PurchasableUpgrades)];

    /// <summary>
    /// Throws for an upgrade that is in no subject, whereas an unknown id below gives null.
    /// </summary>
    public PurchasableUpgradeOptions getSubject(PurchasableUpgrade upgrade) =>
        Subjects.First(subject => subject.PurchasableUpgrades.Contains(upgrade));

    public PurchasableUpgrade? getPurchasableUpgrade(int id) => AllPurchasableUpgrades.FirstOrDefault(upgrade => upgrade.Id == id);
}
