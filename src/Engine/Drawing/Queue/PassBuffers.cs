/*
 * Keeps one vertex array with its vertex and index buffer on the device. The constructor fixes the
 * vertex layout once; fill then uploads a pass and leaves the vertex array bound, which the
 * following draw calls rely on.
 */
using Silk.NET.OpenGL;

namespace Redoubt.Engine;

/// <summary>The device's copy of one pass: vertices, indices and how they are laid out. Grows when it must.</summary>
internal sealed unsafe class PassBuffers
{
    private readonly GL gl;
    private readonly uint layout;
    private readonly uint vertices;
    private readonly uint indices;
    /// <summary>
    /// Both capacities are in bytes and start at 0, so the first upload with data allocates.
    /// </summary>
    private int vertexCapacity;
    private int indexCapacity;

    public PassBuffers(GL gl)
    {
        this.gl = gl;
        layout = gl.GenVertexArray();
        vertices = gl.GenBuffer();
        indices = gl.GenBuffer();
        gl.BindVertexArray(layout);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, vertices);
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, indices);
        var size = (uint)sizeof(Vertex);
        gl.EnableVertexAttribArray(0);
        gl.EnableVertexAttribArray(1);
        gl.EnableVertexAttribArray(2);
        // Offsets follow the fields of Vertex: three floats end at byte 12, two more at 20. Colour
        // bytes are normalised, 255 becoming 1. A change to Vertex must be repeated here.
        gl.VertexAttribPointer(0, 3, VertexAttribPointerType.Float, false, size, (void*)0);
        gl.VertexAttribPointer(1, 2, VertexAttribPointerType.Float, false, size, (void*)12);
        gl.VertexAttribPointer(2, 4, VertexAttribPointerType.UnsignedByte, true, size, (void*)20);
    }

    /// <summary>Takes over the triangles of a pass and makes them the ones to draw.</summary>
    public void fill(RenderQueue queue, IndexWriter source)
    {
        // Comes first, as the index buffer belongs to the bound vertex array; the vertex buffer
        // does not and is bound separately.
        gl.BindVertexArray(layout);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, vertices);
        fill(BufferTargetARB.ArrayBuffer, queue.Vertices, queue.VertexCount * sizeof(Vertex), ref vertexCapacity);
        fill(BufferTargetARB.ElementArrayBuffer, source.Indices, source.Count * sizeof(uint), ref indexCapacity);
    }

    private void fill(BufferTargetARB target, void* data, int size, ref int capacity)
    {
        if (size > capacity)
        {
            // Half as much again is kept spare: 1000 bytes reserve 1500. The old contents are
            // lost, which is fine as all data is written anew.
            capacity = size + size / 2;
            gl.BufferData(target, (nuint)capacity, null, BufferUsageARB.StreamDraw);
        }
        gl.BufferSubData(target, 0, (nuint)size, data);
    }
}
