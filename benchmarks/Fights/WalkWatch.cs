using System.Numerics;

namespace Redoubt.Benchmarks;

/// <summary>Enemies follow their road, stop only for a reason, and can be hit wherever they are seen.</summary>
internal sealed class WalkWatch(Faults faults) : IWatch
{
    /// <summary>From the beginning of a road, and from the middle of the field. Further out nobody is seen, nor can he be hit.</summary>
    private const float EntranceDepth = 5, EdgeOfField = 17;

    /// <summary>Seconds.</summary>
    private const float LongestStop = 12, LongestTimeOutOfReach = 2;

    /// <summary>Who has come no further stands still; flyers sway.</summary>
    private const float LeastProgress = 0.25f, LeastProgressOfFlyers = 1.2f;

    /// <summary>Before the command centre the crowd is wider than the road.</summary>
    private const float EndOfRoad = 5, HalfWidthOfCrowd = 2;

    /// <summary>To a free place in a queue.</summary>
    private const float LongestWayBack = 6;

    /// <summary>Lanes, queues and those who pass others take some.</summary>
    private const float HalfWidthOfRoad = 1.4f;

    /// <summary>Points of a road lie about one unit apart.</summary>
    private const float LongestWayToNextPoint = 5;

    /// <summary>Between two looks, as parts of the unit's own speed and for all.</summary>
    private const float HighestSpeed = 1.6f, LongestStep = 0.12f;

    private readonly Dictionary<(EnemyUnit, int Life), Walk> walks = [];

    public void look(IReadOnlyList<EnemyUnit> enemies)
    {
        foreach (var enemy in enemies)
        {
            if (!walks.TryGetValue((enemy, enemy.Generation), out var walk)) walks[(enemy, enemy.Generation)] = walk = new();
            if (enemy.UnitPrimaryStateManager?.CurrentState is TeleportingToPointOnPathState) walk.forget();
            else check(enemy, walk);
        }
    }

    private void check(EnemyUnit enemy, Walk walk)
    {
        var place = enemy.PositionOnGround;
        var state = enemy.UnitPrimaryStateManager?.CurrentState;
        var now = TimeManager.TimeSinceLevelLoaded;

        var isAtRest = state is AttackingState or WaitingForPlaceState or WaitingAtGateState or EnemyIdleAwaitingWaveToStartState or EnemyRandomWanderState;
        var hasMoved = Vector3.Distance(place, walk.Stop) > (enemy.IsAirUnit ? LeastProgressOfFlyers : LeastProgress);
        if (hasMoved) walk.Stop = place;
        faults.check(enemy, "stands still", !hasMoved && !isAtRest, LongestStop);

        // Wild ones roam as they like.
        if (enemy.PathFollowData.Path is not UnitPath { Count: > 1 } road) return;
        var isInside = Vector3.Distance(road.PathPointPositions[0], place) > EntranceDepth
            && MathF.Abs(Vector3.Dot(SceneManager.Instance.BaseRightVector, place)) < EdgeOfField;
        var isHidden = !enemy.AttackableTarget!.CanBeAttacked && state is not EnemyIdleAwaitingWaveToStartState;
        faults.check(enemy, "can't be hit", isInside && isHidden, LongestTimeOutOfReach);
        if (enemy.IsAirUnit || !isInside) return;

        if (walk.Last is { } last)
        {
            var (step, seconds) = (Vector3.Distance(place, last), now - walk.LastTime);
            faults.check(enemy, "jumps", step > LongestStep + HighestSpeed * enemy.MaxSpeed * seconds, details: () => $" {step:0.0} in {seconds:0.0} s");
        }

        (walk.Last, walk.LastTime) = (place, now);
        var next = enemy.PathFollowData.CurrentIndexOfPath;
        var left = road.getRemainingDistanceAlongPath(place, next);
        if (road != walk.Road) (walk.Road, walk.ShortestWayLeft) = (road, left);
        walk.ShortestWayLeft = MathF.Min(walk.ShortestWayLeft, left);
        check("goes back", left - walk.ShortestWayLeft, LongestWayBack);
        // Who moves up there may be further along than his road says.
        if (left > EndOfRoad && Vector3.Distance(place, road.PathPointPositions[^1]) > HalfWidthOfCrowd) check("leaves the road", getDistance(road, place), HalfWidthOfRoad);
        if (state is EnemyMovingAlongPathState && road.getPositionOfPoint(next) is { } point)
            check("leaves out a part of the road", Vector3.Distance(place, point), LongestWayToNextPoint);

        void check(string fault, float way, float longest) => faults.check(enemy, fault, way > longest, details: () => $" by {way:0.0}");
    }

    private static float getDistance(IPath road, Vector3 place)
    {
        var shortest = float.MaxValue;
        for (var i = 1; i < road.Count; i++)
        {
            if (road.getTeleportToPoint(i) is not null) continue;
            var (start, end) = (road.PathPointPositions[i - 1], road.PathPointPositions[i]);
            var way = end - start;
            var part = way == default ? 0 : Math.Clamp(Vector3.Dot(place - start, way) / way.LengthSquared(), 0, 1);
            shortest = MathF.Min(shortest, Vector3.Distance(place, start + way * part));
        }

        return shortest;
    }

    /// <summary>What is remembered of an enemy.</summary>
    private sealed class Walk
    {
        /// <summary>Around there it has been since it last got on.</summary>
        public Vector3 Stop { get; set; }

        public Vector3? Last { get; set; }

        public float LastTime { get; set; }

        public IPath? Road { get; set; }

        public float ShortestWayLeft { get; set; }

        /// <summary>It will appear somewhere else.</summary>
        public void forget() => (Last, Road) = (null, null);
    }
}
