using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>
/// Keeps walkers from standing in each other: who comes too near to somebody ahead goes slower for a while, and who meets the
/// end of a queue joins it.
/// </summary>
public sealed class EnemyTrafficManager : SingletonManager
{
    private const float SecondsBetweenLooks = 0.25f;

    /// <summary>Kept to those ahead, but not to those at one's side.</summary>
    private const float Distance = 0.95f;
    private const float Width = 0.42f;
    private const float CarefulPace = 0.45f;
    private const float RoadWidth = 0.42f;

    /// <summary>Turned by this, each lane is far from the last few.</summary>
    private const float GoldenAngle = 2.39996f;

    private readonly List<EnemyUnit> walkers = [];
    private readonly List<Walker> places = [];

    // Who is near is found by squares of the ground, each the head of a chain through the places.
    private readonly Dictionary<(int, int), int> squares = [];
    private int lanes;
    private float nextLook;

    [InjectManager] private readonly SceneManager sceneManager = null!;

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

    protected override void onFrame()
    {
        if (TimeManager.TimeSinceLevelLoaded < nextLook) return;
        nextLook = TimeManager.TimeSinceLevelLoaded + SecondsBetweenLooks;
        lookAround();
        foreach (var walker in places)
            if (walker.Walk is { IsStateActive: true } walk) keepDistance(walker, walk);
    }

    private void lookAround()
    {
        places.Clear();
        squares.Clear();
        foreach (var unit in walkers)
        {
            var state = unit.UnitPrimaryStateManager?.CurrentState;
            var (walk, wait) = (state as EnemyMovingAlongPathState, state as WaitingForPlaceState);
            if (walk is null && wait is null) continue;
            var place = unit.PositionOnGround;
            var square = squareOf(place);
            places.Add(new(unit, place, walk, wait, squares.GetValueOrDefault(square, -1)));
            squares[square] = places.Count - 1;
        }
    }

    private void keepDistance(Walker walker, EnemyMovingAlongPathState walk)
    {
        var (column, line) = squareOf(walker.Place);
        var direction = Vector3.Normalize(walker.Unit.Velocity);
        var isFree = true;
        for (var x = column - 1; x <= column + 1; x++)
            for (var y = line - 1; y <= line + 1; y++)
                for (var i = squares.GetValueOrDefault((x, y), -1); i >= 0; i = places[i].Next)
                {
                    var other = places[i];
                    if (other.Unit == walker.Unit) continue;
                    var way = other.Place - walker.Place;
                    var ahead = Vector3.Dot(way, direction);
                    if (!(ahead is > 0 and < Distance) || way.LengthSquared() - ahead * ahead > Width * Width) continue;
                    if (other.Wait?.Target is { CanBeAttacked: true } target)
                    {
                        walk.joinQueue(target);
                        return;
                    }

                    isFree = false;
                }

        walk.Pace = isFree ? 1 : CarefulPace;
    }

    private (int Column, int Line) squareOf(Vector3 place) => (
        (int)MathF.Floor(Vector3.Dot(place, sceneManager.BaseRightVector) / Distance),
        (int)MathF.Floor(Vector3.Dot(place, sceneManager.BaseForwardVector) / Distance));

    private readonly record struct Walker(
        EnemyUnit Unit, Vector3 Place, EnemyMovingAlongPathState? Walk, WaitingForPlaceState? Wait, int Next);
}
