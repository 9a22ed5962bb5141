/*
 * Moves a unit along a smooth curve through its path's points, at a pace set by a speed profile.
 * Entry builds the curve, then the profile from the curve's length, and notes the start time. Each
 * update turns the time since then into a distance along the curve, places the unit there and
 * derives its velocity from the last two positions. The motion attributes must be given before
 * validation, which refuses to run without them.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Flies on a smooth curve through all points of its path.</summary>
public sealed class MovingAlongSplinePathState : MovingAlongPathState
{
    private readonly Spline pathLine = new();
    private MotionAttributes? motionAttributes;
    private SpeedProfile speedProfile;
    private Vector3? positionLastUpdate;
    private float startTime;

    /// <summary>Takes the place of an average speed.</summary>
    public MovingAlongSplinePathState withMotionAttributes(MotionAttributes attributes)
    {
        motionAttributes = attributes;
        return this;
    }

    public override bool isValidForExecution()
    {
        if (!base.isValidForExecution()) return false;
        if (motionAttributes is null)
        {
            logError("Motion attributes must be specified");
            return false;
        }

        // Only logged: the state still runs, and the profile alone sets the pace.
        if (AverageSpeed != 0) logError("Average speed not currently supported by state - use motionAttributes instead");
        return true;
    }

    public override void onStateEnter()
    {
        base.onStateEnter();
        if (!IsCurrent) return;
        pathLine.set([.. Path!.PathPointPositions]);
        speedProfile = new SpeedProfile(motionAttributes!.Value, pathLine.Length);
        startTime = TimeManager.TimeSinceLevelLoaded;
        // A position kept from an earlier run would turn the jump to the curve's start into a
        // velocity.
        positionLastUpdate = null;
    }

    public override bool managedUpdate()
    {
        if (!base.managedUpdate()) return false;
        var elapsed = TimeManager.TimeSinceLevelLoaded - startTime;
        var isAtEnd = elapsed >= speedProfile.Duration;
        // The last update lands on the curve's end, however far the frame overshot the duration.
        var position = pathLine.at(isAtEnd ? pathLine.Length : speedProfile.getDistanceAfter(elapsed));
        Position = position;
        if (positionLastUpdate is { } last && TimeManager.DeltaTime > 0)
            Unit!.Velocity = (position - last) / TimeManager.DeltaTime;
        faceDirection(Unit!.Velocity);
        positionLastUpdate = position;
        if (!isAtEnd) return true;
        endStateSuccessfully();
        return false;
    }

    public override void resetInternalState()
    {
        base.resetInternalState();
        motionAttributes = null;
    }
}
