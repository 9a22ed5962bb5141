using Redoubt.Engine;

namespace Redoubt;

/// <summary>Waves that the player calls.</summary>
public sealed partial class EnemyWaveSpawnManager
{
    private int lastCalledWave;

    /// <summary>
    /// Starts the next wave a frame later. Only the first call for it counts, as each entrance has a button of its own.
    /// </summary>
    /// <returns>The credits for the time that was saved; none when the wave had been called before, or all is lost.</returns>
    public int? tryCallNextWave()
    {
        var waveNumber = CurrentWaveNumber + 1;
        if (lastCalledWave == waveNumber || SceneManager.Instance.IsMissionFailed) return null;
        lastCalledWave = waveNumber;
        startRoutine(startCalledWave(waveNumber));
        var secondsEarly = ScheduledTimeUntilNextWave;
        return secondsEarly > 0 ? ScoreManager.Instance.onEarlyWaveCall(secondsEarly) : 0;
    }

    private IEnumerator<Wait?> startCalledWave(int waveNumber)
    {
        yield return null;
        spawnNextWave(waveNumber);
    }
}
