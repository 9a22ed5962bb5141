using System.Reflection;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Finds classes by what they derive from and implement.</summary>
public static class GlobalUtils
{
    private static readonly Dictionary<(Type, Type, Type), Type[]> served = [];

    /// <summary>
    /// The class directly below <paramref name="ancestor"/> in the line from it to <paramref name="derivedType"/>.
    /// </summary>
    public static Type? getFirstDerivedClassOf(Type ancestor, Type derivedType)
    {
        for (var at = derivedType; at is not null; at = at.BaseType)
            if (at.BaseType == ancestor) return at;
        Log.error($"Could not find base class of [{derivedType}] that derives from [{ancestor}]");
        return null;
    }

    /// <summary>
    /// The concrete classes derived from <paramref name="baseType"/> that are marked for a kind of user, in their order.
    /// A class is marked where it declares the kind's interface, or one that the kind extends other than
    /// <paramref name="common"/>; classes that only inherit the mark don't count.
    /// </summary>
    public static IReadOnlyList<Type> findAllDerivedTypesThatImplementInterface(Type baseType, Type kind, Type common)
    {
        if (served.TryGetValue((baseType, kind, common), out var known)) return known;
        var marks = kind.GetInterfaces().Append(kind).Where(mark => mark != common).ToHashSet();
        var found = baseType.Assembly.GetTypes()
            .Where(type => type.IsSubclassOf(baseType) && !type.IsAbstract && declaresAny(type, marks))
            .OrderBy(orderOf).ThenBy(type => type.FullName, StringComparer.Ordinal)
            .ToArray();
        if (found.Length > 1 && orderOf(found[0]) == orderOf(found[1]))
            Log.error($"Both [{found[0]}] and [{found[1]}] serve as [{baseType}] for [{kind}]: one needs a class order");
        return served[(baseType, kind, common)] = found;
    }

    private static bool declaresAny(Type type, HashSet<Type> marks) =>
        type.GetInterfaces().Except(type.BaseType!.GetInterfaces()).Any(marks.Contains);

    private static int orderOf(Type type) => type.GetCustomAttribute<ClassOrderAttribute>()?.Order ?? 0;
}
