using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Carries the unit over the battlefield.</summary>
public class MovingState : State
{
    private readonly Action<float> onSpeedChangeAction;
    private float? unitSpeedWhenInterrupted;

    public MovingState() => onSpeedChangeAction = onSpeedChange;

    /// <summary>None for units that can't attack.</summary>
    protected DynamicOffensiveUnit? DynamicOffensiveUnit => field ??= UnitSceneObject.getComponent<DynamicOffensiveUnit>();

    /// <summary>World units a second that the unit aims at.</summary>
    protected float AverageSpeed { get; set; }

    public MovingState withAverageSpeed(float averageSpeed)
    {
        AverageSpeed = averageSpeed;
        return this;
    }

    public override void onStateEnter()
    {
        base.onStateEnter();
        if (!IsCurrent) return;
        catchUpWithUnitSpeed();
        UnitAnimationManager?.Speed = AverageSpeed;
        DynamicOffensiveUnit?.OnSpeedChangeCallback.add(onSpeedChangeAction);
    }

    public override void resetInternalState()
    {
        base.resetInternalState();
        unitSpeedWhenInterrupted = null;
    }

    /// <summary>Where the unit will be after so many seconds. The edge of the walkable ground stops it.</summary>
    public virtual Vector3 getPredictedPosition(float seconds) =>
        getFurthestReachablePosition(CachedPosition, CachedPosition + Unit!.Velocity * seconds);

    protected virtual void onSpeedChange(float newSpeed)
    {
        UnitAnimationManager?.Speed = newSpeed;
        AverageSpeed = newSpeed;
    }

    protected override void onStateExit(CompletionStatus status)
    {
        base.onStateExit(status);
        DynamicOffensiveUnit?.OnSpeedChangeCallback.remove(onSpeedChangeAction);
        // Who is interrupted again before he has walked on must not forget the first time.
        unitSpeedWhenInterrupted = status == CompletionStatus.Interrupted ? unitSpeedWhenInterrupted ?? DynamicOffensiveUnit?.Speed : null;

        // A unit that is still under way keeps its velocity for the state that follows.
        if (!Unit!.Velocity.approximately(Vector3.Zero)) return;
        UnitAnimationManager?.Speed = 0;
        Unit.Velocity = Vector3.Zero;
    }

    protected void faceDirection(Vector3 direction)
    {
        if (!direction.approximately(Vector3.Zero))
            Unit!.CurrentAngleAroundYAxis = Unit.getAngleOfLookVectorAroundYAxis(direction);
    }

    /// <summary>On the straight way to the destination; the destination itself when nothing blocks the way.</summary>
    protected Vector3 getFurthestReachablePosition(Vector3 from, Vector3 destination)
    {
        if (!Unit!.IsGroundUnit || NavigationManager.IfPresent is not { } navigation) return destination;
        return navigation.getWalkableNavMeshEdgeAtPointAlongLineBetweenTwoPointsOnNavmesh(
            from, destination, navigation.DefaultAgentType).FurthestNavigationPosition;
    }

    /// <summary>The unit may have been slowed, or freed from that, while another state ran.</summary>
    private void catchUpWithUnitSpeed()
    {
        if (unitSpeedWhenInterrupted is { } old && DynamicOffensiveUnit!.Speed is var speed && speed != old) onSpeedChange(speed);
        unitSpeedWhenInterrupted = null;
    }
}
