/*
 * Shows three health bars, two of them almost in the same place, and checks that only the smaller
 * one moves out of the way. show takes a bar from the pool and ties it to an owner of its own, and
 * heightOf reads how far it has moved.
 */
using System.Numerics;
using Redoubt.Content;
using Redoubt.Engine;

namespace Redoubt.Tests;

public sealed class HealthBarSizeTests : GameTest
{
    [Fact]
    public void aBarMakesRoomForThoseThatItWouldCover()
    {
        new SceneObject("Camera").add<Camera>(camera => camera.OrthographicSize = 6.5f);
        var (unit, neighbour) = (show(HealthBars.Alien, Vector3.Zero, 1), show(HealthBars.Alien, new(5, 0, 0), 1));
        var building = show(HealthBars.Human, new(0.1f, 0.02f, 0), HealthBars.Large);
        runFrames(20);
        // The large bar keeps its place, and so does the neighbour five units away, which nothing
        // covers.
        Assert.Equal((0, 0), (heightOf(building), heightOf(neighbour)));
        Assert.InRange(heightOf(unit), 0.08f, 0.2f);

        Pool.release(building);
        runFrames(20);
        // With the large bar back in the pool, the raised one has to sink to zero again.
        Assert.Equal(0, heightOf(unit));
    }

    private static float heightOf(SceneObject bar) => bar.findChild("Size")!.Transform.LocalPosition.Y;

    private SceneObject show(Template template, Vector3 place, float width)
    {
        var owner = new SceneObject("Owner");
        owner.Transform.Position = place;
        var bar = Pool.loadInstance(template, place).getComponent<HealthBar>()!;
        bar.resetWithScale(new(width, 1, 1));
        bar.HealthFraction = 0.5f;
        bar.show(owner.Transform, Vector3.Zero, 0, 0, 0);
        return bar.SceneObject;
    }
}
