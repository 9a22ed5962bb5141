namespace Redoubt;

public sealed class BomberPrimaryStateManager : UnitPrimaryStateManager<IBomberState>
{
    protected override void preCacheStates()
    {
        base.preCacheStates();
        preCache<IdleState>(1);
        preCache<BombingRunState>(1);
    }
}
