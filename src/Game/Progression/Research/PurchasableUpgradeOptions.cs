using Redoubt.Engine;

namespace Redoubt;

/// <summary>All research on one subject.</summary>
public sealed class PurchasableUpgradeOptions(string name, Sprite picture, params IReadOnlyList<PurchasableUpgrade> upgrades)
{
    public string Name { get; } = name;

    public Sprite Picture { get; } = picture;

    /// <summary>In the order in which they are shown.</summary>
    public IReadOnlyList<PurchasableUpgrade> PurchasableUpgrades { get; } = upgrades;

    /// <summary>All of them must be owned before anything of the subject can be bought.</summary>
    public IReadOnlyList<int> PrerequisiteUpgradeIds { get; init; } = [];
}
