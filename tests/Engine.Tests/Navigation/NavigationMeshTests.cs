/*
 * Builds small navigation meshes from a floor of 20 by 10 with boxes on it, and checks walks,
 * paths and closest points. Most expected places are worked out by hand from the box sizes and the
 * agent's radius. Random levels are checked against shortestLength instead, a slow search that
 * uses the mesh's vertices and its walk, but not findPath. Nearly all tests go through build and
 * box, which work in world axes with the ground at y = 0.
 */
using System.Numerics;

namespace Redoubt.Engine.Tests;

public class NavigationMeshTests
{
    private const float Accuracy = 0.05f;

    /// <summary>
    /// The agent's radius does not shrink the floor's outer border: with a radius of 0.5 the
    /// closest edge on the left is still expected at x = 0.
    /// </summary>
    private static readonly NavigationSource floor =
        NavigationSource.ground([new(0, 0, 0), new(20, 0, 0), new(20, 0, 10), new(0, 0, 10)]);

    private static readonly int mud = NavigationAreas.idOf("Mud");

    [Fact]
    public void aWallAcrossTheLevelStopsWalksAndLeavesPartialPaths()
    {
        // The wall covers x from 9.5 to 10.5 and reaches past the floor on both sides in z. The
        // radius of 0.5 widens it to 9 and 11, so a walk from x = 2 ends after 7.
        var mesh = build(0.5f, floor, box(10, 5, 1, 20));
        var (start, end) = (new Vector3(2, 0, 3), new Vector3(18, 0, 7));

        var walk = mesh.walk(start, new Vector3(18, 0, 3));
        Assert.True(walk.IsHit);
        assertNear(new Vector3(9, 0, 3), walk.Position);
        assertNear(-Vector3.UnitX, walk.Normal);
        Assert.Equal(7, walk.Distance, Accuracy);

        var corners = new List<Vector3>();
        // The end lies behind the wall, so the path leads to the reachable point nearest to it,
        // (9, 0, 7).
        Assert.Equal(NavigationPathStatus.Partial, mesh.findPath(start, end, corners));
        assertCorners(corners, start, new(9, 0, 7));
        Assert.Equal(NavigationPathStatus.Complete, mesh.findPath(start, new Vector3(3, 0, 9), corners));
        // This start lies 2 beside the floor, so there is no path, and the corners left from the
        // call before must be gone.
        Assert.Equal(NavigationPathStatus.None, mesh.findPath(new Vector3(-2, 0, 3), end, corners));
        Assert.Empty(corners);
    }

    [Fact]
    public void aPathBendsRoundObstaclesOnATiltedGround()
    {
        // The level is described in flat coordinates and taken through frame.toWorld, so the same
        // numbers must come back from toLevel although the ground is tilted by 50 degrees. The
        // radius is 0, which puts the bends exactly on the box corners.
        var tilt = Quaternion.CreateFromAxisAngle(Vector3.UnitX, -50 * MathF.PI / 180);
        var frame = new NavigationFrame(new Vector3(3, -2, 40), tilt);
        var mesh = NavigationMeshBuilder.build(new NavigationAgent(0, "Point", 0), frame,
        [
            NavigationSource.ground([.. new Vector3[] { new(0, 0, 0), new(20, 0, 0), new(20, 0, 10),
                new(0, 0, 10) }.Select(frame.toWorld)]),
            NavigationSource.modifierBox(frame.toWorld(new(7, 0.4f, 3)), new(1, 1, 6), tilt),
            NavigationSource.modifierBox(frame.toWorld(new(13, 0.4f, 7)), new(1, 1, 6), tilt),
            NavigationSource.modifierBox(frame.toWorld(new(10, 5, 5)), new(1, 1, 10), tilt),
        ]);

        var corners = new List<Vector3>();
        var status = mesh.findPath(frame.toWorld(new(2, 0, 2)), frame.toWorld(new(18, 0, 8)), corners);
        Assert.Equal(NavigationPathStatus.Complete, status);
        // The first box covers x 6.5 to 7.5 up to z = 6, the second x 12.5 to 13.5 from z = 4 on,
        // which gives the four bends. The third spans the whole depth but floats at heights 4.5 to
        // 5.5, so it must not block the way.
        assertCorners(corners.ConvertAll(frame.toLevel), new(2, 0, 2), new(6.5f, 0, 6), new(7.5f, 0, 6), new(12.5f, 0, 4),
            new(13.5f, 0, 4), new(18, 0, 8));
    }

