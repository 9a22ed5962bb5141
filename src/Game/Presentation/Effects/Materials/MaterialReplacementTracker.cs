using Redoubt.Engine;

namespace Redoubt;

/// <summary>The effects that show this object with other materials at the moment.</summary>
public sealed class MaterialReplacementTracker : EnhancedBehaviour
{
    private readonly List<MaterialReplacementEffect> itemsToTrack = [];
    private readonly List<Renderer> renderers = [];

    /// <summary>What the renderer looks like without any effect.</summary>
    public static Material? getOriginalMaterial(Renderer renderer)
    {
        if (renderer.getComponent<Unit>() is { InitialMaterial: { } initial }) return initial;
        for (var at = renderer.SceneObject; at is not null; at = at.Parent)
        {
            if (at.getComponent<MaterialReplacementTracker>() is not { } tracker) continue;
            foreach (var effect in tracker.itemsToTrack)
                if (effect.getOriginalMaterialOf(renderer) is { } original) return original;
        }

        var group = renderer.SceneObject.getComponentInParents<RendererGroupController>(includeSelf: true);
        return group?.getSharedMaterial(renderer) ?? renderer.SharedMaterial;
    }

    public void add(MaterialReplacementEffect effect) => itemsToTrack.Add(effect);

    public void remove(MaterialReplacementEffect effect) => itemsToTrack.Remove(effect);

    /// <summary>Their bundles hear that they are done.</summary>
    public void abortAllDissolveEffects()
    {
        for (var i = itemsToTrack.Count - 1; i >= 0; i = Math.Min(i, itemsToTrack.Count) - 1)
            if (itemsToTrack[i] is DissolveEffect dissolve) dissolve.abort();
    }

    /// <summary>An empty list for a moment's use.</summary>
    internal List<Renderer> takeRendererList()
    {
        renderers.Clear();
        return renderers;
    }
}
