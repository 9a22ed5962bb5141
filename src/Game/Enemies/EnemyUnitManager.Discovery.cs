namespace Redoubt;

public sealed partial class EnemyUnitManager
{
    partial void discover(EnemyUnit enemy)
    {
        if (enemy.UnitInfo is not { } info || GlobalManagerRegistry.getManager<DiscoveryManager>() is not { } discoveries) return;
        if (!discoveries.isEnemyUnitDiscovered(info.UniqueId)) discoveries.addDiscoveredEnemyUnit(info.UniqueId);
    }
}
