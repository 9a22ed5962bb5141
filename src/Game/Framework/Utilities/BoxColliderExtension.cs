using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

public static class BoxColliderExtension
{
    /// <summary>Whether the point lies inside the box; its faces are outside.</summary>
    public static bool isPointInOBB(this BoxCollider box, Vector3 point) =>
        MathUtils.isPointInOBB(box.Transform, box.Centre, box.Size, point);
}
