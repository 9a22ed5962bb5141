namespace Redoubt;

public static class FloatExtension
{
    /// <summary>Into [0, 360), for angles less than one turn away from it.</summary>
    public static float wrapTo360(this float degrees) => wrap(degrees, 360);

    /// <summary>Into [0, 2π), for angles less than one turn away from it.</summary>
    public static float wrapTo2PI(this float radians) => wrap(radians, MathF.Tau);

    public static bool equalWithinTolerance(this float value, float other, float tolerance) => MathF.Abs(value - other) <= tolerance;

    /// <summary>Whether both agree when cut off, not rounded, behind so many decimals.</summary>
    public static bool truncatedEquals(this float value, float other, int decimalPoints)
    {
        var factor = MathUtils.intPow(10, decimalPoints);
        return (int)(factor * value) == (int)(factor * other);
    }

    /// <summary>Equal up to the error of a few calculations.</summary>
    public static bool approximately(this float value, float other) =>
        MathF.Abs(value - other) < MathF.Max(0.000001f * MathF.Max(MathF.Abs(value), MathF.Abs(other)), float.Epsilon * 8);

    private static float wrap(float angle, float turn)
    {
        if (angle < 0) angle += turn;
        if (angle > turn) angle -= turn;
        return angle < turn ? angle : 0;
    }
}
