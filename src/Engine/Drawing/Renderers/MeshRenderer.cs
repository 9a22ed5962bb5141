/*
 * Moves the mesh's vertices into the world on the processor and writes them into the queue of the
 * pass, once for each material, so that the mesh itself stays unchanged and can be shown by
 * several renderers.
 */
using System.Numerics;

namespace Redoubt.Engine;

/// <summary>Shows a mesh, whose vertices are in the space of the object.</summary>
public sealed class MeshRenderer : Renderer
{
    public Mesh Mesh { get; set; } = new();

    /// <summary>Multiplies the colours of the vertices.</summary>
    public Colour Colour { get; set; } = Colour.White;

    public override Bounds Bounds
    {
        get
        {
            var local = Mesh.Bounds;
            if (local.IsEmpty) return new(Transform.Position, Transform.Position);
            // Each axis of the object adds its absolute share to the world box. A 2 by 2 square
            // turned by 45 degrees gets 1.41 + 1.41 = 2.83 in width and height.
            Vector3 centre = Transform.toWorldPoint(local.Centre), size = local.Size * Transform.Scale;
            var extents = Vector3.Abs(Transform.Right * size.X) + Vector3.Abs(Transform.Up * size.Y)
                + Vector3.Abs(Transform.Forward * size.Z);
            return new(centre - extents / 2, centre + extents / 2);
        }
    }

    protected internal override void draw(DrawPass pass)
    {
        if (SharedMaterial is null || Mesh.Indices.IsEmpty) return;
        var place = Transform.LocalToWorld;
        drawWith(SharedMaterial, pass, place);
        if (SecondMaterial is not null) drawWith(SecondMaterial, pass, place);
    }

    private void drawWith(Material material, DrawPass pass, in Matrix4x4 place)
    {
        var colour = Colour.withAlpha(Colour.A * GroupAlpha);
        // Even when fully faded, a material that writes the stencil must still be drawn to leave
        // its mark there.
        if (colour.A <= 0 && !material.WritesStencil) return;
        var source = Mesh.Vertices;
        var vertices = pass.Queue.addTriangles(stateFor(pass, material), source.Length, Mesh.Indices.Length, out var indices);
        Mesh.Indices.CopyTo(indices);
        // Colour is multiplied by alpha beforehand: white at alpha 0.5 becomes 0.5 in all four
        // parts.
        var tint = Vector4.Clamp(new Vector4(colour.R * colour.A, colour.G * colour.A, colour.B * colour.A, colour.A),
            Vector4.Zero, Vector4.One);
        for (var i = 0; i < vertices.Length; i++)
        {
            // Copying the whole vertex first keeps its texture place; position and colour are then
            // replaced.
            vertices[i] = source[i];
            vertices[i].Position = Vector3.Transform(source[i].Position, place);
            if (tint != Vector4.One) vertices[i].Colour = source[i].Colour.times(tint);
        }
    }
}
