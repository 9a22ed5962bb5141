using System.Numerics;

namespace Redoubt;

/// <summary>
/// Hands out the candidates of one search, the best first. It works on what was known of them when the search began,
/// and only looks as far as it is asked: mostly the first answer serves, so nothing is sorted.
/// </summary>
internal sealed class TargetRanking
{
    // Few searches run at a time, so all units share their buffers.
    private static readonly Stack<TargetRanking> spare = new();

    private readonly List<PrioritisableAttackableTarget> candidates = [];
    private TargetPrioritisationStrategy[] strategies = [];
    private Vector3 attackerPosition;
    private Vector3 attackerForward;
    private int attackerSecondaryLayer;

    /// <summary>Call <see cref="end"/> when the search is over.</summary>
    public static TargetRanking begin(
        OffensiveUnit attacker, TargetPrioritisationStrategy[] strategies, IReadOnlyList<AttackableTarget> targets)
    {
        if (!spare.TryPop(out var ranking)) ranking = new();
        ranking.strategies = strategies;
        ranking.attackerPosition = attacker.CachedPosition;
        ranking.attackerForward = attacker.Forward;
        ranking.attackerSecondaryLayer = attacker.SecondaryLayerAsInt;
        for (var i = 0; i < targets.Count; i++) ranking.candidates.Add(targets[i].getPrioritisableAttackableTarget());
        return ranking;
    }

    /// <summary>The best candidate that is left; none when all have been taken. Of equals the last of the list is first.</summary>
    public AttackableTarget? takeBest()
    {
        if (candidates.Count == 0) return null;
        var best = candidates.Count - 1;
        for (var i = best - 1; i >= 0; i--)
            if (compare(candidates[i], candidates[best]) > 0) best = i;
        var target = candidates[best].AttackableTarget;
        candidates.RemoveAt(best);
        return target;
    }

    public void end()
    {
        candidates.Clear();
        spare.Push(this);
    }

    /// <summary>Positive when the first one ranks higher.</summary>
    private int compare(in PrioritisableAttackableTarget first, in PrioritisableAttackableTarget second)
    {
        for (var i = 0; i < strategies.Length; i++)
        {
            var strategy = strategies[i];
            if (strategy == TargetPrioritisationStrategy.LastTargetToEnterAttackRange) return 0;
            var result = rate(strategy, first).CompareTo(rate(strategy, second));
            if (result != 0) return result;

            // Equal angles don't reach the last entry of the list; the lists were tuned with it.
            if (strategy == TargetPrioritisationStrategy.SmallestAngle && i + 2 >= strategies.Length) return 0;
        }

        return 0;
    }

    /// <summary>The higher the better.</summary>
    private float rate(TargetPrioritisationStrategy strategy, in PrioritisableAttackableTarget target) => strategy switch
    {
        TargetPrioritisationStrategy.ClosestMovingTargetToEndOfPath => -target.TotalRemainingDistanceSqrAlongCurrentPath,
        TargetPrioritisationStrategy.FurthestMovingTargetFromEndOfPath => target.TotalRemainingDistanceSqrAlongCurrentPath,
        TargetPrioritisationStrategy.TargetWithMostHealth => target.Health,
        TargetPrioritisationStrategy.TargetThatCanAttackMyLayer => one((target.AttackableLayerMask & attackerSecondaryLayer) != 0),
        TargetPrioritisationStrategy.FlyingTarget => one(target.SecondaryLayer == (int)SecondaryLayer.EnemyAirUnit),
        TargetPrioritisationStrategy.TargetAttacking => one(target.IsAttacking),
        TargetPrioritisationStrategy.SmallestAngle =>
            -MathUtils.angleBetween(attackerForward, target.CachedPosition - attackerPosition),
        TargetPrioritisationStrategy.TargetWithLeastHealth => -target.Health,
        TargetPrioritisationStrategy.WeakestTarget => -target.FullHealthValue,
        TargetPrioritisationStrategy.StrongestTarget => target.FullHealthValue,
        TargetPrioritisationStrategy.FurthestTarget => Vector3.DistanceSquared(target.CachedPosition, attackerPosition),
        _ => 0,
    };

    private static float one(bool isPreferred) => isPreferred ? 1 : 0;
}
