namespace Redoubt;

/// <summary>One way to prefer a target over others. A list of them breaks ties from the first to the last.</summary>
public enum TargetPrioritisationStrategy
{
    LastTargetToEnterAttackRange,
    ClosestMovingTargetToEndOfPath,
    FurthestMovingTargetFromEndOfPath,
    TargetWithMostHealth,
    TargetThatCanAttackMyLayer,
    FlyingTarget,
    TargetAttacking,
    SmallestAngle,
    TargetWithLeastHealth,
    WeakestTarget,
    StrongestTarget,
    FurthestTarget,
}
