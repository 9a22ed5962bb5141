using Redoubt.Engine;

namespace Redoubt;

/// <summary>A tab of the main menu, with the screen that it opens.</summary>
public sealed class MainMenuButton : StatefulButton
{
    public MainMenuManager mainMenuManager = null!;
    public CanvasGroup subMenu = null!;

    public override void setActive(bool isActive)
    {
        base.setActive(isActive);
        // What is open can't be opened.
        Button.Interactable = !isActive;
    }

    protected override void onClick()
    {
        onValidButtonClick();
        mainMenuManager.displaySubMenu(this);
    }
}
