/*
 * Turns a size in the object's own space into a turned world box, rebuilt when next asked for
 * after a change.
 */
using System.Numerics;

namespace Redoubt.Engine;

public sealed class BoxCollider : Collider
{
    private Vector3 size = Vector3.One;

    public Vector3 Size
    {
        get => size;
        set => change(ref size, value);
    }

    private protected override ConvexShape computeShape() =>
        ConvexShape.box(Transform.toWorldPoint(Centre), size * Transform.Scale, Transform.Rotation);
}
