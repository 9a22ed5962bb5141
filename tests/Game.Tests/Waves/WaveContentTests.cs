/*
 * Checks what a spawner makes of its wave descriptions: how repetitions expand, how random waves
 * choose their number and kind, which waves secondary spawners may send, and how arrival by
 * teleport holds an enemy back. Some tests only read the spawner after adding it, while others
 * start the level and count the enemies that appear. One measures memory while a wave is waiting
 * for its next enemy.
 */
using System.Numerics;
using Redoubt.Engine;
using Redoubt.Tests.Presentation;

namespace Redoubt.Tests.Waves;

/// <summary>Who comes, when, and where.</summary>
public sealed class WaveContentTests : WaveTest
{
    [Fact]
    public void repetitionsGrow()
    {
        var growing = wave(4, 1) with
        {
            NumberOfRepetitions = 3,
            SpawnRateEscalationFactorPerRepetition = 1.2f,
            TotalEnemyCountEscalationFactorPerRepetition = 1.5f,
        };
        var last = wave(7);
        var spawner = addSpawner(growing, wave(9) with { Enabled = false }, last);
        // The counts grow by 1.5 with each repetition: 4, 6, 9. The disabled wave of 9 drops out,
        // and the plain wave of 7 follows.
        Assert.Equal([4, 6, 9, 7], spawner.EnemyWaves.Select(expanded => expanded.getTotalSpawnCount()));
        // Index 2 is the third repetition, so the delay of 1 second has grown twice: 1.2 * 1.2 =
        // 1.44.
        Assert.Equal(1.44f, ((FixedEnemyWave)spawner.EnemyWaves[2]).EnemyGroupsToSpawn[0].DelayBeforeSpawn.Max, 1e-4f);
        Assert.Same(last, spawner.EnemyWaves[3]);
    }

    [Fact]
    public void aStreamFollowsItsCurve()
    {
        var stream = new RandomEnemyWave { EnemyGroupKeysToSpawn = [new(ArmourClass.Weak, EnemyUnitLevel.Elite)] };
        // Both levels are on offer, so finding only elites shows that the group key did the
        // choosing.
        Enemies.enemyClassificationToTemplateMapping = new([TestEnemy.Standard, TestEnemy.Elite]);
        addSpawner(stream.boostTotalEnemiesSpawned(1.5f).boostSpawnRate(2));
        startLevel();
        Waves.spawnNextWave();
        runSeconds(5.1f);
        // About half of the 15 enemies must be there after half of the ten seconds. The range
        // leaves room for either side of 7.5.
        Assert.InRange(findEnemies().Count, 7, 8);
        runSeconds(5);
        Assert.Equal(15, findEnemies().Count);
        Assert.All(findEnemies(), enemy => Assert.Equal(EnemyUnitLevel.Elite, enemy.EnemyUnitLevel));
    }

    [Fact]
    public void aDrawnNumberHolds()
    {
        var spawner = addSpawner(new RandomEnemyWave
        {
            EnemyTemplatesToSpawn = [TestEnemy.Standard],
            SpawnMode = SpawnMode.RandomPeriod,
            RandomPeriodTotalEnemyCount = new(0, 50),
        });
        startLevel();
        var announced = spawner.getTotalEnemiesInWave(1);
        // A number drawn anew at each call would hardly come out the same twenty times from a
        // range of 0 to 50. The enemies counted below must match it too.
        Assert.All(Enumerable.Range(0, 20), _ => Assert.Equal(announced, spawner.getTotalEnemiesInWave(1)));
        Waves.spawnNextWave();
        runFrames(60);
        Assert.Equal(announced, findEnemies().Count);
    }

    [Fact]
    public void secondarySpawnersKeepToTheirNeighbourAndCanShareWaves()
    {
        var primary = addSpawner(wave(1));
        // The neighbour sits on the same object as a primary spawner with a single wave, so its
        // own second wave may not be sent. The sharing spawner has an object to itself and takes
        // its waves from the neighbour, but not that limit.
        var neighbour = primary.SceneObject.add<EnemySecondaryWaveSpawner>(spawner => spawner.SpawningWaves = [wave(1), wave(1)]);
        var sharing = addSpawner<EnemySecondaryWaveReferenceSpawner>();
        sharing.ReferenceEnemySecondarySpawner = neighbour;
        startLevel();
        Assert.Equal((true, false, true), (neighbour.canSpawnWave(1), neighbour.canSpawnWave(2), sharing.canSpawnWave(2)));
    }

    [Fact]
    public void whoArrivesByTeleportIsOutOfReachUntilThen()
    {
        var arrival = Template.define("Tests/Arrival", effects =>
        {
            effects.add<EffectBundle>();
            effects.add<ProbeEffect>();
        });
        new SceneObject("Effects").add<SceneVfxManager>(effects => effects.TeleportArriveEffectBundle = arrival);
        startLevel();
        Road.PathPoints[0].TeleportToHere = new(FastTeleport: false);
        var spawner = addSpawner(wave(1));
        // The enemies are spawned directly, so no wave needs to be called.
        spawner.spawnEnemy(TestEnemy.Standard, Road, isPrimaryInWave: true);
        spawner.spawnEnemy(TestEnemy.Standard, Road, isPrimaryInWave: true);
        var enemies = findEnemies();
        Assert.All(enemies, enemy => Assert.Equal((false, false, null), (enemy.AttackableTarget!.CanBeAttacked, enemy.IsWeaponsFree, enemy.Path)));

        ((TargetOfPlayerUnit)enemies[0].AttackableTarget!).kill(0);
        // The first enemy was killed while its arrival effect still ran. Completing the effects by
        // hand must leave it without a path and out of reach, and must release only the second
        // one.
        var running = new List<ProbeEffect>();
        Scenes.findAll(running, includeInactive: false);
        foreach (var effect in running) effect.onEffectComplete();
        Assert.Equal((false, null), (enemies[0].AttackableTarget!.CanBeAttacked, enemies[0].Path));
        Assert.Equal((true, true, Road), (enemies[1].AttackableTarget!.CanBeAttacked, enemies[1].IsWeaponsFree, enemies[1].Path));
        // The road runs from its start to x = 5, so whoever arrives has to look along the X axis.
        Assert.Equal(enemies[1].getAngleOfLookVectorAroundYAxis(Vector3.UnitX), enemies[1].CurrentAngleAroundYAxis);
    }

    [Fact]
    public void waitingForEnemiesCostsNoMemory()
    {
        // With 100 seconds between enemies none arrives while memory is measured. The ten frames
        // run beforehand keep the costs of starting the wave out of the count.
        addSpawner(wave(5, 100));
        startLevel();
        Waves.spawnNextWave();
        runFrames(10);
        Assert.Equal(0, bytesAllocatedBy(() => runFrames(10)));
    }
}
