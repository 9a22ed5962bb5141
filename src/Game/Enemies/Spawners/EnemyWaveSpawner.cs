using Redoubt.Engine;

namespace Redoubt;

/// <summary>Brings out the numbered waves of its list.</summary>
public abstract partial class EnemyWaveSpawner : EnemySpawner
{
    private readonly List<WaveRun> runs = [];
    private SpawningWave[]? enemyWaves;
    private int?[] totalEnemies = [];
    private List<UnitPath?>[] drawnPaths = [];

    /// <summary>As the level's author wrote them down: repetitions still folded.</summary>
    public virtual IReadOnlyList<SpawningWave> SpawningWaves { get; set; } = [];

    /// <summary>Wave n is entry n - 1.</summary>
    public IReadOnlyList<SpawningWave> EnemyWaves => enemyWaves ??= [.. SpawningWaves.SelectMany(wave => wave.expand())];

    public int TotalNumberOfWaves => EnemyWaves.Count;

    /// <summary>The battle's next wave waits for its enemies.</summary>
    public abstract bool IsPrimaryWave { get; }

    /// <summary>From the start of a wave, before its first enemy, to its last enemy.</summary>
    public bool IsWaveInProgress => runs.Count > 0;

    public override bool DoesHaveAtLeastOneAvailablePath =>
        EnemyWaves.Any(wave => wave.DoesUseSpecificPaths) || base.DoesHaveAtLeastOneAvailablePath;

    /// <summary>0 for a wave that the spawner doesn't have.</summary>
    public int getTotalEnemiesInWave(int waveNumber)
    {
        if (waveNumber < 1 || waveNumber > TotalNumberOfWaves) return 0;
        if (totalEnemies.Length == 0) totalEnemies = new int?[TotalNumberOfWaves];
        // Drawn once: a wave that can be spawned now must not be empty when it starts.
        return totalEnemies[waveNumber - 1] ??= EnemyWaves[waveNumber - 1].getTotalSpawnCount();
    }

    /// <summary>Drawn once as well: who is announced at an entrance must come there.</summary>
    public UnitPath? getDrawnPath(int waveNumber, int index)
    {
        if (drawnPaths.Length == 0) drawnPaths = [.. EnemyWaves.Select(_ => new List<UnitPath?>())];
        var paths = drawnPaths[waveNumber - 1];
        while (paths.Count <= index) paths.Add(getRandomPath());
        return paths[index];
    }

    public virtual bool canSpawnWave(int waveNumber) =>
        IsActiveAndEnabled && getTotalEnemiesInWave(waveNumber) > 0;

    /// <summary>The handler is told when the last enemy has come, unless the wave is aborted.</summary>
    public void spawnWave(int waveNumber, Action<EnemyWaveSpawner, int>? onAllEnemiesSpawned = null)
    {
        var run = new WaveRun(this, waveNumber);
        runs.Add(run);
        startRoutine(play(run, waveNumber, onAllEnemiesSpawned));
    }

    public void abortCurrentWave()
    {
        if (runs.Count == 0) return;
        runs.Clear();
        stopAllRoutines();
    }

    protected override void onDisabled()
    {
        base.onDisabled();
        abortCurrentWave();
    }

    private IEnumerator<Wait?> play(WaveRun run, int waveNumber, Action<EnemyWaveSpawner, int>? onAllEnemiesSpawned)
    {
        if (run.Wave.TotalDelayBeforeWave > 0) yield return Wait.seconds(run.Wave.TotalDelayBeforeWave);
        var steps = run.Wave.spawnWave(run);
        while (runs.Contains(run) && tryContinue(steps)) yield return steps.Current;
        if (runs.Remove(run)) onAllEnemiesSpawned?.Invoke(this, waveNumber);
    }

    /// <summary>A wave that fails is over: the battle must not wait for it for ever.</summary>
    private bool tryContinue(IEnumerator<Wait?> steps)
    {
        try
        {
            return steps.MoveNext();
        }
        catch (Exception exception)
        {
            Log.exception(exception, this);
            return false;
        }
    }
}
