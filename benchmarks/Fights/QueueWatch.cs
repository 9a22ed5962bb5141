namespace Redoubt.Benchmarks;

/// <summary>Where enemies wait for their turn, others fight.</summary>
internal sealed class QueueWatch(Faults faults) : IWatch
{
    /// <summary>Seconds until the slowest have moved up, when all who stood in front have fallen.</summary>
    private const float LongestLull = 60;

    /// <summary>All for which somebody has ever waited.</summary>
    private readonly HashSet<AttackableTarget> targets = [];

    private readonly HashSet<AttackableTarget> awaited = [], attacked = [];

    public void look(IReadOnlyList<EnemyUnit> enemies)
    {
        awaited.Clear();
        attacked.Clear();
        foreach (var enemy in enemies)
            switch (enemy.UnitPrimaryStateManager?.CurrentState)
            {
                case WaitingForPlaceState { Target: { } target }:
                    awaited.Add(target);
                    break;
                case EnemyAttackingState { TargetToAttack: { } target }:
                    attacked.Add(target);
                    break;
            }

        targets.UnionWith(awaited);
        foreach (var target in targets)
            faults.check(target.Unit, "has a queue of enemies before it, but none who fights", awaited.Contains(target) && !attacked.Contains(target), LongestLull);
    }
}
