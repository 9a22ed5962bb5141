using Redoubt.Engine;

namespace Redoubt;

/// <summary>
/// Something that the player should know and may look at. A panel shows it for a while; it is complete when the panel has gone.
/// </summary>
public abstract class Notification(Sprite? sprite, string text, Colour textColour, float? displayTime)
{
    private Action<Notification>? onCompletedCallback;

    public Sprite? Sprite { get; } = sprite;

    public string Text { get; } = text.ToUpperInvariant();

    public Colour TextColour { get; } = textColour;

    /// <summary>In seconds; none for one that stays until the player closes it.</summary>
    public float? DisplayTime { get; } = displayTime;

    /// <summary>The player has tapped it.</summary>
    public abstract void processNotification(PlayerNotificationManager manager);

    public Notification withCompletionCallback(Action<Notification> handler)
    {
        onCompletedCallback += handler;
        return this;
    }

    internal void complete()
    {
        var handlers = onCompletedCallback;
        onCompletedCallback = null;
        handlers?.Invoke(this);
    }
}
