using Redoubt.Engine;
using static Redoubt.TargetPrioritisationStrategy;

namespace Redoubt.Content;

/// <summary>Whom towers attack first: each list is read from its start, the next entry breaks ties.</summary>
internal static class Targeting
{
    /// <summary>For those who alone can hit them.</summary>
    public static readonly TowerTargetPrioritisationHierarchy FlyersFirst =
        create(FlyingTarget, TargetThatCanAttackMyLayer, ClosestMovingTargetToEndOfPath);

    /// <summary>But no tower lets itself be torn down while it looks after others.</summary>
    public static readonly TowerTargetPrioritisationHierarchy FurthestOnRoadFirst =
        create(TargetThatCanAttackMyLayer, ClosestMovingTargetToEndOfPath);

    private static readonly TowerTargetPrioritisationHierarchy weakestFirst =
        create(WeakestTarget, TargetWithLeastHealth, ClosestMovingTargetToEndOfPath);

    private static readonly TowerTargetPrioritisationHierarchy strongestFirst =
        create(StrongestTarget, TargetWithMostHealth, ClosestMovingTargetToEndOfPath);

    /// <summary>What the player's choices mean.</summary>
    public static void addTo(SceneObject managers) => managers.add<TowerBehaviourAssistant>(assistant =>
    {
        assistant.TargetingModeToTargetPrioritisationHierarchy[TargetingMode.Weakest] = weakestFirst;
        assistant.TargetingModeToTargetPrioritisationHierarchy[TargetingMode.Strongest] = strongestFirst;
    });

    /// <summary>Beside the command centre those come first who attack it.</summary>
    private static TowerTargetPrioritisationHierarchy create(params TargetPrioritisationStrategy[] strategies) =>
        new(strategies, [TargetAttacking, .. strategies]);
}
