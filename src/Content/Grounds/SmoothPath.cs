using System.Numerics;

namespace Redoubt.Content.Grounds;

/// <summary>Rounds the corners of a path drawn with few points.</summary>
public static class SmoothPath
{
    /// <summary>A curve through all points, about as many steps a unit as asked for.</summary>
    public static Vector2[] through(IReadOnlyList<Vector2> points, float stepsPerUnit = 4)
    {
        var curve = new List<Vector2>();
        for (var i = 0; i < points.Count - 1; i++)
        {
            Vector2 a = points[Math.Max(0, i - 1)], b = points[i], c = points[i + 1], d = points[Math.Min(points.Count - 1, i + 2)];
            var steps = Math.Max(1, (int)MathF.Round(Vector2.Distance(b, c) * stepsPerUnit));
            for (var k = 0; k < steps; k++)
            {
                var t = k / (float)steps;
                curve.Add(0.5f * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * t * t + (3 * b - a - 3 * c + d) * t * t * t));
            }
        }
        curve.Add(points[^1]);
        return [.. curve];
    }
}
