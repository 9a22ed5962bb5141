using System.Numerics;

namespace Redoubt;

/// <summary>
/// Raised walls across the unit's road. A road is a line and comes to each wall once at most, so one number tells all: how far it is
/// to the middle of the wall. Who is before that is held, who is past it goes on, and nobody goes back.
/// </summary>
public partial class EnemyUnit
{
    /// <summary>Ranges of road that may lie before the surroundings of a wall when the unit opens fire on it.</summary>
    private const float MostRangesToWall = 1.4f;

    /// <summary>From its middle to those who are no longer beside it.</summary>
    private const float WallWidth = AttackableUnitBlockingObstacle.Surroundings;

    /// <summary>From its middle to where its stones end. No gun could aim at anybody in there.</summary>
    private const float WallDepth = 0.23f;

    /// <summary>From its middle to those who wait behind it or have come out of it.</summary>
    private const float DistanceFromWall = 0.45f;

    /// <summary>A wall may be near, but across another bend of the road.</summary>
    public bool isSoonInTheWay(AttackableTarget wall) =>
        PathFollowData.Path is null
        || (getWayTo(wall, PositionOnGround, WayLeft) is > -WallWidth and var way
            && way < CurrentPrimaryWeapon!.Range.Max * MostRangesToWall + WallWidth);

    /// <summary>In a crowd it may have got there ahead of its lane, which still leads through the wall.</summary>
    public bool isPast(AttackableTarget wall) => getWayTo(wall, PositionOnGround, WayLeft) < -WallDepth;

    /// <summary>The first raised wall that the unit meets on its way to the target: it has to fall first.</summary>
    public AttackableTarget? findWallBefore(AttackableTarget target) => findWall(PositionOnGround, WayLeft, 0, target)?.Wall;

    /// <summary>Nobody can wait for the target there: a wall has risen between them, or at the place itself.</summary>
    public bool isWalledOff(Vector3 place, float wayLeft, AttackableTarget target) =>
        findWall(place, wayLeft, -DistanceFromWall, target) is not null;

    /// <summary>
    /// Out of a wall that has risen below the unit: to its front for who attacks it, else to the nearer side. None for who stands outside.
    /// </summary>
    public Vector3? findWayOutOfWall(AttackableTarget? target) =>
        findWall(PositionOnGround, WayLeft, -WallDepth) is { Way: < WallDepth and var way } met
            ? met.Wall.Unit!.Forward * (MathF.CopySign(DistanceFromWall, met.Wall == target ? 1 : way) - way)
            : null;

    /// <summary>The first raised one on the way from a place to the target, or to the end of the road.</summary>
    /// <param name="from">Nearer ones don't count. Below 0, one counts also that lies no further than this behind the place.</param>
    private (AttackableTarget Wall, float Way)? findWall(Vector3 place, float wayLeft, float from, AttackableTarget? target = null)
    {
        if (IsAirUnit || PlayerUnitManager.IfPresent is not { } buildings) return null;
        (AttackableTarget, float)? first = null;
        var nearest = target is { IsDynamicBlockingObstacle: true } ? getWayTo(target, place, wayLeft) : float.MaxValue;
        for (var b = 0; b < buildings.FortificationPlatformBases.Count; b++)
            if (buildings.FortificationPlatformBases[b].FortificationPlatformWall?.AttackableTarget is { CanBeAttacked: true } wall
                && getWayTo(wall, place, wayLeft) is { } way && way > from && way < nearest)
            {
                first = (wall, way);
                nearest = way;
            }

        return first;
    }

    /// <summary>Along the road from a place to the middle of a wall: below 0 behind it, none if the road doesn't lead there.</summary>
    private float? getWayTo(AttackableTarget wall, Vector3 place, float wayLeft)
    {
        // Some walls stand aslant, and wild aliens come by ways with few points: beside a wall, only its own direction tells who is past it.
        if (Vector3.DistanceSquared(place, wall.Position) < WallWidth * WallWidth) return Vector3.Dot(place - wall.Position, wall.Unit!.Forward);
        return PathFollowData.Path is { } road ? wayLeft - wall.AttackableUnitBlockingObstacle?.getWayLeft(road) : null;
    }
}
