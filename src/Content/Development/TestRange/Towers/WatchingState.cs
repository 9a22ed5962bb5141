/*
 * Waits until there is a target, then hands over to turning and attacking. Targets come in three
 * ways: from the range callback registered on entry, from one search started on entry, and from a
 * recheck in managedUpdate of those in range that couldn't be attacked before. All three lead to
 * attack, which starts the turn at once and queues the weapon's attacking state behind it.
 */
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>Waits for a target, then turns to it and attacks it.</summary>
internal class WatchingState : IdleState
{
    private readonly Action<AttackableTarget?> attackAction;

    public WatchingState(SceneObject unitSceneObject, UnitStateManager unitStateManager) : base(unitSceneObject, unitStateManager)
    {
        Tower = unitSceneObject.getComponent<OffensiveUnit>()!;
        attackAction = attack;
    }

    protected OffensiveUnit Tower { get; }

    public override void onStateEnter()
    {
        base.onStateEnter();
        Tower.registerOnEnterMaxAttackRangeAndVisibleCallbacks(attackAction);
        if (Tower.IsWeaponsFree) Tower.getBestInRangeTargetAsync(Tower.CurrentPrimaryWeapon, attackAction);
    }

    public override bool managedUpdate()
    {
        if (!base.managedUpdate()) return false;
        if (Tower is not { IsWeaponsFree: true, NumberOfTargetsInRangeThatCannotBeAttacked: > 0 }) return true;
        if (Tower.updateStatusOfInRangeTargetsThatCannotBeAttacked() is not { } target) return true;
        attack(target);
        return false;
    }

    protected override void onStateExit(CompletionStatus status)
    {
        base.onStateExit(status);
        Tower.deRegisterOnEnterMaxAttackRangeAndVisibleCallbacks(attackAction);
    }

    private void attack(AttackableTarget? target)
    {
        // A search may find nothing, or answer when another state already runs; a late answer must
        // not interrupt that state.
        if (target is null || !IsStateActive || UnitStateManager.CurrentState != this) return;
        var attacking = Tower.CurrentPrimaryWeapon!.getAttackingState(UnitStateManager).withTargetToAttack(target);
        UnitStateManager.getStateInstance<TurningToAttackTargetState>()
            .withTargetToLookAt(target).withTurnSpeed(Tower.MaxTurnSpeed).executeImmediately();
        attacking.queue();
    }
}
