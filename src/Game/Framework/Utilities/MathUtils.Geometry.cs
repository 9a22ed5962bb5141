using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

public static partial class MathUtils
{
    private const double DegenerateLine = 1e-7;

    /// <summary>Angle 0 lies on +y, and grows towards +x.</summary>
    public static Vector2 getPositionOnCircle(float circleRadius, float targetAngleInRadians)
    {
        var (sine, cosine) = MathF.SinCos(targetAngleInRadians);
        return new Vector2(sine, cosine) * circleRadius;
    }

    /// <summary>
    /// Where a ray from the centre of a rectangle leaves it, as an offset from the centre. Angle 0 lies on +y, and grows
    /// towards +x.
    /// </summary>
    public static Vector2 getPointOnEdgeOfRect(Vector2 size, float angleInRadiansClockwiseFromPositiveYAxis)
    {
        var direction = getPositionOnCircle(1, angleInRadiansClockwiseFromPositiveYAxis);
        var half = size / 2;
        var toSide = half.X / MathF.Abs(direction.X);
        var toTop = half.Y / MathF.Abs(direction.Y);
        return direction * MathF.Min(toSide, toTop);
    }

    /// <summary>Where a line meets a circle: of two points the one nearer to the second point on the line.</summary>
    public static Vector2? getClosestLineAndCircleIntersection(
        Vector2 circleCenter, float circleRadius, Vector2 point1OnLine, Vector2 point2OnLine)
    {
        var along = point2OnLine - point1OnLine;
        double a = along.LengthSquared();
        if (a <= DegenerateLine) return null;
        var fromCentre = point1OnLine - circleCenter;
        double b = 2 * Vector2.Dot(fromCentre, along);
        double c = fromCentre.LengthSquared() - circleRadius * circleRadius;
        var discriminant = b * b - 4 * a * c;
        if (discriminant < -DegenerateLine) return null;
        var root = Math.Sqrt(Math.Max(discriminant, 0));
        var first = point1OnLine + (float)((-b + root) / (2 * a)) * along;
        var second = point1OnLine + (float)((-b - root) / (2 * a)) * along;
        return Vector2.DistanceSquared(first, point2OnLine) > Vector2.DistanceSquared(second, point2OnLine) ? second : first;
    }

    /// <summary>False when the line runs along the plane.</summary>
    public static bool linePlaneIntersection(
        out Vector3 intersection, Vector3 linePoint, Vector3 lineVec, Vector3 planeNormal, Vector3 planePoint)
    {
        intersection = default;
        var approach = Vector3.Dot(lineVec, planeNormal);
        if (approach == 0) return false;
        intersection = linePoint + lineVec * (Vector3.Dot(planePoint - linePoint, planeNormal) / approach);
        return true;
    }

    /// <summary>Whether the point lies inside the box, which is given in the transform's local space. Its faces are outside.</summary>
    public static bool isPointInOBB(Transform boxTransform, Vector3 center, Vector3 size, Vector3 point)
    {
        var offset = Vector3.Abs(boxTransform.toLocalPoint(point) - center);
        return offset.X < size.X / 2 && offset.Y < size.Y / 2 && offset.Z < size.Z / 2;
    }
}
