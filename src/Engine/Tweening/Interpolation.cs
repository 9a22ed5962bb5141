/*
 * Picks the mixing function for T once, when the type is first used, and keeps it in a static
 * field for later calls.
 */
using System.Numerics;

namespace Redoubt.Engine;

/// <summary>The way between two values of a type; it goes on beyond both ends.</summary>
internal static class Interpolation<T>
{
    public static readonly Func<T, T, float, T> between = find();

    private static Func<T, T, float, T> find()
    {
        // Matches the boxed default by its exact type. A reference type gives null and ends in the
        // exception, so only value types can be added this way.
        Delegate way = default(T) switch
        {
            float => (float a, float b, float t) => a + (b - a) * t,
            Vector2 => (Vector2 a, Vector2 b, float t) => a + (b - a) * t,
            Vector3 => (Vector3 a, Vector3 b, float t) => a + (b - a) * t,
            Vector4 => (Vector4 a, Vector4 b, float t) => a + (b - a) * t,
            Colour => (Colour a, Colour b, float t) => Colour.fromVector(a.toVector() + (b.toVector() - a.toVector()) * t),
            Quaternion => (Func<Quaternion, Quaternion, float, Quaternion>)Quaternion.Slerp,
            _ => throw new NotSupportedException($"There is no way between two values of type {typeof(T).Name}."),
        };
        // The cast holds because the matching arm's delegate has T itself as its value type.
        return (Func<T, T, float, T>)way;
    }
}
