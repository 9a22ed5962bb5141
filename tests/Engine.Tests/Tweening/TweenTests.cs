/*
 * Drives tweens with frames of known length and compares values, callbacks and handles. Most tests
 * move the plain field value through to(), whose linear ease makes the value proportional to the
 * time passed; the others move the target's Transform. withCallbacks writes "complete" or "kill"
 * into the shared event list, which shows how a tween ended and that it ended only once.
 */
using System.Numerics;
using Xunit;

namespace Redoubt.Engine.Tests;

public class TweenTests : EngineTest
{
    private readonly SceneObject target;
    private float value;

    public TweenTests() => target = new SceneObject("Target");

    private Transform Transform => target.Transform;

    private sealed class Starter : Component
    {
        public Action? Start;

        /// <summary>
        /// Starts a tween in the middle of a frame, and only once, since the action is cleared
        /// after it has run.
        /// </summary>
        protected internal override void onFrame()
        {
            Start?.Invoke();
            Start = null;
        }
    }

    [Fact]
    public void startsFromWhereTheValueIsWhenTheDelayIsOver()
    {
        to(10, 1).withDelay(0.5f);
        runFrames(2, 0.2f);
        // Changed at 0.4, still within the delay of 0.5. The frame that ends at 0.6 must start
        // from 4, not 0, and is 0.1 into the second: 4 + 6 * 0.1 = 4.6.
        value = 4;
        runFrames(1, 0.2f);
        Assert.Equal(4 + 6 * 0.1f, value, 3);
        runFrames(5, 0.2f);
        Assert.Equal(10, value);
    }

    [Fact]
    public void theFrameThatStartsItDoesNotCount()
    {
        target.add<Starter>().Start = () => to(1, 0.5f);
        runFrames(1, 0.1f);
        Assert.Equal(0, value);
        runFrames(1, 0.1f);
        // Only the second frame counts, 0.1 of 0.5. With the starting frame included it would be
        // 0.4.
        Assert.Equal(0.2f, value, 3);
    }

    [Fact]
    public void withoutLengthItCompletesAtTheNextUpdateNotInsideTheStart()
    {
        // If it completed inside the start, the callback would be attached too late to be called.
        to(3, 0).onComplete(() => Events.Add("complete"));
        Assert.Equal((0, ""), (value, takeEvents()));
        runFrames();
        Assert.Equal((3, "complete"), (value, takeEvents()));
    }

    [Fact]
    public void killAndCompleteRunOnlyTheirOwnCallback()
    {
        var killed = withCallbacks(to(10, 1));
        runFrames(5, 0.1f);
        killed.kill();
        // Has no effect after the kill: the value stays at 5, where half a second had taken it.
        killed.complete();
        Assert.Equal("kill", takeEvents());
        Assert.Equal(5, value, 3);

        var completed = withCallbacks(to(10, 1));
        // Jumps to the end value and calls back at once, without waiting for a frame.
        completed.complete();
        completed.kill();
        Assert.Equal(("complete", 10), (takeEvents(), value));
        runFrames(20, 0.1f);
        Assert.Equal("", takeEvents());
    }

    [Fact]
    public void anOldHandleDoesNotTouchTheTweenThatTookItsPlace()
    {
        // This tween is over after the frames below, so its place is free for the next one. The
        // old handle must notice that and leave the new tween alone.
        var old = to(1, 0);
        runFrames(2);
        var next = to(10, 1);
        old.kill();
        Assert.True(next.IsPlaying);
        Assert.False(old.IsPlaying);
    }

    /// <summary>
    /// The count is of single passes: two with turning back end at the start, three at the end
    /// again.
    /// </summary>
    [Theory]
    [InlineData(1, false, 10, 1)]
    [InlineData(3, false, 10, 3)]
    [InlineData(2, true, 0, 2)]
    [InlineData(3, true, 10, 3)]
    public void loopsEndOnTheirLastValue(int count, bool turnsBack, float end, int seconds)
    {
        withCallbacks(to(10, 1).withLoops(count, turnsBack));
        // Stops one frame short, for example after 11 frames or 2.75 of 3 seconds, to show that
        // nothing completes early.
        runFrames(seconds * 4 - 1, 0.25f);
        Assert.Equal("", takeEvents());
        runFrames(1, 0.25f);
        Assert.Equal(("complete", end), (takeEvents(), value));
    }

