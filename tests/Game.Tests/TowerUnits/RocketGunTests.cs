using System.Numerics;
using Redoubt.Content;
using Redoubt.Engine;
using Redoubt.Engine.Tests;
using Redoubt.Tests.Units;

namespace Redoubt.Tests.TowerUnits;

/// <summary>A rocket gun on a platform of a quiet mission, and whoever is put in front of it.</summary>
public sealed class RocketGunTests : EngineTest
{
    private const float Step = 0.05f;

    private readonly TowerPlatform platform;

    public RocketGunTests()
    {
        GameContent.define();
        Scenes.load("Karst Landing");
        runFrames(5);
        platform = GlobalManagerRegistry.getManager<PlayerUnitManager>()!.listAllTowerPlatforms().First(place => place.CurrentTower is null);
    }

    private TowerUnit Tower => platform.CurrentTower!;

    private TowerMissileLauncher Rack => (TowerMissileLauncher)Tower.CurrentSecondaryWeapon!;

    [Fact]
    public void aVolleyLeavesEvery8SecondsBesideTheGun()
    {
        build();
        var target = createTarget(2.5f);
        waitForVolley();
        var before = target.Health;
        var gunOnly = 12 / 0.4f;
        run(8);
        var perSecond = (before - target.Health) / 8;
        Assert.InRange(perSecond - gunOnly, 6 * 30 * 0.5f / 8, 6 * 30 / 8f);
        run(0.1f);
        Assert.True(Rack.IsFiring);
        Assert.Equal(0, bytesAllocatedBy(() => run(1)));
        Assert.Empty(Logged);
    }

    [Fact]
    public void whenTheTargetIsLostTheOthersFlyToWhereItWas()
    {
        build();
        var target = createTarget(2.5f);
        waitForVolley();
        run(0.45f);
        target.forceCannotBeAttacked();
        var neighbour = createTarget(2.8f);
        run(0.8f);
        Assert.False(Rack.IsFiring);
        run(1.5f);
        Assert.InRange(1e5f - neighbour.Health, 60, 1000);
        Assert.Empty(Logged);
    }

    private static void run(float seconds) => runFrames((int)MathF.Round(seconds / Step), Step);

    private void waitForVolley()
    {
        for (var time = 0f; !Rack.IsFiring; time += Step)
        {
            Assert.True(time < 15);
            run(Step);
        }
    }

    private void build()
    {
        var step = GlobalManagerRegistry.getManager<ResourceManager>()!.loadInstance(Towers.MachineGun.Levels[3].Step, Vector3.Zero).getComponent<TowerUpgrade>()!;
        platform.deploy(step);
        run(15);
        Assert.True(Tower.IsActivated);
    }

    /// <summary>An enemy that stands still, to the right of the tower.</summary>
    private TestTarget createTarget(float distance) => UnitTest.createUnit(configure: enemy =>
    {
        enemy.Transform.Position = platform.Position + Vector3.UnitX * distance;
        var target = enemy.getComponent<TestTarget>()!;
        (target.baseHealth, target.ArmourClass) = (1e5f, ArmourClass.None);
    }).Target;
}
