namespace Redoubt;

/// <summary>The last lesson of the first mission: from now on the player may call waves himself.</summary>
public sealed class EarlyWaveCallTutorialSnippet : BattleTutorialSnippet
{
    /// <summary>The first wave whose signs start the tutorial.</summary>
    public int showWhenNextWave = 7;

    private NextWaveStartButton? pressedButton;

    protected override bool IsTutorialComplete
    {
        get => Progress.IsPlutoTutorialComplete;
        set => Progress.IsPlutoTutorialComplete = Progress.IsEarlyWaveCallTutorialComplete = value;
    }

    public void desaturateAllButWaveStartButtons()
    {
        var buttons = TutorialScreen.listWaveStartButtons();
        // Who follows the advice at once doesn't have to press again.
        foreach (var button in buttons) button.Button.Clicked += () => press(button);
        TutorialScreen.desaturateAllBut([.. buttons.Select(button => button.SceneObject)]);
    }

    public override void onTutorialSnippetComplete()
    {
        InputManager.IsEarlyWaveCallEnabled = true;
        base.onTutorialSnippetComplete();
        pressedButton?.Button.click();
    }

    protected override void listen() => EnemyWaveSpawnManager.OnNextWaveVisualisationDisplayed.add(onNextWaveVisualisationDisplayed);

    private void onNextWaveVisualisationDisplayed(int nextWave)
    {
        if (nextWave < showWhenNextWave || !tryClaim()) return;
        EnemyWaveSpawnManager.OnNextWaveVisualisationDisplayed.remove(onNextWaveVisualisationDisplayed);
        startWhenPlayerIsFree(() =>
        {
            pauseAndDisableInputs();
            startSequence();
        });
    }

    private void press(NextWaveStartButton button)
    {
        if (!sequencer.IsPlaying) return;
        pressedButton = button;
        TutorialScreen.onTextClicked();
    }
}
