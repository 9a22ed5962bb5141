namespace Redoubt;

/// <summary>Holds an enemy's weapons, or sets them free again, as after a teleport.</summary>
public sealed class ChangeEnemyUnitWeaponsFree(bool isWeaponsFree) : EnemyUnitAction
{
    public override void apply(EnemyUnit unit)
    {
        unit.IsWeaponsFree = isWeaponsFree;
        if (isWeaponsFree) (unit.UnitPrimaryStateManager?.CurrentState as EnemyMovingAlongPathState)?.onWeaponFreed();
    }
}
