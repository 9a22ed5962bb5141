/*
 * Moves a unit in a straight line to one position, in one of three ways: at even speed, along a
 * curve of progress over time, or by a tween. Entry calls setOut, which fixes the start, the
 * period and the facing; after that managedUpdate interpolates the position, unless a tween moves
 * the unit and reports its own end. For curves and tweens updateVelocity measures the velocity
 * from the movement of each frame. The average speed must be set before entry, as the period is
 * derived from it.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Moves in a straight line to one place, in the time that the average speed gives.</summary>
public class MovingToPositionState : MovingState
{
    private Vector3 positionToMoveTo;
    private Curve? positionByTime;
    private bool useTween;
    private bool releaseOnReachingDestination;
    private Tween movementTween;
    private Vector3 initialPosition;
    private Vector3 positionLastUpdate;
    private float startTime;
    private float periodOfMovement;
    private float speedLastFrame;
    private bool approachDestination;

    public MovingToPositionState withPosition(Vector3 position)
    {
        positionToMoveTo = position;
        return this;
    }

    /// <summary>The fraction of the way by the fraction of the time.</summary>
    public MovingToPositionState usingPositionByTimeCurve(Curve curve)
    {
        positionByTime = curve;
        return this;
    }

    /// <summary>Starts and stops softly.</summary>
    public MovingToPositionState usingTween()
    {
        useTween = true;
        return this;
    }

    /// <summary>The unit goes back to the pool when it arrives.</summary>
    public MovingToPositionState withReleaseOnReachDestination()
    {
        releaseOnReachingDestination = true;
        return this;
    }

    public override void onStateEnter()
    {
        base.onStateEnter();
        if (!IsCurrent) return;
        positionLastUpdate = Position;
        approachDestination = false;
        speedLastFrame = 0;
        UnitAnimationManager?.ApproachingDestination = false;
        setOut();
        if (useTween) startTween();
    }

    public override bool managedUpdate()
    {
        if (!base.managedUpdate()) return false;
        if (useTween) return true;

        // Without time there is no progress: a move of no length would be at its start and at its end.
        var elapsed = TimeManager.TimeSinceLevelLoaded - startTime;
        if (elapsed <= 0) return true;
        // With a period of zero this is infinite, so a move of no length ends on the first update
        // after time has passed. Otherwise 10 units at speed 4 take 2.5 seconds, and after 1
        // second the fraction is 0.4.
        var fractionOfTime = elapsed / periodOfMovement;
        var progress = positionByTime?.evaluate(fractionOfTime) ?? fractionOfTime;
        Position = Vector3.Lerp(initialPosition, positionToMoveTo, Math.Clamp(progress, 0, 1));
        if (positionByTime is not null) updateVelocity();
        if (fractionOfTime <= 1) return true;
        endStateSuccessfully();
        return false;
    }

    public override void resetInternalState()
    {
        base.resetInternalState();
        positionByTime = null;
        useTween = false;
        releaseOnReachingDestination = false;
    }

    /// <summary>What is left of the way takes its time anew; curves and tweens keep theirs.</summary>
    protected override void onSpeedChange(float newSpeed)
    {
        base.onSpeedChange(newSpeed);
        // Starts afresh from the current position. With 6 units left and a new speed of 2, the
        // rest takes 3 seconds.
        if (IsCurrent && !useTween && positionByTime is null) setOut();
    }

    protected override void onStateExit(CompletionStatus status)
    {
        base.onStateExit(status);

        // A later entry begins a tween of its own.
        movementTween.kill();
        // An interrupted move keeps its speed, because entering again computes a new period from
        // it.
        if (status == CompletionStatus.Interrupted) return;
        AverageSpeed = 0;
        if (status == CompletionStatus.Successful && releaseOnReachingDestination) ResourceManager.Instance.release(UnitSceneObject);
    }

    private void setOut()
    {
        initialPosition = Position;
        startTime = TimeManager.TimeSinceLevelLoaded;
        var way = positionToMoveTo - initialPosition;
        // The check avoids 0 / 0 when there is neither way nor speed. At speed 0 with some way
        // left the period is infinite, so an even move stands still until a speed change sets it
        // out again.
        periodOfMovement = way == Vector3.Zero ? 0 : way.Length() / AverageSpeed;
        faceDirection(way);
        if (positionByTime is null && way != Vector3.Zero) Unit!.Velocity = Vector3.Normalize(way) * AverageSpeed;
    }

    private void startTween()
    {
        if (AverageSpeed <= 0)
        {
            logError("Average speed is zero.  Not execute move to point");
            return;
        }

        movementTween = CachedTransform.moveTo(positionToMoveTo, periodOfMovement)
            .withEase(Ease.InOutQuad)
            .onUpdate(updateVelocity)
            .onComplete(endStateSuccessfully);
    }

    /// <summary>
    /// Called after the position has changed, by the curve branch or by the tween. A frame without
    /// time is skipped, since it would divide by zero.
    /// </summary>
    private void updateVelocity()
    {
        var frameTime = TimeManager.DeltaTime;
        if (frameTime <= 0) return;
        var position = Position;
        var velocity = (position - positionLastUpdate) / frameTime;
        var speed = velocity.Length();
        Unit!.Velocity = velocity;
        UnitAnimationManager?.Speed = speed;
        // The first frame slower than the one before marks the approach, once per entry. The speed
        // starts at 0, so the first frame can't trigger it.
        if (speed < speedLastFrame && !approachDestination)
        {
            approachDestination = true;
            UnitAnimationManager?.ApproachingDestination = true;
        }

        speedLastFrame = speed;
        positionLastUpdate = position;
    }
}
