/*
 * Listens for changes of targeting mode while it turns, and searches again when one comes or when
 * the base class asks for another target. The search answers through a callback, which keeps the
 * turn, starts an attack on a better target, or goes to idle.
 */
namespace Redoubt;

/// <summary>Turns the tower to the target that it is about to attack. When that is lost it looks for another one.</summary>
public abstract class TowerBaseTurningToAttackTargetState : TurningToAttackTargetState
{
    private readonly Action<AttackableTarget?> onSearchForNewTargetCompleteAction;
    private readonly Action onTargetingModeChangeAction;
    private int generationOnTargetSearchStart;

    protected TowerBaseTurningToAttackTargetState()
    {
        onSearchForNewTargetCompleteAction = onSearchForNewTargetComplete;
        onTargetingModeChangeAction = lookForNewTarget;
    }

    private TowerUnit TowerUnit => field ??= UnitSceneObject.getRequiredComponent<TowerUnit>();

    public override void onStateEnter()
    {
        base.onStateEnter();
        // The base entry may already have led to another state, which must not leave a handler
        // registered here.
        if (IsCurrent) TowerUnit.OnTargetingModeChangeCallback.add(onTargetingModeChangeAction);
    }

    protected override void onStateExit(CompletionStatus status)
    {
        base.onStateExit(status);
        TowerUnit.OnTargetingModeChangeCallback.remove(onTargetingModeChangeAction);
    }

    protected override void lookForNewTarget()
    {
        if (!CanAttackOtherTargets || !IsStateActive) return;
        // Marks which use of this state asked: an answer to a search begun in generation 7 is
        // dropped once Generation is 8.
        generationOnTargetSearchStart = Generation;
        TowerUnit.getBestInRangeTargetAsync(TowerUnit.CurrentPrimaryWeapon, onSearchForNewTargetCompleteAction);
    }

    private void onSearchForNewTargetComplete(AttackableTarget? target)
    {
        if (!IsStateActive || !IsCurrent || Generation != generationOnTargetSearchStart) return;
        // The best target is still the present one, so the turn goes on undisturbed.
        if (target is not null && target == TargetToAttack) return;
        UnitStateManager.clearQueuedStates();
        if (target is not null)
        {
            TowerUnit.CurrentPrimaryWeapon!.getAttackingState(UnitStateManager).withTargetToAttack(target).executeImmediately();
            return;
        }

        // Nobody is left to attack, so the tower idles with the timeout that later folds it.
        UnitAnimationManager?.Attacking = false;
        ((TowerUnitPrimaryStateManager)UnitStateManager).getIdleStateWithTimeout().executeImmediately();
    }
}
