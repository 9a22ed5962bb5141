/*
 * Checks the paths that MissilePathPlanner lays for missiles, as lists of points from launch to
 * target. One half looks at createPath: how it turns towards a target, ends on it and stays above
 * the ground. The other looks at postProcessPathToAvoidObstructions, which changes a given list in
 * place to lead it over obstacles in the scene.
 */
using System.Numerics;
using Redoubt.Engine;
using Redoubt.Tests.Units;

namespace Redoubt.Tests.TowerUnits;

public sealed class MissilePathTests : UnitTest
{
    private readonly MissilePathPlanner planner;

    public MissilePathTests() => planner = new(SceneManager.Instance);

    [Theory]
    [InlineData(12, 5, 0)]
    [InlineData(0, 5, 12)]
    [InlineData(-12, 5, 1)]
    [InlineData(-12, 5, 0)]
    [InlineData(-12, 0, 3)]
    [InlineData(2, 0, 0)]
    public void aMissileCurlsOntoItsTargetAboveTheGround(float x, float y, float z)
    {
        var target = new Vector3(x, y, z);
        var path = plan(new(0, 5, 0), Vector3.UnitX, target);
        // A path begins at the launcher and goes 3 straight ahead before it may turn.
        Assert.Equal([new(0, 5, 0), new(3, 5, 0)], path.Take(2));
        Assert.InRange(Vector3.Distance(target, path[^1]), 0, 0.001f);
        // The last point is left out, since a target may lie on the ground itself. No other point
        // may rise above the launch height of 5.
        Assert.All(path.SkipLast(1), point => Assert.InRange(point.Y, 0.01f, 5.01f));
        if (y == 5) assertTurns(path, 45);
    }

    [Fact]
    public void aTargetAheadIsReachedStraight()
    {
        Assert.Equal(3, plan(new(0, 5, 0), Vector3.UnitX, new(9, 3, 0)).Count);
        // No turn is wider than 180 degrees, so a limit of 181 allows going straight even to a
        // target right behind.
        Assert.Equal(3, planner.createPath(Vector3.Zero, Vector3.UnitX, new(-9, 0, 0), 3, 3, 181).Count);
        // Nothing to turn about, and nowhere to go.
        Assert.All(plan(new(0, 5, 0), -Vector3.UnitY, new(0, 5, 0)), point => Assert.True(float.IsFinite(point.Length())));
        Assert.All(plan(new(0, 3, 0), -Vector3.UnitY, Vector3.Zero), point => Assert.True(float.IsFinite(point.Length())));
    }

    [Fact]
    public void theWayLeadsOverWhatStandsInIt()
    {
        List<Vector3> path = [new(0, 6, 0), new(2, 4, 0), new(4, 3, 0), new(5, 2.5f, 0), new(6, 2, 0), new(9, 0, 0)];
        var free = path.ToArray();
        planner.postProcessPathToAvoidObstructions(path);
        // With nothing in the way the list must stay untouched.
        Assert.Equal(free, path);

        // Reaches from 3.5 to 6.5 along X and up to 3.5, so the three middle points of the path
        // lie inside it.
        addBlock(new(5, 1.75f, 0), new(3, 3.5f, 2));
        planner.postProcessPathToAvoidObstructions(path);
        Assert.Equal(free[^1], path[^1]);
        for (var i = 1; i < path.Count; i++)
        {
            var (from, to) = (path[i - 1], path[i]);
            // Looks along each leg too, because a leg can cut through the block while both of its
            // ends are clear.
            for (var part = 0f; part <= 1; part += 0.1f)
            {
                var point = Vector3.Lerp(from, to, part);
                if (point.X is > 3.6f and < 6.4f) Assert.InRange(point.Y, 3.49f, 6);
            }
        }
    }

    private static void assertTurns(List<Vector3> path, float most)
    {
        // A turn needs two legs, hence three points. The extra tenth of a degree is for rounding.
        for (var i = 2; i < path.Count; i++)
            Assert.InRange(MathUtils.angleBetween(path[i - 1] - path[i - 2], path[i] - path[i - 1]), 0, most + 0.1f);
    }

    private static void addBlock(Vector3 centre, Vector3 size)
    {
        var block = new SceneObject("Block") { Layer = GlobalLayers.obstruction };
        block.Transform.Position = centre;
        block.add<BoxCollider>(box => box.Size = size);
    }

    private List<Vector3> plan(Vector3 start, Vector3 direction, Vector3 target) => planner.createPath(start, direction, target, 3, 3, 45);
}
