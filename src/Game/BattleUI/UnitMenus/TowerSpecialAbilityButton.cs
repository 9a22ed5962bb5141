/*
 * Connects a menu button to the special ability of the tower on the chosen platform. setSubject
 * moves the listeners from the old tower's ability to the new one's, and a release does the same
 * with no new tower. Callbacks move the fill and start the flash, while onFrame writes the phase
 * as text. A click is checked against the tower's state and then goes to applyAction, which
 * subclasses supply.
 */
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Orders the special attack of the tower on a platform. It shows the charge, and flashes when that is full.</summary>
public abstract class TowerSpecialAbilityButton : ActionButton<TowerPlatform, TowerSpecialAttackMenuAction>
{
    private const float FlashAlpha = 0.1f;
    private const float FlashPeriod = 0.5f;

    /// <summary>Fills from below.</summary>
    public Image chargeImage = null!;

    private readonly AlphaController alphaController = new();
    private readonly Action<float> onChargeFractionChangeAction;
    private readonly Action onFullyChargedAction;

    protected TowerSpecialAbilityButton()
    {
        onChargeFractionChangeAction = fraction => chargeImage.FillAmount = fraction;
        onFullyChargedAction = () => alphaController.flash(CanvasGroup, FlashAlpha, endAlpha: 1, FlashPeriod);
    }

    /// <summary>The one that stood on the platform when the menu opened.</summary>
    protected TowerUnit? Tower { get; private set; }

    public override void setSubject(ISubjectOfMenuAction? subject)
    {
        // Needs the old Tower, so it runs before the property changes; otherwise the listeners
        // would stay on a tower that the button no longer shows.
        if (Tower is { SpecialAbility: { } old }) deregisterChargeTimerCallbacks(old);
        base.setSubject(subject);
        Tower = SubjectOfAction?.CurrentTower;
        if (Tower is not { SpecialAbility: { } ability }) return;
        registerChargeTimerCallbacks(ability);
        chargeImage.FillAmount = ability.FractionCharged;
        describePhase();
    }

    public override void onRelease()
    {
        base.onRelease();
        setSubject(null);
    }

    protected override void onFrame()
    {
        base.onFrame();
        // The text depends on states that no listener here reports, such as the cool-down, so it
        // is worked out anew in each frame.
        describePhase();
    }

    /// <summary>
    /// Whatever an override adds here it must remove in deregisterChargeTimerCallbacks, and both
    /// must call the base.
    /// </summary>
    protected virtual void registerChargeTimerCallbacks(TowerSpecialAbility ability)
    {
        ability.OnRechargeFractionChangeCallback.add(onChargeFractionChangeAction);
        ability.OnFullyRechargedCallback.add(onFullyChargedAction);
    }

    protected virtual void deregisterChargeTimerCallbacks(TowerSpecialAbility ability)
    {
        ability.OnRechargeFractionChangeCallback.remove(onChargeFractionChangeAction);
        ability.OnFullyRechargedCallback.remove(onFullyChargedAction);
    }

    protected override void onClick()
    {
        // A tower that lacks charge gives NotCharged. No tower at all, or a charged one that can't
        // attack now, gives Busy.
        if (Tower is not { IsSpecialAttackAvailable: true })
            refuse(Tower is { IsSpecialAbilityCharged: false } ? RefusalReason.NotCharged : RefusalReason.Busy);
        else if (applyAction()) onValidButtonClick();
    }

    private void describePhase()
    {
        if (Tower is not { SpecialAbility: { } ability } tower) return;
        // ACTIVE is for an attack that runs without discharging. One that discharges shows its
        // fraction instead: 0.5 reads 50%, and a full one 100% rather than READY.
        var isActive = tower.IsSpecialAttackInProgress && !ability.IsDischarging;
        if (isActive || ability.IsInCoolDownPeriod)
        {
            chargeImage.FillAmount = 0;
            tag?.set(isActive ? "ACTIVE" : "RESTING");
        }
        else if (ability.FractionCharged < 1) tag?.set($"{(int)(ability.FractionCharged * 100)}%");
        else tag?.set(ability.IsDischarging ? "100%" : "READY");
    }
}
