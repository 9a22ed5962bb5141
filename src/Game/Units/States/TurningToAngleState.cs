/*
 * Turns the unit around its Y axis to a fixed angle. Angle and speed are set first, entry
 * estimates the duration from them, and each update advances the Turn until it is complete.
 */
namespace Redoubt;

public class TurningToAngleState : State
{
    private float targetAngle;
    private float turnSpeed;
    private Turn turn;

    public TurningToAngleState withTargetAngle(float targetAngle)
    {
        this.targetAngle = targetAngle;
        return this;
    }

    /// <summary>Degrees a second.</summary>
    public TurningToAngleState withTurnSpeed(float turnSpeed)
    {
        this.turnSpeed = turnSpeed;
        return this;
    }

    public override bool isValidForExecution()
    {
        if (!base.isValidForExecution()) return false;
        if (turnSpeed > 0) return true;
        logError("Turn speed must be specified");
        return false;
    }

    public override void onStateEnter()
    {
        base.onStateEnter();
        // A difference of 20 degrees at 40 degrees a second gives 0.5 seconds.
        turn = Turn.begin(Unit!.CurrentAngleAroundYAxis, targetAngle, turnSpeed);
    }

    public override bool managedUpdate()
    {
        if (!base.managedUpdate()) return false;
        Unit!.CurrentAngleAroundYAxis = turn.advance(TimeManager.DeltaTime, targetAngle);
        if (!turn.IsComplete) return true;
        endStateSuccessfully();
        return false;
    }

    public override void resetInternalState()
    {
        base.resetInternalState();
        // Zero fails isValidForExecution, so a reused state has to be given its speed again.
        turnSpeed = 0;
    }
}
