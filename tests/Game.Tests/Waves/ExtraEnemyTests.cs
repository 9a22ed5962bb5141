/*
 * Exercises enemies that reach the field outside the ordinary wave lists: elites sent by an
 * EnemySpecialEventSpawner, and an inactive enemy tied to one wave. Each test adds its waves and
 * extras while the level is still inactive, then calls startLevel and spawnNextWave and looks at
 * who is on the field. addExtras holds the setup common to the elite tests, and its callback sets
 * what differs.
 */
using Redoubt.Engine;

namespace Redoubt.Tests.Waves;

/// <summary>Enemies beside the waves: those that come by chance, and those that sleep on the battlefield.</summary>
public sealed class ExtraEnemyTests : WaveTest
{
    private static readonly EnemyGroupKey elites = new(ArmourClass.Weak, EnemyUnitLevel.Elite);

    [Fact]
    public void elitesComeNowAndThenAndWithTheLastWave()
    {
        addSpawner(wave(1), wave(1), wave(1, secondsBetween: 1));
        Waves.nextWaveSpawnTrigger = NextWaveSpawnTrigger.LastEnemyDead;
        // With 5 seconds between elites, the 12 seconds watched in wave 2 have room for two of
        // them, at about 5 and 10. Wave 1 lies before startWave and must bring none.
        addExtras(spawner => (spawner.startWave, spawner.timeInSecondsBetweenEnemies) = (2, 5));
        startLevel();
        Waves.spawnNextWave();
        Assert.Equal([0, 2, 1], new[] { countElites(), countElites(), countElites() });

        // Each wave follows the death of the last one.
        int countElites()
        {
            runSeconds(12);
            var count = findEnemies().Count(enemy => enemy.EnemyUnitLevel == EnemyUnitLevel.Elite);
            killAll();
            return count;
        }
    }

    [Theory]
    [InlineData(3, 1)]
    [InlineData(2, 0)]
    public void aWaveCalledEarlyMayBringOne(int waves, int expected)
    {
        Scene.SceneObject.add<ScoreManager>();
        addSpawner([.. Enumerable.Range(0, waves).Select(_ => wave(1))]);
        // The delay range runs from 1 to 1, so an elite that is coming has arrived when 1.5
        // seconds are over. Between the two cases only the number of waves differs.
        addExtras(spawner => (spawner.spawnFractionalChanceWhenWavedCallEarly, spawner.earlyWaveCallSpawnDelaySeconds) = (1.1f, new(1, 1)));
        startLevel();
        Waves.spawnNextWave();
        runFrames(5);
        ScoreManager.Instance.OnWaveCalledEarlyCallback.invoke(3);
        runSeconds(1.5f);
        Assert.Equal(expected, findEnemies().Count(enemy => enemy.EnemyUnitLevel == EnemyUnitLevel.Elite));
    }

    [Fact]
    public void aSleeperSetsOutWithItsWave()
    {
        var second = wave(1);
        addSpawner(wave(1), second);
        var sleeper = Enemies.SceneObject.addChild("Asleep", enemy => enemy.Active = false);
        TestEnemy.build(sleeper);
        // The sleeper is tied to the very wave object that the spawner holds, not to a wave
        // number.
        sleeper.add<SetEnemyIdleUntilWaveStarts>(sleep => sleep.SpawningWave = second);
        var enemy = sleeper.getComponent<TestEnemy>()!;
        startLevel();
        runFrames(3);
        Waves.spawnNextWave();
        runFrames(3);
        Assert.False(enemy.AttackableTarget!.CanBeAttacked);
        Assert.Equal(135, enemy.CurrentAngleAroundYAxis, 0.1f);
        // The sleeper counts among all living enemies but not yet among the primary ones. Once its
        // wave starts it counts as both, so with one enemy from each wave the numbers become 3 and
        // 3.
        Assert.Equal((1, 2), (Enemies.NumberOfAlivePrimaryWaveEnemies, Enemies.TotalNumberOfAliveEnemies));

        Waves.spawnNextWave();
        runFrames(3);
        Assert.True(enemy.AttackableTarget.CanBeAttacked);
        Assert.Same(Road, enemy.Path);
        Assert.Equal((3, 3), (Enemies.NumberOfAlivePrimaryWaveEnemies, Enemies.TotalNumberOfAliveEnemies));
    }

    private void addExtras(Action<EnemySpecialEventSpawner> configure)
    {
        Enemies.enemyClassificationToTemplateMapping = new([TestEnemy.Elite]);
        var holder = Waves.SceneObject.addChild("Extras");
        // The mask lets the spawner take part in the mode the tests play by default.
        holder.add<MissionModeMask>(mask => mask.MissionModes = MissionMode.Medium);
        holder.add<EnemySpecialEventSpawner>(spawner =>
        {
            spawner.commandCentreHealthFractionToSpawnChances = [(0, 1)];
            spawner.WavesToEnemyClassesToSpawn = [(1, [elites])];
            // Runs last, so a test can override the values set above.
            configure(spawner);
        });
    }
}
