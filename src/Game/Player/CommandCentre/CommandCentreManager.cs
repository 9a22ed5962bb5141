using Redoubt.Engine;

namespace Redoubt;

/// <summary>Knows the command centre for all others, and lets it be repaired faster for a while.</summary>
public sealed class CommandCentreManager : SingletonManager
{
    private float defaultHealthRegenerationTimePerHealthPoint;

    public Audio? QuickRepairSfx { get; set; }

    public CommandCentre? CommandCentre { get; private set; }

    public bool IsQuickRepairInProgress { get; private set; }

    public Callback<CommandCentre> OnCommandCentreEnabledCallback { get; } = new();

    public Callback OnQuickRepairExecutedCallback { get; } = new();

    public void onCommandCentreEnabled(CommandCentre commandCentre)
    {
        CommandCentre = commandCentre;
        // Else a repair would end on a ruin.
        commandCentre.AttackableTarget!.registerOnTargetCanNoLongerBeAttackedCallback(_ =>
        {
            stopAllRoutines();
            IsQuickRepairInProgress = false;
        });
        defaultHealthRegenerationTimePerHealthPoint = commandCentre.HealthRegenerationTimePerHealthPoint;
        OnCommandCentreEnabledCallback.invoke(commandCentre);
    }

    /// <param name="repairBoostFactor">How many times as fast.</param>
    /// <param name="quickRepairTime">Seconds; a repair ends those that began before it and later.</param>
    public void executeQuickRepair(float repairBoostFactor, float quickRepairTime)
    {
        if (repairBoostFactor == 0)
        {
            logError("Repair boost factor zero");
            return;
        }

        if (CommandCentre is null) return;
        OnQuickRepairExecutedCallback.invoke();
        QuickRepairSfx?.playRandom(SceneObject);
        CommandCentre.HealthRegenerationTimePerHealthPoint = defaultHealthRegenerationTimePerHealthPoint / repairBoostFactor;
        IsQuickRepairInProgress = true;
        startRoutine(endQuickRepair(quickRepairTime));
    }

    private IEnumerator<Wait?> endQuickRepair(float quickRepairTime)
    {
        yield return Yielders.getWaitScaled(quickRepairTime);
        IsQuickRepairInProgress = false;
        CommandCentre!.HealthRegenerationTimePerHealthPoint = defaultHealthRegenerationTimePerHealthPoint;
    }
}
