using System.Numerics;

namespace Redoubt.Engine;

/// <summary>Something long and thin that turns its flat side to the viewer. 0 is its start, 1 its end.</summary>
public abstract class StripRenderer : Renderer
{
    // Shared, as strips are drawn one after the other.
    private static readonly StripBuilder builder = new();

    /// <summary>In units; multiplies the curve.</summary>
    public float Width { get; set; } = 0.1f;

    public Curve? WidthCurve { get; set; }

    public Gradient? Colours { get; set; }

    /// <summary>Multiplies the gradient.</summary>
    public Colour Colour { get; set; } = Colour.White;

    public float Alpha
    {
        get => Colour.A;
        set => Colour = Colour.withAlpha(value);
    }

    /// <summary>
    /// Units after which the texture repeats (it must be a repeating one); none to stretch it over the whole length.
    /// </summary>
    public float? TextureLength { get; set; }

    /// <summary>Draws a strip through points in the world.</summary>
    protected void drawStrip(DrawPass pass, ReadOnlySpan<Vector3> points, bool isClosed)
    {
        if (SharedMaterial is null || points.Length < 2) return;
        if (Colour.A * GroupAlpha <= 0 && !SharedMaterial.WritesStencil) return;
        // Textures bring soft edges of their own.
        var isPlain = SharedMaterial.Texture is null;
        builder.build(pass, points, isClosed, isPlain, this);
        write(pass, SharedMaterial);
        if (SecondMaterial is not null) write(pass, SecondMaterial);
    }

    private void write(DrawPass pass, Material material)
    {
        var vertices = pass.Queue.addTriangles(stateFor(pass, material), builder.Vertices.Length, builder.Indices.Length,
            out var indices);
        builder.Vertices.CopyTo(vertices);
        builder.Indices.CopyTo(indices);
    }
}
