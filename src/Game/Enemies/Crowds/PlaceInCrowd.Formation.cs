using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Lays out the rows in which enemies stand before a target: it depends on the target, the road and how they attack.</summary>
public sealed partial class PlaceInCrowd
{
    private const int Columns = 3;
    private const float ColumnWidth = 0.72f;
    private const float ColumnWidthAtWall = 0.62f;
    private const float WingSpan = 1.15f;
    private const float WingGap = 0.6f;

    /// <summary>That of the simplest ones.</summary>
    private const float ReachOfGuns = 3.4f;

    /// <summary>Between a building and who claws at it.</summary>
    private const float Gap = 0.45f;

    /// <summary>Between the middle of a wall and who claws at it.</summary>
    private const float GapAtWall = 0.26f;

    private const float StepAlongRoad = 0.3f;

    /// <summary>To either side of the road's middle.</summary>
    private const float WidestLane = 0.5f;

    private Formation createFormation(AttackableTarget target, Vector3 stop)
    {
        // The box lies as the building does on the ground.
        var size = target.getComponent<BoxCollider>()?.Size ?? new(1);
        if (unit.IsPrimaryWeaponRanged && !unit.IsAirUnit && unit.PathFollowData.Path is { Count: > 1 } road)
            return createFormationWithinReach(road, target, size, stop);
        if (target.DynamicUnitBlockingObstacle?.BlockingDirectionTransform is { } wall)
            return alongRoad(new(target.Position + wall.Forward * (GapAtWall + unit.LengthForPassingObstructions / 2),
                wall.Forward, wall.Right, Columns, ColumnWidthAtWall));
        return unit.IsAirUnit ? createFormationInAir(target, size) : createFormationAtBuilding(target, size);
    }

    /// <summary>For those who spit: between them and their target may lie a bend of the road.</summary>
    private Formation createFormationWithinReach(IPath road, AttackableTarget target, Vector3 size, Vector3 stop)
    {
        // Who joins a queue has its target still far ahead.
        if (!unit.isTargetInRanged(target)) stop = findPlaceInReach(road, stop, target, MathF.Min(size.X, size.Z) / 2);
        var next = Math.Max(1, road.findNearestPoint(stop, unit.PathFollowData.CurrentIndexOfPath));
        if (road.getTeleportToPoint(next) is not null) next++;
        var back = Vector3.Normalize(road.PathPointPositions[next - 1] - road.PathPointPositions[next]);
        var right = Vector3.Cross(back, SceneManager.Instance.BaseUpVector);
        // Who hunted a tower meanwhile would draw the others further and further off the road.
        var aside = Vector3.Dot(stop - road.PathPointPositions[next], right);
        stop += right * (Math.Clamp(aside, -WidestLane, WidestLane) - aside);
        return alongRoad(new(stop, back, right, Columns, ColumnWidthAtWall));
    }

    private static Formation createFormationInAir(AttackableTarget target, Vector3 size)
    {
        var (right, forward) = (SceneManager.Instance.BaseRightVector, SceneManager.Instance.BaseForwardVector);
        var side = chooseSide(target, right * (size.X / 2 + WingGap));
        return new(target.Position + side * (size.X / 2 + WingGap) - forward * (size.Z / 2 + 0.05f), side, forward, Columns, WingSpan);
    }

    /// <summary>At the side of the building where the road ends.</summary>
    private Formation createFormationAtBuilding(AttackableTarget target, Vector3 size)
    {
        var (right, forward) = (SceneManager.Instance.BaseRightVector, SceneManager.Instance.BaseForwardVector);
        var end = getEndOfRoad(target.Position, MathF.Min(size.X, size.Z) / 2) - target.Position;
        var (aside, ahead) = (Vector3.Dot(end, right), Vector3.Dot(end, forward));
        var isAtSide = MathF.Abs(aside) * size.Z > MathF.Abs(ahead) * size.X;
        var back = isAtSide ? right * MathF.Sign(aside) : forward * (ahead > 0 ? 1 : -1);
        var (depth, width) = isAtSide ? (size.X, size.Z) : (size.Z, size.X);
        var distance = depth / 2 + Gap + unit.LengthForPassingObstructions / 2;
        return alongRoad(new(target.Position + back * distance, back, Vector3.Cross(back, SceneManager.Instance.BaseUpVector),
            Math.Max(1, (int)(width / ColumnWidth) + 1), ColumnWidth));
    }

    /// <summary>Flyers come to both sides in turns, but never to one that only the other side's guns could reach.</summary>
    private static Vector3 chooseSide(AttackableTarget target, Vector3 way)
    {
        if (!target.Crowd.takeSide()) way = -way;
        var (wanted, other) = (getDistanceToPlatforms(target.Position + way), getDistanceToPlatforms(target.Position - way));
        return Vector3.Normalize(wanted > ReachOfGuns && other < wanted ? -way : way);
    }

    private static float getDistanceToPlatforms(Vector3 place)
    {
        var nearest = float.MaxValue;
        foreach (var platform in PlayerUnitManager.IfPresent?.listAllTowerPlatforms() ?? [])
            nearest = MathF.Min(nearest, Vector3.Distance(platform.Position, place));
        return nearest;
    }

    /// <summary>The last point of the path outside the building.</summary>
    private Vector3 getEndOfRoad(Vector3 building, float size)
    {
        if (unit.PathFollowData.Path?.PathPointPositions is { } points)
            for (var i = points.Count - 1; i >= 0; i--)
                if (Vector3.DistanceSquared(points[i], building) > size * size) return points[i];
        return unit.PositionOnGround;
    }

    private Formation alongRoad(Formation front)
    {
        if (unit.PathFollowData.Path is not { Count: > 0 } path) return front;
        var last = path.findNearestPoint(front.Front, unit.PathFollowData.CurrentIndexOfPath);
        while (last > 0 && Vector3.Dot(path.PathPointPositions[last] - front.Front, front.Back) < 0
            && path.getTeleportToPoint(last) is null) last--;
        return front with { Road = path, LastRoadPoint = last };
    }

    /// <summary>The first one down the road from which the unit's shots reach the target.</summary>
    private Vector3 findPlaceInReach(IPath road, Vector3 place, AttackableTarget target, float sizeOfTarget)
    {
        var reach = unit.CurrentPrimaryWeapon!.Range.Max + sizeOfTarget;
        var next = unit.PathFollowData.CurrentIndexOfPath;
        while (next < road.Count && Vector3.DistanceSquared(place, target.Position) >= reach * reach)
        {
            var way = road.PathPointPositions[next] - place;
            var isAtPoint = way.Length() <= StepAlongRoad || road.getTeleportToPoint(next) is not null;
            place = isAtPoint ? road.PathPointPositions[next++] : place + Vector3.Normalize(way) * StepAlongRoad;
        }

        return place;
    }
}
