using Clipper2Lib;

namespace Redoubt.Engine;

/// <summary>
/// Makes the mesh of one agent: ground minus what blocks it (grown by the agent's radius), cut into regions of one
/// area each, then into triangles. The triangulator cuts wrongly where an outline touches itself, as the
/// neat right-angled obstacles of a level often do; so every region is first shrunk by a hair.
/// The mesh bridges the seam that this leaves between two areas.
/// </summary>
internal static class NavigationMeshBuilder
{
    /// <summary>Integer steps in a unit.</summary>
    private const double Scale = 10000;

    /// <summary>How far a round corner may be cut short, in units.</summary>
    private const double ArcTolerance = 0.01;

    /// <summary>Steps to shrink by.</summary>
    private static readonly int[] shrinks = [5, 9];

    /// <summary>The widest seam between two areas, in units, with a little for rounding.</summary>
    internal const double Seam = (2 * 9 + 5) / Scale;

    public static NavigationMesh build(NavigationAgent agent, NavigationFrame frame, IReadOnlyList<NavigationSource> sources)
    {
        var ground = new Paths64();
        var blocked = new Paths64();
        var regions = new SortedDictionary<int, Paths64>();
        foreach (var source in sources)
        {
            var outline = toPath(source.footprint(frame));
            if (outline.Count < 3) continue;
            var shape = Clipper.Union([outline], FillRule.NonZero);
            if (source.Area == NavigationAreas.NotWalkable)
                blocked.AddRange(shape);
            else if (source.IsGround)
                ground.AddRange(shape);
            if (source.Area != NavigationAreas.NotWalkable)
                mark(regions, source.Area, shape);
        }

        ground = Clipper.Union(ground, FillRule.NonZero);
        blocked = Clipper.Union(blocked, FillRule.NonZero);
        if (agent.Radius > 0)
            blocked = Clipper.InflatePaths(blocked, agent.Radius * Scale, JoinType.Round, EndType.Polygon, 2, ArcTolerance * Scale);
        var free = Clipper.Difference(ground, blocked, FillRule.NonZero);

        var triangles = new List<NavigationTriangle>();
        foreach (var (area, region) in regions)
            triangulate(Clipper.Intersect(free, region, FillRule.NonZero), area, triangles);
        return new NavigationMesh(agent, frame, triangles);
    }

    /// <summary>Gives the shape to the area and takes it from all others.</summary>
    private static void mark(SortedDictionary<int, Paths64> regions, int area, Paths64 shape)
    {
        foreach (var other in regions.Keys.ToArray())
            if (other != area)
                regions[other] = Clipper.Difference(regions[other], shape, FillRule.NonZero);
        regions[area] = regions.TryGetValue(area, out var region) ? Clipper.Union(region, shape, FillRule.NonZero) : shape;
    }

    private static void triangulate(Paths64 region, int area, List<NavigationTriangle> triangles)
    {
        foreach (var shrink in shrinks)
        {
            var outlines = Clipper.InflatePaths(region, -shrink, JoinType.Miter, EndType.Polygon);
            if (outlines.Count == 0) return;
            // About one region in a thousand is cut wrongly all the same, but hardly ever along both axes.
            if (tryCut(outlines, area, isTurned: false, triangles) || tryCut(outlines, area, isTurned: true, triangles))
                return;
        }
        throw new InvalidOperationException($"The ground of area \"{NavigationAreas.nameOf(area)}\" could not be cut into triangles");
    }

    private static bool tryCut(Paths64 outlines, int area, bool isTurned, List<NavigationTriangle> triangles)
    {
        if (isTurned)
            outlines = swapAxes(outlines);
        if (Clipper.Triangulate(outlines, out var cut) != TriangulateResult.success || !covers(cut, outlines))
            return false;
        if (isTurned)
            cut = swapAxes(cut);
        foreach (var triangle in cut)
        {
            var (a, b, c) = (toGround(triangle[0]), toGround(triangle[1]), toGround(triangle[2]));
            triangles.Add(Clipper.IsPositive(triangle) ? new(a, b, c, area) : new(a, c, b, area));
        }
        return true;
    }

    /// <summary>Mirrors the outlines and keeps what is inside them on the same side.</summary>
    private static Paths64 swapAxes(Paths64 paths) =>
        new(paths.Select(path => new Path64(path.AsEnumerable().Reverse().Select(point => new Point64(point.Y, point.X)))));

    private static bool covers(Paths64 triangles, Paths64 outlines)
    {
        var covered = 0.0;
        foreach (var triangle in triangles)
        {
            if (triangle.Count != 3) return false;
            covered += Math.Abs(Clipper.Area(triangle));
        }
        var wanted = Clipper.Area(outlines);
        return Math.Abs(covered - wanted) <= 1e-6 * wanted;
    }

    private static Path64 toPath(List<GroundPoint> points)
    {
        var path = new Path64(points.Count);
        foreach (var point in points)
            path.Add(new Point64(point.X * Scale, point.Y * Scale));
        return path;
    }

    private static GroundPoint toGround(Point64 point) => new(point.X / Scale, point.Y / Scale);
}
