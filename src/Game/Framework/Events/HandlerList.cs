using Redoubt.Engine;

namespace Redoubt;

/// <summary>
/// An ordered list of handlers. A dispatch calls those that were registered when it began, so handlers may add and
/// remove handlers, themselves included, with effect from the next dispatch. One that fails is logged and keeps nobody else
/// from being called.
/// </summary>
public abstract class HandlerList<THandler> where THandler : Delegate
{
    private readonly List<THandler> registeredCallbacks = [];

    // One for each dispatch that runs inside another one of the same list.
    private readonly List<List<THandler>> snapshots = [];
    private int depth;

    public int NumberOfRegisteredActions => registeredCallbacks.Count;

    public void add(THandler handler) => registeredCallbacks.Add(handler);

    /// <summary>Removes the first equal handler.</summary>
    public void remove(THandler handler) => registeredCallbacks.Remove(handler);

    public void clear() => registeredCallbacks.Clear();

    private protected List<THandler> beginDispatch(bool isLastTime)
    {
        if (depth == snapshots.Count) snapshots.Add([]);
        var snapshot = snapshots[depth++];
        snapshot.AddRange(registeredCallbacks);
        if (isLastTime) clear();
        return snapshot;
    }

    private protected void endDispatch() => snapshots[--depth].Clear();

    private protected static void logFault(Exception exception, THandler handler) =>
        Log.exception(exception, handler.Target as Component);
}
