/*
 * Launches missiles from a rack that is turned before each shot. A volley is driven by time:
 * fireVolley sets it up and fires the first missile, onFrame fires the others as they fall due,
 * and completeVolley reports the end to the caller. The two fire methods launch one missile at
 * once and leave the volley's state alone. Every shot ends in launch, which plans the final path
 * and starts the flight.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Fires volleys at a target, and single missiles at whatever a special attack names.</summary>
public sealed class TowerMissileLauncher : MissileLauncher
{
    public const float TimeBetweenMissiles = 0.2f;

    public const int NumberOfMissilesToFire = 6;

    private AttackableTargetDesc volleyTarget;
    private Vector3 lastAimPoint;
    private int missilesLeft;
    private float nextTime;
    private Action? onVolleyCompleteCallback;

    /// <summary>From the first missile of a volley until a moment after the last one.</summary>
    public bool IsFiring { get; private set; }

    public float ProjectileBlastRadius => Projectile.read<ExplosiveProjectile>()!.OriginalDamageVolumeRadius;

    /// <summary>When the target is lost, the rest goes where the last missile went.</summary>
    public void fireVolley(AttackableTarget target, Action onFireCompleteCallback)
    {
        // A refused call changes nothing in the running volley, and its own callback is not kept
        // or called.
        if (IsFiring)
        {
            logError("Volley is already firing - should not be firing another volley - aborting");
            return;
        }

        IsFiring = true;
        volleyTarget = new(target);
        // Replaced by the first prediction; it serves only if the target is lost before that.
        lastAimPoint = target.Position;
        missilesLeft = NumberOfMissilesToFire;
        nextTime = TimeManager.TimeSinceLevelLoaded;
        onVolleyCompleteCallback = onFireCompleteCallback;
        advanceVolley();
    }

    /// <summary>The missiles in the air fly on.</summary>
    public void abortCurrentVolley()
    {
        // The callback is invoked here too, so whoever started the volley hears of an abort as of
        // a normal end.
        if (IsFiring) completeVolley();
    }

    /// <summary>One missile.</summary>
    public void fire(AttackableTarget target)
    {
        var start = getNextLaunchPlace();
        var missile = takeMissile();
        var impact = getPredictedImpactPosition(missile, start, target);
        // Where the prediction is out of reach, the missile goes to where the target is now.
        launch(missile, start, canTargetPositionBeHit(impact, 1) ? impact : target.AttackPosition);
    }

    /// <summary>One missile.</summary>
    public void fire(Vector3 attackLocation) => launch(takeMissile(), getNextLaunchPlace(), attackLocation);

    /// <summary>Nobody waits for the end of the volley any more.</summary>
    public override void onFiringUnitRelease()
    {
        base.onFiringUnitRelease();
        (IsFiring, onVolleyCompleteCallback) = (false, null);
    }

    protected override void onFrame()
    {
        if (IsFiring) advanceVolley();
    }

    private void advanceVolley()
    {
        // Catches up after a long frame: with shots due at 0.2 and 0.4 seconds, a frame at 0.5
        // fires both. Six missiles leave at 0 to 1.0 seconds, and the volley completes at 1.2.
        while (IsFiring && TimeManager.TimeSinceLevelLoaded >= nextTime)
        {
            if (missilesLeft == 0)
            {
                completeVolley();
                return;
            }

            missilesLeft--;
            // Counted from the time the shot was due and not from now, so delays don't add up.
            nextTime += TimeBetweenMissiles;
            fireAtVolleyTarget();
        }
    }

    private void completeVolley()
    {
        IsFiring = false;
        // State is cleared before the call, so the callback can start the next volley without
        // being refused.
        var onComplete = onVolleyCompleteCallback;
        onVolleyCompleteCallback = null;
        onComplete?.Invoke();
    }

    private void fireAtVolleyTarget()
    {
        var start = getNextLaunchPlace();
        var missile = takeMissile();
        if (volleyTarget is { HasGenerationChanged: false, AttackableTarget: { CanBeAttacked: true } target })
        {
            lastAimPoint = getPredictedImpactPosition(missile, start, target);
            missile.RendererGroupController.overrideRenderLayers(
                target.getComponent<ProjectileRenderLayerChangeHelper>()?.getRenderLayerDesc(start.Position - lastAimPoint),
                automaticallyRestoreLayersOnRelease: true);
        }

        launch(missile, start, lastAimPoint);
    }

    private Transform getNextLaunchPlace()
    {
        // Done anew for each missile, as the tower may have turned since the last one.
        rotateToAngle(FiringUnit!.SnappedAngleAroundYAxis);
        return getNextLaunchTransform();
    }

    private TowerMissile takeMissile()
    {
        var missile = ResourceManager.Instance.loadInstance(Projectile, Position).getRequiredComponent<TowerMissile>();
        missile.ParentWeapon = this;
        return missile;
    }

    /// <summary>
    /// Uses a fixed lead if the weapon has one, or else the flight time to where the target is now.
    /// That time is an estimate, since the path to the predicted point has another length and a new
    /// random scatter.
    /// </summary>
    private Vector3 getPredictedImpactPosition(TowerMissile missile, Transform start, AttackableTarget target)
    {
        var seconds = ShouldFireAheadOfTarget
            ? FireAheadOfTargetInSeconds
            : missile.aim(start.Position, start.Forward, target.Position);
        return target.getPredictedAttackablePosition(seconds);
    }

    private void launch(TowerMissile missile, Transform start, Vector3 impactPosition)
    {
        playFireAudioClip(loopClip: false, 0);
        // Replaces any path that was planned only to learn the flight time.
        missile.aim(start.Position, start.Forward, impactPosition);
        missile.fire();
    }
}
