/*
 * Decides what the tower shoots at. In the default targeting mode a priority target of the
 * player's units goes before the choice of the base class, whether the tower looks for a target
 * itself or requestAttackPriorityTarget presses one on it. In other modes priority targets are
 * passed over, and both weapons share the strategies of the chosen mode. The default strategies
 * depend on whether the primary weapon reaches the command centre, an answer that is kept until
 * activation or release clears it.
 */
namespace Redoubt;

public partial class TowerUnit
{
    /// <summary>
    /// Null means not worked out yet. A change of weapon or range leaves a kept answer as it is
    /// until this is set to null again.
    /// </summary>
    private bool? isInRangeOfUnitToProtect;
    private AttackableTarget? currentPriorityTarget;

    public int NumberOfTargetsInRange => TargetsInRange.Count;

    /// <summary>Whether the primary weapon reaches the command centre.</summary>
    public bool IsInRangeOfUnitToProtect => isInRangeOfUnitToProtect ??= reachesUnitToProtect();

    /// <summary>The player's units attack it first, and this tower does so now.</summary>
    public AttackableTarget? CurrentPriorityTarget
    {
        get => currentPriorityTarget;
        set
        {
            // Setting the same target again must not register the callbacks twice.
            if (currentPriorityTarget == value) return;
            currentPriorityTarget?.deregisterOnTargetCanNoLongerBeAttackedCallback(onPriorityTargetLost);
            OnExitMaxAttackRangeCallback.remove(onTargetLeavesAttackRange);
            currentPriorityTarget = value;
            if (value is null) return;
            OnExitMaxAttackRangeCallback.add(onTargetLeavesAttackRange);
            value.registerOnTargetCanNoLongerBeAttackedCallback(onPriorityTargetLost);
        }
    }

    public override AttackableTarget? getBestTarget(Weapon? weapon, IReadOnlyList<AttackableTarget> targets) =>
        findPriorityTarget(weapon, targets) ?? base.getBestTarget(weapon, targets);

    /// <summary>Asked of every tower that has the target in range.</summary>
    public void requestAttackPriorityTarget(AttackableTarget targetToAttack)
    {
        if (TargetingMode != TargetingMode.Default || CurrentPriorityTarget is not null || IsSpecialAttackInProgress) return;
        var isAttacked = CurrentPrimaryTarget == targetToAttack;
        // A target that this tower already attacks needs no further place among its attackers.
        if (!isAttacked && !targetToAttack.Attackers.IsAcceptingMore) return;
        // Only now: an idle tower looks again and again for those who hid, and for nobody else.
        trackIfInRangeTargetCanBeAttacked(CurrentPrimaryWeapon, targetToAttack);
        if (isAttacked)
        {
            CurrentPriorityTarget = targetToAttack;
            return;
        }

        // Has to come before the attack is queued, as it may clear the queue and would drop the
        // attack with it.
        var mustUnfold = unfoldFirst();
        var attacking = CurrentPrimaryWeapon!.getAttackingState(UnitPrimaryStateManager!).withTargetToAttack(targetToAttack);
        if (mustUnfold) attacking.queue();
        else attacking.executeImmediately();
    }

    protected override void getBestTargetAsync(
        Weapon? weapon, IReadOnlyList<AttackableTarget> targets, Action<AttackableTarget?> onComplete)
    {
        // With a priority target, onComplete is called before this method returns.
        if (findPriorityTarget(weapon, targets) is { } target) onComplete(target);
        else base.getBestTargetAsync(weapon, targets, onComplete);
    }

    private AttackableTarget? findPriorityTarget(Weapon? weapon, IReadOnlyList<AttackableTarget> targets)
    {
        if (TargetingMode != TargetingMode.Default || PlayerUnits is not { PriorityTargetCount: > 0 } units) return null;
        for (var i = 0; i < targets.Count; i++)
        {
            var target = targets[i];
            // The first match in list order wins. The tracking check stands last, so that it runs
            // only for priority targets that can be attacked.
            if (target.CanBeAttacked && units.isPriorityTarget(target) && trackIfInRangeTargetCanBeAttacked(weapon, target)) return target;
        }

        return null;
    }

    /// <summary>Whether what comes next has to wait until the tower has unfolded.</summary>
    private bool unfoldFirst()
    {
        var states = UnitPrimaryStateManager!;
        switch (states.CurrentState)
        {
            case TowerDeactivatedState:
                // An unfolding that is already next in the queue is left alone rather than started
                // a second time.
                if (states.peekNext() is not TowerActivatingState) getTowerActivatingState().executeImmediately();
                return true;
            case TowerBaseDeactivatingState:
                // The folding isn't broken off here; the unfolding waits in the queue behind it.
                getTowerActivatingState().queue();
                return true;
            case TowerActivatingState:
                states.clearQueuedStates();
                return true;
            default:
                states.clearQueuedStates();
                return false;
        }
    }

    private void onTargetLeavesAttackRange(AttackableTarget target)
    {
        if (target == CurrentPriorityTarget) CurrentPriorityTarget = null;
    }

    private void onPriorityTargetLost(AttackableTarget target) => onTargetLeavesAttackRange(target);

    /// <summary>At each placement too, as it depends on what the tower reaches.</summary>
    internal void applyTargetingMode()
    {
        if (TargetingMode == TargetingMode.Default)
        {
            // The strategies come from the descriptors, which a weapon swap exchanges, so this
            // method has to run again after each swap.
            Prioritisation.PrimaryTargetPrioritisationStrategies = getStrategies(PrimaryWeaponDesc);
            Prioritisation.SecondaryTargetPrioritisationStrategies = getStrategies(SecondaryWeaponDesc);
            return;
        }

        var hierarchy = TowerBehaviourAssistant.Instance.getTargetPrioritisationHierarchy(TargetingMode);
        Prioritisation.PrimaryTargetPrioritisationStrategies = Prioritisation.SecondaryTargetPrioritisationStrategies =
            hierarchy.DefaultTargetPrioritisationStrategies;
    }

    private TargetPrioritisationStrategy[] getStrategies(UnitWeaponDesc desc)
    {
        if (desc.SharedTargetPrioritisationHierarchy is not { } shared) return [];
        return IsInRangeOfUnitToProtect
            ? shared.UnitToProtectInRangeTargetPrioritisationStrategies
            : shared.DefaultTargetPrioritisationStrategies;
    }

    /// <summary>
    /// Without a weapon, a command centre or its range helper the answer is false, and
    /// IsInRangeOfUnitToProtect keeps that answer too.
    /// </summary>
    private bool reachesUnitToProtect() =>
        CurrentPrimaryWeapon is { } weapon
        && SceneManager.Instance.UnitToProtect?.AttackTargetRangeHelper is { } helper
        && helper.isInRange(weapon.Position, weapon.Range.Max);
}
