using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>
/// Keeps walkers from standing in each other: who comes too near to somebody ahead goes slower for a while, or passes him if he
/// is slow, and who meets the end of a queue joins it.
/// </summary>
public sealed class EnemyTrafficManager : SingletonManager
{
    private const float SecondsBetweenLooks = 0.25f;

    /// <summary>Kept to those ahead, but not to those at one's side.</summary>
    private const float Distance = 0.95f;
    private const float Width = 0.42f;
    private const float Elbowroom = 0.8f;
    private const float CarefulPace = 0.45f;
    private const float SlowEnoughToPass = 0.9f;
    private const float RoadWidth = 0.42f;

    /// <summary>Who passes somebody may go so far from the middle of the road.</summary>
    private const float RoadWidthForPassing = 0.62f;
    private const float WidthForPassing = 0.5f;

    /// <summary>Aside, for each step ahead.</summary>
    private const float SlantForPassing = 0.6f;

    /// <summary>Kept free of queues, for those who are in the gate already.</summary>
    private const float RoomBehindGate = 3;

    /// <summary>Turned by this, each lane is far from the last few.</summary>
    private const float GoldenAngle = 2.39996f;

    private readonly List<EnemyUnit> walkers = [];
    private readonly List<Walker> places = [];

    // Who is near is found by squares of the ground, each the head of a chain through the places.
    private readonly Dictionary<(int, int), int> squares = [];
    private int lanes;
    private float nextLook;

    public void add(EnemyUnit walker) => walkers.Add(walker);

    public void remove(EnemyUnit walker)
    {
        // In their order, as that decides who makes way.
        walkers.Remove(walker);
    }

    /// <summary>How far to the right and ahead of its path the next walker keeps; evenly spread.</summary>
    public Vector2 takeLane()
    {
        lanes++;
        var aside = RoadWidth * MathF.Sqrt(lanes * 0.618034f % 1);
        var (sin, cos) = MathF.SinCos(lanes * GoldenAngle);
        return new Vector2(sin, cos) * aside;
    }

    /// <summary>Whether the unit could stop at the place without standing in somebody who fights, waits or comes out of a gate there.</summary>
    public bool hasRoomToStand(EnemyUnit unit, Vector3 place)
    {
        foreach (var other in walkers)
            if (other != unit && other.UnitPrimaryStateManager?.CurrentState is not EnemyMovingAlongPathState
                && Vector3.DistanceSquared(other.PositionOnGround, place) < Elbowroom * Elbowroom)
                return false;
        return true;
    }

    /// <summary>
    /// Whether the unit would have no room where the gate before it leads to, as a queue reaches back to there, or others wait
    /// between it and the gate.
    /// </summary>
    public bool mustWaitAtGate(EnemyUnit unit)
    {
        var road = unit.PathFollowData;
        var exit = road.Path?.getTeleportToPoint(road.CurrentIndexOfPath) is null ? null : road.Path.getPositionOfPoint(road.CurrentIndexOfPath);
        foreach (var other in walkers)
            switch (other.UnitPrimaryStateManager?.CurrentState)
            {
                case WaitingForPlaceState when exit is { } place && Vector3.DistanceSquared(other.PositionOnGround, place) < RoomBehindGate * RoomBehindGate:
                case WaitingAtGateState when exit is null && isBehindAtGate(unit, other)
                    && Vector3.DistanceSquared(other.PositionOnGround, unit.PositionOnGround) < Distance * Distance:
                    return true;
            }

        return false;
    }

    protected override void onFrame()
    {
        if (TimeManager.TimeSinceLevelLoaded < nextLook) return;
        nextLook = TimeManager.TimeSinceLevelLoaded + SecondsBetweenLooks;
        lookAround();
        foreach (var walker in places)
            if (walker.State is EnemyMovingAlongPathState { IsStateActive: true } walk) keepDistance(walker, walk);
    }

