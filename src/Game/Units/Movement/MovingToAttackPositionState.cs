/*
 * Walks a unit to a position from which it can attack a given target, and queues the attacking
 * state once it arrives. While it runs, it listens for the target becoming unattackable, which
 * aborts the move, and, for a ranged primary weapon, for obstructions coming into range, which
 * divert it through an attack on them. Both listeners are added on entry and removed on exit. The
 * target must be set before validation and must stay set until the exit has run.
 */
namespace Redoubt;

/// <summary>
/// Moves to where the unit can attack its target, then attacks it. With a ranged weapon it also stops on the way for every
/// obstruction that comes into range.
/// </summary>
public sealed class MovingToAttackPositionState : MovingToPositionState
{
    /// <summary>
    /// Held in fields so that adding and removing use the same delegate and no entry allocates a
    /// new one.
    /// </summary>
    private readonly Action<AttackableTarget> onEnterWeaponAttackRangeAction;
    private readonly Action<AttackableTarget> onTargetCanNoLongerBeAttackedAction;
    private AttackableTargetDesc? targetToAttack;
    private bool goesAllTheWay;

    public MovingToAttackPositionState()
    {
        onEnterWeaponAttackRangeAction = onEnterWeaponAttackRange;
        onTargetCanNoLongerBeAttackedAction = onTargetCanNoLongerBeAttacked;
    }

    public MovingToAttackPositionState withTargetToAttack(AttackableTarget target)
    {
        targetToAttack = new(target);
        return this;
    }

    /// <summary>Whatever comes into range before: only the position itself has room for the unit.</summary>
    public MovingToAttackPositionState withoutStopping()
    {
        goesAllTheWay = true;
        return this;
    }

    public override bool isValidForExecution()
    {
        if (!base.isValidForExecution()) return false;
        if (targetToAttack is not null) return true;
        Unit!.logException("Target to attack must be specified");
        return false;
    }

    public override void onStateEnter()
    {
        base.onStateEnter();
        if (!IsCurrent) return;
        // The target must be of the same generation as when it was given and still open to attack.
        if (targetToAttack is not { HasGenerationChanged: false, AttackableTarget: { CanBeAttacked: true } target })
        {
            // Lost while the state waited.
            abortState();
            return;
        }

        target.registerOnTargetCanNoLongerBeAttackedCallback(onTargetCanNoLongerBeAttackedAction);
        if (!goesAllTheWay && DynamicOffensiveUnit is { IsPrimaryWeaponRanged: true } unit)
            unit.OnAttackableObstructionEnterRangeCallback.add(onEnterWeaponAttackRangeAction);
    }

    public override void resetInternalState()
    {
        base.resetInternalState();
        targetToAttack = null;
        goesAllTheWay = false;
    }

    /// <summary>
    /// Runs for each way of ending, so no callback outlives the move. Only a successful arrival
    /// leads on to the attack; an interrupted or aborted move starts none.
    /// </summary>
    protected override void onStateExit(CompletionStatus status)
    {
        base.onStateExit(status);
        var target = targetToAttack!.Value.AttackableTarget;
        target.deregisterOnTargetCanNoLongerBeAttackedCallback(onTargetCanNoLongerBeAttackedAction);
        DynamicOffensiveUnit?.OnAttackableObstructionEnterRangeCallback.remove(onEnterWeaponAttackRangeAction);
        if (status == CompletionStatus.Successful) getAttackingState(target)?.executeNext();
    }

    /// <summary>
    /// Null when the unit can't attack or holds no primary weapon; the callers then simply skip the
    /// attack.
    /// </summary>
    private AttackingTargetState? getAttackingState(AttackableTarget target) =>
        DynamicOffensiveUnit?.CurrentPrimaryWeapon?.getAttackingState(UnitStateManager).withTargetToAttack(target);

    private void onEnterWeaponAttackRange(AttackableTarget target)
    {
        if (IsStateActive && IsCurrent) getAttackingState(target)?.divertVia();
    }

    private void onTargetCanNoLongerBeAttacked(AttackableTarget target)
    {
        if (IsStateActive && IsCurrent) abortState();
    }
}
