using System.Numerics;

namespace Redoubt.Engine;

/// <summary>
/// A shape that queries find and triggers notice. It follows its object's transform, scale included,
/// and reports to the components on its own object only.
/// </summary>
public abstract class Collider : Component
{
    private Vector3 centre;
    private bool isTrigger;
    private ConvexShape shape;
    private int shapeVersion = -1;
    private Vector3 testedCentre;
    private float testedRadius;
    private float leeway;
    private Vector3 roomCentre;
    private float roomRadius = -1;

    protected Collider() => Proxy = new ColliderProxy(this);

    /// <summary>In the object's own space.</summary>
    public Vector3 Centre
    {
        get => centre;
        set => change(ref centre, value);
    }

    /// <summary>A trigger notices what touches it and is not hit by queries unless they ask for triggers.</summary>
    public bool IsTrigger
    {
        get => isTrigger;
        set => change(ref isTrigger, value);
    }

    /// <summary>The box along the world axes that just holds the collider.</summary>
    public Bounds WorldBounds => Shape.bounds();

    internal ref readonly ConvexShape Shape
    {
        get
        {
            var version = Transform.Version;
            if (shapeVersion != version)
            {
                shape = computeShape();
                shapeVersion = version;
            }

            return ref shape;
        }
    }

    /// <summary>The shape as the search trees know it, without asking the transform again.</summary>
    internal ref readonly ConvexShape PlacedShape => ref shape;

    /// <summary>The layer as the search trees know it.</summary>
    internal int PlacedLayer { get; set; }

    /// <summary>Where the collider stands in the search trees.</summary>
    internal ColliderProxy Proxy { get; }

    /// <summary>Its place among all colliders that take part, or -1.</summary>
    internal int Index { get; set; } = -1;

    /// <summary>Counts how often the collider has gone, so that one that came back is not taken for its former self.</summary>
    internal int Life { get; set; }

    /// <summary>Whether others than its present pairs may have come near.</summary>
    internal bool IsNewlyPlaced { get; set; }

    internal bool IsMoved { get; set; }

    /// <summary>The step before which it was last moved or changed.</summary>
    internal int LastMove { get; set; }

    internal bool IsTestPending { get; set; }

    internal int LastSearch { get; set; }

    internal List<TriggerPair> Pairs { get; } = new(16);

    /// <summary>The next collider on the same object.</summary>
    internal Collider? NextOnObject { get; set; }

    /// <summary>It has moved so little since its pairs were tested that none of them can have begun or ceased to touch.</summary>
    internal bool IsWithinLeeway =>
        leeway > 0 && shape.Radius == testedRadius && Vector3.DistanceSquared(shape.Centre, testedCentre) < leeway * leeway;

    /// <summary>The nearest point of the collider; the given one when it lies inside.</summary>
    public Vector3 closestPoint(Vector3 point) => Shape.closestPoint(point);

    /// <summary>Casts a ray against this collider alone, whatever its layer, solid or trigger.</summary>
    public bool rayCast(Vector3 origin, Vector3 direction, float maxDistance, out RayHit hit)
    {
        hit = default;
        if (!IsActiveAndEnabled || direction == Vector3.Zero) return false;
        direction = Vector3.Normalize(direction);
        if (!Shape.rayCast(origin, direction, maxDistance, out var distance, out var normal)) return false;
        hit = new RayHit(this, origin + direction * distance, normal, distance);
        return true;
    }

    /// <summary>
    /// A sphere that has not left the room around it in the search trees. Most of a crowd's moves end here, without a look
    /// at the trees.
    /// </summary>
    internal bool isWithinRoom()
    {
        ref readonly var now = ref Shape;
        if (now.Radius != roomRadius || PlacedLayer != SceneObject.Layer) return false;
        var way = Vector3.Abs(now.Centre - roomCentre);
        return MathF.Max(way.X, MathF.Max(way.Y, way.Z)) < ColliderProxy.Room * 0.99f;
    }

    /// <summary>The search trees have just made room around the collider.</summary>
    internal void noteRoom() => (roomCentre, roomRadius) = (shape.Centre, shape.IsRound ? shape.Radius : -1);

    /// <summary>All pairs are about to be tested; each then limits the leeway.</summary>
    internal void beginTest()
    {
        testedCentre = shape.Centre;
        testedRadius = shape.Radius;
        leeway = shape.IsRound ? float.MaxValue : 0;
    }

    /// <param name="way">How far the collider may go from here without a change in one of its pairs.</param>
    internal void limitLeeway(float way)
    {
        const float roundingError = 1e-3f;
        leeway = MathF.Min(leeway, way - roundingError - Vector3.Distance(shape.Centre, testedCentre));
    }

    protected internal sealed override void onEnabled() => ColliderIndex.add(this);

    protected internal sealed override void onDisabled()
    {
        roomRadius = -1;
        ColliderIndex.remove(this);
    }

    private protected abstract ConvexShape computeShape();

    private protected void change<T>(ref T field, T value) where T : IEquatable<T>
    {
        if (field.Equals(value)) return;
        field = value;
        shapeVersion = -1;
        roomRadius = -1;
        ColliderIndex.markMoved(this);
    }
}
