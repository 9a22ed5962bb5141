/*
 * Implements a path over a plain array of points, without arrival actions or teleports. Distances
 * are summed anew on each call, leg by leg from the given position to the last point.
 */
using System.Numerics;

namespace Redoubt;

/// <summary>A path through bare points: nothing happens on the way.</summary>
public abstract class PointPath(Vector3[] points) : IPath
{
    public IReadOnlyList<Vector3> PathPointPositions => points;

    /// <summary>
    /// The first leg is from the first point to itself and adds nothing: points at 0, 3 and 7 on a
    /// line give 0 + 3 + 4 = 7.
    /// </summary>
    public float TotalLength => points.Length == 0 ? 0 : getRemainingDistanceAlongPath(points[0], 0);

    public int Count => points.Length;

    /// <summary>
    /// The cast turns a negative index into a huge one, so one comparison checks both bounds.
    /// </summary>
    public Vector3? getPositionOfPoint(int index) => (uint)index < (uint)points.Length ? points[index] : null;

    public float getRemainingDistanceAlongPath(Vector3 currentPosition, int nextIndexOnPath)
    {
        var distance = 0f;
        // An index at or beyond the number of points leaves the sum at 0.
        for (var i = nextIndexOnPath; i < points.Length; i++)
        {
            distance += Vector3.Distance(currentPosition, points[i]);
            currentPosition = points[i];
        }

        return distance;
    }

    public float getRemainingDistanceSqrAlongPath(Vector3 currentPosition, int nextIndexOnPath)
    {
        var distance = 0f;
        for (var i = nextIndexOnPath; i < points.Length; i++)
        {
            distance += Vector3.DistanceSquared(currentPosition, points[i]);
            currentPosition = points[i];
        }

        return distance;
    }

    public IReadOnlyList<EnemyUnitAction>? getPointArrivalActionsToApply(int indexOnPath) => null;

    public TeleportDesc? getTeleportToPoint(int indexOnPath) => null;
}
