/*
 * Keeps the command centre's info box in step with its menu: a preview fills the box, and hiding
 * the menu hides it too. A menu that is locked visible keeps both.
 */
namespace Redoubt;

/// <summary>For the command centre: a preview shows what the step would bring.</summary>
public sealed class CommandCentreMenu : UnitMenu
{
    public override void hide(bool hideInstantly)
    {
        if (IsLockedVisible) return;
        base.hide(hideInstantly);
        InGameUIManager.Instance.hideCommandCentreInfoBox(hideInstantly);
    }

    public override void previewUpgrade(UnitUpgrade upgradeToPreview, IUpgradeable upgradeableUnit)
    {
        var step = (TowerUpgrade)upgradeToPreview;
        // The display call below takes no price, so the cost travels inside TowerInfo.
        step.TowerInfo!.Cost = step.Cost;
        InGameUIManager.Instance.displayCommandCentreInfoBox(step.TowerInfo, step.UpgradeTemplate?.read<Unit>());
    }
}
