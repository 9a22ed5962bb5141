namespace Redoubt.Engine;

/// <summary>
/// The components that want one per-frame hook, by execution order, then by time of enabling.
/// Components may come and go while it is walked: who is removed is not called any more, who is added waits for the next walk.
/// </summary>
internal sealed class HookList(Action<Component> call, Func<Component, int> getIndex, Action<Component, int> setIndex)
{
    private readonly List<Group> groups = [];

    private sealed class Group(int order)
    {
        public readonly int Order = order;
        public readonly List<Component?> Items = [];
        public int Gaps;

        /// <summary>How many were there when the present walk began.</summary>
        public int Due;
    }

    public void add(Component component)
    {
        var items = groupOf(component.Hooks.Order).Items;
        setIndex(component, items.Count);
        items.Add(component);
    }

    public void remove(Component component)
    {
        var index = getIndex(component);
        if (index < 0) return;
        var group = groupOf(component.Hooks.Order);
        group.Items[index] = null;
        group.Gaps++;
        setIndex(component, -1);
    }

    public void run()
    {
        foreach (var group in groups)
        {
            if (group.Gaps * 8 > group.Items.Count) close(group);
            group.Due = group.Items.Count;
        }

        for (var g = 0; g < groups.Count; g++)
        {
            // A group that a hook inserts before this one brings it up again, with nobody due any more.
            var group = groups[g];
            var due = group.Due;
            group.Due = 0;
            for (var i = 0; i < due; i++)
            {
                var component = group.Items[i];
                if (component is null) continue;
                try
                {
                    call(component);
                }
                catch (Exception exception)
                {
                    Log.exception(exception, component);
                }
            }
        }
    }

    public void clear() => groups.Clear();

    private Group groupOf(int order)
    {
        var place = 0;
        for (; place < groups.Count; place++)
        {
            if (groups[place].Order == order) return groups[place];
            if (groups[place].Order > order) break;
        }

        var group = new Group(order);
        groups.Insert(place, group);
        return group;
    }

    private void close(Group group)
    {
        var items = group.Items;
        var kept = 0;
        for (var i = 0; i < items.Count; i++)
        {
            if (items[i] is not { } component) continue;
            if (kept != i)
            {
                items[kept] = component;
                setIndex(component, kept);
            }

            kept++;
        }

        items.RemoveRange(kept, items.Count - kept);
        group.Gaps = 0;
    }
}
