using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>What a tap is for just now, and who wants to know about it.</summary>
public sealed partial class InputManager
{
    private readonly Callback<Vector3> onPositionOnPathPickedCallback = new();
    private readonly Callback onPositionOffPathPickedCallback = new();
    private readonly Callback<Unit> onPlayerUnitSelectedCallback = new();
    private readonly Callback<Unit> onEnemyUnitSelectedCallback = new();

    /// <summary>Called with the old mode, which still holds then, and the new one.</summary>
    public Callback<InputMode, InputMode> OnInputModeChangeCallback { get; } = new();

    /// <summary>The player doesn't want to pick anything after all.</summary>
    public Callback OnPickingCancelledCallback { get; } = new();

    public InputMode InputMode
    {
        get;
        private set
        {
            if (field == value) return;
            OnInputModeChangeCallback.invoke(field, value);
            field = value;
            LastPickingTime = Time.Scaled;
        }
    }

    /// <summary>When the player last began or ended to pick something; scaled seconds.</summary>
    public double LastPickingTime { get; private set; } = double.NegativeInfinity;

    public void switchToSelectPlayerUnitForSpecialAbility(Action<Unit> onPlayerUnitSelected)
    {
        switchTo(InputMode.SelectPlayerUnitForSpecialAbility);
        onPlayerUnitSelectedCallback.add(onPlayerUnitSelected);
    }

    public void switchToPickPointOnPathInputMode(Action<Vector3> onPositionOnPathPicked, Action onPositionPickedNotOnPath)
    {
        switchTo(InputMode.PickPositionOnPath);
        onPositionOnPathPickedCallback.add(onPositionOnPathPicked);
        onPositionOffPathPickedCallback.add(onPositionPickedNotOnPath);
    }

    public void switchToPickPointOnPathOrEnemyUnitInputMode(
        Action<Vector3> onPositionOnPathPicked, Action onPositionPickedNotOnPath, Action<Unit> onEnemyUnitSelected)
    {
        switchTo(InputMode.PickEnemyOrPositionOnPath);
        onPositionOnPathPickedCallback.add(onPositionOnPathPicked);
        onPositionOffPathPickedCallback.add(onPositionPickedNotOnPath);
        onEnemyUnitSelectedCallback.add(onEnemyUnitSelected);
    }

    /// <summary>Whoever asked for a place or a unit does this when he has it: no mode ends by itself.</summary>
    public void resetInputMode()
    {
        if (InputMode != InputMode.Standard) switchTo(InputMode.Standard);
    }

    /// <summary>Gives up aiming, else closes what is open around the selected unit. False when there was neither.</summary>
    public bool tryStepBack()
    {
        if (tryCancelPicking()) return true;
        if (CurrentSelection is null) return false;
        deselectAll();
        // A tutorial may hold on to it.
        return CurrentSelection is null;
    }

    /// <summary>False when there was nothing to cancel.</summary>
    public bool tryCancelPicking()
    {
        if (InputMode == InputMode.Standard) return false;
        OnPickingCancelledCallback.invoke();
        resetInputMode();
        return true;
    }

    private void switchTo(InputMode mode)
    {
        InputMode = mode;
        onPositionOnPathPickedCallback.clear();
        onPositionOffPathPickedCallback.clear();
        onPlayerUnitSelectedCallback.clear();
        onEnemyUnitSelectedCallback.clear();
    }
}
