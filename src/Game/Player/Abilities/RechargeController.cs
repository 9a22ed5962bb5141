/*
 * Charges from a given fraction up to 1, by starting the charge sequence of its base class again.
 */
namespace Redoubt;

public sealed class RechargeController(EnhancedBehaviour owner, float chargeTime, float updatePeriod)
    : ChargeController(owner, chargeTime, updatePeriod, targetChargeFraction: 1)
{
    /// <summary>Begins anew from the fraction.</summary>
    public void startRecharging(float initialFractionCharged) => startChargeChangeSequence(initialFractionCharged);
}
