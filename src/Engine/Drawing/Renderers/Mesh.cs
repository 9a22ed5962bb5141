using System.Numerics;
using System.Runtime.InteropServices;

namespace Redoubt.Engine;

/// <summary>Triangles that code builds, once or anew in each frame. Refilling one allocates nothing once it has grown.</summary>
public sealed class Mesh
{
    private readonly List<Vertex> vertices = [];
    private readonly List<ushort> indices = [];

    public ReadOnlySpan<Vertex> Vertices => CollectionsMarshal.AsSpan(vertices);

    public ReadOnlySpan<ushort> Indices => CollectionsMarshal.AsSpan(indices);

    /// <summary>The box around all vertices.</summary>
    public Bounds Bounds { get; private set; } = Bounds.Empty;

    /// <summary>One unit square with the whole texture, around the origin.</summary>
    public static Mesh createSquare()
    {
        var mesh = new Mesh();
        mesh.addRectangle(new(-0.5f), new(0.5f), Colour32.White);
        return mesh;
    }

    public void clear()
    {
        vertices.Clear();
        indices.Clear();
        Bounds = Bounds.Empty;
    }

    /// <summary>Returns the number by which triangles name the vertex.</summary>
    public int addVertex(Vector3 position, Vector2 uv, Colour32 colour)
    {
        vertices.Add(new(position, uv, colour));
        var bounds = Bounds;
        bounds.include(position);
        Bounds = bounds;
        return vertices.Count - 1;
    }

    public void addTriangle(int a, int b, int c)
    {
        indices.Add((ushort)a);
        indices.Add((ushort)b);
        indices.Add((ushort)c);
    }

    public void addRectangle(Vector2 min, Vector2 max, Colour32 colour)
    {
        var first = addVertex(new(min, 0), new(0, 1), colour);
        addVertex(new(max.X, min.Y, 0), new(1, 1), colour);
        addVertex(new(max, 0), new(1, 0), colour);
        addVertex(new(min.X, max.Y, 0), new(0, 0), colour);
        addTriangle(first, first + 1, first + 2);
        addTriangle(first, first + 2, first + 3);
    }
}
