/*
 * Ties the gatling states to the barrel picture and the weapon's sounds, and runs the overdrive.
 * The activating and deactivating states call the internal methods here to start, pace and stop
 * the barrels. Overdrive quickens the animation and swaps the weapons for a time. Its end starts a
 * routine that waits for the tower to fold before it smokes, and the end of the cool-down or a
 * release stops that routine and the smoke.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Its barrels have to spin before it fires. In its special attack they spin so fast that they smoke afterwards.</summary>
public sealed class GatlingGunTowerUnit : TowerUnit
{
    private const float OverdriveBarrelSpeed = 3;

    /// <summary>Seen while the gun cools down.</summary>
    public ParticleSystemController? overheatedParticleSystemController;

    private readonly Action onSpecialAbilityEndAction;
    /// <summary>
    /// Set when overdrive ends, and kept so that the wait for folding can be broken off.
    /// </summary>
    private Routine? overheating;

    public GatlingGunTowerUnit() => onSpecialAbilityEndAction = () => overheating = startRoutine(smokeWhenFolded());

    private GatlingGunSpriteAnimationManager Picture => field ??= getRequiredComponent<GatlingGunSpriteAnimationManager>();

    public override TurningToAttackTargetState getTurningToAttackTargetState() =>
        UnitPrimaryStateManager!.getStateInstance<GatlingGunTurningToAttackTargetState>();

    public override TowerBaseTurningToAngleState getTurningToAngleState() =>
        UnitPrimaryStateManager!.getStateInstance<GatlingGunTurningToAngleState>();

    public override TowerActivatingState getTowerActivatingState() =>
        UnitPrimaryStateManager!.getStateInstance<GatlingGunActivatingState>();

    public override TowerBaseDeactivatingState getTowerDeactivatingState() =>
        UnitPrimaryStateManager!.getStateInstance<GatlingGunDeactivatingState>();

    public override bool attackSpecial(Vector3 attackPosition)
    {
        logError("A gatling gun has no special attack at a place");
        return false;
    }

    /// <summary>Overdrive, for a time.</summary>
    public override bool attackSpecial()
    {
        // When the base class refuses the attack, nothing has been changed yet and nothing needs
        // undoing.
        if (!base.attackSpecial()) return false;
        SpecialAttack.quickenAnimation(OverdriveBarrelSpeed);
        SpecialAttack.swapWeapons(doBoostRange: true);
        // The activating state starts the barrels too, but a tower that is already attacking is
        // past it.
        if (UnitAnimationManager is { Attacking: true }) startBarrels();
        SpecialAttack.endAfterItsTime(onSpecialAbilityEndAction);
        return true;
    }

    public override void onRelease()
    {
        base.onRelease();
        stopSmoking();
    }

    protected override void onCreated()
    {
        base.onCreated();
        // The smoke lasts no longer than the cool-down, even if the tower stays folded.
        SpecialAbility?.OnCoolDownCompleteCallback.add(stopSmoking);
    }

    internal void startBarrels() => Picture.playBarrelSpinningAnimations();

    internal void stopBarrels()
    {
        // The spin-down leaves the playback speed overridden at 0, so the override is lifted here
        // for later animations.
        Picture.removeAnimationOverridePlaybackSpeed();
        Picture.stopBarrelSpinningAnimations();
    }

    /// <param name="part">Of the full speed.</param>
    internal void showBarrelSpeed(float part)
    {
        // A part of 0.4 plays at 0.4, and one below 0 stands still. From 1 on the override is
        // removed, so the animation runs at its own speed again.
        if (part < 1) Picture.overrideAnimationPlaybackSpeed(MathF.Max(part, 0));
        else Picture.removeAnimationOverridePlaybackSpeed();
    }

    internal void startSpinSound() => CurrentPrimaryWeapon!.getComponent<GatlingGunAudioController>()?.playSpinSound();

    /// <summary>
    /// Does nothing when the current weapon is missing or of another type.
    /// </summary>
    internal void stopSpinSound() => (CurrentPrimaryWeapon as TowerGatlingGun)?.stopSpinOnlySound();

    private IEnumerator<Wait?> smokeWhenFolded()
    {
        while (UnitPrimaryStateManager!.CurrentState is not TowerDeactivatedState) yield return null;
        // Reached at once if the tower is already folded when overdrive ends, otherwise in the
        // frame that finds it so.
        overheatedParticleSystemController?.play();
    }

    private void stopSmoking()
    {
        // Stopping the particles alone would not do: a routine still waiting would start them once
        // the tower folds.
        overheating?.stop();
        overheating = null;
        overheatedParticleSystemController?.stop();
    }
}
