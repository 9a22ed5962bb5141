namespace Redoubt.Engine;

/// <summary>A value over time through keys with tangents. Before the first and after the last key it keeps their values.</summary>
public sealed class Curve
{
    private const int TableSteps = 64;

    private readonly CurveKey[] keys;
    private float[]? table;

    /// <summary>Keys with their own tangents, flat unless given; an infinite tangent makes a step.</summary>
    public Curve(params ReadOnlySpan<CurveKey> keys)
    {
        this.keys = keys.ToArray();
        Array.Sort(this.keys, static (a, b) => a.Time.CompareTo(b.Time));
    }

    public static Curve Falling { get; } = linear((0, 1), (1, 0));

    public ReadOnlySpan<CurveKey> Keys => keys;

    /// <summary>The highest value between time 0 and 1.</summary>
    internal float Highest
    {
        get
        {
            if (table is null) bake();
            return field;
        }
        private set;
    }

    /// <summary>Straight lines between the points.</summary>
    public static Curve linear(params ReadOnlySpan<(float Time, float Value)> points) => through(points, isSmooth: false);

    /// <summary>Smooth through the points, without swinging beyond them.</summary>
    public static Curve smooth(params ReadOnlySpan<(float Time, float Value)> points) => through(points, isSmooth: true);

    public float evaluate(float time)
    {
        if (keys.Length == 0) return 0;
        if (time <= keys[0].Time || keys.Length == 1) return keys[0].Value;
        if (time >= keys[^1].Time) return keys[^1].Value;
        var right = 1;
        while (keys[right].Time <= time) right++;
        return evaluate(keys[right - 1], keys[right], time);
    }

    /// <summary>Fast and slightly rounded, for a time from 0 to 1: what every particle asks for in every frame.</summary>
    internal float sample(float time)
    {
        var values = table ?? bake();
        var place = Math.Clamp(time, 0, 1) * TableSteps;
        var step = (int)place;
        return values[step] + (values[step + 1] - values[step]) * (place - step);
    }

    private static float evaluate(in CurveKey left, in CurveKey right, float time)
    {
        if (float.IsInfinity(left.OutTangent) || float.IsInfinity(right.InTangent)) return left.Value;
        var span = right.Time - left.Time;
        var t = (time - left.Time) / span;
        var t2 = t * t;
        var t3 = t2 * t;
        return (2 * t3 - 3 * t2 + 1) * left.Value + (t3 - 2 * t2 + t) * span * left.OutTangent
            + (3 * t2 - 2 * t3) * right.Value + (t3 - t2) * span * right.InTangent;
    }

    private static Curve through(ReadOnlySpan<(float Time, float Value)> points, bool isSmooth)
    {
        var keys = new CurveKey[points.Length];
        for (var i = 0; i < points.Length; i++)
        {
            var before = i > 0 ? slope(points[i - 1], points[i]) : 0;
            var after = i + 1 < points.Length ? slope(points[i], points[i + 1]) : 0;
            if (isSmooth)
            {
                // The harmonic mean keeps a rise a rise; at a turning point the curve is flat.
                if (i == 0) before = after;
                else if (i == points.Length - 1) after = before;
                before = after = before * after <= 0 ? 0 : 2 * before * after / (before + after);
            }

            keys[i] = new(points[i].Time, points[i].Value, before, after);
        }

        return new Curve(keys);
    }

    private static float slope((float Time, float Value) from, (float Time, float Value) to) =>
        to.Time == from.Time ? 0 : (to.Value - from.Value) / (to.Time - from.Time);

    private float[] bake()
    {
        var values = new float[TableSteps + 2];
        for (var i = 0; i <= TableSteps; i++) values[i] = evaluate((float)i / TableSteps);
        values[^1] = values[^2];
        Highest = values.Max();
        return table = values;
    }
}
