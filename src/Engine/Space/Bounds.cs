using System.Numerics;

namespace Redoubt.Engine;

/// <summary>A box along the world axes.</summary>
public struct Bounds : IEquatable<Bounds>
{
    public Vector3 Min;
    public Vector3 Max;

    public Bounds(Vector3 min, Vector3 max)
    {
        Min = min;
        Max = max;
    }

    /// <summary>Holds nothing: grows to exactly what is added first.</summary>
    public static Bounds Empty => new(new(float.PositiveInfinity), new(float.NegativeInfinity));

    public readonly Vector3 Centre => (Min + Max) / 2;

    public readonly Vector3 Size => Max - Min;

    public readonly bool IsEmpty => Min.X > Max.X;

    public void include(Vector3 point)
    {
        Min = Vector3.Min(Min, point);
        Max = Vector3.Max(Max, point);
    }

    public void include(Bounds other)
    {
        Min = Vector3.Min(Min, other.Min);
        Max = Vector3.Max(Max, other.Max);
    }

    public readonly bool contains(Vector3 point) => Vector3.Clamp(point, Min, Max) == point;

    public readonly bool intersects(Bounds other) =>
        Min.X <= other.Max.X && other.Min.X <= Max.X
        && Min.Y <= other.Max.Y && other.Min.Y <= Max.Y
        && Min.Z <= other.Max.Z && other.Min.Z <= Max.Z;

    /// <summary>
    /// How far along a line its way into the box is: negative when the line has entered before <paramref name="from"/>, as it
    /// has for every point inside. None when the line misses the box.
    /// </summary>
    public readonly float? findEntry(Vector3 from, Vector3 direction)
    {
        var entry = float.NegativeInfinity;
        var exit = float.PositiveInfinity;
        for (var axis = 0; axis < 3; axis++)
        {
            if (direction[axis] == 0)
            {
                if (from[axis] < Min[axis] || from[axis] > Max[axis]) return null;
                continue;
            }

            var one = (Min[axis] - from[axis]) / direction[axis];
            var other = (Max[axis] - from[axis]) / direction[axis];
            entry = MathF.Max(entry, MathF.Min(one, other));
            exit = MathF.Min(exit, MathF.Max(one, other));
        }

        return entry <= exit && float.IsFinite(entry) ? entry : null;
    }

    public readonly bool Equals(Bounds other) => Min == other.Min && Max == other.Max;

    public override readonly bool Equals(object? obj) => obj is Bounds other && Equals(other);

    public override readonly int GetHashCode() => HashCode.Combine(Min, Max);

    public override readonly string ToString() => $"{Min} to {Max}";
}
