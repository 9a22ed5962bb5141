using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Compares the targets of one attacker: the first strategy that tells two of them apart decides.</summary>
internal readonly struct TargetRanking(OffensiveUnit attacker, TargetPrioritisationStrategy[] strategies)
{
    private readonly Vector3 attackerPosition = attacker.CachedPosition;
    private readonly Vector3 attackerForward = attacker.Forward;
    private readonly int attackerSecondaryLayer = attacker.SecondaryLayerAsInt;

    /// <summary>What the first strategy thinks of the target: the higher the better.</summary>
    public float rate(AttackableTarget target) => strategies.Length == 0 ? 0 : rate(strategies[0], target);

    /// <summary>For two with the same rating. Positive when the first one ranks higher.</summary>
    public int breakTie(AttackableTarget first, AttackableTarget second)
    {
        for (var i = 1; i < strategies.Length; i++)
        {
            if (strategies[i - 1] == TargetPrioritisationStrategy.LastTargetToEnterAttackRange) return 0;

            // Equal angles don't reach the last entry of the list; the lists were tuned with it.
            if (strategies[i - 1] == TargetPrioritisationStrategy.SmallestAngle && i == strategies.Length - 1) return 0;
            var result = rate(strategies[i], first).CompareTo(rate(strategies[i], second));
            if (result != 0) return result;
        }

        return 0;
    }

    private float rate(TargetPrioritisationStrategy strategy, AttackableTarget target) => strategy switch
    {
        TargetPrioritisationStrategy.ClosestMovingTargetToEndOfPath => -target.getTotalRemainingDistanceSqrAlongCurrentPath(),
        TargetPrioritisationStrategy.FurthestMovingTargetFromEndOfPath => target.getTotalRemainingDistanceSqrAlongCurrentPath(),
        TargetPrioritisationStrategy.TargetWithMostHealth => target.Health,
        TargetPrioritisationStrategy.TargetThatCanAttackMyLayer => one((target.AttackableLayerMask & attackerSecondaryLayer) != 0),
        TargetPrioritisationStrategy.FlyingTarget => one(target.isInSecondaryLayer(SecondaryLayer.EnemyAirUnit)),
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
