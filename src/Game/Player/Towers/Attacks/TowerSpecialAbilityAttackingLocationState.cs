/*
 * Attacks a fixed place, from aiming until exit. An entry at a wrong angle diverts through a turn
 * and returns early; one at the right angle starts the weapon's sequence, the animation listener
 * and the obstruction watch. Updates then test the place whenever the watch is due. The derived
 * state begins each shot with startInflictingDamage, and the end of the animation leads to
 * onInflictingDamageComplete.
 */
namespace Redoubt;

/// <summary>A special attack on a place that the player has chosen. It fails when the weapon can no longer hit the place.</summary>
public abstract class TowerSpecialAbilityAttackingLocationState<TWeapon> : TowerAttackingLocationState<TWeapon>
    where TWeapon : Weapon
{
    private readonly Action onInflictingDamageCompleteAction;
    private float rangeBoostMultiplier = 1;
    /// <summary>
    /// Stays false when an entry ends in a turn, so that the exit removes only what was added.
    /// </summary>
    private bool hasRegisteredCallbacks;

    protected TowerSpecialAbilityAttackingLocationState() => onInflictingDamageCompleteAction = onInflictingDamageComplete;

    private ObstructionWatch ObstructionWatch => field ??= new(TowerUnit);

    /// <summary>Of the weapon's range, while the special attack runs.</summary>
    public TowerSpecialAbilityAttackingLocationState<TWeapon> withRangeBoostFraction(float rangeBoostFraction)
    {
        // Kept as a factor, with 1 for the plain range: half as much again is 1.5, not 0.5.
        rangeBoostMultiplier = rangeBoostFraction;
        return this;
    }

    public override void onStateEnter()
    {
        base.onStateEnter();
        // The base entry may already have left this state, and then nothing may be started.
        if (UnitStateManager.CurrentState != this) return;
        var location = LocationToAttack!.Value;
        UnitAnimationManager?.Attacking = true;
        if (!TowerUnit.isRotationAngleCorrectToLookAtPosition(location))
        {
            TowerUnit.getTurningToAngleState()
                .withTurnSpeed(TowerUnit.MaxTurnSpeed)
                .withTargetAngle(getAngleAroundYAxisToFaceTarget(location))
                .divertVia();
            return;
        }

        Weapon.onAttackSequenceStart(null, location);
        hasRegisteredCallbacks = true;
        UnitAnimationManager?.registerAnimationStateExitEventListener(
            AnimatorStateTags.InflictingDamage, onInflictingDamageCompleteAction);
        ObstructionWatch.begin();
    }

    public override bool managedUpdate()
    {
        if (!base.managedUpdate()) return false;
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
        base.resetInternalState();
        // A boost must not carry over to a next use that sets none.
        rangeBoostMultiplier = 1;
    }

    /// <summary>For the weapon's state to call when it fires.</summary>
    protected void startInflictingDamage() => UnitAnimationManager?.InflictingDamage = true;

    protected virtual void onInflictingDamageComplete() => UnitAnimationManager?.InflictingDamage = false;

    protected override void onStateExit(CompletionStatus status)
    {
        if (hasRegisteredCallbacks)
        {
            hasRegisteredCallbacks = false;
            UnitAnimationManager?.deregisterAnimationStateExitEventListener(
                AnimatorStateTags.InflictingDamage, onInflictingDamageCompleteAction);
            ObstructionWatch.end();
        }

        // An interrupted attack goes on after its turn, so its animation is kept.
        if (status != CompletionStatus.Interrupted) UnitAnimationManager?.Attacking = false;
        Weapon.onAttackSequenceEnd();
        base.onStateExit(status);
    }
}
