/*
 * The first missile starts a countdown of MissileAbilityTime, and further points can be picked
 * until it runs out, as a shot doesn't end the command mode. The countdown and the end of the
 * flight both close the command through endMissileAbility.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Lets the player fire missiles at the enemies' path, as many as he manages from the first one until their time is over.</summary>
public sealed class AirDroneMissileButton : AirDronePickingButton
{
    private readonly TimedAbilityVisualisation timedAbilityVisualisation = new();
    private Routine? remainingTimeTracker;

    public override void onAirDroneAbilityEnd()
    {
        // The countdown runs on airDroneButton, and if left running would close the command later,
        // perhaps in the next flight.
        remainingTimeTracker?.stop();
        endMissileAbility();
    }

    public override void activate(bool isActive)
    {
        base.activate(isActive);
        lightImage.FillAmount = 1;
    }

    protected override void startPicking() => InputManager.Instance.switchToPickPointOnPathInputMode(onMissileLocationSelected, onInvalidButtonClick);

    private void onMissileLocationSelected(Vector3 location)
    {
        // Later missiles find the tracker set and don't prolong the time.
        remainingTimeTracker ??= airDroneButton.startRoutine(timedAbilityVisualisation.abilityTimeRemainingCountDown(
            AirDroneManager.MissileAbilityTime, lightImage, perFrameUpdate: true, endMissileAbility,
            stopVisualisationOnComplete: false));
        AirDroneManager.fireMissile(location);
    }

    private void endMissileAbility()
    {
        remainingTimeTracker = null;
        endCommandMode();
        activate(false);
    }
}
