/*
 * Spends one of a flight's limited uses to shield the supported units that have no shield. It
 * needs no picking, so a click acts at once. refresh runs every frame and when a unit enters or
 * leaves the range, and works out all that is shown from the uses left and the units' remaining
 * fractions.
 */
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Shields all units that the drone supports, and shows how long that lasts. It is there while it is of use.</summary>
public sealed class AirDroneShieldButton : BaseButton, IAirDroneCommandButton
{
    public AirDroneButton airDroneButton = null!;

    /// <summary>Emptied while the units below the drone are shielded.</summary>
    public Image remainingTimeVisualisationImage = null!;

    private AirDroneManager airDroneManager = null!;
    private int maxNumberOfShieldsToUse = 1;
    private int currentNumberOfAvailableShields;

    public bool IsActiveByDefault => false;

    public bool RequiresSelection => false;

    public void endCommandMode() { }

    public void onAirDroneAbilityEnd()
    {
        currentNumberOfAvailableShields = maxNumberOfShieldsToUse;
        activate(false);
    }

    protected override void onCreated()
    {
        base.onCreated();
        airDroneManager = AirDroneManager.Instance;
        airDroneManager.OnUnitEntersSupportRangeCallback.add(_ => refresh());
        airDroneManager.OnUnitExitsSupportRangeCallback.add(_ => refresh());
        var research = PurchasedUpgradeManager.Instance;
        // At least one use, even if research yields zero.
        maxNumberOfShieldsToUse = Math.Max(1, research.getAbilityExecutionsPerChargeMultiplier(AbilityClass.AirDroneShield));
        currentNumberOfAvailableShields = maxNumberOfShieldsToUse;
    }

    protected override void onFrame() => refresh();

    protected override void onClick()
    {
        if (!airDroneManager.IsValidToShieldUnit)
        {
            onInvalidButtonClick();
            return;
        }

        playToggleAudio();
        // A click costs one use, however many units it shields.
        currentNumberOfAvailableShields--;
        airDroneButton.onChildCommandEnterSelectionMode(this);
        foreach (var unit in airDroneManager.SupportedUnits)
            if (airDroneManager.getShieldFractionRemaining(unit) <= 0) airDroneManager.startShieldingUnit(unit);
        refresh();
    }

    private void refresh()
    {
        var remaining = 0f;
        var isSomebodyUnshielded = false;
        var units = airDroneManager.SupportedUnits;
        for (var i = 0; i < units.Count; i++)
        {
            var fraction = airDroneManager.getShieldFractionRemaining(units[i]);
            remaining = MathF.Max(remaining, fraction);
            isSomebodyUnshielded |= fraction <= 0;
        }

        // With fractions of 0.6 and 0 and one use left, the button is enabled and its image full.
        // With no use left it is disabled and the image shows 0.6, until that shield is over and
        // the button goes.
        var isReady = isSomebodyUnshielded && currentNumberOfAvailableShields > 0;
        Button.Enabled = isReady;
        remainingTimeVisualisationImage.FillAmount = isReady ? 1 : remaining;
        activate(isReady || remaining > 0);
    }
}
