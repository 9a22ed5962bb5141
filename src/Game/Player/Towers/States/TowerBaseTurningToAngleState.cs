using Redoubt.Engine;

namespace Redoubt;

/// <summary>Turns the tower; on the way to its rest it may still be called back by a target.</summary>
public abstract class TowerBaseTurningToAngleState : TurningToAngleState, ITowerUnitPrimaryState
{
    private readonly TowerUnit towerUnit;
    private readonly Action<AttackableTarget> onEnterMaxAttackRangeAction;
    private bool attackTargetsEnteringRange;

    protected TowerBaseTurningToAngleState(SceneObject unitSceneObject, UnitStateManager unitStateManager)
        : base(unitSceneObject, unitStateManager)
    {
        towerUnit = unitSceneObject.getRequiredComponent<TowerUnit>();
        onEnterMaxAttackRangeAction = onEnterMaxAttackRange;
    }

    public TowerBaseTurningToAngleState doAttackTargetsEnteringRange(bool doAttack)
    {
        attackTargetsEnteringRange = doAttack;
        return this;
    }

    public override void onStateEnter()
    {
        base.onStateEnter();
        if (attackTargetsEnteringRange) towerUnit.registerOnEnterMaxAttackRangeAndVisibleCallbacks(onEnterMaxAttackRangeAction);
    }

    public override void resetInternalState()
    {
        base.resetInternalState();
        attackTargetsEnteringRange = false;
    }

    protected override void onStateExit(CompletionStatus status)
    {
        base.onStateExit(status);
        towerUnit.deRegisterOnEnterMaxAttackRangeAndVisibleCallbacks(onEnterMaxAttackRangeAction);
    }

    private void onEnterMaxAttackRange(AttackableTarget target)
    {
        if (!IsStateActive || UnitStateManager.CurrentState != this) return;
        if (!towerUnit.IsWeaponsFree || towerUnit.IsSpecialAttackInProgress) return;
        UnitStateManager.clearQueuedStates();
        towerUnit.CurrentPrimaryWeapon!.getAttackingState(UnitStateManager).withTargetToAttack(target).executeImmediately();
    }
}
