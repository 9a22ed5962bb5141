using System.Numerics;

namespace Redoubt;

/// <summary>Walks the unit down its path and reacts to what it meets there.</summary>
public partial class EnemyMovingAlongPathState : SteeringAlongPathState
{
    private const float ReachedDistanceSqr = 0.1f;

    /// <summary>A point that lies behind the unit counts as reached, if it is no further away than this.</summary>
    private const float PassedDistance = 4;

    private readonly Action<AttackableTarget> onObstructionEnterRangeAction;
    private readonly Action<AttackableTarget> onTargetExitRangeAction;
    private readonly Action<AttackableTarget> onEnterTargetProximityVolumeAction;
    private readonly Action<AttackableTarget> onNonBlockingTargetEnterRangeAction;
    private readonly Action<AttackableTarget> onDeferredTargetCanNoLongerBeAttackedAction;
    private AttackableTarget? blockingTargetBeingApproached;

    /// <summary>The road goes on around it, and may end there later.</summary>
    private AttackableTarget? passedBuilding;
    private DeferredAttackWhenInFovDesc? deferredAttackWhenInFOVDesc;
    private int startGeneration;
    private bool isLookingForRoom;

    public EnemyMovingAlongPathState()
    {
        onObstructionEnterRangeAction = onObstructionEnterRange;
        onTargetExitRangeAction = onTargetExitRange;
        onEnterTargetProximityVolumeAction = onEnterTargetProximityVolume;
        onNonBlockingTargetEnterRangeAction = onNonBlockingTargetEnterRange;
        onDeferredTargetCanNoLongerBeAttackedAction = onDeferredTargetCanNoLongerBeAttacked;
    }

    private EnemyUnit EnemyUnit => field ??= UnitSceneObject.getComponent<EnemyUnit>()!;

    /// <summary>The share of its speed at which the unit walks, for those ahead of it.</summary>
    public float Pace
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            if (IsWalking) onSpeedChange(EnemyUnit.Speed);
        }
    } = 1;

    private bool IsWalking => IsCurrent && !IsStateExitPending;

    /// <summary>An obstacle that the unit has met already, to be dealt with as soon as it walks.</summary>
    public EnemyMovingAlongPathState withApproachingBlockingTarget(AttackableTarget? target)
    {
        blockingTargetBeingApproached = target;
        return this;
    }

    public override void onStateEnter()
    {
        // Another path begins at its first point.
        Path = PathToUse;
        if (SceneManager.Instance.IsMissionFailed && EnemyUnit.PlaceInCrowd.IsTaken)
        {
            // Nothing is left to walk to. Those who brought it down watch it burn.
            (UnitAnimationManager as EnemySpriteAnimationManager)?.showIdle();
            UnitStateManager.getStateInstance<IdleState>().divertVia();
            return;
        }

        EnemyUnit.PlaceInCrowd.leave();
        isLookingForRoom = false;
        if (!canWalkOn()) return;
        startGeneration = Generation;
        base.onStateEnter();
        if (!IsWalking) return;
        listen();
        if (blockingTargetBeingApproached is { } met)
        {
            blockingTargetBeingApproached = null;
            processProximityToBlockingObstruction(met);
        }

        // Met while the unit did something else.
        for (var i = 0; IsWalking && i < EnemyUnit.Surroundings.Targets.Count; i++)
            onEnterTargetProximityVolume(EnemyUnit.Surroundings.Targets[i]);
    }

    public override bool managedUpdate()
    {
        if (!base.managedUpdate()) return false;
        if (isLookingForRoom && HasRoomToStand)
        {
            isLookingForRoom = false;
            if (CanAttack && tryAttackInRange()) return false;
        }

        if (passedBuilding is { } building && !isPassing(building))
        {
            passedBuilding = null;
            if (EnemyUnit.Surroundings.Targets.Contains(building)) stopAt(building);
            if (!IsWalking) return false;
        }

        if (deferredAttackWhenInFOVDesc is not { } deferred) return true;
        if (MathUtils.angleBetween(EnemyUnit.Forward, deferred.DesiredForwardVector) > EnemyUnit.AttackMaxFovAngle) return true;
        dropDeferredAttack();
        attack(deferred.TargetToAttack);
        return false;
    }

    public override void resetInternalState()
    {
        base.resetInternalState();
        blockingTargetBeingApproached = null;
        Pace = 1;
    }

    /// <summary>It is closed, or others wait there already.</summary>
    public void waitAtGate() => UnitStateManager.getStateInstance<WaitingAtGateState>().divertVia();

    protected override void onSpeedChange(float newSpeed) => base.onSpeedChange(newSpeed * Pace);

    protected override void onCurrentPathPointDestinationIndexChanged(int lastIndex, int newIndex)
    {
        base.onCurrentPathPointDestinationIndexChanged(lastIndex, newIndex);
        if (Path is { } path) EnemyUnit.onArrivalAtPoint(path, lastIndex);
        if (Path?.getTeleportToPoint(newIndex) is null) return;
        if (EnemyTrafficManager.IfPresent?.mustWaitAtGate(EnemyUnit) == true) waitAtGate();
        else UnitStateManager.getStateInstance<TeleportingToPointOnPathState>().withPathIndexToTeleportTo(newIndex).divertVia();
    }

    protected override void onStateExit(CompletionStatus status)
    {
        base.onStateExit(status);
        stopListening();
        passedBuilding = null;
        if (deferredAttackWhenInFOVDesc is not null) dropDeferredAttack();

        // After a diversion the walk goes on from its point.
        if (status != CompletionStatus.Interrupted) PathFollowData.CurrentIndexOfPath = 0;
    }

    /// <summary>False when the unit has something else to do first, or has no way to go.</summary>
    private bool canWalkOn()
    {
        if (PathFollowData.CurrentIndexOfPath != 0)
        {
            updateCurrentPathPointCachedData();
            while (CurrentPathPointPosition is { } point && isBehind(point + OffSetFromPath))
            {
                CurrentDestinationIndexOfPath++;
                if (!IsWalking) return false;
            }

            if (CurrentPathPointPosition is not { } next || PathFollowData.HasReachedEnd)
            {
                endStateSuccessfully();
                return false;
            }

            if (!EnemyUnit.isFacingTarget(next + OffSetFromPath))
            {
                UnitStateManager.getStateInstance<TurningToAngleState>()
                    .withTargetAngle(EnemyUnit.getAngleOfLookPositionAroundYAxis(next + OffSetFromPath))
                    .withTurnSpeed(EnemyUnit.MaxTurnSpeed)
                    .divertVia();
                return false;
            }
        }

        return !tryAttackInRange();
    }

    /// <summary>The unit stands at the point, or a diversion has taken it past it.</summary>
    private bool isBehind(Vector3 point)
    {
        var way = point - Position;
        if (way.LengthSquared() < ReachedDistanceSqr) return true;
        var index = PathFollowData.CurrentIndexOfPath;
        return way.LengthSquared() < PassedDistance * PassedDistance
            && Path!.getTeleportToPoint(index) is null
            && Path.getPositionOfPoint(index - 1) is { } last
            && Vector3.Dot(way, point - OffSetFromPath - last) < 0;
    }
}
