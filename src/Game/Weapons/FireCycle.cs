namespace Redoubt;

/// <summary>
/// How an attacking state runs the timer of its weapon. The timer stands still from a shot until its animation has ended. Whatever
/// the tower does otherwise, turning or waiting for enemies, the weapon goes on loading and then stays loaded.
/// </summary>
public sealed class FireCycle
{
    private readonly OffensiveUnit unit;
    private readonly Action onWeaponReadyToFireAction;
    private readonly Action<bool> onWeaponsFreeChangedAction;
    private TimeDrivenWeapon? weapon;

    public FireCycle(OffensiveUnit unit, Action onWeaponReadyToFire)
    {
        this.unit = unit;
        onWeaponReadyToFireAction = onWeaponReadyToFire;
        onWeaponsFreeChangedAction = onWeaponsFreeChanged;
    }

    /// <summary>The attack faces its target.</summary>
    public void begin(TimeDrivenWeapon weapon)
    {
        this.weapon = weapon;
        weapon.FireTimer.replaceExistingEventDueCallBacks(onWeaponReadyToFireAction);
        onWeaponsFreeChanged(unit.IsWeaponsFree);
        unit.OnWeaponsFreeChangedCallback.add(onWeaponsFreeChangedAction);
    }

    /// <summary>The animation of the shot is over.</summary>
    public void goOn()
    {
        if (weapon?.FireTimer is { State: TimerState.Paused } timer) timer.resume();
    }

    /// <summary>There is nobody to fire at.</summary>
    public void stayLoaded() => weapon?.FireTimer.stayDue();

    public void end()
    {
        if (weapon is null) return;
        weapon.loadForNextAttack();
        unit.OnWeaponsFreeChangedCallback.remove(onWeaponsFreeChangedAction);
        weapon = null;
    }

    private void onWeaponsFreeChanged(bool isWeaponsFree)
    {
        if (weapon is null) return;
        var timer = weapon.FireTimer;
        if (!isWeaponsFree) timer.stop();
        else if (timer.State == TimerState.Stopped) timer.start();
        else if (timer.State == TimerState.Paused) timer.resume();
    }
}
