/*
 * Writes the indices of a pass into one native buffer and cuts them into batches, each a run of
 * neighbouring items that one draw call can cover. It follows queue.Order, so the queue must be
 * sorted first. Buffer and batches are reused, so results hold only until the next write.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;

namespace Redoubt.Engine;

/// <summary>The indices of one pass in drawing order, cut into batches that differ in texture or material.</summary>
internal sealed unsafe class IndexWriter
{
    /// <summary>
    /// Outside the garbage collector's reach and freed by the finalizer. Growing may move it, so
    /// fetch Indices after write, not before.
    /// </summary>
    private uint* indices;
    private int capacity;
    private Batch[] batches = new Batch[256];

    public uint* Indices => indices;

    public int Count { get; private set; }

    public int BatchCount { get; private set; }

    public ReadOnlySpan<Batch> Batches => batches.AsSpan(0, BatchCount);

    public void write(RenderQueue queue)
    {
        Count = BatchCount = 0;
        // The last quad is written eight indices wide.
        if (queue.IndexCount + 2 > capacity)
        {
            capacity = Math.Max(queue.IndexCount + 2, capacity * 2);
            indices = (uint*)NativeMemory.Realloc(indices, (nuint)capacity * sizeof(uint));
        }

        var items = queue.Items;
        var meshIndices = queue.MeshIndices;
        var target = indices;
        ref var batch = ref Unsafe.NullRef<Batch>();
        foreach (ref readonly var entry in queue.Order)
        {
            ref readonly var item = ref items[entry.Item];
            if (Unsafe.IsNullRef(ref batch) || !batch.accepts(item))
            {
                if (BatchCount == batches.Length) Array.Resize(ref batches, batches.Length * 2);
                // The last batch is closed through the array, because after a resize the reference
                // still points into the old one.
                if (BatchCount > 0) batches[BatchCount - 1].End = (int)(target - indices);
                batch = ref batches[BatchCount++];
                batch = new(item, (int)(target - indices));
            }
            // Quads above 0 marks an item whose indices follow from its first vertex; others copy
            // theirs from the mesh indices.
            target = item.Quads > 0 ? writeQuads(target, (uint)item.FirstVertex, item.Quads)
                : writeMesh(target, (uint)item.FirstVertex, meshIndices.Slice(item.FirstIndex, item.IndexCount));
        }
        Count = (int)(target - indices);
        if (BatchCount > 0) batches[BatchCount - 1].End = Count;
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static uint* writeQuads(uint* target, uint first, int quads)
    {
        // Corners 0 1 2 and 0 2 3 make the two triangles: first 8 gives 8 9 10 8 10 11. Each round
        // stores eight indices but advances six, so the next one overwrites the two extra.
        for (; quads > 0; quads--, first += 4, target += 6)
        {
            (Vector128.Create(first) + Vector128.Create(0u, 1, 2, 0)).Store(target);
            (Vector128.Create(first) + Vector128.Create(2u, 3, 0, 0)).Store(target + 4);
        }
        return target;
    }

    private static uint* writeMesh(uint* target, uint first, ReadOnlySpan<ushort> mesh)
    {
        // Mesh indices count from the item's own first vertex, so that is added: index 2 of an
        // item starting at 100 becomes 102.
        foreach (var index in mesh) *target++ = first + index;
        return target;
    }

    ~IndexWriter() => NativeMemory.Free(indices);
}

/// <summary>One draw call.</summary>
internal struct Batch(in DrawItem item, int start)
{
    public readonly Material Material = item.Material;
    public readonly Texture? Texture = item.Texture;
    public readonly int Clip = item.Clip;
    public readonly int Place = item.Place;
    public readonly int Start = start;
    /// <summary>
    /// Exclusive, and set only when the next batch begins or write ends.
    /// </summary>
    public int End;

    /// <summary>
    /// Compared with the latest batch only, so merging never changes the order. Any place other
    /// than 0 forces a batch of its own, because it is sent as a uniform. Merged items are drawn
    /// with the material of the first.
    /// </summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public readonly bool accepts(in DrawItem item) => item.Texture == Texture && item.Clip == Clip && (item.Place | Place) == 0
        && (item.Material == Material || item.Material.drawsLike(Material));
}
