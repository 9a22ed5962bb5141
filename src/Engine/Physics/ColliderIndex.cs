/*
 * Holds the registered colliders in one list and, by layer and trigger flag, in trees that are
 * created on first use. Adding or changing a collider only queues it; update works off the queue,
 * places each collider in its tree and passes it to Triggers where its pairs may have changed. A
 * collider's Index is its slot in the list and also tells whether it is registered. Searches see
 * what the last update placed.
 */
namespace Redoubt.Engine;

/// <summary>
/// Finds colliders by place. Each layer has a tree for its solid colliders and one for its triggers, so that a crowd
/// is never searched by those who do not care for it. Transforms report their moves; nothing is polled.
/// </summary>
internal static class ColliderIndex
{
    private static readonly ColliderTree?[] solidTrees = new ColliderTree?[Layers.Count];
    private static readonly ColliderTree?[] triggerTrees = new ColliderTree?[Layers.Count];
    private static readonly List<Collider> all = [];
    private static readonly List<ColliderEntry> moved = [];

    public static void add(Collider collider)
    {
        collider.Index = all.Count;
        all.Add(collider);
        collider.NextOnObject = collider.SceneObject.FirstCollider;
        collider.SceneObject.FirstCollider = collider;
        markMoved(collider);
    }

    public static void remove(Collider collider)
    {
        if (collider.Index < 0) return;
        // The last entry fills the gap and takes over its number: with five colliders, removing
        // slot 1 moves slot 4 there. Index becomes -1 only afterwards, because the removed
        // collider may itself be the last.
        all[collider.Index] = all[^1];
        all[collider.Index].Index = collider.Index;
        all.RemoveAt(all.Count - 1);
        collider.Index = -1;
        takeFromObject(collider);
        collider.Proxy.Tree?.remove(collider.Proxy);
        Triggers.forget(collider);
    }

    public static void markMoved(Collider collider)
    {
        // IsMoved stands for an entry in the queue, so a collider has one at most. Removal leaves
        // the entry behind; update skips it by its Index, or uses it if the collider has been
        // added again.
        if (collider.IsMoved || collider.Index < 0) return;
        collider.IsMoved = true;
        moved.Add(new(collider));
    }

    /// <summary>Has every collider look for partners again.</summary>
    public static void markAllPlaced()
    {
        foreach (var collider in all)
        {
            collider.IsNewlyPlaced = true;
            markMoved(collider);
        }
    }

    /// <summary>Brings the trees up to the current transforms, sizes and layers.</summary>
    public static void update()
    {
        for (var i = 0; i < moved.Count; i++)
        {
            var collider = moved[i].Collider;
            collider.IsMoved = false;
            collider.LastMove = Triggers.Step;
            if (collider.Index < 0) continue;
            // Has to come before the leeway check: even when it returns early it reads Shape,
            // which refreshes the cached shape that IsWithinLeeway compares.
            place(collider);
            if (collider.IsNewlyPlaced || !collider.IsWithinLeeway) Triggers.test(collider);
        }

        moved.Clear();
    }

    /// <summary>Collects what may touch the box. Call <see cref="update"/> first.</summary>
    public static void find(Bounds box, int layerMask, bool withSolids, bool withTriggers, List<Collider> into)
    {
        var bounds = new Jitter2.LinearMath.JBoundingBox(box.Min, box.Max);
        for (var layer = 0; layer < Layers.Count; layer++)
        {
            if (!Layers.contains(layerMask, layer)) continue;
            if (withSolids) solidTrees[layer]?.find(bounds, into);
            if (withTriggers) triggerTrees[layer]?.find(bounds, into);
        }
    }

    public static void reset()
    {
        Array.Clear(solidTrees);
        Array.Clear(triggerTrees);
        all.Clear();
        moved.Clear();
    }

    private static void takeFromObject(Collider collider)
    {
        var sceneObject = collider.SceneObject;
        if (sceneObject.FirstCollider == collider)
        {
            sceneObject.FirstCollider = collider.NextOnObject;
        }
        else
        {
            var previous = sceneObject.FirstCollider!;
            while (previous.NextOnObject != collider) previous = previous.NextOnObject!;
            previous.NextOnObject = collider.NextOnObject;
        }

        collider.NextOnObject = null;
    }

    private static void place(Collider collider)
    {
        if (collider.isWithinRoom()) return;
        var proxy = collider.Proxy;
        collider.PlacedLayer = collider.SceneObject.Layer;
        var trees = collider.IsTrigger ? triggerTrees : solidTrees;
        var tree = trees[collider.PlacedLayer] ??= new();
        var bounds = collider.WorldBounds;
        if (proxy.Tree == tree)
        {
            // Fresh room makes the box 0.6 longer than the bounds on each axis, and fits accepts
            // up to 1.2, so a collider may shrink by 0.6 before it is placed anew.
            if (proxy.fits(bounds)) return;
            proxy.surround(bounds);
            tree.noteMove(proxy);
        }
        else
        {
            proxy.Tree?.remove(proxy);
            proxy.surround(bounds);
            tree.add(proxy);
        }

        collider.noteRoom();
        collider.IsNewlyPlaced = true;
    }
}
