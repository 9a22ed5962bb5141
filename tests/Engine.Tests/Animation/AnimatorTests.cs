/*
 * Tests the animator on a small graph of a door with the states Shut, Opening and Open. The
 * constructor builds the graph and the scene; the state hooks of Probe and the calls of the clip
 * write into the same list Events, so that one string shows both what happened and in which order.
 * The tests set parameters, run frames and compare what takeEvents returns. The test of loops puts
 * a graph of its own into the same animator.
 */
using System.Numerics;
using Xunit;

namespace Redoubt.Engine.Tests;

public class AnimatorTests : EngineTest
{
    private readonly AnimatorGraph graph = new AnimatorGraph("Door").withFloat("pace", 1).withBool("open").withTrigger("knock");
    private readonly AnimatorState shut;
    private readonly AnimatorState opening;
    private readonly AnimatorState open;
    private readonly Animator animator;
    private readonly Probe probe;

    public AnimatorTests()
    {
        probe = new Probe { Events = Events };
        var swing = new AnimationClip("Swing", 0.2f)
            .position("Wing", x: Curve.linear((0, 0), (0.2f, 2)))
            .active("Lamp", (0.1f, true))
            .call(0, _ => Events.Add("start"))
            .call(0.1f, _ => Events.Add("middle"))
            .call(0.2f, _ => Events.Add("end"));
        shut = graph.addState("Shut").with(probe);
        opening = graph.addState("Opening", swing, "Activating").with(probe);
        open = graph.addState("Open").with(probe);
        shut.to(opening).when("open");
        opening.to(open).atClipEnd();
        open.to(shut).whenNot("open");
        // Lets a knock lead to Shut from Opening as well as from Open.
        graph.AnyState.to(shut).when("knock");

        var door = new SceneObject("Door");
        // The place 7 lies outside the curve's 0 to 2, and the lamp starts switched off while the
        // clip switches it on, so a rebind can be told from leftovers of the clip.
        door.addChild("Wing").Transform.LocalPosition = new(7, 1, 0);
        door.addChild("Lamp").Active = false;
        animator = door.add<Animator>(a => a.Graph = graph);
    }

    [Fact]
    public void callsComeBeforeTheExitAndTheOldExitBeforeTheNewEnter()
    {
        runFrames(1, 0.05f);
        animator.setBool("open", true);
        runFrames(1, 0.05f);
        Assert.Equal("-Shut +Opening start", takeEvents());
        runFrames(3, 0.05f);
        Assert.Equal("middle", takeEvents());
        // The frame that entered Opening left the clip at 0, and three more bring it to 0.15 of
        // 0.2 seconds: x is 2 × 0.15 / 0.2 = 1.5. The curve drives x alone, so y and z stay at 1
        // and 0.
        Assert.Equal(new Vector3(1.5f, 1, 0), animator.SceneObject.findChild("Wing")!.Transform.LocalPosition);
        // 0.06 instead of 0.05 carries the clip clearly past its end, whatever rounding did to the
        // sum.
        runFrames(1, 0.06f);
        Assert.Equal("end -Opening +Open", takeEvents());
        animator.setTrigger("knock");
        // Two transitions to Shut now hold at once, yet only one change may come of them.
        animator.setBool("open", false);
        runFrames(2);
        Assert.Equal("-Open +Shut", takeEvents());
    }

    [Fact]
    public void aTriggerIsUsedUpByItsTransition()
    {
        animator.setBool("open", true);
        runFrames(2);
        takeEvents();
        animator.setTrigger("knock");
        runFrames(3);
        // The knock leads to Shut, and as open is still true, Shut is left again for Opening. A
        // knock that stayed set would lead back to Shut once more.
        Assert.Equal("-Opening +Shut -Shut +Opening start", takeEvents());
    }

    [Fact]
    public void rebindRestoresEverythingAndTellsNobody()
    {
        animator.setBool("open", true);
        animator.setFloat("pace", 5);
        runFrames(8);
        takeEvents();
        // Parameters return to the graph's first values too. With open false again the following
        // frames stay in Shut, and not even its entry is reported.
        animator.rebind();
        runFrames(3);
        Assert.Equal("", takeEvents());
        Assert.Equal((shut, 1, false), (animator.State, animator.getFloat("pace"), animator.getFloat("open") != 0));
        Assert.Equal(7, animator.SceneObject.findChild("Wing")!.Transform.LocalPosition.X);
        Assert.False(animator.SceneObject.findChild("Lamp")!.Active);
    }

    [Fact]
    public void anExitThatReleasesTheObjectHoldsBackTheNewStatesStart()
    {
        runFrames();
        // Switches the object off in the middle of the change: the exit is out already, while the
        // entry and the clip's first call wait until the object is active again.
        probe.Exiting = a => a.SceneObject.Active = false;
        animator.setBool("open", true);
        runFrames(3);
        Assert.Equal("-Shut", takeEvents());
        probe.Exiting = null;
        animator.SceneObject.Active = true;
        runFrames();
        Assert.Equal("+Opening start", takeEvents());

        // The rebind also drops the waiting change, so nothing is entered once the object is back,
        // and the state is Shut without a report.
        probe.Exiting = a => { a.SceneObject.Active = false; a.rebind(); };
        animator.setTrigger("knock");
        runFrames();
        probe.Exiting = null;
        animator.SceneObject.Active = true;
        runFrames(3);
        Assert.Equal("-Opening", takeEvents());
        Assert.Equal(shut, animator.State);
    }

    [Fact]
    public void hooksMayGoElsewhereOrDestroy()
    {
        // Going to Open during the exit replaces the target: Opening is never entered, and Shut is
        // not left a second time.
        probe.Exiting = a => a.play("Open");
        animator.setBool("open", true);
        runFrames();
        Assert.Equal("-Shut +Open", takeEvents());
        probe.Exiting = a => a.SceneObject.destroyImmediately();
        animator.setBool("open", false);
        runFrames(3);
        Assert.Equal("-Open", takeEvents());
        Assert.Empty(Logged);
    }

    [Fact]
    public void loopsRepeatTheirCallsAndOpenTheEndEachTime()
    {
        var spin = new AnimatorGraph("Spin").withBool("stop");
        var turning = spin.addState("Turning", new AnimationClip("Turn", 0.05f, loops: true).call(0.025f, _ => Events.Add("tick")));
        turning.to(spin.addState("Still")).atClipEnd().when("stop");
        animator.Graph = spin;
        // Calls fall at 0.025, 0.075 and 0.125; the next would be at 0.175. The ends passed so far
        // open nothing because stop is false. The two steps below reach 0.19, still short of the
        // end at 0.2, and then 0.21, which lies past it.
        runFrames(1, 0.17f);
        Assert.Equal("tick tick tick", takeEvents());
        animator.setBool("stop", true);
        runFrames(1, 0.02f);
        Assert.Equal(turning, animator.State);
        runFrames(1, 0.02f);
        Assert.Equal("Still", animator.State!.Name);
    }

    private sealed class Probe : AnimatorStateHook
    {
        public required List<string> Events { get; init; }

        /// <summary>
        /// Runs within a transition, after the exit has been noted, so that a test can interfere at
        /// that point; null does nothing.
        /// </summary>
        public Action<Animator>? Exiting { get; set; }

        public override void onEnter(Animator animator, AnimatorState state) => Events.Add($"+{state}");

        public override void onExit(Animator animator, AnimatorState state)
        {
            Events.Add($"-{state}");
            Exiting?.Invoke(animator);
        }
    }
}
