using Redoubt.Engine;

namespace Redoubt;

/// <summary>A piece of research: bought once with tech points, it counts in every mission.</summary>
/// <param name="id">Stands in saved purchases: never changed, never used again.</param>
/// <param name="shortText">The name, and below it what the upgrade changes.</param>
public abstract class PurchasableUpgrade(int id, string shortText)
{
    public int Id { get; } = id;

    /// <summary>In tech points.</summary>
    public required int Cost { get; init; }

    public int RequiredExperienceLevel { get; init; } = 1;

    /// <summary>All of them must be owned first.</summary>
    public IReadOnlyList<int> PrerequisiteUpgradeIds { get; init; } = [];

    public required Sprite UpgradeImage { get; init; }

    public string UpgradeDescShort { get; } = shortText;

    public required string UpgradeDescLong { get; init; }

    /// <summary>What the player reads in the database from then on.</summary>
    public TacticalDatabaseInfo? TacticalDatabaseInfo { get; init; }

    /// <summary>Where a record keeps purchases of this kind.</summary>
    internal abstract List<Serialisable> listIn(PurchasesForSerialisation purchases);
}
