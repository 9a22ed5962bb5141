using Redoubt.Engine;

namespace Redoubt;

/// <summary>Waits, and attacks what comes into range.</summary>
public sealed class EnemyIdleState : IdleState, IEnemyUnitState
{
    private readonly EnemyUnit enemyUnit;
    private readonly Action<AttackableTarget> onEnterMaxAttackRangeAction;

    public EnemyIdleState(SceneObject unitSceneObject, UnitStateManager unitStateManager) : base(unitSceneObject, unitStateManager)
    {
        enemyUnit = unitSceneObject.getComponent<EnemyUnit>()!;
        onEnterMaxAttackRangeAction = onEnterMaxAttackRange;
    }

    public override void onStateEnter()
    {
        base.onStateEnter();
        enemyUnit.registerOnEnterMaxAttackRangeAndVisibleCallbacks(onEnterMaxAttackRangeAction);
    }

    protected override void onStateExit(CompletionStatus status)
    {
        base.onStateExit(status);
        enemyUnit.deRegisterOnEnterMaxAttackRangeAndVisibleCallbacks(onEnterMaxAttackRangeAction);
    }

    private void onEnterMaxAttackRange(AttackableTarget target)
    {
        if (!IsStateActive || enemyUnit.CurrentPrimaryWeapon is not { } weapon || !target.isAcceptingMoreAttackers()) return;
        if (!target.IsBlockingObstacle && !enemyUnit.canAttackTarget(weapon, target)) return;
        weapon.getAttackingState(UnitStateManager).withTargetToAttack(target).executeNext();
        endStateSuccessfuly();
    }
}
