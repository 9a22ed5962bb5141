using Redoubt.Engine;

namespace Redoubt;

public abstract partial class OffensiveUnit
{
    /// <summary>The kinds of units that this one attacks.</summary>
    public SecondaryLayer attackableSecondaryLayerMask;

    private readonly List<AttackableTarget> targetsInRange = [];
    private readonly List<AttackableTarget> targetsInRangeThatCannotBeAttacked = [];
    private readonly List<AttackableTarget> targetsBelowMinimumRange = [];
    private readonly List<Collider> blockingObstructionsInRange = [];
    private readonly List<(AttackableTarget Target, int Step)> targetsToAnnounce = [];
    private SecondaryLayer originalAttackableSecondaryLayerMask;
    private Routine? announcements;

    public SecondaryLayer AttackableLayerMask
    {
        get => attackableSecondaryLayerMask;
        set => attackableSecondaryLayerMask = value;
    }

    public int AttackableLayerMaskAsInt => (int)attackableSecondaryLayerMask;

    /// <summary>In the order of their entry, also those that hide. Targets too near to be attacked are not in range.</summary>
    public IReadOnlyList<AttackableTarget> TargetsInRange => targetsInRange;

    /// <summary>How many hide behind an obstruction.</summary>
    public int NumberOfTargetsInRangeThatCannotBeAttacked => targetsInRangeThatCannotBeAttacked.Count;

    public bool IsObstructionInRange => blockingObstructionsInRange.Count > 0;

    public bool IsTargetTooNear => targetsBelowMinimumRange.Count > 0;

    public Callback OnFirstObstructionEnterMaxAttackRangeCallback { get; } = new();

    public Callback OnLastObstructionExitsMaxAttackRangeCallback { get; } = new();

    /// <summary>A target has come into range and can be hit.</summary>
    public Callback<AttackableTarget> OnEnterMaxAttackRangeAndVisibleCallback { get; } = new();

    /// <summary>A target has left the range, or come too near. Those that hid leave unannounced.</summary>
    public Callback<AttackableTarget> OnExitMaxAttackRangeCallback { get; } = new();

    public bool canIAttackLayer(int secondaryLayers) => (secondaryLayers & AttackableLayerMaskAsInt) != 0;

    /// <summary>
    /// Known without a look at each target when nothing is in the way. What shoots over obstacles has other limits, such as places
    /// into which it can't aim.
    /// </summary>
    public bool canHitAllInRange(Weapon weapon) => weapon.IsLineOfSightRequiredToHitTarget && !IsObstructionInRange;

    public bool isTargetInRanged(AttackableTarget target) => targetsInRange.Contains(target);

    public bool isTargetInRangeAndCanBeAttacked(AttackableTarget target) =>
        isTargetInRanged(target) && canHit(CurrentPrimaryWeapon, target);

    /// <summary>A target that hid and can be hit now; none when there is no such.</summary>
    public AttackableTarget? updateStatusOfInRangeTargetsThatCannotBeAttacked()
    {
        for (var i = 0; i < targetsInRangeThatCannotBeAttacked.Count; i++)
        {
            var target = targetsInRangeThatCannotBeAttacked[i];
            if (trackIfInRangeTargetCanBeAttacked(CurrentPrimaryWeapon, target)) return target;
        }

        return null;
    }

    protected void onTargetEnterMaxAttackRange(AttackableTarget target)
    {
        if (!targetsBelowMinimumRange.Contains(target)) addTargetInRange(target);
    }

    protected void onTargetLeaveMaxAttackRange(AttackableTarget target)
    {
        // It may leave both ranges at once, and then the inner one must not bring it back.
        targetsBelowMinimumRange.Remove(target);
        leaveRange(target);
    }

    protected void onTargetEnterMinAttackRange(AttackableTarget target)
    {
        leaveRange(target);
        if (!targetsBelowMinimumRange.Contains(target)) targetsBelowMinimumRange.Add(target);
    }

    protected void onTargetLeaveMinAttackRange(AttackableTarget target)
    {
        // A target that is taken out of play leaves too.
        if (targetsBelowMinimumRange.Remove(target) && Layers.doCollide(target.SceneObject.Layer, SceneObject.Layer))
            addTargetInRange(target);
    }

