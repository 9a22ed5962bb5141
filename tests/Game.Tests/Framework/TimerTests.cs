/*
 * Checks the periodic Timer, ticked by hand, and StandaloneTimer, which ticks itself as a
 * component. Each test starts a timer whose callback raises fired, lets time pass in frames of
 * 0.05 s and compares the number of calls and the time left. Times are rounded to three digits
 * because the clock adds up floats.
 */
namespace Redoubt.Tests.Framework;

public sealed class TimerTests : GameTest
{
    private readonly Timer timer = new();
    private int fired;

    [Fact]
    public void aLateTickFiresOnceForEveryPeriodAndKeepsTheRhythm()
    {
        timer.start(1, () => fired++);
        pass(2.5f);
        Assert.True(timer.tick());
        // The periods ended at 1 and 2 s, so the next one is due at 3 s, half a second away; a
        // late tick doesn't move the rhythm.
        Assert.Equal((2, 0.5f), (fired, round(timer.TimeUntilNextEvent)));
        Assert.False(timer.tick());
    }

    [Fact]
    public void aOneShotTimerFiresOnceAndWaits()
    {
        timer.withPauseWhenDue().start(1, () => fired++);
        pass(2.5f);
        timer.tick();
        Assert.Equal((1, TimerState.Paused), (fired, timer.State));
        pass(5);
        timer.resume();
        // The timer paused itself at 2.5 s with its next event due at 3 s. The 5 s spent paused
        // don't count.
        Assert.Equal(0.5f, round(timer.TimeUntilNextEvent));
    }

    [Fact]
    public void pausingKeepsWhatIsLeft()
    {
        timer.start(1, () => fired++);
        pass(0.25f);
        timer.pause();
        pass(3);
        // A second pause must not measure again, or the 3 s would eat up the 0.75 s that were
        // left.
        timer.pause();
        timer.resume();
        timer.tick();
        Assert.Equal((0, 0.75f), (fired, round(timer.TimeUntilNextEvent)));
        timer.stop();
        timer.pause();
        timer.resume();
        // A stopped timer has no rest to keep, so it begins again with a full period.
        Assert.Equal(1, round(timer.TimeUntilNextEvent));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(-1)]
    public void aTimerNeedsAPeriod(float period)
    {
        timer.start(period, () => fired++);
        Assert.Equal(TimerState.Stopped, timer.State);
        Assert.Contains("periodicity of zero", Assert.Single(Logged));
    }

    [Fact]
    public void aComponentTicksItsTimerByItself()
    {
        var own = new Redoubt.Engine.SceneObject("Timer").add<StandaloneTimer>();
        own.start(0.5f, () => fired++);
        pass(1.1f);
        own.pause();
        pass(2);
        // Events at 0.5 and 1 s, then a pause with 0.4 s left. The last 0.45 s are just enough for
        // the third.
        Assert.Equal(2, fired);
        own.resume();
        pass(0.45f);
        Assert.Equal(3, fired);
    }

    [Fact]
    public void aPeriodTooShortForTheClockDoesNotHang()
    {
        pass(10);
        // Near 10 a float moves in steps of about 1e-6, so adding this period to the time changes
        // nothing. A loop that catches up period by period would never end.
        timer.start(1e-7f, () => fired++);
        pass(0.1f);
        Assert.True(timer.tick());
        Assert.InRange(fired, 1, 10);
    }

    private static void pass(float seconds)
    {
        // Whole frames of 1/20 s.
        runFrames((int)MathF.Round(seconds * 20), 0.05f);
    }

    private static float round(float value) => MathF.Round(value, 3);
}
