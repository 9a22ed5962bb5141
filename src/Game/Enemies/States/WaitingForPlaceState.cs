using System.Numerics;

namespace Redoubt;

/// <summary>
/// Goes to its place in the queue for a target, and stays there until one further in front becomes free. Walkers are restless,
/// flyers circle.
/// </summary>
public sealed class WaitingForPlaceState : State, ITargetSubject
{
    private const float SecondsBetweenLooks = 0.3f;
    private const float ArrivedDistanceSqr = 0.01f;

    /// <summary>Degrees to either side, and radians per second.</summary>
    private const float Restlessness = 24, RestlessBeat = 1.3f;

    private const float CircleRadius = 0.42f;

    /// <summary>Of a flyer's speed while it waits.</summary>
    private const float Calmness = 0.7f;

    private AttackableTargetDesc? target;
    private Vector3 place;
    private float nextLook;
    private float arrivalTime;

    private EnemyUnit EnemyUnit => field ??= UnitSceneObject.getComponent<EnemyUnit>()!;

    /// <summary>None once it has fallen and come back as another one.</summary>
    public AttackableTarget? Target => target is { HasGenerationChanged: false } known ? known.AttackableTarget : null;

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
        arrivalTime = TimeManager.TimeSinceLevelLoaded;
        if (Vector3.DistanceSquared(Position, place) > ArrivedDistanceSqr)
        {
            goToPlace();
            return;
        }

        EnemyUnit.PlaceInCrowd.followRoad();
        if (!IsCurrent) return;
        EnemyUnit.Velocity = default;
        if (Target is { } ahead) EnemyUnit.PlaceInCrowd.lookAtTarget(ahead);
        (UnitAnimationManager as EnemySpriteAnimationManager)?.showIdle();
        nextLook = TimeManager.TimeSinceLevelLoaded + SecondsBetweenLooks;
    }

    public override bool managedUpdate()
    {
        if (!base.managedUpdate()) return false;
        if (Target is not { CanBeAttacked: true } ahead)
        {
            endStateSuccessfully();
            return false;
        }

        if (EnemyUnit.IsAirUnit) circle(ahead.Position);
        if (TimeManager.TimeSinceLevelLoaded < nextLook) return true;
        if (EnemyUnit.findWallBefore(ahead) is not null)
        {
            // Raised in the midst of the queue.
            endStateSuccessfully();
            return false;
        }

        if (EnemyUnit.findWayOutOfWall(ahead) is { } way)
        {
            place = Position + way;
            goToPlace();
            return false;
        }

        if (EnemyUnit is TowerAttackingEnemyUnit hunter && hunter.tryAttackTower()) return false;

        // Pictures know so few directions that more often wouldn't show.
        if (!EnemyUnit.IsAirUnit)
            EnemyUnit.PlaceInCrowd.lookAtTarget(
                ahead, Restlessness * MathF.Sin(RestlessBeat * TimeManager.TimeSinceLevelLoaded + EnemyUnit.PlaceInCrowd.Individuality));
        nextLook = TimeManager.TimeSinceLevelLoaded + SecondsBetweenLooks;
        if (!EnemyUnit.PlaceInCrowd.tryMoveUp(ahead)) return true;
        endStateSuccessfully();
        return false;
    }

    public override void resetInternalState()
    {
        base.resetInternalState();
        target = null;
    }

    private void goToPlace() =>
        UnitStateManager.getStateInstance<MovingToPositionState>().withPosition(place).withAverageSpeed(EnemyUnit.Speed).divertVia();

    /// <summary>Between its place and the target, beginning where it arrived; half of them the other way round.</summary>
    private void circle(Vector3 target)
    {
        var ahead = SceneManager.Instance.getLookVectorFromAngleAroundYAxis(EnemyUnit.getAngleOfLookVectorAroundYAxis(target - place));
        var right = Vector3.Cross(SceneManager.Instance.BaseUpVector, ahead) * (MathF.Sin(EnemyUnit.PlaceInCrowd.Individuality) < 0 ? -1 : 1);
        var (sin, cos) = MathF.SinCos((TimeManager.TimeSinceLevelLoaded - arrivalTime) * EnemyUnit.Speed * Calmness / CircleRadius);
        Position = place + CircleRadius * (right * sin + ahead * (1 - cos));
        EnemyUnit.CurrentAngleAroundYAxis = EnemyUnit.getAngleOfLookVectorAroundYAxis(right * cos + ahead * sin);
    }
}
