/*
 * Packs rectangles by tracking the free areas of a page. Placing one picks a corner among the free
 * areas, then cuts the taken space out of all areas it overlaps. Between calls no free area lies
 * within another, which keeps the list short.
 */
namespace Redoubt.Studio.Packing;

/// <summary>Places rectangles into one page, each as low as it fits, also into gaps that earlier ones left.</summary>
public sealed class Shelf(int width, int height)
{
    /// <summary>The largest free areas; they may overlap.</summary>
    private readonly List<Area> free = [new(0, 0, width, height)];

    private readonly List<Area> cut = [];

    public int UsedHeight { get; private set; }

    /// <summary>
    /// Takes the smallest y, then the smallest x. On failure nothing changes, and x and y are left
    /// at int.MaxValue.
    /// </summary>
    public bool place(int w, int h, out int x, out int y)
    {
        x = y = int.MaxValue;
        foreach (var area in free)
            if (area.Right - area.X >= w && area.Bottom - area.Y >= h && (area.Y < y || (area.Y == y && area.X < x)))
                (x, y) = (area.X, area.Y);
        if (x == int.MaxValue) return false;
        occupy(new(x, y, x + w, y + h));
        UsedHeight = Math.Max(UsedHeight, y + h);
        return true;
    }

    private void occupy(Area taken)
    {
        cut.Clear();
        // Backwards, because hit areas are removed on the way.
        for (var i = free.Count - 1; i >= 0; i--)
        {
            var area = free[i];
            if (taken.X >= area.Right || taken.Right <= area.X || taken.Y >= area.Bottom || taken.Bottom <= area.Y) continue;
            free.RemoveAt(i);
            // Each strip keeps the full length of its side, so strips overlap: 4 × 3 taken from
            // the corner of a 10 × 10 page leaves 6 × 10 and 10 × 7.
            if (taken.X > area.X) cut.Add(area with { Right = taken.X });
            if (taken.Right < area.Right) cut.Add(area with { X = taken.Right });
            if (taken.Y > area.Y) cut.Add(area with { Bottom = taken.Y });
            if (taken.Bottom < area.Bottom) cut.Add(area with { Y = taken.Bottom });
        }
        // What the cuts leave over may lie within another free area.
        for (var i = 0; i < cut.Count; i++)
        {
            var needed = !free.Exists(cut[i].isWithin);
            // Of equal strips, only the first stays.
            for (var k = 0; k < cut.Count && needed; k++) needed = k == i || !cut[i].isWithin(cut[k]) || (cut[i] == cut[k] && i < k);
            if (needed) free.Add(cut[i]);
        }
    }

    private readonly record struct Area(int X, int Y, int Right, int Bottom)
    {
        public bool isWithin(Area other) => X >= other.X && Y >= other.Y && Right <= other.Right && Bottom <= other.Bottom;
    }
}
