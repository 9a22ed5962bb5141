using System.Numerics;

namespace Redoubt.Engine;

/// <summary>One piece of what a navigation mesh is built from, in world space. Unchanging, so any thread may read it.</summary>
public sealed class NavigationSource
{
    /// <summary>A box marks the ground that it touches or nearly touches, up to this far above or below it.</summary>
    private const float VerticalReach = 0.25f;

    private readonly Vector3[] corners;
    private readonly bool isBox;

    private NavigationSource(Vector3[] corners, bool isBox, bool isGround, int area, object? owner)
    {
        this.corners = corners;
        this.isBox = isBox;
        IsGround = isGround;
        Area = area;
        Owner = owner;
    }

    /// <summary>Adds ground; otherwise it only marks or blocks ground that is there.</summary>
    public bool IsGround { get; }

    public int Area { get; }

    /// <summary>Who brought it, for taking it out again.</summary>
    public object? Owner { get; }

    /// <summary>Ground that an agent's centre may reach up to the outline.</summary>
    public static NavigationSource ground(ReadOnlySpan<Vector3> outline, int area = NavigationAreas.Walkable,
        object? owner = null) => new(outline.ToArray(), isBox: false, isGround: true, area, owner);

    /// <summary>An outline that blocks the ground, or marks it with another area.</summary>
    public static NavigationSource modifier(ReadOnlySpan<Vector3> outline, int area = NavigationAreas.NotWalkable,
        object? owner = null) => new(outline.ToArray(), isBox: false, isGround: false, area, owner);

    /// <summary>A box that blocks the ground it stands on, or marks it with another area.</summary>
    public static NavigationSource modifierBox(Vector3 centre, Vector3 size, Quaternion rotation,
        int area = NavigationAreas.NotWalkable, object? owner = null)
    {
        var corners = new Vector3[8];
        for (var i = 0; i < 8; i++)
        {
            var offset = new Vector3((i & 1) - 0.5f, ((i >> 1) & 1) - 0.5f, ((i >> 2) & 1) - 0.5f) * size;
            corners[i] = centre + Vector3.Transform(offset, rotation);
        }
        return new NavigationSource(corners, isBox: true, isGround: false, area, owner);
    }

    /// <summary>The outline on the ground plane; empty for a box that is nowhere near it.</summary>
    internal List<GroundPoint> footprint(NavigationFrame frame)
    {
        var level = Array.ConvertAll(corners, frame.toLevel);
        var points = new List<GroundPoint>();
        if (!isBox)
        {
            foreach (var corner in level)
                points.Add(new GroundPoint(corner.X, corner.Z));
            return points;
        }

        for (var i = 0; i < 8; i++)
        {
            if (MathF.Abs(level[i].Y) <= VerticalReach)
                points.Add(new GroundPoint(level[i].X, level[i].Z));
            for (var axis = 1; axis < 8; axis <<= 1)
                if ((i & axis) == 0)
                {
                    addCrossing(points, level[i], level[i | axis], VerticalReach);
                    addCrossing(points, level[i], level[i | axis], -VerticalReach);
                }
        }
        return convexHull(points);
    }

    private static void addCrossing(List<GroundPoint> points, Vector3 start, Vector3 end, float height)
    {
        if (start.Y < height == end.Y < height) return;
        var crossing = Vector3.Lerp(start, end, (height - start.Y) / (end.Y - start.Y));
        points.Add(new GroundPoint(crossing.X, crossing.Z));
    }

    private static List<GroundPoint> convexHull(List<GroundPoint> points)
    {
        points.Sort((a, b) => a.X != b.X ? a.X.CompareTo(b.X) : a.Y.CompareTo(b.Y));
        var hull = new List<GroundPoint>();
        for (var pass = 0; pass < 2; pass++)
        {
            var first = hull.Count;
            foreach (var point in points)
            {
                while (hull.Count >= first + 2 && GroundPoint.cross(hull[^1] - hull[^2], point - hull[^1]) <= 0)
                    hull.RemoveAt(hull.Count - 1);
                hull.Add(point);
            }
            if (hull.Count > 0)
                hull.RemoveAt(hull.Count - 1);
            points.Reverse();
        }
        return hull;
    }
}
