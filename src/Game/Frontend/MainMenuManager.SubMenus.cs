using Redoubt.Engine;

namespace Redoubt;

/// <summary>One screen at a time, chosen by the tabs.</summary>
public sealed partial class MainMenuManager
{
    private const float SubMenuFadeTime = 0.5f;

    /// <summary>The first one is open at the start.</summary>
    public readonly List<MainMenuButton> mainMenuButtons = [];

    /// <summary>It appears when the old one has gone.</summary>
    public void displaySubMenu(MainMenuButton tab)
    {
        foreach (var button in mainMenuButtons)
        {
            button.setActive(button == tab);
            var subMenu = button.subMenu;
            if (button == tab)
            {
                subMenu.SceneObject.Active = true;
                fade(subMenu, SubMenuFadeTime, 1, delay: SubMenuFadeTime);
            }
            else if (subMenu.Alpha == 0)
            {
                subMenu.SceneObject.Active = false;
            }
            else
            {
                fade(subMenu, SubMenuFadeTime, 0, onComplete: () => subMenu.SceneObject.Active = false);
            }
        }
    }
}
