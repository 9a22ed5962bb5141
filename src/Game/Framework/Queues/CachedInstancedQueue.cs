namespace Redoubt;

/// <summary>
/// Parks the items it has done with and hands them out again. Items are asked for by a class, which a derived class may
/// serve with a more special one; the cache is kept by the class asked for.
/// </summary>
public abstract class CachedInstancedQueue<T> : ExecutableWorkQueue<T> where T : ReusableWorkItem
{
    private readonly Dictionary<Type, Type> previouslyRequestedDerivedToBaseTypeMappingForUnit = [];
    private readonly Dictionary<Type, Type> previouslyRequestedBaseToDerivedTypeMappingForUnit = [];
    private readonly Dictionary<Type, Queue<T>> cachedInstances = [];
    private T? beingExecuted;

    /// <summary>The item replaced here is parked, unless it waits in the queue for another turn.</summary>
    public override T? BeingExecuted
    {
        get => beingExecuted;
        set
        {
            var previous = beingExecuted;
            beingExecuted = value;
            if (previous is not null && previous != value && !isInQueue(previous)) addToCache(previous);
        }
    }

    /// <summary>A ready item for the class asked for: a parked one, reset, or a new one.</summary>
    public T getInstance(Type type)
    {
        if (getPreviouslyRequestedLinkedStateType(type) is not { } requested
            || !cachedInstances.TryGetValue(requested, out var parked)
            || !parked.TryDequeue(out var item)) return createInstance(type);
        item.resetInternalState();
        item.onLoadFromCache();
        return item;
    }

    /// <summary>Parks the listed items, queued or not, and takes them out of the queue.</summary>
    public override void remove(IReadOnlyList<T> items)
    {
        base.remove(items);
        for (var i = 0; i < items.Count; i++) letGo(items[i]);
    }

    /// <summary>Which concrete class serves the class asked for; recorded before an item of it can be parked.</summary>
    public void cachedRequestedDerivedToBaseTypeMapping(Type concrete, Type requested)
    {
        previouslyRequestedDerivedToBaseTypeMappingForUnit[concrete] = requested;
        previouslyRequestedBaseToDerivedTypeMappingForUnit[requested] = concrete;
    }

    public Type? getPreviouslyRequestedDerivedType(Type requested) =>
        previouslyRequestedBaseToDerivedTypeMappingForUnit.GetValueOrDefault(requested);

    /// <summary>The class under which items asked for by this one are parked; the class may be a concrete one itself.</summary>
    public Type? getPreviouslyRequestedLinkedStateType(Type type) =>
        getPreviouslyRequestedBaseType(type) ??
        (getPreviouslyRequestedDerivedType(type) is { } concrete ? getPreviouslyRequestedBaseType(concrete) : null);

    protected Type? getPreviouslyRequestedBaseType(Type concrete) =>
        previouslyRequestedDerivedToBaseTypeMappingForUnit.GetValueOrDefault(concrete);

    protected TItem getInstance<TItem>() where TItem : T => (TItem)getInstance(typeof(TItem));

    protected void addToCache(T item) => addToCache(getPreviouslyRequestedBaseType(item.GetType())!, item);

    /// <summary>An item that is parked already stays where it is, so that it can't be handed out twice.</summary>
    protected void addToCache(Type requested, T item)
    {
        if (item.InCache) return;
        if (!cachedInstances.TryGetValue(requested, out var parked)) cachedInstances[requested] = parked = new();
        item.onAddToCache();
        parked.Enqueue(item);
    }

    protected override void clearQueue()
    {
        for (var i = 0; i < ItemsQueuedCount; i++) letGo(ItemsInQueue[i]);
        base.clearQueue();
    }

    protected override void clearQueuedExceptNext()
    {
        for (var i = 1; i < ItemsQueuedCount; i++)
            if (ItemsInQueue[i] != ItemsInQueue[0]) letGo(ItemsInQueue[i]);
        base.clearQueuedExceptNext();
    }

    /// <summary>A new item for the class asked for.</summary>
    protected abstract T createInstance(Type type);

    /// <summary>The concrete class that serves the class asked for.</summary>
    protected abstract Type getDerivedStateType(Type requested);

    /// <summary>The running item is parked when it ends.</summary>
    private void letGo(T item)
    {
        if (item != beingExecuted) addToCache(item);
    }
}
