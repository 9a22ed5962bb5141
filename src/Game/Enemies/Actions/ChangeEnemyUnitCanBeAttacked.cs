namespace Redoubt;

/// <summary>Takes an enemy out of everybody's reach, or gives it back, as when it has entered the field.</summary>
public sealed class ChangeEnemyUnitCanBeAttacked(bool canBeAttacked) : EnemyUnitAction
{
    public override void apply(EnemyUnit unit)
    {
        if (canBeAttacked) unit.forceCanBeAttacked();
        else unit.AttackableTarget?.forceCannotBeAttacked();
    }
}
