/*
 * Adds to the plain turn a handler for targets that come into range, if that was asked for before
 * entry. Such a target replaces the turn with an attack, unless weapons are held or a special
 * attack is running. Leaving the state removes the handler.
 */
namespace Redoubt;

/// <summary>Turns the tower; on the way to its rest it may still be called back by a target.</summary>
public abstract class TowerBaseTurningToAngleState : TurningToAngleState
{
    private readonly Action<AttackableTarget> onEnterMaxAttackRangeAction;
    private bool attackTargetsEnteringRange;

    protected TowerBaseTurningToAngleState() => onEnterMaxAttackRangeAction = onEnterMaxAttackRange;

    private TowerUnit TowerUnit => field ??= UnitSceneObject.getRequiredComponent<TowerUnit>();

    public TowerBaseTurningToAngleState doAttackTargetsEnteringRange(bool doAttack)
    {
        attackTargetsEnteringRange = doAttack;
        return this;
    }

    public override void onStateEnter()
    {
        base.onStateEnter();
        if (attackTargetsEnteringRange) TowerUnit.OnEnterMaxAttackRangeAndVisibleCallback.add(onEnterMaxAttackRangeAction);
    }

    public override void resetInternalState()
    {
        base.resetInternalState();
        attackTargetsEnteringRange = false;
    }

    protected override void onStateExit(CompletionStatus status)
    {
        base.onStateExit(status);
        // Done whatever the flag says, so a flag changed after entry can't leave the handler
        // behind.
        TowerUnit.OnEnterMaxAttackRangeAndVisibleCallback.remove(onEnterMaxAttackRangeAction);
    }

    private void onEnterMaxAttackRange(AttackableTarget target)
    {
        if (!IsStateActive || !IsCurrent) return;
        if (!TowerUnit.IsWeaponsFree || TowerUnit.IsSpecialAttackInProgress) return;
        // Otherwise the folding state that waits for the end of this turn would still follow the
        // attack.
        UnitStateManager.clearQueuedStates();
        TowerUnit.CurrentPrimaryWeapon!.getAttackingState(UnitStateManager).withTargetToAttack(target).executeImmediately();
    }
}
