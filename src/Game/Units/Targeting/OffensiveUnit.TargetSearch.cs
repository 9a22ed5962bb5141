namespace Redoubt;

public abstract partial class OffensiveUnit
{
    private readonly Callback<AttackableTarget?> onTargetSearchComplete = new();
    private (Weapon? Weapon, IReadOnlyList<AttackableTarget> Targets)? pendingSearch;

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

    public AttackableTarget? getBestInRangeTarget(Weapon? weapon) => getBestTarget(weapon, targetsInRange);

    /// <summary>The best candidate that can be attacked now, or none.</summary>
    public virtual AttackableTarget? getBestTarget(Weapon? weapon, IReadOnlyList<AttackableTarget> targets) =>
        findBestTarget(weapon, targets);

    /// <summary>
    /// Answers after this frame's logic, by what the candidates are like now. A request made while another one waits gets
    /// the same answer as that one.
    /// </summary>
    public virtual void getBestInRangeTargetAsync(Weapon? weapon, Action<AttackableTarget?> onComplete) =>
        getBestTargetAsync(weapon, targetsInRange, onComplete);

    /// <summary>Whether the weapon may be used on the target now.</summary>
    public virtual bool canAttackTarget(Weapon? weapon, AttackableTarget target) =>
        target.CanBeAttacked
        && canHit(weapon, target)
        && target.Attackers.IsAcceptingMore
        && (!target.IsShielded || target.IsBlockingObstacle);

    protected virtual void getBestTargetAsync(
        Weapon? weapon, IReadOnlyList<AttackableTarget> targets, Action<AttackableTarget?> onComplete)
    {
        if (targets.Count == 0)
        {
            onComplete(null);
            return;
        }

        onTargetSearchComplete.add(onComplete);
        pendingSearch ??= (weapon, targets);
    }

    protected override void onAfterFrame()
    {
        if (pendingSearch is not { } search) return;

        // A handler may ask again, and is answered at the end of the next frame.
        pendingSearch = null;
        onTargetSearchComplete.invokeOnce(findBestTarget(search.Weapon, search.Targets));
    }

    /// <summary>Of equals the last of the list is preferred.</summary>
    private AttackableTarget? findBestTarget(Weapon? weapon, IReadOnlyList<AttackableTarget> targets)
    {
        if (targets.Count == 0) return null;
        var ranking = new TargetRanking(this, getStrategies(weapon));
        AttackableTarget? best = null;
        var bestRating = 0f;
        for (var i = 0; i < targets.Count; i++)
        {
            // Whether a target can be attacked may take a ray to find out, so only those are asked that would win.
            var target = targets[i];
            var rating = ranking.rate(target);
            if (best is not null)
            {
                var comparison = rating.CompareTo(bestRating);
                if (comparison < 0 || (comparison == 0 && ranking.breakTie(target, best) < 0)) continue;
            }

            if (!canAttackTarget(weapon, target))
            {
                if (target.CanBeAttacked) trackIfInRangeTargetCanBeAttacked(weapon, target);
                continue;
            }

            targetsInRangeThatCannotBeAttacked.Remove(target);
            best = target;
            bestRating = rating;
        }

        return best;
    }

    private void dropTargetSearch()
    {
        onTargetSearchComplete.clear();
        pendingSearch = null;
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
