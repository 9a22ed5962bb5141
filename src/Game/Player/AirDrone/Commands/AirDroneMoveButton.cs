/*
 * Lets the player pick a unit and has the manager send the drone there, which ends the picking.
 */
namespace Redoubt;

/// <summary>Sends the drone over to another unit.</summary>
public sealed class AirDroneMoveButton : AirDronePickingButton
{
    protected override bool IsPossible => AirDroneManager.IsValidToMoveToDifferentPosition;

    protected override void startPicking() => InputManager.Instance.switchToSelectPlayerUnitForSpecialAbility(onPlayerUnitSelected);

    private void onPlayerUnitSelected(Unit playerUnit)
    {
        // A unit that already has support is ignored, and the command stays in its mode.
        if (SpecialAbilityManager.Instance.isUnitSupportedBySpecialAbility(playerUnit)) return;
        AirDroneManager.moveToDifferentPlayerUnit(playerUnit);
        endCommandMode();
    }
}
