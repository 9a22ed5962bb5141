using Redoubt.Engine;

namespace Redoubt;

/// <summary>Before the first armoured enemy the player builds a tower that stops it, at the best place that is free.</summary>
public sealed class HeavyTowerTutorialSnippet : BattleTutorialSnippet
{
    private const int ShowWhenWaveCalled = 4;

    /// <summary>The player gets what is missing.</summary>
    public const int MinRequiredCredits = 125;

    /// <summary>The most wanted first.</summary>
    public List<TowerPlatform> preferredTowerPlatforms = [];

    public Template[] heavyTowerTemplates = [];
    public TowerPlatformHighlightHelper towerPlatformHighlightHelper = null!;

    /// <summary>About the tower that is built here.</summary>
    public TowerTargetingModeTutorialSnippet towerTargetingModeTutorialSnippet = null!;

    private TowerPlatform subjectTowerPlatformToUpgrade = null!;

    /// <summary>It has no record of its own: it belongs to the first mission's tutorial, and who was here knows upgrades as well.</summary>
    protected override bool IsTutorialComplete
    {
        get => Progress.IsPlutoTutorialComplete;
        set => Progress.IsTowerUpgradeTutorialComplete = value;
    }

    private static PlayerUnitManager PlayerUnits => PlayerUnitManager.Instance;

    public void highlightBestTowerPlatform()
    {
        TutorialScreen.resaturateAllInstantly();
        towerPlatformHighlightHelper.highlightTowerPlatform(subjectTowerPlatformToUpgrade);
        var score = ScoreManager.Instance;
        score.Credits = Math.Max(score.Credits, MinRequiredCredits);
    }

    /// <summary>The battle waits as well.</summary>
    public void waitForHighlightedTowersToBeBuilt(Action proceed)
    {
        InputManager.Instance.AreInGameButtonsEnabled = true;
        // The place may have left the view, when the window has changed.
        CameraManager.Instance.enableCameraControls(true);
        PlayerUnits.onlyAllowSelectionOfTowerPlatforms(subjectTowerPlatformToUpgrade);
        // Its upgrades would cost the credits for the tower, and the battle would wait for ever.
        allowSelectionOfCommandCentre(false);
        startRoutine(towerPlatformHighlightHelper.waitForHighlightedTowersToBeRequested(
            CargoShipManager.Instance, proceed));
    }

    public override void onTutorialSnippetComplete()
    {
        towerTargetingModeTutorialSnippet.startWhenTowerDeployed(subjectTowerPlatformToUpgrade);
        allowEverything();
        base.onTutorialSnippetComplete();
    }

    protected override void listen() => EnemyWaveSpawnManager.Instance.OnWaveNumberChangeCallback.add(onWaveStart);

    private void onWaveStart(int waveNumber)
    {
        if (waveNumber < ShowWhenWaveCalled) return;
        EnemyWaveSpawnManager.Instance.OnWaveNumberChangeCallback.remove(onWaveStart);
        PlutoTutorialManager.IfPresent?.onPlutoTutorialCompleted();
        // The lesson may have to wait; the player need not.
        allowEverything();
        towerTargetingModeTutorialSnippet.enableChangeTowerTargetingMode();
        startWhenPlayerIsFree(() => findPlace() is not null, () => startLesson(findPlace()!));
    }

    /// <summary>None while all are taken: who has built on every place needs no lesson in building.</summary>
    private TowerPlatform? findPlace() => preferredTowerPlatforms.Concat(PlayerUnits.listAllTowerPlatforms())
        .FirstOrDefault(platform => platform is { CurrentTower: null, IsInteractable: true } && isQuietAt(platform.Position));

    private void startLesson(TowerPlatform place)
    {
        subjectTowerPlatformToUpgrade = place;
        pauseAndDisableInputs();
        moveCameraTo(place.Position, () =>
        {
            // A tower may have been ordered there in this very moment, and then nobody could follow the advice.
            if (!place.IsInteractable)
            {
                onTutorialSnippetComplete();
                return;
            }

            place.TowerMenuController!.forceOnlySelectableUpgradeOptions(heavyTowerTemplates);
            TutorialScreen.desaturateAllBut(place.SceneObject);
            startSequence();
        });
    }

    private static void allowEverything()
    {
        foreach (var platform in PlayerUnits.listAllTowerPlatforms()) platform.TowerMenuController!.allowAllUpgradesToBeSelected();
        PlayerUnits.allowSelectionOfAllTowerPlatforms();
        allowSelectionOfCommandCentre(true);
    }

    private static void allowSelectionOfCommandCentre(bool isAllowed) =>
        CommandCentreManager.IfPresent?.CommandCentre?.SceneObject
            .getComponentInChildren<UnitSelector>(includeInactive: true)?.SceneObject.Active = isAllowed;
}
