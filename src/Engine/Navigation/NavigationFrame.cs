using System.Numerics;

namespace Redoubt.Engine;

/// <summary>The ground plane of a level: where it lies in the world and which way is right and forward on it.</summary>
public readonly record struct NavigationFrame(Vector3 Origin, Quaternion Rotation)
{
    public static readonly NavigationFrame World = new(Vector3.Zero, Quaternion.Identity);

    /// <summary>World to level coordinates: x right, y above the ground, z forward.</summary>
    public Vector3 toLevel(Vector3 world) => Vector3.Transform(world - Origin, Quaternion.Conjugate(Rotation));

    public Vector3 toWorld(Vector3 level) => Origin + Vector3.Transform(level, Rotation);

    internal GroundPoint toGround(Vector3 world, out double height)
    {
        var level = toLevel(world);
        height = level.Y;
        return new GroundPoint(level.X, level.Z);
    }

    internal GroundPoint toGround(Vector3 world) => toGround(world, out _);

    internal Vector3 fromGround(GroundPoint ground) => toWorld(new Vector3((float)ground.X, 0, (float)ground.Y));

    internal Vector3 directionToWorld(GroundPoint ground) =>
        Vector3.Transform(new Vector3((float)ground.X, 0, (float)ground.Y), Rotation);
}
