/*
 * Gathers the particle systems once, on first activation, then restarts them after each wait.
 */
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>Plays all particle systems below its object again and again.</summary>
internal sealed class Repeater : Component
{
    private readonly List<ParticleSystem> systems = [];

    public float Seconds { get; set; } = 2;

    protected override void onFirstActivated()
    {
        SceneObject.getComponentsInChildren(systems, includeInactive: true);
        startRoutine(run());
    }

    private IEnumerator<Wait?> run()
    {
        // Seconds is read here once, so a later change has no effect.
        var wait = Wait.seconds(Seconds);
        while (true)
        {
            yield return wait;
            // Nested systems are in the list themselves; starting children too would play them
            // repeatedly.
            foreach (var system in systems) system.play(withChildren: false);
        }
    }
}
