using System.Numerics;

namespace Redoubt;

/// <summary>
/// Follows a path by turning and speeding up within limits. The physics step chooses the velocity, the frame moves the
/// unit by it. Ends successfully at the last point.
/// </summary>
public class SteeringAlongPathState : MovingAlongPathState
{
    private const float DefaultMaxTurnSpeed = 60;
    private const float ArrivedAtPointDistanceSqrTolerance = 0.1f;

    // Once this near, a point that the unit moves away from has been passed.
    private const float PassedPointDistanceSqr = 0.5f;

    private float maxTurnSpeedInRadians;
    private float maxAcceleration;
    private float currentSpeed;
    private float lastToTargetPositionMagnitudeSquared;
    private Vector3 cachedLocationPosition;
    private Vector3 facedVelocity;

    public SteeringAlongPathState() => withMaxTurnSpeed(DefaultMaxTurnSpeed);

    public sealed override int CurrentDestinationIndexOfPath
    {
        get => base.CurrentDestinationIndexOfPath;
        set
        {
            var last = IndexHeadedFor;
            base.CurrentDestinationIndexOfPath = value;
            var current = IndexHeadedFor;
            if (current != last) onCurrentPathPointDestinationIndexChanged(last, current);
        }
    }

    /// <summary>One beyond the last point once the unit has been there.</summary>
    private int IndexHeadedFor => PathFollowData.HasReachedEnd ? Path!.Count : PathFollowData.CurrentIndexOfPath;

    /// <summary>World units a second, per second.</summary>
    public SteeringAlongPathState withMaxAcceleration(float acceleration)
    {
        maxAcceleration = acceleration;
        return this;
    }

    public SteeringAlongPathState withMaxTurnSpeed(float degreesPerSecond)
    {
        maxTurnSpeedInRadians = float.DegreesToRadians(degreesPerSecond);
        return this;
    }

    public override bool isValidForExecution()
    {
        if (!base.isValidForExecution()) return false;
        if (maxAcceleration <= 0)
            logError($"Acceleration must be set to a positive value.  Value: [{maxAcceleration}]");
        else if (AverageSpeed <= 0)
            logError($"Average speed must be set to a positive value.  Value: [{AverageSpeed}]");
        else
            return true;
        return false;
    }

    public override void onStateEnter()
    {
        base.onStateEnter();
        if (!IsCurrent) return;
        currentSpeed = 0;
        cachedLocationPosition = LocalPosition;
        facedVelocity = Vector3.Zero;
        lastToTargetPositionMagnitudeSquared = float.MaxValue;
    }

    public override bool managedFixedStep()
    {
        if (!base.managedFixedStep()) return false;
        if (CurrentPathPointPosition is not { } point)
        {
            if (Path is null) return true;
            logError($"No current position on path at index [{CurrentDestinationIndexOfPath}] which has [{Path.Count}]");
            abortState();
            return false;
        }

        updateSpeed();
        var toTarget = point + OffSetFromPath - cachedLocationPosition;
        if (isAtPoint(toTarget))
        {
            CurrentDestinationIndexOfPath++;

            // What happens at the point may have ended or interrupted the walk.
            if (!IsCurrent || IsStateExitPending) return false;
            if (CurrentPathPointPosition is not { } next)
            {
                endStateSuccessfully();
                return false;
            }

            toTarget = next + OffSetFromPath - cachedLocationPosition;
        }

        lastToTargetPositionMagnitudeSquared = toTarget.LengthSquared();
        steer(toTarget);
        return true;
    }

    public override bool managedUpdate()
    {
        if (!base.managedUpdate()) return false;
        var step = Unit!.Velocity * TimeManager.DeltaTime;
        if (step == Vector3.Zero) return true;
        cachedLocationPosition += step;
        LocalPosition = cachedLocationPosition;
        return true;
    }

    public override void resetInternalState()
    {
        base.resetInternalState();
        withMaxTurnSpeed(DefaultMaxTurnSpeed);
    }

    /// <summary>
    /// The unit has reached a point and heads for another one. At the end of the path it is called once with the number
    /// of points as the new index.
    /// </summary>
    protected virtual void onCurrentPathPointDestinationIndexChanged(int lastIndex, int newIndex) { }

    private void updateSpeed()
    {
        if (currentSpeed == AverageSpeed) return;
        var change = maxAcceleration * TimeManager.FixedDeltaTime;
        currentSpeed += Math.Clamp(AverageSpeed - currentSpeed, -change, change);
        UnitAnimationManager?.Speed = currentSpeed;
    }

    private bool isAtPoint(Vector3 toTarget)
    {
        var distanceSquared = toTarget.LengthSquared();
        if (distanceSquared < ArrivedAtPointDistanceSqrTolerance) return true;
        var step = currentSpeed * TimeManager.FixedDeltaTime;
        return (distanceSquared > lastToTargetPositionMagnitudeSquared
            && lastToTargetPositionMagnitudeSquared < MathF.Max(1.1f * step * step, PassedPointDistanceSqr))
            || isOutOfReach(toTarget);
    }

    /// <summary>A point deep inside the circle of the unit's tightest turn would be circled for ever.</summary>
    private bool isOutOfReach(Vector3 toTarget)
    {
        var velocity = Unit!.Velocity;
        var turnRadius = currentSpeed / maxTurnSpeedInRadians;
        var nearest = MathF.Sqrt(PassedPointDistanceSqr);
        if (turnRadius <= nearest || velocity == Vector3.Zero) return false;
        var forward = Vector3.Normalize(velocity);
        var ahead = Vector3.Dot(toTarget, forward);
        var aside = (toTarget - forward * ahead).Length() - turnRadius;
        return ahead * ahead + aside * aside < (turnRadius - nearest) * (turnRadius - nearest);
    }

    private void steer(Vector3 toTarget)
    {
        var unit = Unit!;
        var desired = toTarget == Vector3.Zero ? Vector3.Zero : Vector3.Normalize(toTarget) * currentSpeed;
        unit.Velocity = unit.Velocity.equalWithinTolerance(desired, 0.01f)
            ? desired
            : unit.Velocity.turnTowards(desired, maxTurnSpeedInRadians * TimeManager.FixedDeltaTime, SceneManager.Instance.BaseUpVector);
        if (unit.Velocity.equalWithinTolerance(facedVelocity, 0.001f)) return;
        facedVelocity = unit.Velocity;
        faceDirection(facedVelocity);
    }
}
