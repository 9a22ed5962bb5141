using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

public sealed partial class MissilePathPlanner
{
    /// <summary>Of a normal along up, for a face that counts as a roof.</summary>
    private const float Roof = 0.9f;

    /// <summary>Degrees; steeper ways onto an obstacle are evened out.</summary>
    private const float SteepClimb = 10;

    private readonly List<Vector3> pathOverObstacles = [];
    private readonly List<Crossing> crossings = [];

    /// <summary>Points on top of an obstacle where the way enters and leaves it, by their index.</summary>
    private readonly record struct Crossing(int Entry, int Exit);

    /// <summary>Leads the way over the tops of the obstacles that it would go through.</summary>
    public void postProcessPathToAvoidObstructions(List<Vector3> pathPoints)
    {
        findCrossings(pathPoints);
        if (crossings.Count == 0) return;
        removePointsInsideObstacles();
        evenOutFirstClimb();
        pathPoints.Clear();
        pathPoints.AddRange(pathOverObstacles);
    }

    private void findCrossings(List<Vector3> pathPoints)
    {
        pathOverObstacles.Clear();
        crossings.Clear();
        int? entry = null;
        for (var i = 0; i < pathPoints.Count; i++)
        {
            var point = pathPoints[i];
            // Looking back shows the far side of what was entered.
            if (entry is { } entered && getAvoidancePoint(point, pathOverObstacles[^1]) is { } exitPoint)
            {
                crossings.Add(new(entered, pathOverObstacles.Count));
                pathOverObstacles.Add(exitPoint);
                entry = null;
            }

            pathOverObstacles.Add(point);
            // Inside an obstacle, a second one that overlaps it goes unnoticed.
            if (entry is not null || i == pathPoints.Count - 1 || getAvoidancePoint(point, pathPoints[i + 1]) is not { } entryPoint) continue;
            entry = pathOverObstacles.Count;
            pathOverObstacles.Add(entryPoint);
        }
    }

    /// <summary>A point on top of the first obstacle between two places.</summary>
    private Vector3? getAvoidancePoint(Vector3 startPosition, Vector3 endPosition)
    {
        var way = endPosition - startPosition;
        if (!Physics.rayCast(startPosition, way, way.Length(), Layers.mask(GlobalLayers.obstruction), out var hit)) return null;
        if (Vector3.Dot(hit.Normal, sceneManager.BaseUpVector) > Roof) return hit.Point;
        var box = hit.Collider.WorldBounds;
        var above = getRaised(hit.Point, Vector3.Distance(box.Min, box.Max));
        return getRaised(hit.Point, getRise(hit.Point, hit.Collider.closestPoint(above)));
    }

    private void removePointsInsideObstacles()
    {
        var removed = 0;
        for (var i = 0; i < crossings.Count; i++)
        {
            var (entry, exit) = (crossings[i].Entry - removed, crossings[i].Exit - removed);
            var inside = exit - entry - 1;
            pathOverObstacles.RemoveRange(entry + 1, inside);
            removed += inside;
            crossings[i] = new(entry, entry + 1);
        }
    }

    private void evenOutFirstClimb()
    {
        var (entry, exit) = crossings[0];
        var (before, top) = (pathOverObstacles[entry - 1], pathOverObstacles[entry]);
        var rise = getRise(before, top);
        var climb = float.RadiansToDegrees(MathF.Atan2(rise, sceneManager.getProjectionOnToGroundPlane(top - before).Length()));
        if (climb > SteepClimb) smoothHeightLossDownToLowestPoint(pathOverObstacles, exit);
        else if (climb < 0) pathOverObstacles[entry] = getRaised(top, getRise(pathOverObstacles[exit], before) / 2);
    }
}
