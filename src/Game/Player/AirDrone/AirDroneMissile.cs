/*
 * Flies in two stages, told apart by whether fall is set. At first onFrame moves the missile by a
 * formula for a free fall; when FallTime is over it plans a path from the point reached and leaves
 * the following frames to the base class. Release clears the fall and the layer changes for the
 * next use.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Falls away from the drone first, then flies a curve to its target.</summary>
public sealed partial class AirDroneMissile : Missile
{
    private const float FallTime = 0.35f;
    private const float SegmentLength = 3;

    /// <summary>Degrees.</summary>
    private const float MaxTurnAnglePerSegment = 45;

    /// <summary>Lit when the missile has fallen free.</summary>
    public Renderer? engineFire;

    private Fall? fall;

    private readonly record struct Fall(Vector3 Start, Vector3 Velocity, Vector3 Target, float StartTime);

    public void fire(Vector3 startPosition, Vector3 launchVelocity, Vector3 targetPosition)
    {
        initialise();
        engineFire?.Enabled = false;
        Position = startPosition;
        fall = new(startPosition, launchVelocity, targetPosition, TimeManager.TimeSinceLevelLoaded);
    }

    public override void onRelease()
    {
        base.onRelease();
        fall = null;
        forgetLayerChanges();
    }

    protected override void onFrame()
    {
        if (fall is { } current)
        {
            var seconds = TimeManager.TimeSinceLevelLoaded - current.StartTime;
            // Start plus velocity times t plus gravity times t²/2, reckoned from the launch each
            // time, so frame length doesn't matter. After 0.2 seconds gravity has added 0.02 of
            // its vector.
            Position = current.Start + current.Velocity * seconds + SceneManager.Instance.GravityVector * (seconds * seconds / 2);
            if (seconds < FallTime) return;
            fall = null;
            engineFire?.Enabled = true;
            // The curve sets out in the launch direction, which leaves out the speed gained by
            // falling. The launch velocity must not be zero, as it is normalised.
            planPath(Vector3.Normalize(current.Velocity), current.Target);
            flyAlongPath();
            return;
        }

        // First, as the missile may explode in this frame.
        if (layerChangesOnPath.Count > 0) followLayerChanges();
        base.onFrame();
    }

    private void planPath(Vector3 direction, Vector3 target)
    {
        var path = PathPlanner.createPath(Position, direction, target, SegmentLength, SegmentLength, MaxTurnAnglePerSegment);
        PathPlanner.postProcessPathToAvoidObstructions(path);
        FlightPath.set(CollectionsMarshal.AsSpan(path));
        // Comes after the path has been led around obstructions, as the volumes must match the way
        // really flown.
        findLayerChanges(path);
    }
}
