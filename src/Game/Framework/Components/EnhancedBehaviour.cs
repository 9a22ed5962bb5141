using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>
/// Base of nearly every component of the game: places, pool life, log lines and look-ups among the ancestors.
/// Overrides of the hooks call the base first.
/// </summary>
public abstract partial class EnhancedBehaviour : Component
{
    private InstanceSerialisationIdentifier? identity;
    private Callback? releaseCallback;
    private CachedPerFrame<Vector3> positionCache;

    public virtual Vector3 Position
    {
        get => Transform.Position;
        set => Transform.Position = value;
    }

    /// <summary>The world position as it was when first asked for in this frame.</summary>
    public Vector3 CachedPosition
    {
        get
        {
            if (!positionCache.IsValid) positionCache.CachedValue = Transform.Position;
            return positionCache.CachedValue;
        }
    }

    public virtual Vector3 LocalPosition
    {
        get => Transform.LocalPosition;
        set => Transform.LocalPosition = value;
    }

    /// <summary>x and y of the world position; setting them keeps z.</summary>
    public Vector2 Position2D
    {
        get => Transform.Position.asVector2();
        set => Position = new Vector3(value, Position.Z);
    }

    public Vector3 LocalScale
    {
        get => Transform.LocalScale;
        set => Transform.LocalScale = value;
    }

    public Quaternion Rotation
    {
        get => Transform.Rotation;
        set => Transform.Rotation = value;
    }

    /// <summary>The object sits parked in the pool.</summary>
    public bool IsInCache
    {
        get;
        internal set
        {
            field = value;
            // The next use may begin in the same frame, elsewhere.
            positionCache = default;
        }
    }

    /// <summary>A release to the pool is under way.</summary>
    public bool IsPreparingForCache { get; internal set; }

    public bool IsInCacheOrIsBeingPreparedForCached => IsInCache || IsPreparingForCache;

    /// <summary>Its holder has left play and taken it along.</summary>
    public bool HasLeftWithHolder => SceneObject is { Active: true, ActiveInHierarchy: false };

    /// <summary>The pool wakes the new object and puts it to sleep again, so that its first use costs nothing.</summary>
    public bool IsProcessingPreCacheWarmUp { get; internal set; }

    /// <summary>
    /// How often the object has been taken from the pool again. Who holds a pooled object beyond a call keeps
    /// this number with it: once it has changed, the object is somebody else's.
    /// </summary>
    public int Generation { get; private set; }

    /// <summary>Handlers to call at the next release to the pool; they are dropped with it.</summary>
    public Callback OnReleaseCallback => releaseCallback ??= new();

    /// <summary>The object is being returned to the pool.</summary>
    public virtual void onRelease()
    {
        stopTweens();
        releaseCallback?.invoke();
        releaseCallback?.clear();
    }

    /// <summary>The object has just been taken from the pool again; not called on a new one.</summary>
    public virtual void onLoadFromCacheComplete() => Generation++;

    protected override void onCreated()
    {
        identity = SceneObject.getComponentInParents<InstanceSerialisationIdentifier>(includeSelf: true);
        identity?.registerCacheable(this);
    }

    protected override void onDestroyed() => identity?.deregisterCacheable(this);
}
