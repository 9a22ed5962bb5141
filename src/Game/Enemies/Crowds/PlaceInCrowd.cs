using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Finds an enemy a place of its own around what it attacks, and moves it up when one further in front becomes free.</summary>
public sealed class PlaceInCrowd(EnemyUnit unit)
{
    private const float ColumnWidth = 0.72f;
    private const float ColumnWidthAtWall = 0.62f;
    private const float WingSpan = 1.15f;
    private const float WingGap = 0.6f;

    /// <summary>That of the simplest ones.</summary>
    private const float ReachOfGuns = 3.4f;

    /// <summary>Between a building and who claws at it.</summary>
    private const float Gap = 0.45f;

    /// <summary>Who waits looks only so many rows ahead: in a long queue everybody moves up a little.</summary>
    private const int RowsToLookAhead = 2;

    /// <summary>Who meets the end of a longer queue may still have bends of the road before him.</summary>
    private const int RowsInSight = 4;

    /// <summary>Walkers in a dense crowd squeeze in rather than go back past many others.</summary>
    private const int RowsToStepBack = 2;

    /// <summary>Who spits does so over the heads of these.</summary>
    private const int RowsWithinReachOfRanged = 3;

    private const float EntranceDepth = 1;

    private const float StepAlongRoad = 0.3f;

    /// <summary>Degrees.</summary>
    private const float MostAside = 16;

    private Crowd? crowd;
    private Formation formation;
    private int row;

    /// <summary>Those of the crowd when there was no free place ahead; none when it has not been looked for one.</summary>
    private int? departuresSeen;

    /// <summary>An angle that hardly anybody near it shares, so that not all do the same at once.</summary>
    public float Individuality => 40 * (unit.Lane.X + unit.Lane.Z) + 17 * unit.HeightOffset.Length();

    /// <summary>Others stand between it and its target.</summary>
    private bool IsOutOfReach => crowd is not null && row >= (unit.IsPrimaryWeaponRanged ? RowsWithinReachOfRanged : 1);

    /// <summary>Where nobody sees it, it may go back as far as the queue does.</summary>
    private bool IsOutsideField => unit.PathFollowData.Path?.getPositionOfPoint(0) is { } entrance
        && Vector3.DistanceSquared(entrance, unit.PositionOnGround) < EntranceDepth * EntranceDepth;

    /// <summary>Goes to a free place around the target and attacks from there, or waits behind others.</summary>
    /// <param name="stop">Where on its path the unit would stop for the target.</param>
    public void attackFromFreePlace(AttackableTarget target, Vector3 stop)
    {
        leave();
        crowd = target.Crowd;
        var here = unit.PositionOnGround;
        if (unit.IsPrimaryWeaponRanged && unit.isTargetInRanged(target) && !crowd.isTaken(here, unit))
        {
            row = 0;
            crowd.claim(unit, here);
            unit.CurrentPrimaryWeapon!.getAttackingState(unit.UnitPrimaryStateManager!).withTargetToAttack(target).divertVia();
            return;
        }

        formation = createFormation(target, stop);
        departuresSeen = null;
        var end = unit.IsAirUnit ? 0 : formation.findRowAt(here);
        row = unit.IsAirUnit || IsOutsideField ? Formation.MostRows : end + RowsToStepBack + 1;
        var first = end > RowsInSight ? end - RowsToLookAhead : 0;
        var place = claimPlace(first) ?? claimPlace(first, isBetween: true) ?? here;
        if (IsOutOfReach) getWaitingState(target, place).divertVia();
        else getApproach(target, place).divertVia();
    }

    /// <summary>Takes a place further in front when one has become free. What the unit has to do then is next.</summary>
    public bool tryMoveUp(AttackableTarget target)
    {
        if (departuresSeen == crowd!.Departures) return false;
        if (claimPlace(Math.Max(0, row - RowsToLookAhead)) is not { } place)
        {
            departuresSeen = crowd.Departures;
            return false;
        }

        departuresSeen = null;
        if (IsOutOfReach) getWaitingState(target, place).executeNext();
        else getApproach(target, place).executeNext();
        return true;
    }

    /// <summary>The unit has arrived where it waits: so far along its road has it come.</summary>
    public void followRoad()
    {
        if (formation.Road is not null && row < Formation.MostRows) unit.passRoadPoints(formation.rowAt(row).NextRoadPoint);
    }

    public void leave()
    {
        crowd?.leave(unit);
        crowd = null;
    }

    /// <summary>Its target is gone, but it still stands where it fought for it or waited.</summary>
    public bool IsTaken => crowd is not null;

    /// <summary>Who claws at a building looks at its front, wherever it stands there, though not as straight as a soldier.</summary>
    /// <param name="aside">Degrees that it looks past it.</param>
    public void lookAtTarget(AttackableTarget target, float aside = 0) => unit.CurrentAngleAroundYAxis = aside
        + (crowd is null || unit.IsAirUnit || unit.IsPrimaryWeaponRanged
            ? unit.getAngleOfLookPositionAroundYAxis(target.Position)
            : unit.getAngleOfLookVectorAroundYAxis(-formation.Back) + MostAside * MathF.Sin(Individuality));

