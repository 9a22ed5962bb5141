using System.Numerics;

namespace Redoubt.Engine;

/// <summary>
/// A shader and its table of named values. Copying one copies two small arrays. Writing a name that the shader doesn't
/// have does nothing; <see cref="hasValue(int)"/> tells. In per-frame code use ids from <see cref="ShaderProperty"/>.
/// </summary>
public sealed class Material
{
    // Things without alpha to blend may ask for this band, as ground and scenery do.
    public const int GeometryQueue = 2000;
    public const int TransparentQueue = 3000;

    /// <summary>After everything else of the same sorting order, wherever that stands.</summary>
    public const int LastQueue = 4000;

    private readonly Vector4[] values;

    public Material(Shader shader, string? name = null)
    {
        Shader = shader;
        Name = name ?? shader.Name;
        values = (Vector4[])shader.Defaults.Clone();
    }

    public Material(Material source)
    {
        Shader = source.Shader;
        Name = source.Name;
        RenderQueue = source.RenderQueue;
        Blend = source.Blend;
        values = (Vector4[])source.values.Clone();
        Texture = source.Texture;
    }

    /// <summary>What a renderer without a material of its own uses.</summary>
    public static Material Default { get; } = new(Shader.Sprite, "Default");

    public string Name { get; set; }

    public Shader Shader { get; }

    /// <summary>Within one sorting order, smaller numbers are drawn first.</summary>
    public int RenderQueue { get; set; } = TransparentQueue;

    public BlendMode Blend { get; set; }

    /// <summary>For what brings none of its own.</summary>
    public Texture? Texture { get; set; }

    /// <summary>Invisible things are drawn all the same when they leave their mark in the stencil.</summary>
    internal bool WritesStencil => values[Shader.StencilWriteSlot].X != 0;

    internal ReadOnlySpan<Vector4> Values => values;

    public bool hasValue(int property) => Shader.slotOf(property) >= 0;

    public bool hasValue(string property) => hasValue(ShaderProperty.idOf(property));

    public int getInt(int property) => (int)getVector(property).X;

    public float getFloat(int property) => getVector(property).X;

    public Colour getColour(int property) => Colour.fromVector(getVector(property));

    public Vector4 getVector(int property) => Shader.slotOf(property) is >= 0 and var slot ? values[slot] : default;

    public void setInt(int property, int value) => setVector(property, new(value, 0, 0, 0));

    public void setFloat(int property, float value) => setVector(property, new(value, 0, 0, 0));

    public void setColour(int property, Colour value) => setVector(property, value.toVector());

    public void setVector(int property, Vector4 value)
    {
        if (Shader.slotOf(property) is >= 0 and var slot) values[slot] = value;
    }

    public void setTextureOffset(int property, Vector2 offset) =>
        setVector(property, getVector(property) with { Z = offset.X, W = offset.Y });

    public int getInt(string property) => getInt(ShaderProperty.idOf(property));

    public float getFloat(string property) => getFloat(ShaderProperty.idOf(property));

    public Colour getColour(string property) => getColour(ShaderProperty.idOf(property));

    public void setInt(string property, int value) => setInt(ShaderProperty.idOf(property), value);

    public void setFloat(string property, float value) => setFloat(ShaderProperty.idOf(property), value);

    public void setColour(string property, Colour value) => setColour(ShaderProperty.idOf(property), value);

    public void setVector(string property, Vector4 value) => setVector(ShaderProperty.idOf(property), value);

    /// <summary>Makes this copy of a material look like it again. Both have the same shader.</summary>
    public void resetTo(Material source)
    {
        (RenderQueue, Blend, Texture) = (source.RenderQueue, source.Blend, source.Texture);
        source.values.CopyTo(values, 0);
    }

    /// <summary>Both would draw the same, so their triangles may share a draw call.</summary>
    internal bool drawsLike(Material other) => ReferenceEquals(this, other) || (Shader == other.Shader && Blend == other.Blend
        && Texture == other.Texture && values.AsSpan().SequenceEqual(other.values));

    public override string ToString() => Name;
}
