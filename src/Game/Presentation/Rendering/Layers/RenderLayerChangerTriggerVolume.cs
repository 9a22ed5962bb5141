using Redoubt.Engine;

namespace Redoubt;

/// <summary>Moves the renderers of one kind to another place in the drawing order, for as long as their object is inside.</summary>
public sealed class RenderLayerChangerTriggerVolume<T> : EnhancedBehaviour where T : Renderer
{
    private readonly List<T> renderers = [];

    /// <summary>The layers of the objects that it acts on.</summary>
    public int mask = -1;

    /// <summary>Needs both of its parts.</summary>
    public RenderLayerDesc renderLayerDesc = new();

    protected override void onTriggerEnter(Collider other)
    {
        if (IsInCacheOrIsBeingPreparedForCached) return;
        if (renderLayerDesc is not { SortingLayerId: { } layerId, SortingOrder: { } order })
        {
            logError("Values not initialised, not applying");
            return;
        }

        if (!Layers.contains(mask, other.SceneObject.Layer)) return;
        other.SceneObject.getComponentsInChildren(renderers, includeInactive: false);
        foreach (var renderer in renderers)
        {
            // Where two volumes overlap, the first one keeps what it changed: it alone knows the original place.
            var changer = renderer.SceneObject.getOrCreateComponent<RenderLayerChanger>();
            if (!changer.IsApplied) changer.apply(renderer, layerId, order);
        }

        renderers.Clear();
    }

    /// <summary>Whatever the object's layer is now: who goes out of play in here changes it.</summary>
    protected override void onTriggerExit(Collider other)
    {
        other.SceneObject.getComponentsInChildren(renderers, includeInactive: true);
        foreach (var renderer in renderers) renderer.getComponent<RenderLayerChanger>()?.restoreValues();
        renderers.Clear();
    }
}