    protected void onObstructionEnterMaxAttackRange(Collider obstruction)
    {
        if (!isBlockedBy(obstruction)) return;
        if (!IsObstructionInRange) OnFirstObstructionEnterMaxAttackRangeCallback.invoke();
        blockingObstructionsInRange.Add(obstruction);
    }

    protected void onObstructionExitMaxAttackRange(Collider obstruction)
    {
        if (blockingObstructionsInRange.Remove(obstruction) && !IsObstructionInRange)
            OnLastObstructionExitsMaxAttackRangeCallback.invoke();
    }

    /// <summary>Whether the weapon can hit the target; remembers those that hide.</summary>
    protected bool trackIfInRangeTargetCanBeAttacked(Weapon? weapon, AttackableTarget target)
    {
        if (weapon is null) return false;
        if (canHit(weapon, target))
        {
            targetsInRangeThatCannotBeAttacked.Remove(target);
            return true;
        }

        if (!targetsInRangeThatCannotBeAttacked.Contains(target)) targetsInRangeThatCannotBeAttacked.Add(target);
        return false;
    }

    private bool canHit(Weapon? weapon, AttackableTarget target) =>
        weapon is not null && (canHitAllInRange(weapon) || weapon.canTargetBeHit(target));

    private void addTargetInRange(AttackableTarget target)
    {
        if (!canIAttackLayer(target.SecondaryLayerAsInt)) return;
        if (targetsInRange.Contains(target))
        {
            logError($"Target [{target.Name}] entered attackable volume but already in volume.  Ignoring");
            return;
        }

        targetsInRange.Add(target);
        if (!IsWeaponsFree || !trackIfInRangeTargetCanBeAttacked(CurrentPrimaryWeapon, target)) return;
        if (CurrentPrimaryWeapon!.Range.Min > 0 && !target.IsBlockingObstacle) announceAfterNextStep(target);
        else OnEnterMaxAttackRangeAndVisibleCallback.invoke(target);
    }

    private void leaveRange(AttackableTarget target)
    {
        var wasInRange = targetsInRange.Remove(target);
        var wasHidden = targetsInRangeThatCannotBeAttacked.Remove(target);
        if (wasInRange && !wasHidden) OnExitMaxAttackRangeCallback.invoke(target);
    }

    private void announceTargetsInRange()
    {
        for (var i = 0; i < targetsInRange.Count; i++)
        {
            var target = targetsInRange[i];
            if (trackIfInRangeTargetCanBeAttacked(CurrentPrimaryWeapon, target))
                OnEnterMaxAttackRangeAndVisibleCallback.invoke(target);
        }
    }

    /// <summary>By then it is known whether the target is too near.</summary>
    private void announceAfterNextStep(AttackableTarget target)
    {
        targetsToAnnounce.Add((target, Time.AwaitedPhysicsStep));
        if (announcements is null or { IsFinished: true }) announcements = startRoutine(announceAfterSteps());
    }

    // One routine for all, since each costs garbage.
    private IEnumerator<Wait?> announceAfterSteps()
    {
        while (true)
        {
            yield return Yielders.FixedStep;
            while (targetsToAnnounce.Count > 0 && targetsToAnnounce[0].Step <= Time.PhysicsStepNumber)
            {
                var target = targetsToAnnounce[0].Target;
                targetsToAnnounce.RemoveAt(0);
                if (targetsInRange.Contains(target)) OnEnterMaxAttackRangeAndVisibleCallback.invoke(target);
            }
        }
    }

    private bool isBlockedBy(Collider obstruction) =>
        obstruction.getComponent<AttackableUnitBlockingObstacle>() is not { } obstacle
        || CurrentPrimaryWeapon is { } weapon && weapon.isBlockedBy(obstacle);

    private void forgetRange()
    {
        targetsInRange.Clear();
        targetsInRangeThatCannotBeAttacked.Clear();
        targetsBelowMinimumRange.Clear();
        blockingObstructionsInRange.Clear();
        targetsToAnnounce.Clear();
    }
}
