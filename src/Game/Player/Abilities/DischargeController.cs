/*
 * Lets a charge sink evenly to 0 from a given fraction, replacing a change that it still runs.
 */
namespace Redoubt;

public sealed class DischargeController(EnhancedBehaviour owner, float chargeTime, float updatePeriod)
    : ChargeController(owner, chargeTime, updatePeriod, targetChargeFraction: 0)
{
    /// <summary>Begins anew from the fraction.</summary>
    public void startDischarging(float initialFractionCharged) => startChargeChangeSequence(initialFractionCharged);
}
