/*
 * Switches the trail off when its object goes back to the pool and on again when it is taken out,
 * with the alpha it had at creation.
 */
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Keeps a trail from being drawn from an object's last use to its next.</summary>
public sealed class TrailRendererController : EnhancedBehaviour
{
    private TrailRenderer trailRenderer = null!;
    private float alpha;
    private Tween fading;

    public override void onRelease()
    {
        base.onRelease();
        fading.kill();
        trailRenderer.Enabled = false;
        trailRenderer.Alpha = alpha;
    }

    public override void onLoadFromCacheComplete()
    {
        base.onLoadFromCacheComplete();
        trailRenderer.Enabled = true;
    }

    protected override void onCreated()
    {
        base.onCreated();
        // Inactive children are searched too; one must hold a trail, as the next line already
        // reads it.
        trailRenderer = SceneObject.getComponentInChildren<TrailRenderer>(includeInactive: true)!;
        alpha = trailRenderer.Alpha;
    }
}
