/*
 * A click on an inactive tab clears the marks of the tabs through a shared callback, marks this
 * one and lets the subclass open its screen; a click on the active tab does nothing.
 */
namespace Redoubt;

/// <summary>A tab of the main menu.</summary>
public abstract class MainMenuButton : StatefulButton
{
    public MainMenuManager mainMenuManager = null!;

    protected sealed override void onClick()
    {
        if (IsActive) return;
        onValidButtonClick();
        // Must come before setActive(true): this tab listens too and would lose its own mark.
        mainMenuManager.OnSubMenuChangeAboutToChangeCallback.invoke();
        setActive(true);
        displaySubMenu();
    }

    /// <summary>Opens the tab's screen.</summary>
    protected abstract void displaySubMenu();

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        mainMenuManager.OnSubMenuChangeAboutToChangeCallback.add(() => setActive(false));
    }
}
