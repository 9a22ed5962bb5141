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
    public void registerOnPrimarySpawningWaveStartCallback(SpawningWave spawningWave, Action<EnemySpawner> handler)
    {
        if (!primarySpawningWaveToStartCallbacks.TryGetValue(spawningWave, out var handlers))
            primarySpawningWaveToStartCallbacks[spawningWave] = handlers = new();
        handlers.add(handler);
    }

    public void deregisterOnPrimarySpawningWaveStartCallback(SpawningWave spawningWave, Action<EnemySpawner> handler)
    {
        if (primarySpawningWaveToStartCallbacks.TryGetValue(spawningWave, out var handlers)) handlers.remove(handler);
        else logError($"Trying to deregister callback for [{spawningWave}] but not registered");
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
