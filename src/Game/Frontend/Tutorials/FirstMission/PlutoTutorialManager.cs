using Redoubt.Engine;

namespace Redoubt;

/// <summary>
/// Leads a new player through the beginning of the first mission. Its sequence calls the operations here. It comes back with
/// each try at the mission until the player has got as far as calling waves early.
/// </summary>
public sealed class PlutoTutorialManager : SingletonManager
{
    /// <summary>Who doesn't care to move the view isn't asked for ever.</summary>
    private const float Patience = 20;

    /// <summary>Seconds until a picture shows what the line asks for.</summary>
    private const float TimeToReminder = 8;

    private const float ViewTime = 1;

    /// <summary>A platform nearer to the edge of the view, in parts of its size, would be overlooked.</summary>
    private const float ViewMargin = 0.04f;

    [InjectManager] private SceneManager sceneManager = null!;
    [InjectManager] private InGameUIManager uIManager = null!;
    [InjectManager] private CameraManager cameraManager = null!;
    [InjectManager] private CommandCentreManager commandCentreManager = null!;
    [InjectManager] private PlayerUnitManager playerUnitManager = null!;
    [InjectManager] private GlobalTutorialCoordinator globalTutorialCoordinator = null!;
    [InjectManager] private TutorialSnippetManager tutorialSnippetManager = null!;
    [InjectManager] private TutorialScreen tutorialScreen = null!;
    [InjectManager] private EnemyWaveSpawnManager enemyWaveSpawnManager = null!;
    [InjectManager] private EnemyUnitManager enemyUnitManager = null!;
    [InjectManager] private TowerBehaviourAssistant towerBehaviourAssistant = null!;
    [InjectManager] private InputManager inputManager = null!;
    [InjectManager] private CargoShipManager cargoShipManager = null!;

    /// <summary>Lies below, switched off until the tutorial begins.</summary>
    public Sequencer tutorialSequence = null!;

    public TowerPlatformHighlightHelper towerPlatformHighlightHelper = null!;

    /// <summary>Taught later in the mission.</summary>
    public Template[] heavyTowerTemplates = [];

    public SceneObject cameraZoomGraphicalReminder = null!;
    public SceneObject cameraPanGraphicalReminder = null!;

    private CameraPhysicalStateDesc savedCameraState;

    private static CommandCentreWaveStartButton? FirstWaveButton =>
        Scenes.findFirst<CommandCentreWaveStartButton>(includeInactive: true);

    private PlayerOrthographicCameraController View => cameraManager.PlayerOrthographicCameraController!;

    /// <summary>The player starts with a view of his command centre and nothing that he could press.</summary>
    public void blockEverything()
    {
        inputManager.IsEarlyWaveCallEnabled = false;
        towerBehaviourAssistant.CanChangeTargetingMode = tutorialSnippetManager.Progress.IsTowerAiTutorialComplete;
        uIManager.IsWaveStartVisualisationHidden = true;
        FirstWaveButton?.SceneObject.Active = false;
        playerUnitManager.onlyAllowSelectionOfTowerPlatforms();
    }

    public void desaturateAllButCommandCentre() => focusOn(commandCentreManager.CommandCentre!.SceneObject);

    public void resaturateAllAfterAllButCommandCentreDesaturated()
    {
        endFocus();
        PlayerUnitManager.discover(commandCentreManager.CommandCentre!);
    }

    public void enableWaveStartButtons()
    {
        uIManager.IsWaveStartVisualisationHidden = false;
        enemyWaveSpawnManager.displayFirstWaveVisualisations();
    }

    public void desaturateAllButWaveStartButtons() => focusOn([.. tutorialScreen.listWaveStartButtons().Select(button => button.SceneObject)]);

    public void endFocus()
    {
        tutorialScreen.resaturateAllInstantly();
        inputManager.AreInGameButtonsEnabled = true;
        cameraManager.enableCameraControls(true);
    }

    public void showFirstWaveButton() => FirstWaveButton?.SceneObject.Active = true;

