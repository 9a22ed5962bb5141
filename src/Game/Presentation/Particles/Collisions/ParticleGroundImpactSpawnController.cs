/*
 * Takes the hits that the particle system reports and loads one instance of the template for each.
 * Every instance is turned along the particle's flight, then takes over mask and sorting from the
 * controller found at first activation.
 */
using Redoubt.Engine;

namespace Redoubt;

/// <summary>
/// Leaves something wherever a particle of its object's system lands. It faces the way that the particle flew, and is hidden
/// and sorted as the particle was.
/// </summary>
public sealed class ParticleGroundImpactSpawnController : CompRefEnhancedBehaviour, IParticleCollisionListener
{
    public Template? templateToSpawnAtCollision;

    private readonly List<ParticleHit> collisionEvents = [];
    private ParticleSystemController? particleSystemController;

    public void onParticleCollision(ParticleSystem system, SceneObject hit)
    {
        if (IsInCacheOrIsBeingPreparedForCached) return;
        if (templateToSpawnAtCollision is null)
        {
            logError("No template to spawn is set");
            return;
        }

        // One call can stand for several hits, so the list is read out and each gets its own
        // instance.
        system.getHits(collisionEvents, hit);
        foreach (var collision in collisionEvents) spawn(templateToSpawnAtCollision, collision);
    }

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        // May be on a parent, or missing; without it, instances keep their own mask and sorting.
        particleSystemController = getComponentInSelfOrFirstParent<ParticleSystemController>();
    }

    private void spawn(Template template, ParticleHit collision)
    {
        // Only the part of the velocity along the ground counts, so a steep fall doesn't tilt the
        // instance.
        var direction = SceneManager.Instance.getProjectionOnToGroundPlane(collision.Velocity);
        var instance = ResourceManager.Instance.loadInstance(template, collision.Point, Rotations.look(direction, SceneManager.Instance.BaseUpVector));
        // Without an override, the instance's stencil value isn't touched.
        if (particleSystemController?.getCurrentStencilOverride() is { } stencilValue)
            instance.getComponent<IStencilMaskable>()?.setStencilValue(stencilValue);
        if (particleSystemController is null || instance.getComponent<ParticleSystemController>() is not { } particles) return;
        (particles.RenderLayerId, particles.RenderOrderInLayer) =
            (particleSystemController.RenderLayerId, particleSystemController.RenderOrderInLayer);
    }
}
