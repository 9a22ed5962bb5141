/*
 * Runs the mission menu from its first fade-in until a scene load. Choosing a mission saves the
 * record of the previous one, swaps the marked button and, once old information has faded, lets
 * showMission load the new record, text and view. SelectedMissionData is null between those steps,
 * which makes mode clicks do nothing. The briefing button turns the information on for this and
 * later missions and uncovers the start button. Both ways out go through leave, whose isLeaving
 * flag also stops further selections.
 */
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Where the player comes between battles: he chooses a mission, reads its briefing and starts it.</summary>
public sealed partial class MainMenuManager : SingletonManager
{
    /// <summary>For a new player, so that his first visit to the research tree isn't in vain.</summary>
    public const int FirstTechPoints = 5;

    private const float MenuFadeTime = 0.5f;
    private const float InformationFadeTime = 0.2f;

    /// <summary>The new world is nearly there.</summary>
    private const float InformationDelay = 1;

    private const float BriefingDelay = 1.2f;

    /// <summary>The start appears where the briefing was pressed; a double click doesn't mean both.</summary>
    private const float TimeToSeeStart = 0.6f;

    /// <summary>All of the menu.</summary>
    public CanvasGroup menuUiCanvasGroup = null!;

    /// <summary>What is told about the selected mission.</summary>
    public CanvasGroup planetInformationGroup = null!;

    public MainMenuMissionBriefingTextController mainMenuMissionBriefingTextController = null!;
    public Touchable briefingButton = null!;
    public SceneObject startLevelButton = null!;
    public Audio uiToggleSfx = new();
    public Audio uiSuccessfulSfx = new();

    private readonly List<LevelSelectionButton> levelSelectionButtons = [];
    private LevelSelectionButton? currentLevelSelectionButton;
    private bool inBriefingMode;
    /// <summary>
    /// Negative infinity makes the waiting time infinite as long as no briefing was opened, so the
    /// delay test in onStartButtonClicked then holds nothing back.
    /// </summary>
    private double briefingOpenedAt = double.NegativeInfinity;
    private bool isLeaving;

    public Callback<MissionData> OnSelectedMissionChanged { get; } = new();

    public LevelDesc? SelectedLevel => currentLevelSelectionButton?.LevelMainMenuDesc;

    public int SelectedMissionNumber => SelectedLevel!.MissionNumber;

    /// <summary>Saved when the player starts the mission or chooses another one.</summary>
    public MissionData? SelectedMissionData { get; private set; }

    public void onLevelMenuItemSelected(LevelSelectionButton selected)
    {
        if (selected == currentLevelSelectionButton || isLeaving) return;
        // Must precede the change of currentLevelSelectionButton: the save takes its mission
        // number from that button, so the old record would otherwise land under the new mission's
        // number.
        saveSelectedMission();
        currentLevelSelectionButton?.setActive(false);
        currentLevelSelectionButton = selected;
        selected.setActive(true);
        // Visible information has to vanish before its text and world are exchanged. While it is
        // still hidden, as before the first briefing, the mission is shown at once.
        if (planetInformationGroup.Alpha > 0) fade(planetInformationGroup, InformationFadeTime, 0, onComplete: () => showMission(selected));
        else showMission(selected);
        briefingButton.IsInteractable = true;
    }

    public void onBriefingButtonClicked()
    {
        uiToggleSfx.playRandom(SceneObject);
        inBriefingMode = true;
        // Real time, so the pause before a start is accepted doesn't depend on the time scale.
        briefingOpenedAt = Time.Real;
        briefingButton.SceneObject.Active = false;
        startLevelButton.Active = true;
        fade(planetInformationGroup, InformationFadeTime, 1);
    }

    public void onStartButtonClicked()
    {
        // With the briefing opened at 10.0 s, a click at 10.4 s is ignored and one at 10.7 s
        // starts the level.
        if (SelectedLevel is not { } level || isLeaving || Time.Real - briefingOpenedAt < TimeToSeeStart) return;
        uiSuccessfulSfx.playRandom(SceneObject);
        // Saves the chosen mode before the load begins, and clears the record so that later mode
        // clicks change nothing.
        saveSelectedMission();
        startLevel(level);
    }

