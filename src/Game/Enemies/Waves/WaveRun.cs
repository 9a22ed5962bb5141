namespace Redoubt;

/// <summary>A wave that a spawner brings out now. Several may run beside each other.</summary>
public sealed class WaveRun(EnemyWaveSpawner spawner, int waveNumber)
{
    private int pathsTaken;

    public EnemyWaveSpawner Spawner => spawner;

    public SpawningWave Wave { get; } = spawner.EnemyWaves[waveNumber - 1];

    /// <summary>Drawn once, however often it is read.</summary>
    public int TotalEnemies { get; } = spawner.getTotalEnemiesInWave(waveNumber);

    /// <summary>The next one of those that were announced.</summary>
    public UnitPath? takePath() => spawner.getDrawnPath(waveNumber, pathsTaken++);

    /// <summary>Nobody comes without a path.</summary>
    public void spawn(Template template, UnitPath? path)
    {
        if (path is not null) spawner.spawnEnemy(template, path, spawner.IsPrimaryWave);
    }
}
