using System.Numerics;
using Redoubt.Engine;
using Redoubt.Tests.Units;

namespace Redoubt.Tests.Presentation;

public sealed class ParticleTests : UnitTest
{
    private static readonly Template template = Template.define("Tests/Presentation/Particles", effect =>
    {
        effect.add<ParticleSystem>(system => (system.Loops, system.Duration, system.Rate, system.StartSize) = (false, 0.5f, 100, 2));
        effect.add<ParticleRenderer>(renderer => renderer.SortingOrder = 4);
        effect.add<ParticleSystemController>();
        effect.add<ParticleEffect>();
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
        runFrames(5);
        Assert.Equal(0, system.ParticleCount);
        var completions = 0;
        effect.OnCompleteCallback.add(_ => completions++);
        (controller.StartSize, controller.ConstantEmissionRateOverTime, controller.RenderOrderInLayer) = (9, 50, -1);
        effect.apply(null);
        runFrames(10);
        Assert.InRange(system.ParticleCount, 8, 12);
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
        Pool.release(effect.SceneObject);
        runFrames(2);
        controller.repeatPeriod = new(0.1f, 0.1f);
        load();
        runFrames(8);
        Assert.True(system.IsEmitting);
        controller.play(0.02f);
        runFrames(20);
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
        for (var i = 0; i < 50; i++)
        {
            var point = geometry.getRandomPositionInWorldSpace(unit.getComponent<SpriteRenderer>()!);
            Assert.InRange(point.X, 9, 11);
            Assert.InRange(point.Y, 20, 21);
        }

        system.Loops = true;
        controller.ConstantEmissionRateOverTime = 5000;
        controller.emitFromVertexPositions(geometry);
        runFrames();
        Assert.Equal(20, system.ParticleCount);
        controller.stop();
        runFrames();
        Assert.Equal(20, system.ParticleCount);
    }

    /// <summary>Two units wide and high, as an upper and a lower half.</summary>
    private static Sprite createSprite() => new("Body", new Picture("Body", 2, 2, () => new byte[16]), 0, 0, 2, 2, new(1, 1), 1,
        [new(0, 0), new(2, 0), new(2, 1), new(0, 1), new(2, 2), new(0, 2)], [0, 1, 2, 0, 2, 3, 3, 2, 4, 3, 4, 5]);

    private ParticleEffect load() => Pool.loadInstance(template, Vector3.Zero).getComponent<ParticleEffect>()!;
}
