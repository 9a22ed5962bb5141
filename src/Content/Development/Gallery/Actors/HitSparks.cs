/*
 * Listens for particle collisions and emits five sparks at each hit point, from one spark system
 * created beside its object, which therefore needs a parent.
 */
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>Shows where the particles of its object hit something.</summary>
internal sealed class HitSparks : Component, IParticleCollisionListener
{
    private readonly List<ParticleHit> hits = [];
    private ParticleSystem sparks = null!;

    public void onParticleCollision(ParticleSystem system, SceneObject hit)
    {
        system.getHits(hits, hit);
        foreach (var one in hits)
        {
            // The system moves first, as the emission starts from where it stands.
            sparks.Transform.Position = one.Point;
            sparks.emit(5);
        }
    }

    protected override void onCreated()
    {
        sparks = SceneObject.Parent!.addSparks(0, 2.5f).getComponent<ParticleSystem>()!;
        // Keeps the sparks from colliding themselves.
        sparks.Collision.IsEnabled = false;
    }
}
