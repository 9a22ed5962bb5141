namespace Redoubt;

/// <summary>Wakes those who wait on the battlefield for a certain wave.</summary>
public sealed partial class EnemyWaveSpawnManager
{
    private readonly Dictionary<SpawningWave, Callback<EnemySpawner>> primarySpawningWaveToStartCallbacks =
        new(ReferenceEqualityComparer.Instance);

    /// <summary>
    /// The handler gets the spawner, just before the wave starts. Repetitions of a wave are waves of their own: only the first
    /// one is meant.
    /// </summary>
    public Callback<EnemySpawner> getPrimarySpawningWaveStartCallback(SpawningWave spawningWave)
    {
        if (!primarySpawningWaveToStartCallbacks.TryGetValue(spawningWave, out var callback))
            primarySpawningWaveToStartCallbacks[spawningWave] = callback = new();
        return callback;
    }

    private void invokeWaveStartCallbacks(int waveNumber)
    {
        if (primarySpawningWaveToStartCallbacks.Count == 0) return;
        foreach (var spawner in enemyPrimarySpawners)
            if (spawner.canSpawnWave(waveNumber)
                && primarySpawningWaveToStartCallbacks.TryGetValue(spawner.EnemyWaves[waveNumber - 1], out var handlers))
                handlers.invoke(spawner);
    }
}
