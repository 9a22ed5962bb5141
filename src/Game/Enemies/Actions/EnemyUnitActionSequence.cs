namespace Redoubt;

/// <summary>The actions of one point of a path, for one enemy. Who starts it applies the first one himself.</summary>
public sealed class EnemyUnitActionSequence(IReadOnlyList<EnemyUnitAction> unitActions)
{
    private int currentAction;

    /// <summary>None after the last one.</summary>
    public EnemyUnitAction? getNextAction() => ++currentAction < unitActions.Count ? unitActions[currentAction] : null;
}
