/*
 * Checks that a navigation surface rebuilds its meshes some frames after the request, in order,
 * and for each registered agent. The level is a floor of 20 by 10 with a wall across its middle
 * that tests switch on and off. Tests call rebuild, pass frames, then read which callbacks came
 * and how far a walk gets, which tells whether the wall is in the mesh.
 */
using System.Numerics;

namespace Redoubt.Engine.Tests;

public class NavigationRebuildTests : EngineTest
{
    private readonly NavigationSurface surface;
    private readonly SceneObject wall;

    public NavigationRebuildTests()
    {
        Navigation.addAgent(new NavigationAgent(0, "Small", 0.25f));
        Navigation.addAgent(new NavigationAgent(1, "Large", 1));
        var level = new SceneObject("Level");
        surface = level.add<NavigationSurface>();
        level.add<NavigationOutline>(ground => ground.Points = [new(0, 0), new(20, 0), new(20, 10), new(0, 10)]);
        wall = level.addChild("Wall", wall =>
        {
            wall.Transform.LocalPosition = new Vector3(10, 0, 5);
            // The scale doubles the volume's width to 2, so the wall covers x 9 to 11. Agents of
            // radius 0.25 and 1 are stopped at 8.75 and 8.
            wall.Transform.LocalScale = new Vector3(2, 1, 1);
            wall.add<NavigationModifierVolume>(volume => volume.Size = new Vector3(1, 1, 10));
        });
    }

    private NavigationData Data => surface.Data!;

    [Fact]
    public void aRebuildHoldsWhatIsBelowTheSurfaceForEachAgent()
    {
        rebuild();
        runFrames(5);
        Assert.Equal(8.75f, furthest(agent: 0), 0.05f);
        Assert.Equal(8, furthest(agent: 1), 0.05f);
        wall.Active = false;
        rebuild();
        runFrames(5);
        Assert.Equal(20, furthest(agent: 0), 0.05f);
    }

    [Fact]
    public void rebuildsFinishInOrderAtAFixedFrameAndTheNewestWins()
    {
        rebuild("a");
        wall.Active = false;
        // The wall is gone for this request alone. It finishes after a, so the mesh must be open
        // up to 20 although the wall is back in the scene by then.
        rebuild("b");
        runFrames();
        wall.Active = true;
        rebuild("c");
        runFrames();
        Assert.Equal("", takeEvents());
        Assert.Null(Data.meshOf(0));

        // The request c came one frame later than a and b and is told one frame later, on the
        // fifth frame after it was made.
        runFrames(3);
        Assert.Equal("a b", takeEvents());
        Assert.Equal(20, furthest(agent: 0), 0.05f);
        runFrames();
        Assert.Equal("c", takeEvents());
        Assert.Equal(8.75f, furthest(agent: 0), 0.05f);
        runFrames(10);
        Assert.Equal("", takeEvents());
    }

    [Fact]
    public void aCallerThatFailsHarmsNobodyAndADestroyedSurfaceTellsNobody()
    {
        // The callback that throws comes first, so a shows that those behind it are still called.
        // The failure leaves a single log line.
        Data.rebuild([], () => throw new InvalidOperationException("broken"));
        rebuild("a");
        runFrames(5);
        Assert.Equal("a", takeEvents());
        Assert.Contains("broken", Assert.Single(Logged));

        rebuild("b");
        runFrames();
        // The rebuild is under way when its surface is destroyed, and its callback must not come.
        surface.SceneObject.destroy();
        runFrames(10);
        Assert.Equal("", takeEvents());
    }

    /// <summary>
    /// The sources are collected at once, so later changes to the scene do not reach a rebuild that
    /// is already waiting.
    /// </summary>
    private void rebuild(string name = "")
    {
        var sources = new List<NavigationSource>();
        surface.collectSources(sources);
        Data.rebuild(sources, () => Events.Add(name));
    }

    /// <summary>
    /// Walks along z = 5 towards the far border and returns the x where it stops: the wall's
    /// widened edge, or 20 if nothing is in the way.
    /// </summary>
    private float furthest(int agent) => Data.meshOf(agent)!.walk(new Vector3(1, 0, 5), new Vector3(20, 0, 5)).Position.X;
}
