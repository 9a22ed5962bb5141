namespace Redoubt;

/// <summary>From here on an enemy attacks other kinds of targets.</summary>
public sealed class ChangeEnemyUnitAttackableLayerMaskAction(SecondaryLayer attackableSecondaryLayerMask) : EnemyUnitAction
{
    public override void apply(EnemyUnit unit) => unit.AttackableLayerMask = attackableSecondaryLayerMask;
}
