/*
 * Checks that SimpleAnimationController tells each caller of play once at the end of the clip, and
 * switches its Animator off again afterwards.
 */
using Redoubt.Engine;

namespace Redoubt.Tests;

public sealed class SimpleAnimationTests : GameTest
{
    [Fact]
    public void everybodyWhoAskedIsToldAtTheEndOfThePlay()
    {
        var graph = new AnimatorGraph("Once").withTrigger("play");
        var idle = graph.addState("Idle");
        var playing = graph.addState("Playing", new AnimationClip("Clip", 0.1f)).with(new SimpleStateMachineEventDispatcher());
        idle.to(playing).when("play");
        playing.to(idle).atClipEnd();
        var holder = new SceneObject("Holder");
        holder.add<Animator>(animator => (animator.Graph, animator.Enabled) = (graph, false));
        var controller = holder.add<SimpleAnimationController>();
        var ends = 0;

        for (var play = 1; play <= 2; play++)
        {
            controller.play(() => ends++);
            controller.play(() => ends++);
            runFrames(2, 0.02f);
            // After 0.04 of the clip's 0.1 seconds only earlier rounds count: 0, then 2. Callbacks
            // kept from round one would push the final count past 4.
            Assert.Equal(play * 2 - 2, ends);
            runFrames(8, 0.02f);
            Assert.Equal((play * 2, false), (ends, holder.getComponent<Animator>()!.Enabled));
        }
    }
}