    /// <summary>One that is taken already needs no mark.</summary>
    public void highlightTowerPlatform(TowerPlatform platform, Template onlyTower)
    {
        if (platform is not { CurrentTower: null, IsInteractable: true }) return;
        platform.TowerMenuController!.forceOnlySelectableUpgradeOptions(onlyTower);
        towerPlatformHighlightHelper.highlightTowerPlatform(platform);
        var place = cameraManager.MainCamera.worldToViewport(platform.Position);
        if (MathF.Min(MathF.Min(place.X, 1 - place.X), MathF.Min(place.Y, 1 - place.Y)) < ViewMargin)
            View.tweenCameraPositionUsingUnscaledTime(ViewTime, platform.Position.asVector2());
    }

    public void allowAllButHeavyTowers()
    {
        playerUnitManager.allowSelectionOfAllTowerPlatforms();
        foreach (var platform in playerUnitManager.listAllTowerPlatforms())
            platform.TowerMenuController!.forceAllUpgradeOptionsAvailableExcept(heavyTowerTemplates);
    }

    /// <summary>The task is no longer shown when it has been ordered.</summary>
    public void waitForHighlightedTowersToBeBuilt(Action proceed)
    {
        Action hideTask = tutorialScreen.hideText;
        cargoShipManager.OnDeliveryRequested.add(hideTask);
        startRoutine(towerPlatformHighlightHelper.waitForHighlightedTowersToBeBuilt(() =>
        {
            cargoShipManager.OnDeliveryRequested.remove(hideTask);
            allowAllButHeavyTowers();
            proceed();
        }));
    }

    public void waitUntilPrimaryEnemySpawned(Action proceed)
    {
        enemyUnitManager.OnPrimaryEnemySpawnedCallback.add(onSpawned);

        void onSpawned()
        {
            enemyUnitManager.OnPrimaryEnemySpawnedCallback.remove(onSpawned);
            proceed();
        }
    }

    public void saveCameraPhysicalState() => savedCameraState = new(View.Position2D, View.OrthographicSize);

    public void restoreCameraPhysicalState() => View.tweenCameraPhysicalStateUsingUnscaledTime(savedCameraState, ViewTime);

    public void waitForCameraZoom(Action proceed)
    {
        var isDone = false;
        View.registerOneTimeOnZoomCallback(() => isDone = true);
        startRoutine(waitWithReminder(() => isDone, cameraZoomGraphicalReminder, proceed));
    }

    /// <summary>Until the player has let go again.</summary>
    public void waitForCameraPan(Action proceed)
    {
        var isDone = false;
        inputManager.OnSingleFingerDragEnd.add(onDragEnd);
        startRoutine(waitWithReminder(() => isDone, cameraPanGraphicalReminder, proceed));

        void onDragEnd()
        {
            inputManager.OnSingleFingerDragEnd.remove(onDragEnd);
            isDone = true;
        }
    }

    /// <summary>Also when the next lesson is due: what is still open then is dropped.</summary>
    public void onPlutoTutorialCompleted()
    {
        if (!SceneObject.Active) return;
        towerPlatformHighlightHelper.stopHighlightingAllTowerPlatforms();
        allowAllButHeavyTowers();
        tutorialScreen.hideText();
        SceneObject.Active = false;
        globalTutorialCoordinator.IsTutorialPlaying = false;
    }

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        if (tutorialSnippetManager.Progress.IsPlutoTutorialComplete)
        {
            SceneObject.Active = false;
            return;
        }

        globalTutorialCoordinator.IsTutorialPlaying = true;
        sceneManager.OnBattleEndCallback.add(stop);
        tutorialSequence.SceneObject.Active = true;
    }

    private void stop()
    {
        if (!SceneObject.Active) return;
        endFocus();
        SceneObject.Active = false;
    }

    /// <summary>The battle has not begun, or goes on.</summary>
    private void focusOn(params ReadOnlySpan<SceneObject> parts)
    {
        uIManager.closeAllInGameMenusAndDeselectUnits(closeInstantly: true);
        inputManager.AreInGameButtonsEnabled = false;
        cameraManager.enableCameraControls(false);
        tutorialScreen.desaturateAllBut(parts);
    }

    private static IEnumerator<Wait?> waitWithReminder(Func<bool> isDone, SceneObject reminder, Action proceed)
    {
        for (var waited = 0f; !isDone() && waited < Patience; waited += Time.DeltaTime)
        {
            if (waited > TimeToReminder) reminder.Active = true;
            yield return null;
        }

        reminder.Active = false;
        proceed();
    }
}
