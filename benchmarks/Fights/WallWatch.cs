using System.Numerics;

namespace Redoubt.Benchmarks;

/// <summary>A wall that rises holds those who come to it, and nobody stays inside. One or two who are just below it may slip past.</summary>
internal sealed class WallWatch(Faults faults, FightFigures figures) : IWatch
{
    /// <summary>Units of road between an enemy and a rising wall.</summary>
    private const float ShortestWayToHold = 1.5f;

    /// <summary>Behind the middle of the wall.</summary>
    private const float Past = 0.8f;

    /// <summary>Roads this near to its middle lead through it.</summary>
    private const float HalfWidth = 1.4f;

    /// <summary>So near to its line stands only who is hidden by its stones.</summary>
    private const float HalfDepth = 0.2f;

    /// <summary>Seconds until who was surprised by a wall has come out of it, though others may stand around it.</summary>
    private const float LongestStay = 20;

    private readonly List<RisenWall> walls = [];

    public void look(IReadOnlyList<EnemyUnit> enemies)
    {
        walls.RemoveAll(static risen => risen.IsOver);
        foreach (var place in PlayerUnitManager.Instance.FortificationPlatformBases)
            if (place.FortificationPlatformWall is { AttackableTarget.CanBeAttacked: true } wall && !walls.Exists(risen => risen.Wall == wall))
                begin(new(place, wall, wall.Generation), enemies);
        foreach (var enemy in enemies) faults.check(enemy, "stays inside a wall", walls.Exists(risen => isInside(risen.Place, enemy)), LongestStay);
        foreach (var risen in walls)
            foreach (var enemy in enemies)
                if (risen.Held.TryGetValue((enemy, enemy.Generation), out var way) && getWayTo(risen.Place, enemy) < -Past)
                {
                    risen.Held.Remove((enemy, enemy.Generation));
                    figures.SlippedPastWalls++;
                    faults.check(enemy, "slips past a wall", way > ShortestWayToHold);
                }
    }

    private void begin(RisenWall risen, IReadOnlyList<EnemyUnit> enemies)
    {
        walls.Add(risen);
        figures.WallsRaised++;
        foreach (var enemy in enemies)
            // Who is moving up in a queue may be further along than his road says.
            if (getWayTo(risen.Place, enemy) is > 0 and var way)
                risen.Held.Add((enemy, enemy.Generation), MathF.Min(way, Vector3.Distance(enemy.PositionOnGround, risen.Place.Position)));
    }

    private static bool isInside(FortificationPlatformBase wall, EnemyUnit enemy)
    {
        var way = enemy.PositionOnGround - wall.Position;
        return !enemy.IsAirUnit && way.Length() < HalfWidth && MathF.Abs(Vector3.Dot(way, wall.Forward)) < HalfDepth;
    }

    /// <summary>Along its road, and below 0 behind the wall. None if it doesn't come there, or is out of sight.</summary>
    private static float? getWayTo(FortificationPlatformBase wall, EnemyUnit enemy)
    {
        if (enemy.IsAirUnit || enemy.PathFollowData.Path is not { } road || enemy.UnitPrimaryStateManager?.CurrentState is TeleportingToPointOnPathState) return null;
        for (var i = 1; i < road.Count; i++)
        {
            if (road.getTeleportToPoint(i) is not null) continue;
            var (start, end) = (road.PathPointPositions[i - 1], road.PathPointPositions[i]);
            var (before, behind) = (Vector3.Dot(start - wall.Position, wall.Forward), Vector3.Dot(end - wall.Position, wall.Forward));
            if (before > 0 == behind > 0) continue;
            var crossing = Vector3.Lerp(start, end, before / (before - behind));
            if (Vector3.Distance(crossing, wall.Position) < HalfWidth)
                return road.getRemainingDistanceAlongPath(enemy.PositionOnGround, enemy.PathFollowData.CurrentIndexOfPath) - road.getRemainingDistanceAlongPath(crossing, i);
        }

        return null;
    }

    /// <summary>From the moment when a wall rises.</summary>
    private sealed record RisenWall(FortificationPlatformBase Place, FortificationPlatformWall Wall, int Life)
    {
        /// <summary>Those whom it should hold, and how far away they were.</summary>
        public Dictionary<(EnemyUnit, int Life), float> Held { get; } = [];

        public bool IsOver => Wall.Generation != Life || Wall.AttackableTarget is not { CanBeAttacked: true };
    }
}
