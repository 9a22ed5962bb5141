/*
 * Finds by reflection which hooks a component class overrides and caches the answer by type, so
 * the lookup is paid once for a class. Lifecycle reads these flags when it enables a component and
 * puts it only on the lists of hooks it overrides.
 */
using System.Reflection;

namespace Redoubt.Engine;

/// <summary>Which hooks a component class really overrides, found once a class.</summary>
internal sealed class HookTable
{
    private static readonly Dictionary<Type, HookTable> tables = [];

    private HookTable(Type type)
    {
        Frame = overrides(type, nameof(Component.onFrame));
        AfterFrame = overrides(type, nameof(Component.onAfterFrame));
        BeforeDrawing = overrides(type, nameof(Component.onBeforeDrawing));
        PhysicsStep = overrides(type, nameof(Component.onPhysicsStep));
        FirstActivated = overrides(type, nameof(Component.onFirstActivated));
        Trigger = overrides(type, nameof(Component.onTriggerEnter)) || overrides(type, nameof(Component.onTriggerExit));
        Visibility = overrides(type, nameof(Component.onBecameVisible)) || overrides(type, nameof(Component.onBecameInvisible));
    }

    public bool Frame { get; }

    public bool AfterFrame { get; }

    public bool BeforeDrawing { get; }

    public bool PhysicsStep { get; }

    public bool FirstActivated { get; }

    public bool Trigger { get; }

    public bool Visibility { get; }

    public static HookTable of(Type type)
    {
        if (!tables.TryGetValue(type, out var table)) tables[type] = table = new HookTable(type);
        return table;
    }

    private static bool overrides(Type type, string hook)
    {
        const BindingFlags anyInstance = BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.Public;
        // GetMethod yields the most derived version, so an override inherited from a class between
        // this one and Component counts too. Hooks need unique names: an overload with other
        // parameters makes GetMethod throw AmbiguousMatchException.
        return type.GetMethod(hook, anyInstance)!.DeclaringType != typeof(Component);
    }
}
