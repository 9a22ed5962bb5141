/*
 * Keeps one Place for each manager class and changes only the manager in it. Generic lookups hold
 * their Place in a static field, while those by runtime type find the same Place through the
 * dictionary, so both see one state. SingletonManager registers itself at creation and leaves at
 * destruction.
 */
using Redoubt.Engine;

namespace Redoubt;

/// <summary>The managers by their exact class, never by a base class.</summary>
public static class GlobalManagerRegistry
{
    private static readonly Dictionary<Type, Place> places = [];

    static GlobalManagerRegistry() => GameLoop.Resetting += reset;

    public static T? getManager<T>() where T : SingletonManager => PlaceOf<T>.Place.Manager as T;

    public static bool isManagerRegistered<T>() where T : SingletonManager => PlaceOf<T>.Place.Manager is not null;

    internal static bool isManagerRegistered(Type type) => placeOf(type).Manager is not null;

    internal static bool isRegistered(SingletonManager manager) => placeOf(manager.GetType()).Manager == manager;

    internal static void registerManager(SingletonManager manager) => placeOf(manager.GetType()).Manager = manager;

    internal static void deregisterManager(SingletonManager manager)
    {
        // A surplus copy that is destroyed must not remove the instance that is registered.
        if (isRegistered(manager)) placeOf(manager.GetType()).Manager = null;
    }

    private static Place placeOf(Type type)
    {
        if (!places.TryGetValue(type, out var place)) places[type] = place = new Place();
        return place;
    }

    private static void reset()
    {
        // The places are emptied but stay in the dictionary: PlaceOf keeps its reference, and
        // would never see managers registered in a new Place.
        foreach (var place in places.Values) place.Manager = null;
    }

    private sealed class Place
    {
        public SingletonManager? Manager { get; set; }
    }

    /// <summary>Units ask in each frame, so nothing is looked up.</summary>
    private static class PlaceOf<T>
    {
        public static Place Place { get; } = placeOf(typeof(T));
    }
}
