/*
 * Forwards both navigation managers from UnitComponentAggregator and stores nothing here.
 */
namespace Redoubt;

public abstract partial class CompRefEnhancedBehaviour
{
    public NavigationManager NavigationManager => UnitComponentAggregator.NavigationManager;

    public EnemyPathManager EnemyPathManager => UnitComponentAggregator.EnemyPathManager;
}
