/*
 * Tests when an EffectBundle reports completion and what becomes of its effects when it is
 * switched off, released or loaded again. The constructor loads one bundle with two ProbeEffects
 * and a LoudEffect. The tests then end the probes by hand through onEffectComplete and read
 * completions, which the one-time callback added in apply raises. As that callback is added anew
 * for each run, one more completion per apply also means that a run reported just once.
 */
using System.Numerics;
using Redoubt.Content;
using Redoubt.Engine;
using Redoubt.Tests.Units;

namespace Redoubt.Tests.Presentation;

public sealed class EffectBundleTests : UnitTest
{
    private static readonly Template template = Template.define("Tests/Presentation/Bundle", bundle =>
    {
        bundle.add<EffectBundle>();
        bundle.add<ProbeEffect>(effect => effect.IsQuick = true);
        bundle.addChild("Slow", child => child.add<ProbeEffect>());
        bundle.addChild("Loud", child => child.add<LoudEffect>());
    });

    private readonly SceneObject target;
    private readonly EffectBundle bundle;
    private readonly ProbeEffect quick;
    private readonly ProbeEffect slow;
    private int completions;

    public EffectBundleTests()
    {
        target = new("Target");
        bundle = load();
        quick = bundle.getComponent<ProbeEffect>()!;
        slow = bundle.SceneObject.findChild("Slow")!.getComponent<ProbeEffect>()!;
    }

    [Fact]
    public void completesOnceWhenEveryEffectIsDone()
    {
        apply();
        Assert.Equal(0, completions);
        quick.onEffectComplete();
        Assert.Equal(0, completions);
        slow.onEffectComplete();
        // A second report from an effect that is already done mustn't complete the run again.
        slow.onEffectComplete();
        Assert.Equal(1, completions);

        // The same instance again, without a release.
        apply();
        // The quick probe isn't ended by hand here: the report of the slow one is enough.
        slow.onEffectComplete();
        Assert.Equal((2, 2), (completions, slow.Applications));
    }

    [Fact]
    public void neverWaitsForAnEffectThatIsSwitchedOff()
    {
        apply();
        // Switching off the last effect that is waited for completes the run at once. The next
        // apply then leaves the slow probe out, so its Applications stay at 1.
        slow.Enabled = false;
        Assert.Equal(1, completions);
        apply();
        Assert.Equal((2, 1), (completions, slow.Applications));

        // With nothing to wait for, completion comes within apply itself. This object wasn't
        // loaded from the pool, so its automatic release destroys it.
        var empty = new SceneObject("Empty").add<EffectBundle>();
        empty.OnAllEffectsCompleteOneTimeCallback.add(_ => completions++);
        empty.apply(target, automaticallyReleaseOnCompletion: true);
        Assert.Equal(3, completions);
        runStep();
        Assert.True(empty.IsDestroyed);
    }

    [Fact]
    public void aReleaseEndsAllAndBringsBackWhatWasLeftOut()
    {
        var loud = bundle.SceneObject.findChild("Loud")!.getComponent<LoudEffect>()!;
        bundle.disableEffects<LoudEffect>();
        apply();
        Pool.release(bundle.SceneObject);
        // A report after the release must find no callback left to call.
        slow.onEffectComplete();
        runStep();
        runStep();
        Assert.Equal((0, 0), (completions, loud.Applications));

        Assert.Same(bundle, load());
        bundle.apply(target, automaticallyReleaseOnCompletion: true);
        Assert.Equal(1, loud.Applications);
        // Completion starts the automatic release, and completions stays 0 because the callback of
        // the former life is gone.
        slow.onEffectComplete();
        Assert.True(bundle.IsPreparingForCache);
        Assert.Equal(0, completions);
    }

    [Fact]
    public void particlesOnAUnitReturnByThemselvesWhenItLeaves()
    {
        var sparks = Pool.loadInstance(BattleEffects.BulletHitsMetal, target.Transform);
        sparks.getComponent<ParticleEffect>()!.apply(null);
        var part = Pool.loadInstance(template, target.Transform);

        // Only the particles go back to the pool; the bundle stays behind as the one child.
        target.Active = false;
        Assert.Equal([part], target.Children);
        Assert.True(sparks.getComponent<ParticleEffect>()!.IsInCache);
        Assert.Empty(Logged);
    }

    private void apply()
    {
        bundle.OnAllEffectsCompleteOneTimeCallback.add(_ => completions++);
        bundle.apply(target, automaticallyReleaseOnCompletion: false);
    }

    private EffectBundle load() => Pool.loadInstance(template, Vector3.Zero).getComponent<EffectBundle>()!;
}
