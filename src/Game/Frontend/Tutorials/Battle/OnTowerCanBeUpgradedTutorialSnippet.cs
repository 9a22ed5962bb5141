/*
 * Waits until wave 2 or later, when the player is free and a tower at a quiet place can be
 * upgraded for his credits, then explains the upgrade entry in its menu. An upgrade he requests
 * himself cuts this short.
 */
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

    private static PlayerUnitManager PlayerUnits => PlayerUnitManager.Instance;

    private static ScoreManager Score => ScoreManager.Instance;

    protected override void listen()
    {
        PlayerUnits.OnTowerUpgradeRequestedCallback.add(onTowerUnitUpgradeRequested);
        startWhenPlayerIsFree(() => findTower() is not null, () => explain<TowerUpgrade>(findTower()!.OwningTowerPlatform!));
    }

    /// <summary>It can't fight while it is being rebuilt.</summary>
    private TowerUnit? findTower() => EnemyWaveSpawnManager.Instance.CurrentWaveNumber < EarliestWaveShown ? null
        : PlayerUnits.findFirstTowerUnitThatCanBeUpgradedForCredits(Score.Credits, tower => isQuietAt(tower.Position));

    private void onTowerUnitUpgradeRequested(TowerUnit tower)
    {
        PlayerUnits.OnTowerUpgradeRequestedCallback.remove(onTowerUnitUpgradeRequested);
        // A playing sequence takes the request as a tap on its text. While the camera is still on
        // its way there is none, so the lesson is completed here, which clears the platform and
        // keeps the arrival from starting it.
        if (sequencer.IsPlaying) TutorialScreen.onTextClicked();
        else if (IsExplaining) onTutorialSnippetComplete();
        else if (SceneObject.Active) learnWithoutLesson();
    }
}
