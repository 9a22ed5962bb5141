/*
 * Times the gap between two waves and tells the spawners when to show, hide or drop their signs
 * for the next one. When a wave has been brought out and the trigger is LastEnemySpawned,
 * startCountdown starts a routine that notes the due time, waits, and calls spawnNextWave with the
 * number it was started for. Each new wave and the abort of all waves go through stopCountdown, so
 * at most one countdown runs. The credits for an early call are worked out from the due time kept
 * here.
 */
using Redoubt.Engine;

namespace Redoubt;

/// <summary>The time between two waves, and the marks that announce the next one.</summary>
public sealed partial class EnemyWaveSpawnManager
{
    private const float DefaultCountdown = 30;

    /// <summary>Begins with the first wave; the last entry also holds for all waves beyond the list.</summary>
    public List<WaveCountDownDesc> standardWaveCountDownDescs = [];

    public float survivalWaveCountDownSeconds = 15;

    private Routine? waitForNextWave;
    /// <summary>
    /// In seconds since the level was loaded, not a duration. Null means that no countdown runs.
    /// </summary>
    private float? scheduledNextWaveStartTime;

    /// <summary>Seconds; 0 while no countdown runs.</summary>
    public float ScheduledTimeUntilNextWave =>
        scheduledNextWaveStartTime is { } start ? start - TimeManager.TimeSinceLevelLoaded : 0;

    /// <summary>Called with the number of the wave that is announced.</summary>
    public Callback<int> OnNextWaveVisualisationDisplayed { get; } = new();

    /// <summary>Whom the spawners will bring, and by which ways. Without a template it is open who comes.</summary>
    public IEnumerable<(Template? Kind, UnitPath? Path)> announce(int waveNumber) =>
        from spawner in enemyPrimarySpawners.Concat<EnemyWaveSpawner>(enemySecondarySpawners)
        where spawner.canSpawnWave(waveNumber)
        let run = new WaveRun(spawner, waveNumber)
        from enemy in run.Wave.announce(run)
        select enemy;

    /// <summary>At one of the signs.</summary>
    public void displayEarlyCallBonus(int credits)
    {
        // The first spawner that accepts ends the search, so that the bonus isn't shown at several
        // entrances.
        foreach (var spawner in enemyPrimarySpawners)
            if (spawner.tryDisplayEarlyCallBonus(credits)) return;
    }

    /// <summary>A second later, unless the battle has begun by then.</summary>
    public void displayFirstWaveVisualisations()
    {
        if (IsActiveAndEnabled) startRoutine(waitAndDisplayFirstWave());
    }

    public void stopDisplayingNextWaveVisualisations()
    {
        foreach (var spawner in enemyPrimarySpawners) spawner.stopDisplayingNextWaveVisualisation();
        foreach (var spawner in enemySecondarySpawners) spawner.stopDisplayingNextWaveVisualisation();
    }

    public void hideNextWaveVisualisations()
    {
        foreach (var spawner in enemyPrimarySpawners) spawner.hideNextWaveVisualisation();
        foreach (var spawner in enemySecondarySpawners) spawner.hideNextWaveVisualisation();
    }

    public void unHideNextWaveVisualisations()
    {
        foreach (var spawner in enemyPrimarySpawners) spawner.unhideNextWaveVisualisation();
        foreach (var spawner in enemySecondarySpawners) spawner.unhideNextWaveVisualisation();
    }

    /// <summary>
    /// The time is 0 when the next wave waits for the last death, as no countdown runs then, and
    /// float.MaxValue before the first wave.
    /// </summary>
    private void displayAllNextWaveVisualisations(int waveNumber, float timeUntilNextWave)
    {
        foreach (var spawner in enemyPrimarySpawners) spawner.displayWaveVisualisation(waveNumber, timeUntilNextWave);
        foreach (var spawner in enemySecondarySpawners) spawner.displayWaveVisualisation(waveNumber, timeUntilNextWave);
        OnNextWaveVisualisationDisplayed.invoke(waveNumber);
    }

    private IEnumerator<Wait?> waitAndDisplayFirstWave()
    {
        yield return Yielders.getWaitScaled(1);
        // The first wave may have been called during that second. Its start has already removed
        // the signs, and they must not come back for it.
        if (CurrentWaveNumber == 0 && Enabled) displayAllNextWaveVisualisations(1, float.MaxValue);
    }

    private void startCountdown(int waveNumber)
    {
        stopCountdown();
        waitForNextWave = startRoutine(waitAndThenTrySpawning(getCountDownForWave(waveNumber), waveNumber));
    }

    private void stopCountdown()
    {
        // A countdown that runs out gets here from within its own routine, through spawnNextWave
        // and spawnWave. Nothing in the routine follows that call.
        waitForNextWave?.stop();
        waitForNextWave = null;
        scheduledNextWaveStartTime = null;
    }

    private IEnumerator<Wait?> waitAndThenTrySpawning(float delay, int waveNumberToSpawn)
    {
        // Set before the wait, as the signs and the early call ask for the time left while it
        // lasts.
        scheduledNextWaveStartTime = TimeManager.TimeSinceLevelLoaded + delay;
        yield return Wait.seconds(delay);
        // The number keeps a wave that has started meanwhile from being followed at once by the
        // one after it.
        spawnNextWave(waveNumberToSpawn);
    }

    private float getCountDownForWave(int waveNumber)
    {
        if (standardWaveCountDownDescs.Count == 0)
        {
            logError("No wave countdown descriptions found");
            return DefaultCountdown;
        }

        if (DifficultyManager.Instance.DifficultyLevel == DifficultyLevel.Survival) return survivalWaveCountDownSeconds;
        // Becomes the number of the last wave that each entry covers. With entries of 3 waves at
        // 20 s and 2 waves at 40 s it is 3, then 5: wave 4 gets 40 s, and so does wave 9 from the
        // last entry.
        var lastWave = 0;
        foreach (var band in standardWaveCountDownDescs)
        {
            lastWave += band.NumberOfWaves;
            if (waveNumber <= lastWave) return band.CountDownSeconds;
        }

        return standardWaveCountDownDescs[^1].CountDownSeconds;
    }
}
