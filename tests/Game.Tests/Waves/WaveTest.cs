/*
 * Builds the level that the wave tests share: managers, a short road and helpers to add spawners,
 * pass time and kill enemies. The constructor leaves the level inactive, so a test can still add
 * spawners and change settings before anything comes to life. startLevel then switches it on, lets
 * frames run and starts the mission. After that a test calls waves through Waves and looks at the
 * result through findEnemies.
 */
using Redoubt.Engine;

namespace Redoubt.Tests.Waves;

/// <summary>A level with a road and no player: waves come when they should, and the test kills them.</summary>
public abstract class WaveTest : GameTest
{
    private const int Mission = 4;

    private readonly SceneObject level;
    private readonly SceneObject waves;

    protected WaveTest()
    {
        // Replaces whatever mode was saved for this mission before, so each test begins with the
        // default one.
        PersistenceManager.save(Mission, new MissionData());
        level = new("Level", active: false);
        Scene = level.add<SceneManager>(manager => manager.MissionIdentifier = new(Mission));
        level.add<DifficultyManager>();
        Bosses = level.add<EnemyBossEventBroker>();
        Enemies = new SceneObject("Enemies", level).add<EnemyUnitManager>();
        waves = new("Waves", level);
        // Gives every countdown 3 seconds unless a test puts in its own table.
        Waves = waves.add<EnemyWaveSpawnManager>(manager => manager.standardWaveCountDownDescs = [new(99, 3)]);
        Road = waves.addChild("Road", road =>
        {
            road.addChild("Start").add<UnitPathPoint>();
            road.addChild("End", end => end.Transform.LocalPosition = new(5, 0, 0)).add<UnitPathPoint>();
        }).add<UnitPath>();
    }

    protected SceneManager Scene { get; }

    protected EnemyUnitManager Enemies { get; }

    protected EnemyWaveSpawnManager Waves { get; }

    protected EnemyBossEventBroker Bosses { get; }

    protected UnitPath Road { get; }

    /// <summary>
    /// The delay applies before the first enemy too: wave(2, 0.5f) sends its enemies after 0.5 and
    /// 1 second. With 0 they all come at once.
    /// </summary>
    protected static FixedEnemyWave wave(int enemies, float secondsBetween = 0) =>
        new(new EnemyGroupToSpawn(TestEnemy.Standard, enemies) { DelayBeforeSpawn = new(secondsBetween, secondsBetween) });

    /// <summary>
    /// Rounds to whole frames, so tests stop a little before or after a moment and not exactly on
    /// it.
    /// </summary>
    protected static void runSeconds(float seconds) => runFrames((int)MathF.Round(seconds / FrameTime));

    /// <summary>
    /// Call it before startLevel, and give spawners a mask that includes the mode, as addSpawner
    /// allows only Medium.
    /// </summary>
    protected static void choose(MissionMode mode) => PersistenceManager.save(Mission, new MissionData { SelectedMissionMode = mode });

    protected TSpawner addSpawner<TSpawner>(params SpawningWave[] spawningWaves) where TSpawner : EnemyWaveSpawner, new()
    {
        var holder = waves.addChild("Spawner");
        holder.add<MissionModeMask>(mask => mask.MissionModes = MissionMode.Medium);
        return holder.add<TSpawner>(spawner => spawner.SpawningWaves = spawningWaves);
    }

    protected EnemyPrimaryWaveSpawner addSpawner(params SpawningWave[] spawningWaves) => addSpawner<EnemyPrimaryWaveSpawner>(spawningWaves);

    protected void startLevel()
    {
        level.Active = true;
        runFrames();
        Scene.startLevel();
    }

    /// <summary>
    /// Leaves out inactive enemies, such as sleepers, and those that have died but are still in the
    /// scene.
    /// </summary>
    protected static List<TestEnemy> findEnemies()
    {
        var enemies = new List<TestEnemy>();
        Scenes.findAll(enemies, includeInactive: false);
        enemies.RemoveAll(enemy => enemy.AttackableTarget is not { Health: > 0 });
        return enemies;
    }

    protected static void killAll()
    {
        // findEnemies returns a list of its own, so deaths do not disturb the loop, and enemies
        // that appear meanwhile are not hit.
        foreach (var enemy in findEnemies()) enemy.AttackableTarget!.applyDamage(1000, applyCreditsIfKilled: true, showHealthBar: false);
    }
}
