/*
 * Checks how particle effects play, repeat, fade and stop, and how they go back to the pool with
 * their authored values. The constructor takes an effect from the pool and keeps its controller
 * and system; tests then change values, move time on with runFrames or runStep and read the
 * system's state. Counts and fades rest on a default frame of 0.02 seconds, so 25 frames are half
 * a second. Two tests build their own scene objects instead, and the sparks have a template to
 * themselves.
 */
using System.Numerics;
using Redoubt.Engine;
using Redoubt.Tests.Units;

namespace Redoubt.Tests.Presentation;

public sealed class ParticleTests : UnitTest
{
    /// <summary>
    /// Size 2, rate 100 and order 4 are what the first test expects back after a release. The play
    /// does not loop and ends by itself after half a second, so a test that needs steady emission
    /// has to turn Loops on.
    /// </summary>
    private static readonly Template template = Template.define("Tests/Presentation/Particles", effect =>
    {
        effect.add<ParticleSystem>(system => (system.Loops, system.Duration, system.Rate, system.StartSize) = (false, 0.5f, 100, 2));
        effect.add<ParticleRenderer>(renderer => renderer.SortingOrder = 4);
        effect.add<ParticleSystemController>();
        effect.add<ParticleEffect>();
    });

    private static readonly Template sparking = Template.define("Tests/Presentation/Sparks", sparks =>
    {
        sparks.add<ParticleSystem>(system => system.Rate = 100);
        sparks.add<ParticleSystemController>();
        sparks.add<TargetSurfaceElectricalParticleEffect>();
    });

    private readonly ParticleEffect effect;
    private readonly ParticleSystemController controller;
    private readonly ParticleSystem system;

    public ParticleTests()
    {
        effect = load();
        controller = effect.getComponent<ParticleSystemController>()!;
        system = effect.getComponent<ParticleSystem>()!;
    }

    [Fact]
    public void anEffectPlaysWhenAppliedAndReturnsAsAuthored()
    {
        // Loading alone must not start the play: frames pass and nothing is emitted before apply.
        runFrames(5);
        Assert.Equal(0, system.ParticleCount);
        // The three values set below differ from the template, so that their reset can be seen. At
        // 50 per second, ten frames of 0.02 seconds give about 10 particles; the authored 100
        // would give about 20 and miss the range.
        var completions = 0;
        effect.OnCompleteCallback.add(_ => completions++);
        (controller.StartSize, controller.ConstantEmissionRateOverTime, controller.RenderOrderInLayer) = (9, 50, -1);
        effect.apply(null);
        runFrames(10);
        Assert.InRange(system.ParticleCount, 8, 12);
        // Thirty frames since apply make 0.6 seconds, past the duration of 0.5.
        runFrames(20);
        Assert.Equal(1, completions);
        runStep();
        Assert.True(effect.IsInCache);
        Assert.Equal((0, 2, 100, 4),
            (system.ParticleCount, controller.StartSize, controller.ConstantEmissionRateOverTime, controller.RenderOrderInLayer));
        Assert.Same(effect, load());
    }

    [Fact]
    public void repetitionEndsWithAnyPlayAndBeginsAnewWithTheNextUse()
    {
        controller.repeatPeriod = new(0.1f, 0.1f);
        // The constructor has already loaded the effect, so it is released and loaded once more to
        // begin a use with the period in place. Nothing here calls play, so the emission comes
        // from the repetition.
        Pool.release(effect.SceneObject);
        runFrames(2);
        load();
        runFrames(20);
        Assert.True(system.IsEmitting);
        controller.stop();
        // These frames last 0.4 seconds, four periods of 0.1, so a repetition that outlived stop
        // would have begun another play.
        runFrames(20);
        Assert.False(system.IsEmitting);
    }

    [Fact]
    public void visibilityAndDistortionChangeOverThePlay()
    {
        var bending = new Material(Shader.Distortion);
        bending.setFloat("_DistortionStrengthScaled", 0.4f);
        var haze = new SceneObject("Haze", active: false);
        var air = haze.add<ParticleSystem>(air => (air.Loops, air.Duration, air.RateMultiplier) = (false, 1, 3));
        var renderer = haze.add<ParticleRenderer>(particles => particles.SharedMaterial = bending);
        var play = haze.add<ParticleSystemController>(play => (play.particleAlphaOverEmissionLifeTime, play.distortionOverParticleLife) =
            (Curve.linear((0, 1), (1, 0)), Curve.linear((0, 0), (1, 1))));
        haze.Active = true;
        play.play();
        Assert.Equal((1, 0), (air.StartColour.Colour.A, renderer.SharedMaterial!.getFloat("_DistortionStrengthScaled")));
        // Half of the one-second duration has passed: alpha falls from 1 to 0.5, and distortion is
        // the curve's 0.5 times the material's own 0.4, which is 0.2. The shared material keeps
        // its 0.4 because the renderer works on a copy.
        runFrames(25);
        Assert.Equal(0.5f, air.StartColour.Colour.A, 0.02f);
        Assert.Equal(0.2f, renderer.SharedMaterial!.getFloat("_DistortionStrengthScaled"), 0.01f);
        Assert.Equal(0.4f, bending.getFloat("_DistortionStrengthScaled"));

        play.onRelease();
        Assert.Equal((3, 0.4f), (air.RateMultiplier, renderer.SharedMaterial!.getFloat("_DistortionStrengthScaled")));
    }

