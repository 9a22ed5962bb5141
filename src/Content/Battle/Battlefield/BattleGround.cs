using System.Numerics;
using Redoubt.Content.Grounds;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>From places on a ground plan to the world.</summary>
internal static class BattleGround
{
    /// <summary>Degrees by which the ground is tilted towards the viewer.</summary>
    public const float Tilt = 50;

    public static readonly Quaternion Rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitX, -Tilt * MathF.PI / 180);

    public static Vector3 at(Vector2 place, float height = 0) => Vector3.Transform(new Vector3(place.X, height, place.Y), Rotation);

    /// <summary>About one point for each unit of a way around the corners.</summary>
    public static Vector3[] along(Vector2[] corners) => [.. SmoothPath.through(corners, 1).Select(point => at(point))];

    /// <summary>From a unit's own right, up and front to the world, for a unit that faces an angle.</summary>
    public static Vector3 offset(Vector3 own, float angle) =>
        Vector3.Transform(Vector3.Transform(own, Quaternion.CreateFromAxisAngle(Vector3.UnitY, angle * MathF.PI / 180)), Rotation);
}
