namespace Redoubt;

/// <summary>Lets the player pick the place of an airstrike on the enemies' path.</summary>
public sealed class BombingRunButton : InputModeDependentRechargeableAbilityButton<BomberManager>
{
    public BombingRunButton() => AbilityClass = AbilityClass.Bomber;

    protected override void changeInputMode()
    {
        SpecialAbilityManager.minimiseSpecialAbilityPanel();
        InputManager.Instance.switchToPickPointOnPathInputMode(UserInterfaceActionManager.executeBombingRun, onInvalidButtonClick);
        UserInterfaceActionManager.onPathSelectionModeEnabled();
    }
}
