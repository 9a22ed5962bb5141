/*
 * Checks that the path types agree on lengths and points, that paths are found by their tags, and
 * that a unit keeps or loses its place on one. Scene paths hang under one inactive parent, which a
 * test activates once their points are attached.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Tests.Units;

public sealed class PathTests : UnitTest
{
    private static readonly Vector3[] corner = [new(0, 0, 0), new(3, 0, 0), new(3, 4, 0)];

    private readonly SceneObject paths;

    public PathTests() => paths = new("Paths", active: false);

    [Fact]
    public void allKindsOfPathsMeasureAlike()
    {
        var unitPath = addPath(UnitPathTag.Standard, corner);
        paths.Active = true;
        foreach (var path in new IPath[] { unitPath, new VectorPath(corner), new NavigationPath(corner) })
        {
            Assert.Equal(7, path.TotalLength);
            Assert.Equal(7, path.getRemainingDistanceAlongPath(Vector3.Zero, 1));
            // Adds the squares of the legs, 9 + 16 = 25. That is not 7 squared, so its root is not
            // the length of the way.
            Assert.Equal(25, path.getRemainingDistanceSqrAlongPath(Vector3.Zero, 1));
            // Heading for index 2 skips the corner: the straight line is 5 long.
            Assert.Equal(5, path.getRemainingDistanceAlongPath(Vector3.Zero, 2));
            Assert.Null(path.getPositionOfPoint(-1));
            Assert.Null(path.getPositionOfPoint(3));
        }

        Assert.Equal(0, new VectorPath().TotalLength);
        Assert.Null(new VectorPath().getPositionOfPoint(0));
    }

    [Fact]
    public void pathsAreFoundByTheirTags()
    {
        addPath(UnitPathTag.Standard, corner);
        var teleport = addPath(UnitPathTag.Teleport | UnitPathTag.Standard, corner);
        var boss = addPath(UnitPathTag.Boss, corner);
        addPath(UnitPathTag.Boss, corner).SceneObject.Active = false;
        paths.add<EnemyPathManager>();
        paths.Active = true;
        // One shared flag is enough for a match, so teleport counts despite its extra Standard.
        // The inactive boss path is left out.
        Assert.Equal(
            [teleport, boss],
            EnemyPathManager.Instance.getPaths(UnitPathTag.Teleport | UnitPathTag.Boss));
    }

    [Fact]
    public void aUnitJumpsToATeleportPointAndWalksOn()
    {
        var path = addPath(UnitPathTag.Teleport, [new(0, 0, 1), new(50, 0, 0), new(50, 0, 2)]);
        paths.Active = true;
        path.PathPoints[1].TeleportToHere = new(FastTeleport: true);
        var unit = createUnit();
        unit.Walk = unit.States.getStateInstance<JumpingWalk>();
        unit.moveAlongPathFromSpawnPoint(path);
        runFrames(150);
        Assert.IsType<IdleState>(unit.States.CurrentState);
        Assert.Equal(50, unit.Position.X, 0.3f);
        Assert.Equal(2, unit.Position.Z, 0.4f);
    }

    [Fact]
    public void theUnitKeepsItsPlaceUntilItGetsAnotherPath()
    {
        var data = createUnit().SceneObject.add<PathFollowData>();
        var path = new VectorPath(corner);
        data.Path = path;
        data.CurrentIndexOfPath = 2;
        // Setting the same object again keeps the index. An equal path in a new object starts over
        // at 0.
        data.Path = path;
        Assert.Equal(2, data.CurrentIndexOfPath);
        data.Path = new VectorPath(corner);
        Assert.Equal(0, data.CurrentIndexOfPath);
    }

    /// <summary>
    /// Each point is a child of its own, in path order. The path component exists before its
    /// points, which works because the parent is still inactive.
    /// </summary>
    private UnitPath addPath(UnitPathTag tags, Vector3[] points)
    {
        UnitPath path = null!;
        paths.addChild("Path", child =>
        {
            path = child.add<UnitPath>(p => p.UnitPathTags = tags);
            foreach (var point in points)
            {
                child.addChild("Point", p =>
                {
                    p.Transform.Position = point;
                    p.add<UnitPathPoint>();
                });
            }
        });
        return path;
    }

    /// <summary>
    /// Breaks off the walk when its next point is a teleport, waits half a second in a diversion
    /// and then puts the unit on that point.
    /// </summary>
    private sealed class JumpingWalk : SteeringAlongPathState
    {
        protected override void onCurrentPathPointDestinationIndexChanged(int lastIndex, int newIndex)
        {
            if (Path!.getTeleportToPoint(newIndex) is null) return;
            var jump = UnitStateManager.getStateInstance<IdleState>().withExitDelay(0.5f);
            // Path is read only when the wait ends, so the parked walk must still hold it then.
            jump.OnStateExitCallback.add(_ => Position = Path.getPositionOfPoint(newIndex)!.Value);
            jump.divertVia();
        }
    }
}
