using System.Numerics;

namespace Redoubt.Engine;

/// <summary>Triangles that were added together and stay together.</summary>
internal struct DrawItem
{
    public Material Material;
    public Texture? Texture;
    public int FirstVertex;

    /// <summary>Into the mesh indices; quads need none.</summary>
    public int FirstIndex;
    public int IndexCount;
    public int Quads;
    public int Clip;
    public int Place;
}

/// <summary>Where a sprite lies in its texture (left, bottom, right, top) and how much texture one unit covers.</summary>
internal readonly record struct SpritePlace(Vector4 Rectangle, Vector2 UvPerUnit)
{
    public static SpritePlace Whole => new(new(0, 1, 1, 0), Vector2.One);
}
