using System.Numerics;

namespace Redoubt;

/// <summary>Keeps the view inside the battlefield and its size within the level's limits. Without constraints all is allowed.</summary>
public abstract class OrthographicCameraController : CameraController
{
    protected OrthographicCameraConstraints? Constraints => field ??= getComponent<OrthographicCameraConstraints>();

    /// <summary>Goes as far as the edge of the battlefield lets it; returns how far that was.</summary>
    public Vector2 moveWithinLimits(Vector2 movement)
    {
        if (Constraints is { Enabled: true } limits) movement = limits.getConstrainedMovement(movement);
        Position2D += movement;
        return movement;
    }

    /// <summary>Next to an edge the view gives way to the middle of the field while it grows.</summary>
    public void resizeWithinLimits(float size)
    {
        if (Constraints is { Enabled: true } limits) size = limits.getConstrainedOrthographicSize(size);
        OrthographicSize = size;
        moveWithinLimits(Vector2.Zero);
    }
}
