using System.Numerics;

namespace Redoubt;

public static class Vector3Extension
{
    public static Vector2 asVector2(this Vector3 vector) => new(vector.X, vector.Y);

    /// <summary>Moves x and y; z stays.</summary>
    public static Vector3 plus(this Vector3 vector, Vector2 offset) => vector + offset.toVector3();

    public static bool approximately(this Vector3 vector, Vector3 other) =>
        vector.X.approximately(other.X) && vector.Y.approximately(other.Y) && vector.Z.approximately(other.Z);

    public static bool equalWithinTolerance(this Vector3 vector, Vector3 other, float tolerance) =>
        vector.X.equalWithinTolerance(other.X, tolerance)
        && vector.Y.equalWithinTolerance(other.Y, tolerance)
        && vector.Z.equalWithinTolerance(other.Z, tolerance);

    /// <summary>Degrees from 0 to 360, growing from the first vector towards the side of the right vector.</summary>
    public static float angleAroundYAxis(this Vector3 fromVector, Vector3 toVector, Vector3 localRightVector)
    {
        var angle = MathUtils.angleBetween(fromVector, toVector);
        return Vector3.Dot(localRightVector, toVector) < 0 ? 360 - angle : angle;
    }

    /// <summary>
    /// Turns the vector the short way by no more than the angle, and gives it the other's length at once. The axis decides
    /// only where both ways are equally short.
    /// </summary>
    public static Vector3 turnTowards(this Vector3 vector, Vector3 target, float maxRadians, Vector3 axisForHalfTurn)
    {
        var (from, to) = (vector.Length(), target.Length());
        if (from < 1e-6f || to < 1e-6f) return target;
        var (direction, targetDirection) = (vector / from, target / to);
        var angle = MathF.Acos(Math.Clamp(Vector3.Dot(direction, targetDirection), -1, 1));
        if (angle <= maxRadians) return target;
        var axis = Vector3.Cross(direction, targetDirection);
        axis = axis.LengthSquared() < 1e-8f ? axisForHalfTurn : Vector3.Normalize(axis);
        return Vector3.Transform(direction, Quaternion.CreateFromAxisAngle(axis, maxRadians)) * to;
    }
}
