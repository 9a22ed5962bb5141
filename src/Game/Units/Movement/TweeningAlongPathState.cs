/*
 * Moves a unit along its path with one tween, while updateVelocity derives the unit's velocity and
 * facing from the change in position. Entry starts the tween or resumes a paused one; an
 * interrupted exit pauses it, and any other exit or a reset kills it. AverageSpeed must be set
 * before each fresh run, because an exit that isn't an interruption clears it.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Glides on a smooth curve through all points of its path, at an even speed. Interrupted, it goes on from where it was.</summary>
public sealed class TweeningAlongPathState : MovingAlongPathState
{
    private readonly Action updateAction;
    private readonly Action completeAction;
    private readonly Action<int> waypointAction;
    private Tween movementTween;
    private Vector3 positionLastUpdate;

    public TweeningAlongPathState() =>
        (updateAction, completeAction, waypointAction) = (updateVelocity, endStateSuccessfully, index => CurrentDestinationIndexOfPath = index);

    public override bool isValidForExecution()
    {
        if (!base.isValidForExecution()) return false;
        if (AverageSpeed > 0) return true;
        logError($"Average speed must be set to a positive value.  Value: [{AverageSpeed}]");
        return false;
    }

    public override void onStateEnter()
    {
        base.onStateEnter();
        // The base entry may already have ended this state, and then no tween may start.
        if (!IsCurrent) return;
        // Otherwise the first velocity after a pause would include whatever the unit moved
        // meanwhile.
        positionLastUpdate = Position;
        if (movementTween.IsPlaying)
        {
            movementTween.resume();
            return;
        }

        Vector3[] points = [.. Path!.PathPointPositions.Select(point => point + OffSetFromPath)];
        // A path of length 12 at speed 3 gets a duration of 4.
        movementTween = CachedTransform.moveAlong(points, Path.TotalLength / AverageSpeed)
            .onUpdate(updateAction).onWaypoint(waypointAction).onComplete(completeAction);
    }

    public override void resetInternalState()
    {
        base.resetInternalState();
        movementTween.kill();
    }

    protected override void onStateExit(CompletionStatus status)
    {
        base.onStateExit(status);
        if (status == CompletionStatus.Interrupted)
        {
            movementTween.pause();
            return;
        }

        movementTween.kill();
        AverageSpeed = 0;
    }

    private void updateVelocity()
    {
        // Avoids dividing by zero; the old position is kept, so the next step counts the whole
        // way.
        if (TimeManager.DeltaTime <= 0) return;
        Unit!.Velocity = (Position - positionLastUpdate) / TimeManager.DeltaTime;
        faceDirection(Unit.Velocity);
        positionLastUpdate = Position;
    }
}
