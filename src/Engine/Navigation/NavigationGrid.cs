namespace Redoubt.Engine;

/// <summary>Finds triangles by place: square cells, each listing the triangles that touch it.</summary>
internal sealed class NavigationGrid
{
    public const double CellSize = 1;

    /// <summary>A triangle is also listed where it comes this near.</summary>
    private const double Margin = 0.01;

    private readonly GroundPoint origin;
    private readonly int width;
    private readonly int height;
    private readonly int[] starts;
    private readonly int[] triangles;

    public NavigationGrid(List<NavigationTriangle> all)
    {
        if (all.Count == 0)
        {
            (starts, triangles) = ([0], []);
            return;
        }

        var (minX, minY, maxX, maxY) = boundsOf(all[0]);
        foreach (var triangle in all)
        {
            var (left, bottom, right, top) = boundsOf(triangle);
            (minX, minY, maxX, maxY) = (Math.Min(minX, left), Math.Min(minY, bottom), Math.Max(maxX, right), Math.Max(maxY, top));
        }
        origin = new GroundPoint(minX, minY);
        width = (int)((maxX - minX) / CellSize) + 1;
        height = (int)((maxY - minY) / CellSize) + 1;

        var cells = new List<int>[width * height];
        for (var i = 0; i < all.Count; i++)
        {
            var (left, bottom, right, top) = boundsOf(all[i]);
            var (firstColumn, firstRow) = cellOf(new GroundPoint(left, bottom));
            var (lastColumn, lastRow) = cellOf(new GroundPoint(right, top));
            for (var row = firstRow; row <= lastRow; row++)
                for (var column = firstColumn; column <= lastColumn; column++)
                    if (touches(all[i], column, row))
                        (cells[row * width + column] ??= []).Add(i);
        }

        starts = new int[cells.Length + 1];
        var listed = new List<int>();
        for (var i = 0; i < cells.Length; i++)
        {
            listed.AddRange(cells[i] ?? []);
            starts[i + 1] = listed.Count;
        }
        triangles = listed.ToArray();
    }

    public (int Column, int Row) cellOf(GroundPoint point) =>
        ((int)Math.Floor((point.X - origin.X) / CellSize), (int)Math.Floor((point.Y - origin.Y) / CellSize));

    /// <summary>
    /// Where a search in growing rings begins. From outside it is the nearest cell of the grid: whatever lies some rings
    /// round that one is at least as far from the point.
    /// </summary>
    public (int Column, int Row) nearestCellTo(GroundPoint point)
    {
        var (column, row) = cellOf(point);
        return (Math.Clamp(column, 0, Math.Max(width - 1, 0)), Math.Clamp(row, 0, Math.Max(height - 1, 0)));
    }

    public ReadOnlySpan<int> trianglesAt(GroundPoint point)
    {
        var (column, row) = cellOf(point);
        return trianglesIn(column, row);
    }

    public ReadOnlySpan<int> trianglesIn(int column, int row)
    {
        if (column < 0 || row < 0 || column >= width || row >= height) return [];
        var cell = row * width + column;
        return triangles.AsSpan(starts[cell], starts[cell + 1] - starts[cell]);
    }

    /// <summary>How many rings of cells round this one hold the whole grid.</summary>
    public int ringsAround(int column, int row) =>
        Math.Max(Math.Max(Math.Abs(column), Math.Abs(width - 1 - column)), Math.Max(Math.Abs(row), Math.Abs(height - 1 - row)));

    private static (double Left, double Bottom, double Right, double Top) boundsOf(in NavigationTriangle triangle)
    {
        var (a, b, c) = (triangle.A, triangle.B, triangle.C);
        return (Math.Min(a.X, Math.Min(b.X, c.X)) - Margin, Math.Min(a.Y, Math.Min(b.Y, c.Y)) - Margin,
            Math.Max(a.X, Math.Max(b.X, c.X)) + Margin, Math.Max(a.Y, Math.Max(b.Y, c.Y)) + Margin);
    }

    /// <summary>The bounds overlap already: what is left to test is whether the cell lies beyond one of the sides.</summary>
    private bool touches(in NavigationTriangle triangle, int column, int row)
    {
        var half = CellSize / 2;
        var centre = origin + new GroundPoint((column + 0.5) * CellSize, (row + 0.5) * CellSize);
        for (var i = 0; i < 3; i++)
        {
            var outward = (triangle[i] - triangle[(i + 1) % 3]).turnedLeft().normalised();
            var reach = (Math.Abs(outward.X) + Math.Abs(outward.Y)) * half;
            if (GroundPoint.dot(centre - triangle[i], outward) - reach > Margin) return false;
        }
        return true;
    }
}
