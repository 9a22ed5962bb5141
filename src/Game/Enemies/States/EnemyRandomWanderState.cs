using Redoubt.Engine;

namespace Redoubt;

/// <summary>Walks to one random place after another, until the unit gets something else to do.</summary>
public sealed class EnemyRandomWanderState : State, IEnemyUnitState
{
    private static readonly Range wanderRange = new(1, 5);

    private readonly EnemyUnit enemyUnit;

    public EnemyRandomWanderState(SceneObject unitSceneObject, UnitStateManager unitStateManager) : base(unitSceneObject, unitStateManager) =>
        enemyUnit = unitSceneObject.getComponent<EnemyUnit>()!;

    public override void onStateEnter()
    {
        base.onStateEnter();
        if (UnitStateManager.CurrentState == this) walkOn();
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
        if (NavigationManager.getClosestPointOnNavMesh(enemyUnit.PositionOnPath, 1f, NavigationManager.FreeRoamingEnemyType) is null) return;
        if (NavigationManager.getPathToRandomPointOnNavMesh(
            enemyUnit.PositionOnPath, wanderRange.Random, NavigationManager.FreeRoamingEnemyType) is not { } path) return;
        UnitStateManager.getStateInstance<SteeringAlongPathState>()
            .withMaxAcceleration(enemyUnit.Acceleration)
            .withMaxTurnSpeed(enemyUnit.MaxTurnSpeed)
            .withPath(path)
            .withOffSet(enemyUnit.getOffsetFromPath())
            .withAverageSpeed(enemyUnit.Speed)
            .divertVia();
    }
}
