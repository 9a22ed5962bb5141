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
        InGameUIManager.Instance.closeAllInGameMenusAndDeselectUnits();
        // Also when there is nothing to buy.
        if (commandCentre.UnitInfo is TowerInfo info)
        {
            info.Cost = 0;
            InGameUIManager.Instance.displayCommandCentreInfoBox(info, commandCentre);
        }

        if (!IsUpgradeAllowed || InGameUIManager.Instance.CommandCentreUpgradeMenu is not { } menu) return;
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

    private void onMenuHidden()
    {
        currentMenu?.OnMenuHiddenCallback.remove(onMenuHiddenAction);
        currentMenu = null;
    }
}
