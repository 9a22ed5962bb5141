namespace Redoubt;

public abstract partial class OffensiveUnit
{
    private readonly Callback<AttackableTarget?> onTargetSearchComplete = new();
    private TargetRanking? pendingRanking;
    private Weapon? weaponOfPendingSearch;

    /// <summary>Whom the unit prefers; the unit kind sets it.</summary>
    protected TargetPrioritisation Prioritisation { get; } = new();

    public TargetingMode TargetingMode
    {
        get => Prioritisation.TargetingMode;
        set
        {
            if (Prioritisation.TargetingMode == value) return;
            Prioritisation.TargetingMode = value;
            OnTargetingModeChangeCallback.invoke();
        }
    }

    public Callback OnTargetingModeChangeCallback { get; } = new();

    /// <summary>An answer is due at the end of this frame.</summary>
    public bool IsTargetSortJobPending => pendingRanking is not null;

    public AttackableTarget? getBestInRangeTarget(Weapon? weapon) => getBestTarget(weapon, targetsInRange);

    /// <summary>The best candidate that can be attacked now, or none.</summary>
    public virtual AttackableTarget? getBestTarget(Weapon? weapon, IReadOnlyList<AttackableTarget> targets)
    {
        if (targets.Count == 0) return null;
        var ranking = TargetRanking.begin(this, getStrategies(weapon), targets);
        AttackableTarget? best;
        do best = ranking.takeBest();
        while (best is not null && !canAttackTarget(weapon, best));
        ranking.end();
        return best;
    }

    /// <summary>
    /// Answers after this frame's logic, by what the candidates are like now. A request made while another one waits gets
    /// the same answer as that one.
    /// </summary>
    public virtual void getBestInRangeTargetAsync(Weapon? weapon, Action<AttackableTarget?> onComplete) =>
        getBestTargetAsync(weapon, targetsInRange, onComplete);

    /// <summary>Whether the weapon may be used on the target now.</summary>
    public virtual bool canAttackTarget(Weapon? weapon, AttackableTarget target) => canBeAttackedWith(weapon, target);

    protected virtual void getBestTargetAsync(
        Weapon? weapon, IReadOnlyList<AttackableTarget> targets, Action<AttackableTarget?> onComplete)
    {
        if (targets.Count == 0)
        {
            onComplete(null);
            return;
        }

        onTargetSearchComplete.add(onComplete);
        if (IsTargetSortJobPending) return;
        weaponOfPendingSearch = weapon;
        pendingRanking = TargetRanking.begin(this, getStrategies(weapon), targets);
    }

    protected override void onAfterFrame()
    {
        if (IsTargetSortJobPending) completeTargetSearch();
    }

    private bool canBeAttackedWith(Weapon? weapon, AttackableTarget target) =>
        target.CanBeAttacked &&
        trackIfInRangeTargetCanBeAttacked(weapon, target) &&
        target.isAcceptingMoreAttackers() &&
        (!target.IsShielded || target.IsBlockingObstacle);

    private void completeTargetSearch()
    {
        var weapon = weaponOfPendingSearch;
        AttackableTarget? best;
        do best = pendingRanking!.takeBest();
        while (best is not null && !(targetsInRange.Contains(best) && canBeAttackedWith(weapon, best)));

        // A handler may ask again, and is answered at the end of the next frame.
        endTargetSearch();
        onTargetSearchComplete.invokeOnce(best);
    }

    private void dropTargetSearch()
    {
        onTargetSearchComplete.clear();
        endTargetSearch();
    }

    private void endTargetSearch()
    {
        weaponOfPendingSearch = null;
        pendingRanking?.end();
        pendingRanking = null;
    }

    /// <summary>Without a list, the last to come into range is preferred.</summary>
    private TargetPrioritisationStrategy[] getStrategies(Weapon? weapon)
    {
        if (weapon is null || (weapon != CurrentPrimaryWeapon && weapon != CurrentSecondaryWeapon))
        {
            logError($"Weapon [{weapon?.Name ?? "None"}] is not primary or secondary weapon - could not resolve attack priority comparator");
            return [];
        }

        var isPrimary = weapon == CurrentPrimaryWeapon;
        var strategies = isPrimary
            ? Prioritisation.PrimaryTargetPrioritisationStrategies
            : Prioritisation.SecondaryTargetPrioritisationStrategies;
        if (strategies is { Length: > 0 }) return strategies;
        var rank = isPrimary ? "primary" : "secondary";
        logException(strategies is null
            ? $"Target {rank} prioritisation strategies not initialised"
            : $"No {rank} target prioritisation strategies found");
        return [];
    }

    /// <summary>How targets are ranked for each weapon: the first strategy decides, the next ones break ties.</summary>
    protected sealed class TargetPrioritisation
    {
        public TargetingMode TargetingMode { get; set; }

        public TargetPrioritisationStrategy[]? PrimaryTargetPrioritisationStrategies { get; set; }

        public TargetPrioritisationStrategy[]? SecondaryTargetPrioritisationStrategies { get; set; }
    }
}
