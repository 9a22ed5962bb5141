namespace Redoubt;

/// <summary>Orders a tower for an empty platform.</summary>
public sealed class BuildTowerButton : UpgradeButton
{
    protected override RefusalReason? purchase(IUpgradeable subject, TowerUpgrade step) => Purchase.build(subject, step);
}
