using System.Numerics;

namespace Redoubt;

/// <summary>
/// A big target is in range as soon as one of the points below this object is.
/// </summary>
public sealed class AttackableTargetRangeHelper : EnhancedBehaviour
{
    public bool isInRange(Vector3 source, float range)
    {
        var points = SceneObject.Children;
        for (var i = 0; i < points.Count; i++)
            if (Vector3.DistanceSquared(points[i].Transform.Position, source) < range * range) return true;
        return false;
    }
}
