/*
 * Runs one endless routine: unfold, wait for the animation's callback, turn and fire for six
 * seconds, fold, pause. The angle outlives each round, so the turret goes on from where it
 * stopped.
 */
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>A turret that unfolds, turns, fires while it turns on, and folds again.</summary>
internal sealed class GalleryTurret : CompRefEnhancedBehaviour
{
    private TowerSpriteAnimationManager body = null!;
    private bool isUnpacked;

    public float StartAngle { get; set; }

    public AudioClip FireSound { get; set; } = null!;

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        // The cast demands a unit whose animation manager is a TowerSpriteAnimationManager.
        body = (TowerSpriteAnimationManager)UnitAnimationManager!;
        startRoutine(perform());
    }

    private IEnumerator<Wait?> perform()
    {
        var angle = StartAngle;
        while (true)
        {
            // Must be cleared before the animation starts, or the flag of the last round would end
            // the wait at once.
            isUnpacked = false;
            play(Sounds.TurretUnpack[0]);
            body.playActivationAnimation(_ => isUnpacked = true);
            while (!isUnpacked) yield return null;

            body.Attacking = true;
            body.playRotationAnimation();
            for (var time = 0f; time < 6; time += TimeManager.DeltaTime)
            {
                angle = (angle + 60 * TimeManager.DeltaTime) % 360;
                body.AngleAroundLocalYAxis = angle;
                // Fires in every other second, 0.2 on and 0.05 off: 1.1 fires, 1.22 doesn't.
                var isFiring = time % 2 > 1 && time % 0.25f < 0.2f;
                // Compares with the last frame's value, so it has to come before the assignment
                // below.
                if (isFiring && !body.InflictingDamage) play(FireSound);
                body.InflictingDamage = isFiring;
                yield return null;
            }

            body.Attacking = body.InflictingDamage = false;
            play(Sounds.TurretPack[0]);
            body.playDeactivationAnimation(static _ => { });
            yield return Yielders.getWaitScaled(2);
        }
    }

    private void play(AudioClip clip) => AudioSourceController?.playClipOnce(clip);
}
