using Redoubt.Engine;

namespace Redoubt;

/// <summary>Runs the charge of all rechargeable buttons, and gives them the seconds that a wave was called early.</summary>
public sealed class RechargeableButtonManager : SingletonManager
{
    private readonly List<RechargeableButton> rechargeableButtons = [];

    /// <summary>Lets a developer try abilities without waiting.</summary>
    public bool InstantChargeForTesting { get; set; }

    public void registerRechargeableButton(RechargeableButton button) => rechargeableButtons.Add(button);

    public void deregisterRechargeableButton(RechargeableButton button) => rechargeableButtons.Remove(button);

    public void onEarlyWaveCall(float secondsEarly)
    {
        if (secondsEarly < 0)
        {
            logError($"Wave time must not be negative [{secondsEarly}]");
            return;
        }

        foreach (var button in rechargeableButtons) button.fastCharge(secondsEarly);
    }

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        ScoreManager.IfPresent?.OnWaveCalledEarlyCallback.add(onEarlyWaveCall);
    }
}
