/*
 * Packs padded copies of small pictures into pages, in rows as high as their tallest entry. Only
 * the newest page is filled; when it lacks room, another takes its place. PictureUpload keeps the
 * returned texture and turns the position into scale and offset.
 */
namespace Redoubt.Engine;

/// <summary>A texture filled with small pictures, row by row.</summary>
internal sealed class SharedPage
{
    public const int Size = 1024;

    // Edge pixels are repeated around each picture, so that blending with its neighbours never shows.
    private const int Edge = 4;

    private static SharedPage? current;

    private readonly Texture texture = new("Shared page", Size, Size);
    private int x;
    private int y;
    private int rowHeight;

    public static (Texture Texture, int X, int Y) add(Picture picture)
    {
        int width = picture.Width + Edge * 2, height = picture.Height + Edge * 2;
        if (current is null || !current.hasRoom(width, height)) current = new SharedPage();
        var (left, top) = (current.x, current.y);
        current.x += width;
        current.rowHeight = Math.Max(current.rowHeight, height);
        current.texture.setPixels(left, top, width, height, withEdges(picture, width, height));
        return (current.texture, left + Edge, top + Edge);
    }

    /// <summary>
    /// Also moves on to a new row when this one is too narrow, so add must read x and y afterwards:
    /// three entries 264 wide bring x to 792, and a fourth would end at 1056.
    /// </summary>
    private bool hasRoom(int width, int height)
    {
        if (x + width > Size)
        {
            x = 0;
            y += rowHeight;
            rowHeight = 0;
        }
        return y + height <= Size;
    }

    private static byte[] withEdges(Picture picture, int width, int height)
    {
        var source = picture.pixels();
        var result = new byte[width * height * 4];
        for (var row = 0; row < height; row++)
        {
            var sourceRow = Math.Clamp(row - Edge, 0, picture.Height - 1);
            for (var column = 0; column < width; column++)
            {
                // In a picture 10 wide, columns 0 to 4 read source column 0 and columns 13 to 17
                // read 9.
                var sourceColumn = Math.Clamp(column - Edge, 0, picture.Width - 1);
                source.AsSpan((sourceRow * picture.Width + sourceColumn) * 4, 4).CopyTo(result.AsSpan((row * width + column) * 4));
            }
        }
        return result;
    }
}
