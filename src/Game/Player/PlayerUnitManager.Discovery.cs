/*
 * Lists a unit as discovered and announces it the first time its UniqueId turns up; later calls
 * with the same id do nothing.
 */
namespace Redoubt;

public sealed partial class PlayerUnitManager
{
    /// <summary>The tactical database lists what the player has had.</summary>
    public static void discover(Unit unit)
    {
        if (unit.UnitInfo is not { } info || DiscoveryManager.IfPresent is not { } discoveries) return;
        if (discoveries.isPlayerUnitDiscovered(info.UniqueId)) return;
        discoveries.addDiscoveredPlayerUnit(info.UniqueId);
        PlayerNotificationManager.IfPresent?.announce(info);
    }
}
