namespace Redoubt;

/// <summary>
/// An item that is used again and again. Who keeps one beyond a call keeps its <see cref="Generation"/> with it: once
/// that has changed, the item does another job.
/// </summary>
public abstract class ReusableWorkItem : ExecutableWorkItem
{
    public bool InCache { get; private set; }

    /// <summary>-1 in its first use, one more in each later one.</summary>
    public int Generation { get; private set; } = -1;

    /// <summary>Back to the defaults, before the next use.</summary>
    public virtual void resetInternalState() => AbortCurrentItemBeingExecuted = false;

    public virtual void onAddToCache() => InCache = true;

    public virtual void onLoadFromCache()
    {
        InCache = false;
        Generation++;
    }
}
