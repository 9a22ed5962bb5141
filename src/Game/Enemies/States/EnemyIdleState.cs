/*
 * Listens, while the state runs, for visible targets that enter the maximum attack range. The
 * first suitable one gets the weapon's attacking state queued, and the idle state ends to make way
 * for it.
 */
namespace Redoubt;

/// <summary>Waits, and attacks what comes into range.</summary>
public sealed class EnemyIdleState : IdleState
{
    private readonly Action<AttackableTarget> onEnterMaxAttackRangeAction;

    public EnemyIdleState() => onEnterMaxAttackRangeAction = onEnterMaxAttackRange;

    private EnemyUnit EnemyUnit => field ??= UnitSceneObject.getComponent<EnemyUnit>()!;

    public override void onStateEnter()
    {
        base.onStateEnter();
        EnemyUnit.OnEnterMaxAttackRangeAndVisibleCallback.add(onEnterMaxAttackRangeAction);
    }

    protected override void onStateExit(CompletionStatus status)
    {
        base.onStateExit(status);
        EnemyUnit.OnEnterMaxAttackRangeAndVisibleCallback.remove(onEnterMaxAttackRangeAction);
    }

    private void onEnterMaxAttackRange(AttackableTarget target)
    {
        if (!IsStateActive || EnemyUnit.CurrentPrimaryWeapon is not { } weapon || !target.Attackers.IsAcceptingMore) return;
        // A blocking obstacle is attacked without asking canAttackTarget.
        if (!target.IsBlockingObstacle && !EnemyUnit.canAttackTarget(weapon, target)) return;
        // Queued before this state ends, so that the attack is there to follow it.
        weapon.getAttackingState(UnitStateManager).withTargetToAttack(target).executeNext();
        endStateSuccessfully();
    }
}
