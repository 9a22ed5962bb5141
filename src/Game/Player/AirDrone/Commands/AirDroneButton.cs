/*
 * Runs a drone flight from the player's side: a press asks for a unit, the chosen one goes to the
 * manager, and onAbilityExecuted then opens the command menu and starts the countdown. When that
 * completes, onAirDroneAbilityEnd tells the commands and hides the menu. Between the two,
 * isAirDroneActive keeps the button from recharging and from calling a second drone. Commands
 * report here when they begin or end picking, so that one gives way to another.
 */
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Calls the drone to one of the player's units. While it is there, a menu beside the button has its commands.</summary>
public sealed class AirDroneButton : InputModeDependentRechargeableAbilityButton<AirDroneManager>
{
    /// <summary>Holds the buttons of the commands.</summary>
    public SceneObject commandMenuParent = null!;

    /// <summary>Emptied during the flight.</summary>
    public Image remainingTimeVisualisationImage = null!;

    private readonly TimedAbilityVisualisation timedAbilityVisualisation = new();
    private readonly List<IAirDroneCommandButton> airDroneChildCommandButtons = [];
    private readonly Action<Unit> callAirDroneAction;
    private bool isAirDroneActive;

    public AirDroneButton()
    {
        AbilityClass = AbilityClass.AirDrone;
        callAirDroneAction = unit => UserInterfaceActionManager.callAirDrone(unit);
    }

    public override bool CanRecharge => !isAirDroneActive;

    /// <summary>The player has chosen another ability.</summary>
    public override void toggleOff()
    {
        base.toggleOff();
        foreach (var command in airDroneChildCommandButtons) command.endCommandMode();
    }

    public void onChildCommandEnterSelectionMode(IAirDroneCommandButton buttonEnteringSelectionMode)
    {
        SpecialAbilityManager.onAbilityClicked(this);
        // The sender is left out, as its own mode is only beginning. Another command that was
        // picking calls onChildCommandExitSelectionMode as it ends, which clears the highlight, so
        // the highlight is set after this loop.
        foreach (var command in airDroneChildCommandButtons)
            if (command != buttonEnteringSelectionMode) command.endCommandMode();
        renderAsSelected(buttonEnteringSelectionMode.RequiresSelection);
    }

    public void onChildCommandExitSelectionMode() => renderAsSelected(false);

    protected override void onCreated()
    {
        base.onCreated();
        // Inactive ones count too, since the commands may sleep until the first flight opens the
        // menu.
        commandMenuParent.getComponentsInChildren(airDroneChildCommandButtons, includeInactive: true);
    }

    protected override void changeInputMode() => InputManager.Instance.switchToSelectPlayerUnitForSpecialAbility(callAirDroneAction);

    protected override void onClick()
    {
        if (isAirDroneActive) onInvalidButtonClick();
        else base.onClick();
    }

    protected override void onAbilityExecuted(float abilityLengthInSeconds)
    {
        base.onAbilityExecuted(abilityLengthInSeconds);
        SpecialAbilityManager.minimiseSpecialAbilityPanel();
        isAirDroneActive = true;
        remainingTimeVisualisationImage.Colour = getFullyChargedColour();
        // The first time, this wakes the commands: they begin to listen.
        commandMenuParent.Active = true;
        // Picking commands start active; the shield starts inactive and shows itself as soon as
        // its refresh finds a unit to shield.
        foreach (var command in airDroneChildCommandButtons) command.activate(command.IsActiveByDefault);
        startRoutine(timedAbilityVisualisation.abilityTimeRemainingCountDown(abilityLengthInSeconds, remainingTimeVisualisationImage,
            perFrameUpdate: true, onAirDroneAbilityEnd, stopVisualisationOnComplete: true));
    }

    protected override void discharge() => FractionCharged = 0;

    protected override void renderAsSelected(bool isSelected)
    {
        base.renderAsSelected(isSelected);
        if (isAirDroneActive) remainingTimeVisualisationImage.Colour = isSelected ? getSelectedColour() : getFullyChargedColour();
    }

    private void onAirDroneAbilityEnd()
    {
        // Cleared first, so that the renderAsSelected calls below, also those caused by commands
        // that end their picking, leave the colour of the time image alone.
        isAirDroneActive = false;
        foreach (var command in airDroneChildCommandButtons) command.onAirDroneAbilityEnd();
        commandMenuParent.Active = false;
        renderAsSelected(false);
    }
}
