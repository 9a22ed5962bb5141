/*
 * Ties each event of the wall's base to one flip-book, so the latest event decides what the lamps
 * show.
 */
namespace Redoubt;

/// <summary>The lamps of a wall's base tell whether a wall can be raised there.</summary>
public sealed class FortificationWallLightSpriteAnimationManager : SingleSpriteAnimationManager
{
    public SpriteAnimation? inactiveAnimation;
    public SpriteAnimation? chargedAnimation;
    public SpriteAnimation? raisingAnimation;
    public SpriteAnimation? raisedAnimation;

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        // A base is required above this object: without one the next line throws.
        var fortificationPlatformBase = getComponentInFirstParent<FortificationPlatformBase>()!;
        fortificationPlatformBase.OnFullyChargedCallback.add(_ => play(chargedAnimation));
        fortificationPlatformBase.OnWallDeployedCallback.add(_ => play(raisingAnimation));
        fortificationPlatformBase.OnWallFullyRaisedCallback.add(() => play(raisedAnimation));
        fortificationPlatformBase.OnWallDestroyedCallback.add(() => play(inactiveAnimation));
        // No event tells of the starting condition, so it is shown here.
        play(inactiveAnimation);
    }
}
