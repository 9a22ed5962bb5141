namespace Redoubt;

/// <summary>Improves what stands there already.</summary>
public class ImmediateUpgradeButton : UpgradeButton
{
    protected override RefusalReason? purchase(IUpgradeable subject, TowerUpgrade step) => Purchase.improve(subject, step);
}
