using System.Numerics;

namespace Redoubt.Engine;

/// <summary>The smallest convex shape around some points, which may lie in a plane.</summary>
public sealed class ConvexHullCollider : Collider
{
    private ReadOnlyMemory<Vector3> points;
    private Vector3[] worldPoints = [];

    /// <summary>In the object's own space, relative to the collider's centre.</summary>
    public ReadOnlyMemory<Vector3> Points
    {
        get => points;
        set => change(ref points, value);
    }

    private protected override ConvexShape computeShape()
    {
        if (worldPoints.Length != points.Length) worldPoints = new Vector3[points.Length];
        var from = points.Span;
        var middle = Vector3.Zero;
        for (var i = 0; i < from.Length; i++)
        {
            worldPoints[i] = Transform.toWorldPoint(Centre + from[i]);
            middle += worldPoints[i] / from.Length;
        }

        if (from.Length == 0) return ConvexShape.sphere(Transform.toWorldPoint(Centre), 0);
        for (var i = 0; i < worldPoints.Length; i++) worldPoints[i] -= middle;
        return ConvexShape.hull(middle, worldPoints);
    }
}
