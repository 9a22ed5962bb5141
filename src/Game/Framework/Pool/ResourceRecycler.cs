using Redoubt.Engine;

namespace Redoubt;

/// <summary>Releases whatever leaves its trigger volume, as soon as it has been heard to the end.</summary>
public sealed class ResourceRecycler : CompRefEnhancedBehaviour
{
    protected override void onTriggerExit(Collider other)
    {
        var leaving = other.SceneObject;
        if (leaving.getComponent<EnhancedBehaviour>() is { IsInCacheOrIsBeingPreparedForCached: true }) return;
        var delay = leaving.getComponent<IRecyclingDelay>()?.DelayTimeForAudio ?? 0;
        if (delay > 0) ResourceManager.Instance.release(leaving, delay);
        else ResourceManager.Instance.release(leaving);
    }
}
