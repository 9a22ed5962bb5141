using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>
/// Rays find out how far the view reaches. Where two neighbours end on different things, the points between them make the
/// edge hug the outline of what blocks the view.
/// </summary>
public sealed partial class FieldOfView
{
    /// <summary>Degrees between a corner and the ray that just misses it.</summary>
    private const float MinEdgeDetailAngleBetweenRays = 0.05f;

    private const float SameNormal = 1e-10f;

    private int raycastMask;
    private float angleOfLastPoint;

    /// <summary>Where a ray ends: on a collider, or at the full distance on none.</summary>
    private readonly record struct RayEnd(Vector3 Point, Collider? Collider, Vector3 Normal);

    private float ActualAngleBetweenRays => (float)fovAngle / NumberOfSteps;

    private int NumberOfSteps => (int)MathF.Ceiling((float)fovAngle / requestedAngleBetweenRays);

    // A full circle begins and ends behind the object.
    private void cast2DRaysAndCreateEdgePoints(bool doRayCast)
    {
        RayEnd? last = null;
        for (var i = 0; i <= NumberOfSteps; i++)
        {
            var bearing = fovAngle / 2 + i * ActualAngleBetweenRays;
            var current = doRayCast ? cast(bearing) : new RayEnd(getPointAtFullDistance(bearing), null, default);
            if (last is { } previous) addIntermediateDetailPoints(current, previous, bearing);
            addWorldPointToFarEdge(current.Point);
            last = current;
        }
    }

    private void addIntermediateDetailPoints(RayEnd current, RayEnd last, float bearing)
    {
        if (current.Collider == last.Collider)
        {
            if (Vector3.DistanceSquared(current.Normal, last.Normal) >= SameNormal) addDetailPointForChangeInSurfaceNormal(current, last);
        }
        else if (current.Collider is not null && last.Collider is not null)
            addDetailPointForTransitionBetweenColliders(current, last, bearing);
        else if (current.Collider is BoxCollider entered)
            addDetailPointForTransitionOnToBoxCollider(entered, current, bearing);
        else if (last.Collider is BoxCollider left)
            addDetailPointForTransitionOffBoxCollider(left, current, last, bearing);
        else
            addColliderEdgePointUsingBruteForceRaycasts(last.Collider, bearing);
    }

    /// <summary>The corner between two faces of one collider.</summary>
    private void addDetailPointForChangeInSurfaceNormal(RayEnd current, RayEnd last)
    {
        var alongFace = Vector3.Cross(last.Normal, last.Collider!.Transform.Up);
        if (MathUtils.linePlaneIntersection(out var corner, last.Point, alongFace, current.Normal, current.Point))
            addWorldPointToFarEdge(corner);
        else
            logError("Could not find line / plane intersection for changes in surface normal on same collider");
    }

    /// <summary>Adds the last point in finer steps that still ends on the same as the last ray, and the first one that doesn't.</summary>
    private void addColliderEdgePointUsingBruteForceRaycasts(Collider? last, float targetBearing)
    {
        var bearing = angleOfLastPoint;
        Vector3? lastPoint = null;
        while (MathUtils.angleDelta(bearing + MinBruteForceEdgeDetectionRayAngle, targetBearing) > 0)
        {
            var probe = cast(bearing + MinBruteForceEdgeDetectionRayAngle);
            if (probe.Collider != last) break;
            bearing += MinBruteForceEdgeDetectionRayAngle;
            lastPoint = probe.Point;
        }

        if (lastPoint is { } point) addWorldPointToFarEdge(point);
        bearing += MinBruteForceEdgeDetectionRayAngle;
        if (MathUtils.angleDelta(bearing, targetBearing) > MinEdgeDetailAngleBetweenRays) addWorldPointToFarEdge(cast(bearing).Point);
    }

    /// <summary>
    /// Where the face of a collider leaves the area between two rays: the face is known at one point, and a second one is
    /// searched for from beside it.
    /// </summary>
    /// <param name="side">1 to search towards smaller bearings, -1 towards greater ones.</param>
    private void addTangentialIntersectionWithCollider(Collider collider, Vector3 pointOnFace, int side, float targetBearing)
    {
        // Each search begins at the ray that misses the face.
        var start = side < 0 ? angleOfLastPoint : targetBearing;
        var direction = getDirection(start);
        var tangent = Vector3.Cross(direction, Transform.Up) * side;
        var distanceBetweenRays = 2 * FieldOfViewMaxDistance * MathF.Sin(float.DegreesToRadians(ActualAngleBetweenRays) / 2);
        var justBehindFace = Position + direction * (Vector3.Distance(Position, pointOnFace) * 1.05f);
        if (!collider.rayCast(getPointAtFullDistance(start), tangent, distanceBetweenRays, out var hit)
            && !collider.rayCast(justBehindFace, tangent, distanceBetweenRays, out hit)) return;
        addIntersectionOfMaxRangeAndLine(pointOnFace, hit.Point, targetBearing);
    }

    /// <summary>
    /// Follows a face to where it leaves the area, or to what hides that place. A face that ends before needs no such point:
    /// it would lie outside of the gap between the last point and the ray at the target.
    /// </summary>
    private void addIntersectionOfMaxRangeAndLine(Vector3 first, Vector3 second, float targetBearing)
    {
        if (findCircleCrossing(Transform.toLocalPoint(first), Transform.toLocalPoint(second)) is not { } crossing)
        {
            logError("Could not find line max range circle intersection");
            return;
        }

        var look = Transform.toWorldPoint(crossing) - Position;
        var bearing = getAngleOfLookVectorAroundYAxis(look);
        if (MathUtils.angleDelta(angleOfLastPoint, bearing) >= 0 && MathUtils.angleDelta(bearing, targetBearing) >= 0)
            addWorldPointToFarEdge(cast(look).Point);
    }

    private RayEnd cast(float bearing) => cast(getDirection(bearing));

    private RayEnd cast(Vector3 direction) =>
        Physics.rayCast(Position, direction, FieldOfViewMaxDistance, raycastMask, out var hit)
            ? new(hit.Point, hit.Collider, hit.Normal)
            : new(Position + Vector3.Normalize(direction) * FieldOfViewMaxDistance, null, default);

    private Vector3 getPointAtFullDistance(float bearing) => Position + getDirection(bearing) * FieldOfViewMaxDistance;

    private Vector3 getDirection(float bearing)
    {
        var (sine, cosine) = MathF.SinCos(float.DegreesToRadians(bearing));
        return Transform.Forward * cosine + Transform.Right * sine;
    }

    private float getAngleOfLookVectorAroundYAxis(Vector3 look) =>
        float.RadiansToDegrees(MathF.Atan2(Vector3.Dot(look, Transform.Right), Vector3.Dot(look, Transform.Forward))).wrapTo360();
}
