using Redoubt.Engine;

namespace Redoubt;

/// <summary>The tactical database has a new entry; a tap opens it.</summary>
public sealed class TacticalDatabaseUpdatedNotification(TacticalDatabaseInfo entry, Colour textColour, float displayTime)
    : Notification(entry.NotificationThumbNailSprite, entry.TitleName, textColour, displayTime)
{
    /// <summary>Stands above the entry's name.</summary>
    public const string DATABASE_UPDATED_TEXT = "TACTICAL DATABASE UPDATED";

    public override void processNotification(PlayerNotificationManager manager) => manager.showTacticalDatabase?.Invoke(entry);
}
