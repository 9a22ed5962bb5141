/*
 * Runs two endless routines, each keeping one walker alive on the same circle. They start half a
 * circle apart, and the second walker's first hit comes later, so the two don't act in step.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>Sends a new walker for each one that has died.</summary>
internal sealed class GalleryHerd : CompRefEnhancedBehaviour
{
    public Vector3 Centre { get; set; }

    public Template Template { get; set; } = null!;

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        startRoutine(keepAlive(0, 0));
        startRoutine(keepAlive(180, 3.5f));
    }

    private IEnumerator<Wait?> keepAlive(float angle, float delay)
    {
        while (true)
        {
            var walker = ResourceManager.Instance.loadInstance(Template, Centre).getComponent<GalleryWalker>()!;
            walker.begin(Centre, angle, delay);
            // The delay is for the first walker; its successors start at age 0.
            delay = 0;
            while (!walker.IsInCacheOrIsBeingPreparedForCached) yield return null;
            yield return Yielders.getWaitScaled(1);
        }
    }
}
