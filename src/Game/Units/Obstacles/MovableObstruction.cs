/*
 * Shifts a part by local offsets, tells OnMoveCallback after each shift, and on release returns
 * the part to its local position at creation.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>A part of an obstacle that sinks, and tells so.</summary>
public sealed class MovableObstruction : EnhancedBehaviour
{
    private Vector3 originalLocalPosition;

    /// <summary>In world units.</summary>
    public float Height { get; private set; }

    public Callback OnMoveCallback { get; } = new();

    public void moveLocal(Vector3 localPositionDelta)
    {
        LocalPosition += localPositionDelta;
        OnMoveCallback.invoke();
    }

    public override void onRelease()
    {
        base.onRelease();
        LocalPosition = originalLocalPosition;
        // Comes after the reset, so that handlers read the restored position.
        OnMoveCallback.invokeOnce();
    }

    protected override void onCreated()
    {
        base.onCreated();
        originalLocalPosition = LocalPosition;
        // A box 2 high at scale 1.5 gives 3; without a box Height stays 0.
        if (getRequiredComponent<BoxCollider>() is { } box) Height = box.Size.Y * Transform.Scale.Y;
    }
}
