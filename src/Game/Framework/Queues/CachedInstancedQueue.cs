namespace Redoubt;

/// <summary>
/// An item that is used again and again. Who keeps one beyond a call keeps its <see cref="Generation"/> with it: once
/// that has changed, the item does another job.
/// </summary>
public abstract class ReusableWorkItem : ExecutableWorkItem
{
    /// <summary>Parked until it is needed again.</summary>
    public bool InCache { get; private set; }

    /// <summary>-1 in its first use, one more in each later one.</summary>
    public int Generation { get; private set; } = -1;

    /// <summary>Back to the defaults, before the next use.</summary>
    public virtual void resetInternalState() => AbortCurrentItemBeingExecuted = false;

    public void onAddToCache() => InCache = true;

    public void onLoadFromCache()
    {
        InCache = false;
        Generation++;
    }
}

/// <summary>Parks the items it has done with, by their class, and hands them out again.</summary>
public abstract class CachedInstancedQueue<T> : ExecutableWorkQueue<T> where T : ReusableWorkItem
{
    private readonly Dictionary<Type, Queue<T>> cachedInstances = [];

    public override T? BeingExecuted
    {
        get => base.BeingExecuted;
        protected set
        {
            var previous = base.BeingExecuted;
            base.BeingExecuted = value;
            if (previous is not null) addToCacheUnlessInUse(previous);
        }
    }

    /// <summary>Ready to be set up: a parked item, reset, or a new one.</summary>
    public TItem getInstance<TItem>() where TItem : T, new()
    {
        if (!getCached(typeof(TItem)).TryDequeue(out var item)) return createInstance<TItem>();
        item.resetInternalState();
        item.onLoadFromCache();
        return (TItem)item;
    }

    /// <summary>Takes the items out of the queue and parks them.</summary>
    public override void remove(params ReadOnlySpan<T> items)
    {
        base.remove(items);
        foreach (var item in items) addToCacheUnlessInUse(item);
    }

    /// <summary>Makes items in advance, unless there have been such items already.</summary>
    protected internal void preCache<TItem>(int count = 1) where TItem : T, new()
    {
        if (cachedInstances.ContainsKey(typeof(TItem))) return;
        for (var i = 0; i < count; i++) addToCache(createInstance<TItem>());
    }

    /// <summary>For items that were taken only to be there when they are needed.</summary>
    public void park(params ReadOnlySpan<T> items)
    {
        foreach (var item in items) addToCache(item);
    }

    protected virtual TItem createInstance<TItem>() where TItem : T, new() => new();

    protected void addToCache(T item)
    {
        // Parked twice it could be handed out twice.
        if (item.InCache) return;
        item.onAddToCache();
        getCached(item.GetType()).Enqueue(item);
    }

    /// <summary>An item may run and wait for another turn at once.</summary>
    private void addToCacheUnlessInUse(T item)
    {
        if (item != BeingExecuted && !isInQueue(item)) addToCache(item);
    }

    private Queue<T> getCached(Type type)
    {
        if (!cachedInstances.TryGetValue(type, out var cached)) cachedInstances[type] = cached = new();
        return cached;
    }
}
