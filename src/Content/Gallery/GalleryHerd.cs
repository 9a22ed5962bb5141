/*
 * Keeps three walkers going in the gallery, each looked after by an endless routine that loads
 * one, waits until it is back in the cache, pauses and loads the next.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>Sends a new walker for each one that has died.</summary>
internal sealed class GalleryHerd : CompRefEnhancedBehaviour
{
    private static readonly Vector3 centre = new(2.6f, -0.6f, 0);

    public Template Template { get; set; } = null!;

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        // Starting angles are 0, 120 and 240; each replacement reuses its routine's angle.
        for (var i = 0; i < 3; i++) startRoutine(keepAlive(i * 120));
    }

    private IEnumerator<Wait?> keepAlive(float angle)
    {
        while (true)
        {
            var walker = ResourceManager.loadInstance(Template, centre).getComponent<GalleryWalker>()!;
            walker.begin(centre, angle);
            while (!walker.IsInCacheOrIsBeingPreparedForCached) yield return null;
            yield return Yielders.getWaitScaled(1);
        }
    }
}
