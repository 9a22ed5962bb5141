using System.Numerics;

namespace Redoubt;

/// <summary>A unit's shadow on the ground. It lies where the light first throws it, and keeps that offset from the unit.</summary>
public sealed class UnitAnimatedShadowSpriteManager : UnitStateLinkedSpriteAnimationManager
{
    private Vector3? shadowFixedOffset;

    public override void managedUpdate()
    {
        base.managedUpdate();
        if (shadowFixedOffset is null && SceneManager.getShadowPosition(Position) is { } place) shadowFixedOffset = place - UnitPosition;
        if (shadowFixedOffset is { } offset) Position = UnitPosition + offset;
    }
}
