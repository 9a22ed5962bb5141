namespace Redoubt.Engine;

/// <summary>
/// Tells components what enters and leaves triggers. Touching pairs are remembered from step to step and only those of
/// colliders that changed are looked at again.
/// </summary>
internal static class Triggers
{
    private static readonly List<Collider> pending = [];
    private static readonly List<Collider> candidates = [];
    private static readonly List<TriggerPair> begun = [];
    private static readonly List<Component> receivers = [];
    private static readonly Stack<TriggerPair> spare = new();
    private static List<TriggerPair> ended = [];
    private static List<TriggerPair> leaving = [];
    private static int lastStep;
    private static int lastTest;

    /// <summary>Has the collider's pairs looked at in the next step.</summary>
    public static void test(Collider collider)
    {
        if (collider.IsTestPending) return;
        collider.IsTestPending = true;
        pending.Add(collider);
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
        lastStep++;
        for (var i = 0; i < pending.Count; i++)
        {
            var collider = pending[i];
            collider.IsTestPending = false;
            if (collider.Index < 0) continue;
            testPairs(collider);
            findPartners(collider);
        }

        pending.Clear();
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
        (a.IsTrigger || b.IsTrigger) && Layers.doCollide(a.SceneObject.Layer, b.SceneObject.Layer);

    private static void testPairs(Collider collider)
    {
        lastTest++;
        for (var i = collider.Pairs.Count - 1; i >= 0; i--)
        {
            var pair = collider.Pairs[i];
            var partner = pair.partnerOf(collider);
            partner.LastTest = lastTest;
            if (pair.LastTest == lastStep) continue;
            pair.LastTest = lastStep;
            if (!mayMeet(collider, partner) || !ConvexShape.overlap(collider.Shape, partner.Shape)) end(pair);
            // Its layer was changed just before the entry was announced, and has been changed back since.
            else if (!pair.IsFirstTold && !pair.IsSecondTold) begun.Add(pair);
        }
    }

    private static void findPartners(Collider collider)
    {
        ref readonly var shape = ref collider.Shape;
        candidates.Clear();
        ColliderIndex.find(shape.bounds(), Layers.partnersOf(collider.SceneObject.Layer), collider.IsTrigger, true, candidates);
        for (var i = 0; i < candidates.Count; i++)
        {
            var other = candidates[i];
            if (other.LastTest == lastTest || other.SceneObject == collider.SceneObject) continue;
            if (!ConvexShape.overlap(shape, other.Shape)) continue;
            var pair = spare.TryPop(out var used) ? used : new TriggerPair();
            pair.join(collider, other);
            pair.LastTest = lastStep;
            begun.Add(pair);
        }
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
            // An earlier handler may have taken one of them away or out of reach.
            var pair = begun[i];
            if (!pair.IsFirstPresent || !pair.IsSecondPresent || !mayMeet(pair.First, pair.Second)) continue;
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
        receivers.Clear();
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
    }
}
