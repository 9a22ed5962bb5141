/*
 * Finds targets in three ways: a callback when one enters range, one search on entry, and checks
 * during updates while targets in range can't be attacked yet. Each leads to
 * invokeTargetEnterAttackRangeStateChange, which attacks here and which a subclass can replace, as
 * the folded state does to unfold first. Held weapons stop all three.
 */
namespace Redoubt;

/// <summary>Watches for targets, also for those that hide in range, and attacks the first one.</summary>
public class TowerIdleState : IdleState
{
    private const float TargetMonitoringPeriodInSeconds = 0.5f;

    private readonly Action<AttackableTarget> onEnterMaxAttackRangeAction;
    private readonly Action<AttackableTarget?> onSearchForNewTargetCompleteAction;
    /// <summary>
    /// What the last update saw, so that the next one can tell when hidden targets newly appear.
    /// </summary>
    private bool isMonitoringHiddenTargets;
    private float nextCheckTargetsTime;

    public TowerIdleState()
    {
        onEnterMaxAttackRangeAction = onEnterAttackRange;
        onSearchForNewTargetCompleteAction = onSearchForNewTargetComplete;
    }

    protected TowerUnit TowerUnit => field ??= UnitSceneObject.getRequiredComponent<TowerUnit>();

    public override void onStateEnter()
    {
        base.onStateEnter();
        // Starts as true so that the first update keeps the time set below instead of starting the
        // wait anew.
        isMonitoringHiddenTargets = true;
        nextCheckTargetsTime = TimeManager.TimeSinceLevelLoaded + TargetMonitoringPeriodInSeconds;
        TowerUnit.OnEnterMaxAttackRangeAndVisibleCallback.add(onEnterMaxAttackRangeAction);
        // Last, as it may answer at once.
        if (TowerUnit.IsWeaponsFree)
            TowerUnit.getBestInRangeTargetAsync(TowerUnit.CurrentPrimaryWeapon, onSearchForNewTargetCompleteAction);
    }

    public override bool managedUpdate()
    {
        if (!base.managedUpdate()) return false;
        var wasMonitoring = isMonitoringHiddenTargets;
        isMonitoringHiddenTargets = TowerUnit.NumberOfTargetsInRangeThatCannotBeAttacked > 0;
        if (!isMonitoringHiddenTargets) return true;
        var now = TimeManager.TimeSinceLevelLoaded;
        // The wait begins when hidden targets appear after there were none: seen at 10.0, they are
        // first checked in an update later than 10.5.
        if (!wasMonitoring) nextCheckTargetsTime = now + TargetMonitoringPeriodInSeconds;
        if (now <= nextCheckTargetsTime || !TowerUnit.IsWeaponsFree) return true;
        if (TowerUnit.updateStatusOfInRangeTargetsThatCannotBeAttacked() is not { } target) return true;
        invokeTargetEnterAttackRangeStateChange(target);
        // The state change has been requested, so the caller gets the same answer that stops this
        // method when the base gives it.
        return false;
    }

    public void onEnterAttackRange(AttackableTarget targetEnteringAttackRange)
    {
        // Callback and search answers both pass here, and either may come when the state is no
        // longer current.
        if (IsStateActive && IsCurrent && TowerUnit.IsWeaponsFree)
            invokeTargetEnterAttackRangeStateChange(targetEnteringAttackRange);
    }

    protected override void onStateExit(CompletionStatus status)
    {
        base.onStateExit(status);
        TowerUnit.OnEnterMaxAttackRangeAndVisibleCallback.remove(onEnterMaxAttackRangeAction);
    }

    /// <summary>When the time is up the state ends only in favour of one that waits.</summary>
    protected override bool processStateExitTimerDue() =>
        UnitStateManager.ItemsQueuedCount > 0 && base.processStateExitTimerDue();

    protected virtual void invokeTargetEnterAttackRangeStateChange(AttackableTarget target) =>
        TowerUnit.CurrentPrimaryWeapon!.getAttackingState(UnitStateManager).withTargetToAttack(target).executeImmediately();

    private void onSearchForNewTargetComplete(AttackableTarget? target)
    {
        if (target is not null) onEnterAttackRange(target);
    }
}
