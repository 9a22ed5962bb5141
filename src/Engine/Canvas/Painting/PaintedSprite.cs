using System.Numerics;

namespace Redoubt.Engine;

/// <summary>Makes sprites of paintings, for everything that takes sprites.</summary>
public static class PaintedSprite
{
    /// <param name="size">In units of the interface.</param>
    /// <param name="density">Pixels for each of them where the sprite stands in the world.</param>
    /// <param name="border">What keeps its size when the sprite is stretched, in units of the interface.</param>
    public static Sprite make(string name, IPainting painting, Vector2 size, float density = 2, float pixelsPerUnit = 100, float border = 0)
    {
        int width = (int)MathF.Ceiling(size.X * density), height = (int)MathF.Ceiling(size.Y * density);
        var picture = new Picture(name, width, height, () => paint(painting, width, height, density));
        var pivot = new Vector2(width, height) / 2;
        return new(name, picture, 0, 0, width, height, pivot, pixelsPerUnit * density)
        {
            Painting = painting,
            Border = new(border * density),
        };
    }

    private static byte[] paint(IPainting painting, int width, int height, float density) => PaintCache.draw(width, height, canvas =>
    {
        canvas.Scale(density);
        painting.paint(canvas, new Vector2(width, height) / density);
    }).ToArray();
}
