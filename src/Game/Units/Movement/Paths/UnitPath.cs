/*
 * Serves a level path from the point components below its scene object. On creation it collects
 * them, copies their positions and sums the distance from each point to the end, plain and
 * squared. A query for the remaining distance then needs only the leg to the next point and one
 * stored sum, whatever the length of the path.
 */
using System.Numerics;

namespace Redoubt;

/// <summary>A path of the level: the <see cref="UnitPathPoint"/>s below its object, in their order.</summary>
public sealed class UnitPath : EnhancedBehaviour, IPath
{
    private readonly List<UnitPathPoint> pathPoints = [];
    private Vector3[] pathPointPositions = [];

    // Every ranking of targets asks for distances, so they are summed up in advance.
    private float[] distanceToEndOfPathAtPoint = [];
    /// <summary>
    /// Sums of squared legs, not squares of the sums: legs of 3 and 4 give 25, not 49.
    /// </summary>
    private float[] distanceSqrToEndOfPathAtPoint = [];

    public UnitPathTag UnitPathTags { get; set; } = UnitPathTag.Standard;

    public IReadOnlyList<UnitPathPoint> PathPoints => pathPoints;

    public IReadOnlyList<Vector3> PathPointPositions => pathPointPositions;

    public float TotalLength => distanceToEndOfPathAtPoint.Length == 0 ? 0 : distanceToEndOfPathAtPoint[0];

    public int Count => pathPointPositions.Length;

    public Vector3? getPositionOfPoint(int index) =>
        (uint)index < (uint)pathPointPositions.Length ? pathPointPositions[index] : null;

    /// <summary>
    /// Unlike the lookups that return null, this needs an index within the path; another one
    /// throws.
    /// </summary>
    public float getRemainingDistanceAlongPath(Vector3 currentPosition, int nextIndexOnPath) =>
        Vector3.Distance(currentPosition, pathPointPositions[nextIndexOnPath]) + distanceToEndOfPathAtPoint[nextIndexOnPath];

    public float getRemainingDistanceSqrAlongPath(Vector3 currentPosition, int nextIndexOnPath) =>
        Vector3.DistanceSquared(currentPosition, pathPointPositions[nextIndexOnPath])
        + distanceSqrToEndOfPathAtPoint[nextIndexOnPath];

    public IReadOnlyList<EnemyUnitAction>? getPointArrivalActionsToApply(int indexOnPath) =>
        (uint)indexOnPath < (uint)pathPoints.Count ? pathPoints[indexOnPath].PointArrivalActionsToApply : null;

    public TeleportDesc? getTeleportToPoint(int indexOnPath) =>
        (uint)indexOnPath < (uint)pathPoints.Count ? pathPoints[indexOnPath].TeleportToHere : null;

    protected override void onCreated()
    {
        base.onCreated();
        SceneObject.getComponentsInChildren(pathPoints, includeInactive: true);
        // Positions are copied here, so a point moved later changes neither the path nor its
        // distances. This must come before the arrays below, because Count is the length of this
        // one.
        pathPointPositions = [.. pathPoints.Select(point => point.Position)];
        distanceToEndOfPathAtPoint = new float[Count];
        distanceSqrToEndOfPathAtPoint = new float[Count];
        buildDistanceToEndOfPathFromEachPoint();
    }

    private void buildDistanceToEndOfPathFromEachPoint()
    {
        // Runs backwards because each sum builds on the next point's. The last point keeps its 0:
        // for points at 0, 3 and 7 the distances become 7, 4 and 0. With fewer than two points
        // nothing runs.
        for (var i = Count - 2; i >= 0; i--)
        {
            var (from, to) = (pathPointPositions[i], pathPointPositions[i + 1]);
            distanceToEndOfPathAtPoint[i] = Vector3.Distance(from, to) + distanceToEndOfPathAtPoint[i + 1];
            distanceSqrToEndOfPathAtPoint[i] = Vector3.DistanceSquared(from, to) + distanceSqrToEndOfPathAtPoint[i + 1];
        }
    }
}
