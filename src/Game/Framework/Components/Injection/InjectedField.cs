using System.Reflection;

namespace Redoubt;

/// <summary>Finds the value of one marked field and stores it, also when it is none.</summary>
internal abstract class InjectedField
{
    private static readonly Dictionary<Type, InjectedField[]> tables = [];

    /// <summary>The marked fields of a component class, found once: those of the class itself first, then those of its bases.</summary>
    public static InjectedField[] of(Type type)
    {
        if (!tables.TryGetValue(type, out var table)) tables[type] = table = [.. find(type)];
        return table;
    }

    public abstract void fill(InjectableEnhancedBehaviour owner);

    private static IEnumerable<InjectedField> find(Type type)
    {
        const BindingFlags ownFields =
            BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        for (var at = type; at != typeof(InjectableEnhancedBehaviour); at = at.BaseType!)
            foreach (var field in at.GetFields(ownFields).OrderBy(field => field.MetadataToken))
                if (field.GetCustomAttribute<InjectComponentAttribute>() is { } mark)
                    yield return (InjectedField)Activator.CreateInstance(typeof(InjectedField<>).MakeGenericType(field.FieldType), field, mark)!;
    }
}

internal sealed class InjectedField<T>(FieldInfo field, InjectComponentAttribute mark) : InjectedField where T : class
{
    public override void fill(InjectableEnhancedBehaviour owner)
    {
        var start = mark.SearchDownFromFirstParent && owner.SceneObject.Parent is { } parent ? parent : owner.SceneObject;
        var value = start.getComponent<T>() ?? start.getComponentInChildren<T>(includeInactive: false);
        field.SetValue(owner, value);
        if (value is null && mark.Required)
            owner.logError($"{owner.GetType().FullName}: Component [{typeof(T).Name}] not found on [{owner.Name}]", true);
    }
}
