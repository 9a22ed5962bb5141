using Redoubt.Engine;

namespace Redoubt;

/// <summary>Follows a path by turning and speeding up within limits.</summary>
public class SteeringAlongPathState : MovingAlongPathState
{
    public SteeringAlongPathState(SceneObject unitSceneObject, UnitStateManager unitStateManager)
        : base(unitSceneObject, unitStateManager) { }

    protected float MaxAcceleration { get; private set; }

    protected float MaxTurnSpeedInRadians { get; private set; } = MathF.PI / 3;

    /// <summary>World units a second, per second.</summary>
    public SteeringAlongPathState withMaxAcceleration(float maxAcceleration)
    {
        MaxAcceleration = maxAcceleration;
        return this;
    }

    public SteeringAlongPathState withMaxTurnSpeed(float degreesPerSecond)
    {
        MaxTurnSpeedInRadians = degreesPerSecond * MathF.PI / 180;
        return this;
    }
}
