using System.Numerics;

namespace Redoubt;

/// <summary>Fires volleys beside the tower's gun, each a full wait after the end of the last one, and ends with the gun's attack.</summary>
public sealed class TowerMissileAttackingState : AttackingTargetState
{
    private readonly Action<CompletionStatus> onParentStateExitAction;
    private readonly Action onVolleyCompleteAction;
    private bool isWeaponFiring;

    public TowerMissileAttackingState()
    {
        onParentStateExitAction = onParentStateExit;
        onVolleyCompleteAction = onVolleyComplete;
    }

    protected override bool CanExitState => base.CanExitState && !isWeaponFiring;

    private new TowerMissileLauncher Weapon => (TowerMissileLauncher)base.Weapon;

    private TowerUnit TowerUnit => field ??= UnitSceneObject.getRequiredComponent<TowerUnit>();

    private FireCycle FireCycle => field ??= new(TowerUnit, onWeaponReadyToFire);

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

        ParentState!.OnStateExitCallback.add(onParentStateExitAction);
        if (TowerUnit.IsSpecialAttackInProgress) abortState();
        else FireCycle.begin(Weapon);
    }

    /// <summary>The rack is needed for something else.</summary>
    public void abortCurrentVolleyAndExit()
    {
        Weapon.abortCurrentVolley();
        if (IsStateActive) abortState();
    }

    public override void resetInternalState()
    {
        base.resetInternalState();
        isWeaponFiring = false;
    }

    protected override void lookForNewTarget() => TargetToAttack = TowerUnit.getBestInRangeTarget(Weapon);

    protected override void onStateExit(CompletionStatus status)
    {
        ParentState?.OnStateExitCallback.remove(onParentStateExitAction);
        Weapon.onAttackSequenceEnd();
        base.onStateExit(status);
        FireCycle.end();
    }

    /// <summary>Without a target it waits for the gun's next one.</summary>
    private void onWeaponReadyToFire()
    {
        lookForNewTarget();
        if (TargetToAttack is not { } target)
        {
            FireCycle.stayLoaded();
            return;
        }

        isWeaponFiring = true;
        Weapon.fireVolley(target, onVolleyCompleteAction);
    }

    private void onVolleyComplete()
    {
        isWeaponFiring = false;
        FireCycle.goOn();
    }

    private void onParentStateExit(CompletionStatus parentCompletionStatus)
    {
        if (IsStateActive) UnitStateManager.requestCurrentStateExit(parentCompletionStatus);
    }
}