    [Fact]
    public void eachKeepsToItsOwnClock()
    {
        Time.TimeScale = 0;
        var real = 0f;
        to(1, 0.2f);
        // With the time scale at 0 only this one, which runs in real time, may move.
        Tweens.to(() => real, v => real = v, 1, 0.2f).inRealTime();
        runFrames(4, 0.1f);
        Assert.Equal((0, 1), (value, real));
    }

    [Fact]
    public void runsOnInactiveObjectsAndEndsSilentlyWithDestroyedOnes()
    {
        target.Active = false;
        var tween = withCallbacks(Transform.moveLocalXTo(1, 0.1f).withLoops());
        runFrames(4);
        Assert.NotEqual(0, Transform.Position.X);
        target.destroy();
        runFrames(4);
        // The tween already ended with its target, so killing it now must not call back either.
        tween.kill();
        Assert.False(tween.IsPlaying);
        Assert.Equal("", takeEvents());
    }

    [Fact]
    public void theLaterOfTwoWritesLast()
    {
        to(10, 0.1f).withLoops();
        to(-10, 0.1f).withLoops();
        for (var i = 0; i < 10; i++)
        {
            runFrames();
            // Both tweens write the same field in each frame. The one started later must win, and
            // it only writes values from 0 down to -10.
            Assert.True(value <= 0);
        }
    }

    [Fact]
    public void callbacksMayStartAndEndAnything()
    {
        var other = withCallbacks(to(5, 10));
        // Needs a value first, because the lambda below captures the variable before the
        // assignment is done.
        Tween self = default;
        self = Transform.moveLocalXTo(1, 0).onUpdate(() =>
        {
            other.kill();
            // Kills the tween from its own update, on the very frame it would complete, so "never"
            // must not be written.
            self.kill();
            to(7, 0).onComplete(() => throw new InvalidOperationException("fault"));
        }).onComplete(() => Events.Add("never"));
        // Started after the tween that kills and starts others, it must still reach its end.
        Transform.moveYTo(2, 0);
        runFrames(3);
        Assert.Equal(("kill", 7, 2), (takeEvents(), value, Transform.Position.Y));
        // The fault in the callback is logged exactly once and does not stop the frames.
        Assert.Contains("fault", Assert.Single(Logged));
    }

    [Fact]
    public void aSequenceLosesNoTimeBetweenItsSteps()
    {
        var sequence = withCallbacks(Tweens.sequence(to(1, 0.15f), to(0, 0.15f)).withLoops(2));
        runFrames(2, 0.1f);
        // After 0.2 the second step has run for 0.05, the part of the frame that the first step
        // did not need: 1 - 0.05 / 0.15 is about 0.667.
        Assert.Equal(1 - 0.05f / 0.15f, value, 3);
        runFrames(3, 0.1f);
        // Two loops last 0.6, and only 0.5 has passed.
        Assert.Equal("", takeEvents());
        runFrames(2, 0.1f);
        Assert.Equal((0, "complete"), (value, takeEvents()));

        withCallbacks(Tweens.sequence(to(1, 1), to(3, 1))).complete();
        // Completing a sequence lands on the end of its last step and calls back once.
        Assert.Equal((3, "complete"), (value, takeEvents()));
        value = 0;

        sequence = withCallbacks(Tweens.sequence(to(1, 0.1f), to(0, 0.1f)));
        runFrames(3, 0.05f);
        sequence.kill();
        runFrames(5, 0.05f);
        // Killed after 0.15, halfway through the second step, it leaves the value at 0.5.
        Assert.Equal((0.5f, "kill"), (value, takeEvents()));
    }

