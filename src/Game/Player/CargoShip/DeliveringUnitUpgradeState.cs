/*
 * Waits on two animation states of the ship: when Activating ends, the upgrade is deployed on the
 * unit, and when Complete ends, leave queues a turn and a flight to ExitPosition and then ends
 * this state. The unit comes from withUpgradeableUnit, while the upgrade, exit position and exit
 * speed come through the setters of the base class. The unit, the upgrade and a positive speed
 * must be set before isValidForExecution is asked.
 */
namespace Redoubt;

/// <summary>Hovers above a platform while the ship's animation unloads.</summary>
public sealed class DeliveringUnitUpgradeState : DeliveringUpgradeState
{
    private const float DepartureSoundDelay = 4.2f;

    /// <summary>Degrees a second.</summary>
    private const float TurnSpeed = 130;

    /// <summary>
    /// Kept in fields so that onStateExit removes the very delegates that onStateEnter added.
    /// </summary>
    private readonly Action onUnloadedAction;
    private readonly Action onCompleteAction;
    private IUpgradeable? upgradeableUnit;

    public DeliveringUnitUpgradeState()
    {
        // Reads the unit and the upgrade when the callback fires, so one delegate serves
        // successive deliveries.
        onUnloadedAction = () => upgradeableUnit!.deploy(Upgrade!);
        onCompleteAction = leave;
    }

    private CargoShipUnit CargoShipUnit => field ??= UnitSceneObject.getRequiredComponent<CargoShipUnit>();

    /// <summary>
    /// The setters of the base class return DeliveringUpgradeState, so in a chain this call has to
    /// come before them.
    /// </summary>
    public DeliveringUnitUpgradeState withUpgradeableUnit(IUpgradeable upgradeableUnit)
    {
        this.upgradeableUnit = upgradeableUnit;
        return this;
    }

    public override bool isValidForExecution()
    {
        if (!base.isValidForExecution()) return false;
        if (upgradeableUnit is not null) return true;
        logError("Tower platform must be specified");
        return false;
    }

    public override void onStateEnter()
    {
        base.onStateEnter();
        UnitAnimationManager!.getAnimationStateExitCallback(AnimatorStateTags.Activating).add(onUnloadedAction);
        UnitAnimationManager.getAnimationStateExitCallback(AnimatorStateTags.Complete).add(onCompleteAction);
        // Comes after both callbacks are in place, so that neither exit can be missed.
        UnitAnimationManager.triggerEvent1();
        if (CargoShipUnit.LeaveEngineNoiseClip is { } noise)
            CargoShipUnit.AudioSourceController?.playClipOnce(noise, DepartureSoundDelay);
    }

    public override void resetInternalState()
    {
        base.resetInternalState();
        upgradeableUnit = null;
    }

    protected override void onStateExit(CompletionStatus status)
    {
        base.onStateExit(status);
        UnitAnimationManager!.getAnimationStateExitCallback(AnimatorStateTags.Activating).remove(onUnloadedAction);
        UnitAnimationManager.getAnimationStateExitCallback(AnimatorStateTags.Complete).remove(onCompleteAction);
    }

    /// <summary>Turns in its place first: no ship jumps from one course to another.</summary>
    private void leave()
    {
        // The angle is worked out from where the ship is now, not from where it was when the state
        // began.
        UnitStateManager.getStateInstance<TurningToAngleState>()
            .withTargetAngle(CargoShipUnit.getAngleOfLookPositionAroundYAxis(ExitPosition)).withTurnSpeed(TurnSpeed).queue();
        UnitStateManager.getStateInstance<MovingToPositionState>().withPosition(ExitPosition).usingTween()
            .withReleaseOnReachDestination().withAverageSpeed(AverageExitSpeed).queue();
        endStateSuccessfully();
    }
}
