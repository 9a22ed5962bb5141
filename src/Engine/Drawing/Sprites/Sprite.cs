using System.Numerics;

namespace Redoubt.Engine;

/// <summary>A part of a picture with its place in the world: pivot, size and a triangle mesh that follows its silhouette.</summary>
public sealed class Sprite
{
    /// <summary>
    /// A rectangle of a picture, in pixels from its top left. The pivot counts in pixels from the rectangle's top left.
    /// </summary>
    /// <param name="outline">Mesh corners in pixels from the rectangle's top left; none for the whole rectangle.</param>
    public Sprite(string name, Picture picture, int x, int y, int width, int height, Vector2 pivotPixels, float pixelsPerUnit,
        ReadOnlySpan<Vector2> outline = default, ushort[]? indices = null)
    {
        Name = name;
        Picture = picture;
        PixelX = x;
        PixelY = y;
        PixelWidth = width;
        PixelHeight = height;
        PixelsPerUnit = pixelsPerUnit;
        PivotPixels = pivotPixels;
        var size = new Vector2(picture.Width, picture.Height);
        UvMin = new Vector2(x, y) / size;
        UvMax = new Vector2(x + width, y + height) / size;
        BoundsMin = new Vector2(-pivotPixels.X, pivotPixels.Y - height) / pixelsPerUnit;
        BoundsMax = new Vector2(width - pivotPixels.X, pivotPixels.Y) / pixelsPerUnit;
        if (outline.IsEmpty) outline = new Vector2[] { new(0, 0), new(width, 0), new(width, height), new(0, height) };
        Indices = indices ?? fan(outline.Length);
        Vertices = new Vector2[outline.Length];
        Uvs = new Vector2[outline.Length];
        for (var i = 0; i < outline.Length; i++)
        {
            Vertices[i] = new Vector2(outline[i].X - pivotPixels.X, pivotPixels.Y - outline[i].Y) / pixelsPerUnit;
            Uvs[i] = (new Vector2(x, y) + outline[i]) / size;
        }
    }

    /// <summary>A whole picture with its pivot in the middle.</summary>
    public Sprite(Picture picture, float pixelsPerUnit = 100) : this(picture.Name, picture, 0, 0, picture.Width, picture.Height,
        new Vector2(picture.Width, picture.Height) / 2, pixelsPerUnit)
    {
    }

    public string Name { get; }

    public Picture Picture { get; }

    public int PixelX { get; }

    public int PixelY { get; }

    public int PixelWidth { get; }

    public int PixelHeight { get; }

    public float PixelsPerUnit { get; }

    /// <summary>From the top left of the rectangle; may lie outside it, as empty space is trimmed.</summary>
    public Vector2 PivotPixels { get; }

    /// <summary>Texture coordinates of the top left; v grows downward, as the rows of a picture do.</summary>
    public Vector2 UvMin { get; }

    public Vector2 UvMax { get; }

    /// <summary>Lower left corner in units from the pivot.</summary>
    public Vector2 BoundsMin { get; }

    /// <summary>Upper right corner in units from the pivot.</summary>
    public Vector2 BoundsMax { get; }

    public Vector2 Size => BoundsMax - BoundsMin;

    /// <summary>In units from the pivot, x right, y up.</summary>
    public Vector2[] Vertices { get; }

    public Vector2[] Uvs { get; }

    public ushort[] Indices { get; }

    /// <summary>Widths in pixels that a nine-slice keeps unstretched: left, bottom, right, top.</summary>
    public Vector4 Border { get; init; }

    /// <summary>What the pixels were made from: the interface paints it anew, sharp in every size.</summary>
    public IPainting? Painting { get; init; }

    /// <summary>What this sprite throws on the ground, on the same pivot; drawn below all bodies.</summary>
    public Sprite? Shadow { get; internal set; }

    /// <summary>The same with more pixels, for who looks at it closely; few sprites have one.</summary>
    public Sprite? CloseUp { get; internal set; }

    /// <summary>Made ready for drawing, kept here by the renderer.</summary>
    internal SpriteShape? Shape { get; set; }

    public override string ToString() => Name;

    private static ushort[] fan(int corners)
    {
        var indices = new ushort[(corners - 2) * 3];
        for (var i = 0; i < corners - 2; i++)
        {
            indices[i * 3 + 1] = (ushort)(i + 1);
            indices[i * 3 + 2] = (ushort)(i + 2);
        }
        return indices;
    }
}
