using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>A rectangle of equal cells, over which places can be spread.</summary>
public sealed class SubDividedOrientatedRect : OrientatedRect
{
    /// <summary>Of a cell, on each side, where no place is chosen.</summary>
    private const float CellMargin = 0.1f;

    private readonly List<int> cells = [];

    /// <summary>Cells across the width and along the length.</summary>
    public (int Width, int Length) Subdivisions { get; private set; }

    public void initialise(
        Vector3 lengthDirection, Vector3 up, Vector3 worldCentre, Vector2 dimensions, (int Width, int Length) subdivisions)
    {
        initialise(lengthDirection, up, worldCentre, dimensions);
        Subdivisions = subdivisions;
    }

    /// <summary>
    /// Fills the list with chance places, each in another cell for as long as there are any. Without cells all places are the
    /// fallback.
    /// </summary>
    /// <param name="crowding">0 for anywhere in a cell; toward 1 the places stay closer to its lower corner.</param>
    public void getRandomPositionsDistributedAcrossSubdivisions(
        int numberOfPositionsRequired, Vector2 crowding, List<Vector3> randomPositions, Vector3 fallbackPosition)
    {
        randomPositions.Clear();
        cells.Clear();
        for (var cell = 0; cell < Subdivisions.Width * Subdivisions.Length; cell++) cells.Add(cell);
        if (numberOfPositionsRequired != cells.Count) cells.shuffle();
        for (var i = 0; i < numberOfPositionsRequired; i++)
            randomPositions.Add(cells.Count == 0 ? fallbackPosition : getRandomPosition(cells[i % cells.Count], crowding));
    }

    private Vector3 getRandomPosition(int cell, Vector2 crowding)
    {
        var (across, along) = Math.DivRem(cell, Subdivisions.Length);
        var size = Dimensions / new Vector2(Subdivisions.Width, Subdivisions.Length);
        var inCell = new Vector2(GameRandom.range(CellMargin, 1 - CellMargin), GameRandom.range(CellMargin, 1 - CellMargin));
        return getWorldSpacePosition(size * (new Vector2(across, along) + (Vector2.One - crowding) * inCell));
    }
}
