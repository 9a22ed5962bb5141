/*
 * Checks through reflection what content promises to the rules: that a referenced template has the
 * component its reference names, that levels have their teleport effects and scenes, and that
 * marked fields stand in classes which fill them. The largest test gathers components from
 * template prototypes and loaded levels, lets fieldsOf list their fields and referencesIn pick the
 * references out of the values. Faults are collected as text, so that one run names them all.
 */
using System.Collections;
using System.Reflection;
using Redoubt.Content;
using Redoubt.Engine;
using Redoubt.Engine.Tests;

namespace Redoubt.Tests;

/// <summary>What the compiler can't see in the references between content and rules.</summary>
public sealed class ReferenceTests : EngineTest
{
    /// <summary>
    /// Reflection doesn't return private fields of base classes, so fieldsOf asks each class in
    /// turn. DeclaredOnly keeps inherited fields from coming twice.
    /// </summary>
    private const BindingFlags OwnFields =
        BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    public ReferenceTests() => GameContent.define();

    [Fact]
    public void everyTemplateHasWhatItsUsersAskFor()
    {
        var components = new List<Component>();
        foreach (var template in Template.All) template.Prototype.getComponentsInChildren(components, includeInactive: true);
        foreach (var level in Levels.All)
        {
            Scenes.load(level.Name);
            runFrames();
            Scenes.findAll(components, includeInactive: true);
        }

        var wrong = new List<string>();
        var checkedReferences = 0;
        foreach (var component in components)
        {
            foreach (var reference in fieldsOf(component.GetType()).SelectMany(field => referencesIn(field.GetValue(component))))
            {
                // A reference may be of a class derived from TemplateDesc, so its base types are
                // climbed until the generic class itself is reached. The climb always ends there,
                // as isReference let only such types through.
                var kind = reference.GetType();
                while (kind.GetGenericArguments().Length == 0 || kind.GetGenericTypeDefinition() != typeof(TemplateDesc<>)) kind = kind.BaseType!;
                // A reference without a template is left out, neither wrong nor counted.
                if (kind.GetProperty("Template")!.GetValue(reference) is not Template template) continue;
                checkedReferences++;
                var wanted = kind.GetGenericArguments()[0];
                var parts = new List<object>();
                template.Prototype.getComponents(parts);
                // The type argument may be a base class or an interface; any component that can be
                // assigned to it will do.
                if (!parts.Exists(wanted.IsInstanceOfType)) wrong.Add($"{component}: [{template}] has no [{wanted.Name}]");
            }
        }

        Assert.Empty(wrong);
        // Had the search found no references at all, the empty list of faults would prove nothing.
        Assert.NotEqual(0, checkedReferences);
    }

    [Fact]
    public void everyLevelShowsTeleports()
    {
        foreach (var level in Levels.All)
        {
            Scenes.load(level.Name);
            runFrames();
            // Taken anew after each load, since the effects belong to the scene.
            var effects = SceneVfxManager.Instance;
            Template?[] templates = [effects.TeleportArriveEffectBundle.Template, effects.TeleportArriveFastEffectBundle.Template,
                effects.TeleportDepartEffectBundle.Template, effects.TeleportDepartFastEffectBundle.Template];
            Assert.All(templates, Assert.NotNull);
        }
    }

    /// <summary>Only these classes fill their marked fields.</summary>
    [Fact]
    public void markedFieldsStandInClassesThatFillThem() =>
        Assert.Empty(
            from assembly in (Assembly[])[typeof(Template).Assembly, typeof(GameContent).Assembly]
            from type in assembly.GetTypes()
            where !type.IsAssignableTo(typeof(InjectableEnhancedBehaviour))
            from field in type.GetFields(OwnFields)
            where field.IsDefined(typeof(InjectComponentAttribute))
            select $"{type.Name}.{field.Name}");

    [Fact]
    public void everyMissionHasItsScene() =>
        Assert.All(Levels.All, level => Assert.True(Scenes.isDefined(level.Name), level.Name));

    /// <summary>
    /// Goes from the class up to Component, whose own fields are left out. The check for null ends
    /// the climb for a type that doesn't derive from it.
    /// </summary>
    private static IEnumerable<FieldInfo> fieldsOf(Type type)
    {
        for (var at = type; at != typeof(Component) && at is not null; at = at.BaseType)
            foreach (var field in at.GetFields(OwnFields)) yield return field;
    }

    /// <summary>
    /// Opens arrays and lists, also nested ones, and returns the references in them; an array with
    /// two references and a null gives two.
    /// </summary>
    private static IEnumerable<object> referencesIn(object? value) => value switch
    {
        null or string => [],
        IList list => list.Cast<object?>().SelectMany(referencesIn),
        _ => isReference(value.GetType()) ? [value] : [],
    };

    /// <summary>
    /// Climbs the base types until it meets TemplateDesc or runs out at null.
    /// </summary>
    private static bool isReference(Type? type) =>
        type is not null && (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(TemplateDesc<>) || isReference(type.BaseType));
}
