using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

internal static class TrialEffects
{
    /// <summary>For the last particles to fade.</summary>
    private const float LongestLife = 1.6f;

    /// <summary>For particles that don't return to the pool by themselves.</summary>
    public static void playOnce(ResourceManager pool, Template particles, Vector3 position)
    {
        var controller = pool.loadInstance(particles, position).getComponent<ParticleSystemController>()!;
        controller.play();
        pool.release(controller.SceneObject, controller.Duration + LongestLife);
    }

    public static void showHit(ResourceManager pool, Template hit, Vector3 position) =>
        pool.loadInstance(hit, position).getComponent<ParticleEffect>()!.apply(null);
}