    [Fact]
    public void anAgentKeepsItsRadiusFromObstaclesAndFindsTheNearestPoint()
    {
        // The box covers x 9 to 11 and z 4 to 6; the radius moves its left edge to 8.5.
        var mesh = build(0.5f, floor, box(10, 5, 2, 2));
        assertNear(new Vector3(8.5f, 0, 5), mesh.findClosestPoint(new Vector3(9.2f, 0, 5), 1).Position);
        // Corners are widened in a round: the nearest point is 0.5 from the corner (9, 4), where a
        // square one would be about 0.71 away.
        Assert.Equal(0.5f, Vector3.Distance(new Vector3(9, 0, 4),
            mesh.findClosestPoint(new Vector3(8.9f, 0, 3.9f), 1).Position), Accuracy);
        // From the middle of the box the mesh is 1.5 away, beyond the reach of 1.
        Assert.False(mesh.findClosestPoint(new Vector3(10, 0, 5), 1).IsHit);
        // Height counts as distance too: 3 above the floor is out of reach for 2, while 2 above is
        // within 2.1.
        Assert.False(mesh.findClosestPoint(new Vector3(5, 3, 5), 2).IsHit);
        Assert.Equal(2, mesh.findClosestPoint(new Vector3(5, 2, 5), 2.1f).Distance, Accuracy);

        var edge = mesh.findClosestEdge(new Vector3(7, 0, 5));
        assertNear(new Vector3(8.5f, 0, 5), edge.Position);
        assertNear(-Vector3.UnitX, edge.Normal);
        // From far away it must not take for ever.
        foreach (var x in (float[])[-30, -1e5f])
            assertNear(new Vector3(0, 0, 5), mesh.findClosestEdge(new Vector3(x, 0, 5)).Position);
    }

    [Fact]
    public void areasAreToldApartAndCanBeLeftOut()
    {
        // The mud covers x 9 to 11 and z 0 to 6. Unlike an obstacle it is not widened by the
        // radius, so its edge is expected at 9 and not at 8.5.
        var mesh = build(0.5f, floor, box(10, 3, 2, 6, mud));
        // The inverted mask leaves every area but mud open.
        var (start, end, dry) = (new Vector3(2, 0, 2), new Vector3(18, 0, 2), ~NavigationAreas.maskOf(mud));
        var corners = new List<Vector3>();

        Assert.Equal(NavigationAreas.maskOf(mud), mesh.findClosestPoint(new Vector3(10, 0, 3), 1).AreaMask);
        Assert.Equal(NavigationAreas.maskOf(NavigationAreas.Walkable), mesh.findClosestPoint(start, 1).AreaMask);
        Assert.False(mesh.walk(start, end).IsHit);
        // With mud allowed the path runs straight through, without corners where the areas meet.
        mesh.findPath(start, end, corners);
        assertCorners(corners, start, end);

        assertNear(new Vector3(9, 0, 3), mesh.findClosestPoint(new Vector3(9.4f, 0, 3), 1, dry).Position);
        assertNear(new Vector3(9, 0, 3), mesh.findClosestEdge(new Vector3(7.5f, 0, 3), dry).Position);
        assertNear(new Vector3(9, 0, 2), mesh.walk(start, end, dry).Position);
        mesh.findPath(start, end, corners, dry);
        // Without mud the way leads round its far side at z = 6.
        assertCorners(corners, start, new(9, 0, 6), new(11, 0, 6), end);
    }

