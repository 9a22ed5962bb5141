using Redoubt.Engine;

namespace Redoubt;

/// <summary>Shows the hits of a weapon's particles: as the thing that is hit wants it, else as everything in the level shows them.</summary>
public sealed class ParticleCollisionEffectDispatcher : CompRefEnhancedBehaviour
{
    protected override void onCreated()
    {
        base.onCreated();
        getRequiredComponent<ParticleSystemCollisionDispatcher>()?.OnParticleCollidedCallback.add(onParticleHit);
    }

    private void onParticleHit(SceneObject hit, ParticleHit collision)
    {
        if (hit.getComponent<IParticleCollisionEffectSpawner>() is { } spawner)
        {
            spawner.spawnParticleImpactEffect(collision.Point, collision.Normal);
            return;
        }

        if (hit.Tag == GlobalTags.PARTICLE_ABSORBER) return;
        if (SceneManager.Instance.DefaultParticleImpactEffect is not { } template) return;
        if (ResourceManager.Instance.loadInstance(template, collision.Point) is not { } effect) return;
        effect.Rotation = Rotations.look(collision.Normal, SceneManager.Instance.BaseUpVector);
        effect.apply(null);
    }
}
