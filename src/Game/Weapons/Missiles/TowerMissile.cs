using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Leaves its rack the way that it points, and curves round to its target.</summary>
public sealed class TowerMissile : Missile
{
    private const float StraightDistance = 1.5f;

    /// <summary>Of the way to a target that is near.</summary>
    private const float StraightPart = 0.5f;

    private const float Lift = 0.3f;

    /// <summary>Plans the flight.</summary>
    /// <returns>Seconds that it will take.</returns>
    public float aim(Vector3 startPosition, Vector3 normalisedLaunchLookVector, Vector3 targetPosition)
    {
        var (sine, cosine) = MathF.SinCos(GameRandom.range(0, MathF.Tau));
        var scatter = ScatterDistance * MathF.Sqrt(GameRandom.value());
        var straight = MathF.Min(StraightDistance, Vector3.Distance(startPosition, targetPosition) * StraightPart);
        var level = SceneManager.Instance;
        FlightPath.set(
            startPosition,
            startPosition + normalisedLaunchLookVector * straight + level.BaseUpVector * Lift,
            targetPosition + (level.BaseRightVector * cosine + level.BaseForwardVector * sine) * scatter);
        return FlightTime;
    }

    /// <summary>As it was aimed.</summary>
    public void fire()
    {
        initialise();
        flyAlongPath();
    }
}
