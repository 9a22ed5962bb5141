/*
 * Builds the four unit menus once, when the manager is first activated, and closes them together.
 * Each menu is made from its template under the foreground object and wired so that opening it
 * clears the wave signs and the ability panel out of the way. Until then, or without a template or
 * parent, its property is null, so callers must allow for that. Closing also drops the selection
 * and then tells those who wait for it.
 */
using Redoubt.Engine;

namespace Redoubt;

/// <summary>The unit menus, which all units share, and what is told beside them.</summary>
public sealed partial class InGameUIManager
{
    public Template? towerBuildMenuTemplate;
    public Template? towerUpgradeMenuTemplate;
    public Template? commandCentreUpgradeMenuTemplate;

    /// <summary>For all other units.</summary>
    public Template? upgradeMenuTemplate;

    public TowerMenu? TowerBuildMenu { get; private set; }

    public TowerMenu? TowerUpgradeMenu { get; private set; }

    public CommandCentreMenu? CommandCentreUpgradeMenu { get; private set; }

    public UnitMenu? UpgradeMenu { get; private set; }

    /// <summary>The player has asked for something that a menu can't do now.</summary>
    public Callback<RefusalReason> OnMenuActionRefusedCallback { get; } = new();

    /// <summary>Called the next time all menus close, and then no more.</summary>
    public Callback OnHideAllInGameMenusCallback { get; } = new();

    /// <summary>Also what a tap on empty ground does.</summary>
    public void closeAllInGameMenusAndDeselectUnits() => closeAllInGameMenusAndDeselectUnits(closeInstantly: false);

    public void closeAllInGameMenusAndDeselectUnits(bool closeInstantly)
    {
        TowerBuildMenu?.hide(closeInstantly);
        TowerUpgradeMenu?.hide(closeInstantly);
        CommandCentreUpgradeMenu?.hide(closeInstantly);
        // The selection goes at once, even when closeInstantly is false and the menus may take
        // their time.
        InputManager.IfPresent?.forceDeselectAllInstantly();
        UpgradeMenu?.hide(closeInstantly);
        // Follows the hide calls, not their end: a menu may still be closing when the listeners
        // run.
        OnHideAllInGameMenusCallback.invokeOnce();
    }

    private void createMenus()
    {
        TowerBuildMenu = createMenu<TowerMenu>(towerBuildMenuTemplate);
        TowerUpgradeMenu = createMenu<TowerMenu>(towerUpgradeMenuTemplate);
        UpgradeMenu = createMenu<UnitMenu>(upgradeMenuTemplate);
        CommandCentreUpgradeMenu = createMenu<CommandCentreMenu>(commandCentreUpgradeMenuTemplate);
    }

    private T? createMenu<T>(Template? template) where T : UnitMenu
    {
        if (template is null || ForegroundUIParentObject is not { } parent) return null;
        var instance = ResourceManager.Instance.loadInstance(template, parent.Transform);
        instance.Transform.LocalScale = new(1);
        // Inactive until displayed, or IsUnitMenuOpen would be true from the start.
        instance.Active = false;
        // The template must carry a T, since the next line uses it unchecked.
        var menu = instance.getComponent<T>()!;
        // These managers are looked up when the menu opens or hides, so they may appear after it
        // was made.
        menu.OnMenuDisplayedCallback.add(() => EnemyWaveSpawnManager.IfPresent?.hideNextWaveVisualisations());
        menu.OnMenuDisplayedCallback.add(() => SpecialAbilityManager.IfPresent?.minimiseSpecialAbilityPanel());
        menu.OnMenuHiddenCallback.add(() => EnemyWaveSpawnManager.IfPresent?.unHideNextWaveVisualisations());
        // The camera controller, however, is looked up just once, here: it must exist by now for
        // the menu to follow later fits.
        if (CameraManager.IfPresent?.PlayerOrthographicCameraController is { } view)
            view.OnFittedToScreenCallback.add(() => menu.fitToScreen(view));
        return menu;
    }
}
