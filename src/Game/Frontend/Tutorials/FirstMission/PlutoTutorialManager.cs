using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>
/// Leads a new player through the beginning of the first mission. Its sequence calls the operations here. It comes back with
/// each try at the mission until the player has got as far as calling waves early.
/// </summary>
public sealed class PlutoTutorialManager : SingletonManager
{
    /// <summary>Who doesn't care to move the view isn't asked for ever.</summary>
    private const float Patience = 15;

    /// <summary>Seconds until a picture shows what the line asks for.</summary>
    private const float TimeToReminder = 6;

    private const float ViewTime = 1;

    /// <summary>A platform nearer to the edge of the view, in parts of its size, would be overlooked.</summary>
    private const float ViewMargin = 0.04f;

    /// <summary>Lies below, switched off until the tutorial begins.</summary>
    public Sequencer tutorialSequence = null!;

    public TowerPlatformHighlightHelper towerPlatformHighlightHelper = null!;

    /// <summary>Taught later in the mission.</summary>
    public Template[] heavyTowerTemplates = [];

    public SceneObject cameraZoomGraphicalReminder = null!;
    public SceneObject cameraPanGraphicalReminder = null!;

    private CameraPhysicalStateDesc savedCameraState;
    private int priceOfTask;

    private static CommandCentreWaveStartButton? FirstWaveButton =>
        Scenes.findFirst<CommandCentreWaveStartButton>(includeInactive: true);

    private PlayerOrthographicCameraController View => CameraManager.Instance.PlayerOrthographicCameraController!;

    /// <summary>The player starts with a view of his command centre and nothing that he could press.</summary>
    public void blockEverything()
    {
        InputManager.Instance.IsEarlyWaveCallEnabled = false;
        TowerBehaviourAssistant.Instance.CanChangeTargetingMode = TutorialSnippetManager.Instance.Progress.IsTowerAiTutorialComplete;
        InGameUIManager.Instance.IsWaveStartVisualisationHidden = true;
        FirstWaveButton?.SceneObject.Active = false;
        PlayerUnitManager.Instance.onlyAllowSelectionOfTowerPlatforms();
    }

    public void desaturateAllButCommandCentre() => focusOn(CommandCentreManager.Instance.CommandCentre!.SceneObject);

    public void resaturateAllAfterAllButCommandCentreDesaturated()
    {
        endFocus();
        PlayerUnitManager.discover(CommandCentreManager.Instance.CommandCentre!);
    }

    public void enableWaveStartButtons()
    {
        InGameUIManager.Instance.IsWaveStartVisualisationHidden = false;
        EnemyWaveSpawnManager.Instance.displayFirstWaveVisualisations();
    }

    public void desaturateAllButWaveStartButtons() => focusOn([.. TutorialScreen.Instance.listWaveStartButtons().Select(button => button.SceneObject)]);

    public void endFocus()
    {
        TutorialScreen.Instance.resaturateAllInstantly();
        InputManager.Instance.AreInGameButtonsEnabled = true;
        CameraManager.Instance.enableCameraControls(true);
    }

    public void showFirstWaveButton() => FirstWaveButton?.SceneObject.Active = true;

    /// <summary>Or the nearest one that is free; none for who has such a tower already, or one on its way.</summary>
    public void highlightTowerPlatform(TowerPlatform wanted, Template onlyTower)
    {
        var platforms = PlayerUnitManager.Instance.listAllTowerPlatforms();
        var kind = onlyTower.read<TowerUnit>()!.UnitClass;
        if (platforms.Any(place => (place.CurrentTower ?? place.OrderedTower?.read<TowerUnit>())?.UnitClass == kind)) return;
        var platform = platforms.Where(TowerPlatformHighlightHelper.isFree).MinBy(free => Vector3.Distance(free.Position, wanted.Position));
        if (platform is null) return;
        var menu = platform.TowerMenuController!;
        menu.forceOnlySelectableUpgradeOptions(onlyTower);
        priceOfTask = menu.AvailableMenuActions.OfType<UnitUpgrade>().First(step => step.UpgradeTemplate == onlyTower).Cost;
        towerPlatformHighlightHelper.highlightTowerPlatform(platform);
        var place = CameraManager.Instance.MainCamera.worldToViewport(platform.Position);
        if (MathF.Min(MathF.Min(place.X, 1 - place.X), MathF.Min(place.Y, 1 - place.Y)) < ViewMargin)
            View.tweenCameraPositionUsingUnscaledTime(ViewTime, platform.Position.asVector2());
    }

