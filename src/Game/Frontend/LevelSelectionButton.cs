using Redoubt.Engine;

namespace Redoubt;

/// <summary>A mission in the list, with what the menu shows of it while it is chosen.</summary>
public sealed class LevelSelectionButton : StatefulButton
{
    public MainMenuManager mainMenuManager = null!;
    public LevelDesc levelMainMenuDesc = null!;
    public SceneObject levelMenuVisualisation = null!;
    public bool isUnlocked;

    public override void setActive(bool isActive)
    {
        base.setActive(isActive);
        levelMenuVisualisation.Active = isActive;
        // What is chosen can't be chosen.
        Button.Interactable = isUnlocked && !isActive;
    }

    protected override void onClick()
    {
        onValidButtonClick();
        mainMenuManager.onLevelMenuItemSelected(this);
    }
}
