namespace Redoubt;

/// <summary>Lets a few notifications through at once; the others wait in their order.</summary>
public sealed class PlayerNotificationQueue(Action<Notification> notificationProcessingMethod, int maxSimultaneousProcessingNotifications)
{
    private readonly WorkQueue<Notification> notificationQueue = new();
    private int numberOfCurrentlyProcessingNotifications;

    public void queueNotificationForDisplay(Notification notification)
    {
        notificationQueue.addToBottomOfQueue(notification);
        tryProcessNext();
    }

    private void tryProcessNext()
    {
        if (numberOfCurrentlyProcessingNotifications >= maxSimultaneousProcessingNotifications) return;
        if (notificationQueue.ItemsQueuedCount == 0) return;
        numberOfCurrentlyProcessingNotifications++;
        notificationProcessingMethod(notificationQueue.removeFirst().withCompletionCallback(_ =>
        {
            numberOfCurrentlyProcessingNotifications--;
            tryProcessNext();
        }));
    }
}
