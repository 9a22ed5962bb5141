/*
 * Hands notifications to the given method in the order they came and counts those that have not
 * completed. A slot is freed only by a notification's completion callback, which also pulls the
 * next one, so one that never completes keeps its slot.
 */
namespace Redoubt;

/// <summary>Lets a few notifications through at once; the others wait in their order.</summary>
public sealed class PlayerNotificationQueue(Action<Notification> notificationProcessingMethod, int maxSimultaneousProcessingNotifications)
{
    private readonly Queue<Notification> notificationQueue = new();
    private int numberOfCurrentlyProcessingNotifications;

    /// <summary>Those that are seen already stay.</summary>
    public bool IsHeldBack
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            // Each call fills at most one slot: with a limit of 2 and five waiting, two calls
            // start two.
            for (var i = 0; i < maxSimultaneousProcessingNotifications; i++) tryProcessNext();
        }
    }

    public void queueNotificationForDisplay(Notification notification)
    {
        notificationQueue.Enqueue(notification);
        tryProcessNext();
    }

    private void tryProcessNext()
    {
        if (IsHeldBack || numberOfCurrentlyProcessingNotifications >= maxSimultaneousProcessingNotifications) return;
        if (notificationQueue.Count == 0) return;
        // Counted first, since the method may complete the notification before it returns.
        numberOfCurrentlyProcessingNotifications++;
        notificationProcessingMethod(notificationQueue.Dequeue().withCompletionCallback(_ =>
        {
            numberOfCurrentlyProcessingNotifications--;
            tryProcessNext();
        }));
    }
}
