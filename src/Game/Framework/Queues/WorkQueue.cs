using Redoubt.Engine;

namespace Redoubt;

/// <summary>An ordered queue; the front item is the next.</summary>
public sealed class WorkQueue<T> where T : class
{
    // Queues hold a few items, so moving them along is cheaper than a node for each.
    private readonly List<T> queue = [];

    public int ItemsQueuedCount => queue.Count;

    /// <summary>From front to back.</summary>
    public IReadOnlyList<T> ItemsInQueue => queue;

    public bool isInQueue(T item) => queue.Contains(item);

    public TKind? getFirstQueued<TKind>() where TKind : class
    {
        for (var i = 0; i < queue.Count; i++)
            if (queue[i] is TKind found) return found;
        return null;
    }

    public T? peekNext() => queue.Count > 0 ? queue[0] : null;

    public void addToBottomOfQueue(T item) => queue.Add(item);

    public void addFirst(T item) => queue.Insert(0, item);

    /// <summary>The queue must not be empty.</summary>
    public T removeFirst()
    {
        var item = queue[0];
        queue.RemoveAt(0);
        return item;
    }

    public void remove(params ReadOnlySpan<T> items)
    {
        foreach (var item in items) queue.Remove(item);
    }

    public void clearQueue() => queue.Clear();

    public override string ToString() => $"ItemsQueuedCount [{queue.Count}].  Items: [{string.Join(",", queue)}]";
}

/// <summary>A component that owns a queue.</summary>
public abstract class BehaviourWorkQueue<T> : EnhancedBehaviour where T : class
{
    private const int SuspiciousDepth = 6;

    public int ItemsQueuedCount => WorkQueue.ItemsQueuedCount;

    protected WorkQueue<T> WorkQueue { get; } = new();

    public bool isInQueue(T item) => WorkQueue.isInQueue(item);

    /// <summary>The first item, from the front, of the class or a class derived from it.</summary>
    public TKind? getFirstQueued<TKind>() where TKind : class => WorkQueue.getFirstQueued<TKind>();

    public T? peekNext() => WorkQueue.peekNext();

    public virtual void addToBottomOfQueue(T item) => WorkQueue.addToBottomOfQueue(item);

    public virtual void remove(params ReadOnlySpan<T> items) => WorkQueue.remove(items);

    public override string ToString() => WorkQueue.ToString();

    protected virtual void addFirst(T item)
    {
        if (Log.IsDevelopment && ItemsQueuedCount > SuspiciousDepth)
            logError($"Queue depth is [{ItemsQueuedCount}] containing [{WorkQueue}]", logParentName: true);
        WorkQueue.addFirst(item);
    }

    protected void clearQueue()
    {
        while (peekNext() is { } item) remove(item);
    }

    protected void clearQueuedExceptNext()
    {
        while (ItemsQueuedCount > 1) remove(WorkQueue.ItemsInQueue[1]);
    }
}
