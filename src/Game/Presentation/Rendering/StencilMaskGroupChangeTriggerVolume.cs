using Redoubt.Engine;

namespace Redoubt;

/// <summary>What enters it is hidden where the stencil id has been left, such as behind a rock.</summary>
public sealed class StencilMaskGroupChangeTriggerVolume : EnhancedBehaviour
{
    /// <summary>The layers of the objects that it acts on.</summary>
    public int mask = -1;

    public int? stencilValue;

    protected override void onTriggerEnter(Collider other)
    {
        if (IsInCacheOrIsBeingPreparedForCached) return;
        if (stencilValue is not { } value) logError("Stencil value not set, not applying");
        else if (Layers.contains(mask, other.SceneObject.Layer))
            other.SceneObject.getOrCreateComponent<MaterialGroupStencilValueController>().overrideStencilValue(value);
    }
}
