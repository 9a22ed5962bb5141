using Redoubt.Engine;

namespace Redoubt;

/// <summary>Lies behind something tall and tells units there that they are hidden, so that they show themselves through it.</summary>
public sealed class HighlightWhenOccludedTriggerVolume : EnhancedBehaviour
{
    /// <summary>One bit for each layer of units that are told.</summary>
    public int mask = -1;

    protected override void onTriggerEnter(Collider other)
    {
        if (!IsInCacheOrIsBeingPreparedForCached && Layers.contains(mask, other.SceneObject.Layer)) find(other, includeInactive: false)?.onEnterOcclusionVolume();
    }

    // Whoever has entered is told, whatever has become of him.
    protected override void onTriggerExit(Collider other) => find(other, includeInactive: true)?.onExitOcclusionVolume();

    private static IHighlightWhenOccluded? find(Collider collider, bool includeInactive) =>
        collider.SceneObject.getComponentInChildren<IHighlightWhenOccluded>(includeInactive);
}
