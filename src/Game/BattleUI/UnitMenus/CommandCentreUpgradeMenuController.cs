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
        InGameUIManager.closeAllInGameMenusAndDeselectUnits();
        if (!IsUpgradeAllowed || InGameUIManager.CommandCentreUpgradeMenu is not { } menu) return;
        if (!menu.display(commandCentre, AvailableMenuActions, doShowMenuInstantly)) return;
        currentMenu = menu;
        if (commandCentre.UnitInfo is TowerInfo info)
        {
            info.Cost = 0;
            InGameUIManager.displayCommandCentreInfoBox(info, commandCentre);
        }

        menu.OnMenuHiddenCallback.add(onMenuHiddenAction);
    }

    public override void hideUpgradeMenu(bool hideInstantly)
    {
        if (currentMenu is not { IsLockedVisible: false } menu) return;
        menu.hide(hideInstantly: false);
        base.hideUpgradeMenu(hideInstantly);
    }

    protected override void onCreated()
    {
        base.onCreated();
        commandCentre = getComponentInFirstParent<CommandCentre>()!;
    }

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        if (GlobalManagerRegistry.getManager<UpgradeManager>() is not { CanUpgradeCommandCentre: false }) return;
        foreach (var step in AvailableMenuActions.OfType<UnitUpgrade>().Where(step => step.UpgradeLevel > 1).ToArray())
            removeAvailableUpgrade(step);
    }

    private void onMenuHidden()
    {
        currentMenu?.OnMenuHiddenCallback.remove(onMenuHiddenAction);
        currentMenu = null;
    }
}
