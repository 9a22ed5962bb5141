using Redoubt.Engine;

namespace Redoubt;

/// <summary>Lets the player pick a place or a unit for the ability, which <typeparamref name="T"/> then carries out.</summary>
public abstract class InputModeDependentRechargeableAbilityButton<T> : ToggleableSpecialAbilityButton where T : UserInterfaceActionManager
{
    public bool IsInputModeActive { get; protected set; }

    protected T UserInterfaceActionManager { get; private set; } = null!;

    public override void toggleOff()
    {
        if (!IsInputModeActive) return;
        IsInputModeActive = false;
        // Else the next tap on the battlefield would still be taken for this ability.
        InputManager.Instance.resetInputMode();
        renderAsSelected(false);
    }

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        UserInterfaceActionManager = GlobalManagerRegistry.getManager<T>()!;
        UserInterfaceActionManager.OnActionExecutedCallback.add(onAbilityExecuted);
        InputManager.Instance.OnPickingCancelledCallback.add(toggleOff);
    }

    /// <summary>Asks the player for what the ability needs.</summary>
    protected abstract void changeInputMode();

    protected override void onClick()
    {
        base.onClick();
        if (IsLocked) return;
        if (!IsFullyCharged)
        {
            onInvalidButtonClick();
            return;
        }

        playToggleAudio();
        if (IsInputModeActive)
        {
            toggleOff();
            return;
        }

        IsInputModeActive = true;
        InGameUIManager.Instance.closeAllInGameMenusAndDeselectUnits();
        startRoutine(changeInputModeInNextFrame());
        renderAsSelected(true);
    }

    protected override void onAbilityExecuted(float abilityLengthInSeconds)
    {
        base.onAbilityExecuted(abilityLengthInSeconds);
        IsInputModeActive = false;
        renderAsSelected(false);
    }

    protected virtual void renderAsSelected(bool isSelected)
    {
        if (isSelected) tint(getSelectedColour());
        else if (!IsLocked) tint(IsFullyCharged ? getFullyChargedColour() : getRechargingColour());
    }

    /// <summary>The tap on the button itself must not count.</summary>
    private IEnumerator<Wait?> changeInputModeInNextFrame()
    {
        yield return null;
        if (IsInputModeActive) changeInputMode();
    }
}
