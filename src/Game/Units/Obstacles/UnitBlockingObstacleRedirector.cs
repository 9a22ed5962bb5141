/*
 * Holds no state of its own: both methods act at once on the one injected obstacle, so that
 * reference has to be filled before either is called.
 */
namespace Redoubt;

/// <summary>Passes on the events of an obstacle's rise animation.</summary>
public sealed class UnitBlockingObstacleRedirector : InjectableEnhancedBehaviour
{
    [InjectComponent(SearchDownFromFirstParent = true)]
    private readonly DynamicUnitBlockingObstacle dynamicUnitBlockingObstacle = null!;

    public void blockAllUnitsFromPassing() => dynamicUnitBlockingObstacle.BlockAllUnits = true;

    public void fireUnitRenderOrderChangeCallbacks() => dynamicUnitBlockingObstacle.fireUnitRenderOrderChangeCallbacks();
}
