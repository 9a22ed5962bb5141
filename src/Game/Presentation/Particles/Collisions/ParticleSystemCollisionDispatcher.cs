using Redoubt.Engine;

namespace Redoubt;

/// <summary>Tells what the particles of its object's system hit.</summary>
public sealed class ParticleSystemCollisionDispatcher : CompRefEnhancedBehaviour, IParticleCollisionListener
{
    private readonly List<ParticleHit> collisionEvents = [];

    /// <summary>Called once for each particle that hits the object.</summary>
    public Callback<SceneObject, ParticleHit> OnParticleCollidedCallback { get; } = new();

    public void onParticleCollision(ParticleSystem system, SceneObject hit)
    {
        if (OnParticleCollidedCallback.NumberOfRegisteredActions == 0) return;
        system.getHits(collisionEvents, hit);
        foreach (var collision in collisionEvents) OnParticleCollidedCallback.invoke(hit, collision);
    }
}