    public void allowAllButHeavyTowers()
    {
        PlayerUnitManager.Instance.allowSelectionOfAllTowerPlatforms();
        foreach (var platform in PlayerUnitManager.Instance.listAllTowerPlatforms())
            platform.TowerMenuController!.forceAllUpgradeOptionsAvailableExcept(heavyTowerTemplates);
    }

    /// <summary>The task is no longer shown when it has been ordered, or when the player has read it and can't pay for it.</summary>
    public void waitForHighlightedTowersToBeBuilt(Action proceed)
    {
        var screen = TutorialScreen.Instance;
        Action hideTask = screen.hideText;
        CargoShipManager.Instance.OnDeliveryRequested.add(hideTask);
        startRoutine(towerPlatformHighlightHelper.waitForHighlightedTowersToBeBuilt(
            isOutOfReach: () => screen.IsLineRead && ScoreManager.Instance.Credits < priceOfTask, () =>
        {
            CargoShipManager.Instance.OnDeliveryRequested.remove(hideTask);
            // The player may have built elsewhere.
            towerPlatformHighlightHelper.stopHighlightingAllTowerPlatforms();
            allowAllButHeavyTowers();
            proceed();
        }));
    }

    public void waitUntilPrimaryEnemySpawned(Action proceed)
    {
        EnemyUnitManager.Instance.OnPrimaryEnemySpawnedCallback.add(onSpawned);

        void onSpawned()
        {
            EnemyUnitManager.Instance.OnPrimaryEnemySpawnedCallback.remove(onSpawned);
            proceed();
        }
    }

    public void saveCameraPhysicalState() => savedCameraState = new(View.Position2D, View.OrthographicSize);

    public void restoreCameraPhysicalState() => View.tweenCameraPhysicalStateUsingUnscaledTime(savedCameraState, ViewTime);

    public void waitForCameraZoom(Action proceed)
    {
        var isDone = false;
        View.OneTimeOnZoomCallback.add(() => isDone = true);
        startRoutine(waitWithReminder(() => isDone, cameraZoomGraphicalReminder, proceed));
    }

    /// <summary>Until the player has let go again.</summary>
    public void waitForCameraPan(Action proceed)
    {
        var isDone = false;
        InputManager.Instance.OnSingleFingerDragEnd.add(onDragEnd);
        startRoutine(waitWithReminder(() => isDone, cameraPanGraphicalReminder, proceed));

        void onDragEnd()
        {
            InputManager.Instance.OnSingleFingerDragEnd.remove(onDragEnd);
            isDone = true;
        }
    }

    /// <summary>Also when the next lesson is due: what is still open then is dropped.</summary>
    public void onPlutoTutorialCompleted()
    {
        if (!SceneObject.Active) return;
        towerPlatformHighlightHelper.stopHighlightingAllTowerPlatforms();
        allowAllButHeavyTowers();
        TutorialScreen.Instance.hideText();
        SceneObject.Active = false;
        GlobalTutorialCoordinator.Instance.IsTutorialPlaying = false;
    }

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        if (TutorialSnippetManager.Instance.Progress.IsPlutoTutorialComplete)
        {
            SceneObject.Active = false;
            return;
        }

        GlobalTutorialCoordinator.Instance.IsTutorialPlaying = true;
        SceneManager.Instance.OnBattleEndCallback.add(stop);
        View.OnFittedToScreenCallback.add(keepMarksInView);
        tutorialSequence.SceneObject.Active = true;
    }

    private void keepMarksInView()
    {
        foreach (var platform in towerPlatformHighlightHelper.HighlightedPlatforms)
        {
            var place = platform.Position.asVector2();
            View.bringIntoView(Rect.between(place - Vector2.One, place + Vector2.One));
        }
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
        InGameUIManager.Instance.closeAllInGameMenusAndDeselectUnits(closeInstantly: true);
        InputManager.Instance.AreInGameButtonsEnabled = false;
        CameraManager.Instance.enableCameraControls(false);
        TutorialScreen.Instance.desaturateAllBut(parts);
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
