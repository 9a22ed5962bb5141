/*
 * Loads a real mission and offers derived tests a free platform, a way to build a fully charged
 * tower on it, and motionless enemies at a chosen distance. Content must be defined before the
 * scene is loaded, and build() must run before Tower is used.
 */
using System.Numerics;
using Redoubt.Content;
using Redoubt.Engine;
using Redoubt.Engine.Tests;
using Redoubt.Tests.Units;

namespace Redoubt.Tests.TowerUnits;

/// <summary>A charged tower of a quiet mission, and whoever is put in front of it.</summary>
public abstract class ChargedTowerTest : EngineTest
{
    protected const float Step = 0.05f;

    protected ChargedTowerTest()
    {
        GameContent.define();
        Scenes.load("Karst Landing");
        runFrames(5);
        Platform = PlayerUnitManager.Instance.listAllTowerPlatforms().First(place => place.CurrentTower is null);
    }

    protected TowerPlatform Platform { get; }

    protected TowerUnit Tower => Platform.CurrentTower!;

    /// <summary>
    /// Rounding matters because 0.05 has no exact float: a quotient just below a whole number would
    /// lose a frame when cast.
    /// </summary>
    protected static void run(float seconds) => runFrames((int)MathF.Round(seconds / Step), Step);

    protected void build(TowerLevel level)
    {
        var step = ResourceManager.Instance.loadInstance(level.Step, Vector3.Zero).getComponent<TowerUpgrade>()!;
        Platform.deploy(step);
        // 2700 frames, enough for the special attack to be ready.
        run(135);
        Assert.True(Tower.IsSpecialAttackAvailable);
    }

    /// <summary>An enemy that stands still, to the right of the tower.</summary>
    protected TestTarget createTarget(float distance) => UnitTest.createUnit(configure: enemy =>
    {
        enemy.Transform.Position = Platform.Position + Vector3.UnitX * distance;
        // Enough health to outlast long fire, and no armour to change the damage.
        var target = enemy.getComponent<TestTarget>()!;
        (target.baseHealth, target.ArmourClass) = (1e5f, ArmourClass.None);
    }).Target;
}
