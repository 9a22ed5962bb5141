namespace Redoubt.Engine;

/// <summary>
/// The components that want one per-frame hook, by time of enabling.
/// Components may come and go while it is walked: who is removed is not called any more, who is added waits for the next walk.
/// </summary>
internal sealed class HookList(Action<Component> call, Func<Component, int> getIndex, Action<Component, int> setIndex)
{
    private readonly List<Component?> items = [];
    private int gaps;

    public void add(Component component)
    {
        setIndex(component, items.Count);
        items.Add(component);
    }

    public void remove(Component component)
    {
        var index = getIndex(component);
        if (index < 0) return;
        items[index] = null;
        gaps++;
        setIndex(component, -1);
    }

    public void run()
    {
        if (gaps * 8 > items.Count) close();
        var due = items.Count;
        for (var i = 0; i < due; i++)
        {
            if (items[i] is not { } component) continue;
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

    public void clear()
    {
        items.Clear();
        gaps = 0;
    }

    private void close()
    {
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
        gaps = 0;
    }
}
