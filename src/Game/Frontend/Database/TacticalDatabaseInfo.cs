using Redoubt.Engine;

namespace Redoubt;

/// <summary>An entry of the tactical database.</summary>
public abstract class TacticalDatabaseInfo
{
    /// <summary>The entry's key in saved progress: never changed, never used again.</summary>
    public required int UniqueId { get; init; }

    public required string TitleName { get; init; }

    public string DetailedInfo { get; init; } = "Detailed unit info";

    /// <summary>For notifications, lists and info boxes.</summary>
    public Sprite? NotificationThumbNailSprite { get; init; }

    /// <summary>For the entry's own page.</summary>
    public Sprite? TacticalDatabaseSprite { get; init; }
}
