namespace Redoubt.Engine;

/// <summary>A texture that is filled in shelves: each takes pieces of about its own height, from left to right.</summary>
internal sealed class PaintPage
{
    public const int Size = 2048;

    // Free pixels between pieces, so that none blends with its neighbour.
    private const int Gap = 1;

    private readonly List<Shelf> shelves = [];
    private int usedHeight;

    public Texture Texture { get; } = new("Interface page", Size, Size) { HasSmallerCopies = false };

    private sealed class Shelf(int top, int height)
    {
        public readonly int Top = top;
        public readonly int Height = height;
        public int X;
    }

    public bool tryPlace(int width, int height, out int x, out int y)
    {
        (x, y) = (0, 0);
        Shelf? best = null;
        for (var i = 0; i < shelves.Count; i++)
        {
            var shelf = shelves[i];
            if (shelf.Height < height || shelf.X + width > Size || shelf.Height > height + height / 3 + 4) continue;
            if (best is null || shelf.Height < best.Height) best = shelf;
        }

        if (best is null)
        {
            if (usedHeight + height > Size) return false;
            best = new Shelf(usedHeight, height);
            shelves.Add(best);
            usedHeight += height + Gap;
        }

        (x, y) = (best.X, best.Top);
        best.X += width + Gap;
        return true;
    }
}
