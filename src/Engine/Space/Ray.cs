using System.Numerics;

namespace Redoubt.Engine;

/// <summary>A half line; the direction has length 1.</summary>
public readonly struct Ray(Vector3 origin, Vector3 direction)
{
    public Vector3 Origin { get; } = origin;

    public Vector3 Direction { get; } = Vector3.Normalize(direction);

    public Vector3 at(float distance) => Origin + Direction * distance;
}
