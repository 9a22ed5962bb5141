/*
 * Measures what is visible in a picture, as a box or as a convex polygon. The polygon starts as
 * the exact hull of the visible pixels and then loses one edge at a time until it has few enough
 * corners. Each step only adds area, so pixels once inside stay inside.
 */
using System.Numerics;
using Redoubt.Studio.Rendering;

namespace Redoubt.Studio.Packing;

/// <summary>Finds the part of a picture that shows anything, and a polygon with few corners around it.</summary>
public static class Silhouette
{
    /// <summary>Less than this is lost on any ground; lamps would widen their pictures by it.</summary>
    private const float Visible = 3.5f / 255;

    public static (int X, int Y, int Width, int Height) trim(FloatImage image)
    {
        int left = image.Width, right = -1, top = image.Height, bottom = -1;
        for (var y = 0; y < image.Height; y++)
            for (var x = 0; x < image.Width; x++)
            {
                if (!shows(image, x, y)) continue;
                (left, right) = (Math.Min(left, x), Math.Max(right, x));
                (top, bottom) = (Math.Min(top, y), Math.Max(bottom, y));
            }
        // An empty picture still gets one pixel, so the size is never zero.
        return right < 0 ? (0, 0, 1, 1) : (left, top, right - left + 1, bottom - top + 1);
    }

    /// <summary>A convex outline with at most so many corners that leaves out no visible pixel, but for rounding.</summary>
    public static List<Vector2> outline(FloatImage image, int most = 8)
    {
        var points = new List<Vector2>();
        for (var y = 0; y < image.Height; y++)
        {
            int first = 0, last = image.Width - 1;
            while (first < image.Width && !shows(image, first, y)) first++;
            if (first == image.Width) continue;
            while (!shows(image, last, y)) last--;
            // The outermost pixels of a row are enough for a convex shape. Their outer corners are
            // taken, hence the + 1.
            points.AddRange([new(first, y), new(first, y + 1), new(last + 1, y), new(last + 1, y + 1)]);
        }
        if (points.Count == 0) return [new(0, 0), new(1, 0), new(1, 1)];
        var hull = convex(points);
        // Stops early when no edge can go, so more corners than asked for may remain.
        while (hull.Count > most && dropEdge(hull, image.Width, image.Height))
        {
        }
        return hull;
    }

    /// <summary>
    /// Colour counts even where alpha is zero, so light without cover is kept.
    /// </summary>
    private static bool shows(FloatImage image, int x, int y)
    {
        var i = (y * image.Width + x) * 4;
        return image.Data[i + 3] > Visible || image.Data[i] > Visible || image.Data[i + 1] > Visible || image.Data[i + 2] > Visible;
    }

    private static float cross(Vector2 a, Vector2 b) => a.X * b.Y - a.Y * b.X;

    /// <summary>
    /// Walks the sorted points once in each direction, building one side of the hull per pass.
    /// Points on a straight line and duplicates fall out, as their cross product is zero. The list
    /// passed in is reordered.
    /// </summary>
    private static List<Vector2> convex(List<Vector2> points)
    {
        points.Sort((a, b) => a.X != b.X ? a.X.CompareTo(b.X) : a.Y.CompareTo(b.Y));
        var hull = new List<Vector2>();
        for (var pass = 0; pass < 2; pass++)
        {
            var start = hull.Count;
            foreach (var point in points)
            {
                while (hull.Count >= start + 2 && cross(hull[^1] - hull[^2], point - hull[^1]) <= 0) hull.RemoveAt(hull.Count - 1);
                hull.Add(point);
            }
            // The end of one side is the start of the next and would otherwise appear twice.
            hull.RemoveAt(hull.Count - 1);
            points.Reverse();
        }
        return hull;
    }

    /// <summary>Removes the edge whose neighbours, made longer until they meet, add the least area.</summary>
    private static bool dropEdge(List<Vector2> hull, int width, int height)
    {
        var least = float.MaxValue;
        var best = -1;
        Vector2 corner = default;
        for (var i = 0; i < hull.Count; i++)
        {
            Vector2 a = hull[i], b = hull[(i + 1) % hull.Count];
            Vector2 before = a - hull[(i + hull.Count - 1) % hull.Count], after = hull[(i + 2) % hull.Count] - b;
            var turn = cross(before, after);
            // Neighbours that are parallel or spread apart never meet beyond this edge.
            if (turn <= 1e-3f) continue;
            // For the edge from (2, 0) to (3, 1), with neighbours along (2, 0) and (0, 2), the
            // factor is 2 / 4 and the lines meet at (3, 0).
            var meeting = a + before * (cross(b - a, after) / turn);
            if (meeting.X < 0 || meeting.Y < 0 || meeting.X > width || meeting.Y > height) continue;
            // Twice the added triangle, which is enough for comparing.
            var area = MathF.Abs(cross(b - a, meeting - a));
            if (area < least) (least, best, corner) = (area, i, meeting);
        }
        if (best < 0) return false;
        hull[best] = corner;
        // The remainder matters for the last edge, whose second corner is at index 0.
        hull.RemoveAt((best + 1) % hull.Count);
        return true;
    }
}
