/*
 * Runs an attack on a fixed place. The caller sets the place with withLocation, and a range boost
 * if there is one, before executing the state. On entry a tower that faces the wrong way is sent
 * through a turning state; only an entry at the right angle starts the weapon's sequence and the
 * ObstructionWatch. From then on managedUpdate tests the line of fire when the watch says so, and
 * onStateExit undoes what the entry has set up.
 */
using System.Numerics;

namespace Redoubt;

/// <summary>
/// A tower's special attack on a place that the player has chosen, whoever is there. It fails when the weapon can no longer hit
/// the place.
/// </summary>
public abstract class AttackingLocationState : AttackingState
{
    private readonly Action onInflictingDamageCompleteAction;
    private float rangeBoostMultiplier = 1;
    /// <summary>
    /// True only once an entry has got past the turning step, so that onStateExit removes and ends
    /// just what was begun.
    /// </summary>
    private bool hasRegisteredCallbacks;

    protected AttackingLocationState() => onInflictingDamageCompleteAction = onInflictingDamageComplete;

    public Vector3? LocationToAttack { get; private set; }

    protected TowerUnit TowerUnit => field ??= UnitSceneObject.getRequiredComponent<TowerUnit>();

    private ObstructionWatch ObstructionWatch => field ??= new(TowerUnit);

    public AttackingLocationState withLocation(Vector3 location)
    {
        LocationToAttack = location;
        return this;
    }

    /// <summary>Of the weapon's range, while the special attack runs.</summary>
    public AttackingLocationState withRangeBoostFraction(float rangeBoostFraction)
    {
        rangeBoostMultiplier = rangeBoostFraction;
        return this;
    }

    public override bool isValidForExecution()
    {
        if (!base.isValidForExecution()) return false;
        if (LocationToAttack is not null) return true;
        logError("location to attack must be specified");
        return false;
    }

    public override void onStateEnter()
    {
        base.onStateEnter();
        // The base entry may already have ended or replaced this state, and the attack must not
        // start then.
        if (!IsCurrent) return;
        var location = LocationToAttack!.Value;
        UnitAnimationManager?.Attacking = true;
        if (!TowerUnit.isRotationAngleCorrectToLookAtPosition(location))
        {
            TowerUnit.getTurningToAngleState()
                .withTurnSpeed(TowerUnit.MaxTurnSpeed)
                .withTargetAngle(TowerUnit.getAngleOfLookPositionAroundYAxis(location))
                .divertVia();
            return;
        }

        // There is no target unit, so null is passed and the weapon gets the place alone.
        Weapon.onAttackSequenceStart(null, location);
        hasRegisteredCallbacks = true;
        UnitAnimationManager?.getAnimationStateExitCallback(AnimatorStateTags.InflictingDamage).add(onInflictingDamageCompleteAction);
        ObstructionWatch.begin();
    }

    public override bool managedUpdate()
    {
        if (!base.managedUpdate()) return false;
        // The watch waits half a second between tests: after a successful test at 10.6 seconds,
        // the next is due once 11.1 has passed.
        if (!ObstructionWatch.IsCheckDue) return true;
        if (Weapon.canTargetPositionBeHit(LocationToAttack!.Value, rangeBoostMultiplier))
        {
            ObstructionWatch.postpone();
            return true;
        }

        abortState();
        return false;
    }

    public override void resetInternalState()
    {
        // Forgets the place and the boost, so that a further use without withLocation fails in
        // isValidForExecution instead of attacking the old place.
        base.resetInternalState();
        (LocationToAttack, rangeBoostMultiplier) = (null, 1);
    }

    /// <summary>For the weapon's state to call when it fires.</summary>
    protected void startInflictingDamage() => UnitAnimationManager?.InflictingDamage = true;

    protected virtual void onInflictingDamageComplete() => UnitAnimationManager?.InflictingDamage = false;

    protected override void onStateExit(CompletionStatus status)
    {
        if (hasRegisteredCallbacks)
        {
            hasRegisteredCallbacks = false;
            UnitAnimationManager?.getAnimationStateExitCallback(AnimatorStateTags.InflictingDamage).remove(
                onInflictingDamageCompleteAction);
            ObstructionWatch.end();
        }

        // An interruption leaves Attacking set; any other ending clears it.
        if (status != CompletionStatus.Interrupted) UnitAnimationManager?.Attacking = false;
        // Stands outside the test above, so it also runs if the entry stopped before
        // onAttackSequenceStart.
        Weapon.onAttackSequenceEnd();
        base.onStateExit(status);
    }
}
