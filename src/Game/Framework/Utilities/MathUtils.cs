using System.Numerics;

namespace Redoubt;

public static partial class MathUtils
{
    // A quotient this near to a whole number counts as that number.
    private const float SnapDistance = 0.00001f;

    /// <summary>Half away from zero.</summary>
    public static float roundToNearestHalf(float number) => (float)Math.Round(number + number, MidpointRounding.AwayFromZero) * 0.5f;

    /// <summary>Half away from zero.</summary>
    public static float roundToNearestTenth(float number) => (float)Math.Round(number * 10, MidpointRounding.AwayFromZero) / 10;

    /// <summary>What is left above the last whole multiple; also positive for negative numbers.</summary>
    public static float getRemainder(float numerator, float denominator)
    {
        var quotient = numerator / denominator;
        var nearest = MathF.Round(quotient);
        if (MathF.Abs(quotient - nearest) < SnapDistance) quotient = nearest;
        return numerator - MathF.Floor(quotient) * denominator;
    }

    /// <summary>The nearest multiple of the interval; exactly half rounds down.</summary>
    public static float roundToNearest(float number, float interval) => roundToNearest(number, 0, interval);

    /// <summary>The nearest point of the grid that goes through the start, which is at most half an interval.</summary>
    public static float roundToNearest(float number, float start, float interval)
    {
        var remainder = getRemainder(number, interval) - start;
        return number - remainder + (remainder > interval * 0.5f ? interval : 0);
    }

    public static int intPow(int number, int power)
    {
        var result = 1;
        for (; power > 0; power >>= 1, number *= number)
            if ((power & 1) == 1) result *= number;
        return result;
    }

    /// <summary>Degrees from 0 to 180; 0 when a vector has no length.</summary>
    public static float angleBetween(Vector3 first, Vector3 second)
    {
        var lengths = MathF.Sqrt(first.LengthSquared() * second.LengthSquared());
        if (lengths < 1e-15f) return 0;
        return float.RadiansToDegrees(MathF.Acos(Math.Clamp(Vector3.Dot(first, second) / lengths, -1, 1)));
    }

    /// <summary>The short way from one angle to another in degrees: above -180 up to 180.</summary>
    public static float angleDelta(float from, float to)
    {
        var delta = (to - from) % 360;
        if (delta < 0) delta += 360;
        return delta > 180 ? delta - 360 : delta;
    }
}
