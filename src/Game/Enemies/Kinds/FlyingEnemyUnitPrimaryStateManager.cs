namespace Redoubt;

/// <summary>As that of other enemies, but its unit falls when it dies.</summary>
public sealed class FlyingEnemyUnitPrimaryStateManager : EnemyUnitPrimaryStateManager
{
    public override DyingState getDyingState() => getStateInstance<FlyingUnitDyingState>();
}
