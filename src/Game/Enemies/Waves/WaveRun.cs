namespace Redoubt;

/// <summary>A wave that a spawner brings out now. Several may run beside each other.</summary>
public sealed class WaveRun(EnemyWaveSpawner spawner, SpawningWave wave, int totalEnemies)
{
    private bool hasBegun;

    public EnemyWaveSpawner Spawner => spawner;

    public SpawningWave Wave => wave;

    /// <summary>Drawn once, however often it is read.</summary>
    public int TotalEnemies => totalEnemies;

    /// <summary>Nobody comes without a path.</summary>
    public void spawn(Template template, UnitPath? path)
    {
        if (path is null) return;
        if (!hasBegun)
        {
            hasBegun = true;
            wave.OnFirstEnemySpawnInWaveEvent.callEach();
        }

        spawner.spawnEnemy(template, path, spawner.IsPrimaryWave);
    }
}
