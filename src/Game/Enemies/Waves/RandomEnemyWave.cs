/*
 * Streams enemies drawn at random from the listed kinds and those of the listed classes. In Curve
 * mode spawnWave reads every half second how many should have come and adds those that are
 * missing; in RandomPeriod mode each enemy waits for a random spacing. Both go on until the total
 * that the WaveRun drew at its creation is reached. As the kind is drawn only at the spawn,
 * announce can name paths but no kinds.
 */
using Redoubt.Engine;

namespace Redoubt;

/// <summary>A stream of enemies, each drawn from the same kinds.</summary>
public sealed record RandomEnemyWave : SpawningWave
{
    private const float CurveStep = 0.5f;

    /// <summary>Some streams never end.</summary>
    private const int MostAnnounced = 999;

    /// <summary>One that stands here twice comes twice as often.</summary>
    public IReadOnlyList<Template> EnemyTemplatesToSpawn { get; init; } = [];

    /// <summary>Adds all kinds of these groups.</summary>
    public IReadOnlyList<EnemyGroupKey> EnemyGroupKeysToSpawn { get; init; } = [];

    public SpawnMode SpawnMode { get; init; } = SpawnMode.Curve;

    /// <summary>For random periods: seconds between two enemies.</summary>
    public Range EnemyTemporalSpacingSeconds { get; init; }

    /// <summary>For random periods: how many come. Without it there is no end.</summary>
    public Range? RandomPeriodTotalEnemyCount { get; init; }

    /// <summary>How many have come by each second.</summary>
    public Curve TotalEnemiesSpawnedByTime { get; init; } = Curve.linear((0, 0), (20, 10));

    public override bool DoesUseSpecificPaths => false;

    /// <summary>
    /// Counts classes, not their members. If all of them turn out empty, a total is still given,
    /// and spawnWave ends with a logged error.
    /// </summary>
    private bool AreTemplatesToSpawn => EnemyTemplatesToSpawn.Count + EnemyGroupKeysToSpawn.Count > 0;

    public override int getTotalSpawnCount()
    {
        if (!AreTemplatesToSpawn) return 0;
        if (SpawnMode == SpawnMode.RandomPeriod)
            return RandomPeriodTotalEnemyCount is { } count ? (int)MathF.Round(count.Random) : int.MaxValue;
        // The value of the last key is the total: 10 for the default curve.
        return TotalEnemiesSpawnedByTime.Keys is [.., var last] ? (int)MathF.Round(last.Value) : 0;
    }

    public override IEnumerable<(Template? Kind, UnitPath? Path)> announce(WaveRun run)
    {
        for (var i = 0; i < Math.Min(run.TotalEnemies, MostAnnounced); i++) yield return (null, run.takePath());
    }

    public override IEnumerator<Wait?> spawnWave(WaveRun run)
    {
        var candidates = findCandidates(run.Spawner);
        if (candidates.Count == 0)
        {
            run.Spawner.logException($"Wave [{Name}] has no enemies to choose from");
            yield break;
        }

        var start = Time.Scaled;
        var due = start;
        for (var created = 0; created < run.TotalEnemies;)
        {
            // Added to the time that was due, not to the present one, so late frames don't stretch
            // the stream.
            due += SpawnMode == SpawnMode.Curve ? CurveStep : Math.Max(0, EnemyTemporalSpacingSeconds.Random);
            do yield return null; // At least a frame, or an endless stream without spacing would never return.
            while (Time.Scaled < due);
            // The curve gives a running total. The default one is at 0.75 after 1.5 s, which
            // rounds to 1 and brings the first enemy; at 3.5 s it is at 1.75, for the second.
            var reached = SpawnMode == SpawnMode.Curve
                ? (int)MathF.Round(TotalEnemiesSpawnedByTime.evaluate((float)(due - start)))
                : created + 1;
            // Brings nobody when the total hasn't grown since the last step, and several in one
            // frame where the curve is steep.
            for (; created < reached; created++)
                run.spawn(candidates[GameRandom.range(0, candidates.Count)], run.takePath());
        }
    }

    /// <summary>
    /// Above 1 the stream becomes faster, with the same number of enemies: a factor of 2 halves the
    /// spacing and moves a last key of (20, 10) to (10, 10).
    /// </summary>
    public override SpawningWave boostSpawnRate(float boostFactor)
    {
        // The factor is divided by below.
        if (isZero(boostFactor)) return this;
        return this with
        {
            EnemyTemporalSpacingSeconds = EnemyTemporalSpacingSeconds * (1 / boostFactor),
            TotalEnemiesSpawnedByTime = scale(TotalEnemiesSpawnedByTime, 1 / boostFactor, 1),
        };
    }

    /// <summary>
    /// In Curve mode more enemies come in the same time: 1.5 turns (20, 10) into (20, 15). In
    /// RandomPeriod mode the spacing stays, so the wave lasts longer. A missing count stays null,
    /// and the stream endless.
    /// </summary>
    public override SpawningWave boostTotalEnemiesSpawned(float boostFactor)
    {
        if (isZero(boostFactor)) return this;
        return this with
        {
            RandomPeriodTotalEnemyCount = RandomPeriodTotalEnemyCount * boostFactor,
            TotalEnemiesSpawnedByTime = scale(TotalEnemiesSpawnedByTime, 1, boostFactor),
        };
    }

    /// <summary>The slopes follow, so that a steady stream stays steady.</summary>
    private static Curve scale(Curve curve, float time, float value)
    {
        // Tangents are value per time. Halving the time alone gives 1 / 0.5 = 2, so a slope of 0.5
        // becomes 1.
        var slope = value / time;
        var keys = curve.Keys.ToArray();
        for (var i = 0; i < keys.Length; i++)
            keys[i] = new(keys[i].Time * time, keys[i].Value * value, keys[i].InTangent * slope, keys[i].OutTangent * slope);
        return new(keys);
    }

    private static bool isZero(float boostFactor)
    {
        if (boostFactor == 0) Log.warning("Wave boost factor is zero - ignoring");
        return boostFactor == 0;
    }

    private List<Template> findCandidates(EnemySpawner spawner)
    {
        // A copy, as the wave's own list is shared. Duplicates are kept: a kind that is listed and
        // also belongs to a listed class is drawn more often.
        var candidates = EnemyTemplatesToSpawn.ToList();
        foreach (var key in EnemyGroupKeysToSpawn)
            if (spawner.EnemyUnitManager.getEnemyTemplatesForGroupKey(key) is { } templates) candidates.AddRange(templates);
        return candidates;
    }
}
