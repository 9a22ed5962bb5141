/*
 * Tells elite enemies, whose spawn EnemyUnitManager announces, from Standard, the default.
 */
namespace Redoubt;

public enum EnemyUnitLevel
{
    Standard,
    Elite,
}
