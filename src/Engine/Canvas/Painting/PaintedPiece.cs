using System.Numerics;

namespace Redoubt.Engine;

/// <summary>Where the pixels of a painting or a letter lie.</summary>
public sealed class PaintedPiece
{
    private readonly IPainting? painting;
    private readonly int width;
    private readonly int height;
    private readonly float scale;
    private readonly int generation = PaintCache.Generation;

    internal PaintedPiece(Texture texture, Rect pixels, Vector2 offset, IPainting? painting = null, int width = 0, int height = 0,
        float scale = 0)
    {
        (this.painting, this.width, this.height, this.scale) = (painting, width, height, scale);
        Texture = texture;
        Offset = offset;
        Size = pixels.Size;
        var whole = new Vector2(texture.Width, texture.Height);
        Vector2 topLeft = pixels.Min / whole, bottomRight = pixels.Max / whole;
        Uv = new(topLeft.X, bottomRight.Y, bottomRight.X, topLeft.Y);
    }

    public Texture Texture { get; }

    /// <summary>Left, bottom, right, top.</summary>
    public Vector4 Uv { get; }

    /// <summary>In pixels.</summary>
    public Vector2 Size { get; }

    /// <summary>From the lower left of the painted area to that of the pixels.</summary>
    public Vector2 Offset { get; }

    internal bool shows(IPainting wanted, int wantedWidth, int wantedHeight, float wantedScale) => generation == PaintCache.Generation
        && width == wantedWidth && height == wantedHeight && scale == wantedScale
            && (ReferenceEquals(painting, wanted) || wanted.Equals(painting));
}
