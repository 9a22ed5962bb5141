using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Redoubt.Engine;

/// <summary>
/// Collects the triangles of one pass, then puts them in drawing order. Vertices are written once, straight into the buffer
/// that goes to the graphics device; only indices are sorted. A returned span is valid until the next call.
/// </summary>
public sealed unsafe class RenderQueue
{
    private const int QueueLimit = (1 << 13) - 1;

    private Vertex* vertices;
    private int vertexCapacity;
    private ushort[] meshIndices = new ushort[4096];
    private int meshIndexCount;
    private DrawItem[] items = new DrawItem[1024];
    private SortEntry[] order = new SortEntry[1024];
    private SortEntry[] scratch = new SortEntry[1024];
    private readonly List<Vector4> clips = [default];
    private readonly List<SpritePlace> places = [SpritePlace.Whole];

    internal int Count { get; private set; }

    internal int VertexCount { get; private set; }

    /// <summary>How many indices all items need together.</summary>
    internal int IndexCount { get; private set; }

    internal Vertex* Vertices => vertices;

    internal ReadOnlySpan<DrawItem> Items => items.AsSpan(0, Count);

    internal ReadOnlySpan<SortEntry> Order => order.AsSpan(0, Count);

    internal ReadOnlySpan<ushort> MeshIndices => meshIndices;

    /// <summary>Adds four-cornered pieces that are drawn together: write four vertices each, going round the edge.</summary>
    public Span<Vertex> addQuads(scoped in DrawState state, int quads)
    {
        if (quads <= 0) return default;
        return new(addItem(state, quads * 4, meshIndexCount, 0, quads * 6), quads * 4);
    }

    /// <summary>
    /// Adds triangles: write the vertices and three indices for each triangle, counted from this call's first vertex.
    /// </summary>
    public Span<Vertex> addTriangles(scoped in DrawState state, int vertexCount, int indexCount, out Span<ushort> indices)
    {
        indices = default;
        if (vertexCount <= 0 || indexCount <= 0) return default;
        if (vertexCount > ushort.MaxValue + 1) throw new ArgumentException($"{vertexCount} vertices are too many for one call.");
        if (meshIndexCount + indexCount > meshIndices.Length)
            Array.Resize(ref meshIndices, Math.Max(meshIndices.Length * 2, meshIndexCount + indexCount));
        indices = meshIndices.AsSpan(meshIndexCount, indexCount);
        var first = meshIndexCount;
        meshIndexCount += indexCount;
        return new(addItem(state, vertexCount, first, indexCount, indexCount), vertexCount);
    }

    /// <summary>Adds a sprite; the texture of the state is not used. Right and up are the world vectors of one sprite unit.</summary>
    public void addSprite(scoped in DrawState state, Sprite sprite, Vector3 position, Vector3 right, Vector3 up, Colour32 colour)
    {
        var shape = SpriteShape.of(sprite);
        var placed = state;
        placed.Texture = shape.Texture;
        SpriteWriter.write(this, placed, shape, position, right, up, colour);
    }

    /// <summary>Only pixels inside this rectangle (in pixels, where the view projection puts them) are drawn for states that name the result.</summary>
    public int addClip(Vector2 min, Vector2 max)
    {
        clips.Add(new(min, max.X, max.Y));
        return clips.Count - 1;
    }

    internal Vector4 clip(int index) => clips[index];

    internal int addPlace(in SpritePlace place)
    {
        places.Add(place);
        return places.Count - 1;
    }

    internal ref readonly SpritePlace place(int index) => ref CollectionsMarshal.AsSpan(places)[index];

    internal void clear()
    {
        // Materials and textures of the last pass must not be kept alive by it.
        Array.Clear(items, 0, Count);
        Count = VertexCount = IndexCount = meshIndexCount = 0;
        clips.RemoveRange(1, clips.Count - 1);
        places.RemoveRange(1, places.Count - 1);
    }

    internal void sort() => order = SortEntry.sort(order, ref scratch, Count);

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private Vertex* addItem(scoped in DrawState state, int vertexCount, int firstIndex, int meshIndices, int allIndices)
    {
        if (Count == items.Length) growItems();
        if (VertexCount + vertexCount > vertexCapacity) growVertices(VertexCount + vertexCount);
        ref var item = ref items[Count];
        item.Material = state.Material;
        item.Texture = state.Texture;
        item.FirstVertex = VertexCount;
        item.FirstIndex = firstIndex;
        item.IndexCount = meshIndices;
        item.Quads = meshIndices == 0 ? vertexCount / 4 : 0;
        item.Clip = state.Clip;
        item.Place = state.Place;
        order[Count] = new(keyOf(state), Count);
        Count++;
        IndexCount += allIndices;
        var start = vertices + VertexCount;
        VertexCount += vertexCount;
        return start;
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    internal static ulong keyOf(scoped in DrawState state)
    {
        // The bits of a float, flipped so that they order like the number, then turned round: far things come first.
        var bits = BitConverter.SingleToInt32Bits(state.Distance);
        var nearFirst = (uint)(bits ^ (bits >> 31 | int.MinValue));
        var place = (uint)SortingLayer.placeOf(state.SortingLayer);
        var order = (uint)(Math.Clamp(state.SortingOrder, short.MinValue, short.MaxValue) + 32768);
        var queue = (uint)Math.Clamp(state.Queue > 0 ? state.Queue : state.Material.RenderQueue, 0, QueueLimit);
        return (ulong)place << 56 | (ulong)order << 40 | (ulong)queue << 27 | ~nearFirst >> 5;
    }

    [MethodImpl(MethodImplOptions.NoInlining)]
    private void growItems()
    {
        Array.Resize(ref items, items.Length * 2);
        Array.Resize(ref order, items.Length);
    }

    [MethodImpl(MethodImplOptions.NoInlining)]
    private void growVertices(int needed)
    {
        vertexCapacity = Math.Max(Math.Max(needed, vertexCapacity * 2), 4096);
        vertices = (Vertex*)NativeMemory.Realloc(vertices, (nuint)vertexCapacity * (nuint)sizeof(Vertex));
    }

    ~RenderQueue() => NativeMemory.Free(vertices);
}
