using System.Numerics;
using System.Reflection;
using System.Runtime.CompilerServices;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>
/// How to make one kind of object. An instance is made by running the builder again; take instances from
/// <see cref="ResourceManager"/>, which reuses released ones.
/// </summary>
public sealed class Template
{
    private static readonly Dictionary<string, Template> templates = [];

    private readonly Action<SceneObject> build;
    private SceneObject? prototype;

    static Template() => GameLoop.Resetting += forgetPrototypes;

    private Template(string path, Action<SceneObject> build) => (Path, this.build) = (path, build);

    public static IReadOnlyCollection<Template> All => templates.Values;

    /// <summary>The identity: unique, and the same in every run.</summary>
    public string Path { get; }

    /// <summary>The last part of the path; instances carry it.</summary>
    public string Name => Path[(Path.LastIndexOf('/') + 1)..];

    /// <summary>
    /// A sleeping instance for reading authored values, such as a range or a price. It is not in any scene and none of
    /// its hooks ever run.
    /// </summary>
    public SceneObject Prototype => prototype ??= Scenes.createAsleep(Name, build);

    /// <summary>Keep the result in a static readonly field. Two templates can't share a path.</summary>
    public static Template define(string path, Action<SceneObject> build)
    {
        var template = new Template(path, build);
        if (!templates.TryAdd(path, template)) throw new ArgumentException($"Two templates are named [{path}].");
        return template;
    }

    /// <summary>
    /// Runs the definitions of all templates that stand in static fields of the assembly, so that they can be found by
    /// path, and a path used twice shows at start-up.
    /// </summary>
    public static void defineAll(Assembly assembly)
    {
        const BindingFlags statics = BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        foreach (var type in assembly.GetTypes())
            if (!type.ContainsGenericParameters && type.GetFields(statics).Any(field => field.FieldType == typeof(Template)))
                RuntimeHelpers.RunClassConstructor(type.TypeHandle);
    }

    /// <summary>For a level that will show the template later: its pictures are read while the level loads.</summary>
    public void preparePictures() => Graphics.preparePictures(Prototype);

    /// <summary>The first component of the type on the prototype's root, for reading its values.</summary>
    public T? read<T>() where T : class => Prototype.getComponent<T>();

    /// <summary>
    /// Places an instance that belongs to a scene from its start. It can be released to the pool like any other. Not for
    /// the parts of another template: an instance hears nothing of its holder's releases, a part made by addChild does.
    /// </summary>
    public SceneObject place(SceneObject? parent = null, Vector3 localPosition = default)
    {
        var instance = create();
        instance.setParent(parent, keepWorldPlace: false);
        instance.Transform.LocalPosition = localPosition;
        instance.Active = true;
        return instance;
    }

    public override string ToString() => Path;

    /// <summary>A new instance, still inactive, so that it can be put in its place before any hook runs.</summary>
    internal SceneObject create()
    {
        var instance = new SceneObject(Name, active: false);
        instance.add<InstanceSerialisationIdentifier>(identity => identity.Template = this);
        build(instance);
        return instance;
    }

    private static void forgetPrototypes()
    {
        foreach (var template in templates.Values) template.prototype = null;
    }
}
