/*
 * Checks how a unit gets from place to place: walking along a path, moving to a point, flying a
 * spline and gliding by tween. The constructor gives a test its own unit with speed 2, half a unit
 * above the path. Most tests start a movement, let frames pass and compare position, velocity and
 * current state; IdleState means that the movement is over. The frame counts fit frames of 0.02 s,
 * so 50 frames are a second.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Tests.Units;

public sealed class WalkingTests : UnitTest
{
    /// <summary>
    /// Three legs of 4 units from the origin, 12 in all, with a right turn at the first bend and a
    /// left turn at the second.
    /// </summary>
    private static readonly Vector3[] bends = [new(0, 0, 4), new(4, 0, 4), new(4, 0, 8)];

    private readonly TestUnit unit;

    public WalkingTests()
    {
        unit = createUnit(configure: o =>
        {
            o.getComponent<TestUnit>()!.Speed = 2;
            o.getComponent<TestUnit>()!.MaxTurnSpeed = 360;
        });
        unit.renderingHeightOffset = 0.5f;
        unit.Position = new(0, 0.5f, 0);
    }

    private PathFollowData Place => unit.getComponent<PathFollowData>()!;

    [Fact]
    public void aUnitWalksABentPathToItsEnd()
    {
        unit.moveAlongPathFromSpawnPoint(new VectorPath(bends));
        runStep();
        Assert.Equal(0.04f, unit.Velocity.Length(), 4);

        var nearest = new float[] { 99, 99, 99 };
        var frames = 0;
        for (; unit.States.CurrentState is SteeringAlongPathState && frames < 1000; frames++)
        {
            runStep();
            for (var i = 0; i < 3; i++) nearest[i] = MathF.Min(nearest[i], Vector3.Distance(unit.PositionOnPath, bends[i]));
            if (frames == 150) Assert.Equal(90, unit.CurrentAngleAroundYAxis, 5f);
        }

        Assert.All(nearest, distance => Assert.InRange(distance, 0, 0.4f));
        // 12 units at speed 2 take 6 s, a little more with the start from rest, a little less with
        // cut corners.
        Assert.InRange(frames * FrameTime, 5.5f, 7);
        Assert.IsType<IdleState>(unit.States.CurrentState);
        Assert.Equal(0.5f, unit.Position.Y, 4);
    }

    [Fact]
    public void aSlowedUnitBrakesAndSpeedsUpAgain()
    {
        unit.moveAlongPathFromSpawnPoint(new VectorPath(new Vector3(0, 0, 100)));
        runFrames(60);
        Assert.Equal(2, unit.Velocity.Length(), 3);
        unit.changeSpeed(0.5f, 2);
        runStep();
        Assert.Equal(2 - unit.Acceleration * FrameTime, unit.Velocity.Length(), 3);
        runFrames(60);
        Assert.Equal(1, unit.Velocity.Length(), 3);
        // The slowdown lasts 2 s; 161 frames after it began, 3.2 s have passed and the speed is
        // back.
        runFrames(100);
        Assert.Equal(2, unit.Velocity.Length(), 3);
    }

    [Fact]
    public void aWalkGoesOnWhereADiversionLeftIt()
    {
        unit.moveAlongPathFromSpawnPoint(new VectorPath(bends));
        var walk = unit.States.CurrentState;
        runFrames(170);
        Assert.Equal(1, Place.CurrentIndexOfPath);
        unit.changeSpeed(0, 1);
        Assert.IsType<IdleState>(unit.States.CurrentState);
        var stop = unit.Position;
        runFrames(45);
        Assert.Equal(stop, unit.Position);

        // What moves the unit meanwhile counts.
        unit.Position += Vector3.UnitZ;
        runFrames(10);
        Assert.Same(walk, unit.States.CurrentState);
        Assert.Equal(1, Place.CurrentIndexOfPath);
        Assert.InRange(unit.Position.Z, 4.5f, 5.5f);

        // Another walk on the same path, too.
        unit.States.abortCurrentStateAndDispatchNext();
        unit.moveAlongPathFromSpawnPoint(Place.Path!);
        runFrames(300);
        Assert.Equal(2, Place.CurrentIndexOfPath);
        Assert.IsType<IdleState>(unit.States.CurrentState);
    }

    [Theory]
    [InlineData(false, 2, 2)]
    [InlineData(true, 20, 1)]
    public void aSpeedChangeDuringADiversionHoldsForTheWalk(bool isSlowedMeanwhile, float seconds, float speed)
    {
        unit.moveAlongPathFromSpawnPoint(new VectorPath(new Vector3(0, 0, 100)));
        if (!isSlowedMeanwhile) unit.changeSpeed(0.5f, seconds);
        unit.States.getStateInstance<IdleState>().withExitDelay(4).divertVia();
        if (isSlowedMeanwhile) unit.changeSpeed(0.5f, seconds);
        // These are 7.2 s: the slowdown of 2 s is over in the first case, the one of 20 s still
        // halves the speed in the second. The diversion took 4 s of that time.
        runFrames(360);
        Assert.Equal(speed, unit.Velocity.Length(), 3);
    }

    [Fact]
    public void everyPointOfAPathIsReachedOnceEvenWhenTheUnitTurnsAsideThere()
    {
        var walk = unit.States.getStateInstance<CountingWalk>();
        walk.Events = Events;
        unit.Walk = walk;
        unit.moveAlongPathFromSpawnPoint(new VectorPath(bends));
        runFrames(500);
        // Three points give three changes; the last one goes to 3, one beyond the last index. Each
        // change diverts the walk for 0.1 s, and coming back must not count the point again.
        Assert.Equal("0>1 1>2 2>3", takeEvents());
        Assert.IsType<IdleState>(unit.States.CurrentState);
    }

    [Fact]
    public void aPointTooNearForTheUnitsTurnsIsPassed()
    {
        // At speed 4 and 60 degrees a second the tightest circle has a radius of about 3.8, more
        // than the 2 units between the first two points, so the unit can miss the second and must
        // not circle round it for ever.
        unit.Speed = 4;
        unit.MaxTurnSpeed = 60;
        unit.moveAlongPathFromSpawnPoint(new VectorPath(new(0, 0, 10), new(2, 0, 10), new(2, 0, 30)));
        runFrames(800);
        Assert.IsType<IdleState>(unit.States.CurrentState);
    }

    [Fact]
    public void theWayAheadIsPredictedRoundTheBends()
    {
        unit.moveAlongPathFromSpawnPoint(new VectorPath(bends));
        runFrames(60);
        var place = unit.PositionOnPath;
        // In 3 s at speed 2 the unit covers 6 units: 4 - z up to the first bend and the rest along
        // X. With z at 1.4 that is 2.6 and 3.4.
        var expected = new Vector3(10 - (4 - place.Z) - 4, 0, 4);
        Assert.True(Vector3.Distance(expected, unit.getPredictedPosition(3) - unit.getOffsetFromPath()) < 0.01f);
        // 100 s would lead far beyond the path, so the prediction stops at its last point.
        Assert.True(Vector3.Distance(bends[2], unit.getPredictedPosition(100) - unit.getOffsetFromPath()) < 0.01f);
    }

    [Fact]
    public void walksThatCantWorkAreRefused()
    {
        var states = unit.States;
        states.getStateInstance<SteeringAlongPathState>().queue();
        states.getStateInstance<SteeringAlongPathState>().withPath(new VectorPath()).queue();
        states.getStateInstance<SteeringAlongPathState>().withPath(new VectorPath(bends)).queue();
        Assert.Equal(0, states.ItemsQueuedCount);
        Assert.Contains(Logged, line => line.Contains("Path cannot be null."));
        Assert.Contains(Logged, line => line.Contains("must have atLeast 1 point"));
        Assert.Contains(Logged, line => line.Contains("Acceleration must be set to a positive value."));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void aMoveToAPositionTakesItsTime(bool isTween)
    {
        var move = unit.States.getStateInstance<MovingToPositionState>().withPosition(new(4, 0.5f, 0));
        if (isTween) move.usingTween();
        move.withAverageSpeed(2).executeImmediately();
        Assert.Equal(90, unit.CurrentAngleAroundYAxis);
        runFrames(50);
        Assert.Equal(2, unit.Position.X, 0.15f);
        // Both kinds are half way after 1 s of 2, but the tween passes the middle at twice the
        // average speed and is slower elsewhere.
        Assert.Equal(isTween ? 4 : 2, unit.Velocity.X, 0.2f);
        runFrames(53);
        Assert.Equal(new(4, 0.5f, 0), unit.Position);
        Assert.IsType<IdleState>(unit.States.CurrentState);
    }

    [Fact]
    public void aMoveThatIsSlowedOnItsWayTakesLonger()
    {
        unit.States.getStateInstance<MovingToPositionState>()
            .withPosition(new(unit.Speed * 2, 0.5f, 0)).withAverageSpeed(unit.Speed).executeImmediately();
        runFrames(50);
        var halfWay = unit.Position.X;
        unit.changeSpeed(0.4f, 100);
        runFrames(50);
        // At 0.4 of the speed the second 50 frames cover 0.8 instead of 2 units. The 1.2 left take
        // 1.5 s, or 75 of the 80 frames.
        Assert.Equal(halfWay * 0.4f, unit.Position.X - halfWay, 0.1f);
        runFrames(80);
        Assert.IsType<IdleState>(unit.States.CurrentState);
    }

    [Fact]
    public void aMoveOfNoLengthWaitsForTimeToPass()
    {
        unit.States.getStateInstance<MovingToPositionState>()
            .withPosition(unit.Position)
            .withAverageSpeed(2)
            .executeImmediately();
        Time.TimeScale = 0;
        runFrames(3);
        Assert.Equal(new(0, 0.5f, 0), unit.Position);
        Assert.IsType<MovingToPositionState>(unit.States.CurrentState);
        Time.TimeScale = 1;
        runFrames(2);
        Assert.IsType<IdleState>(unit.States.CurrentState);
    }

    [Theory]
    [InlineData(100, 21.6f, 50, 10.8f)]
    [InlineData(4, 2, 2, 1)]
    public void aFlightSpeedsUpAndBrakesInTimeForItsEnd(float length, float duration, float halfWay, float halfTime)
    {
        // The figures fit a start at speed 1, an acceleration of 2 and a top speed of 5. For 100
        // units: 2 s and 6 units to speed up, as much to brake, and 88 units at 5 in 17.6 s,
        // together 21.6 s. For 4 units the speed only gets to 3 and then falls, 1 s each way.
        var profile = new SpeedProfile(new MotionAttributes(1, 2, 5), length);
        Assert.Equal(duration, profile.Duration, 4);
        Assert.Equal(halfWay, profile.getDistanceAfter(halfTime), 3);
        Assert.Equal(length, profile.getDistanceAfter(duration), 3);
        // The average speed over the last hundredth of a second: the flight ends at about 1, not
        // at rest.
        Assert.Equal(1, (length - profile.getDistanceAfter(duration - 0.01f)) / 0.01f, 0.05f);
    }

    [Fact]
    public void aFlightOfNoLengthIsOverAtOnce()
    {
        unit.States.getStateInstance<MovingAlongSplinePathState>()
            .withMotionAttributes(new(0, 2, 5))
            .withPath(new VectorPath(unit.Position))
            .executeImmediately();
        runFrames(3);
        Assert.Equal(new(0, 0.5f, 0), unit.Position);
        Assert.IsType<IdleState>(unit.States.CurrentState);
    }

    [Fact]
    public void aFlightGoesThroughTheEndOfItsPath()
    {
        unit.States.getStateInstance<MovingAlongSplinePathState>()
            .withMotionAttributes(new(1, 2, 5))
            .withPath(new VectorPath([Vector3.Zero, .. bends]))
            .executeImmediately();
        runFrames(100);
        Assert.True(unit.Velocity.Length() > 2);
        runFrames(300);
        // The flight takes the path's points as they are, so the height offset of 0.5 is gone at
        // the end.
        Assert.Equal(bends[2], unit.Position);
        Assert.IsType<IdleState>(unit.States.CurrentState);
    }

    [Fact]
    public void aGlideGoesOnFromWhereItWasInterrupted()
    {
        var glide = unit.States.getStateInstance<TweeningAlongPathState>();
        glide.withPath(new VectorPath([unit.Position, .. bends])).withAverageSpeed(4).executeImmediately();
        runFrames(75);
        var place = unit.Position;
        Assert.Equal((4, 1), (MathF.Round(unit.Velocity.Length()), glide.CurrentDestinationIndexOfPath));
        unit.States.getStateInstance<IdleState>().withExitDelay(1).divertVia();
        runFrames(40);
        Assert.Equal(place, unit.Position, (a, b) => Vector3.Distance(a, b) < 0.2f);
        // 10 more frames of the pause and 65 of the glide: with the 75 before, about 140 of its
        // 150 are done.
        runFrames(75);
        Assert.IsType<TweeningAlongPathState>(unit.States.CurrentState);
        runFrames(100);
        Assert.Equal(bends[2], unit.Position, (a, b) => Vector3.Distance(a, b) < 0.001f);
        Assert.IsType<IdleState>(unit.States.CurrentState);
    }

    private sealed class CountingWalk : SteeringAlongPathState
    {
        public List<string> Events { get; set; } = [];

        protected override void onCurrentPathPointDestinationIndexChanged(int lastIndex, int newIndex)
        {
            Events.Add($"{lastIndex}>{newIndex}");
            UnitStateManager.getStateInstance<IdleState>().withExitDelay(0.1f).divertVia();
        }
    }
}
