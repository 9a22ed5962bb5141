/*
 * Checks how a unit's facing is worked out, stored and changed by the turning states. Angles are
 * degrees around the Y axis, 0 towards +Z and 90 towards +X. The tests of turns start one at once,
 * let frames pass and expect IdleState when it has ended; their frame counts fit frames of 0.02 s.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Tests.Units;

public sealed class TurningTests : UnitTest
{
    private readonly TestUnit unit;

    public TurningTests() => unit = createUnit();

    /// <summary>
    /// The result is rounded after being brought above 0: (-1, 0, 100) lies at 359.43 and gives
    /// 359, while (-1, 0, 5000) lies at 359.99 and gives 360 rather than 0. A vector that points
    /// straight up has no heading and gives 0.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 1, 0)]
    [InlineData(1, 0, 0, 90)]
    [InlineData(-1, 0, 0, 270)]
    [InlineData(-1, 0, 100, 359)]
    [InlineData(-1, 0, 5000, 360)]
    [InlineData(0, 3, 0, 0)]
    public void looksInWholeDegrees(float x, float y, float z, float angle) =>
        Assert.Equal(angle, unit.getAngleOfLookVectorAroundYAxis(new(x, y, z)));

    [Fact]
    public void facingIsWrappedOnce()
    {
        // One full turn at most is added or taken away, so -400 becomes -40 and stays negative.
        foreach (var (angle, wrapped) in new (float, float)[] { (-10, 350), (370, 10), (360, 0), (-400, -40) })
        {
            unit.CurrentAngleAroundYAxis = angle;
            Assert.Equal(wrapped, unit.CurrentAngleAroundYAxis);
        }

        Assert.Equal(-40, unit.UnitAnimationManager!.AngleAroundLocalYAxis);
    }

    [Fact]
    public void aUnitTurnsTheShortWayInTheEstimatedTime()
    {
        unit.CurrentAngleAroundYAxis = 350;
        unit.States.getStateInstance<TurningToAngleState>().withTargetAngle(10).withTurnSpeed(100).executeImmediately();
        // 20 degrees at 100 a second take 0.2 s, or 10 frames: half way is 360, stored as 0, the
        // ninth frame is still turning and the eleventh is past the end.
        runFrames(5);
        Assert.Equal(0, unit.CurrentAngleAroundYAxis, 0.001f);
        runFrames(4);
        Assert.IsType<TurningToAngleState>(unit.States.CurrentState);
        runFrames(2);
        Assert.Equal(10, unit.CurrentAngleAroundYAxis, 0.001f);
        Assert.IsType<IdleState>(unit.States.CurrentState);
    }

    [Fact]
    public void aTurnOfNothingWaitsForTimeToPass()
    {
        Time.TimeScale = 0;
        unit.States.getStateInstance<TurningToAngleState>().withTurnSpeed(100).executeImmediately();
        runFrames();
        Assert.IsType<TurningToAngleState>(unit.States.CurrentState);
        Assert.Equal(0, unit.CurrentAngleAroundYAxis);
        Time.TimeScale = 1;
        runFrames();
        Assert.IsType<IdleState>(unit.States.CurrentState);
    }

    [Fact]
    public void turnsWithoutSpeedAreRefused()
    {
        unit.States.getStateInstance<TurningToAngleState>().queue();
        unit.States.getStateInstance<TurningToAngleState>().executeImmediately();
        Assert.IsType<IdleState>(unit.States.CurrentState);
        Assert.Contains(Logged, line => line.Contains("Turn speed must be specified"));
    }

    [Fact]
    public void aUnitTurnsAfterAMovingTarget()
    {
        var target = createUnit("Target");
        target.Position = Vector3.UnitX;
        turnTo(target);
        // The turn is timed by the first 90 degrees: at 450 a second that is 0.2 s, or 10 frames.
        // Going on to 180 does not prolong it, though a steady 450 would reach only 99 degrees in
        // 11 frames.
        runFrames(5);
        target.Position = -Vector3.UnitZ;
        runFrames(6);
        Assert.Equal(180, unit.CurrentAngleAroundYAxis, 0.001f);
        Assert.IsType<IdleState>(unit.States.CurrentState);
        Assert.True(unit.UnitAnimationManager!.Attacking);
    }

    [Fact]
    public void aShieldedOrCrowdedTargetEndsTheTurn()
    {
        var target = createUnit("Target");
        target.Position = Vector3.UnitX;
        target.Target.IsShielded = true;
        turnTo(target);
        runFrames();
        Assert.IsType<IdleState>(unit.States.CurrentState);
        Assert.False(unit.UnitAnimationManager!.Attacking);

        target.Target.IsShielded = false;
        target.Target.Attackers.Limit = 1;
        target.Target.Attackers.onAttackStart(unit, doShowHealthBar: false);
        turnTo(target);
        runFrames();
        Assert.IsType<IdleState>(unit.States.CurrentState);
    }

    [Fact]
    public void aLostTargetEndsTheTurnUnlessItIsTheOnlyOneWanted()
    {
        var target = createUnit("Target");
        target.Position = Vector3.UnitX;
        turnTo(target).withCanAttackOtherTargets(false);
        var turning = unit.States.CurrentState;
        // No frame runs between this and the check, so the state has to react, or not, within the
        // call itself.
        target.Target.forceCannotBeAttacked();
        Assert.Same(turning, unit.States.CurrentState);

        target.Target.forceCanBeAttacked();
        unit.States.endCurrentStateSuccessfully();
        turnTo(target);
        target.Target.forceCannotBeAttacked();
        Assert.IsType<IdleState>(unit.States.CurrentState);
    }

    private TurningToAttackTargetState turnTo(TestUnit target)
    {
        var turning = unit.States.getStateInstance<TurningToAttackTargetState>()
            .withTargetToLookAt(target.Target).withTurnSpeed(450);
        turning.executeImmediately();
        return turning;
    }
}
