/*
 * Follows the charge of the unit whose menu is open and lets the step be bought only when that
 * charge is full. setSubject moves one listener from the old unit to the new one; from then on the
 * unit's callback keeps the image and the text current. The click itself is handled by the base
 * classes, which ask purchase here before anything is paid.
 */
using Redoubt.Engine;

namespace Redoubt;

/// <summary>For steps that the unit must be charged for, such as raising a wall. It shows the charge.</summary>
public sealed class RechargeableImmediateUpgradeButton : ImmediateUpgradeButton
{
    /// <summary>Fills from below.</summary>
    public Image chargeImage = null!;

    public TextLabel? chargeText;

    private readonly Action<float> onChargeFractionChangeAction;
    private IRechargeableUpgradeable? currentRechargeableUpgradeable;

    public RechargeableImmediateUpgradeButton() => onChargeFractionChangeAction = showCharge;

    public override void setSubject(ISubjectOfMenuAction? subject)
    {
        base.setSubject(subject);
        var next = subject as IRechargeableUpgradeable;
        if (next == currentRechargeableUpgradeable) return;
        currentRechargeableUpgradeable?.OnChargeFractionChangeCallback.remove(onChargeFractionChangeAction);
        currentRechargeableUpgradeable = next;
        if (next is null) return;
        next.OnChargeFractionChangeCallback.add(onChargeFractionChangeAction);
        // The callback reports changes only, so the present fraction is drawn by hand.
        onChargeFractionChangeAction(next.FractionCharged);
    }

    public override void onRelease()
    {
        base.onRelease();
        // Takes the listener off the unit, so that a released button doesn't go on following it.
        setSubject(null);
    }

    private void showCharge(float fraction)
    {
        chargeImage.FillAmount = fraction;
        // The cast cuts off the rest: 0.999 reads 99%, not 100%.
        if (fraction < 1) chargeText?.set($"{(int)(fraction * 100)}%");
        else chargeText?.Text = "READY";
    }

    protected override RefusalReason? purchase(IUpgradeable subject, TowerUpgrade step) =>
        currentRechargeableUpgradeable is { FractionCharged: >= 1 } ? base.purchase(subject, step) : RefusalReason.NotCharged;
}
