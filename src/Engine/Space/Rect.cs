using System.Numerics;

namespace Redoubt.Engine;

/// <summary>A rectangle by one corner and its size. Sizes may be negative; then the "maximum" lies below the minimum.</summary>
public record struct Rect(float X, float Y, float Width, float Height)
{
    public Rect(Vector2 min, Vector2 size) : this(min.X, min.Y, size.X, size.Y)
    {
    }

    public readonly Vector2 Min => new(X, Y);

    public readonly Vector2 Max => new(X + Width, Y + Height);

    public readonly Vector2 Size => new(Width, Height);

    public readonly Vector2 Centre => new(X + Width / 2, Y + Height / 2);

    public readonly float MinX => X;

    public readonly float MinY => Y;

    public readonly float MaxX => X + Width;

    public readonly float MaxY => Y + Height;

    public static Rect between(Vector2 min, Vector2 max) => new(min, max - min);

    public readonly bool contains(Vector2 point) => point.X >= X && point.X < MaxX && point.Y >= Y && point.Y < MaxY;
}
