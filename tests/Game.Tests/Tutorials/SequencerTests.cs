/*
 * Checks how a chain of steps runs and how the coordinator lets one tutorial play at a time. The
 * holder starts inactive, so a test can finish its setup before activation sets things going;
 * steps leave their names in Events, which takeEvents then reads.
 */
using Redoubt.Engine;

namespace Redoubt.Tests.Tutorials;

public sealed class SequencerTests : GameTest
{
    private readonly SceneObject holder;
    private Action? proceed;

    public SequencerTests() => holder = new("Sequence", active: false);

    [Fact]
    public void stepsFollowEachOther()
    {
        // The step that throws must end up in the log without stopping the steps after it.
        holder.add<Sequencer>().then(() => Events.Add("a")).then(() => throw new InvalidOperationException("wrong")).wait(1)
            .thenAwait(go => proceed = go).then(() => Events.Add("b"));
        holder.Active = true;
        runFrames();
        Assert.Equal("a", takeEvents());
        // Nine frames of 0.1 make 0.9 seconds, short of the wait of 1; three more make 1.2.
        // Calling proceed twice must still give a single "b".
        runFrames(9, 0.1f);
        Assert.Null(proceed);
        runFrames(3, 0.1f);
        proceed!();
        proceed();
        Assert.Equal("b", takeEvents());
        Assert.Contains("wrong", Assert.Single(Logged));
    }

    [Fact]
    public void whoHasLeftIsNotWaitedFor()
    {
        // The assignment keeps the first callback, so after the restart an outdated one is called,
        // and it must not move the new run on.
        var sequence = holder.add<Sequencer>().thenAwait(go => proceed ??= go).then(() => Events.Add("on"));
        holder.Active = true;
        runFrames();
        sequence.startSequence();
        proceed!();
        Assert.Equal("", takeEvents());
        Assert.True(sequence.IsPlaying);
        holder.Active = false;
        Assert.False(sequence.IsPlaying);
    }

    [Fact]
    public void oneTutorialPlaysAtATime()
    {
        var coordinator = holder.add<GlobalTutorialCoordinator>();
        coordinator.IsTutorialPlaying = true;
        coordinator.timeToPlay = 2;
        holder.Active = true;
        var isRoadQuiet = false;
        add("first", () => isRoadQuiet);
        add("second", () => true);
        runFrames(100);
        Assert.Equal("", takeEvents());
        coordinator.IsTutorialPlaying = false;
        // 90 frames fall short of timeToPlay, 90 + 50 go past it. The first tutorial declines, so
        // the second gets its turn.
        runFrames(90);
        Assert.Equal("", takeEvents());
        runFrames(50);
        Assert.Equal("second", takeEvents());
        isRoadQuiet = true;
        runFrames(200);
        Assert.Equal("", takeEvents());
        coordinator.IsTutorialPlaying = false;
        runFrames(140);
        Assert.Equal("first", takeEvents());

        void add(string name, Func<bool> isGoodMoment) => coordinator.registerOnCanShowTutorialCallback(() =>
        {
            if (!isGoodMoment()) return false;
            Events.Add(name);
            // Returns true and marks a tutorial as playing in one go; a callback that returned
            // false is asked again later.
            return coordinator.IsTutorialPlaying = true;
        });
    }
}
