/*
 * Checks the order in which a unit's state manager enters, ends, parks and recycles states. Probe
 * states write their entries, exits, steps and frames into a shared list that takeEvents reads and
 * empties, so each assertion covers what happened since the one before. A state comes from
 * getStateInstance, is started by one of the queueing calls and returns to the cache when it is
 * over, which is why tests also look at object identity and leftover settings.
 */
using Redoubt.Engine;

namespace Redoubt.Tests.Units;

public sealed class StateTests : UnitTest
{
    private readonly TestUnit unit;
    private readonly TestStateManager states;

    public StateTests()
    {
        unit = createUnit();
        states = unit.States;
    }

    [Fact]
    public void aUnitIdlesWhenItHasNothingToDo()
    {
        Assert.IsType<IdleState>(states.CurrentState);
        probe("a").executeImmediately();
        Assert.Equal("+a", takeEvents());
        states.endCurrentStateSuccessfully();
        Assert.Equal("-a:Successful", takeEvents());
        Assert.IsType<IdleState>(states.CurrentState);
    }

    [Fact]
    public void statesRunInTheOrderOfTheQueue()
    {
        var first = probe("first");
        first.executeImmediately();
        probe("last").queue();
        // executeNext goes to the front of the queue, so the later call, second, runs before
        // third. queue adds at the back.
        probe("third").executeNext();
        probe("second").executeNext();
        for (var i = 0; i < 4; i++) states.endCurrentStateSuccessfully();
        Assert.Equal(
            "+first -first:Successful +second -second:Successful +third -third:Successful +last -last:Successful", takeEvents());
        Assert.True(first.InCache);
    }

    [Fact]
    public void aDiversionLetsTheStateEnterAgainWithItsExitHandlers()
    {
        var work = probe("work");
        // Runs at both exits, since an interrupted state keeps its handlers while it is parked.
        work.OnStateExitCallback.add(status => Events.Add($"left:{status}"));
        work.executeImmediately();
        probe("detour").divertVia();
        Assert.Equal("+work left:Interrupted -work:Interrupted +detour", takeEvents());
        // In the cache it could be handed to another user while it still waits to enter again.
        Assert.False(work.InCache);

        states.endCurrentStateSuccessfully();
        states.endCurrentStateSuccessfully();
        Assert.Equal("-detour:Successful +work left:Successful -work:Successful", takeEvents());
        Assert.True(work.InCache);

        // The next use starts clean.
        Assert.NotSame(work, probe("detour"));
        Assert.Same(work, probe("again"));
        work.executeImmediately();
        states.endCurrentStateSuccessfully();
        Assert.Equal("+again -again:Successful", takeEvents());
        Assert.Equal(0, work.Generation);
    }

    [Fact]
    public void aStateThatCantBeInterruptedEndsFirst()
    {
        var work = probe("work");
        work.withPreventInterruption(true).executeImmediately();
        // The diversion has to wait: work runs to its end, the detour follows, and then work
        // enters once more.
        probe("detour").divertVia();
        Assert.Equal("+work", takeEvents());
        states.endCurrentStateSuccessfully();
        states.endCurrentStateSuccessfully();
        Assert.Equal("-work:Successful +detour -detour:Successful +work", takeEvents());

        // Running and waiting at once, it must not be parked twice.
        probe("refused").divertVia();
        Assert.Same(work, states.CurrentState);
        states.clearQueuedStates();
        states.endCurrentStateSuccessfully();
        // An instance cached twice could get two users at once, so two requests in a row must
        // yield different objects.
        Assert.NotSame(states.getStateInstance<ProbeState>(), states.getStateInstance<ProbeState>());
    }

    [Fact]
    public void aHeldBackExitKeepsFramesButNotPhysicsSteps()
    {
        var state = probe("a");
        // Two and a half frames put the exit clearly between the second and the third frame,
        // whatever the rounding.
        state.withMinimumExitTimeSinceLevelLoaded(Time.SinceLevelStart + 2.5f * FrameTime).executeImmediately();
        runStep();
        Assert.Equal("+a a.step a.frame", takeEvents());
        states.endCurrentStateSuccessfully();
        // The first ending settles the status: this abort neither shortens the wait nor changes
        // Successful.
        states.abortCurrentStateAndDispatchNext();
        Assert.True(state.IsStateExitPending && !state.IsStateActive);
        runStep();
        Assert.Equal("a.frame", takeEvents());
        runFrames(3);
        Assert.Equal("-a:Successful", takeEvents());
    }

