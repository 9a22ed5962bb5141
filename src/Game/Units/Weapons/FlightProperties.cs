using System.Numerics;

namespace Redoubt;

/// <summary>The time and the first velocity of a shot on a free arc.</summary>
public readonly record struct FlightProperties(float FlightTime, Vector3 StartingVelocity)
{
    /// <summary>An arc that can't reach the target has no flight time.</summary>
    public static FlightProperties calculate(
        SceneManager scene, Vector3 startPosition, Vector3 targetPositionOnGround, float firingElevationAngleDegrees)
    {
        var height = scene.getDistanceToGroundPlane(startPosition);
        var way = targetPositionOnGround - scene.getClosestPointOnGround(startPosition);
        var rise = height + way.Length() * MathF.Tan(float.DegreesToRadians(firingElevationAngleDegrees));
        if (!(rise > 0)) return default;
        var time = MathF.Sqrt(2 * rise / SceneManager.Gravity);
        var upwards = SceneManager.Gravity * time / 2 - height / time;
        return new(time, way / time + scene.BaseUpVector * upwards);
    }
}
