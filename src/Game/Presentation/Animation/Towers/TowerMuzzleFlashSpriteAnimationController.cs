/*
 * Starts the flash when damage begins, clears it when damage ends, and swaps its direction as the
 * turret turns.
 */
namespace Redoubt;

/// <summary>Shows the muzzle flash while the turret fires.</summary>
public sealed class TowerMuzzleFlashSpriteAnimationController : TowerOverlaySpriteAnimationController
{
    public RotationSpriteAnimations? MuzzleFlashAnimations { get; set; }

    protected override void onInflictingDamageChange(bool newValue)
    {
        base.onInflictingDamageChange(newValue);
        if (!newValue) showNothing();
        else if (IsTowerAttacking) play(MuzzleFlashAnimations, 1, 0);
    }

    protected override void onAnimationDrivenRotationAngleChange(float newRotationAngle)
    {
        // Goes on from the frame on show instead of restarting: with index 3 of 8 frames on show
        // the share is 4/8, which leads back to index 3.
        if (IsTowerAttacking && IsTowerInflictingDamage) play(MuzzleFlashAnimations, 1, NormalisedPlaybackTime);
    }
}
