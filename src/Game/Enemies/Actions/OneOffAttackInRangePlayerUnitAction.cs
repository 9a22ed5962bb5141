namespace Redoubt;

/// <summary>Lets an enemy attack once what is in its range, also when its weapons are held otherwise.</summary>
public sealed class OneOffAttackInRangePlayerUnitAction : EnemyUnitAction
{
    public override void apply(EnemyUnit unit) => attack(unit, null);

    public override void apply(EnemyUnit unit, EnemyUnitActionSequence unitActionSequence) => attack(unit, unitActionSequence);

    private static void attack(EnemyUnit unit, EnemyUnitActionSequence? sequence)
    {
        var wasWeaponsFree = unit.IsWeaponsFree;
        unit.attackSingleTargetInRange(() =>
        {
            unit.IsWeaponsFree = wasWeaponsFree;
            sequence?.getNextAction()?.apply(unit, sequence);
        });
    }
}
