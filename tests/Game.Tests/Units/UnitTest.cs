/*
 * Starts a level for the tests derived from it and builds the units they use, with renderer,
 * collider, unit, target, state manager and, if wanted, the animation manager that gives them a
 * look. The values set here are defaults that configure may replace.
 */
using Redoubt.Engine;

namespace Redoubt.Tests.Units;

/// <summary>A level with the least that units need.</summary>
public abstract class UnitTest : GameTest
{
    protected UnitTest()
    {
        var level = new SceneObject("Level");
        level.add<SceneManager>().startLevel();
    }

    /// <summary>A unit that does nothing by itself, with all that a target has.</summary>
    protected internal static TestUnit createUnit(string name = "Unit", Action<SceneObject>? configure = null, bool hasLook = true)
    {
        // Stays inactive until build and configure are done, so that the unit starts with its
        // components and settings complete.
        var unit = new SceneObject(name, active: false);
        build(unit, hasLook);
        configure?.Invoke(unit);
        unit.Active = true;
        return unit.getComponent<TestUnit>()!;
    }

    protected static void build(SceneObject unit) => build(unit, hasLook: true);

    private static void build(SceneObject unit, bool hasLook)
    {
        unit.Layer = GlobalLayers.enemyUnit;
        unit.add<SpriteRenderer>();
        unit.add<SphereCollider>(collider => collider.Radius = 0.1f);
        unit.add<UpdateManager>();
        unit.add<TestUnit>(u => u.Speed = 4);
        unit.add<TestTarget>(target => target.baseHealth = 10);
        unit.add<TestStateManager>();
        if (hasLook) unit.add<TestAnimationManager>();
    }
}
