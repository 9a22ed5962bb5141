using System.Numerics;
using Redoubt.Engine;
using Redoubt.Tests.Units;

namespace Redoubt.Tests.Presentation;

public sealed class TracerTests : UnitTest
{
    private static readonly Template template = Template.define("Tests/Presentation/Tracer", tracer =>
    {
        tracer.add<LineRenderer>();
        tracer.add<TracerFireEffect>();
    });

    private static readonly Template arc = Template.define("Tests/Presentation/Arc", arc =>
    {
        var line = arc.add<LineRenderer>();
        arc.add<ArcRay>(ray => ray.lines.Add(new(line)));
    });

    private static readonly Template ray =
        Template.define("Tests/Presentation/Ray", shot => shot.add<RayFiringEffect>(effect => effect.rayTemplate = arc));

    [Fact]
    public void flashesOnTheWayInTheOrderOfTheFiringUnit()
    {
        var unit = createUnit();
        unit.getComponent<SpriteRenderer>()!.SortingOrder = 7;
        var weapon = new SceneObject("Weapon").add<TestWeapon>();
        weapon.onWeaponParented(unit, isPrimaryWeapon: true);
        var tracer = Pool.loadInstance(template, Vector3.Zero);
        tracer.getComponent<TracerFireEffect>()!.apply(Vector3.Zero, new(10, 0, 0), weapon);
        var line = tracer.getComponent<LineRenderer>()!;
        Assert.Equal([new(5, 0, 0), new(8, 0, 0)], line.Points.ToArray());
        Assert.Equal(7, line.SortingOrder);
        runFrames(6);
        Assert.True(tracer.Active);
        runFrames(4);
        Assert.False(tracer.Active);
    }

    [Fact]
    public void aRayFollowsItsEndsAndServesTheNextShotToo()
    {
        var weapon = new SceneObject("Weapon").add<TestWeapon>();
        var (gun, target) = (new SceneObject("Gun").Transform, new SceneObject("Target").Transform);
        var shot = Pool.loadInstance(ray, Vector3.Zero);
        shot.getComponent<RayFiringEffect>()!.apply(gun, target, weapon);
        target.Position = new(0, 8, 0);
        runFrames();
        var line = Scenes.findFirst<ArcRay>(includeInactive: false)!.getComponent<LineRenderer>()!;
        Assert.Equal(0, Vector3.Distance(target.Position, line.Points[^1]), 0.02f);
        runFrames(22);
        Assert.True(shot.Active);
        runFrames(6);
        Assert.Equal((false, 0), (shot.Active, line.Points.Length));

        Pool.loadInstance(ray, Vector3.Zero).getComponent<RayFiringEffect>()!.apply(Vector3.Zero, Vector3.UnitX, weapon);
        runFrames();
        Assert.NotEqual(0, line.Points.Length);
    }
}
