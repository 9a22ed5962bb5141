using Redoubt.Engine;

namespace Redoubt;

/// <summary>Ends the particles of its object when something comes into their volume or leaves it: a foot treads a fire out.</summary>
public sealed class ParticleSystemTriggerSuppression : EnhancedBehaviour
{
    private ParticleSystemController particleSystemController = null!;

    /// <summary>The layers of the objects that it heeds.</summary>
    public int layerMask = -1;

    protected override void onCreated()
    {
        base.onCreated();
        particleSystemController = getRequiredComponent<ParticleSystemController>();
    }

    protected override void onTriggerEnter(Collider other)
    {
        if (!IsInCacheOrIsBeingPreparedForCached) suppress(other);
    }

    protected override void onTriggerExit(Collider other) => suppress(other);

    private void suppress(Collider other)
    {
        if (Layers.contains(layerMask, other.SceneObject.Layer)) particleSystemController.stop();
    }
}
