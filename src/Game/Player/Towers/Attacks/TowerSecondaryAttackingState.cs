/*
 * Runs a second weapon for as long as its parent, a state of the tower's primary state manager, is
 * current. Entry hooks the parent's exit, that exit ends this state with the same status, and
 * onStateExit unhooks again. It looks for targets by itself and changes them without a change of
 * state.
 */
using System.Numerics;

namespace Redoubt;

/// <summary>Fires a second weapon beside the main attack, and ends with it.</summary>
public abstract class TowerSecondaryAttackingState<TWeapon> : TowerAttackingTargetState<TWeapon>
    where TWeapon : Weapon
{
    private readonly Action<CompletionStatus> onParentStateExitAction;

    protected TowerSecondaryAttackingState() => onParentStateExitAction = onParentStateExit;

    public override bool isValidForExecution()
    {
        if (!base.isValidForExecution()) return false;
        if (ParentState is not null) return true;
        logError("Parent state must be specified");
        return false;
    }

    /// <summary>It finds its own targets, so it begins without one.</summary>
    public override void onStateEnter()
    {
        Weapon.onAttackSequenceStart(null, Vector3.Zero);
        if (TowerUnit.UnitPrimaryStateManager!.CurrentState != ParentState)
        {
            // It had to wait, and the main attack is over.
            abortState();
            return;
        }

        ParentState!.withStateExitCallback(onParentStateExitAction);
    }

    protected override void onStateExit(CompletionStatus status)
    {
        // Otherwise a parent that outlives this state would still call it at its own exit.
        ParentState?.deregisterOnStateExitCallback(onParentStateExitAction);
        Weapon.onAttackSequenceEnd();
        base.onStateExit(status);
    }

    protected override void onPrimaryTargetCanNoLongerBeAttacked(AttackableTarget primaryTarget)
    {
        if (IsStateActive) lookForNewTarget();
    }

    protected override void lookForNewTarget()
    {
        if (CanAttackOtherTargets) TargetToAttack = TowerUnit.getBestInRangeTarget(Weapon);
    }

    private void onParentStateExit(CompletionStatus parentCompletionStatus)
    {
        // The request goes to whichever state is current, hence the test. A parent interrupted for
        // a turn starts the second weapon again when it re-enters.
        if (IsStateActive) UnitStateManager.requestCurrentStateExit(parentCompletionStatus);
    }
}
