namespace Redoubt;

/// <summary>Walks to one random place after another, until the unit gets something else to do.</summary>
public sealed class EnemyRandomWanderState : State
{
    private static readonly Range wanderRange = new(1, 5);

    private EnemyUnit EnemyUnit => field ??= UnitSceneObject.getComponent<EnemyUnit>()!;

    public override void onStateEnter()
    {
        base.onStateEnter();
        if (IsCurrent) walkOn();
    }

    public override bool managedUpdate()
    {
        // There was no way to go the last time.
        if (base.managedUpdate()) walkOn();
        return false;
    }

    private void walkOn()
    {
        var navigation = NavigationManager.Instance;
        var (start, agent) = (EnemyUnit.PositionOnPath, navigation.FreeRoamingEnemyType);
        // In the first frames of a battle nobody knows yet where one can walk.
        if (navigation.getClosestPointOnNavMesh(start, 1f, agent) is null) return;
        if (navigation.getPathToRandomPointOnNavMesh(start, wanderRange.Random, agent) is not { } path) return;
        EnemyUnit.getMovingAlongPathStateInstance()
            .withMaxAcceleration(EnemyUnit.Acceleration)
            .withMaxTurnSpeed(EnemyUnit.MaxTurnSpeed)
            .withPath(path)
            .withOffSet(EnemyUnit.getOffsetFromPath())
            .withAverageSpeed(EnemyUnit.Speed)
            .divertVia();
    }
}
