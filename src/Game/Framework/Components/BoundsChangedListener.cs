/*
 * Subscribes at its first activation to the bounds broadcaster on another object, which then calls
 * the subclass's onBoundsChanged.
 */
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Follows the size of something on another object.</summary>
public abstract class BoundsChangedListener : EnhancedBehaviour
{
    public SceneObject? broadcaster;

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        // Without an object, or without a broadcaster on it, an error is logged and nothing is
        // followed.
        if (!broadcaster.exists())
            logError("Broad caster must be specified");
        else if (broadcaster.getComponent<IBoundsChangedBroadcaster>() is { } found)
            found.OnBoundsChangedCallback.add(onBoundsChanged);
        else
            logError($"Cannot find an IBoundsChangedBroadcaster on [{broadcaster.Name}]");
    }

    protected abstract void onBoundsChanged(Bounds bounds);
}