    /// <summary>
    /// Steps that end at once could keep an endless sequence turning within a single frame. The
    /// frames run in a task so that the test can be timed out instead of hanging.
    /// </summary>
    [Fact(Timeout = 10000)]
    public async Task anEndlessSequenceEndsWithTheLastOfItsTargets()
    {
        var sequence = Tweens.sequence(Transform.moveLocalXTo(1, 0.1f), Transform.moveLocalXTo(0, 0.1f)).withLoops();
        runFrames(15);
        Assert.True(sequence.IsPlaying);
        target.destroy();
        await Task.Run(() => runFrames(3));
        Assert.False(sequence.IsPlaying);

        // A setter that throws must end the sequence as well, and the fault must be logged.
        sequence = Tweens.sequence(Tweens.to(() => 0f, _ => throw new InvalidOperationException("fault"), 1, 0.1f)).withLoops();
        await Task.Run(() => runFrames(3));
        Assert.NotEmpty(Logged);
    }

    [Fact]
    public void aPathIsWalkedEvenlyThroughAllItsPoints()
    {
        // The legs from the origin are very unequal, about 1, 10 and 19 long, so equal time per
        // leg would show up as uneven speed.
        Vector3[] points = [new(1, 0, 0), new(1, 0, 10), new(20, 0, 10)];
        Transform.moveAlong(points, 3).onWaypoint(i =>
        {
            Assert.True(Vector3.Distance(points[i], Transform.Position) < 0.3f);
            Events.Add($"{i}");
        });
        runFrames();
        var (slowest, fastest) = (float.MaxValue, 0f);
        var last = Transform.Position;
        for (var i = 0; i < 200; i++, last = Transform.Position)
        {
            runFrames();
            // The last step may be cut short by the end of the path, so it is left out of the
            // comparison.
            if (Transform.Position == points[^1]) break;
            var step = Vector3.Distance(last, Transform.Position);
            (slowest, fastest) = (Math.Min(slowest, step), Math.Max(fastest, step));
        }

        Assert.True(fastest < slowest * 1.2f, $"{slowest} to {fastest}");
        Assert.Equal("0 1 2", takeEvents());
    }

    [Fact]
    public void aShakeStaysOnItsAxisAndLeavesThePlaceAsItWas()
    {
        Transform.Position = new(1, 2, 3);
        // Shakes along X only. Y and Z are compared exactly in each frame, and at the end the
        // place must be exactly what it was.
        Transform.shakePosition(new(10, 0, 0), 0.5f, randomness: 0);
        Transform.punchScale(new(0.1f), 0.5f, 0, 0);
        var (least, most, largest) = (1f, 1f, 1f);
        for (var i = 0; i < 30; i++)
        {
            runFrames();
            Assert.Equal((2, 3), (Transform.Position.Y, Transform.Position.Z));
            // The punch may only swell the scale, up to 1.1, and never take it below 1.
            Assert.True(Transform.LocalScale.X >= 1);
            (least, most) = (Math.Min(least, Transform.Position.X), Math.Max(most, Transform.Position.X));
            largest = Math.Max(largest, Transform.LocalScale.X);
        }

        Assert.True(least < -5 && most > 10);
        Assert.Equal(1.1f, largest, 2);
        Assert.Equal((new Vector3(1, 2, 3), Vector3.One), (Transform.Position, Transform.LocalScale));
    }

    [Fact]
    public void runningAllocatesNothing()
    {
        for (var i = 0; i < 50; i++) Transform.moveTo(Vector3.One, 1).withLoops(0, true);
        // Lets the fifty tweens get going before the measurement, so that their start is not
        // counted.
        runFrames(10);
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 100; i++)
        {
            Transform.scaleTo(2, 0.01f);
            runFrames();
        }

        // 2000 bytes for 100 new tweens leaves 20 for each, less than a single object takes on a
        // 64-bit runtime.
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 2000);
    }

    /// <summary>
    /// Reads the field through a getter, so the tween can take its start value when it begins
    /// rather than when it is made.
    /// </summary>
    private Tween to(float end, float duration) =>
        Tweens.to(() => value, v => value = v, end, duration).withEase(Ease.Linear);

    /// <summary>
    /// Returns the tween it was given, so that calls can be chained or the handle kept.
    /// </summary>
    private Tween withCallbacks(Tween tween) =>
        tween.onComplete(() => Events.Add("complete")).onKill(() => Events.Add("kill"));
}
