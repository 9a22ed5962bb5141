namespace Redoubt;

/// <summary>
/// Stands before a gate as long as a queue reaches back to its other end, or behind others who do. Out here everybody can see
/// and hit it; inside the gate nobody could.
/// </summary>
public sealed class WaitingAtGateState : State
{
    private const float SecondsBetweenLooks = 0.3f;

    private float nextLook;

    private EnemyUnit EnemyUnit => field ??= UnitSceneObject.getComponent<EnemyUnit>()!;

    public override void onStateEnter()
    {
        base.onStateEnter();
        if (!IsCurrent) return;
        EnemyUnit.Velocity = default;
        (UnitAnimationManager as EnemySpriteAnimationManager)?.showIdle();
        nextLook = TimeManager.TimeSinceLevelLoaded + SecondsBetweenLooks;
    }

    public override bool managedUpdate()
    {
        if (!base.managedUpdate()) return false;
        if (TimeManager.TimeSinceLevelLoaded < nextLook) return true;
        nextLook = TimeManager.TimeSinceLevelLoaded + SecondsBetweenLooks;
        if (EnemyTrafficManager.IfPresent?.mustWaitAtGate(EnemyUnit) == true)
            return EnemyUnit is not TowerAttackingEnemyUnit hunter || !hunter.tryAttackTower();
        var road = EnemyUnit.PathFollowData;
        if (road.Path?.getTeleportToPoint(road.CurrentIndexOfPath) is not null)
            UnitStateManager.getStateInstance<TeleportingToPointOnPathState>().withPathIndexToTeleportTo(road.CurrentIndexOfPath).executeNext();
        endStateSuccessfully();
        return false;
    }
}
