using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>
/// The pool. Whatever comes and goes during play is taken from here and released to here, so that objects are
/// created only when no released one of the template is left.
/// </summary>
public sealed partial class ResourceManager : SingletonManager
{
    private readonly Dictionary<Template, Stack<SceneObject>> cachedTemplateInstances = [];

    /// <summary>
    /// Released objects are put at its place, far from everything that could meet them, as they stay active there for a
    /// physics step. The objects directly below it at the start are instances made in advance.
    /// </summary>
    public Transform FreeResourceParentTransform { get; set; } = null!;

    /// <summary>
    /// An instance at a place in the world, with the template's own rotation unless one is given. Under a parent it
    /// keeps its size in the world unless a local scale is given.
    /// </summary>
    public SceneObject loadInstance(
        Template template, Vector3 position, Quaternion? rotation = null, Transform? parent = null, Vector3? scale = null)
    {
        var instance = takeParked(template);
        var isReused = instance is not null;
        instance ??= template.create();

        var transform = instance.Transform;
        if (parent is not null) instance.setParent(parent.SceneObject);
        if (scale is { } size) transform.LocalScale = size;
        transform.Rotation = rotation ?? template.Prototype.Transform.Rotation;
        transform.Position = position;

        if (!isReused)
        {
            instance.Active = true;
            return instance;
        }

        var identity = instance.getComponent<InstanceSerialisationIdentifier>()!;
        identity.leaveCache();
        instance.Active = true;
        identity.completeLoadFromCache();
        return instance;
    }

    public SceneObject loadInstance(Template template, Vector3 position, Transform? parent) =>
        loadInstance(template, position, null, parent);

    /// <summary>An instance below the parent and at its place.</summary>
    public SceneObject loadInstance(Template template, Transform parent) =>
        loadInstance(template, parent.Position, null, parent);

    /// <summary>The instance's component, or none when the reference names no template.</summary>
    public T? loadInstance<T>(TemplateDesc<T> template, Vector3 position, Quaternion? rotation = null) where T : class =>
        load(template, position, rotation, null);

    public T? loadInstance<T>(TemplateDesc<T> template, Transform parent) where T : class =>
        load(template, parent.Position, null, parent);

    /// <summary>Also kept in the reference. Here a given rotation turns the template's own one further.</summary>
    public T? loadInstance<T>(TemplateInstance<T> template, Vector3 position, Quaternion? rotation = null) where T : class
    {
        if (rotation is { } turn && template.Template is { } known) rotation = known.Prototype.Transform.Rotation * turn;
        return template.Instance = load(template, position, rotation, null);
    }

    public T? loadInstance<T>(TemplateInstance<T> template, Transform parent) where T : class =>
        template.Instance = load(template, parent.Position, null, parent);

    private T? load<T>(TemplateDesc<T> reference, Vector3 position, Quaternion? rotation, Transform? parent) where T : class
    {
        if (reference.Template is not { } template)
        {
            logError("The template to instantiate must be specified");
            return null;
        }

        var instance = loadInstance(template, position + reference.PositionOffset, rotation, parent, reference.Scale);
        if (instance.getComponent<T>() is { } found) return found;
        Log.error(formatLogMessage($"The template [{template}] has no [{typeof(T).Name}] on its root"));
        release(instance);
        return null;
    }

    private SceneObject? takeParked(Template template)
    {
        if (!cachedTemplateInstances.TryGetValue(template, out var parked)) return null;
        while (parked.TryPop(out var instance))
        {
            if (instance.exists()) return instance;
            logError($"An instance of [{template}] was destroyed in the pool");
        }

        return null;
    }
}
