using System.Numerics;

namespace Redoubt.Engine;

/// <summary>A sprite made ready for drawing: corners in units with their place in the page.</summary>
internal sealed class SpriteShape
{
    public readonly Texture Texture;

    /// <summary>x, y, u, v of each corner.</summary>
    public readonly Vector4[] Corners;
    public readonly ushort[] Indices;

    /// <summary>Four corners going round, so no indices are needed.</summary>
    public readonly bool IsQuad;

    /// <summary>Left, bottom, right and top in units.</summary>
    public readonly Vector4 Edges;

    /// <summary>The whole rectangle in the page: left, bottom, right, top.</summary>
    public readonly Vector4 UvEdges;

    /// <summary>How much of the page one unit covers.</summary>
    public readonly Vector2 UvPerUnit;

    private SpriteShape(Sprite sprite)
    {
        var upload = PictureUpload.of(sprite.Picture);
        Texture = upload.Page;
        Corners = new Vector4[sprite.Vertices.Length];
        for (var i = 0; i < Corners.Length; i++)
        {
            Vector2 corner = sprite.Vertices[i], uv = upload.place(sprite.Uvs[i]);
            Corners[i] = new(corner.X, corner.Y, uv.X, uv.Y);
        }
        Indices = sprite.Indices;
        IsQuad = Corners.Length == 4 && Indices.AsSpan().SequenceEqual((ReadOnlySpan<ushort>)[0, 1, 2, 0, 2, 3]);
        Edges = new(sprite.BoundsMin.X, sprite.BoundsMin.Y, sprite.BoundsMax.X, sprite.BoundsMax.Y);
        Vector2 topLeft = upload.place(sprite.UvMin), bottomRight = upload.place(sprite.UvMax);
        UvEdges = new(topLeft.X, bottomRight.Y, bottomRight.X, topLeft.Y);
        UvPerUnit = (bottomRight - topLeft) / (sprite.BoundsMax - sprite.BoundsMin);
    }

    public static SpriteShape of(Sprite sprite) => sprite.Shape ??= new SpriteShape(sprite);

    /// <summary>Begins to read all pictures of the sprite's atlas.</summary>
    public static void preparePictures(Sprite sprite)
    {
        of(sprite).Texture.prepare();
        foreach (var picture in sprite.Picture.Atlas) PictureUpload.of(picture).Page.prepare();
    }
}
