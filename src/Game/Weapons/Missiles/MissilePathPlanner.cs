using System.Numerics;

namespace Redoubt;

/// <summary>
/// Finds the way of a missile that can only turn so fast: it curls onto its target, stays above the ground and goes over
/// obstacles.
/// </summary>
public sealed partial class MissilePathPlanner(SceneManager sceneManager)
{
    private const int MostPoints = 100;

    /// <summary>From here on the missile may turn faster.</summary>
    private const float NearTarget = 1.5f;

    /// <summary>Degrees by which a way that meets the ground is tipped up.</summary>
    private const float Lift = 45;

    private readonly List<Vector3> path = [];
    private readonly List<Vector3> ungradedPoints = [];

    /// <returns>A list that holds until the next call. A target within too narrow a curve is missed.</returns>
    public List<Vector3> createPath(Vector3 startPoint, Vector3 normalisedStartDirection, Vector3 endPosition,
        float desiredFirstPathSegmentLength, float desiredStandardPathSegmentLength, float maxTurnAnglePerSegment)
    {
        var heading = normalisedStartDirection * desiredFirstPathSegmentLength;
        var current = startPoint + heading;
        path.Clear();
        path.Add(startPoint);
        path.Add(current);
        var axis = getTurningAxis(heading, endPosition - current);
        var meetsGround = false;
        while (path.Count < MostPoints)
        {
            var way = endPosition - current;
            var distance = way.Length();
            var angle = signedAngle(heading, way, axis);
            if (MathF.Abs(angle) < maxTurnAnglePerSegment)
            {
                path.Add(endPosition);
                break;
            }

            var limit = distance < NearTarget ? float.Lerp(maxTurnAnglePerSegment, 360, distance / NearTarget) : maxTurnAnglePerSegment;
            var step = MathF.Min(distance / 2, desiredStandardPathSegmentLength);
            heading = rotate(Vector3.Normalize(heading) * step, Math.Clamp(angle, -limit, limit), axis);
            current += heading;
            path.Add(current);
            meetsGround |= sceneManager.getDistanceToGroundPlane(current) <= 0;
        }

        if (meetsGround) postProcessPathToNotGoBelowGround();
        return path;
    }

    private static float signedAngle(Vector3 from, Vector3 to, Vector3 axis) =>
        MathUtils.angleBetween(from, to) * (Vector3.Dot(axis, Vector3.Cross(from, to)) >= 0 ? 1 : -1);

    private static Vector3 rotate(Vector3 vector, float degrees, Vector3 axis) =>
        Vector3.Transform(vector, Quaternion.CreateFromAxisAngle(Vector3.Normalize(axis), float.DegreesToRadians(degrees)));

    /// <summary>The way turns in one plane. Straight ahead or behind, it keeps its height if it can.</summary>
    private Vector3 getTurningAxis(Vector3 heading, Vector3 way)
    {
        var axis = Vector3.Cross(heading, way);
        if (axis.LengthSquared() > 1e-8f) return axis;
        var side = Vector3.Cross(heading, sceneManager.BaseUpVector);
        return side.LengthSquared() > 1e-8f ? Vector3.Cross(side, heading) : sceneManager.BaseRightVector;
    }

    /// <summary>Tips the curve up about its chord, and lets it sink evenly.</summary>
    private void postProcessPathToNotGoBelowGround()
    {
        var first = path[1];
        var normal = Vector3.Cross(first - path[0], path[2] - first);
        if (Vector3.Dot(normal, sceneManager.BaseUpVector) < 0) normal = -normal;
        var chord = path[^1] - first;
        var tip = signedAngle(normal, sceneManager.BaseUpVector, sceneManager.getProjectionOnToGroundPlane(chord)) < 0 ? -Lift : Lift;
        if (chord != default)
            for (var i = 2; i < path.Count - 1; i++) path[i] = first + rotate(path[i] - first, tip, chord);
        smoothHeightLossDownToLowestPoint(path, path.Count - 1);
    }

    /// <summary>From the second point on the missile loses its height in even parts of its way.</summary>
    private void smoothHeightLossDownToLowestPoint(List<Vector3> points, int lowest)
    {
        for (var i = lowest - 1; i >= 2; i--) points[i] = getRaised(points[i], MathF.Max(getRise(points[i], points[lowest]), 0));
        for (var i = 2; i < points.Count; i++) points[i] = getRaised(points[i], MathF.Min(getRise(points[i], points[1]), 0));

        ungradedPoints.Clear();
        ungradedPoints.AddRange(points);
        var length = 0f;
        for (var i = 2; i <= lowest; i++) length += Vector3.Distance(points[i - 1], points[i]);
        if (length <= 0) return;
        var slope = getRise(points[1], points[lowest]) / length;
        for (var i = 2; i <= lowest; i++)
        {
            var rise = slope * Vector3.Distance(ungradedPoints[i - 1], ungradedPoints[i]);
            points[i] = getRaised(points[i], getRise(points[i], points[i - 1]) + rise);
        }
    }

    private float getRise(Vector3 from, Vector3 to) => Vector3.Dot(to - from, sceneManager.BaseUpVector);

    private Vector3 getRaised(Vector3 point, float rise) => point + sceneManager.BaseUpVector * rise;
}
