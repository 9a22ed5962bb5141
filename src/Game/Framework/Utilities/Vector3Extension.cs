using System.Numerics;

namespace Redoubt;

public static class Vector3Extension
{
    public static Vector2 asVector2(this Vector3 vector) => new(vector.X, vector.Y);

    public static float magnitudeXY(this Vector3 vector) => vector.asVector2().Length();

    /// <summary>Moves x and y; z stays.</summary>
    public static Vector3 plus(this Vector3 vector, Vector2 offset) => vector + offset.toVector3();

    public static bool approximately(this Vector3 vector, Vector3 other) =>
        vector.X.approximately(other.X) && vector.Y.approximately(other.Y) && vector.Z.approximately(other.Z);

    public static bool equalWithinTolerance(this Vector3 vector, Vector3 other, float tolerance) =>
        vector.X.equalWithinTolerance(other.X, tolerance) &&
        vector.Y.equalWithinTolerance(other.Y, tolerance) &&
        vector.Z.equalWithinTolerance(other.Z, tolerance);

    /// <summary>Degrees from 0 to 360, growing from the first vector towards the side of the right vector.</summary>
    public static float angleAroundYAxis(this Vector3 fromVector, Vector3 toVector, Vector3 localRightVector)
    {
        var angle = MathUtils.angleBetween(fromVector, toVector);
        return Vector3.Dot(localRightVector, toVector) < 0 ? 360 - angle : angle;
    }
}
