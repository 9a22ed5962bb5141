namespace Redoubt;

/// <summary>When the credits first allow a better tower. Who improves one by himself needs no lesson.</summary>
public sealed class OnTowerCanBeUpgradedTutorialSnippet : TowerMenuTutorialSnippet
{
    private const int EarliestWaveShown = 2;

    protected override bool IsTutorialComplete
    {
        get => Progress.IsTowerUpgradeTutorialComplete;
        set => Progress.IsTowerUpgradeTutorialComplete = value;
    }

    private static PlayerUnitManager PlayerUnits => GlobalManagerRegistry.getManager<PlayerUnitManager>()!;

    private static ScoreManager Score => GlobalManagerRegistry.getManager<ScoreManager>()!;

    protected override void listen()
    {
        PlayerUnits.OnTowerUpgradeRequestedCallback += onTowerUnitUpgradeRequested;
        Score.registerOnCreditsChangeCallbacks(onTotalCreditsChanged);
    }

    private void onTotalCreditsChanged(int credits)
    {
        if (GlobalTutorialCoordinator is { IsTutorialPlaying: true } or { HasJustTaught: true } || InGameUIManager.IsUnitMenuOpen
            || GlobalManagerRegistry.getManager<EnemyWaveSpawnManager>() is not { CurrentWaveNumber: >= EarliestWaveShown }
            || PlayerUnits.findFirstTowerUnitThatCanBeUpgradedForCredits(credits)?.OwningTowerPlatform is not { } platform
            || !tryClaim()) return;
        Score.deregisterOnCreditsChangeCallbacks(onTotalCreditsChanged);
        explain<TowerUpgrade>(platform);
    }

    private void onTowerUnitUpgradeRequested(TowerUnit tower)
    {
        PlayerUnits.OnTowerUpgradeRequestedCallback -= onTowerUnitUpgradeRequested;
        Score.deregisterOnCreditsChangeCallbacks(onTotalCreditsChanged);
        if (sequencer.IsPlaying) TutorialScreen.onTextClicked();
        // The price alone has begun the lesson, when enough is left for another tower.
        else if (IsExplaining) onTutorialSnippetComplete();
        else if (SceneObject.Active) learnWithoutLesson();
    }
}
