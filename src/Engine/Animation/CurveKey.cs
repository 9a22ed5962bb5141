namespace Redoubt.Engine;

/// <summary>A point of a <see cref="Curve"/>; tangents are slopes (value per time) on its left and right.</summary>
public readonly record struct CurveKey(float Time, float Value, float InTangent = 0, float OutTangent = 0)
{
    public static implicit operator CurveKey((float Time, float Value) point) => new(point.Time, point.Value);
}