    [Fact]
    public void disablingEndsEverythingAtOnce()
    {
        var state = probe("a");
        // Too far off to be reached, so only the disabling can end the state.
        state.withMinimumExitTimeSinceLevelLoaded(1000).executeImmediately();
        // Asked for in the middle of the teardown, this state must be dropped just like b, which
        // was waiting before.
        state.OnStateExitCallback.add(_ => probe("late").executeNext());
        probe("b").queue();
        states.endCurrentStateSuccessfully();
        unit.SceneObject.Active = false;
        // Success was requested but still pending, so the exit reports Aborted.
        Assert.Equal("+a -a:Aborted", takeEvents());
        Assert.Null(states.CurrentState);
        Assert.Equal(0, states.ItemsQueuedCount);

        // What is asked of a sleeping unit happens when it wakes.
        probe("c").executeImmediately();
        Assert.Equal("", takeEvents());
        unit.SceneObject.Active = true;
        Assert.Equal("+c", takeEvents());
    }

    [Fact]
    public void theNextStateHasEnteredWhenAnEntryThatEndsItselfReturns()
    {
        var first = probe("first");
        first.OnEnter = state =>
        {
            probe("second").queue();
            // Hands over completely before it returns: first exits and second enters, and only
            // then does the next line run.
            state.abort();
            Events.Add("returned");
        };
        first.executeImmediately();
        Assert.Equal("+first -first:Aborted +second returned", takeEvents());
    }

    [Fact]
    public void statesThatRefuseEachOtherForEverDontHangTheUnit()
    {
        var next = probe("loop");
        next.OnEnter = refuse;
        next.executeImmediately();
        // Each entry queues a successor and aborts, which would go on for ever inside one call.
        // The guard breaks the chain, leaves the unit without a state and lets the next frame try
        // again.
        Assert.Contains(Logged, line => line.Contains("Too many states"));
        Assert.InRange(Events.Count, 2, 100);
        Assert.Null(states.CurrentState);

        takeEvents();
        runFrames();
        Assert.StartsWith("+loop -loop:Aborted", takeEvents());

        void refuse(ProbeState state)
        {
            // probe clears OnEnter, so each successor must be given it anew before it is queued.
            var other = probe("loop");
            other.OnEnter = refuse;
            other.queue();
            state.abort();
        }
    }

    [Fact]
    public void abortingForANewStateDropsWhatWaits()
    {
        probe("a").executeImmediately();
        var waiting = probe("b");
        waiting.queue();
        states.abortCurrentStateAndExecute(probe("c"));
        Assert.Equal("+a -a:Aborted +c", takeEvents());
        // It never entered, so it reports no exit, but it still returns to the cache.
        Assert.True(waiting.InCache);
    }

    [Fact]
    public void whatIsNotValidIsRefusedOrDropped()
    {
        var (running, later) = (probe("running"), probe("later"));
        running.executeImmediately();
        later.queue();
        later.IsValid = false;
        // An invalid state is refused here, so the count stays at 1. The copy already waiting is
        // dropped without entering when its turn comes.
        later.queue();
        Assert.Equal(1, states.ItemsQueuedCount);
        states.endCurrentStateSuccessfully();
        Assert.Equal("+running -running:Successful", takeEvents());
        Assert.IsType<IdleState>(states.CurrentState);
    }

    [Fact]
    public void aRunawayQueueIsEmptied()
    {
        probe("running").executeImmediately();
        // By the twenty-first waiting state the queue has overflowed. The running state is aborted
        // along with it, and none of the waiting ones enters.
        for (var i = 0; i < 21; i++) probe("next").executeNext();
        Assert.Equal("+running -running:Aborted", takeEvents());
        Assert.Equal(0, states.ItemsQueuedCount);
    }

    [Fact]
    public void aStateHasForgottenItsLastJob()
    {
        var idle = states.getStateInstance<IdleState>().withExitDelay(1);
        idle.executeImmediately();
        // Release on arrival and the tween are the settings that must not survive into this
        // object's next use.
        var move = states.getStateInstance<MovingToPositionState>().withPosition(new(1, 0, 0)).withReleaseOnReachDestination();
        move.usingTween().withAverageSpeed(1).executeImmediately();
        Assert.NotSame(idle, states.getStateInstance<IdleState>());
        Assert.Same(idle, states.getStateInstance<IdleState>());
        Assert.Equal(0, idle.ExitDelay);
        runFrames(10);
        states.abortCurrentStateAndDispatchNext();
        var place = unit.Position;
        // A tween that outlived the abort would still move the unit during these frames.
        runFrames(100);
        Assert.Equal(place, unit.Position);

        Assert.Same(move, states.getStateInstance<MovingToPositionState>());
        // Neither tween nor release is asked for now, so the unit has to arrive and stay out of
        // the pool.
        move.withPosition(new(1, 0, 0)).withAverageSpeed(10).executeImmediately();
        runFrames(100);
        Assert.IsType<IdleState>(states.CurrentState);
        Assert.False(unit.IsInCacheOrIsBeingPreparedForCached);
    }

    /// <summary>
    /// Hands out a probe that may have served before, hence the reset of OnEnter. A test must set
    /// its own entry action after this call.
    /// </summary>
    private ProbeState probe(string name)
    {
        var state = states.getStateInstance<ProbeState>();
        (state.Name, state.Events, state.OnEnter) = (name, Events, null);
        return state;
    }
}
