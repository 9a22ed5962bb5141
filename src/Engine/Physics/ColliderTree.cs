/*
 * Answers box searches from a tree whose moved proxies wait in a queue until the next search.
 * Adding and removing reach the tree at once, while noteMove only queues; find first inserts the
 * queued proxies again at their current boxes, then queries. A proxy's MovedIndex is its slot in
 * that queue.
 */
using Jitter2.Collision;
using Jitter2.DataStructures;
using Jitter2.LinearMath;

namespace Redoubt.Engine;

/// <summary>
/// Finds colliders by place. Moves are noted, and carried out with the next search: nobody looks for most of a crowd
/// in most frames.
/// </summary>
internal sealed class ColliderTree
{
    private readonly DynamicTree tree = new(static (_, _) => false);
    private readonly List<ColliderProxy> moved = [];

    private readonly struct Collector(List<Collider> into) : ISink<IDynamicTreeProxy>
    {
        public void Add(in IDynamicTreeProxy item) => into.Add(((ColliderProxy)item).Collider);
    }

    public void add(ColliderProxy proxy)
    {
        proxy.Tree = this;
        proxy.takePlace();
        tree.AddProxy(proxy);
    }

    public void remove(ColliderProxy proxy)
    {
        proxy.Tree = null;
        tree.RemoveProxy(proxy);
        if (proxy.MovedIndex < 0) return;
        moved[proxy.MovedIndex] = moved[^1];
        moved[proxy.MovedIndex].MovedIndex = proxy.MovedIndex;
        moved.RemoveAt(moved.Count - 1);
        proxy.MovedIndex = -1;
    }

    public void noteMove(ColliderProxy proxy)
    {
        if (proxy.MovedIndex >= 0) return;
        proxy.MovedIndex = moved.Count;
        moved.Add(proxy);
    }

    public void find(in JBoundingBox box, List<Collider> into)
    {
        for (var i = 0; i < moved.Count; i++)
        {
            var proxy = moved[i];
            proxy.MovedIndex = -1;
            tree.RemoveProxy(proxy);
            // Changed only while the proxy is out of the tree, so the box that the tree reads from
            // it stays the one it was inserted with.
            proxy.takePlace();
            tree.AddProxy(proxy);
        }

        moved.Clear();
        var collector = new Collector(into);
        tree.Query(ref collector, box);
    }
}
