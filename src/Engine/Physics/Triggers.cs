namespace Redoubt.Engine;

/// <summary>
/// Tells components what enters and leaves triggers. Pairs that touch or are near it are remembered from step to step,
/// and only those of colliders that changed are looked at again.
/// </summary>
internal static class Triggers
{
    private const int Batch = 256;

    private static readonly List<ColliderEntry> pending = [];
    private static readonly List<Collider> candidates = [];
    private static readonly List<TriggerPair> begun = [];
    private static readonly List<Component> receivers = [];
    private static readonly Stack<TriggerPair> spare = new();
    private static List<TriggerPair> ended = [];
    private static List<TriggerPair> leaving = [];
    private static int lastSearch;

    /// <summary>The number of the next step, or of the present one.</summary>
    public static int Step { get; private set; } = 1;

    /// <summary>Has the collider's pairs looked at in the next step.</summary>
    public static void test(Collider collider)
    {
        if (collider.IsTestPending) return;
        collider.IsTestPending = true;
        pending.Add(new(collider));
    }

    /// <summary>The collider is gone. Its partners hear of it at the next step, it hears nothing more.</summary>
    public static void forget(Collider collider)
    {
        collider.Life++;
        for (var i = collider.Pairs.Count - 1; i >= 0; i--) end(collider.Pairs[i]);
    }

    public static void step()
    {
        ColliderIndex.update();
        for (var i = 0; i < pending.Count; i++)
        {
            var collider = pending[i].Collider;
            collider.IsTestPending = false;
            if (collider.Index < 0) continue;
            if (collider.IsNewlyPlaced) findPartners(collider);
            testPairs(collider);
        }

        foreach (var entry in pending) entry.Collider.IsNewlyPlaced = false;
        pending.Clear();
        Step++;
        announceExits();
        announceEntries();
    }

    public static void reset()
    {
        pending.Clear();
        begun.Clear();
        ended.Clear();
        leaving.Clear();
        spare.Clear();
    }

    private static bool mayMeet(Collider a, Collider b) =>
        (a.IsTrigger || b.IsTrigger) && Layers.doCollide(a.PlacedLayer, b.PlacedLayer);

    /// <summary>
    /// Pairs up with everything whose room meets the collider's own, so that there is no need to search at every step.
    /// </summary>
    private static void findPartners(Collider collider)
    {
        lastSearch++;
        foreach (var pair in collider.Pairs) pair.partnerOf(collider).LastSearch = lastSearch;
        ColliderIndex.find(collider.Proxy.Box, Layers.partnersOf(collider.PlacedLayer), collider.IsTrigger, true, candidates);
        foreach (var other in candidates)
            if (other.LastSearch != lastSearch && other.SceneObject != collider.SceneObject) join(collider, other);
        candidates.Clear();
    }

    private static void testPairs(Collider collider)
    {
        collider.beginTest();
        for (var i = collider.Pairs.Count - 1; i >= 0; i--)
        {
            var pair = collider.Pairs[i];
            if (pair.LastTest == Step)
            {
                collider.limitLeeway(pair.Gap / 2);
                continue;
            }

            pair.LastTest = Step;
            var partner = pair.partnerOf(collider);
            var isNear = !(collider.IsNewlyPlaced || partner.IsNewlyPlaced)
                || (mayMeet(collider, partner) && collider.Proxy.Box.intersects(partner.Proxy.Box));
            if (!isNear)
            {
                end(pair);
                continue;
            }

            // Two that move share the way. One that rests leaves it all to the other, and is tested when it moves.
            var gap = ConvexShape.gap(collider.PlacedShape, partner.PlacedShape);
            pair.Gap = MathF.Abs(gap);
            var partnersWay = partner.LastMove == Step ? pair.Gap / 2 : 0;
            collider.limitLeeway(pair.Gap - partnersWay);
            partner.limitLeeway(partnersWay);
            if (gap <= 0)
            {
                if (!pair.IsTold) begun.Add(pair);
            }
            else if (pair.IsTold)
            {
                end(pair);
                join(collider, partner);
            }
        }
    }

    private static void join(Collider a, Collider b)
    {
        // Made in batches, so that a crowd that is a little denser than ever before does not cost garbage in every frame.
        if (spare.Count == 0)
            for (var i = 0; i < Batch; i++) spare.Push(new TriggerPair());
        spare.Pop().join(a, b);
    }

    private static void end(TriggerPair pair)
    {
        pair.part();
        ended.Add(pair);
    }

    private static void announceExits()
    {
        // What ends in a handler is announced at the next step.
        (leaving, ended) = (ended, leaving);
        leaving.Sort(TriggerPair.compare);
        for (var i = 0; i < leaving.Count; i++)
        {
            var pair = leaving[i];
            if (pair.IsFirstTold && pair.IsFirstPresent) tell(pair.First, pair.Second, false);
            if (pair.IsSecondTold && pair.IsSecondPresent) tell(pair.Second, pair.First, false);
        }

        foreach (var pair in leaving)
        {
            pair.clear();
            spare.Push(pair);
        }

        leaving.Clear();
    }

    private static void announceEntries()
    {
        begun.Sort(TriggerPair.compare);
        for (var i = 0; i < begun.Count; i++)
        {
            // An earlier handler may have taken one of them away or to another layer.
            var pair = begun[i];
            if (!pair.IsFirstPresent || !pair.IsSecondPresent) continue;
            if (!Layers.doCollide(pair.First.SceneObject.Layer, pair.Second.SceneObject.Layer))
            {
                // It may be back on its layer by the next step, with the entry still to be told.
                pair.First.limitLeeway(0);
                pair.Second.limitLeeway(0);
                continue;
            }

            pair.IsFirstTold = true;
            tell(pair.First, pair.Second, true);
            if (!pair.IsFirstPresent || !pair.IsSecondPresent) continue;
            pair.IsSecondTold = true;
            tell(pair.Second, pair.First, true);
        }

        begun.Clear();
    }

    private static void tell(Collider collider, Collider other, bool isEntry)
    {
        var life = collider.Life;
        // Handlers may add and remove components.
        foreach (var component in collider.SceneObject.ComponentList)
            if (component.Hooks.Trigger) receivers.Add(component);
        for (var i = 0; i < receivers.Count && collider.Life == life; i++)
        {
            var receiver = receivers[i];
            if (receiver.IsDestroyed) continue;
            try
            {
                if (isEntry) receiver.onTriggerEnter(other);
                else receiver.onTriggerExit(other);
            }
            catch (Exception exception)
            {
                Log.exception(exception, receiver);
            }
        }

        receivers.Clear();
    }
}
