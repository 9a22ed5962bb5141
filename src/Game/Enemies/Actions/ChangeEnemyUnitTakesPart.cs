namespace Redoubt;

/// <summary>Keeps an enemy out of the fight while it is still entering the field: it neither attacks nor can be attacked.</summary>
public sealed class ChangeEnemyUnitTakesPart(bool takesPart) : EnemyUnitAction
{
    private readonly ChangeEnemyUnitWeaponsFree weapons = new(takesPart);

    public override void apply(EnemyUnit unit)
    {
        if (takesPart) unit.forceCanBeAttacked();
        else unit.AttackableTarget?.forceCannotBeAttacked();
        weapons.apply(unit);
    }

    public override void apply(EnemyUnit unit, EnemyUnitActionSequence unitActionSequence)
    {
        apply(unit);
        unitActionSequence.getNextAction()?.apply(unit, unitActionSequence);
    }
}
