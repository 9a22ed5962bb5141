/*
 * Measures and places children in a fixed raster; both steps take the column count from the same
 * helper, so they agree when given the same width.
 */
using System.Numerics;

namespace Redoubt.Engine;

/// <summary>Children in cells of one size, row by row.</summary>
public sealed class GridLayout : LayoutGroup
{
    public Vector2 CellSize { get; set; } = new(100);

    /// <summary>0 for as many as fit side by side.</summary>
    public int Columns { get; set; }

    protected override Vector2 measure(List<RectTransform> children, Vector2 room)
    {
        // Without children, columns would be 0 and the next division would fail.
        if (children.Count == 0) return default;
        var columns = Math.Min(columnsIn(room.X), children.Count);
        // Rounds up: 7 children in 3 columns need (7 + 2) / 3 = 3 rows.
        var rows = (children.Count + columns - 1) / columns;
        return new Vector2(columns, rows) * (CellSize + Spacing) - Spacing;
    }

    protected override void arrange(List<RectTransform> children, Vector2 start, Vector2 size)
    {
        var columns = columnsIn(size.X);
        for (var i = 0; i < children.Count; i++)
        {
            var place = start + new Vector2(i % columns, i / columns) * (CellSize + Spacing);
            children[i].fromTopLeft(place.X, place.Y, CellSize.X, CellSize.Y);
        }
    }

    /// <summary>
    /// The last cell needs no gap after it, hence the added spacing: width 320, cells of 100 and
    /// gaps of 10 give 330 / 110 = 3. The 0.01 absorbs rounding errors.
    /// </summary>
    private int columnsIn(float width) =>
        Columns > 0 ? Columns : Math.Max((int)((width + Spacing.X + 0.01f) / (CellSize.X + Spacing.X)), 1);
}
