/*
 * Makes a world-space sphere from the centre, the radius and the object's scale.
 */
using System.Numerics;

namespace Redoubt.Engine;

/// <summary>Stays round: the largest part of the scale counts.</summary>
public sealed class SphereCollider : Collider
{
    private float radius = 0.5f;

    public float Radius
    {
        get => radius;
        set => change(ref radius, value);
    }

    private protected override ConvexShape computeShape()
    {
        var scale = Vector3.Abs(Transform.Scale);
        // Signs don't count: radius 0.5 under scale (1, -3, 2) gives 1.5.
        return ConvexShape.sphere(Transform.toWorldPoint(Centre), Math.Abs(radius) * Math.Max(scale.X, Math.Max(scale.Y, scale.Z)));
    }
}
