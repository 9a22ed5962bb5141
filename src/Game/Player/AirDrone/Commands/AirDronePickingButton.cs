/*
 * Holds the picking mode that its subclasses share: a click turns it on and, a frame later, calls
 * startPicking. A second click, a cancelled pick, another command or the end of the flight turns
 * it off through endCommandMode.
 */
using Redoubt.Engine;

namespace Redoubt;

/// <summary>A command for which the player has to point at the battlefield.</summary>
public abstract class AirDronePickingButton : BaseButton, IAirDroneCommandButton
{
    public AirDroneButton airDroneButton = null!;

    /// <summary>The lit part of the button.</summary>
    public Image lightImage = null!;

    private bool isPicking;

    public bool IsActiveByDefault => true;

    public bool RequiresSelection => true;

    protected AirDroneManager AirDroneManager { get; private set; } = null!;

    protected virtual bool IsPossible => true;

    public void endCommandMode()
    {
        // Callers don't check whether this command is picking; without this line, an idle one
        // would reset an input mode that belongs to something else.
        if (!isPicking) return;
        isPicking = false;
        lightImage.Colour = airDroneButton.getFullyChargedColour();
        InputManager.Instance.resetInputMode();
        airDroneButton.onChildCommandExitSelectionMode();
    }

    public virtual void onAirDroneAbilityEnd()
    {
        endCommandMode();
        activate(false);
    }

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        AirDroneManager = AirDroneManager.Instance;
        InputManager.Instance.OnPickingCancelledCallback.add(endCommandMode);
    }

    protected abstract void startPicking();

    protected override void onClick()
    {
        // Only asked on the way in, so a command can be switched off even when it is no longer
        // possible.
        if (!isPicking && !IsPossible)
        {
            onInvalidButtonClick();
            return;
        }

        playToggleAudio();
        if (isPicking)
        {
            endCommandMode();
            return;
        }

        InGameUIManager.Instance.closeAllInGameMenusAndDeselectUnits();
        airDroneButton.onChildCommandEnterSelectionMode(this);
        // Set after the parent is told, so that an endCommandMode caused by that call does nothing
        // here.
        isPicking = true;
        lightImage.Colour = airDroneButton.getSelectedColour();
        startRoutine(startPickingInNextFrame());
    }

    /// <summary>The tap on the button itself must not count.</summary>
    private IEnumerator<Wait?> startPickingInNextFrame()
    {
        yield return null;
        // The mode may have ended during the frame.
        if (isPicking) startPicking();
    }
}
