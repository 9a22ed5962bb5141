/*
 * Holds what a delivery needs for a derived state to act on: the upgrade, the exit position and
 * the average exit speed. The with methods fill it and return the state for chaining, and
 * isValidForExecution refuses to run without an upgrade and a positive speed. resetInternalState
 * empties those two, so values of an earlier delivery can't pass the check again.
 */
using System.Numerics;

namespace Redoubt;

/// <summary>Brings a step to where it is wanted, then leaves.</summary>
public abstract class DeliveringUpgradeState : State
{
    protected UnitUpgrade? Upgrade { get; private set; }

    protected Vector3 ExitPosition { get; private set; }

    protected float AverageExitSpeed { get; private set; }

    public DeliveringUpgradeState withUpgrade(UnitUpgrade upgrade)
    {
        Upgrade = upgrade;
        return this;
    }

    public DeliveringUpgradeState withExitPosition(Vector3 position)
    {
        ExitPosition = position;
        return this;
    }

    public DeliveringUpgradeState withExitSpeed(float averageSpeed)
    {
        AverageExitSpeed = averageSpeed;
        return this;
    }

    public override bool isValidForExecution()
    {
        if (!base.isValidForExecution()) return false;
        // Only the first failure is logged: with speed 0 and no upgrade, the message names the
        // speed alone.
        if (AverageExitSpeed <= 0) logError($"Average speed must be set to a positive value.  Value: [{AverageExitSpeed}]");
        else if (Upgrade is null) logError("Upgrade must be specified");
        else return true;
        return false;
    }

    public override void resetInternalState()
    {
        base.resetInternalState();
        Upgrade = null;
        AverageExitSpeed = 0;
    }
}
