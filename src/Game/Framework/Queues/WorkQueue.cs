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

    public void addToBottomOfQueue(T item) => queue.Add(item);

    public void addFirst(T item) => queue.Insert(0, item);

    /// <summary>The queue must not be empty.</summary>
    public T removeFirst()
    {
        var item = queue[0];
        queue.RemoveAt(0);
        return item;
    }

    public void remove(IReadOnlyList<T> items)
    {
        for (var i = 0; i < items.Count; i++) queue.Remove(items[i]);
    }

    public T? peekNext() => queue.Count > 0 ? queue[0] : null;

    public void clearQueue() => queue.Clear();

    public void clearQueuedExceptNext()
    {
        if (queue.Count > 1) queue.RemoveRange(1, queue.Count - 1);
    }

    public override string ToString() => $"ItemsQueuedCount [{queue.Count}].  Items: [{string.Join(",", queue)}]";
}
