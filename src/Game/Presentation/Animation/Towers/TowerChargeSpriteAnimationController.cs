namespace Redoubt;

/// <summary>
/// A sprite over a turret that shows the weapon charging between two shots. It sits below the turret, and its directions are
/// those of the turret's own sets. Nothing is seen before the turret has been activated.
/// </summary>
public sealed class TowerChargeSpriteAnimationController : SingleSpriteAnimationManager
{
    private TowerSpriteAnimationManager? towerSpriteAnimationManager;
    private OffensiveUnit? towerUnit;
    private bool isTowerAttacking;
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

    public void onAttackingChange(bool newValue)
    {
        isTowerAttacking = newValue;
        if (deactivated) return;
        if (newValue) charge();
        else showNothing();
    }

    protected override void onCreated()
    {
        base.onCreated();
        towerSpriteAnimationManager = getComponentInSelfOrFirstParent<TowerSpriteAnimationManager>();
        towerUnit = getComponentInSelfOrFirstParent<OffensiveUnit>();
    }

    protected override void onEnabled()
    {
        base.onEnabled();
        if (towerSpriteAnimationManager is { } tower)
        {
            tower.registerAnimatorBoolParameterChangeEventListener(AnimatorParameters.attacking, onAttackingChange);
            tower.registerAnimatorBoolParameterChangeEventListener(AnimatorParameters.inflictingDamage, onInflictingDamageChange);
            tower.OnAnimationRotationChangeCallback.add(onAnimationDrivenRotationAngleChange);
            tower.getAnimationStateExitCallback(AnimatorStateTags.Activating).add(onTowerActivationComplete);
            tower.getAnimationStateStartCallback(AnimatorStateTags.Deactivating).add(onTowerDeactivationStart);
        }

        towerUnit?.OnPrimaryWeaponChangeCallback.add(onCurrentPrimaryWeaponChange);
        // A spare weapon may take over when the tower has long been unfolded.
        deactivated = towerUnit?.UnitPrimaryStateManager?.CurrentState
            is null or TowerActivatingState or TowerDeactivatedState or TowerBaseDeactivatingState;
    }

    protected override void onDisabled()
    {
        if (towerSpriteAnimationManager is { } tower)
        {
            tower.deregisterAnimatorBoolParameterChangeEventListener(AnimatorParameters.attacking, onAttackingChange);
            tower.deregisterAnimatorBoolParameterChangeEventListener(AnimatorParameters.inflictingDamage, onInflictingDamageChange);
            tower.OnAnimationRotationChangeCallback.remove(onAnimationDrivenRotationAngleChange);
            tower.getAnimationStateExitCallback(AnimatorStateTags.Activating).remove(onTowerActivationComplete);
            tower.getAnimationStateStartCallback(AnimatorStateTags.Deactivating).remove(onTowerDeactivationStart);
        }

        towerUnit?.OnPrimaryWeaponChangeCallback.remove(onCurrentPrimaryWeaponChange);
    }

    /// <summary>The charge disappears while the shot is dealt.</summary>
    private void onInflictingDamageChange(bool newValue)
    {
        if (newValue) showNothing();
        else if (isTowerAttacking) charge();
    }

    private void onAnimationDrivenRotationAngleChange(float newRotationAngle)
    {
        if (isTowerAttacking) charge(NormalisedPlaybackTime);
    }

    private void onTowerActivationComplete()
    {
        deactivated = false;
        if (isTowerAttacking) charge();
    }

    private void onTowerDeactivationStart()
    {
        deactivated = true;
        showNothing();
    }

    /// <summary>One pass of the animation lasts one charge.</summary>
    private void charge(float normalisedStartTime = 0)
    {
        if (WeaponChargeTime <= 0 || ChargingAnimations is not { } animations || towerSpriteAnimationManager is not { } tower) return;
        var animation = animations.getRotationAnimation(tower.AngleAroundLocalYAxis);
        play(animation, animation.Tag, animation.Duration / WeaponChargeTime, normalisedStartTime);
    }
}
