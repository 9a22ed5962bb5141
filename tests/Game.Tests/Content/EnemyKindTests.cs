/*
 * Spawns single kinds of enemies on the road of one level and watches how they move, fight and
 * die. The constructor starts the battle and keeps its primary spawner, through which the tests
 * send enemies without waiting for a wave. Where a tower is needed, buildTowerBeside puts one next
 * to the road and keeps it from firing. runUntil waits for a state in steps of 60 frames, so what
 * it finds may have come about up to a step earlier.
 */
using System.Numerics;
using Redoubt.Content;
using Redoubt.Engine;
using Redoubt.Engine.Tests;

namespace Redoubt.Tests;

/// <summary>What some enemies do that others can't, on the first mission's road.</summary>
public sealed class EnemyKindTests : EngineTest
{
    private readonly EnemyPrimaryWaveSpawner spawner;

    public EnemyKindTests()
    {
        // Saved before the scene is loaded, so that the battle begins with a mission record that
        // holds only defaults.
        PersistenceManager.save(Levels.KarstLanding.Number, new MissionData());
        GameContent.define();
        Scenes.load(Levels.KarstLanding.Name);
        runFrames(5);
        spawner = Scenes.findFirst<EnemyPrimaryWaveSpawner>(includeInactive: false)!;
    }

    [Fact]
    public void eggsBecomeSpawnlingsThatCountAsTheirParentDoes()
    {
        var enemies = EnemyUnitManager.Instance;
        spawner.spawnEnemy(Enemies.Brooder.Template, spawner.AllUnitPaths[0], isPrimaryInWave: true);
        var brooder = Scenes.findFirst<SpawningEnemyUnit>(includeInactive: false)!;
        runFrames(60 * 16);
        // The brooder and two spawnlings: three alive, and all three count as primary enemies of
        // the wave.
        Assert.Equal((3, 3), (enemies.NumberOfAlivePrimaryWaveEnemies, enemies.TotalNumberOfAliveEnemies));
        var spawnlings = new List<EnemyUnit>();
        Scenes.findAll(spawnlings, includeInactive: false);
        // The search for EnemyUnit finds the brooder too, as well as units on their way back to
        // the cache. Only the spawnlings may remain, as the next line expects exactly two.
        spawnlings.RemoveAll(enemy => enemy == brooder || enemy.IsInCacheOrIsBeingPreparedForCached);
        Assert.Equal([true, true], spawnlings.Select(spawnling => spawnling.UnitPrimaryStateManager!.CurrentState is EnemyMovingAlongPathState));
        // At least one spawnling has less road left than its parent, so they don't all start
        // behind it.
        Assert.Contains(spawnlings, spawnling =>
            spawnling.AttackableTarget!.getTotalRemainingDistanceAlongCurrentPath() < brooder.AttackableTarget!.getTotalRemainingDistanceAlongCurrentPath());

        brooder.pathWithoutEggs = 1000;
        runFrames(60 * 8);
        // Still three after 480 more frames: with pathWithoutEggs at 1000 no further spawnling has
        // been added.
        Assert.Equal(3, enemies.TotalNumberOfAliveEnemies);
        Assert.Empty(Logged);
    }

