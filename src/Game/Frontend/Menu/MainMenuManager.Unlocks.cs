using Redoubt.Engine;

namespace Redoubt;

/// <summary>Which missions are open, and which one has just opened.</summary>
public sealed partial class MainMenuManager
{
    /// <summary>Shows the player the mission that has opened since his last visit.</summary>
    public TemplateInstance<EffectBundle> missionTextUnlockedEffectBundle = new();

    private MainMenuData mainMenuDataCached = null!;

    public int TotalNumberOfLevels => levelSelectionButtons.Count;

    /// <summary>For changed records.</summary>
    public void refreshLevelUnlockedStatus()
    {
        if (currentLevelSelectionButton is not null)
        {
            SelectedMissionData = SceneManager.getMissionData(SelectedMissionNumber);
            showMode();
            foreach (var button in missionModeButtons) button.refreshUnlockStatus(SelectedMissionData);
        }

        highlightNewUnlockedMissionAndDefaultPlayMode();
    }

    /// <summary>The newest one. It is chosen, in the mode that the player chose for the mission before it.</summary>
    private void highlightNewUnlockedMissionAndDefaultPlayMode()
    {
        foreach (var button in levelSelectionButtons) button.refreshUnlockStatus();
        var newest = levelSelectionButtons.FindLastIndex(button =>
            button.touchable.IsInteractable && button.LevelMainMenuDesc.MissionNumber > mainMenuDataCached.MaxUnlockedMissionId);
        if (newest < 0) return;
        var opened = levelSelectionButtons[newest];
        mainMenuDataCached.MaxUnlockedMissionId = opened.LevelMainMenuDesc.MissionNumber;
        if (newest > 0)
        {
            takeOverMode(levelSelectionButtons[newest - 1].LevelMainMenuDesc.MissionNumber, opened.LevelMainMenuDesc.MissionNumber);
            onLevelMenuItemSelected(opened);
        }

        if (missionTextUnlockedEffectBundle.Template is null) return;
        missionTextUnlockedEffectBundle.Instance ??=
            ResourceManager.Instance.loadInstance(missionTextUnlockedEffectBundle.Template, Transform).getComponent<EffectBundle>();
        missionTextUnlockedEffectBundle.Instance!.apply(opened.SceneObject, automaticallyReleaseOnCompletion: false);
    }

    /// <summary>For another try. Whoever is still being led to his first mission chooses it himself.</summary>
    private void selectLastPlayedMission()
    {
        var isLed = PersistenceManager.load<TutorialProgressionData>() is not { IsMainMenuTutorialComplete: true };
        if ((mainMenuDataCached.MaxUnlockedMissionId > 1 || !isLed)
            && levelSelectionButtons.Find(button => button.LevelMainMenuDesc == SceneLoader.Instance.LastLevel) is { } played) onLevelMenuItemSelected(played);
    }

    private static void takeOverMode(int from, int to)
    {
        var record = SceneManager.getMissionData(to);
        var mode = SceneManager.getMissionData(from).SelectedMissionMode;
        // Survival opens only with the mission's own first victory.
        record.SelectedMissionMode = mode == MissionMode.Survival && !record.isMissionCompleteInCampaignMode() ? MissionMode.Medium : mode;
        PersistenceManager.save(to, record);
    }

    private void onSerialisedDataDeleted() => mainMenuDataCached = new();
}
