using Redoubt.Engine;

namespace Redoubt;

/// <summary>The tactical database has a new entry; a tap opens it.</summary>
public sealed class TacticalDatabaseUpdatedNotification(TacticalDatabaseInfo entry, string text, Colour textColour, float displayTime)
    : Notification(entry.NotificationThumbNailSprite, text, textColour, displayTime)
{
    public const string DATABASE_UPDATED_TEXT = "TACTICAL DATABASE UPDATED";

    public override void processNotification(PlayerNotificationManager manager) => manager.showTacticalDatabase?.Invoke(entry);
}
