/*
 * Pins down at which point of a frame a routine continues and what ends it early. The tests start
 * the iterator say on a component, pass frames with runFrames and compare the names that
 * takeEvents returns. As takeEvents also empties the list, an expected string holds just what
 * happened since the last call.
 */
namespace Redoubt.Engine.Tests;

public sealed class RoutineTests : EngineTest
{
    private sealed class Owner : Component;

    private readonly Owner owner;

    public RoutineTests() => owner = new SceneObject("owner").add<Owner>();

    /// <summary>
    /// Writes name0 when started and name plus i + 1 once wait i is over, so the number tells how
    /// many waits have passed. Without waits it writes name0 and ends.
    /// </summary>
    private IEnumerator<Wait?> say(string name, params Wait?[] waits)
    {
        Events.Add(name + "0");
        for (var i = 0; i < waits.Length; i++)
        {
            yield return waits[i];
            Events.Add(name + (i + 1));
        }
    }

    [Fact]
    public void theFirstPartRunsInsideTheStartAndEachWaitCostsAtLeastAFrame()
    {
        // With frames of 0.02 s the wait of 0.05 s is still open after two (0.04) and over after
        // the third (0.06).
        owner.startRoutine(say("a", null, Wait.seconds(0), Wait.seconds(0.05f)));
        Assert.Equal("a0", takeEvents());
        runFrames();
        Assert.Equal("a1", takeEvents());
        runFrames();
        Assert.Equal("a2", takeEvents());
        runFrames(2);
        Assert.Equal("", takeEvents());
        runFrames();
        Assert.Equal("a3", takeEvents());
    }

    [Fact]
    public void theFramesEndComesOnceAFrameAndAfterEverythingElse()
    {
        owner.startRoutine(say("a", Wait.FrameEnd, Wait.FrameEnd, null));
        // The brackets matter: a bare null would be taken as the whole params array, and say would
        // fail on its Length.
        owner.startRoutine(say("b", [null]));
        takeEvents();
        runFrames();
        Assert.Equal("b1 a1", takeEvents());
        runFrames();
        Assert.Equal("a2", takeEvents());
    }

    [Fact]
    public void scaledWaitsStandStillInAPauseAndRealOnesDoNot()
    {
        Time.TimeScale = 0;
        owner.startRoutine(say("scaled", Wait.seconds(0.01f)));
        owner.startRoutine(say("step", Wait.PhysicsStep));
        owner.startRoutine(say("real", Wait.realSeconds(0.01f)));
        takeEvents();
        runFrames(3);
        Assert.Equal("real1", takeEvents());
        // The physics step comes before the scaled waits are looked at, hence step1 first; one
        // frame of 0.02 s is enough for the 0.01 s.
        Time.TimeScale = 1;
        runFrames();
        Assert.Equal("step1 scaled1", takeEvents());
    }

    [Fact]
    public void aRoutineWaitsForAnotherAndIsStoppedWithIt()
    {
        var inner = owner.startRoutine(say("in", [null]));
        // The waiting routine goes on in the same frame in which the inner one ends, so out1
        // directly follows in1. Its last null is still open here and gives the out2 further down.
        owner.startRoutine(say("out", inner, null));
        runFrames();
        Assert.Equal("in0 out0 in1 out1", takeEvents());

        var nested = owner.startRoutine(say("x", null, null));
        var outer = owner.startRoutine(say("y", nested));
        // Stopping the waiting routine also stops the one it waits for, so x1 must not appear. The
        // second stop must do no harm.
        outer!.stop();
        outer.stop();
        takeEvents();
        runFrames(3);
        Assert.Equal("out2", takeEvents());
        Assert.True(nested!.IsFinished);
    }

    [Fact]
    public void deactivationEndsRoutinesForGoodAndDisablingKeepsThem()
    {
        owner.startRoutine(say("a", null, null));
        owner.Enabled = false;
        runFrames();
        Assert.Equal("a0 a1", takeEvents());
        owner.SceneObject.Active = false;
        // A start on an inactive object returns null and logs a line, and not even the first part
        // runs, or b0 would show up below.
        Assert.Null(owner.startRoutine(say("b")));
        owner.SceneObject.Active = true;
        runFrames(3);
        Assert.Equal("", takeEvents());
        Assert.Contains(Logged, line => line.Contains("inactive object"));
    }

    [Fact]
    public void oneStoppedFromInsideFinishesItsRunningPart()
    {
        // The first part runs inside startRoutine, before self is assigned. The iterator therefore
        // has to yield once before it may use self.
        Routine? self = null;
        IEnumerator<Wait?> suicidal()
        {
            yield return null;
            self!.stop();
            Events.Add("last words");
            yield return null;
            Events.Add("never");
        }

        self = owner.startRoutine(suicidal());
        runFrames(3);
        Assert.Equal("last words", takeEvents());
    }

    [Fact]
    public void oneThatWaitsForAnotherIsNotContinuedWhenBothAreStopped()
    {
        var inner = owner.startRoutine(say("in", [null]));
        // Being stopped is not the same as finishing: the end of the inner routine must not wake
        // the one waiting for it.
        owner.startRoutine(say("out", inner));
        takeEvents();
        owner.stopAllRoutines();
        runFrames(2);
        Assert.Equal("", takeEvents());

        inner = owner.startRoutine(say("in", [null]));
        // Here the waiting routine belongs to a second component, and both are ended by
        // deactivating the object they share.
        owner.SceneObject.add<Owner>().startRoutine(say("out", inner));
        takeEvents();
        owner.SceneObject.Active = false;
        runFrames(2);
        Assert.Equal("", takeEvents());
    }

    [Fact]
    public void aConditionThatEndsItsOwnRoutineIsItsLastWord()
    {
        // The condition returns true, yet it has ended its routine by deactivating the owner, so
        // a1 must not follow.
        owner.startRoutine(say("a", Wait.until(() =>
        {
            owner.SceneObject.Active = false;
            return true;
        })));
        runFrames(2);
        Assert.Equal("a0", takeEvents());
    }
}
