/*
 * Fires a pooled tracer from the origin to a point 10 units away and checks where its line lies,
 * that it takes over the sorting order of the firing unit, and that it is still active after 6
 * frames but not after 10.
 */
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

    [Fact]
    public void flashesOnTheWayInTheOrderOfTheFiringUnit()
    {
        var unit = createUnit();
        unit.getComponent<SpriteRenderer>()!.SortingOrder = 7;
        var weapon = new SceneObject("Weapon").add<TestWeapon>();
        // The line gets its sorting order by way of the weapon's unit, so this must come before
        // apply.
        weapon.onWeaponParented(unit, isPrimaryWeapon: true);
        var tracer = Pool.loadInstance(template, Vector3.Zero);
        tracer.getComponent<TracerFireEffect>()!.apply(Vector3.Zero, new(10, 0, 0), weapon);
        var line = tracer.getComponent<LineRenderer>()!;
        // The flash covers the way from 50% to 80% of the shot, here 5 to 8 of 10 units.
        Assert.Equal([new(5, 0, 0), new(8, 0, 0)], line.Points.ToArray());
        Assert.Equal(7, line.SortingOrder);
        runFrames(6);
        Assert.True(tracer.Active);
        runFrames(4);
        Assert.False(tracer.Active);
    }
}
