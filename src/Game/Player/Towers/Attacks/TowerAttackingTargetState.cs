/*
 * Aborts on entry if the target is missing or out of range; otherwise it looks for a new target
 * whenever the tower's targeting mode changes during the attack.
 */
namespace Redoubt;

/// <summary>The base of all attacks of a tower on one target.</summary>
public abstract class TowerAttackingTargetState<TWeapon> : AttackingTargetState<TWeapon> where TWeapon : Weapon
{
    private readonly Action onTargetingModeChangeAction;

    protected TowerAttackingTargetState() => onTargetingModeChangeAction = lookForNewTarget;

    protected TowerUnit TowerUnit => field ??= UnitSceneObject.getRequiredComponent<TowerUnit>();

    public override void onStateEnter()
    {
        if (TargetToAttack is not { } target || !TowerUnit.isTargetInRanged(target))
        {
            abortState();
            return;
        }

        base.onStateEnter();
        // The base entry may already have led to another state, so the listener is added only
        // while this one is current.
        if (UnitStateManager.CurrentState == this) TowerUnit.OnTargetingModeChangeCallback.add(onTargetingModeChangeAction);
    }

    protected override void onStateExit(CompletionStatus status)
    {
        base.onStateExit(status);
        TowerUnit.OnTargetingModeChangeCallback.remove(onTargetingModeChangeAction);
    }
}
