using Redoubt.Engine;

namespace Redoubt;

/// <summary>A shot that is seen to fly. It lingers where it hits, for its trail to fade.</summary>
public sealed class GunProjectile : CompRefEnhancedBehaviour
{
    /// <summary>Children that are gone with the impact.</summary>
    public readonly List<SceneObject> toDisableOnImpact = [];

    public float releaseOnImpactDelay = 1;

    public ParticleSystem? trailParticleSystem;

    public void onLaunch() => trailParticleSystem?.play();

    public void onImpact()
    {
        showParts(false);
        trailParticleSystem?.stop();
        ResourceManager.Instance.release(SceneObject, releaseOnImpactDelay);
    }

    public override void onLoadFromCacheComplete()
    {
        base.onLoadFromCacheComplete();
        showParts(true);
    }

    private void showParts(bool isShown)
    {
        foreach (var part in toDisableOnImpact) part.Active = isShown;
    }
}
