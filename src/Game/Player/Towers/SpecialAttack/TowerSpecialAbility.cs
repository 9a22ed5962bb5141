using Redoubt.Engine;

namespace Redoubt;

/// <summary>
/// The special attack of a tower: it charges, runs when the player asks for it, lets the tower rest and charges again. The
/// light bar of the platform shows all that. What the attack does is up to the kind of tower.
/// </summary>
public sealed class TowerSpecialAbility
{
    private const float RechargeUpdatePeriod = 1;
    private const float DischargeUpdatePeriod = 0.1f;

    /// <summary>Seconds from empty to full.</summary>
    private const float RechargeTime = 120;

    private TowerUnit? towerUnit;
    private LightProgressBar? lightBar;
    private RechargeController? rechargeController;
    private DischargeController? dischargeController;
    private Routine? coolDown;

    /// <summary>Seconds after the attack in which the tower rests; 0 for none.</summary>
    public float SpecialAbilityCoolDownPeriod { get; init; } = 8;

    /// <summary>For attacks that go on for a time, such as an overdrive.</summary>
    public Optional<float> TimedAbilityLength { get; init; }

    public SpecialAttackWeaponType WeaponTypeToUse { get; init; }

    /// <summary>How much further the weapon reaches in the special attack.</summary>
    public float WeaponRangeBoostMultiplier { get; init; } = 1;

    /// <summary>Of the charge that is seen on the tower while the attack runs.</summary>
    public Optional<Colour> TintColour { get; init; }

    /// <summary>For attacks on an area: carries a <see cref="BarrageAreaMarker"/>.</summary>
    public Template? AreaMarkerTemplate { get; init; }

    public required SpecialAbilityLightBarColours SpecialAbilityLightBarColours { get; init; }

    /// <summary>The tower stands on its platform.</summary>
    public bool IsInitialised => towerUnit is not null;

    public bool IsInCoolDownPeriod => coolDown is not null;

    public bool IsDischarging => dischargeController is { IsChangingCharge: true, FractionCharged: > 0 };

    /// <summary>What is left of a timed attack, else how far the next one is charged.</summary>
    public float FractionCharged =>
        dischargeController is { IsChangingCharge: true } running ? running.FractionCharged : rechargeController?.FractionCharged ?? 0;

    public Callback<float> OnRechargeFractionChangeCallback { get; } = new();

    public Callback OnFullyRechargedCallback { get; } = new();

    public Callback<float> OnDischargeFractionChangeCallback { get; } = new();

    public Callback OnFullyDischargedCallback { get; } = new();

    public Callback OnCoolDownCompleteCallback { get; } = new();

    /// <summary>At each placement of the tower.</summary>
    public void initialise(TowerUnit tower)
    {
        towerUnit = tower;
        lightBar = tower.OwningTowerPlatform?.SpecialAbilityLightProgressBar;
        lightBar?.SceneObject.Active = true;
        if (rechargeController is null) createChargeControllers(tower);
        startCharging();
    }

    /// <summary>The special attack begins.</summary>
    public void onAbilityExecuted()
    {
        showPhase(1, SpecialAbilityLightBarColours.ActiveColour, isFlickering: true);
        dischargeController?.startDischarging(1);
    }

    /// <summary>
    /// The special attack is over, also when it failed: a tower may be put out of action at any time. An interrupted one goes
    /// on after a turn.
    /// </summary>
    public void onSpecialAttackingStateCompleted(CompletionStatus status)
    {
        if (status == CompletionStatus.Interrupted || towerUnit is not { IsSpecialAttackInProgress: true } tower) return;
        // The player leaves the battle.
        if (!tower.SceneObject.ActiveInHierarchy) return;
        tower.SpecialAttack.onEnd();
        if (SpecialAbilityCoolDownPeriod <= 0)
        {
            startCharging();
            return;
        }

        showPhase(1, SpecialAbilityLightBarColours.CoolDownPeriod, isFlickering: true);
        coolDown = tower.startRoutine(waitForCoolDownPeriodToEnd(tower));
        tower.suppressOffensiveCapabilities(playDisabledAudio: false);
    }

    /// <summary>The tower leaves its platform.</summary>
    public void onRelease()
    {
        if (towerUnit is null) return;
        towerUnit = null;
        coolDown?.stop();
        coolDown = null;
        lightBar?.stopFlickering();
        lightBar?.SceneObject.Active = false;
        lightBar = null;
    }

    private void createChargeControllers(TowerUnit tower)
    {
        rechargeController = new(tower, RechargeTime, RechargeUpdatePeriod);
        rechargeController.OnChargeFractionChangeCallback.add(fraction => show(fraction, OnRechargeFractionChangeCallback));
        rechargeController.OnTargetChargeReachedCallback.add(onFullyCharged);
        if (!TimedAbilityLength.HasValue) return;
        dischargeController = new(tower, TimedAbilityLength.Value, DischargeUpdatePeriod);
        dischargeController.OnChargeFractionChangeCallback.add(fraction => show(fraction, OnDischargeFractionChangeCallback));
        dischargeController.OnTargetChargeReachedCallback.add(OnFullyDischargedCallback.invoke);
    }

    private void startCharging()
    {
        showPhase(0, SpecialAbilityLightBarColours.ChargingColour, isFlickering: false);
        rechargeController!.startRecharging(0);
    }

    private void onFullyCharged()
    {
        showPhase(1, SpecialAbilityLightBarColours.FullyCharged, isFlickering: false);
        OnFullyRechargedCallback.invoke();
    }

    private IEnumerator<Wait?> waitForCoolDownPeriodToEnd(TowerUnit tower)
    {
        yield return Yielders.getWaitScaled(SpecialAbilityCoolDownPeriod);
        coolDown = null;
        startCharging();
        // An enemy may still hold its weapons.
        tower.requestUnsuppressOffensiveCapabilities();
        OnCoolDownCompleteCallback.invoke();
    }

    private void show(float fraction, Callback<float> listeners)
    {
        // The end of a timed attack may come a moment before its last step.
        if (!IsInCoolDownPeriod) lightBar?.ProgressFraction = fraction;
        listeners.invoke(fraction);
    }

    private void showPhase(float fraction, Colour colour, bool isFlickering)
    {
        if (lightBar is null) return;
        lightBar.stopFlickering();
        (lightBar.ProgressFraction, lightBar.Colour) = (fraction, colour);
        if (isFlickering) lightBar.startFlickering();
    }
}

/// <summary>Which of the tower's weapons the special attack uses.</summary>
public enum SpecialAttackWeaponType
{
    Primary,
    Secondary,
}
