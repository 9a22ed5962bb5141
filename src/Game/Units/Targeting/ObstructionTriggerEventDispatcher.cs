using Redoubt.Engine;

namespace Redoubt;

/// <summary>Tells an attacker what stands in the way of its shots.</summary>
public sealed class ObstructionTriggerEventDispatcher : EnhancedBehaviour
{
    public Callback<Collider> OnTriggerEnterCallbacks { get; } = new();

    /// <summary>Also for those that have left the obstructions' layer, as a lowered wall does.</summary>
    public Callback<Collider> OnTriggerExitCallbacks { get; } = new();

    protected override void onTriggerEnter(Collider other)
    {
        if (Enabled && !IsInCacheOrIsBeingPreparedForCached && other.SceneObject.Layer == GlobalLayers.obstruction)
            OnTriggerEnterCallbacks.invoke(other);
    }

    protected override void onTriggerExit(Collider other)
    {
        if (Enabled) OnTriggerExitCallbacks.invoke(other);
    }
}
