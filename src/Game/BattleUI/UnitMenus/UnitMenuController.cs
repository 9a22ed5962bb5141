/*
 * Finds its unit once on creation, then passes that unit and its entries to the one menu that all
 * units share through InGameUIManager.
 */
namespace Redoubt;

/// <summary>Opens and closes the menu around its unit when the unit is selected or let go.</summary>
public partial class UnitMenuController : CompRefEnhancedBehaviour
{
    private IUpgradeable? subjectOfMenuItemAction;

    protected bool IsUpgradeAllowed
    {
        get
        {
            // Without a unit this logs and gives false, so the menu stays shut.
            if (subjectOfMenuItemAction is null) logError("subjectOfMenuItemAction must be specified");
            return subjectOfMenuItemAction is { IsMenuActionAllowed: true };
        }
    }

    public virtual void showUpgradeMenu(bool doShowMenuInstantly)
    {
        if (!IsUpgradeAllowed) return;
        InGameUIManager.Instance.closeAllInGameMenusAndDeselectUnits(doShowMenuInstantly);
        // Reading AvailableMenuActions here makes the entries on first opening.
        InGameUIManager.Instance.UpgradeMenu?.display(subjectOfMenuItemAction!, AvailableMenuActions, doShowMenuInstantly);
    }

    /// <summary>
    /// hideFor ignores a unit whose menu isn't the one shown, so another unit's menu stays open.
    /// </summary>
    public virtual void hideUpgradeMenu(bool hideInstantly) =>
        InGameUIManager.Instance.UpgradeMenu?.hideFor(subjectOfMenuItemAction, hideInstantly);

    protected override void onCreated()
    {
        base.onCreated();
        subjectOfMenuItemAction = getComponent<IUpgradeable>() ?? getComponentInFirstParent<IUpgradeable>();
    }
}
