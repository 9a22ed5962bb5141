using Redoubt.Engine;

namespace Redoubt;

/// <summary>A component looked up once.</summary>
public sealed class ComponentRef<T> : ObjectRef<T> where T : class
{
    /// <summary>On the component's own object, or else on the nearest ancestor when asked for.</summary>
    public ComponentRef(Component parent, bool findSelfOrFirstParent = false) =>
        Component = parent.getComponent<T>() ??
            (findSelfOrFirstParent ? parent.SceneObject.getComponentInParentsOnly<T>(mandatory: true) : null);

    /// <summary>On the object, or else on its first active descendant when asked for.</summary>
    public ComponentRef(SceneObject parent, bool findInSelfOrFirstChild = false) =>
        Component = parent.getComponent<T>() ??
            (findInSelfOrFirstChild ? parent.getComponentInChildren<T>(includeInactive: false) : null);
}
