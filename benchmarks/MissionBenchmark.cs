/*
 * Times the simulation of a crowded level and reports time and allocation per frame. run prepares
 * a temporary save folder and the content, then measures 75 and 300 enemies without towers, and
 * 300 with 40 towers. Each measurement loads the level again with the same seed, spawns the
 * enemies, builds the towers and lets it all settle before the clock starts.
 */
using System.Diagnostics;
using System.Numerics;
using Redoubt.Content;
using Redoubt.Engine;

namespace Redoubt.Benchmarks;

/// <summary>The first mission with more enemies than it ever has: nobody dies, so that all stay on the field.</summary>
internal static class MissionBenchmark
{
    private const int FramesPerSecond = 60;
    // Until every list has found its size.
    private const int SecondsBefore = 300;
    private const int Seconds = 60;
    private const float HealthForEver = 1e6f;

    // The fastest part counts: what else the machine does must not.
    private const int Parts = 20;

    public static void run()
    {
        Device.SaveFolder = Directory.CreateTempSubdirectory("redoubt-").FullName;
        GameContent.define();
        Log.Written += (_, text) => Console.WriteLine(text);
        foreach (var enemies in (int[])[75, 300]) measure(enemies, towers: 0);
        measure(enemies: 300, towers: 40);
        Directory.Delete(Device.SaveFolder, recursive: true);
    }

    private static void measure(int enemies, int towers)
    {
        GameRandom.seed(1);
        Scenes.load(Levels.KarstLanding.Name);
        play(5);
        DifficultyManager.Instance.enemyDifficultySettings = new(HealthForEver, HealthForEver, HealthForEver);
        Scenes.findFirst<CommandCentre>(includeInactive: false)!.AttackableTarget!.IsShielded = true;
        var spawner = Scenes.findFirst<EnemyPrimaryWaveSpawner>(includeInactive: false)!;
        // Taken in turn when spawning, so that the mixture is the same in each run.
        var kinds = Enemies.All.Where(kind => kind.Values is { IsFlyer: false, Brood: null }).ToArray();
        for (var i = 0; i < enemies; i++)
        {
            spawner.spawnEnemy(kinds[i % kinds.Length].Template, spawner.getRandomPath()!, isPrimaryInWave: true);
            // Half a second after the first and then after each fifth enemy spreads them along the
            // road; 300 enemies take 30 seconds to enter.
            if (i % 5 == 0) play(FramesPerSecond / 2);
        }

        buildTowers(towers);
        play(SecondsBefore * FramesPerSecond);
        // Bytes are summed over all parts, while for time only the fastest part counts.
        var allocated = GC.GetAllocatedBytesForCurrentThread();
        var seconds = double.PositiveInfinity;
        for (var part = 0; part < Parts; part++)
        {
            var start = Stopwatch.GetTimestamp();
            play(Seconds * FramesPerSecond / Parts);
            // A part is 180 frames. The shortest one times 20 stands for the whole minute: 0.05 s
            // gives 1 s, which is reported as 60 times real time.
            seconds = Math.Min(seconds, Stopwatch.GetElapsedTime(start).TotalSeconds * Parts);
        }

        allocated = GC.GetAllocatedBytesForCurrentThread() - allocated;
        const float frames = Seconds * FramesPerSecond;
        var alive = EnemyUnitManager.Instance.TotalNumberOfAliveEnemies;
        Report.print($"mission: {alive} enemies alive, {towers} towers", seconds * 1e6 / frames, "frame", allocated / frames,
            $"{Seconds / seconds:0} times real time");
    }

    /// <summary>Late ones of all families, on both sides of the road.</summary>
    private static void buildTowers(int count)
    {
        var pool = ResourceManager.Instance;
        var road = Scenes.findFirst<EnemyPrimaryWaveSpawner>(includeInactive: false)!.getRandomPath()!.PathPointPositions;
        TowerLevel[] levels = [.. Towers.All.SelectMany(family => family.Levels.Skip(2))];
        for (var i = 0; i < count; i++)
        {
            // Spreads the towers over the road and leaves a next point to take the direction from.
            // With 43 points and 40 towers this runs from 1 to 40. Multiplying before dividing
            // keeps the steps even.
            var point = 1 + i * (road.Count - 3) / count;
            // At right angles to the road, two units to one side for even towers and to the other
            // for odd ones.
            var aside = Vector3.Normalize(Vector3.Cross(road[point + 1] - road[point], SceneManager.Instance.BaseUpVector)) * (i % 2 == 0 ? 2 : -2);
            pool.loadInstance(levels[i % levels.Length].Template, road[point] + aside).getComponent<TowerUnit>()!.onTowerBuildComplete();
        }
    }

    private static void play(int frames)
    {
        for (var i = 0; i < frames; i++) GameLoop.runFrame(1f / FramesPerSecond);
    }
}
