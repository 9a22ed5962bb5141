namespace Redoubt;

/// <summary>Shows the weapon charging between two shots. Nothing is seen before the turret has been activated.</summary>
public sealed class TowerChargeSpriteAnimationController : TowerOverlaySpriteAnimationController
{
    private OffensiveUnit? towerUnit;
    private bool deactivated = true;

    public RotationSpriteAnimations? ChargingAnimations { get; set; }

    /// <summary>Seconds from one shot to the next; 0 as long as no weapon is known.</summary>
    public float WeaponChargeTime { get; set; }

    public void onCurrentPrimaryWeaponChange(Weapon? newWeapon)
    {
        if (newWeapon?.RateOfFire is { } rate and not 0)
        {
            WeaponChargeTime = 1 / rate;
            return;
        }

        logError("Rate of fire on current primary weapon is zero - cannot use tower charge sprite controller.  "
            + $"Weapon [{newWeapon?.Name}]");
        Enabled = false;
    }

    public override void onAttackingChange(bool newValue)
    {
        base.onAttackingChange(newValue);
        if (deactivated) return;
        if (newValue) charge();
        else showNothing();
    }

    protected override void onCreated()
    {
        base.onCreated();
        towerUnit = getComponentInSelfOrFirstParent<OffensiveUnit>();
    }

    protected override void onEnabled()
    {
        base.onEnabled();
        TowerSpriteAnimationManager?.getAnimationStateExitCallback(AnimatorStateTags.Activating).add(onTowerActivationComplete);
        TowerSpriteAnimationManager?.getAnimationStateStartCallback(AnimatorStateTags.Deactivating).add(onTowerDeactivationStart);
        towerUnit?.OnPrimaryWeaponChangeCallback.add(onCurrentPrimaryWeaponChange);
        // A spare weapon may take over when the tower has long been unfolded.
        deactivated = towerUnit?.UnitPrimaryStateManager?.CurrentState
            is null or TowerActivatingState or TowerDeactivatedState or TowerBaseDeactivatingState;
    }

    protected override void onDisabled()
    {
        base.onDisabled();
        TowerSpriteAnimationManager?.getAnimationStateExitCallback(AnimatorStateTags.Activating).remove(onTowerActivationComplete);
        TowerSpriteAnimationManager?.getAnimationStateStartCallback(AnimatorStateTags.Deactivating).remove(onTowerDeactivationStart);
        towerUnit?.OnPrimaryWeaponChangeCallback.remove(onCurrentPrimaryWeaponChange);
    }

    /// <summary>The charge disappears while the shot is dealt.</summary>
    protected override void onInflictingDamageChange(bool newValue)
    {
        base.onInflictingDamageChange(newValue);
        if (newValue) showNothing();
        else if (IsTowerAttacking) charge();
    }

    protected override void onAnimationDrivenRotationAngleChange(float newRotationAngle)
    {
        if (IsTowerAttacking) charge(NormalisedPlaybackTime);
    }

    private void onTowerActivationComplete()
    {
        deactivated = false;
        if (IsTowerAttacking) charge();
    }

    private void onTowerDeactivationStart()
    {
        deactivated = true;
        showNothing();
    }

    /// <summary>One pass of the animation lasts one charge.</summary>
    private void charge(float normalisedStartTime = 0)
    {
        if (WeaponChargeTime > 0 && ChargingAnimations is { } animations)
            play(animations, animations.getRotationAnimation(animations.FirstAngle).Duration / WeaponChargeTime, normalisedStartTime);
    }
}
