/*
 * Runs a special attack by the time since it was entered: 1.4 seconds of charging, then the wave,
 * then the rest of the 2 seconds before the state ends successfully. isCharging lets the wave go
 * out once, and leaving early clears it together with the effect of the charge.
 */
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Charges, then sends out the wave. Put out of action while it charges, the tower sends none.</summary>
public sealed class ShockWaveAttackingState : AttackingState
{
    private const float ChargeTime = 1.4f;
    private const float Length = 2;

    private EffectBundle? firingUnitEffectBundleInstance;
    private float startTime;
    private bool isCharging;

    private new ShockWaveLauncher Weapon => (ShockWaveLauncher)base.Weapon;

    public override void onStateEnter()
    {
        base.onStateEnter();
        if (!IsCurrent) return;
        startTime = TimeManager.TimeSinceLevelLoaded;
        isCharging = true;
        UnitAnimationManager?.Attacking = true;
        firingUnitEffectBundleInstance = Weapon.getFiringUnitEffectBundleInstance(Weapon.Position);
        // The effect doesn't release itself, so endCharge has to.
        firingUnitEffectBundleInstance?.apply(UnitSceneObject, automaticallyReleaseOnCompletion: false);
        Weapon.playFireAudioClip(loopClip: false, 0);
    }

    public override bool managedUpdate()
    {
        if (!base.managedUpdate()) return false;
        var time = TimeManager.TimeSinceLevelLoaded - startTime;
        if (isCharging && time >= ChargeTime)
        {
            // Clears isCharging before the shot, or each later update up to the second mark would
            // fire again.
            endCharge();
            Weapon.fire();
            UnitAnimationManager?.InflictingDamage = true;
        }

        if (time < Length) return true;
        endStateSuccessfully();
        return false;
    }

    protected override void onStateExit(CompletionStatus status)
    {
        // After the shot the clip may play out; only a broken charge cuts it off.
        if (isCharging) Weapon.stopFireAudioClip();
        endCharge();
        UnitAnimationManager?.InflictingDamage = false;
        UnitAnimationManager?.Attacking = false;
        base.onStateExit(status);
    }

    private void endCharge()
    {
        isCharging = false;
        // Reached after the charge and again on exit; the emptied field makes the second call
        // release nothing.
        if (firingUnitEffectBundleInstance is { } charge) ResourceManager.IfPresent?.release(charge.SceneObject);
        firingUnitEffectBundleInstance = null;
    }
}
