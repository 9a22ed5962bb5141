/*
 * Checks how a unit idles: when the state ends, what it stops, and how a unit returns from a
 * standstill or a slowdown. The tests start states with executeImmediately and count in frames,
 * because the results depend on whether a state has lived through a frame.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Tests.Units;

public sealed class IdleTests : UnitTest
{
    private readonly TestUnit unit;

    public IdleTests()
    {
        unit = createUnit();
        runFrames(2);
    }

    [Fact]
    public void idlingEndsWhenItsTimeIsOver()
    {
        var idle = unit.States.getStateInstance<IdleState>().withExitDelay(3 * FrameTime, () => Events.Add("due"));
        idle.OnStateExitCallback.add(status => Events.Add($"{status}"));
        idle.executeImmediately();
        runFrames(2);
        // The new delay counts from here, not from the start: after four frames in all nothing has
        // happened, after six the state has ended.
        idle.changeExitDelay(3 * FrameTime);
        runFrames(2);
        Assert.Equal("", takeEvents());
        runFrames(2);
        Assert.Equal("due Successful", takeEvents());

        idle.changeExitDelay(1);
        Assert.Contains(Logged, line => line.Contains("Cannot change exit delay"));
        Assert.NotSame(idle, unit.States.CurrentState);
    }

    [Fact]
    public void onlyAnIdleFrameStopsTheWalkingPicture()
    {
        unit.Velocity = Vector3.UnitX;
        unit.UnitAnimationManager!.Speed = 2;
        unit.States.executeImmediately<IdleState>();
        unit.States.executeImmediately<ProbeState>();
        runFrames(2);
        // Idling for less than a frame already clears the velocity, but the picture keeps its
        // speed of 2 for the state that follows.
        Assert.Equal((Vector3.Zero, 2), (unit.Velocity, unit.UnitAnimationManager.Speed));
        unit.States.endCurrentStateSuccessfully();
        runFrames(2);
        Assert.Equal(0, unit.UnitAnimationManager.Speed);
    }

    [Fact]
    public void aStoppedMoveGoesOnAndASlowedUnitRecovers()
    {
        var move = unit.States.getStateInstance<MovingState>().withAverageSpeed(4);
        move.executeImmediately();
        unit.changeSpeed(0, 3 * FrameTime);
        Assert.IsType<IdleState>(unit.States.CurrentState);
        runFrames(5);
        Assert.Same(move, unit.States.CurrentState);

        unit.changeSpeed(0.5f, 10 * FrameTime);
        Assert.Equal((2, 2), (unit.Speed, unit.UnitAnimationManager!.Speed));
        unit.changeSpeed(0.25f, 3 * FrameTime);
        // The factor applies to the base speed, 4 * 0.25 = 1, and replaces the earlier slowdown.
        // When it ends, the speed is 4 although the first one had frames left.
        Assert.Equal(1, unit.Speed);
        runFrames(5);
        Assert.Equal(4, unit.Speed);
        runFrames(10);

        // A duration of zero sets no end, so the unit is still slow after ten frames.
        unit.changeSpeed(0.5f, 0);
        runFrames(10);
        Assert.Equal(2, unit.Speed);
    }
}
