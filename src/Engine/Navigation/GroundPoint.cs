namespace Redoubt.Engine;

/// <summary>
/// A point or direction on the ground plane: x to the right, y forward. Double precision, since a wall's side
/// is told by products of coordinates, which float rounds by more than the mesh's accuracy.
/// </summary>
internal readonly record struct GroundPoint(double X, double Y)
{
    public double Length => Math.Sqrt(X * X + Y * Y);
    public double LengthSquared => X * X + Y * Y;

    /// <summary>A quarter turn to the left.</summary>
    public GroundPoint turnedLeft() => new(-Y, X);

    public GroundPoint normalised()
    {
        var length = Length;
        return length > 0 ? this * (1 / length) : default;
    }

    public static double dot(GroundPoint a, GroundPoint b) => a.X * b.X + a.Y * b.Y;

    /// <summary>Positive when b points to the left of a.</summary>
    public static double cross(GroundPoint a, GroundPoint b) => a.X * b.Y - a.Y * b.X;

    public static GroundPoint closestOnSegment(GroundPoint point, GroundPoint start, GroundPoint end)
    {
        var along = end - start;
        var lengthSquared = along.LengthSquared;
        return lengthSquared <= 0 ? start : start + along * Math.Clamp(dot(point - start, along) / lengthSquared, 0, 1);
    }

    public static GroundPoint operator +(GroundPoint a, GroundPoint b) => new(a.X + b.X, a.Y + b.Y);
    public static GroundPoint operator -(GroundPoint a, GroundPoint b) => new(a.X - b.X, a.Y - b.Y);
    public static GroundPoint operator *(GroundPoint a, double factor) => new(a.X * factor, a.Y * factor);
}
