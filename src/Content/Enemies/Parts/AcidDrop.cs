/*
 * Turns the release of a flying drop into a splash. onEnabled arms the drop and onRelease disarms
 * it, so a second release, or one during the pre-cache warm-up, makes none. The splash is an
 * instance of its own, as the drop itself is being released.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>Bursts where its flight ends.</summary>
internal sealed class AcidDrop : CompRefEnhancedBehaviour
{
    /// <summary>Long enough to be heard.</summary>
    private const float SplashTime = 1;

    private static readonly AudioClipList sounds = Sounds.AcidHit;

    private bool isFlying;

    public override void onRelease()
    {
        base.onRelease();
        if (!isFlying) return;
        isFlying = false;
        var splash = ResourceManager.Instance.loadInstance(BattleEffects.AcidSplashes, Position - Vector3.UnitZ * 0.5f);
        splash.getComponent<ImpactEffect>()!.onImpact();
        if (sounds.getRandomAudioClip() is { } sound) splash.getComponent<SfxAudioSourceController>()!.playClipOnce(sound);
        ResourceManager.Instance.release(splash, SplashTime);
    }

    protected override void onEnabled() => isFlying = !IsProcessingPreCacheWarmUp;
}
