using Redoubt.Engine;

namespace Redoubt;

/// <summary>
/// Sits beside a trigger volume and tells which <typeparamref name="T"/> enter and leave it. It notices nothing until
/// its layer mask is set.
/// </summary>
public class TriggerEventRedirector<T> : EnhancedBehaviour where T : class, ISecondaryLayer
{
    /// <summary>The physics layers of those whose entry counts. Every exit counts.</summary>
    public int primaryLayerMask;

    /// <summary>The kinds whose entry counts.</summary>
    public SecondaryLayer secondaryLayerMask = SecondaryLayer.All;

    public Callback<T> OnTriggerEnterCallbacks { get; } = new();

    public Callback<T> OnTriggerExitCallbacks { get; } = new();

    protected override void onTriggerEnter(Collider other)
    {
        if (IsInCacheOrIsBeingPreparedForCached || !IsActiveAndEnabled || OnTriggerEnterCallbacks.NumberOfRegisteredActions == 0)
            return;
        if (!Layers.contains(primaryLayerMask, other.SceneObject.Layer)) return;
        if (other.getComponent<T>() is { } entering && (entering.SecondaryLayerAsInt & (int)secondaryLayerMask) != 0)
            OnTriggerEnterCallbacks.invoke(entering);
    }

    protected override void onTriggerExit(Collider other)
    {
        if (!Enabled || OnTriggerExitCallbacks.NumberOfRegisteredActions == 0) return;
        if (other.SceneObject.getComponentInChildren<T>(includeInactive: true) is { } leaving) OnTriggerExitCallbacks.invoke(leaving);
    }
}
