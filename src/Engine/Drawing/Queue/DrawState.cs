namespace Redoubt.Engine;

/// <summary>Everything that decides when and how a group of triangles is drawn.</summary>
public struct DrawState
{
    public Material Material;

    /// <summary>Stands in for the material's own texture; white when both are missing.</summary>
    public Texture? Texture;

    /// <summary>A <see cref="Engine.SortingLayer"/> id.</summary>
    public int SortingLayer;

    /// <summary>From -32768 to 32767.</summary>
    public int SortingOrder;

    /// <summary>
    /// Along the view; of two equal orders the farther is drawn first. Equal ones keep the order in which they came.
    /// </summary>
    public float Distance;

    /// <summary>From <see cref="RenderQueue.addClip"/>; 0 draws everywhere.</summary>
    public int Clip;

    /// <summary>Stands in for the render queue of the material when above 0.</summary>
    public int Queue;

    /// <summary>For shaders that must know the sprite's place in its texture; 0 for none.</summary>
    internal int Place;
}
