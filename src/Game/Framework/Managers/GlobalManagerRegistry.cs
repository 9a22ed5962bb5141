using Redoubt.Engine;

namespace Redoubt;

/// <summary>The managers by their exact class, never by a base class.</summary>
public static class GlobalManagerRegistry
{
    private static readonly Dictionary<Type, SingletonManager> managers = [];
    private static readonly Dictionary<Type, Callback> onManagerTypeRegisteredCallbacks = [];

    static GlobalManagerRegistry() => GameLoop.Resetting += reset;

    /// <summary>The registered manager, or none.</summary>
    public static T? getManager<T>() where T : SingletonManager => managers.GetValueOrDefault(typeof(T)) as T;

    public static bool isManagerRegistered<T>() where T : SingletonManager => managers.ContainsKey(typeof(T));

    /// <summary>Calls the action once, when a manager of the class registers.</summary>
    public static void registerOnManagerRegisteredCallback<T>(Action action) where T : SingletonManager
    {
        if (!onManagerTypeRegisteredCallbacks.TryGetValue(typeof(T), out var actions))
            onManagerTypeRegisteredCallbacks[typeof(T)] = actions = new();
        actions.add(action);
    }

    public static void deregisterOnManagerRegisteredCallback<T>(Action action) where T : SingletonManager
    {
        if (onManagerTypeRegisteredCallbacks.TryGetValue(typeof(T), out var actions)) actions.remove(action);
    }

    internal static bool isManagerRegistered(Type type) => managers.ContainsKey(type);

    internal static bool isRegistered(SingletonManager manager) => managers.GetValueOrDefault(manager.GetType()) == manager;

    internal static void registerManager(SingletonManager manager)
    {
        var type = manager.GetType();
        managers.Add(type, manager);
        if (onManagerTypeRegisteredCallbacks.Remove(type, out var actions)) actions.invoke();
    }

    internal static void deregisterManager(SingletonManager manager)
    {
        if (isRegistered(manager)) managers.Remove(manager.GetType());
    }

    private static void reset()
    {
        managers.Clear();
        onManagerTypeRegisteredCallbacks.Clear();
    }
}
