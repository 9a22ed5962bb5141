using System.Numerics;

namespace Redoubt.Engine;

/// <summary>
/// The ground that one agent can walk on, as triangles. It never changes: a rebuild makes a new one.
/// Positions are in world space; queries work on the ground plane below them and allocate nothing.
/// For the main thread only, as the queries share their working memory.
/// </summary>
public sealed class NavigationMesh
{
    /// <summary>A walk or a path may start this far off the mesh, and a path counts as complete this near to its end.</summary>
    public const float StartTolerance = 0.5f;

    /// <summary>A walk steps over gaps of this width: rounding, and the seams between areas.</summary>
    private const double Slack = 0.003;

    internal readonly NavigationTriangle[] triangles;
    internal readonly NavigationTopology topology;
    private readonly NavigationGrid grid;
    private readonly NavigationPathSearch pathSearch;
    private readonly int usedAreas;
    private readonly Dictionary<int, int[]> islandsByMask = [];

    internal NavigationMesh(NavigationAgent agent, NavigationFrame frame, List<NavigationTriangle> triangles)
    {
        Agent = agent;
        Frame = frame;
        this.triangles = triangles.ToArray();
        topology = new NavigationTopology(triangles);
        grid = new NavigationGrid(triangles);
        pathSearch = new NavigationPathSearch(this);
        foreach (var triangle in triangles)
            usedAreas |= NavigationAreas.maskOf(triangle.Area);
        islandsOf(usedAreas);
    }

    public NavigationAgent Agent { get; }
    public NavigationFrame Frame { get; }
    public int TriangleCount => triangles.Length;
    public int WallCount => topology.Walls.Length;

    /// <summary>A piece of the border between ground that can be walked on and ground that can't.</summary>
    public (Vector3 Start, Vector3 End) getWall(int index) =>
        (Frame.fromGround(topology.Walls[index].Start), Frame.fromGround(topology.Walls[index].End));

    /// <summary>The nearest point of the mesh. The radius counts in space: a point high above the ground finds none.</summary>
    public NavigationHit findClosestPoint(Vector3 position, float radius, int areaMask = NavigationAreas.All)
    {
        var ground = Frame.toGround(position, out var height);
        var reach = Math.Sqrt(Math.Max(0, (double)radius * radius - height * height));
        if (Math.Abs(height) > radius || !findClosest(ground, reach, areaMask, out var point, out var triangle))
            return default;
        var distance = Math.Sqrt((point - ground).LengthSquared + height * height);
        return new NavigationHit(true, Frame.fromGround(point), default, (float)distance, areaBit(triangle));
    }

    /// <summary>The nearest edge of the mesh, whatever the distance. Areas outside the mask count as not there.</summary>
    public NavigationHit findClosestEdge(Vector3 position, int areaMask = NavigationAreas.All)
    {
        var ground = Frame.toGround(position, out var height);
        var (column, row) = grid.nearestCellTo(ground);
        var best = double.PositiveInfinity;
        var (point, normal, found) = (default(GroundPoint), default(GroundPoint), -1);
        var rings = grid.ringsAround(column, row);
        for (var ring = 0; ring <= rings && best > (ring - 1) * NavigationGrid.CellSize; ring++)
            for (var y = -ring; y <= ring; y++)
                for (var x = -ring; x <= ring; x += Math.Abs(y) == ring ? 1 : 2 * ring)
                    foreach (var triangle in grid.trianglesIn(column + x, row + y))
                        if (isIn(triangle, areaMask))
                            for (var i = 0; nextWall(triangle, areaMask, ref i, out var wall);)
                            {
                                var candidate = GroundPoint.closestOnSegment(ground, wall.Start, wall.End);
                                var distance = (candidate - ground).Length;
                                if (distance < best)
                                    (best, point, normal, found) = (distance, candidate,
                                        (wall.End - wall.Start).turnedLeft(), triangle);
                            }
        return found < 0
            ? default
            : new NavigationHit(true, Frame.fromGround(point), Frame.directionToWorld(normal.normalised()),
                (float)Math.Sqrt(best * best + height * height), areaBit(found));
    }

