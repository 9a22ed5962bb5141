namespace Redoubt;

/// <summary>Shows a unit by one sprite, drawn from a fixed set of directions.</summary>
public abstract class UnitSingleSpriteAnimationManager : UnitAnimationManager
{
    /// <summary>The drawn direction for an angle; none when the unit looks the same from everywhere.</summary>
    public abstract float? getQuantisedRotationAngleForActual(float actualAngle);
}
