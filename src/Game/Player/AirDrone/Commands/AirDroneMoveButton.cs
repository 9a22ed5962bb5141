namespace Redoubt;

/// <summary>Sends the drone over to another unit.</summary>
public sealed class AirDroneMoveButton : AirDronePickingButton
{
    protected override bool IsPossible => AirDroneManager.IsValidToMoveToDifferentPosition;

    protected override void startPicking() => InputManager.switchToSelectPlayerUnitForSpecialAbility(onPlayerUnitSelected);

    private void onPlayerUnitSelected(Unit playerUnit)
    {
        if (GlobalManagerRegistry.getManager<SpecialAbilityManager>()!.isUnitSupportedBySpecialAbility(playerUnit)) return;
        AirDroneManager.moveToDifferentPlayerUnit(playerUnit);
        endCommandMode();
    }
}
