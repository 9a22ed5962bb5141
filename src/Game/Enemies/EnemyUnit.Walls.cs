using System.Numerics;

namespace Redoubt;

/// <summary>Raised walls across the unit's road: which one is in its way, and on which side it stands.</summary>
public partial class EnemyUnit
{
    /// <summary>Ranges of road that may be left when the unit opens fire on a wall.</summary>
    private const float MostRangesToWall = 1.4f;

    /// <summary>Points of the road this near to its middle are below or beside it.</summary>
    private const float WallWidth = 1.4f;

    /// <summary>From its middle to those who tear it down.</summary>
    private const float DistanceFromWall = 0.45f;

    /// <summary>A wall may be near, but across another bend of the road.</summary>
    public bool isSoonInTheWay(AttackableTarget wall)
    {
        if (PathFollowData.Path is not { } path || CurrentPrimaryWeapon is not { } weapon) return true;
        var place = PositionOnPath;
        var distance = 0f;
        for (var i = PathFollowData.CurrentIndexOfPath; distance < weapon.Range.Max * MostRangesToWall; i++)
        {
            if (Vector3.DistanceSquared(place, wall.Position) < WallWidth * WallWidth) return true;
            if (path.getPositionOfPoint(i) is not { } next) return false;
            distance += Vector3.Distance(place, next);
            place = next;
        }

        return false;
    }

    /// <summary>A raised wall that the road leads to before the target: it has to fall first.</summary>
    public AttackableTarget? findWallBefore(AttackableTarget target)
    {
        if (IsAirUnit || PathFollowData.Path is not { } path || PlayerUnitManager.IfPresent is not { } buildings) return null;
        AttackableTarget? first = null;
        var firstPoint = path.Count;
        var isAhead = !target.IsDynamicBlockingObstacle;
        for (var b = 0; b < buildings.FortificationPlatformBases.Count; b++)
        {
            var wallBase = buildings.FortificationPlatformBases[b];
            if (wallBase.FortificationPlatformWall?.AttackableTarget is not { CanBeAttacked: true } wall) continue;
            var point = findRoadPointBehind(wall, wallBase.Forward, path);
            if (wall == target) isAhead = point < path.Count;
            if (point < firstPoint) (first, firstPoint) = (wall, point);
        }

        // Behind a wall that has fallen, or that the unit has passed, the next one may be far away.
        return first == target || !isAhead ? null : first;
    }

    /// <summary>
    /// To the front of the wall; none for who stands outside. It may have risen below the unit, and no gun could aim at it in there.
    /// </summary>
    public Vector3? findWayOutOf(AttackableTarget wall) => findWayOutOf(wall, DistanceFromWall);

    /// <summary>To the back of any wall that has risen below the unit while it waits for something further on.</summary>
    public Vector3? findWayPastWall()
    {
        if (PlayerUnitManager.IfPresent is not { } buildings) return null;
        for (var b = 0; b < buildings.FortificationPlatformBases.Count; b++)
            if (buildings.FortificationPlatformBases[b].FortificationPlatformWall?.AttackableTarget is { CanBeAttacked: true } wall
                && findWayOutOf(wall, -DistanceFromWall) is { } way) return way;
        return null;
    }

    private Vector3? findWayOutOf(AttackableTarget wall, float distance)
    {
        if (IsAirUnit || wall.DynamicUnitBlockingObstacle is not { BlockingDirectionTransform: { } direction } obstacle
            || !obstacle.isPointInCarvingVolume(PositionOnGround)) return null;
        return direction.Forward * (distance - Vector3.Dot(PositionOnGround - wall.Position, direction.Forward));
    }

    /// <summary>The number of points if the road ahead doesn't lead through the wall.</summary>
    private int findRoadPointBehind(AttackableTarget wall, Vector3 forward, IPath road)
    {
        var place = PositionOnGround;
        for (var i = PathFollowData.CurrentIndexOfPath; i < road.Count; i++)
        {
            var next = road.PathPointPositions[i];
            if (Vector3.DistanceSquared(next, wall.Position) < WallWidth * WallWidth
                && Vector3.Dot(place - wall.Position, forward) > 0 != Vector3.Dot(next - wall.Position, forward) > 0)
                return i;
            place = next;
        }

        return road.Count;
    }
}
