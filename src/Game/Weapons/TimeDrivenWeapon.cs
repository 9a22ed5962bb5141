namespace Redoubt;

/// <summary>Fires whenever its timer is due. The attacking state runs the timer with a <see cref="FireCycle"/>.</summary>
public abstract class TimeDrivenWeapon : Weapon, IUpgradeableRateOfDamageApplication
{
    /// <summary>Seconds from the end of a shot's animation to the next shot, before upgrades.</summary>
    public float timeBetweenFiring;

    private StandaloneTimer? fireTimer;
    private Action stayLoadedAction = null!;

    /// <summary>Seconds, with upgrades; the firing animation comes on top.</summary>
    public float TimeBetweenFiring => timeBetweenFiring / RateOfDamageApplicationBoostMultiplier;

    public override float? RateOfFire => 1 / TimeBetweenFiring;

    public StandaloneTimer FireTimer => fireTimer!;

    /// <summary>A wait that runs already keeps its end.</summary>
    public float RateOfDamageApplicationUpgradeBoostMultiplier
    {
        set
        {
            if (value == RateOfDamageApplicationBoostMultiplier) return;
            RateOfDamageApplicationBoostMultiplier = value;
            fireTimer?.PeriodicityInSeconds = TimeBetweenFiring;
        }
    }

    /// <summary>Nobody fires for now. Once loaded, the weapon waits for who does.</summary>
    public void loadForNextAttack()
    {
        if (FireTimer.State == TimerState.Stopped) return;
        FireTimer.replaceExistingEventDueCallBacks(stayLoadedAction);
        if (FireTimer.State == TimerState.Paused) FireTimer.resume();
    }

    public override void onFiringUnitRelease()
    {
        base.onFiringUnitRelease();
        fireTimer?.stop();
    }

    public override void onRelease()
    {
        base.onRelease();
        fireTimer?.PeriodicityInSeconds = TimeBetweenFiring;
    }

    protected override void onCreated()
    {
        base.onCreated();
        fireTimer = SceneObject.getOrCreateComponent<StandaloneTimer>().pauseWhenDue();
        fireTimer.PeriodicityInSeconds = TimeBetweenFiring;
        fireTimer.stop();
        stayLoadedAction = fireTimer.stayDue;
    }
}
