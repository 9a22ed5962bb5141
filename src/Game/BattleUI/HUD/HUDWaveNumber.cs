using Redoubt.Engine;

namespace Redoubt;

/// <summary>The current wave and how many there are: "3 / 12". In Survival only the first, as it ends with the player.</summary>
public sealed class HUDWaveNumber : InjectableEnhancedBehaviour
{
    [InjectManager] private EnemyWaveSpawnManager enemySpawnManager = null!;
    [InjectManager] private DifficultyManager difficultyManager = null!;

    private TextLabel waveNumberText = null!;

    public void onWaveNumberChange(int waveNumber)
    {
        if (difficultyManager.MissionMode == MissionMode.Survival) waveNumberText.set($"{waveNumber}");
        else waveNumberText.set($"{waveNumber} / {enemySpawnManager.TotalWaveCount}");
    }

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        waveNumberText = SceneObject.getComponentInChildren<TextLabel>(includeInactive: true)!;
        if (enemySpawnManager.IsInitialised) initialise();
        else enemySpawnManager.OnInitialisedCallback += initialise;
        enemySpawnManager.registerOnWaveNumberChangeCallbacks(onWaveNumberChange);
    }

    /// <summary>The first wave is announced before it comes.</summary>
    private void initialise()
    {
        enemySpawnManager.OnInitialisedCallback -= initialise;
        onWaveNumberChange(Math.Max(1, enemySpawnManager.CurrentWaveNumber));
    }
}
