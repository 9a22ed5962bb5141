/*
 * Opens and closes the command centre's menu together with its info box. showUpgradeMenu closes
 * other menus, shows the box and then tries the menu, so the box can stand alone. currentMenu is
 * set only after the menu has really come up, and the menu's hidden callback clears it again.
 */
namespace Redoubt;

public sealed class CommandCentreUpgradeMenuController : UnitMenuController
{
    private readonly Action onMenuHiddenAction;
    private CommandCentre commandCentre = null!;
    private UnitMenu? currentMenu;

    public CommandCentreUpgradeMenuController() => onMenuHiddenAction = onMenuHidden;

    public override void showUpgradeMenu(bool doShowMenuInstantly)
    {
        if (!commandCentre.IsAvailableForSelection) return;
        var menus = InGameUIManager.Instance;
        menus.closeAllInGameMenusAndDeselectUnits();
        // Also when there is nothing to buy.
        if (commandCentre.UnitInfo is TowerInfo info)
        {
            info.Cost = 0;
            menus.displayCommandCentreInfoBox(info, commandCentre);
        }

        if (!IsUpgradeAllowed || menus.CommandCentreUpgradeMenu is not { } menu) return;
        // When no menu comes up, currentMenu stays null and no listener is added, so there is
        // nothing to undo.
        if (!menu.display(commandCentre, AvailableMenuActions, doShowMenuInstantly)) return;
        currentMenu = menu;
        menu.OnMenuHiddenCallback.add(onMenuHiddenAction);
    }

    public override void hideUpgradeMenu(bool hideInstantly)
    {
        InGameUIManager.Instance.hideCommandCentreInfoBox(hideInstantly);
        currentMenu?.hide(hideInstantly: false);
    }

    protected override void onCreated()
    {
        base.onCreated();
        commandCentre = getComponentInFirstParent<CommandCentre>()!;
    }

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        // Where upgrades of the centre are barred, steps above level 1 are taken out: of levels 1,
        // 2 and 3 only 1 stays. Without an UpgradeManager the list is left as it is.
        if (UpgradeManager.IfPresent is { CanUpgradeCommandCentre: false })
            StartMenuActionTemplates.RemoveAll(step => step.read<UnitUpgrade>() is { UpgradeLevel: > 1 });
    }

    private void onMenuHidden()
    {
        // Pairs with the add in showUpgradeMenu, which adds the listener anew at the next opening.
        currentMenu?.OnMenuHiddenCallback.remove(onMenuHiddenAction);
        currentMenu = null;
    }
}