    /// <summary>
    /// Walks straight toward the end until an edge of the mesh stops it, which makes the result a hit.
    /// A start off the mesh is a hit at distance 0 without a normal.
    /// </summary>
    public NavigationHit walk(Vector3 from, Vector3 to, int areaMask = NavigationAreas.All)
    {
        if (!findClosest(Frame.toGround(from), StartTolerance, areaMask, out var start, out var triangle))
            return new NavigationHit(true, from, default, 0, 0);

        var way = Frame.toGround(to) - start;
        var length = way.Length;
        var direction = way.normalised();
        var reached = 0.0;
        while (reached < length)
        {
            var (before, next) = (reached, triangle);
            foreach (var candidate in grid.trianglesAt(start + direction * reached))
                if (isIn(candidate, areaMask) && cross(triangles[candidate], start, direction, out var enter, out var exit)
                    && enter <= before + Slack && exit > reached)
                    (reached, next) = (exit, candidate);
            if (reached <= before + 1e-7)
                return new NavigationHit(true, Frame.fromGround(start + direction * reached),
                    normalAgainst(start + direction * reached, direction, areaMask), (float)reached, areaBit(triangle));
            triangle = next;
        }
        return new NavigationHit(false, Frame.fromGround(start + way), default, (float)length, areaBit(triangle));
    }

    /// <summary>The shortest path. Its corners replace what the list held: first the start, last the end that it reaches.</summary>
    public NavigationPathStatus findPath(Vector3 from, Vector3 to, List<Vector3> corners, int areaMask = NavigationAreas.All)
    {
        corners.Clear();
        if (!findClosest(Frame.toGround(from), StartTolerance, areaMask, out var start, out var startTriangle))
            return NavigationPathStatus.None;

        var islands = islandsOf(areaMask);
        var island = islands[startTriangle];
        var wanted = Frame.toGround(to);
        var isComplete = findClosest(wanted, StartTolerance, areaMask, out var end, out var endTriangle)
            && islands[endTriangle] == island;
        if (!isComplete)
            findClosest(wanted, double.PositiveInfinity, areaMask, out end, out endTriangle, islands, island);

        if (!pathSearch.find(start, startTriangle, end, endTriangle, areaMask, corners))
            return NavigationPathStatus.None;
        return isComplete ? NavigationPathStatus.Complete : NavigationPathStatus.Partial;
    }

    internal bool isIn(int triangle, int areaMask) => (NavigationAreas.maskOf(triangles[triangle].Area) & areaMask) != 0;

    internal bool isWhollyIn(int areaMask) => (usedAreas & ~areaMask) == 0;

    private int areaBit(int triangle) => NavigationAreas.maskOf(triangles[triangle].Area);

    private bool findClosest(GroundPoint position, double radius, int areaMask, out GroundPoint point, out int triangle,
        int[]? islands = null, int island = 0)
    {
        var (column, row) = grid.nearestCellTo(position);
        var best = double.PositiveInfinity;
        (point, triangle) = (default, -1);
        var rings = grid.ringsAround(column, row);
        for (var ring = 0; ring <= rings && Math.Min(best, radius) >= (ring - 1) * NavigationGrid.CellSize; ring++)
            for (var y = -ring; y <= ring; y++)
                for (var x = -ring; x <= ring; x += Math.Abs(y) == ring ? 1 : 2 * ring)
                    foreach (var candidate in grid.trianglesIn(column + x, row + y))
                    {
                        if (!isIn(candidate, areaMask) || (islands is not null && islands[candidate] != island))
                            continue;
                        var closest = triangles[candidate].closestPoint(position);
                        var distance = (closest - position).Length;
                        if (distance < best)
                            (best, point, triangle) = (distance, closest, candidate);
                        if (distance == 0) return true;
                    }
        return triangle >= 0 && best <= radius + Slack;
    }

