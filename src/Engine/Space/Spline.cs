using System.Numerics;

namespace Redoubt.Engine;

/// <summary>A smooth curve (Catmull-Rom) through points, measured along its length. Reusable: set other points at any time.</summary>
public sealed class Spline
{
    private const int StepsPerSpan = 16;

    private readonly List<Vector3> points = [];

    // The length from the start to each step of each span.
    private readonly List<float> lengths = [];

    public float Length => lengths.Count == 0 ? 0 : lengths[^1];

    public void set(params ReadOnlySpan<Vector3> newPoints)
    {
        points.Clear();
        points.AddRange(newPoints);
        lengths.Clear();
        if (points.Count == 0) return;
        lengths.Add(0);
        var last = points[0];
        for (var step = 1; step <= (points.Count - 1) * StepsPerSpan; step++)
        {
            var next = at(step / StepsPerSpan, (float)(step % StepsPerSpan) / StepsPerSpan);
            lengths.Add(lengths[^1] + Vector3.Distance(last, next));
            last = next;
        }
    }

    /// <summary>The length from the start to one of the points.</summary>
    public float lengthTo(int point) => lengths[point * StepsPerSpan];

    /// <summary>The place after some length of the way; clamped to the ends.</summary>
    public Vector3 at(float length)
    {
        if (points.Count == 0) return default;
        if (length <= 0 || points.Count == 1) return points[0];
        if (length >= Length) return points[^1];
        var above = lengths.BinarySearch(length);
        if (above < 0) above = ~above;
        above = Math.Max(above, 1);
        var span = lengths[above] - lengths[above - 1];
        var step = above - 1 + (span <= 0 ? 0 : (length - lengths[above - 1]) / span);
        var point = (int)step / StepsPerSpan;
        return at(point, step / StepsPerSpan - point);
    }

    private Vector3 at(int point, float t)
    {
        if (point >= points.Count - 1) return points[^1];
        var (b, c) = (points[point], points[point + 1]);
        // Beyond the ends the curve goes on as if mirrored there.
        var a = point > 0 ? points[point - 1] : 2 * b - c;
        var d = point + 2 < points.Count ? points[point + 2] : 2 * c - b;
        return 0.5f * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * (t * t) + (3 * b - a - 3 * c + d) * (t * t * t));
    }
}
