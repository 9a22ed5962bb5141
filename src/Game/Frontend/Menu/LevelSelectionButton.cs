using Redoubt.Engine;

namespace Redoubt;

/// <summary>A mission in the list.</summary>
public sealed class LevelSelectionButton : StatefulButton
{
    public MainMenuManager mainMenuManager = null!;

    /// <summary>Takes the light from everything on the button while it is locked.</summary>
    public Touchable touchable = null!;

    public SceneObject lockedMark = null!;
    public SceneObject completedMark = null!;

    public LevelDesc LevelMainMenuDesc { get; set; } = null!;

    /// <summary>None for a mission without a world of its own.</summary>
    public LevelMenuVisualisation? LevelMenuVisualisation { get; set; }

    public void refreshUnlockStatus()
    {
        touchable.IsInteractable = SceneManager.isMissionUnlocked(LevelMainMenuDesc.MissionNumber);
        lockedMark.Active = !touchable.IsInteractable;
        completedMark.Active = SceneManager.isMissionCompleteInCampaignMode(LevelMainMenuDesc.MissionNumber);
    }

    protected override void onClick()
    {
        onValidButtonClick();
        mainMenuManager.onLevelMenuItemSelected(this);
    }

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        refreshUnlockStatus();
    }
}
