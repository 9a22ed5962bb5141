/*
 * Adds the edge points between two neighbouring rays when a box is entered, left or exchanged for
 * another box. Each transition method collects the visible corners in the gap, then adds them
 * together with a point seen just beside them, so that the edge jumps sharply at the outline.
 * Without a visible corner, a single box has its face followed to the limit of the range instead.
 * Points must be added by rising bearing, starting from angleOfLastPoint.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Most of what blocks the view is a box, whose corners are known: they need no search.</summary>
public sealed partial class FieldOfView
{
    /// <summary>
    /// Serves both to merge corners that touch and to stop a test ray just short of its corner.
    /// </summary>
    private const float CombineBelowDistance = 0.01f;

    /// <summary>
    /// Two lists, because a change between boxes needs both sets at once. They are reused, and hold
    /// their corners only until the next search.
    /// </summary>
    private readonly List<CornerPoint> currentColliderCornerPoints = new(4);
    private readonly List<CornerPoint> lastColliderCornerPoints = new(4);

    /// <summary>A corner of a box, brought to the height of the area.</summary>
    private readonly record struct CornerPoint(Vector3 Position, float Bearing);

    private void addDetailPointForTransitionOnToBoxCollider(BoxCollider box, RayEnd current, float bearing)
    {
        var corners = currentColliderCornerPoints;
        findVisibleCornersUpTo(current.Point, box, corners);
        // The current ray hits the box and the last one missed it, hence the search from the last
        // point towards greater bearings.
        if (corners.Count > 0) addPointsWhenEnteringCollider(corners, box, null, bearing);
        else addTangentialIntersectionWithCollider(box, current.Point, side: -1, bearing);
    }

    private void addDetailPointForTransitionOffBoxCollider(BoxCollider box, RayEnd current, RayEnd last, float bearing)
    {
        var corners = lastColliderCornerPoints;
        findVisibleCornersUpTo(current.Point, box, corners);
        if (corners.Count > 0) addPointsWhenLeavingCollider(corners, box, bearing);
        else addTangentialIntersectionWithCollider(box, last.Point, side: 1, bearing);
    }

    /// <summary>Only between two boxes.</summary>
    private void addDetailPointForTransitionBetweenColliders(RayEnd current, RayEnd last, float bearing)
    {
        // For other shapes no point is added, and the ends of the two rays are joined directly.
        if (current.Collider is not BoxCollider currentBox || last.Collider is not BoxCollider lastBox) return;
        var (entered, left) = (currentColliderCornerPoints, lastColliderCornerPoints);
        findVisibleCornersUpTo(current.Point, currentBox, entered);
        findVisibleCornersUpTo(current.Point, lastBox, left);
        if (entered.Count == 0 && left.Count == 0) return;
        // Boxes that touch at a corner need just that one point.
        if (entered.Count == 1 && left.Count == 1 && isSameCorner(entered[0], left[0]))
            addWorldPointToFarEdge(left[0].Position);
        else if (entered.Count == 0 || (left.Count > 0 && isNearer(left[0], entered[0])))
            addPointsWhenLeavingCollider(left, lastBox, bearing);
        else
            addPointsWhenEnteringCollider(entered, currentBox, last, bearing);

        bool isNearer(CornerPoint one, CornerPoint other) =>
            Vector3.DistanceSquared(Position, one.Position) < Vector3.DistanceSquared(Position, other.Position);
    }

    private static bool isSameCorner(CornerPoint one, CornerPoint other) =>
        MathF.Abs(one.Bearing - other.Bearing) <= MinEdgeDetailAngleBetweenRays
        && Vector3.Distance(one.Position, other.Position) <= CombineBelowDistance;

    /// <summary>The corners between the last point of the edge and the end, in the order of the rays.</summary>
    private void findVisibleCornersUpTo(Vector3 end, BoxCollider box, List<CornerPoint> corners)
    {
        corners.Clear();
        var bearingOfEnd = getAngleOfLookVectorAroundYAxis(end - Position);
        // Corners are computed at the height of the box's origin. With the viewer at 2 and that
        // origin at 0.5, they are lifted by 1.5.
        var lift = Transform.Up * Vector3.Dot(Position - box.Transform.Position, Transform.Up);
        for (var i = 0; i < 4; i++)
        {
            // Goes through the signs of X and Z: + -, - -, + +, - +.
            var local = new Vector3(
                box.Centre.X + box.Size.X * (i % 2 == 0 ? 0.5f : -0.5f), 0, box.Centre.Z + box.Size.Z * (i < 2 ? -0.5f : 0.5f));
            var corner = box.Transform.toWorldPoint(local) + lift;
            var look = corner - Position;
            var bearing = getAngleOfLookVectorAroundYAxis(look);
            // Added to the last bearing, so that the order holds across 360 too.
            var turn = MathUtils.angleDelta(angleOfLastPoint, bearing);
            var distance = look.Length();
            // Keeps corners inside the gap and the range. With the last point at 350 and a corner
            // at 10, the turn is 20 and the stored bearing 370, which sorts behind 355.
            if (turn < 0 || MathUtils.angleDelta(bearing, bearingOfEnd) < 0 || distance > FieldOfViewMaxDistance) continue;
            // A ray to the full distance could hit the box at the corner itself and count it as
            // hidden. Corners on the far side are still dropped, as the box blocks them.
            if (!Physics.rayCast(Position, look, distance - CombineBelowDistance, raycastMask, out _))
                corners.Add(new(corner, angleOfLastPoint + turn));
        }

        corners.Sort(static (one, other) => one.Bearing.CompareTo(other.Bearing));
    }

    /// <summary>Adds what is seen just before the first corner, then the corners.</summary>
    private void addPointsWhenEnteringCollider(List<CornerPoint> corners, BoxCollider box, RayEnd? last, float bearing)
    {
        var first = corners[0];
        // Never turns back behind the last point, even if the corner lies closer to it than the
        // small angle.
        var before = cast(MathF.Max(first.Bearing - MinEdgeDetailAngleBetweenRays, angleOfLastPoint));
        // Nothing is seen between the two boxes here, so the face of the one left must first be
        // followed to where it leaves the range.
        if (before.Collider is null && last is { Collider: { } left } end)
            addTangentialIntersectionWithCollider(left, end.Point, side: 1, bearing);
        // Hitting the box before its first visible corner means that its face comes in from beyond
        // the range, so the edge starts where the face crosses the limit.
        if (before.Collider == box) addIntersectionOfMaxRangeAndLine(first.Position, before.Point, first.Bearing);
        else addWorldPointToFarEdge(before.Point);
        foreach (var corner in corners) addWorldPointToFarEdge(corner.Position);
    }

    /// <summary>Adds the corners, then what is seen just behind the last one.</summary>
    private void addPointsWhenLeavingCollider(List<CornerPoint> corners, BoxCollider box, float bearing)
    {
        foreach (var corner in corners) addWorldPointToFarEdge(corner.Position);
        var last = corners[^1];
        // With the ray at 30 and the corner at 29.98, the probe would be at 30.03, beyond the gap,
        // so the ray at 30 is cast instead.
        var overshoot = MathUtils.angleDelta(bearing, last.Bearing + MinEdgeDetailAngleBetweenRays);
        var behind = cast(overshoot > 0 ? bearing : last.Bearing + MinEdgeDetailAngleBetweenRays);
        // Still the same box: its face runs on behind the last corner and is followed to the limit
        // of the range.
        if (behind.Collider == box) addIntersectionOfMaxRangeAndLine(last.Position, behind.Point, bearing);
        else addWorldPointToFarEdge(behind.Point);
    }
}
