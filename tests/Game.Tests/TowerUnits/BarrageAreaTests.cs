/*
 * Checks how a barrage area is laid onto a path and how shots are scattered over the cells of its
 * rectangle. The first test places the area on a ground made for navigation, while the second
 * needs only the rectangle and its random places.
 */
using System.Numerics;
using Redoubt.Engine;
using Redoubt.Tests.Units;

namespace Redoubt.Tests.TowerUnits;

public sealed class BarrageAreaTests : NavigationTest
{
    private readonly BarrageArea area;

    public BarrageAreaTests()
    {
        createGround();
        area = new(SceneManager.Instance, Navigation);
    }

    [Theory]
    [InlineData(5, 3, 3, 3, false)] // Open ground.
    [InlineData(1.25f, 3, 3, 3, false)] // What the near side lacks is added on the far one.
    [InlineData(0, 1.6f, 1, 3, true)] // On the edge itself.
    public void itFitsOntoThePath(float z, float width, int across, int along, bool isAtEdge)
    {
        area.fitOntoPath(new(10, 0, z), maxSideLength: 3, minimumSubdivisionSize: 1);
        Assert.Equal(isAtEdge, area.IsAtEdgeOfPath);
        Assert.Equal(width, area.Rect.Dimensions.X, 0.05f);
        Assert.Equal(3, area.Rect.Dimensions.Y, 0.05f);
        Assert.Equal((across, along), area.Rect.Subdivisions);
        // The path's edge lies at Z = 0. Around 1.25 a width of 3 would begin at -0.25, so the
        // centre moves to 1.5.
        if (z < 5) Assert.Equal(0, area.Rect.WorldCentre.Z - width / 2, 0.05f);
    }

    [Fact]
    public void shotsAreSpreadOverAllCells()
    {
        var rect = new SubDividedOrientatedRect();
        rect.initialise(Vector3.UnitZ, Vector3.UnitY, default, new(2, 2), (2, 2));
        var places = new List<Vector3>();
        rect.getRandomPositionsDistributedAcrossSubdivisions(18, default, places, default);
        // 18 shots over 4 cells give 4 each and 2 left over. Sorting makes it irrelevant which
        // cells get those.
        Assert.Equal([4, 4, 5, 5], places.GroupBy(place => (place.X > 0, place.Z > 0)).Select(cell => cell.Count()).Order());

        rect.getRandomPositionsDistributedAcrossSubdivisions(4, new(0.5f, 0), places, default);
        // Cells are one unit wide, so the fraction of X is the place within its cell, even for
        // negative X.
        Assert.All(places, place => Assert.InRange(place.X - MathF.Floor(place.X), 0.05f, 0.45f));

        rect.initialise(Vector3.UnitZ, Vector3.UnitY, default, new(2, 2), (0, 0));
        rect.getRandomPositionsDistributedAcrossSubdivisions(2, default, places, new(7));
        // Without cells the given fallback is returned for each shot. The list holds just these
        // two, so each call empties it first.
        Assert.Equal([new(7), new(7)], places);
    }
}
