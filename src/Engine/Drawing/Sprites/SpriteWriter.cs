/*
 * Writes a sprite's corners as coloured, textured vertices straight into the spans that a
 * RenderQueue hands out. A corner lands at origin + right * x + up * y, so the caller's two axes
 * carry all turning and scaling. The plain way follows the sprite's mesh, while the margin and
 * nine-slice ways ignore it and build rectangles through writeRectangle. In all of them v falls as
 * y rises, because texture rows run downward.
 */
using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Redoubt.Engine;

/// <summary>Turns sprites into triangles. Right and up are the world vectors of one sprite unit.</summary>
internal static class SpriteWriter
{
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static void write(RenderQueue queue, in DrawState state, SpriteShape shape, Vector3 origin, Vector3 right, Vector3 up,
        Colour32 colour)
    {
        var corners = shape.Corners;
        Span<Vertex> vertices;
        // A quad needs no indices of its own; another mesh brings them, counted from its own first
        // corner.
        if (shape.IsQuad)
        {
            vertices = queue.addQuads(state, 1);
        }
        else
        {
            vertices = queue.addTriangles(state, corners.Length, shape.Indices.Length, out var indices);
            shape.Indices.CopyTo(indices);
        }
        // Walking by reference does without bounds checks, so the span must hold at least
        // corners.Length vertices; IsQuad vouches for exactly four.
        ref var vertex = ref MemoryMarshal.GetReference(vertices);
        for (var i = 0; i < corners.Length; i++)
        {
            var corner = corners[i];
            vertex.Position = origin + right * corner.X + up * corner.Y;
            vertex.Uv = new(corner.Z, corner.W);
            vertex.Colour = colour;
            vertex = ref Unsafe.Add(ref vertex, 1);
        }
    }

    /// <summary>The whole rectangle and some room around it, for outlines.</summary>
    public static void writeWithMargin(RenderQueue queue, in DrawState state, SpriteShape shape, Vector3 origin, Vector3 right,
        Vector3 up, Colour32 colour)
    {
        // The offset counts by its length, so there is room whichever way it points: size 0.05 and
        // offset (0.03, 0.04) give a margin of 0.1 on all sides.
        var margin = state.Material.getFloat(OutlineSize) + state.Material.getVector(OutlineOffset).AsVector2().Length();
        var uvMargin = shape.UvPerUnit * margin;
        var edges = shape.Edges + new Vector4(-margin, -margin, margin, margin);
        // The texture edges move out by the same distance in page terms, so the picture keeps its
        // scale and place; the bottom gains v and the top loses it.
        var uvEdges = shape.UvEdges + new Vector4(-uvMargin.X, uvMargin.Y, uvMargin.X, -uvMargin.Y);
        writeRectangle(queue.addQuads(state, 1), edges, uvEdges, origin, right, up, colour);
    }

    /// <summary>Nine pieces: corners keep their size, edges stretch along, the middle both ways.</summary>
    public static void writeSliced(RenderQueue queue, in DrawState state, Sprite sprite, SpriteShape shape, Vector2 size,
        Vector3 origin, Vector3 right, Vector3 up, Colour32 colour)
    {
        var border = sprite.Border / sprite.PixelsPerUnit;
        // Too small for its borders: they shrink together.
        var shrinkX = border.X + border.Z > size.X ? size.X / (border.X + border.Z) : 1;
        // With borders of 0.3 and 0.3 on a size of 0.4 the factor is 2/3: each becomes 0.2 and the
        // middle vanishes, instead of the borders overlapping.
        var shrinkY = border.Y + border.W > size.Y ? size.Y / (border.Y + border.W) : 1;
        var min = sprite.BoundsMin / sprite.Size * size;
        // Texture borders stay unshrunk, so a squeezed border still shows all its pixels.
        var uvBorder = border * new Vector4(shape.UvPerUnit, shape.UvPerUnit.X, shape.UvPerUnit.Y);
        Span<float> x = [min.X, min.X + border.X * shrinkX, min.X + size.X - border.Z * shrinkX, min.X + size.X];
        Span<float> y = [min.Y, min.Y + border.Y * shrinkY, min.Y + size.Y - border.W * shrinkY, min.Y + size.Y];
        Span<float> u = [shape.UvEdges.X, shape.UvEdges.X + uvBorder.X, shape.UvEdges.Z - uvBorder.Z, shape.UvEdges.Z];
        Span<float> v = [shape.UvEdges.Y, shape.UvEdges.Y - uvBorder.Y, shape.UvEdges.W + uvBorder.W, shape.UvEdges.W];
        var vertices = queue.addQuads(state, 9);
        for (var piece = 0; piece < 9; piece++)
        {
            // Pieces run left to right, then upward: piece 5 is column 2, row 1, the right edge,
            // and fills vertices 20 to 23.
            int column = piece % 3, row = piece / 3;
            writeRectangle(vertices.Slice(piece * 4, 4), new(x[column], y[row], x[column + 1], y[row + 1]),
                new(u[column], v[row], u[column + 1], v[row + 1]), origin, right, up, colour);
        }
    }

    private static int OutlineSize { get; } = ShaderProperty.idOf("_OutlineSize");

    private static int OutlineOffset { get; } = ShaderProperty.idOf("_OutLineOffset");

    private static void writeRectangle(Span<Vertex> vertices, Vector4 edges, Vector4 uvEdges, Vector3 origin, Vector3 right,
        Vector3 up, Colour32 colour)
    {
        // Corners go round from the lower left by the lower right and upper right to the upper
        // left, each with its matching texture edge.
        vertices[0] = new(origin + right * edges.X + up * edges.Y, new(uvEdges.X, uvEdges.Y), colour);
        vertices[1] = new(origin + right * edges.Z + up * edges.Y, new(uvEdges.Z, uvEdges.Y), colour);
        vertices[2] = new(origin + right * edges.Z + up * edges.W, new(uvEdges.Z, uvEdges.W), colour);
        vertices[3] = new(origin + right * edges.X + up * edges.W, new(uvEdges.X, uvEdges.W), colour);
    }
}
