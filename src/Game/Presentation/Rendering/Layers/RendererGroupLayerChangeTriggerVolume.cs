using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Moves what enters it to another place in the drawing order, until another volume or the pool puts it back.</summary>
public sealed class RendererGroupLayerChangeTriggerVolume : EnhancedBehaviour
{
    private Collider triggerCollider = null!;

    /// <summary>The layers of the objects that it acts on.</summary>
    public int mask = -1;

    /// <summary>Needs both of its parts.</summary>
    public RenderLayerDesc? RenderLayerDesc { get; set; }

    /// <summary>For things that fly along a plan instead of meeting volumes.</summary>
    public bool isPointInTriggerVolume(Vector3 point) =>
        triggerCollider is BoxCollider box ? box.isPointInOBB(point) : triggerCollider.WorldBounds.contains(point);

    protected override void onCreated()
    {
        base.onCreated();
        triggerCollider = getRequiredComponent<Collider>();
    }

    protected override void onTriggerEnter(Collider other)
    {
        if (IsInCacheOrIsBeingPreparedForCached) return;
        if (RenderLayerDesc is not { SortingLayerId: not null, SortingOrder: not null })
            logError("Values not initialised, not applying");
        else if (Layers.contains(mask, other.SceneObject.Layer))
            other.SceneObject.getOrCreateComponent<RendererGroupController>()
                .overrideRenderLayers(RenderLayerDesc, automaticallyRestoreLayersOnRelease: true);
    }
}
