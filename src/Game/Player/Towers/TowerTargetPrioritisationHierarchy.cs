namespace Redoubt;

/// <summary>How towers rank their targets.</summary>
/// <param name="DefaultTargetPrioritisationStrategies">For most towers.</param>
/// <param name="UnitToProtectInRangeTargetPrioritisationStrategies">For towers that reach the command centre.</param>
public sealed record TowerTargetPrioritisationHierarchy(
    TargetPrioritisationStrategy[] DefaultTargetPrioritisationStrategies,
    TargetPrioritisationStrategy[] UnitToProtectInRangeTargetPrioritisationStrategies);
