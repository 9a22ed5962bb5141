using Redoubt.Engine;

namespace Redoubt;

/// <summary>
/// Calls the listeners of an event one by one: one that fails is logged, and the others and the caller go on.
/// </summary>
public static class ActionExtension
{
    public static void callEach(this Action? listeners)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
        {
            try
            {
                listener();
            }
            catch (Exception exception)
            {
                Log.exception(exception, listener.Target as Component);
            }
        }
    }

    public static void callEach<T>(this Action<T>? listeners, T value)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
        {
            try
            {
                listener(value);
            }
            catch (Exception exception)
            {
                Log.exception(exception, listener.Target as Component);
            }
        }
    }
}
