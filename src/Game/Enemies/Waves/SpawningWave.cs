using Redoubt.Engine;

namespace Redoubt;

/// <summary>
/// What one wave of one spawner brings. Levels share these and nothing changes them: what belongs to a battle is kept by the
/// <see cref="WaveRun"/>.
/// </summary>
public abstract record SpawningWave
{
    public string Name { get; init; } = "";

    /// <summary>The wave comes so many times, one after another.</summary>
    public int NumberOfRepetitions { get; init; } = 1;

    /// <summary>Raised to a higher power with each repetition, for <see cref="boostSpawnRate"/>.</summary>
    public float SpawnRateEscalationFactorPerRepetition { get; init; } = 1;

    /// <summary>Raised to a higher power with each repetition, for <see cref="boostTotalEnemiesSpawned"/>.</summary>
    public float TotalEnemyCountEscalationFactorPerRepetition { get; init; } = 1;

    /// <summary>Seconds before the first enemy comes.</summary>
    public float TotalDelayBeforeWave { get; init; }

    /// <summary>A wave that isn't is left out, and the next ones move up.</summary>
    public bool Enabled { get; init; } = true;

    /// <summary>The spawner needs no paths of its own.</summary>
    public abstract bool DoesUseSpecificPaths { get; }

    /// <summary>Everybody who will come. Without a template it is open who that is.</summary>
    /// <param name="run">Not the one that brings them out.</param>
    public abstract IEnumerable<(Template? Kind, UnitPath? Path)> announce(WaveRun run);

    /// <summary>Each call may draw another number.</summary>
    public abstract int getTotalSpawnCount();

    /// <summary>Plays the wave out.</summary>
    public abstract IEnumerator<Wait?> spawnWave(WaveRun run);

    public abstract SpawningWave boostSpawnRate(float boostFactor);

    public abstract SpawningWave boostTotalEnemiesSpawned(float boostFactor);

    public sealed override string ToString() => Name;

    /// <summary>The waves that this one stands for.</summary>
    public IEnumerable<SpawningWave> expand()
    {
        if (!Enabled) yield break;
        for (var i = 0; i < NumberOfRepetitions; i++)
            yield return i == 0 ? this : boostSpawnRate(MathF.Pow(SpawnRateEscalationFactorPerRepetition, i))
                .boostTotalEnemiesSpawned(MathF.Pow(TotalEnemyCountEscalationFactorPerRepetition, i));
    }
}
