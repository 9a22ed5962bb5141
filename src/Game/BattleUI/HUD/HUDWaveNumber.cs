using Redoubt.Engine;

namespace Redoubt;

/// <summary>The current wave and how many there are: "3 / 12". In Survival only the first, as it ends with the player.</summary>
public sealed class HUDWaveNumber : EnhancedBehaviour
{
    private static EnemyWaveSpawnManager EnemySpawnManager => EnemyWaveSpawnManager.Instance;

    private TextLabel waveNumberText = null!;

    public void onWaveNumberChange(int waveNumber)
    {
        if (DifficultyManager.Instance.MissionMode == MissionMode.Survival) waveNumberText.set($"{waveNumber}");
        else waveNumberText.set($"{waveNumber} / {EnemySpawnManager.TotalWaveCount}");
    }

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        waveNumberText = SceneObject.getComponentInChildren<TextLabel>(includeInactive: true)!;
        if (EnemySpawnManager.IsInitialised) initialise();
        else EnemySpawnManager.OnInitialisedCallback.add(initialise);
        EnemySpawnManager.OnWaveNumberChangeCallback.add(onWaveNumberChange);
    }

    /// <summary>The first wave is announced before it comes.</summary>
    private void initialise()
    {
        EnemySpawnManager.OnInitialisedCallback.remove(initialise);
        onWaveNumberChange(Math.Max(1, EnemySpawnManager.CurrentWaveNumber));
    }
}
