namespace Redoubt;

/// <summary>Something that happens to an enemy on its way.</summary>
public abstract class EnemyUnitAction
{
    public abstract void apply(EnemyUnit unit);

    /// <summary>Goes on with the next action of the sequence when this one is done.</summary>
    public virtual void apply(EnemyUnit unit, EnemyUnitActionSequence unitActionSequence)
    {
        apply(unit);
        unitActionSequence.getNextAction()?.apply(unit, unitActionSequence);
    }
}
