using Redoubt.Engine;

namespace Redoubt;

/// <summary>The managers by their exact class, never by a base class.</summary>
public static class GlobalManagerRegistry
{
    private static readonly Dictionary<Type, SingletonManager> managers = [];

    static GlobalManagerRegistry() => GameLoop.Resetting += reset;

    /// <summary>The registered manager, or none.</summary>
    public static T? getManager<T>() where T : SingletonManager => managers.GetValueOrDefault(typeof(T)) as T;

    public static bool isManagerRegistered<T>() where T : SingletonManager => managers.ContainsKey(typeof(T));

    internal static bool isManagerRegistered(Type type) => managers.ContainsKey(type);

    internal static bool isRegistered(SingletonManager manager) => managers.GetValueOrDefault(manager.GetType()) == manager;

    internal static void registerManager(SingletonManager manager) => managers.Add(manager.GetType(), manager);

    internal static void deregisterManager(SingletonManager manager)
    {
        if (isRegistered(manager)) managers.Remove(manager.GetType());
    }

    private static void reset() => managers.Clear();
}
