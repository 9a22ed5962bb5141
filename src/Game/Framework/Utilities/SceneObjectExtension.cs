/*
 * Wraps the engine's component look-ups so that a miss can be logged with the wanted type and the
 * object's name. A miss never throws here; the caller gets null and has to deal with it. The
 * search by layer runs through a private recursive walk, while getOrCreateComponent adds what is
 * missing instead of reporting it.
 */
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Look-ups that say in the log when something authored is missing.</summary>
public static class SceneObjectExtension
{
    public static T getRequiredComponent<T>(this SceneObject sceneObject) where T : class
    {
        var found = sceneObject.getComponent<T>();
        if (found is null)
            Log.error($"Expected to find component of type [{typeof(T).FullName}] on [{sceneObject.Name}] but found none");
        // Null passes through despite the return type, so after the logged error a caller fails
        // only where it first uses the result.
        return found!;
    }

    /// <summary>The first one, in self and descendants, whose object is on the layer.</summary>
    public static T? getComponentInChildrenOrSelf<T>(
        this SceneObject sceneObject, int layer, bool includeInactive, bool warnWhenNotFound = false) where T : Component
    {
        var found = findOnLayer<T>(sceneObject, layer, includeInactive);
        if (found is null && warnWhenNotFound && Log.IsDevelopment)
            Log.warning($"Could not find any instances of [{typeof(T).FullName}] in layer [{layer}] on children of [{sceneObject.Name}]");
        return found;
    }

    /// <summary>On the nearest ancestor that has one.</summary>
    public static T? getComponentInParentsOnly<T>(this SceneObject sceneObject, bool mandatory) where T : class
    {
        var found = sceneObject.getComponentInParents<T>(includeSelf: false);
        if (found is null && mandatory)
            Log.error($"Component of type [{typeof(T).FullName}] could not be found on any parent of [{sceneObject.Name}]");
        return found;
    }

    /// <summary>One that is there already is switched on.</summary>
    public static T getOrCreateComponent<T>(this SceneObject sceneObject) where T : Component, new()
    {
        if (sceneObject.getComponent<T>() is not { } found) return sceneObject.add<T>();
        found.Enabled = true;
        return found;
    }

    private static T? findOnLayer<T>(SceneObject sceneObject, int layer, bool includeInactive) where T : Component
    {
        // Ends the whole branch, since nothing below an inactive object is active in the
        // hierarchy.
        if (!includeInactive && !sceneObject.ActiveInHierarchy) return null;
        // An object on another layer is passed over, but its children are still searched. Depth
        // comes first: a match deep below the first child beats the second child itself.
        var found = sceneObject.Layer == layer ? sceneObject.getComponent<T>() : null;
        for (var i = 0; found is null && i < sceneObject.Children.Count; i++)
            found = findOnLayer<T>(sceneObject.Children[i], layer, includeInactive);
        return found;
    }
}
