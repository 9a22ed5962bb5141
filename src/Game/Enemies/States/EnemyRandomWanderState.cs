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
        // In the first frames of a battle nobody knows yet where one can walk.
        if (NavigationManager.Instance.getClosestPointOnNavMesh(EnemyUnit.PositionOnPath, 1f, NavigationManager.Instance.FreeRoamingEnemyType) is null) return;
        if (NavigationManager.Instance.getPathToRandomPointOnNavMesh(
            EnemyUnit.PositionOnPath, wanderRange.Random, NavigationManager.Instance.FreeRoamingEnemyType) is not { } path) return;
        EnemyUnit.getMovingAlongPathStateInstance()
            .withMaxAcceleration(EnemyUnit.Acceleration)
            .withMaxTurnSpeed(EnemyUnit.MaxTurnSpeed)
            .withPath(path)
            .withOffSet(EnemyUnit.getOffsetFromPath())
            .withAverageSpeed(EnemyUnit.Speed)
            .divertVia();
    }
}
