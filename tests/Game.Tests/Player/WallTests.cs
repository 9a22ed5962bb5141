/*
 * Follows one wall of Karst Landing through charging, raising, damage, fall and recharging. The
 * constructor hooks five callbacks of the wall's base, which write to events, and the test
 * compares their order at the end. The test is one chain in which each stage needs the one before:
 * a wall can be raised only when charged, and hurt only once it stands. Time runs at 30 frames a
 * second.
 */
using System.Numerics;
using Redoubt.Content;
using Redoubt.Engine;
using Redoubt.Engine.Tests;

namespace Redoubt.Tests.Player;

/// <summary>A wall of the first mission, from its first charge to the next one.</summary>
public sealed class WallTests : EngineTest
{
    private readonly List<string> events = [];
    private readonly FortificationPlatformBase wallBase;
    private readonly UnitMenuController menu;

    public WallTests()
    {
        GameContent.define();
        Scenes.load("Karst Landing");
        runFrames(5);
        wallBase = PlayerUnitManager.Instance.FortificationPlatformBases[0];
        menu = wallBase.menuController;
        wallBase.OnFullyChargedCallback.add(_ => events.Add("charged"));
        wallBase.OnWallDeployedCallback.add(_ => events.Add("deployed"));
        wallBase.OnWallFullyRaisedCallback.add(() => events.Add("raised"));
        wallBase.OnWallDestroyedCallback.add(() => events.Add("destroyed"));
        wallBase.OnWallReleasedCallback.add(() => events.Add("released"));
    }

    /// <summary>
    /// Used only after tryRaiseWall has succeeded and until the wall falls.
    /// </summary>
    private FortificationPlatformWall Wall => wallBase.FortificationPlatformWall!;

    [Fact]
    public void aWallIsPaidWithTimeAndStopsTheRoadUntilItFalls()
    {
        // Keeps the centre from being hurt in the two minutes that the wave is left to itself.
        Scenes.findFirst<CommandCentre>(includeInactive: false)!.AttackableTarget!.IsShielded = true;
        run(3);
        Assert.False(wallBase.IsAvailableForSelection);
        EnemyWaveSpawnManager.Instance.spawnNextWave();
        run(60);
        // A full charge takes about 120 seconds and starts with the wave: with the 3 seconds
        // before it, the value would be 63 / 120 = 0.525, outside the tolerance.
        Assert.Equal(0.5f, wallBase.FractionCharged, 0.02f);
        Assert.False(wallBase.tryRaiseWall());
        run(61);
        // Must be set before raising, because the new wall takes its health from here.
        wallBase.wallHealth = 300;
        // Clears the road, so that only the enemy sent below reaches the wall.
        EnemyUnitManager.Instance.killAllEnemies();
        Assert.True(wallBase.tryRaiseWall());
        Assert.False(menu.SceneObject.Active);
        var obstruction = Wall.SceneObject.getComponentInChildren<MovableObstruction>(includeInactive: false)!;
        var box = obstruction.getComponent<BoxCollider>()!;
        // The wall doesn't block while it is still rising.
        Assert.False(box.Enabled);
        run(2);
        Assert.True(box.Enabled);
        Assert.Equal(300, Wall.AttackableTarget!.Health);

        var ripper = sendRipper();
        run(7);
        Assert.IsType<EnemyMeleeAttackingState>(ripper.UnitPrimaryStateManager!.CurrentState);
        Assert.True(Wall.AttackableTarget.HealthFraction < 1);
        // Light damage hasn't lowered the wall yet, so this is its full height, to which it must
        // also return after the fall.
        var height = obstruction.LocalPosition.Y;
        hurt(0.4f);
        // It sinks in stages, not in proportion: 40 percent health leaves half the height, 20
        // percent a quarter.
        Assert.Equal(height - obstruction.Height / 2, obstruction.LocalPosition.Y, 0.001f);
        hurt(0.2f);
        Assert.Equal(height - obstruction.Height * 0.75f, obstruction.LocalPosition.Y, 0.001f);
        // What is left of it still stops whoever comes.
        var across = wallBase.Forward * 2;
        // The ray starts 2 units in front of the wall and ends 2 behind it, so it must meet the
        // box if that still blocks the road.
        Assert.True(Physics.rayCast(wallBase.Position + across, -across, 4, Layers.mask(GlobalLayers.obstruction), out var hit) && hit.Collider == box);
        hurt(0);
        Assert.Equal(0, wallBase.FractionCharged);
        Assert.False(menu.SceneObject.Active);
        run(5);
        Assert.Equal(["charged", "deployed", "raised", "destroyed", "released"], events);
        Assert.True(wallBase.IsAvailableForSelection);
        // Recharging has begun anew by itself: 0.05 of 120 seconds is 6, and 5 have passed.
        Assert.InRange(wallBase.FractionCharged, 0.001f, 0.05f);
        Assert.Equal(height, obstruction.LocalPosition.Y, 0.001f);
        // With the wall gone, the enemy gives up its attack and walks on.
        Assert.IsType<EnemyMovingAlongPathState>(ripper.UnitPrimaryStateManager.CurrentState);
        Assert.Empty(Logged);
    }

    /// <summary>From the side that the wall faces straight through it, and far beyond.</summary>
    private EnemyUnit sendRipper()
    {
        // The path runs from 4 units in front of the wall to 12 behind it, so the enemy still has
        // road left once the wall is down.
        var way = wallBase.Forward;
        var path = new VectorPath([wallBase.Position + way * 4, wallBase.Position, wallBase.Position - way * 12]);
        var ripper = ResourceManager.Instance.loadInstance(Enemies.Ripper.Template, path.PathPointPositions[0])
            .getComponent<EnemyUnit>()!;
        ripper.moveAlongPathFromSpawnPoint(path);
        return ripper;
    }

    /// <summary>
    /// Takes the fraction of full health to leave, whatever the enemy has done before. With 300 in
    /// full, 0.4 deals the current health less 120.
    /// </summary>
    private void hurt(float healthLeft)
    {
        var target = Wall.AttackableTarget!;
        target.applyDamage(target.Health - healthLeft * target.FullHealthValue, applyCreditsIfKilled: false, showHealthBar: false);
    }

    private static void run(float seconds) => runFrames((int)(seconds * 30), 1 / 30f);
}
