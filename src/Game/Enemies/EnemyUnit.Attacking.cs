/*
 * Chooses whom an enemy attacks and connects its weapon to the unit's callbacks. getBestTarget
 * sorts the targets by distance and takes the first that canAttackTarget admits, while
 * attackSingleTargetInRange starts one attack state for a target in range. takeUpWeapon sets
 * CurrentPrimaryWeapon, fits the range spheres to it and registers the handlers that pass range
 * events on, separately for blocking obstacles and other targets.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Whom the enemy attacks: the nearest one that it may and can.</summary>
public partial class EnemyUnit
{
    /// <summary>Degrees to each side in which a ranged enemy attacks.</summary>
    public float attackMaxFovAngle = 80;

    /// <summary>
    /// Reused for each choice and emptied after it, so it keeps no target between calls.
    /// </summary>
    private readonly List<AttackableTarget> candidates = [];
    private readonly AttackableTargetByDistanceAsc sortByDistanceComparator = new();

    public float AttackMaxFovAngle => attackMaxFovAngle;

    public override AttackableTarget? getBestTarget(Weapon? weapon, IReadOnlyList<AttackableTarget> targets)
    {
        candidates.Clear();
        // Sorted as a copy, because the caller's list is read-only and must keep its order.
        for (var i = 0; i < targets.Count; i++) candidates.Add(targets[i]);
        // The comparator measures from this position, so it has to be set before the sort.
        sortByDistanceComparator.ComparisonPosition = Position;
        candidates.Sort(sortByDistanceComparator);
        AttackableTarget? best = null;
        // Stops at the first admitted target: with targets at 2, 5 and 9, and the one at 2
        // refused, the one at 5 wins and the one at 9 is not checked.
        for (var i = 0; i < candidates.Count && best is null; i++)
            if (canAttackTarget(weapon, candidates[i])) best = candidates[i];
        candidates.Clear();
        return best;
    }

    public override bool canAttackTarget(Weapon? weapon, AttackableTarget target)
    {
        if (!target.CanBeAttacked || !isAllowedToAttack(target) || !target.Attackers.IsAcceptingMore) return false;
        // A blocking obstacle may be attacked though it is shielded or weapons are not free; other
        // targets need both no shield and free weapons.
        if (!target.IsBlockingObstacle && (target.IsShielded || !IsWeaponsFree)) return false;
        if (IsPrimaryWeaponRanged && target.IsDynamicBlockingObstacle && !isSoonInTheWay(target)) return false;
        // Field of view and weapon count only for ranged enemies; others get true here even with a
        // null weapon.
        return !IsPrimaryWeaponRanged || (isTargetInFieldOfView(target) && weapon is not null && weapon.canTargetBeHit(target));
    }

    /// <summary>
    /// The limit itself still counts: with 80, a target 80 degrees off the forward direction is in
    /// view, one at 81 is not.
    /// </summary>
    public bool isTargetInFieldOfView(AttackableTarget target) =>
        MathUtils.angleBetween(Forward, target.Position - Position) <= attackMaxFovAngle;

    public virtual bool isAllowedToAttack(AttackableTarget target) => true;

    /// <summary>An attack on the target has ended.</summary>
    public virtual void onCompletedAttackingTarget(AttackableTarget? target) { }

    public override void getBestInRangeTargetAsync(Weapon? weapon, Action<AttackableTarget?> onComplete)
    {
        // The search runs at once, so onComplete is called before this method returns.
        logError("Async target sorting not supported on enemies - doing online");
        onComplete(getBestInRangeTarget(weapon));
    }

    /// <summary>A running attack stands still for the seconds.</summary>
    public void pauseAttacking(float pausePeriodSeconds)
    {
        if (UnitPrimaryStateManager?.CurrentState is { IsStateExitPending: false } and IPauseableAttackingState attack)
            attack.pause(pausePeriodSeconds);
    }

    /// <summary>Attacks the best target in range once; the walk goes on after it. The handler is always called, also when there is none.</summary>
    public void attackSingleTargetInRange(Action onSingleAttackComplete)
    {
        // canAttackTarget refuses targets that block nothing until this is set; it stays set after
        // the attack.
        IsWeaponsFree = true;
        if (CurrentPrimaryWeapon is not { } weapon || getBestInRangeTarget(weapon) is not { } target)
        {
            onSingleAttackComplete();
            return;
        }

        var attack = weapon.getAttackingState(UnitPrimaryStateManager!).withTargetToAttack(target).withDoNotAttackOtherTargets();
        attack.OnStateExitCallback.add(status =>
        {
            // The attack may turn to its target first.
            if (status != CompletionStatus.Interrupted) onSingleAttackComplete();
        });
        // If the current state is already leaving, the attack comes next; otherwise the unit is
        // diverted to it.
        if (UnitPrimaryStateManager!.CurrentState is { IsStateExitPending: true }) attack.executeNext();
        else attack.divertVia();
    }

    private void takeUpWeapon()
    {
        CurrentPrimaryWeapon = SceneObject.getComponentInChildren<Weapon>(includeInactive: true);
        if (CurrentPrimaryWeapon is not { } weapon) return;
        weapon.onWeaponParented(this, isPrimaryWeapon: true);
        if (SceneObject.getComponentInChildren<AttackableTargetTriggerEventDispatcher>(includeInactive: true) is { } range)
        {
            range.OnTriggerEnterCallbacks.add(onTargetEnterMaxAttackRange);
            range.OnTriggerExitCallbacks.add(onTargetLeaveMaxAttackRange);
        }
        else
        {
            logError("Must have a child AttackableTargetTriggerEventDispatcher to redirect weapon range trigger entry");
        }

        var volumes = new List<SphereCollider>();
        SceneObject.getComponentsInChildren(volumes, includeInactive: true);
        // The transform's scale enlarges a collider, so it is divided out: range 6 at scale 2
        // gives radius 3, which is 6 in the world.
        foreach (var volume in volumes)
            if (volume.SceneObject.Layer == GlobalLayers.enemyUnitWeaponRange) volume.Radius = weapon.Range.Max / volume.Transform.Scale.X;
        OnEnterMaxAttackRangeAndVisibleCallback.add(onEnterMaxAttackRangeAndVisible);
        OnExitMaxAttackRangeCallback.add(onExitMaxAttackRange);
    }

    private void onEnterMaxAttackRangeAndVisible(AttackableTarget target)
    {
        if (IsInCacheOrIsBeingPreparedForCached) return;
        (target.IsBlockingObstacle ? OnAttackableObstructionEnterRangeCallback : OnAttackableNonBlockingTargetEnterRangeCallback)
            .invoke(target);
    }

    private void onExitMaxAttackRange(AttackableTarget target)
    {
        if (IsInCacheOrIsBeingPreparedForCached) return;
        (target.IsBlockingObstacle ? OnAttackableObstructionExitRangeCallback : OnAttackableNonBlockingTargetExitRangeCallback)
            .invoke(target);
    }
}
