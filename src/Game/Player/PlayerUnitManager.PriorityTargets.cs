namespace Redoubt;

/// <summary>Enemies that have attacked the command centre come first, for as long as they live.</summary>
public sealed partial class PlayerUnitManager
{
    private readonly HashSet<AttackableTarget> priorityTargets = [];
    private readonly Action<AttackableTarget> onPriorityTargetCanNoLongerBeAttackedAction;

    public PlayerUnitManager() => onPriorityTargetCanNoLongerBeAttackedAction = onPriorityTargetCanNoLongerBeAttacked;

    public int PriorityTargetCount => priorityTargets.Count;

    public bool isPriorityTarget(AttackableTarget target) => priorityTargets.Contains(target);

    /// <summary>Also asks the towers again when the target is known.</summary>
    public void registerPriorityTarget(AttackableTarget target)
    {
        if (!target.CanBeAttacked) return;
        if (priorityTargets.Add(target))
            target.registerOnTargetCanNoLongerBeAttackedCallback(onPriorityTargetCanNoLongerBeAttackedAction);
        // By index, as a tower may leave the list meanwhile.
        for (var i = 0; i < activeTowerUnits.Count; i++)
        {
            var tower = activeTowerUnits[i];
            if (tower.IsWeaponsFree && tower.isTargetInRangeAndCanBeAttacked(target)) tower.requestAttackPriorityTarget(target);
        }
    }

    private void onPriorityTargetCanNoLongerBeAttacked(AttackableTarget target)
    {
        target.deregisterOnTargetCanNoLongerBeAttackedCallback(onPriorityTargetCanNoLongerBeAttackedAction);
        priorityTargets.Remove(target);
    }
}