    private void lookAround()
    {
        places.Clear();
        squares.Clear();
        foreach (var unit in walkers)
        {
            var state = unit.UnitPrimaryStateManager?.CurrentState;
            if (state is not (EnemyMovingAlongPathState or WaitingForPlaceState or WaitingAtGateState)) continue;
            var place = unit.PositionOnGround;
            var square = squareOf(place);
            places.Add(new(unit, place, state, squares.GetValueOrDefault(square, -1)));
            squares[square] = places.Count - 1;
        }
    }

    private void keepDistance(Walker walker, EnemyMovingAlongPathState walk)
    {
        var (column, line) = squareOf(walker.Place);
        var direction = Vector3.Normalize(walker.Unit.Velocity);
        var pace = 1f;
        for (var x = column - 1; x <= column + 1; x++)
            for (var y = line - 1; y <= line + 1; y++)
                for (var i = squares.GetValueOrDefault((x, y), -1); i >= 0; i = places[i].Next)
                {
                    var other = places[i];
                    if (other.Unit == walker.Unit) continue;
                    var way = other.Place - walker.Place;
                    var ahead = Vector3.Dot(way, direction);
                    if (!(ahead is > 0 and < Distance) || way.LengthSquared() - ahead * ahead > Width * Width) continue;
                    if (other.State is WaitingForPlaceState { Target: { CanBeAttacked: true } target })
                    {
                        walk.joinQueue(target);
                        return;
                    }

                    if (other.State is WaitingAtGateState && isBehindAtGate(walker.Unit, other.Unit))
                    {
                        walk.waitAtGate();
                        return;
                    }

                    pace = MathF.Min(pace, passes(walker.Unit, other.Unit, way, direction) ? other.Unit.Speed / walker.Unit.Speed : CarefulPace);
                }

        walk.Pace = MathF.Max(pace, CarefulPace);
    }

    /// <summary>Others may pass: their road doesn't lead through the gate.</summary>
    private static bool isBehindAtGate(EnemyUnit unit, EnemyUnit waiting)
    {
        var (road, roadAhead) = (unit.PathFollowData, waiting.PathFollowData);
        return road.Path is not null && road.Path == roadAhead.Path && road.CurrentIndexOfPath <= roadAhead.CurrentIndexOfPath
            && unit.WayLeft > waiting.WayLeft;
    }

    /// <summary>Steps aside for somebody slower ahead, to the side that is nearer and still on the road.</summary>
    private bool passes(EnemyUnit walker, EnemyUnit other, Vector3 way, Vector3 direction)
    {
        if (!(other.Speed < walker.Speed * SlowEnoughToPass)) return false;
        var right = Vector3.Cross(SceneManager.Instance.BaseUpVector, direction);
        var toOther = Vector3.Dot(way, right);
        var lane = Vector3.Dot(walker.Lane, right);
        var (near, far) = toOther > 0 ? (toOther - WidthForPassing, toOther + WidthForPassing) : (toOther + WidthForPassing, toOther - WidthForPassing);
        var aside = MathF.Abs(lane + near) < RoadWidthForPassing ? near : far;
        var step = other.Speed * SecondsBetweenLooks * SlantForPassing;
        var next = walker.Lane + right * Math.Clamp(aside, -step, step);
        // In any direction, as the next bend may turn what lies ahead or behind now to the side.
        walker.changeLane(next * MathF.Min(1, RoadWidthForPassing / next.Length()) - walker.Lane);
        return true;
    }

    private (int Column, int Line) squareOf(Vector3 place) => (
        (int)MathF.Floor(Vector3.Dot(place, SceneManager.Instance.BaseRightVector) / Distance),
        (int)MathF.Floor(Vector3.Dot(place, SceneManager.Instance.BaseForwardVector) / Distance));

    private readonly record struct Walker(
        EnemyUnit Unit, Vector3 Place, State State, int Next);
}
