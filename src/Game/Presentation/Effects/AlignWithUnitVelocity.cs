using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Points forward along the way of the unit that it belongs to, such as the trail of an engine.</summary>
public sealed class AlignWithUnitVelocity : EnhancedBehaviour
{
    private const float LeastSpeed = 0.1f;

    private Unit? unit;

    public Unit? Unit => unit ??= SceneObject.getComponentInParents<Unit>(includeSelf: true);

    public override void onRelease()
    {
        base.onRelease();
        unit = null;
    }

    protected override void onFrame()
    {
        if (Unit is not { } owner)
        {
            logError("Unit not set - cannot execute");
            return;
        }

        if (owner.Velocity.LengthSquared() > LeastSpeed * LeastSpeed)
            Transform.Rotation = Rotations.look(owner.Velocity, Vector3.UnitY);
    }
}
