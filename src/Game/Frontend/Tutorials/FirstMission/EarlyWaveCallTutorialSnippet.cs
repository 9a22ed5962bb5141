namespace Redoubt;

/// <summary>The last lesson of the first mission: from now on the player may call waves himself.</summary>
public sealed class EarlyWaveCallTutorialSnippet : BattleTutorialSnippet
{
    /// <summary>Seconds that must be left, or there is nothing to gain.</summary>
    private const float TimeToCall = 3;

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
        InputManager.Instance.IsEarlyWaveCallEnabled = true;
        base.onTutorialSnippetComplete();
        pressedButton?.Button.click();
    }

    protected override void listen()
    {
        EnemyWaveSpawnManager.Instance.OnNextWaveVisualisationDisplayed.add(onNextWaveVisualisationDisplayed);
        // Who has won is no beginner any more.
        SceneManager.Instance.OnBattleEndCallback.add(() =>
        {
            if (SceneManager.Instance.IsMissionComplete) learnWithoutLesson();
        });
    }

    private void onNextWaveVisualisationDisplayed(int nextWave)
    {
        if (nextWave < showWhenNextWave) return;
        EnemyWaveSpawnManager.Instance.OnNextWaveVisualisationDisplayed.remove(onNextWaveVisualisationDisplayed);
        startWhenPlayerIsFree(() => EnemyWaveSpawnManager.Instance.ScheduledTimeUntilNextWave > TimeToCall && isQuietAtCommandCentre(), () =>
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
