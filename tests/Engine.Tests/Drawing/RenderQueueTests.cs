/*
 * Checks the order in which things are drawn and how neighbours are merged into batches. A
 * RenderQueue collects entries, sort puts them in order, and only then does IndexWriter turn them
 * into indices and batches. The number of quads serves as a mark by which an entry is recognised
 * after sorting.
 */
using Redoubt.Engine;

namespace Redoubt.Engine.Tests;

public sealed class RenderQueueTests : EngineTest
{
    private readonly Material ground = new(Shader.Sprite) { RenderQueue = Material.GeometryQueue };
    private readonly Material body = new(Shader.Sprite);

    [Fact]
    public void layerThenOrderThenQueueThenDistanceDecide()
    {
        // The layers are named from back to front.
        SortingLayer.define("behind", "Default", "air");
        int behind = SortingLayer.idOf("behind"), air = SortingLayer.idOf("air");
        // Each neighbouring pair differs in what should decide: order 30000 can't lift an entry
        // out of a lower layer, and the ground comes before a body at 50 despite its distance of
        // 1. Farther things come first.
        DrawState[] backToFront =
        [
            new() { Material = body, SortingLayer = behind, SortingOrder = 30000 },
            new() { Material = body, SortingOrder = -5, Distance = 1 },
            new() { Material = ground, Distance = 1 },
            new() { Material = body, Distance = 50.01f },
            new() { Material = body, Distance = 50 },
            new() { Material = body, Distance = 0 },
            new() { Material = body, Distance = -3 },
            new() { Material = body, SortingOrder = 1, Distance = 90 },
            new() { Material = body, SortingLayer = air, SortingOrder = -30000 },
        ];
        var queue = new RenderQueue();
        // Added out of order, each with its place in the expected result as its number of quads.
        foreach (var i in (int[])[4, 8, 0, 6, 2, 7, 1, 5, 3]) queue.addQuads(backToFront[i], i + 1);
        queue.sort();
        Assert.Equal([1, 2, 3, 4, 5, 6, 7, 8, 9], queue.Order.ToArray().Select(entry => queue.Items[entry.Item].Quads));
    }

    [Fact]
    public void neighboursThatLookAlikeShareACall()
    {
        var queue = new RenderQueue();
        var writer = new IndexWriter();
        var copy = new Material(body);
        var texture = new Texture("Other", 1, 1);
        queue.addQuads(new() { Material = body }, 1);
        queue.addQuads(new() { Material = copy }, 2);
        queue.addTriangles(new() { Material = body }, 3, 3, out var indices);
        (indices[0], indices[1], indices[2]) = (2, 1, 0);
        queue.addQuads(new() { Material = body, Texture = texture }, 1);
        queue.sort();
        writer.write(queue);
        Assert.Equal(2, writer.BatchCount);
        // Three quads with 6 indices each and one triangle with 3 make 21. The equal copy of the
        // material doesn't break the batch, but the other texture does.
        Assert.Equal((0, 21), (writer.Batches[0].Start, writer.Batches[0].End));
        unsafe
        {
            // Index 12 starts the third quad at vertex 8. The triangle's own 2, 1, 0 are moved up
            // by the 12 vertices before it, and the next quad starts at 15.
            Assert.Equal([8u, 9, 10, 8, 10, 11, 14, 13, 12, 15], new ReadOnlySpan<uint>(writer.Indices + 12, 10).ToArray());
        }

        queue.clear();
        // One differing value is enough to part the two materials.
        copy.setInt("StencilMaskValue", 4);
        queue.addQuads(new() { Material = body }, 1);
        queue.addQuads(new() { Material = copy }, 1);
        queue.sort();
        writer.write(queue);
        // Writing again starts afresh, or the earlier batches would be counted too.
        Assert.Equal(2, writer.BatchCount);
    }

    [Fact]
    public void manyEntriesSortStably()
    {
        var random = new Random(3);
        var entries = new SortEntry[5000];
        // Few values and many shifts give equal keys as well as keys spread over many bits. The
        // index tells equal ones apart.
        for (var i = 0; i < entries.Length; i++) entries[i] = new((ulong)random.Next(300) << random.Next(40), i);
        // OrderBy keeps equal keys in their order, which makes it the measure here.
        var expected = entries.OrderBy(entry => entry.Key).ToArray();
        SortEntry[] scratch = [];
        // The scratch array starts empty and is passed by reference, so the sort can replace it.
        // Only the first 5000 entries of what it returns are compared.
        Assert.Equal(expected, SortEntry.sort(entries, ref scratch, entries.Length).Take(entries.Length));
    }
}