    /// <summary>Neat right angles, touching boxes and areas side by side are where triangulations and funnels go wrong.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void pathsAreTheShortestThereAre(bool isNeat)
    {
        var corners = new List<Vector3>();
        for (var seed = 0; seed < 6; seed++)
        {
            // A fixed seed makes a failing level come back on the next run.
            var random = new Random(seed);
            var sources = new List<NavigationSource> { floor };
            for (var i = 0; i < 14; i++)
            {
                var (x, z) = (20 * random.NextSingle(), 10 * random.NextSingle());
                var (width, depth) = (0.5f + 2 * random.NextSingle(), 0.5f + 2 * random.NextSingle());
                // Boxes 0 and 7 become mud, the other twelve become holes.
                var area = i % 7 == 0 ? mud : NavigationAreas.NotWalkable;
                // Whole numbers make boxes share edges and corners: a width between 0.5 and 2.5
                // becomes 1, 2 or 3. The other variant turns each box by x radians, which gives
                // skew edges.
                sources.Add(isNeat
                    ? box(MathF.Round(x), MathF.Round(z), MathF.Ceiling(width), MathF.Ceiling(depth), area)
                    : NavigationSource.modifierBox(new(x, 0, z), new(width, 1, depth),
                        Quaternion.CreateFromAxisAngle(Vector3.UnitY, x), area));
            }

            var mesh = build(0.3f, [.. sources]);
            for (var i = 0; i < 4; i++)
            {
                var mask = i % 2 == 0 ? NavigationAreas.All : ~NavigationAreas.maskOf(mud);
                // Random points may fall into a hole, so they are moved onto the mesh first. The
                // reach of 30 exceeds the floor's diagonal of about 22.4.
                var start = mesh.findClosestPoint(new Vector3(20 * random.NextSingle(), 0, 10 * random.NextSingle()), 30,
                    mask).Position;
                var end = mesh.findClosestPoint(new Vector3(20 * random.NextSingle(), 0, 10 * random.NextSingle()), 30, mask).Position;
                mesh.findPath(start, end, corners, mask);

                var length = 0f;
                for (var c = 1; c < corners.Count; c++)
                {
                    // Each leg must be walkable in a straight line to its end; otherwise a path
                    // cutting through a hole could pass as a short one.
                    assertNear(corners[c], mesh.walk(corners[c - 1], corners[c], mask).Position);
                    length += Vector3.Distance(corners[c - 1], corners[c]);
                }
                // Measured to the last corner and not to end, because a path to a point that is
                // cut off stops earlier.
                Assert.Equal(shortestLength(mesh, start, corners[^1], mask), length, Accuracy);
            }
        }
    }

    /// <summary>By trying every straight line between the mesh's vertices.</summary>
    private static float shortestLength(NavigationMesh mesh, Vector3 start, Vector3 end, int mask)
    {
        // A shortest path bends just at vertices of the mesh, so these and the two ends are all
        // the points that need trying.
        var vertices = mesh.topology.Portals.Where(portal => portal.LeftCorner >= 0).Select(portal =>
            mesh.Frame.fromGround(portal.Left));
        // After both Prepend calls the start has index 0 and the end index 1, on which the loop
        // below relies. Distinct runs before them, so an end that lies on a vertex keeps its own
        // entry.
        var points = vertices.Distinct().Prepend(end).Prepend(start).ToArray();
        var lengths = points.Select(_ => float.PositiveInfinity).ToArray();
        var open = Enumerable.Range(0, points.Length).ToHashSet();
        lengths[0] = 0;
        while (true)
        {
            // The straight distance to the end never overestimates what is left, so once the end
            // is nearest its length is final. If it can't be reached it is picked in the end with
            // an infinite length, so the loop still stops.
            var nearest = open.MinBy(i => lengths[i] + Vector3.Distance(points[i], end));
            if (nearest == 1) return lengths[1];
            open.Remove(nearest);
            foreach (var i in open)
            {
                var length = lengths[nearest] + Vector3.Distance(points[nearest], points[i]);
                // The cheap comparison comes first and spares the walk for lines that would not
                // shorten anything. A line counts if the walk along it arrives within 0.01.
                if (length < lengths[i]
                    && Vector3.Distance(mesh.walk(points[nearest], points[i], mask).Position, points[i]) < 0.01f)
                    lengths[i] = length;
            }
        }
    }

    private static NavigationMesh build(float radius, params NavigationSource[] sources) =>
        NavigationMeshBuilder.build(new NavigationAgent(0, "Walker", radius), NavigationFrame.World, sources);

    /// <summary>
    /// The box is centred at y = 0 with a height of 1, so it cuts through the floor. Without an
    /// area it makes a hole.
    /// </summary>
    private static NavigationSource box(float x, float z, float width, float depth, int area = NavigationAreas.NotWalkable) =>
        NavigationSource.modifierBox(new Vector3(x, 0, z), new Vector3(width, 1, depth), Quaternion.Identity, area);

    private static void assertNear(Vector3 expected, Vector3 actual) =>
        Assert.True(Vector3.Distance(expected, actual) <= Accuracy, $"expected {expected}, got {actual}");

    private static void assertCorners(List<Vector3> actual, params Vector3[] expected)
    {
        // The counts are compared first, so that the loop can't run past the actual corners and a
        // failure lists them.
        Assert.True(expected.Length == actual.Count, $"got {string.Join(" ", actual)}");
        for (var i = 0; i < expected.Length; i++) assertNear(expected[i], actual[i]);
    }
}