    /// <summary>
    /// The stretch of the line within the triangle and a little around it. Cutting the tips as well keeps that
    /// little true for a needle, whose sides would meet far beyond its end.
    /// </summary>
    private static bool cross(in NavigationTriangle triangle, GroundPoint start, GroundPoint direction,
        out double enter, out double exit)
    {
        (enter, exit) = (double.NegativeInfinity, double.PositiveInfinity);
        for (var i = 0; i < 3; i++)
        {
            var (corner, next, last) = (triangle[i], triangle[(i + 1) % 3], triangle[(i + 2) % 3]);
            var outward = (corner - next).turnedLeft().normalised();
            var tip = ((corner - next).normalised() + (corner - last).normalised()).normalised();
            if (!clip(corner, outward, ref enter, ref exit) || !clip(corner, tip, ref enter, ref exit))
                return false;
        }
        return true;

        bool clip(GroundPoint corner, GroundPoint outward, ref double enter, ref double exit)
        {
            var distance = GroundPoint.dot(corner - start, outward) + Slack;
            var speed = GroundPoint.dot(direction, outward);
            if (Math.Abs(speed) < 1e-12) return distance >= 0;
            if (speed > 0)
                exit = Math.Min(exit, distance / speed);
            else
                enter = Math.Max(enter, distance / speed);
            return enter <= exit;
        }
    }

    /// <summary>The normal of the edge at this point that most opposes the direction.</summary>
    private Vector3 normalAgainst(GroundPoint point, GroundPoint direction, int areaMask)
    {
        var (best, opposed) = (default(GroundPoint), double.PositiveInfinity);
        foreach (var triangle in grid.trianglesAt(point))
            if (isIn(triangle, areaMask))
                for (var i = 0; nextWall(triangle, areaMask, ref i, out var wall);)
                {
                    if ((GroundPoint.closestOnSegment(point, wall.Start, wall.End) - point).Length > 3 * Slack)
                        continue;
                    var normal = (wall.End - wall.Start).turnedLeft().normalised();
                    if (GroundPoint.dot(normal, direction) < opposed)
                        (best, opposed) = (normal, GroundPoint.dot(normal, direction));
                }
        return Frame.directionToWorld(best);
    }

    /// <summary>For each triangle the number of its island, the ground that can be reached from it; −1 outside the mask.</summary>
    private int[] islandsOf(int areaMask)
    {
        areaMask &= usedAreas;
        if (islandsByMask.TryGetValue(areaMask, out var islands)) return islands;

        islands = new int[triangles.Length];
        Array.Fill(islands, -1);
        var open = new Stack<int>();
        var count = 0;
        for (var i = 0; i < triangles.Length; i++)
        {
            if (islands[i] >= 0 || !isIn(i, areaMask)) continue;
            islands[i] = count;
            open.Push(i);
            while (open.TryPop(out var triangle))
                for (var p = topology.PortalStarts[triangle]; p < topology.PortalStarts[triangle + 1]; p++)
                {
                    var next = topology.Portals[p].Next;
                    if (islands[next] >= 0 || !isIn(next, areaMask)) continue;
                    islands[next] = count;
                    open.Push(next);
                }
            count++;
        }
        return islandsByMask[areaMask] = islands;
    }

    /// <summary>Goes through a triangle's walls, then its openings to areas outside the mask.</summary>
    private bool nextWall(int triangle, int areaMask, ref int index, out NavigationWall wall)
    {
        var walls = topology.WallStarts[triangle + 1] - topology.WallStarts[triangle];
        var portals = topology.PortalStarts[triangle + 1] - topology.PortalStarts[triangle];
        while (index < walls + portals)
        {
            var i = index++;
            if (i < walls)
            {
                wall = topology.Walls[topology.WallStarts[triangle] + i];
                return true;
            }
            var portal = topology.Portals[topology.PortalStarts[triangle] + i - walls];
            if (!isIn(portal.Next, areaMask))
            {
                wall = new NavigationWall(portal.Right, portal.Left);
                return true;
            }
        }
        wall = default;
        return false;
    }
}
