using System.Numerics;

namespace Redoubt;

/// <summary>Goes to its place in the queue for a target, and stands there until one further in front becomes free.</summary>
public sealed class WaitingForPlaceState : State, ITargetSubject
{
    private const float SecondsBetweenLooks = 0.3f;
    private const float ArrivedDistanceSqr = 0.01f;

    private AttackableTargetDesc? target;
    private Vector3 place;
    private float nextLook;

    private EnemyUnit EnemyUnit => field ??= UnitSceneObject.getComponent<EnemyUnit>()!;

    public AttackableTarget? Target => target?.AttackableTarget;

    AttackableTarget? ITargetSubject.TargetToAttack => Target;

    public WaitingForPlaceState withTarget(AttackableTarget attackableTarget)
    {
        target = new(attackableTarget);
        return this;
    }

    public WaitingForPlaceState withPlace(Vector3 position)
    {
        place = position;
        return this;
    }

    public override void onStateEnter()
    {
        base.onStateEnter();
        if (!IsCurrent) return;
        if (Vector3.DistanceSquared(Position, place) > ArrivedDistanceSqr)
        {
            UnitStateManager.getStateInstance<MovingToPositionState>()
                .withPosition(place).withAverageSpeed(EnemyUnit.Speed).divertVia();
            return;
        }

        EnemyUnit.Velocity = default;
        if (Target is { } ahead) EnemyUnit.PlaceInCrowd.lookAtTarget(ahead);
        (UnitAnimationManager as EnemySpriteAnimationManager)?.showIdle();
        nextLook = TimeManager.TimeSinceLevelLoaded + SecondsBetweenLooks;
    }

    public override bool managedUpdate()
    {
        if (!base.managedUpdate()) return false;
        if (target is not { HasGenerationChanged: false, AttackableTarget: { CanBeAttacked: true } ahead })
        {
            endStateSuccessfuly();
            return false;
        }

        if (TimeManager.TimeSinceLevelLoaded < nextLook) return true;
        nextLook = TimeManager.TimeSinceLevelLoaded + SecondsBetweenLooks;
        if (!EnemyUnit.PlaceInCrowd.tryMoveUp(ahead)) return true;
        endStateSuccessfuly();
        return false;
    }

    public override void resetInternalState()
    {
        base.resetInternalState();
        target = null;
    }
}
