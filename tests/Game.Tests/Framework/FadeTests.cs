/*
 * Runs fades and scalings on one component and checks which of them finish, which report back and
 * what happens when the component goes away.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Tests;

public sealed class FadeTests : GameTest
{
    private readonly CanvasGroup group;
    private readonly Fader fader;

    public FadeTests()
    {
        group = new SceneObject("Group").add<CanvasGroup>();
        fader = new SceneObject("Fader").add<Fader>();
    }

    [Fact]
    public void newFadeReplacesOrFollowsTheRunningOne()
    {
        fader.fade(group, 1, 0, onComplete: () => Events.Add("replaced"));
        runFrames(10);
        Assert.InRange(group.Alpha, 0.01f, 0.99f);
        // Aborts the running fade, whose callback is then never called. The next two calls don't
        // abort but wait, and the later one takes the place of the earlier: of all four, the last
        // alone reports.
        fader.fade(group, 0.2f, 0.5f, onComplete: () => Events.Add("overtaken"));
        fader.fade(group, 0.2f, 0, abortCurrentFade: false, onComplete: () => Events.Add("forgotten"));
        fader.fade(group, 0.2f, 0.9f, abortCurrentFade: false, onComplete: () => Events.Add("last"));
        runFrames(11);
        Assert.Equal("", takeEvents());
        runFrames(15);
        Assert.Equal((0.9f, "last"), (group.Alpha, takeEvents()));

        // The group already has an alpha of 0.9, and no completion is reported for it.
        fader.fade(group, 1, 0.9f, onComplete: () => Events.Add("nothing to do"));
        runFrames(2);
        Assert.Equal("", takeEvents());
    }

    [Fact]
    public void inactiveOrReleasedComponentLeavesNothingRunning()
    {
        fader.scale(group.Transform, new Vector3(2), 1);
        runFrames(5);
        fader.SceneObject.Active = false;
        // An inactive component can't animate, so the target size of 3 is set at once in spite of
        // the duration of 1 second.
        fader.scale(group.Transform, new Vector3(3), 1);
        runFrames(5);
        Assert.Equal(new Vector3(3), group.Transform.LocalScale);

        fader.SceneObject.Active = true;
        fader.scale(group.Transform, Vector3.One, 1);
        runFrames(5);
        fader.onRelease();
        // Release stops the scaling where it is, without a jump to the target.
        var left = group.Transform.LocalScale;
        runFrames(5);
        Assert.Equal(left, group.Transform.LocalScale);
    }

    private sealed class Fader : EnhancedBehaviour;
}
