/*
 * Runs the handlers kept by HandlerList with no, one or two arguments. Each call takes a snapshot,
 * walks it with a catch around every single handler, and gives it back at the end; beginDispatch
 * and endDispatch must stay paired, because they count the depth that picks the snapshot.
 */
namespace Redoubt;

public sealed class Callback : HandlerList<Action>
{
    public void invoke() => call(isLastTime: false);

    /// <summary>Calls the handlers and forgets them; those added meanwhile wait for the next call.</summary>
    public void invokeOnce() => call(isLastTime: true);

    private void call(bool isLastTime)
    {
        if (NumberOfRegisteredActions == 0) return;
        // For a last call the registered list is emptied here, before the first handler runs, so a
        // handler that invokes the same callback again doesn't set the others off twice.
        var handlers = beginDispatch(isLastTime);
        for (var i = 0; i < handlers.Count; i++)
        {
            try
            {
                handlers[i]();
            }
            catch (Exception exception)
            {
                logFault(exception, handlers[i]);
            }
        }

        // Empties the snapshot for reuse; left filled, the next dispatch would append to it and
        // call the old handlers again.
        endDispatch();
    }
}

public sealed class Callback<T> : HandlerList<Action<T>>
{
    public void invoke(T value) => call(value, isLastTime: false);

    /// <summary>Calls the handlers and forgets them; those added meanwhile wait for the next call.</summary>
    public void invokeOnce(T value) => call(value, isLastTime: true);

    private void call(T value, bool isLastTime)
    {
        if (NumberOfRegisteredActions == 0) return;
        // A handler that invokes this callback again gets the snapshot one level deeper, so the
        // list walked here stays as it is.
        var handlers = beginDispatch(isLastTime);
        for (var i = 0; i < handlers.Count; i++)
        {
            try
            {
                handlers[i](value);
            }
            catch (Exception exception)
            {
                logFault(exception, handlers[i]);
            }
        }

        endDispatch();
    }
}

public sealed class Callback<T, TSecond> : HandlerList<Action<T, TSecond>>
{
    public void invoke(T value, TSecond second)
    {
        if (NumberOfRegisteredActions == 0) return;
        var handlers = beginDispatch(isLastTime: false);
        for (var i = 0; i < handlers.Count; i++)
        {
            try
            {
                handlers[i](value, second);
            }
            catch (Exception exception)
            {
                logFault(exception, handlers[i]);
            }
        }

        endDispatch();
    }
}