    [Fact]
    public void aChosenSystemTakesAlongThoseBelowIt()
    {
        var effect = new SceneObject("Effect", active: false);
        var chosen = effect.addChild("Chosen").add<ParticleSystem>();
        var below = chosen.SceneObject.addChild("Below").add<ParticleSystem>();
        var other = effect.addChild("Other").add<ParticleSystem>(system => system.PlaysWhenActivated = false);
        // A listed system and those below it stay silent on activation, although only Other has
        // its automatic play switched off.
        var play = effect.add<ParticleSystemController>(play => play.particleSystems.Add(chosen));
        effect.Active = true;
        Assert.Equal((false, false), (chosen.IsEmitting, below.IsEmitting));
        play.play();
        Assert.Equal((true, true, false), (chosen.IsEmitting, below.IsEmitting, other.IsEmitting));
        play.stop();
        Assert.False(below.IsEmitting);
    }

    [Fact]
    public void sparksStayOnAWalkingUnitAndGoWithItsLife()
    {
        var sparks = Pool.loadInstance(sparking, Vector3.Zero).getComponent<TargetSurfaceElectricalParticleEffect>()!;
        var unit = createUnit();
        sparks.apply(unit.AttackableTarget!, effectLengthOfTime: 5);
        unit.Position = new(3, 0, 0);
        runFrames(2);
        Assert.Equal((3, true), (sparks.Position.X, sparks.getComponent<ParticleSystem>()!.ParticleCount > 0));
        // Only a few hundredths of the 5 seconds have passed, so it is the loss of the target that
        // ends the effect.
        unit.AttackableTarget!.forceCannotBeAttacked();
        runFrames(2);
        Assert.True(sparks.IsInCache);
    }

    [Fact]
    public void aFootTreadsAFireOut()
    {
        // A looping system does not run out, so the silence at the end has to come from the unit.
        system.Loops = true;
        effect.SceneObject.Layer = GlobalLayers.renderEffectVolume;
        effect.SceneObject.add<SphereCollider>(sphere => sphere.IsTrigger = true);
        effect.SceneObject.add<ParticleSystemTriggerSuppression>();
        controller.play();
        runStep();
        Assert.True(system.IsEmitting);
        createUnit();
        runStep();
        runStep();
        Assert.False(system.IsEmitting);
    }

    [Fact]
    public void particlesComeFromTheUpperBody()
    {
        var unit = createUnit(configure: unit =>
        {
            unit.getComponent<SpriteRenderer>()!.Sprite = createSprite();
            unit.add<SpriteGeometryHelper>();
        });
        unit.Position = new(10, 20, 0);
        var geometry = unit.getComponent<SpriteGeometryHelper>()!;
        // The pivot is the sprite's centre, so at (10, 20) the body spans 9 to 11 across and 19 to
        // 21 up. Positions are random, hence the many draws, and none may fall below 20.
        for (var i = 0; i < 50; i++)
        {
            var point = geometry.getRandomPositionInWorldSpace(unit.getComponent<SpriteRenderer>()!);
            Assert.InRange(point.X, 9, 11);
            Assert.InRange(point.Y, 20, 21);
        }

        system.Loops = true;
        controller.ConstantEmissionRateOverTime = 5000;
        controller.emitFromVertexPositions(geometry);
        // At 5000 per second a single 0.02-second frame would ask for 100 particles, yet the count
        // is held to 20. The later runs add none, first because the renderer is hidden, then
        // because the controller has stopped.
        runFrames();
        Assert.Equal(20, system.ParticleCount);
        unit.getComponent<SpriteRenderer>()!.Enabled = false;
        runFrames();
        Assert.Equal(20, system.ParticleCount);
        unit.getComponent<SpriteRenderer>()!.Enabled = true;
        controller.stop();
        runFrames();
        Assert.Equal(20, system.ParticleCount);
    }

    /// <summary>Two units wide and high, as an upper and a lower half.</summary>
    private static Sprite createSprite() => new("Body", new Picture("Body", 2, 2, () => new byte[16]), 0, 0, 2, 2, new(1, 1), 1,
        [new(0, 0), new(2, 0), new(2, 1), new(0, 1), new(2, 2), new(0, 2)], [0, 1, 2, 0, 2, 3, 3, 2, 4, 3, 4, 5]);

    private ParticleEffect load() => Pool.loadInstance(template, Vector3.Zero).getComponent<ParticleEffect>()!;
}
