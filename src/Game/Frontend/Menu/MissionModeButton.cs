using Redoubt.Engine;

namespace Redoubt;

/// <summary>One of the modes in which the selected mission can be played.</summary>
public sealed class MissionModeButton : StatefulButton
{
    private const float LockedAlpha = 0.35f;

    public MainMenuManager mainMenuManager = null!;
    public MissionMode missionMode;
    public CanvasGroup canvasGroup = null!;

    /// <summary>Points at the chosen mode.</summary>
    public Image chevronImage = null!;

    public Colour chevronsActiveColour;
    public Colour chevronsInActiveColour;

    /// <summary>Survival opens with the mission's first victory.</summary>
    public void refreshUnlockStatus(MissionData mission)
    {
        if (missionMode != MissionMode.Survival) return;
        Button.Interactable = mission.isMissionCompleteInCampaignMode();
        canvasGroup.Alpha = Button.Interactable ? 1 : LockedAlpha;
    }

    public override void setActive(bool isActive)
    {
        base.setActive(isActive);
        chevronImage.Colour = isActive ? chevronsActiveColour : chevronsInActiveColour;
    }

    protected override void onClick()
    {
        playToggleAudio();
        mainMenuManager.onMissionModeButtonClicked(missionMode);
    }

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        mainMenuManager.OnSelectedMissionChanged.add(refreshUnlockStatus);
        // A mission that has just opened was chosen before.
        if (mainMenuManager.SelectedMissionData is { } mission) refreshUnlockStatus(mission);
    }
}