    public void startLevel(LevelDesc level) => leave(() => SceneLoader.Instance.loadLevelASync(level));

    /// <summary>Back to the first screen.</summary>
    public void loadStartLevel() => leave(static () => Scenes.load(SceneLoader.START_MENU_SCENE));

    public void disableAllMenuInputControls() => menuUiCanvasGroup.Interactable = false;

    protected override void onRegistered()
    {
        base.onRegistered();
        AnalyticsController.onLevelStart();
        planetInformationGroup.Alpha = menuUiCanvasGroup.Alpha = 0;
        SceneObject.getComponentsInChildren(missionModeButtons, includeInactive: true);
        // The order of this list matters: the unlock code takes the last match as the newest
        // mission and the entry before it as its predecessor.
        levelSelectionCanvasGroup.SceneObject.getComponentsInChildren(levelSelectionButtons, includeInactive: true);
        planetCamerasParent.getComponentsInChildren(views, includeInactive: true);
        mainMenuDataCached = PersistenceManager.load<MainMenuData>() ?? new();
        PersistenceManager.OnSerialisedDataDeletedCallback.add(onSerialisedDataDeleted);
    }

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        // Needs the views collected in onRegistered; with an empty list no camera would be placed.
        positionAllPlanetVirtualCameras();
        switchToVirtualCamera(defaultVirtualCamera);
        briefingButton.IsInteractable = false;
        fade(menuUiCanvasGroup, MenuFadeTime, 1, delay: MenuFadeTime);
        DeviceManager.IfPresent?.startGameMode();
        currentSubCanvasGroup = levelSelectionCanvasGroup;
        // Only a missing record counts as a new player; someone who has spent everything down to 0
        // still has a record and gets nothing.
        if (PersistenceManager.load<TechPoints>() is null) TechPointsManager.Instance.Points = FirstTechPoints;
        // Goes before the last played mission, so that a newly opened one wins; the fallback runs
        // only if nothing was selected here.
        highlightNewUnlockedMissionAndDefaultPlayMode();
        if (SelectedLevel is null) selectLastPlayedMission();
    }

    protected override void onFrame()
    {
        if (fittedScreen != Screen.Size) positionAllPlanetVirtualCameras();
    }

    protected override void onDestroyed()
    {
        base.onDestroyed();
        PersistenceManager.OnSerialisedDataDeletedCallback.remove(onSerialisedDataDeleted);
        // MaxUnlockedMissionId reaches the storage here. If the data was deleted meanwhile, the
        // cache is already a fresh object, so the old progress isn't written back.
        PersistenceManager.save(mainMenuDataCached);
    }

    private void showMission(LevelSelectionButton selected)
    {
        // The player may have changed his mind since.
        if (selected != currentLevelSelectionButton) return;
        var mission = selected.LevelMainMenuDesc;
        show(selected.LevelMenuVisualisation);
        mainMenuMissionBriefingTextController.setText(
            mission.MissionName, InformationDelay, mission.MainMenuDescription, BriefingDelay, InformationFadeTime);
        // Once the briefing button has been pressed, each newly shown mission brings its
        // information back after 1 s, without another press.
        if (inBriefingMode) fade(planetInformationGroup, InformationFadeTime, 1, delay: InformationDelay);
        SelectedMissionData = SceneManager.getMissionData(mission.MissionNumber);
        showMode();
        // Comes after the record is set; the mode buttons listen and lock or open Survival by it.
        OnSelectedMissionChanged.invoke(SelectedMissionData);
    }

    private void saveSelectedMission()
    {
        // Null before the first mission, during a change of mission and after a save, so a
        // repeated call writes nothing. A record that isn't null implies a selected button, which
        // SelectedMissionNumber requires.
        if (SelectedMissionData is null) return;
        PersistenceManager.save(SelectedMissionNumber, SelectedMissionData);
        SelectedMissionData = null;
    }

    /// <summary>Only once: whatever the player touches while the menu fades out comes too late.</summary>
    private void leave(Action load)
    {
        if (isLeaving || SceneLoader.Instance.IsLoading) return;
        isLeaving = true;
        disableAllMenuInputControls();
        fade(menuUiCanvasGroup, MenuFadeTime, 0);
        CameraManager.Instance.fadeSceneOut(0, load);
    }
}
