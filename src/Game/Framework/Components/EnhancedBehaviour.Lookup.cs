using Redoubt.Engine;

namespace Redoubt;

public abstract partial class EnhancedBehaviour
{
    /// <summary>The component on the own object; one that is missing is an authoring mistake and is logged.</summary>
    public T getRequiredComponent<T>() where T : class
    {
        var found = getComponent<T>();
        if (found is null) Log.error($"[{Name}] Component [{typeof(T).FullName}] could not be found on self");
        return found!;
    }

    public T? getComponentInSelfOrFirstParent<T>() where T : class => SceneObject.getComponentInParents<T>(includeSelf: true);

    /// <summary>The component of the nearest ancestor that has one.</summary>
    public T? getComponentInFirstParent<T>(bool noParentIsError = true) where T : class
    {
        if (SceneObject.Parent is null && noParentIsError) logError("No parents to search");
        return SceneObject.getComponentInParents<T>(includeSelf: false);
    }
}
