namespace Redoubt;

public sealed class Callback : HandlerList<Action>
{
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
