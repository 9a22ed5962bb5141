using Redoubt.Engine;

namespace Redoubt;

/// <summary>
/// Sits on the root of every instance of a template: says which template it is, and which of its components take part
/// in the life of the pool.
/// </summary>
public sealed class InstanceSerialisationIdentifier : EnhancedBehaviour
{
    // In the order of their creation; this one is the first.
    private readonly List<EnhancedBehaviour> cacheables = [];

    public InstanceSerialisationIdentifier() => cacheables.Add(this);

    /// <summary>The pool keeps released instances by it.</summary>
    public Template Template { get; internal set; } = null!;

    /// <summary>Made in advance, and never taken from the pool yet.</summary>
    internal bool IsUnused { get; set; }

    internal void registerCacheable(EnhancedBehaviour cacheable)
    {
        cacheables.Add(cacheable);
        // What is created below a parked instance starts parked.
        cacheable.IsInCache = IsInCache;
    }

    internal void deregisterCacheable(EnhancedBehaviour cacheable) => cacheables.Remove(cacheable);

    /// <summary>
    /// Tells all components of the release, the last registered first. One that fails doesn't keep the object in play.
    /// </summary>
    internal void prepareForCache()
    {
        // From now on: what ends with the release, such as a unit's dying state, may ask for one itself.
        IsPreparingForCache = true;
        for (var i = cacheables.Count - 1; i >= 0; i = Math.Min(i, cacheables.Count) - 1)
        {
            var cacheable = cacheables[i];
            cacheable.IsPreparingForCache = true;
            try
            {
                cacheable.onRelease();
            }
            catch (Exception exception)
            {
                Log.exception(exception, cacheable);
            }
        }
    }

    internal void enterCache()
    {
        for (var i = 0; i < cacheables.Count; i++)
        {
            cacheables[i].IsInCache = true;
            cacheables[i].IsPreparingForCache = false;
        }
    }

    internal void leaveCache()
    {
        for (var i = 0; i < cacheables.Count; i++) cacheables[i].IsInCache = false;
    }

    internal void completeLoadFromCache()
    {
        if (IsUnused)
        {
            IsUnused = false;
            return;
        }

        for (var i = 0; i < cacheables.Count; i++) cacheables[i].onLoadFromCacheComplete();
    }

    protected override void onCreated() { }

    protected override void onDestroyed() { }
}