    [Fact]
    public void aWreckStandsUpBeforeItWalks()
    {
        var group = WaveGroup.parse("1Ht")[0];
        // The suffix t gives the group a template other than the usual one of its kind, and this
        // variant is the one to spawn.
        Assert.NotSame(group.Kind!.Template, group.Template);
        spawner.spawnEnemy(group.Template!, spawner.AllUnitPaths[0], isPrimaryInWave: true);
        var husk = Scenes.findFirst<EnemyUnit>(includeInactive: false)!;
        var place = husk.Position;
        runFrames(70);
        // After 70 frames the husk hasn't moved at all. After 120 it must be in the state that
        // walks the path.
        Assert.Equal(place, husk.Position);
        runFrames(50);
        Assert.IsType<EnemyMovingAlongPathState>(husk.UnitPrimaryStateManager!.CurrentState);
        Assert.Empty(Logged);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void aStalkerStaysForATowerUntilItIsGoneOrSomethingEndsTheFight(bool isInterrupted)
    {
        var road = spawner.AllUnitPaths[0];
        var tower = buildTowerBeside(road);
        spawner.spawnEnemy(Enemies.Stalker.Template, road, isPrimaryInWave: true);
        var stalker = Scenes.findFirst<TowerAttackingEnemyUnit>(includeInactive: false)!;
        var states = stalker.UnitPrimaryStateManager!;
        runUntil(() => states.CurrentState is EnemyProjectileAttackingState);
        Assert.Same(tower, stalker.CurrentPrimaryTarget);
        var place = stalker.Position;
        // Waits until half the tower's health is gone, which proves that the shots hit while the
        // stalker stands still.
        runUntil(() => tower.Health < tower.FullHealthValue / 2);
        Assert.Equal(place, stalker.Position);
        if (isInterrupted)
        {
            states.endCurrentStateSuccessfully();
            // Health is read 50 frames after the break, so a hit that lands just after it doesn't
            // count as a new attack.
            runFrames(50);
            var health = tower.Health;
            runFrames(50 * 57);
            Assert.Equal(health, tower.Health);
            // 2900 frames after the break the same tower is still barred to this stalker. 150
            // frames later it may be attacked again.
            Assert.False(stalker.isAllowedToAttack(tower));
            runFrames(50 * 3);
            Assert.True(stalker.isAllowedToAttack(tower));
        }
        else
        {
            // The condition also checks at each step: as long as the tower can be attacked, the
            // stalker must not have moved.
            runUntil(() =>
            {
                if (tower.CanBeAttacked) Assert.Equal(place, stalker.Position);
                return !tower.CanBeAttacked;
            });
            runFrames(60 * 3);
        }

        // Both cases end alike, with the stalker at least one unit away from where it fought.
        Assert.InRange(Vector3.Distance(place, stalker.Position), 1, 100);
        Assert.Empty(Logged);
    }

    [Fact]
    public void aPackSpreadsOverTowers()
    {
        var road = spawner.AllUnitPaths[0];
        var tower = buildTowerBeside(road);
        for (var i = 0; i < 3; i++)
        {
            spawner.spawnEnemy(Enemies.Stalker.Template, road, isPrimaryInWave: true);
            runFrames(60);
        }

        // Waits for two attackers first, so that the maximum taken below can't miss the moment
        // when the pack arrives.
        runUntil(() => tower.Attackers.Count == 2);
        var most = 0;
        // The condition keeps the highest number of attackers seen. It ends early at a third one,
        // which fails the test, or else when the tower can no longer be attacked.
        runUntil(() => (most = Math.Max(most, tower.Attackers.Count)) > 2 || !tower.CanBeAttacked);
        Assert.Equal(2, most);
    }

    [Fact]
    public void hotGroundAndToxinsRiseFromTheBodyOfAnElite()
    {
        spawner.spawnEnemy(Enemies.Flayer.Template, spawner.AllUnitPaths[0], isPrimaryInWave: true);
        var enemy = Scenes.findFirst<EnemyUnit>(includeInactive: false)!;
        // Puts the enemy on hot ground directly, without a real area on the road.
        enemy.AttackableTarget!.RadiationBurnController.onEnterBurnVolume(new RadioactiveArea(), 1);
        runFrames(60);
        var glow = enemy.SceneObject.getComponentInChildren<RadiationBurningParticleSystemController>(includeInactive: false)!;
        Assert.InRange(glow.particleSystems[0].ParticleCount, 3, 16);
        Assert.InRange(enemy.specialParticleEffect!.Instance!.particleSystems[0].ParticleCount, 3, 16);
        // The glow has to stay out of the renderer group of the body, although it hangs below the
        // same scene object.
        Assert.DoesNotContain(glow.particleSystems[0].Renderer!, enemy.getComponent<RendererGroupController>()!.listRenderers());
        Assert.Empty(Logged);
    }

    /// <summary>Nobody fires from where the player can't see him.</summary>
    [Fact]
    public void aThinkerComesWellIntoTheFieldBeforeItSilencesAnybody()
    {
        var road = spawner.AllUnitPaths[0];
        spawner.spawnEnemy(Enemies.Thinker.Template, road, isPrimaryInWave: true);
        var thinker = Scenes.findFirst<ThinkerEnemyUnit>(includeInactive: false)!;
        runFrames(60);
        Assert.False(thinker.IsWeaponsFree);
        runUntil(() => thinker.IsWeaponsFree);
        // Measured in a straight line from the start of the road. The range leaves room for the
        // distance walked during one step of runUntil.
        Assert.InRange(Vector3.Distance(road.PathPointPositions[0], thinker.Position), 4, 6);
    }

    /// <summary>Its body takes longer to dissolve than a bolt lasts.</summary>
    [Fact]
    public void aDeadThinkersLightningEndsBeforeItsBodyHasGone()
    {
        var road = spawner.AllUnitPaths[0];
        var tower = buildTowerBeside(road, Towers.PlasmaGun);
        // buildTowerBeside leaves the tower suppressed. That has to be lifted first, so that the
        // loss of IsWeaponsFree awaited below is the thinker's doing.
        tower.requestUnsuppressOffensiveCapabilities();
        spawner.spawnEnemy(Enemies.Thinker.Template, road, isPrimaryInWave: true);
        var thinker = Scenes.findFirst<ThinkerEnemyUnit>(includeInactive: false)!;
        runUntil(() => !tower.IsWeaponsFree);
        Assert.NotNull(Scenes.findFirst<LightningFiringEffect>(includeInactive: false));
        thinker.AttackableTarget!.applyDamage(1e9f, tower.SceneObject.getComponentInChildren<LightningGun>(includeInactive: true), false, false);
        runFrames(60);
        // The body must still be there after 60 frames. Otherwise the missing lightning would
        // prove nothing, as it could have gone with the body.
        Assert.False(thinker.IsInCacheOrIsBeingPreparedForCached);
        Assert.Null(Scenes.findFirst<LightningFiringEffect>(includeInactive: false));
    }

    [Fact]
    public void theDeathOfTheBrainEndsTheMission()
    {
        // A regular wave is under way before the boss appears, and the mission must still end with
        // the boss's death.
        EnemyWaveSpawnManager.Instance.spawnNextWave();
        runFrames(120);
        spawner.spawnEnemy(Enemies.Brain.Template, spawner.AllUnitPaths[0], isPrimaryInWave: true);
        Scenes.findFirst<EnemyBossUnitEventController>(includeInactive: false)!.getComponent<TargetOfPlayerUnit>()!.kill(0);
        runFrames(60 * 10);
        Assert.True(SceneManager.Instance.IsMissionComplete);
        Assert.Empty(Logged);
    }

    [Fact]
    public void aLargeFlockStaysWhereGunsReachIt()
    {
        var centre = SceneManager.Instance.UnitToProtect!;
        for (var i = 0; i < 120; i++)
        {
            spawner.spawnEnemy(Enemies.Shrike.Template, spawner.AllUnitPaths[0], isPrimaryInWave: true);
            runFrames(6);
        }

        for (var seconds = 0; seconds < 100; seconds++)
        {
            // Healing after every 60 frames keeps the centre alive under 120 attackers, as a
            // defeat would end the battle before the flock has settled.
            centre.regenerateHealth(100);
            runFrames(60);
        }

        var flock = new List<FlyingEnemyUnit>();
        Scenes.findAll(flock, includeInactive: false);
        Assert.Equal(120, flock.Count);
        Assert.All(flock, shrike => Assert.InRange(Vector3.Distance(shrike.Position, centre.Position), 0, 16));
        // On the other side no gun could reach them.
        Assert.All(flock, shrike => Assert.True(shrike.Position.X > centre.Position.X));
    }

    /// <summary>It holds its fire, as those who attack it wouldn't live long enough.</summary>
    private static AttackableTarget buildTowerBeside(UnitPath road, TowerFamily? family = null)
    {
        // Picks the platform whose distance to its nearest path point is the smallest.
        var platform = PlayerUnitManager.Instance.listAllTowerPlatforms()
            .MinBy(place => road.PathPointPositions.Min(point => Vector3.Distance(place.Position, point)))!;
        platform.deploy(ResourceManager.Instance
            .loadInstance((family ?? Towers.MachineGun).Levels[0].Step, Vector3.Zero).getComponent<TowerUpgrade>()!);
        // Building takes time: CurrentTower is used only after 360 frames.
        runFrames(60 * 6);
        platform.CurrentTower!.suppressOffensiveCapabilities(playDisabledAudio: false);
        return platform.CurrentTower.AttackableTarget!;
    }

    private static void runUntil(Func<bool> isReached)
    {
        for (var seconds = 0; !isReached(); seconds++)
        {
            // Gives up after 90 steps, that is 5400 frames. The condition is asked before each
            // step, so one that already holds costs no frame.
            Assert.True(seconds < 90);
            runFrames(60);
        }
    }
}
