/*
 * Turns a unit towards a target ahead of an attack and follows the target's movement meanwhile.
 * Entry starts a Turn and subscribes to two events, the target leaving the range and the target
 * becoming unattackable; both lead to lookForNewTarget. Each update aborts or advances the turn,
 * and a completed turn ends successfully so that the next queued state can enter. onStateExit
 * takes the subscriptions back.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Turns to face a target that may move, before an attack on it.</summary>
public class TurningToAttackTargetState : State, ITargetSubject
{
    private readonly Action<AttackableTarget> onTargetExitAttackRangeAction;
    private readonly Action<AttackableTarget> onTargetCanNoLongerBeAttackedAction;
    private AttackableTarget? targetToLookAt;
    private Vector3? overriddenAttackPosition;
    private float predictPositionInSeconds;
    private float turnSpeed;
    private Turn turn;

    public TurningToAttackTargetState()
    {
        onTargetExitAttackRangeAction = onTargetExitAttackRange;
        onTargetCanNoLongerBeAttackedAction = onTargetCanNoLongerBeAttacked;
    }

    private OffensiveUnit? OffensiveUnit => field ??= UnitSceneObject.getComponent<OffensiveUnit>();

    public AttackableTarget? TargetToAttack => targetToLookAt;

    /// <summary>
    /// When false, lookForNewTarget does nothing, so the turn goes on after either event until it
    /// completes or an update aborts it.
    /// </summary>
    protected bool CanAttackOtherTargets { get; private set; } = true;

    /// <summary>
    /// Evaluated at entry and again in each update, so a moving target is followed, while an
    /// overridden position stays fixed. Without an override it needs a target, which
    /// isValidForExecution has checked.
    /// </summary>
    private Vector3 PositionToLookAt => overriddenAttackPosition ??
        targetToLookAt!.getPredictedAttackablePosition(predictPositionInSeconds);

    public TurningToAttackTargetState withTargetToLookAt(AttackableTarget target)
    {
        targetToLookAt = target;
        return this;
    }

    /// <summary>Degrees a second.</summary>
    public TurningToAttackTargetState withTurnSpeed(float turnSpeed)
    {
        this.turnSpeed = turnSpeed;
        return this;
    }

    public TurningToAttackTargetState withCanAttackOtherTargets(bool canAttackOtherTargets)
    {
        CanAttackOtherTargets = canAttackOtherTargets;
        return this;
    }

    /// <summary>Look there instead of at the target.</summary>
    public TurningToAttackTargetState withOverriddenAttackPosition(Vector3 position)
    {
        overriddenAttackPosition = position;
        return this;
    }

    public TurningToAttackTargetState usingPredictedTargetPositionInSeconds(float seconds)
    {
        predictPositionInSeconds = seconds;
        return this;
    }

    public override bool isValidForExecution()
    {
        if (!base.isValidForExecution()) return false;
        if (!targetToLookAt.exists())
        {
            logError("Target must be specified");
            return false;
        }

        if (turnSpeed > 0) return true;
        logError("Turn speed must be specified");
        return false;
    }

    public override void onStateEnter()
    {
        UnitAnimationManager?.Attacking = true;
        base.onStateEnter();
        // If the state has ended by now its exit has already run, and handlers added below would
        // stay subscribed.
        if (!IsCurrent) return;
        // The duration is fixed here. From 0 to 90 degrees at 180 a second it is 0.5 seconds; if
        // the target has moved to 120 degrees after 0.25 seconds, the unit stands at 60 and still
        // arrives at 0.5.
        turn = Turn.begin(Unit!.CurrentAngleAroundYAxis, Unit.getAngleOfLookPositionAroundYAxis(PositionToLookAt), turnSpeed);
        OffensiveUnit?.OnExitMaxAttackRangeCallback.add(onTargetExitAttackRangeAction);
        targetToLookAt!.registerOnTargetCanNoLongerBeAttackedCallback(onTargetCanNoLongerBeAttackedAction);
    }

    public override bool managedUpdate()
    {
        if (!base.managedUpdate()) return false;
        // A shielded target is given up unless it is itself a blocking obstacle. No other target
        // is sought here: the abort clears Attacking and lets the next state enter.
        if (!targetToLookAt!.Attackers.IsAcceptingMore
            || targetToLookAt is { IsShielded: true, IsBlockingObstacle: false })
        {
            abortState();
            return false;
        }

        var lookAngle = Unit!.getAngleOfLookPositionAroundYAxis(PositionToLookAt);
        Unit.CurrentAngleAroundYAxis = turn.advance(TimeManager.DeltaTime, lookAngle);
        if (!turn.IsComplete) return true;
        endStateSuccessfully();
        return false;
    }

    /// <summary>
    /// Without target and speed the state fails isValidForExecution, so both have to be set for
    /// each use.
    /// </summary>
    public override void resetInternalState()
    {
        base.resetInternalState();
        targetToLookAt = null;
        overriddenAttackPosition = null;
        predictPositionInSeconds = 0;
        turnSpeed = 0;
        CanAttackOtherTargets = true;
    }

    /// <summary>
    /// The target is lost or has left the range: attack another one. Without one, a target that can still be attacked stays: who
    /// stands far back in a crowd was sent there for it.
    /// </summary>
    protected virtual void lookForNewTarget()
    {
        if (!CanAttackOtherTargets || !IsStateActive) return;
        var newTarget = OffensiveUnit?.getBestInRangeTarget(OffensiveUnit.CurrentPrimaryWeapon);
        // Finding the same target again, or none while the present one can still be attacked,
        // leaves both the turn and the planned attack as they are.
        if (newTarget == targetToLookAt || (newTarget is null && targetToLookAt!.CanBeAttacked)) return;

        // Only the attack for which the unit turns is off: what it did before goes on.
        if (UnitStateManager.peekNext() is AttackingState planned) UnitStateManager.remove(planned);
        // The planned attack has to be out of the queue by now, since ending this state lets the
        // next one enter within the same call. A new target's attack interrupts this turn instead.
        if (newTarget is null) endStateSuccessfully();
        else OffensiveUnit!.CurrentPrimaryWeapon!.getAttackingState(UnitStateManager).withTargetToAttack(newTarget).executeImmediately();
    }

    protected override void onStateExit(CompletionStatus status)
    {
        base.onStateExit(status);
        // After a successful turn the attack follows.
        if (status == CompletionStatus.Aborted) UnitAnimationManager?.Attacking = false;
        // Done on interruption too: a state that was diverted from enters again later, subscribes
        // anew and begins a fresh Turn from the angle the unit then has.
        OffensiveUnit?.OnExitMaxAttackRangeCallback.remove(onTargetExitAttackRangeAction);
        targetToLookAt?.deregisterOnTargetCanNoLongerBeAttackedCallback(onTargetCanNoLongerBeAttackedAction);
    }

    private void onTargetExitAttackRange(AttackableTarget target)
    {
        // The unit's callback can report other targets than this one, so they are filtered out.
        if (IsStateActive && target == targetToLookAt) lookForNewTarget();
    }

    private void onTargetCanNoLongerBeAttacked(AttackableTarget target)
    {
        if (IsStateActive) lookForNewTarget();
    }
}
