using Redoubt.Engine;

namespace Redoubt;

/// <summary>Keeps a trail from being drawn from an object's last use to its next.</summary>
public sealed class TrailRendererController : EnhancedBehaviour
{
    private TrailRenderer trailRenderer = null!;

    public override void onRelease()
    {
        base.onRelease();
        trailRenderer.Enabled = false;
    }

    public override void onLoadFromCacheComplete()
    {
        base.onLoadFromCacheComplete();
        trailRenderer.Enabled = true;
    }

    protected override void onCreated()
    {
        base.onCreated();
        trailRenderer = SceneObject.getComponentInChildren<TrailRenderer>(includeInactive: true)!;
    }
}
