/*
 * Uses reflection to count what is held at one moment, so that two counts can be compared for
 * growth. count reads the static fields of the types in three assemblies, then the instance fields
 * of the components in the scenes, and adds up lengths under the name of type and field.
 * findGrowth belongs on the later count and takes the earlier one.
 */
using System.Collections;
using System.Reflection;
using Redoubt.Engine;

namespace Redoubt.Benchmarks;

/// <summary>What the game holds at a moment: memory, objects, and the length of every list that outlives its scenes.</summary>
internal sealed record Leftovers(long ManagedMemory, long WholeMemory, int Objects, Dictionary<string, int> Lists)
{
    /// <summary>Spare things and what is under way differ a little each time.</summary>
    private const int Tolerance = 20;

    /// <summary>
    /// Inherited fields are left out because count climbs through the base types itself; otherwise
    /// they would be counted once more at each step.
    /// </summary>
    private const BindingFlags OwnFields =
        BindingFlags.DeclaredOnly | BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic;

    public static Leftovers count()
    {
        var lists = new Dictionary<string, int>();
        Assembly[] assemblies = [typeof(Scenes).Assembly, typeof(SceneManager).Assembly, typeof(Content.GameContent).Assembly];
        foreach (var type in assemblies.SelectMany(assembly => assembly.GetTypes()).Where(type => !type.ContainsGenericParameters))
            addFields(type, null);
        var components = new List<Component>();
        Scenes.findAll(components, includeInactive: true);
        foreach (var component in components)
            for (var type = component.GetType(); type != typeof(object); type = type.BaseType!)
                addFields(type, component);
        // Collects first, so that garbage isn't taken for memory still held.
        var managed = GC.GetTotalMemory(forceFullCollection: true);
        return new(managed, Environment.WorkingSet, components.Select(component => component.SceneObject).Distinct().Count(), lists);

        void addFields(Type type, Component? owner)
        {
            foreach (var field in type.GetFields(OwnFields))
            {
                // Static fields are read without an owner, instance fields only with one.
                // Constants hold no list.
                if (field.IsStatic != owner is null || field.IsLiteral) continue;
                var length = field.GetValue(owner) switch
                {
                    Delegate handlers => handlers.GetInvocationList().Length,
                    ICollection collection => collection.Count,
                    { } other when other.GetType().GetProperty(nameof(Callback.NumberOfRegisteredActions)) is { } number => (int)number.GetValue(other)!,
                    _ => 0,
                };
                if (length == 0) continue;
                var name = $"{type.Name}.{field.Name}";
                // Components of one type share a name: three with 10 entries each give 30.
                lists[name] = lists.GetValueOrDefault(name) + length;
            }
        }
    }

    /// <summary>
    /// A list of 100 is reported from 131 on, a new one from 21.
    /// </summary>
    public IEnumerable<string> findGrowth(Leftovers before) => Lists
        .Where(list => list.Value > before.Lists.GetValueOrDefault(list.Key) * 1.1f + Tolerance)
        .Select(list => $"{list.Key} has grown from {before.Lists.GetValueOrDefault(list.Key)} to {list.Value}");

    public override string ToString() =>
        $"{ManagedMemory >> 20} MiB managed, {WholeMemory >> 20} MiB in all, {Objects} objects, {Lists.Values.Sum()} things in lists";
}
