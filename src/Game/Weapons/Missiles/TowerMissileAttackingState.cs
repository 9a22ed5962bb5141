namespace Redoubt;

/// <summary>Fires volleys beside the tower's gun, each a full wait after the end of the last one.</summary>
public sealed class TowerMissileAttackingState : TowerSecondaryAttackingState<TowerMissileLauncher>
{
    private readonly Action onVolleyCompleteAction;
    private bool isWeaponFiring;

    public TowerMissileAttackingState() => onVolleyCompleteAction = onVolleyComplete;

    private FireCycle FireCycle => field ??= new(TowerUnit, onWeaponReadyToFire);

    protected override bool CanExitState => base.CanExitState && !isWeaponFiring;

    public override void onStateEnter()
    {
        base.onStateEnter();
        if (UnitStateManager.CurrentState != this) return;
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

    protected override void onStateExit(CompletionStatus status)
    {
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
}
