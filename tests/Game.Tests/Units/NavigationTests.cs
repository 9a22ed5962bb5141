/*
 * Checks how carved volumes, missing ground and area markings change the navigation manager's
 * answers, on a field whose edges can be worked out by hand. The abstract base registers two agent
 * sizes before it creates the manager and leaves the ground to its subclasses, because one test
 * calls the manager without any. A build finishes over several frames, so a test that changes the
 * mesh calls updateNavMesh and runs frames before it asks again.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Tests.Units;

/// <summary>A field of 20 by 10 that small and large walkers share.</summary>
public abstract class NavigationTest : UnitTest
{
    protected const int Small = 7;
    protected const int Large = 3;

    protected NavigationTest()
    {
        // The last number acts as the agent's radius, the distance that a walker keeps from a
        // carved edge.
        Engine.Navigation.addAgent(new(Large, "Large", 1));
        Engine.Navigation.addAgent(new(Small, "Small", 0.25f));
        Navigation = new SceneObject("Navigation")
            .add<NavigationManager>(manager => (manager.DefaultAgentType, manager.FreeRoamingEnemyType) = (Small, Large));
    }

    protected NavigationManager Navigation { get; }

    protected static void createGround(Action<SceneObject>? configure = null)
    {
        // Stays inactive until the surface and its outlines are attached, so that activation finds
        // the ground complete. The ten frames let the build finish.
        var ground = new SceneObject("Ground", active: false);
        ground.add<EnhancedNavigationSurface>();
        ground.add<NavigationOutline>(outline => outline.Points = [new(0, 0), new(20, 0), new(20, 10), new(0, 10)]);
        configure?.Invoke(ground);
        ground.Active = true;
        runFrames(10);
    }

    /// <summary>Across the whole field; not in use yet.</summary>
    protected static NavigationModifierVolume createBarrier(SceneObject? parent = null)
    {
        // Covers x from 9.75 to 10.25. Its depth of 12 around z = 5 overlaps the field on both
        // sides, so no way leads round it.
        var barrier = new SceneObject("Barrier", parent);
        barrier.Transform.Position = new(10, 0, 5);
        return barrier.add<NavigationModifierVolume>(volume => volume.Size = new(0.5f, 1, 12));
    }
}

public sealed class NavigationTests : NavigationTest
{
    [Fact]
    public void aBarrierCutsTheGroundUntilItIsTakenAway()
    {
        var barrier = new[] { createBarrier() };
        // Without a ground the call logs instead of throwing, and still returns the manager for
        // chaining.
        Assert.Same(Navigation, Navigation.addNavMeshModifiers(barrier));
        Assert.Contains(Logged, line => line.Contains("Navmesh surface must have been registered before modifying nav mesh"));
        Navigation.removeNavMeshModifiers(barrier).updateNavMesh();

        createGround();
        Assert.False(walk(Small).WasRaycastBlocked);
        // Added twice, the barrier counts once: a single removal further down opens the way again.
        Navigation.addNavMeshModifiers(barrier).addNavMeshModifiers(barrier).updateNavMesh(() => Events.Add("built"));
        runFrames(10);
        Assert.Equal("built", takeEvents());
        Assert.True(walk(Small).WasRaycastBlocked);
        // The near face at 9.75 less the radius: 9.75 - 0.25 = 9.5 for Small and 9.75 - 1 = 8.75
        // for Large.
        Assert.Equal(9.5f, walk(Small).FurthestNavigationPosition.X, 0.05f);
        Assert.Equal(8.75f, walk(Large).FurthestNavigationPosition.X, 0.05f);
        // No agent is passed, so the default one, Small, applies: 9.5 - 4 = 5.5. The second ray
        // meets nothing and returns its full length of 3.
        Assert.Equal(5.5f, Navigation.getRectRayCastHit(new(4, 0, 5), 8, Vector3.UnitX).Distance, 0.05f);
        Assert.Equal(3, Navigation.getRectRayCastHit(new(4, 0, 5), 3, -Vector3.UnitX).Distance, 0.05f);

        // The way ends at the reachable point nearest to the other side.
        var path = Navigation.getPath(new(1, 0, 5), new(19, 0, 5), Small)!;
        Assert.Equal(9.5f, path.PathPointPositions[^1].X, 0.05f);

        Navigation.removeNavMeshModifiers(barrier).updateNavMesh();
        runFrames(10);
        Assert.False(walk(Small).WasRaycastBlocked);
        Assert.Equal("", takeEvents());
    }

    [Fact]
    public void aPathNeedsEndsNearTheGround()
    {
        createGround();
        Assert.Null(Navigation.getPath(new(-2, 0, 5), new(5, 0, 5), Small));
        Assert.Contains(Logged, line => line.Contains("Could not find point on navmesh for start position"));
        Assert.Null(Navigation.getPath(new(5, 0, 5), new(22, 0, 5), Small));
        Assert.Contains(Logged, line => line.Contains("Could not find point on navmesh for end position"));
        // A search distance of 3 bridges the 2 missing units. The path then begins at the edge, x
        // = 0, so it measures 5 and not 7.
        Assert.Equal(5, Navigation.getPath(new(-2, 0, 5), new(5, 0, 5), Small, 3)!.TotalLength, 0.05f);
    }

    [Fact]
    public void theGroundSaysHowThingsOnItAreDrawn()
    {
        var marked = GlobalNavMeshAreas.renderLayerChangeAllDefault3Area;
        createGround(ground => ground.add<NavigationOutline>(outline =>
        {
            outline.IsGround = false;
            outline.Area = marked.Id;
            outline.Points = [new(0, 0), new(5, 0), new(5, 10), new(0, 10)];
        }));
        Assert.Same(marked, Navigation.getRenderChangeArea(new(2, 0, 5), Small));
        // Plain ground at x = 8 and no ground at x = -20 both give null.
        Assert.Null(Navigation.getRenderChangeArea(new(8, 0, 5), Small));
        Assert.Null(Navigation.getRenderChangeArea(new(-20, 0, 5), Small));
    }

    [Fact]
    public void wanderersGoTheSameWaysWithTheSameSeed()
    {
        createGround();
        var unit = createUnit(configure: u => u.Transform.Position = new(10, 0, 5));
        var first = wander(1);
        Assert.Equal(first, wander(1));
        Assert.NotEqual(first, wander(2));

        string wander(int seed)
        {
            GameRandom.seed(seed);
            unit.Position = new(10, 0, 5);
            runFrames();
            for (var i = 0; i < 5; i++)
            {
                unit.moveAlongPathFromSpawnPoint(Navigation.getPathToRandomPointOnNavMesh(unit.PositionOnPath, 4, Small)!);
                runFrames(50);
                // Ends the leg after its 50 frames, arrived or not, so the next one starts
                // wherever the walker stands.
                unit.States.abortCurrentStateAndDispatchNext();
            }

            // The round-trip format keeps each float exact, so the smallest deviation shows.
            return unit.Position.ToString("r", null);
        }
    }

    private NavigationRayCastResult walk(int agent) =>
        Navigation.getWalkableNavMeshEdgeAtPointAlongLineBetweenTwoPointsOnNavmesh(new(1, 0, 5), new(19, 0, 5), agent);
}
