/*
 * A valid click on a full button starts the repair, spends one use, empties the charge and starts
 * a countdown, whose end allows recharging again. The base class queues the next charge for when
 * the repair time is over.
 */
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Lets the command centre repair itself faster for a time.</summary>
public sealed class CommandCentreQuickRepairButton : RechargeableSpecialAbilityButton
{
    /// <summary>How many times as fast.</summary>
    private const float RepairBoostMultiplicationFactor = 5;

    /// <summary>Seconds, without research.</summary>
    private const float UsualRepairTime = 10;

    /// <summary>Emptied while the repair goes on.</summary>
    public Image abilityTimeRemainingVisualisation = null!;

    private readonly TimedAbilityVisualisation timedAbilityVisualisation = new();
    private float quickRepairUpgradeMultiplicationFactor = 1;
    private bool isQuickRepairExecuting;

    /// <summary>
    /// Must be set before the first activation, which looks up research by it.
    /// </summary>
    public CommandCentreQuickRepairButton() => AbilityClass = AbilityClass.QuickRepair;

    /// <summary>
    /// A boost fraction of 0.5 gives a factor of 1.5, so 15 seconds.
    /// </summary>
    public float QuickRepairTime => UsualRepairTime * quickRepairUpgradeMultiplicationFactor;

    /// <summary>
    /// While false, jumps from early waves are lost and a delayed jump waits.
    /// </summary>
    public override bool CanRecharge => !isQuickRepairExecuting;

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        quickRepairUpgradeMultiplicationFactor = 1 + PurchasedUpgradeManager.Instance.getAbilityLengthBoostFraction(AbilityClass);
    }

    protected override void onClick()
    {
        // A locked button goes on to the base class, which answers with the invalid click.
        if (!IsLocked && isQuickRepairExecuting) return;
        base.onClick();
        if (IsLocked) return;
        InputManager.Instance.resetInputMode();
        if (!IsFullyCharged)
        {
            onInvalidButtonClick();
            return;
        }

        CommandCentreManager.Instance.executeQuickRepair(RepairBoostMultiplicationFactor, QuickRepairTime);
        onAbilityExecuted(QuickRepairTime);
    }

    protected override void onAbilityExecuted(float abilityLengthInSeconds)
    {
        isQuickRepairExecuting = true;
        SpecialAbilityManager.minimiseSpecialAbilityPanel();
        base.onAbilityExecuted(abilityLengthInSeconds);
        startRoutine(timedAbilityVisualisation.abilityTimeRemainingCountDown(abilityLengthInSeconds, abilityTimeRemainingVisualisation,
            perFrameUpdate: false, onRepairEnd, stopVisualisationOnComplete: true));
    }

    /// <summary>
    /// Empties at once, without the base class's half-second slide.
    /// </summary>
    protected override void discharge() => FractionCharged = 0;

    private void onRepairEnd() => isQuickRepairExecuting = false;
}
