using Redoubt.Engine;

namespace Redoubt;

/// <summary>
/// Brings single enemies that belong to no wave: for waves that are called early, with the last wave, and from a certain
/// wave on now and then.
/// </summary>
public sealed class EnemySpecialEventSpawner : EnemySpawner
{
    /// <summary>The first wave in which enemies come now and then.</summary>
    public int startWave = 6;

    /// <summary>Between two chances.</summary>
    public float timeInSecondsBetweenEnemies = 120;

    /// <summary>In the last wave, instead of the chance that goes by the command centre's health.</summary>
    public Optional<float> finalWaveOverrideContinuousSpawnFractionalChance;

    public float spawnFractionalChanceWhenWavedCallEarly = 0.5f;

    /// <summary>Seconds from the call, or from the start of the last wave.</summary>
    public Range earlyWaveCallSpawnDelaySeconds;

    /// <summary>From the lowest health on: the chance for a command centre that has at least this part of its health.</summary>
    public (float HealthFraction, float Chance)[] commandCentreHealthFractionToSpawnChances = [];

    private readonly List<Template> candidates = new(10);
    private EnemyWaveSpawnManager waveManager = null!;
    private CommandCentreManager? commandCentreManager;
    private Routine? periodicSpawner;

    /// <summary>Who may come, in bands of so many waves. The last band holds for all later waves.</summary>
    public IReadOnlyList<(int NumberOfWaves, EnemyGroupKey[] Classes)> WavesToEnemyClassesToSpawn { get; set; } = [];

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        waveManager = EnemyWaveSpawnManager.Instance;
        commandCentreManager = CommandCentreManager.IfPresent;
        waveManager.OnWaveNumberChangeCallback.add(onWaveNumberChange);
        waveManager.OnFinalPrimaryEnemySpawnedCallback.add(stopPeriodicSpawner);
        ScoreManager.IfPresent?.OnWaveCalledEarlyCallback.add(onEarlyWaveCalled);
    }

    private void onEarlyWaveCalled(float secondsEarly)
    {
        // The last wave brings its own one.
        var calledWave = waveManager.CurrentWaveNumber + 1;
        if (IsActiveAndEnabled && calledWave < waveManager.TotalWaveCount && GameRandom.value() < spawnFractionalChanceWhenWavedCallEarly)
            startRoutine(spawnLater(calledWave));
    }

    private void onWaveNumberChange(int waveNumber)
    {
        if (!IsActiveAndEnabled) return;
        if (waveManager.IsLastWave) startRoutine(spawnLater(waveNumber));
        if (waveNumber >= startWave) periodicSpawner ??= startRoutine(spawnNowAndThen());
    }

    private void stopPeriodicSpawner()
    {
        periodicSpawner?.stop();
        periodicSpawner = null;
    }

    private IEnumerator<Wait?> spawnLater(int waveNumber)
    {
        var delay = earlyWaveCallSpawnDelaySeconds.Random;
        if (delay > 0) yield return Yielders.getWaitScaled(delay);
        spawnEnemy(waveNumber);
    }

    private IEnumerator<Wait?> spawnNowAndThen()
    {
        while (true)
        {
            yield return Yielders.getWaitScaled(timeInSecondsBetweenEnemies);
            if (GameRandom.value() <= getChance()) spawnEnemy(waveManager.CurrentWaveNumber);
        }
    }

    private float getChance()
    {
        if (finalWaveOverrideContinuousSpawnFractionalChance.HasValue && waveManager.IsLastWave)
            return finalWaveOverrideContinuousSpawnFractionalChance.Value;
        var health = commandCentreManager?.CommandCentre?.AttackableTarget?.HealthFraction ?? 1;
        for (var i = commandCentreHealthFractionToSpawnChances.Length - 1; i >= 0; i--)
            if (commandCentreHealthFractionToSpawnChances[i].HealthFraction <= health) return commandCentreHealthFractionToSpawnChances[i].Chance;
        return 0;
    }

    private void spawnEnemy(int waveNumber)
    {
        candidates.Clear();
        foreach (var enemyClass in getClasses(waveNumber)) candidates.AddRange(EnemyUnitManager.getEnemyTemplatesForGroupKey(enemyClass) ?? []);
        if (candidates.Count == 0) logError($"Nobody can come in wave [{waveNumber}]");
        else if (getRandomPath() is { } path) spawnEnemy(candidates[GameRandom.range(0, candidates.Count)], path, isPrimaryInWave: false);
    }

    private EnemyGroupKey[] getClasses(int waveNumber)
    {
        var lastWave = 0;
        foreach (var (numberOfWaves, classes) in WavesToEnemyClassesToSpawn)
        {
            lastWave += numberOfWaves;
            if (waveNumber <= lastWave) return classes;
        }

        return WavesToEnemyClassesToSpawn is [.., var last] ? last.Classes : [];
    }
}
