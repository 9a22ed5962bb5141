namespace Redoubt;

/// <summary>Calls the next wave before its time. Each second that is saved pays credits.</summary>
public sealed class NextWaveStartButton : BaseButton
{
    /// <summary>Asked before the first wave, which nobody should begin by a look at the sign.</summary>
    public Func<bool>? isFirstWaveMeant;

    private NextEnemyWaveVisualisationController indicator = null!;

    protected override void onCreated()
    {
        base.onCreated();
        indicator = getRequiredComponent<NextEnemyWaveVisualisationController>();
    }

    protected override void onClick()
    {
        if (InputManager.IfPresent is not { AreInGameButtonsEnabled: true, IsEarlyWaveCallEnabled: true, InputMode: InputMode.Standard }) return;
        if (EnemyWaveSpawnManager.Instance.CurrentWaveNumber == 0 && isFirstWaveMeant?.Invoke() == false) return;
        if (EnemyWaveSpawnManager.Instance.tryCallNextWave() is not { } credits) return;
        onValidButtonClick();
        indicator.displayEarlyCallBonusVisualisation(credits);
    }
}
