/*
 * Announces a kind of enemy when its id is first met. loadInstance calls this for each enemy it
 * creates, so repeats return early.
 */
namespace Redoubt;

public sealed partial class EnemyUnitManager
{
    /// <summary>The tactical database lists only who has been met.</summary>
    public static void discover(EnemyUnit enemy)
    {
        if (enemy.UnitInfo is not { } info || DiscoveryManager.IfPresent is not { } discoveries) return;
        if (discoveries.isEnemyUnitDiscovered(info.UniqueId)) return;
        discoveries.addDiscoveredEnemyUnit(info.UniqueId);
        PlayerNotificationManager.IfPresent?.announce(info);
    }
}
