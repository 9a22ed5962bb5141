namespace Redoubt;

public sealed class Callback : HandlerList<Action>
{
    /// <summary>Calls the handlers and forgets them; those added meanwhile wait for the next call.</summary>
    public void invokeOnce()
    {
        if (NumberOfRegisteredActions == 0) return;
        var handlers = beginDispatch();
        clear();
        try
        {
            for (var i = 0; i < handlers.Count; i++) handlers[i]();
        }
        finally
        {
            endDispatch();
        }
    }

    public void invoke()
    {
        if (NumberOfRegisteredActions == 0) return;
        var handlers = beginDispatch();
        try
        {
            for (var i = 0; i < handlers.Count; i++) handlers[i]();
        }
        finally
        {
            endDispatch();
        }
    }
}

public sealed class Callback<T> : HandlerList<Action<T>>
{
    /// <summary>Calls the handlers and forgets them; those added meanwhile wait for the next call.</summary>
    public void invokeOnce(T value)
    {
        if (NumberOfRegisteredActions == 0) return;
        var handlers = beginDispatch();
        clear();
        try
        {
            for (var i = 0; i < handlers.Count; i++) handlers[i](value);
        }
        finally
        {
            endDispatch();
        }
    }

    public void invoke(T value)
    {
        if (NumberOfRegisteredActions == 0) return;
        var handlers = beginDispatch();
        try
        {
            for (var i = 0; i < handlers.Count; i++) handlers[i](value);
        }
        finally
        {
            endDispatch();
        }
    }
}

public sealed class Callback<T, TSecond> : HandlerList<Action<T, TSecond>>
{
    public void invoke(T value, TSecond second)
    {
        if (NumberOfRegisteredActions == 0) return;
        var handlers = beginDispatch();
        try
        {
            for (var i = 0; i < handlers.Count; i++) handlers[i](value, second);
        }
        finally
        {
            endDispatch();
        }
    }
}
