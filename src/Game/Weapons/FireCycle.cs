namespace Redoubt;

/// <summary>
/// How an attacking state runs the timer of its weapon. The timer stands still from a shot until its animation has ended, and
/// while the tower turns; with any other end of the attack the next one begins with a full wait.
/// </summary>
public sealed class FireCycle
{
    private readonly OffensiveUnit unit;
    private readonly Action onWeaponReadyToFireAction;
    private readonly Action<bool> onWeaponsFreeChangedAction;
    private StandaloneTimer? timer;

    public FireCycle(OffensiveUnit unit, Action onWeaponReadyToFire)
    {
        this.unit = unit;
        onWeaponReadyToFireAction = onWeaponReadyToFire;
        onWeaponsFreeChangedAction = onWeaponsFreeChanged;
    }

    /// <summary>The attack faces its target.</summary>
    public void begin(ITimeDrivenWeapon weapon)
    {
        timer = weapon.FireTimer;
        timer.replaceExistingEventDueCallBacks(onWeaponReadyToFireAction);
        go();
        unit.OnWeaponsFreeChangedCallback.add(onWeaponsFreeChangedAction);
    }

    /// <summary>The animation of the shot is over.</summary>
    public void goOn()
    {
        if (timer?.State == TimerState.Paused) timer.resume();
    }

    public void end(CompletionStatus status)
    {
        if (timer is null) return;
        if (status != CompletionStatus.Interrupted) timer.stop();
        else if (timer.State == TimerState.Running) timer.pause();
        unit.OnWeaponsFreeChangedCallback.remove(onWeaponsFreeChangedAction);
        timer = null;
    }

    private void go()
    {
        if (timer!.State == TimerState.Paused) timer.resume();
        else timer.start();
    }

    private void onWeaponsFreeChanged(bool isWeaponsFree)
    {
        if (timer is null) return;
        if (isWeaponsFree) go();
        else timer.stop();
    }
}
