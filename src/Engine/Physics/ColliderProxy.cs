using System.Numerics;
using Jitter2.Collision;
using Jitter2.LinearMath;

namespace Redoubt.Engine;

/// <summary>
/// Stands for a collider in a search tree, with some room around it, so that a walker does not have to move
/// in the tree at every step.
/// </summary>
internal sealed class ColliderProxy(Collider collider) : IDynamicTreeProxy
{
    public const float Room = 0.3f;

    private const float WorldEdge = 1e5f;

    private Bounds box;
    private JBoundingBox place;

    /// <summary>The collider's bounds with their room.</summary>
    public ref readonly Bounds Box => ref box;

    public Collider Collider { get; } = collider;

    public ColliderTree? Tree { get; set; }

    /// <summary>Its place among those whose move the tree has not carried out yet, or -1.</summary>
    public int MovedIndex { get; set; } = -1;

    public int NodePtr { get; set; } = -1;

    public int SetIndex { get; set; } = -1;

    public JVector Velocity => default;

    /// <summary>As the tree knows it.</summary>
    public JBoundingBox WorldBoundingBox => place;

    /// <summary>Whether the collider is still inside, and not much smaller than its room.</summary>
    public bool fits(Bounds bounds) =>
        Vector3.Min(box.Min, bounds.Min) == box.Min && Vector3.Max(box.Max, bounds.Max) == box.Max
        && Vector3.Min(box.Size, bounds.Size + new Vector3(4 * Room)) == box.Size;

    public void takePlace() => place = new(box.Min, box.Max);

    public void surround(Bounds bounds)
    {
        box.Min = keepInWorld(bounds.Min - new Vector3(Room));
        box.Max = keepInWorld(bounds.Max + new Vector3(Room));
    }

    /// <summary>One collider at an invalid place must not spoil the tree for all others.</summary>
    private static Vector3 keepInWorld(Vector3 point) =>
        Vector3.MaxNumber(Vector3.MinNumber(point, new Vector3(WorldEdge)), new Vector3(-WorldEdge));
}
