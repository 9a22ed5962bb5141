/*
 * Adds a second image to the automatic attack button, for the time that a running attack has left.
 * One of the two images is enabled at a time: the time left while the ability discharges, the
 * charge otherwise. setSubject and an accepted attack choose between them; the ability's callbacks
 * then move the fill and switch back when the discharge is over.
 */
using Redoubt.Engine;

namespace Redoubt;

/// <summary>For attacks that go on for a time: it also shows how much of that is left.</summary>
public sealed class TimedTowerSpecialAutomaticAttackButton : TowerSpecialAutomaticAttackButton
{
    /// <summary>Takes the place of the charge while the attack runs.</summary>
    public Image abilityTimeRemainingVisualisation = null!;

    /// <summary>
    /// Kept in a field so that remove is given the same delegate as add.
    /// </summary>
    private readonly Action<float> onDischargeFractionChangeAction;
    private readonly Action onFullyDischargedAction;

    public TimedTowerSpecialAutomaticAttackButton()
    {
        onDischargeFractionChangeAction = fraction => abilityTimeRemainingVisualisation.FillAmount = fraction;
        onFullyDischargedAction = () => showTimeRemaining(false);
    }

    public override void setSubject(ISubjectOfMenuAction? subject)
    {
        base.setSubject(subject);
        // The base call has just set Tower, so it has to come first. Without a special ability the
        // images stay as they were.
        if (Tower is not { SpecialAbility: { } ability }) return;
        abilityTimeRemainingVisualisation.FillAmount = ability.FractionCharged;
        showTimeRemaining(ability.IsDischarging);
    }

    /// <summary>
    /// The base class calls this from its setSubject, so these listeners come and go together with
    /// those for the charge.
    /// </summary>
    protected override void registerChargeTimerCallbacks(TowerSpecialAbility ability)
    {
        base.registerChargeTimerCallbacks(ability);
        ability.OnDischargeFractionChangeCallback.add(onDischargeFractionChangeAction);
        ability.OnFullyDischargedCallback.add(onFullyDischargedAction);
    }

    protected override void deregisterChargeTimerCallbacks(TowerSpecialAbility ability)
    {
        base.deregisterChargeTimerCallbacks(ability);
        ability.OnDischargeFractionChangeCallback.remove(onDischargeFractionChangeAction);
        ability.OnFullyDischargedCallback.remove(onFullyDischargedAction);
    }

    protected override bool applyAction()
    {
        // An attack that the tower turned down must leave the charge on show.
        if (!base.applyAction()) return false;
        showTimeRemaining(true);
        return true;
    }

    private void showTimeRemaining(bool isRunning) =>
        (abilityTimeRemainingVisualisation.Enabled, chargeImage.Enabled) = (isRunning, !isRunning);
}
