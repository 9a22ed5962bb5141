using System.Numerics;

namespace Redoubt.Engine;

public enum CapsuleAxis
{
    X,
    Y,
    Z,
}

/// <summary>A tube with round ends. Never shorter than its two ends: then it is a sphere.</summary>
public sealed class CapsuleCollider : Collider
{
    private float radius = 0.5f;
    private float height = 1;
    private int axis = (int)CapsuleAxis.Y;

    public float Radius
    {
        get => radius;
        set => change(ref radius, value);
    }

    /// <summary>The whole length, round ends included.</summary>
    public float Height
    {
        get => height;
        set => change(ref height, value);
    }

    public CapsuleAxis Axis
    {
        get => (CapsuleAxis)axis;
        set => change(ref axis, (int)value);
    }

    private protected override ConvexShape computeShape()
    {
        var scale = Vector3.Abs(Transform.Scale);
        var worldRadius = Math.Abs(radius) * Math.Max(scale[(axis + 1) % 3], scale[(axis + 2) % 3]);
        var half = Vector3.Zero;
        half[axis] = Math.Max(0, Math.Abs(height) * scale[axis] / 2 - worldRadius);
        return ConvexShape.line(Transform.toWorldPoint(Centre), Transform.toWorldDirection(half), worldRadius);
    }
}
