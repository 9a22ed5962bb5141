namespace Redoubt;

/// <summary>Plays the particles of its object whenever it is taken from the pool, and returns it when they are over.</summary>
public sealed class ParticleSystemRecycler : CompRefEnhancedBehaviour
{
    public override void onLoadFromCacheComplete()
    {
        base.onLoadFromCacheComplete();
        play();
    }

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        play();
    }

    private void play()
    {
        var controller = getRequiredComponent<ParticleSystemController>();
        controller.play();
        ResourceManager.Instance.release(SceneObject, controller.Duration);
    }
}
