/*
 * Opens one of two menus for a platform: the build menu while it is empty, the upgrade menu once a
 * tower stands there. showUpgradeMenu closes what is open, shows the tower's range and info box,
 * and then tries the menu itself. currentMenu points to that menu until its hidden callback clears
 * the field. Range and info box are taken away separately, through hideRange, because they can be
 * on show without a menu.
 */
namespace Redoubt;

/// <summary>The menu of a platform: what can be built there, or what its tower offers, with the tower's range and values.</summary>
public sealed partial class TowerPlatformMenuController : UnitMenuController
{
    private const float RangeFadeTime = 0.4f;

    private readonly Action onMenuHiddenAction;
    private readonly Action hideRangeAction;
    private TowerPlatform towerPlatform = null!;
    private TowerMenu? currentMenu;

    public TowerPlatformMenuController() => (onMenuHiddenAction, hideRangeAction) = (onMenuHidden, hideRangeVisualisationInstantly);

    /// <summary>Called each time the platform shows a menu.</summary>
    public Callback<TowerPlatform> OnMenuDisplayedCallback { get; } = new();

    /// <summary>Tutorials switch off the range and the values that come with a tower's menu.</summary>
    public bool DoShowRangeVisualisation { get; set; } = true;

    /// <summary>
    /// An open upgrade menu isn't enough, as it may be open for another platform.
    /// </summary>
    public bool IsTowerMenuDisplayed => InGameUIManager.Instance.TowerUpgradeMenu?.isDisplayedForUnit(towerPlatform) == true;

    public override void showUpgradeMenu(bool doShowMenuInstantly)
    {
        if (!towerPlatform.IsAvailableForSelection) return;
        var menus = InGameUIManager.Instance;
        // Has to come before currentMenu is set: closing a menu can call onMenuHidden, which
        // clears the field.
        menus.closeAllInGameMenusAndDeselectUnits();
        currentMenu = towerPlatform.CurrentTower is null ? menus.TowerBuildMenu : menus.TowerUpgradeMenu;
        if (DoShowRangeVisualisation && towerPlatform.CurrentTower is not null)
        {
            showCurrentTowerInfo(isSalePrice: false);
            // Where upgrades aren't allowed no menu follows, and this listener takes the range
            // away when the menus are closed.
            menus.OnHideAllInGameMenusCallback.add(hideRangeAction);
        }

        if (currentMenu is null || !IsUpgradeAllowed) return;
        var isDisplayed = currentMenu.display(towerPlatform, AvailableMenuActions, doShowMenuInstantly);
        OnMenuDisplayedCallback.invoke(towerPlatform);
        if (isDisplayed)
        {
            currentMenu.OnMenuHiddenCallback.add(onMenuHiddenAction);
            return;
        }

        // No menu came up, so the range shown above and the reference are taken back.
        hideRangeVisualisationInstantly();
        currentMenu = null;
    }

    public override void hideUpgradeMenu(bool hideInstantly)
    {
        if (currentMenu is { } menu)
        {
            // Returning here skips hideRange as well, so a locked menu keeps its range.
            if (menu.IsLockedVisible) return;
            menu.hide(hideInstantly: false);
            base.hideUpgradeMenu(hideInstantly);
        }

        hideRange(hideInstantly ? 0 : RangeFadeTime);
    }

    public void showCurrentTowerInfo(bool isSalePrice)
    {
        if (towerPlatform.CurrentTower is not { } tower) return;
        towerPlatform.TowerRangeVisualisationController?.displayRangeVisualisation(tower);
        tower.showTowerInfoBox(isSalePrice, doShowPrice: false);
    }

    public void hideRangeVisualisationInstantly() => hideRange(fadeTime: 0);

    protected override void onCreated()
    {
        base.onCreated();
        towerPlatform = getComponentInFirstParent<TowerPlatform>()!;
    }

    private void hideRange(float fadeTime)
    {
        var range = towerPlatform.TowerRangeVisualisationController;
        // The range of a build preview on an empty platform is left to TowerMenu, which releases
        // it. A range locked visible keeps the info box open too.
        if (towerPlatform.CurrentTower is not { } tower || range is { IsRangeVisualisationLockedVisible: true }) return;
        range?.hideRangeVisualisation(fadeTime);
        tower.hideTowerInfoBox(hideInstantly: fadeTime == 0);
    }

    private void onMenuHidden()
    {
        // Taken off at each closing, as the same menu may open for another platform next.
        currentMenu?.OnMenuHiddenCallback.remove(onMenuHiddenAction);
        currentMenu = null;
    }
}