    private WaitingForPlaceState getWaitingState(AttackableTarget target, Vector3 place) =>
        unit.UnitPrimaryStateManager!.getStateInstance<WaitingForPlaceState>().withTarget(target).withPlace(place + unit.HeightOffset);

    private MovingState getApproach(AttackableTarget target, Vector3 place) =>
        unit.UnitPrimaryStateManager!.getStateInstance<MovingToAttackPositionState>()
            .withTargetToAttack(target)
            .withoutStopping()
            .withPosition(place + unit.HeightOffset)
            .withAverageSpeed(unit.Speed);

    /// <summary>The free place that is nearest to the unit, in the first row that has one and is better than its own.</summary>
    private Vector3? claimPlace(int firstRow, bool isBetween = false)
    {
        var here = unit.PositionOnGround;
        for (var nearer = firstRow; nearer < row; nearer++)
        {
            var places = formation.rowAt(nearer, isBetween);
            Vector3? best = null;
            for (var column = 0; column < places.Columns; column++)
            {
                var place = places[column];
                if (!crowd!.isTaken(place, unit, isBetween)
                    && !(Vector3.DistanceSquared(place, here) > Vector3.DistanceSquared(best ?? place, here)))
                    best = place;
            }

            if (best is not { } free) continue;
            crowd!.leave(unit);
            crowd.claim(unit, free);
            row = isBetween ? nearer + 1 : nearer;
            return free;
        }

        return null;
    }

    private Formation createFormation(AttackableTarget target, Vector3 stop)
    {
        // The box lies as the building does on the ground.
        var size = target.getComponent<BoxCollider>()?.Size ?? new(1);

        // Between those who spit and their target may lie a bend.
        if (unit.IsPrimaryWeaponRanged && !unit.IsAirUnit && unit.PathFollowData.Path is { Count: > 1 } road)
        {
            // Who joins a queue has its target still far ahead.
            if (!unit.isTargetInRanged(target)) stop = findPlaceInReach(road, stop, target, MathF.Min(size.X, size.Z) / 2);
            var next = Math.Max(1, findRoadPointAt(road, stop));
            if (road.getTeleportToPoint(next) is not null) next++;
            var way = Vector3.Normalize(road.PathPointPositions[next - 1] - road.PathPointPositions[next]);
            return alongRoad(new(stop, way, Vector3.Cross(way, SceneManager.Instance.BaseUpVector), 3, ColumnWidthAtWall));
        }

        if (target.DynamicUnitBlockingObstacle?.BlockingDirectionTransform is { } direction)
            return alongRoad(new(target.Position + direction.Forward * Vector3.Dot(stop - target.Position, direction.Forward),
                direction.Forward, direction.Right, 3, ColumnWidthAtWall));

        var (right, forward) = (SceneManager.Instance.BaseRightVector, SceneManager.Instance.BaseForwardVector);
        if (unit.IsAirUnit)
        {
            var side = chooseSide(target, right * (size.X / 2 + WingGap));
            return new(target.Position + side * (size.X / 2 + WingGap) - forward * (size.Z / 2 + 0.05f), side, forward, 3, WingSpan);
        }

        // The side of the building where the road ends.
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
        var last = findRoadPointAt(path, front.Front);
        while (last > 0 && Vector3.Dot(path.PathPointPositions[last] - front.Front, front.Back) < 0
            && path.getTeleportToPoint(last) is null) last--;
        return front with { Road = path, LastRoadPoint = last };
    }

    /// <summary>The first one down the road from which the unit's shots reach the target.</summary>
    private Vector3 findPlaceInReach(IPath road, Vector3 place, AttackableTarget target, float sizeOfTarget)
    {
        var reach = unit.CurrentPrimaryWeapon!.Range.Max + sizeOfTarget;
        for (var next = unit.PathFollowData.CurrentIndexOfPath; next < road.Count;)
        {
            if (Vector3.DistanceSquared(place, target.Position) < reach * reach) break;
            var way = road.PathPointPositions[next] - place;
            var isAtPoint = way.Length() <= StepAlongRoad || road.getTeleportToPoint(next) is not null;
            place = isAtPoint ? road.PathPointPositions[next++] : place + Vector3.Normalize(way) * StepAlongRoad;
        }

        return place;
    }

    /// <summary>The nearest one to a place further down the road.</summary>
    private int findRoadPointAt(IPath road, Vector3 place)
    {
        var points = road.PathPointPositions;
        var nearest = Math.Min(unit.PathFollowData.CurrentIndexOfPath, points.Count - 1);
        for (var i = nearest + 1; i < points.Count; i++)
            if (Vector3.DistanceSquared(points[i], place) < Vector3.DistanceSquared(points[nearest], place)) nearest = i;
        return nearest;
    }
}
