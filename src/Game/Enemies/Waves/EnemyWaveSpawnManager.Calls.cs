using Redoubt.Engine;

namespace Redoubt;

/// <summary>Waves that the player calls.</summary>
public sealed partial class EnemyWaveSpawnManager
{
    private int lastCalledWave;

    /// <summary>
    /// Starts the next wave a frame later. Only the first call for it counts, as each entrance has a button of its own.
    /// </summary>
    public bool tryCallNextWave()
    {
        var waveNumber = CurrentWaveNumber + 1;
        if (lastCalledWave == waveNumber) return false;
        lastCalledWave = waveNumber;
        startRoutine(startCalledWave(waveNumber));
        return true;
    }

    private IEnumerator<Wait?> startCalledWave(int waveNumber)
    {
        yield return null;
        spawnNextWave(waveNumber);
    }
}
