/*
 * Puts a WorkQueue inside a component and forwards to it, so that derived classes can add their
 * own rules by overriding the virtual methods. The queue is private: a derived class changes it
 * through these methods and sees its items through a read-only view.
 */
using Redoubt.Engine;

namespace Redoubt;

/// <summary>A component that owns a queue.</summary>
public abstract class BehaviourWorkQueue<T> : EnhancedBehaviour where T : class
{
    private const int SuspiciousDepth = 6;

    private readonly WorkQueue<T> workQueue = new();

    public int ItemsQueuedCount => workQueue.ItemsQueuedCount;

    protected IReadOnlyList<T> ItemsInQueue => workQueue.ItemsInQueue;

    public bool isInQueue(T item) => workQueue.isInQueue(item);

    /// <summary>The first item, from the front, of the class or a class derived from it.</summary>
    public TKind? getFirstQueued<TKind>() where TKind : class => workQueue.getFirstQueued<TKind>();

    public T? peekNext() => workQueue.peekNext();

    public virtual void addToBottomOfQueue(T item) => workQueue.addToBottomOfQueue(item);

    /// <summary>
    /// Throws on an empty queue, where peekNext returns null, so check ItemsQueuedCount first.
    /// </summary>
    public virtual T removeFirst() => workQueue.removeFirst();

    public virtual void remove(IReadOnlyList<T> items) => workQueue.remove(items);

    public override string ToString() => workQueue.ToString();

    protected virtual void addFirst(T item)
    {
        // Counted before the insert, so the error first shows when 7 items wait and an eighth
        // comes. The item is still put in front.
        if (Log.IsDevelopment && ItemsQueuedCount > SuspiciousDepth)
            logError($"Queue depth is [{ItemsQueuedCount}] containing [{workQueue}]", logParentName: true);
        workQueue.addFirst(item);
    }

    protected virtual void clearQueue() => workQueue.clearQueue();

    protected virtual void clearQueuedExceptNext() => workQueue.clearQueuedExceptNext();

    /// <summary>Empties the queue without telling derived classes.</summary>
    private protected void dropQueue() => workQueue.clearQueue();
}
