/*
 * Maps a platform's upgrade and sale events onto four sprite animations. A request plays the
 * activated one; installation plays the upgrade one and then, through its completion callback, the
 * active one. A sale reuses the upgrade animation but ends in the inactive one.
 */
namespace Redoubt;

/// <summary>Shows what becomes of a tower platform.</summary>
public sealed class TowerPlatformSpriteAnimationManager : UnitSingleSpriteAnimationManager
{
    public SpriteAnimation? inActiveAnimation;
    public SpriteAnimation? activatedAnimation;
    public SpriteAnimation? upgradeAnimation;
    public SpriteAnimation? activeAnimation;

    public override void upgradeRequested() => play(activatedAnimation);

    public override void upgradeBeingInstalled() => play(upgradeAnimation, _ => play(activeAnimation));

    public override void unitBeingSold() => play(upgradeAnimation, _ => playPlatformInactiveAnimation());

    public void playPlatformInactiveAnimation() => play(inActiveAnimation);

    /// <summary>Nothing stands on the platform any more.</summary>
    public override void reset()
    {
        base.reset();
        playPlatformInactiveAnimation();
    }

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        // A tower may already stand here at the first activation; without a platform among the
        // parents the inactive animation shows.
        if (getComponentInFirstParent<TowerPlatform>() is { CurrentTower: not null }) play(activeAnimation);
        else playPlatformInactiveAnimation();
    }
}
