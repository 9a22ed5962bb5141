using System.Runtime.InteropServices;

namespace Redoubt.Engine;

/// <summary>Which triangles of a mesh open to which, where its walls are, and where a path may bend.</summary>
internal sealed class NavigationTopology
{
    /// <summary>Pieces of an edge shorter than this are neither an opening nor a wall.</summary>
    private const double Shortest = 0.005;

    private readonly record struct Edge(int Triangle, GroundPoint Start, GroundPoint End);

    private readonly record struct Opening(double Start, double End, int Next);

    private readonly List<NavigationTriangle> triangles;
    private readonly List<NavigationPortal>[] portals;
    private readonly List<NavigationWall>[] walls;
    private readonly Dictionary<GroundPoint, int> corners = [];
    private readonly List<bool> isWallCorner = [];

    public NavigationTopology(List<NavigationTriangle> triangles)
    {
        this.triangles = triangles;
        portals = new List<NavigationPortal>[triangles.Count];
        walls = new List<NavigationWall>[triangles.Count];
        for (var i = 0; i < triangles.Count; i++)
            (portals[i], walls[i]) = ([], []);

        var edges = new Dictionary<(GroundPoint, GroundPoint), int>();
        for (var i = 0; i < triangles.Count; i++)
            for (var side = 0; side < 3; side++)
                edges[(triangles[i][side], triangles[i][(side + 1) % 3])] = i;

        var open = new List<Edge>();
        foreach (var ((start, end), triangle) in edges)
            if (!edges.ContainsKey((end, start)))
                open.Add(new Edge(triangle, start, end));

        var openings = open.ConvertAll(edge => findOpenings(edge, open));
        findSeamCorners(open, openings);
        findWallCorners(open);

        foreach (var ((start, end), triangle) in edges)
            if (edges.TryGetValue((end, start), out var next))
                addPortal(triangle, next, start, end);
        for (var i = 0; i < open.Count; i++)
            addBorder(open[i], openings[i]);

        (Portals, PortalStarts) = pack(portals);
        (Walls, WallStarts) = pack(walls);
        IsWallCorner = isWallCorner.ToArray();
    }

    /// <summary>The portals of triangle i stand from PortalStarts[i] up to PortalStarts[i + 1]; the walls likewise.</summary>
    public NavigationPortal[] Portals { get; }
    public int[] PortalStarts { get; }
    public NavigationWall[] Walls { get; }
    public int[] WallStarts { get; }

    /// <summary>
    /// For each corner whether a path may always bend there. The others lie on the seam between two areas:
    /// they matter only to who may not enter one of them.
    /// </summary>
    public bool[] IsWallCorner { get; }

    private static (T[], int[]) pack<T>(List<T>[] lists)
    {
        var starts = new int[lists.Length + 1];
        var items = new List<T>();
        for (var i = 0; i < lists.Length; i++)
        {
            items.AddRange(lists[i]);
            starts[i + 1] = items.Count;
        }
        return (items.ToArray(), starts);
    }

    /// <summary>The parts of an edge that lie along another area's edges, in order.</summary>
    private List<Opening> findOpenings(Edge edge, List<Edge> open)
    {
        var openings = new List<Opening>();
        var length = (edge.End - edge.Start).Length;
        var along = (edge.End - edge.Start).normalised();
        foreach (var other in open)
        {
            if (triangles[other.Triangle].Area == triangles[edge.Triangle].Area) continue;
            var (near, far) = (other.End - edge.Start, other.Start - edge.Start);
            var (start, end) = (GroundPoint.dot(near, along), GroundPoint.dot(far, along));
            var (from, to) = (Math.Max(0, start), Math.Min(length, end));
            if (to - from < Shortest || !isNear(from) || !isNear(to)) continue;
            openings.Add(new Opening(from < Shortest ? 0 : from, length - to < Shortest ? length : to, other.Triangle));

            bool isNear(double position)
            {
                var share = (position - start) / (end - start);
                return Math.Abs(GroundPoint.cross(along, near + (far - near) * share)) <= NavigationMeshBuilder.Seam;
            }
        }
        openings.Sort((a, b) => a.Start.CompareTo(b.Start));
        return openings;
    }

    /// <summary>
    /// Where a seam meets a straight wall, the wall has a dent of the seam's depth: a path along it may bend there.
    /// </summary>
    private void findSeamCorners(List<Edge> open, List<List<Opening>> openings)
    {
        for (var i = 0; i < open.Count; i++)
        {
            if (openings[i].Count == 0) continue;
            addSeamCorner(open[i].Start);
            addSeamCorner(open[i].End);
            foreach (var opening in openings[i])
            {
                addSeamCorner(pointOn(open[i], opening.Start));
                addSeamCorner(pointOn(open[i], opening.End));
            }
        }

        void addSeamCorner(GroundPoint point)
        {
            if (corners.TryAdd(point, corners.Count))
                isWallCorner.Add(angleAround(point) is > Math.PI - 0.1 and < 2 * Math.PI - 0.01);
        }
    }

    /// <summary>A shortest path bends only round the ends of walls that stick into the ground.</summary>
    private void findWallCorners(List<Edge> open)
    {
        var angles = new Dictionary<GroundPoint, double>();
        foreach (var triangle in triangles)
            for (var i = 0; i < 3; i++)
                CollectionsMarshal.GetValueRefOrAddDefault(angles, triangle[i], out _) += triangle.angleAt(i);
        foreach (var edge in open)
            if (angles[edge.Start] > Math.PI + 1e-6 && corners.TryAdd(edge.Start, corners.Count))
                isWallCorner.Add(true);
    }

    /// <summary>How much of the full circle round a point on a seam is ground, on both sides of the seam.</summary>
    private double angleAround(GroundPoint point)
    {
        var sum = 0.0;
        foreach (var triangle in triangles)
        {
            if ((triangle.closestPoint(point) - point).Length > NavigationMeshBuilder.Seam) continue;
            var corner = 0;
            while (corner < 3 && (triangle[corner] - point).Length > 2 * NavigationMeshBuilder.Seam)
                corner++;
            sum += corner < 3 ? triangle.angleAt(corner) : Math.PI;
        }
        return sum;
    }

    private void addPortal(int triangle, int next, GroundPoint right, GroundPoint left) =>
        portals[triangle].Add(new NavigationPortal(next, left, right,
            corners.GetValueOrDefault(left, -1), corners.GetValueOrDefault(right, -1)));

    private void addBorder(Edge edge, List<Opening> openings)
    {
        var length = (edge.End - edge.Start).Length;
        var reached = 0.0;
        foreach (var opening in openings)
        {
            addWall(reached, opening.Start);
            addPortal(edge.Triangle, opening.Next, pointOn(edge, opening.Start), pointOn(edge, opening.End));
            reached = Math.Max(reached, opening.End);
        }
        addWall(reached, length);

        void addWall(double start, double end)
        {
            if (end - start >= Shortest || (start == 0 && end == length))
                walls[edge.Triangle].Add(new NavigationWall(pointOn(edge, start), pointOn(edge, end)));
        }
    }

    private static GroundPoint pointOn(Edge edge, double position)
    {
        var length = (edge.End - edge.Start).Length;
        return position == 0 ? edge.Start : position == length ? edge.End
            : edge.Start + (edge.End - edge.Start) * (position / length);
    }
}
