/*
 * Reflects over a component class once and sorts its marked fields into two lists, those marked
 * for a component and the rest. A lookup goes to the shared table first and runs the constructor
 * only for a class not met before.
 */
using System.Reflection;

namespace Redoubt;

/// <summary>The marked fields of a component class, found once: those of the class itself first, then those of its bases.</summary>
internal sealed class InjectedFields
{
    private static readonly Dictionary<Type, InjectedFields> tables = [];

    private InjectedFields(Type type)
    {
        // GetFields on a derived class leaves out the private fields of its bases, so each level
        // is asked for its own fields only, which also keeps inherited ones from being listed
        // twice.
        const BindingFlags ownFields =
            BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        var components = new List<InjectedField>();
        var managers = new List<InjectedField>();
        // The class must derive from InjectableEnhancedBehaviour: for another one the climb would
        // pass object and fail on null.
        for (var at = type; at != typeof(InjectableEnhancedBehaviour); at = at.BaseType!)
        {
            // Reflection promises no order, so the tokens fix one.
            foreach (var field in at.GetFields(ownFields).OrderBy(field => field.MetadataToken))
            {
                if (field.GetCustomAttribute<InjectAttribute>() is not { } mark) continue;
                if (mark is InjectComponentAttribute) components.Add(create(typeof(InjectedComponent<>), field, mark));
                else managers.Add(create(typeof(InjectedManager<>), field, mark));
            }
        }

        (Components, Managers) = ([.. components], [.. managers]);
    }

    public InjectedField[] Components { get; }

    public InjectedField[] Managers { get; }

    public static InjectedFields of(Type type)
    {
        if (!tables.TryGetValue(type, out var table)) tables[type] = table = new InjectedFields(type);
        return table;
    }

    private static InjectedField create(Type kind, FieldInfo field, InjectAttribute mark) =>
        (InjectedField)Activator.CreateInstance(kind.MakeGenericType(field.FieldType), field, mark)!;
}
