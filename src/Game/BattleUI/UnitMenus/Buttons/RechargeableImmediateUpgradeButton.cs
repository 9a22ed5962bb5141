using Redoubt.Engine;

namespace Redoubt;

/// <summary>For steps that the unit must be charged for, such as raising a wall. It shows the charge.</summary>
public sealed class RechargeableImmediateUpgradeButton : ImmediateUpgradeButton
{
    /// <summary>Fills from below.</summary>
    public Image chargeImage = null!;

    private readonly Action<float> onChargeFractionChangeAction;
    private IRechargeableUpgradeable? currentRechargeableUpgradeable;

    public RechargeableImmediateUpgradeButton() => onChargeFractionChangeAction = fraction => chargeImage.FillAmount = fraction;

    public override void setSubject(ISubjectOfMenuAction? subject)
    {
        base.setSubject(subject);
        var next = subject as IRechargeableUpgradeable;
        if (next == currentRechargeableUpgradeable) return;
        currentRechargeableUpgradeable?.deregisterOnChargeFractionChangeCallback(onChargeFractionChangeAction);
        currentRechargeableUpgradeable = next;
        if (next is null) return;
        next.registerOnChargeFractionChangeCallback(onChargeFractionChangeAction);
        onChargeFractionChangeAction(next.FractionCharged);
    }

    public override void onRelease()
    {
        base.onRelease();
        setSubject(null);
    }

    protected override RefusalReason? purchase(IUpgradeable subject, TowerUpgrade step) =>
        currentRechargeableUpgradeable is { FractionCharged: >= 1 } ? base.purchase(subject, step) : RefusalReason.NotCharged;
}
