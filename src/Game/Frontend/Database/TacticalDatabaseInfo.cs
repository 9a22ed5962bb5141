using Redoubt.Engine;

namespace Redoubt;

/// <summary>An entry of the tactical database.</summary>
public abstract class TacticalDatabaseInfo
{
    /// <summary>The entry's key in saved progress: never changed, never used again.</summary>
    public required int UniqueId { get; init; }

    public required string TitleName { get; init; }

    public string DetailedInfo { get; init; } = "Detailed unit info";

    /// <summary>Read when it is first shown; none for what hasn't been drawn yet.</summary>
    public Func<Sprite>? Picture { get; init; }

    /// <summary>What is seen on the entry's own page; without it the picture is.</summary>
    public Func<UnitFilm>? Film { get; set; }

    /// <summary>For notifications, lists and info boxes.</summary>
    public Sprite? NotificationThumbNailSprite => Picture?.Invoke();

    /// <summary>For the entry's own page.</summary>
    public Sprite? TacticalDatabaseSprite => Picture?.Invoke();
}
