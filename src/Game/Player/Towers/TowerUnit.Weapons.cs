/*
 * Fits the tower's weapons, sizes the triggers that report targets in range, and holds or frees
 * its fire. findRangeTriggers has to run before fitWeapons, because giving the tower its primary
 * weapon sets the radius of the colliders found there. Holding fire puts these colliders on a
 * layer without collisions and counts the requests; freeing it brings back the remembered layers.
 * The figures for damage, rate of fire and range come from a fitted weapon, or from the primary
 * descriptor as long as there is none.
 */
using Redoubt.Engine;

namespace Redoubt;

public partial class TowerUnit
{
    private SphereCollider? weaponMinRangeSphereCollider;
    /// <summary>
    /// Remembered by findRangeTriggers, since the colliders lose their own layer while fire is
    /// held.
    /// </summary>
    private int weaponMaxRangeSphereColliderLayer;
    private int weaponMinRangeSphereColliderLayer;

    public UnitWeaponDesc PrimaryWeaponDesc { get; set; } = new();

    public UnitWeaponDesc SecondaryWeaponDesc { get; set; } = new();

    public SphereCollider? WeaponMaxRangeSphereCollider { get; private set; }

    /// <summary>Comes with the player's research. The triggers of the tower's range follow it.</summary>
    public override Weapon? CurrentPrimaryWeapon
    {
        get => base.CurrentPrimaryWeapon;
        set
        {
            base.CurrentPrimaryWeapon = value;
            if (value is null) return;
            // Comes before the range is read, so that any change the upgrades make to it reaches
            // the colliders.
            UnitWeaponDesc.applyPurchasedUpgrades(value, UnitClass);
            // The radius is scaled along with the tower, so the scale is divided out: a range of
            // 10 at scale 2 gives a radius of 5. Only X is read, which relies on a uniform scale.
            var range = value.Range * (1 / Transform.Scale.X);
            WeaponMaxRangeSphereCollider?.Radius = range.Max;
            weaponMinRangeSphereCollider?.Radius = range.Min;
            if (weaponMinRangeSphereCollider is null && range.Min > 0)
                logError($"Primary weapon [{value.Name}] has a non-zero minimum range of [{value.Range.Min}] but no min range sphere collider found");
        }
    }

    public override Weapon? CurrentSecondaryWeapon
    {
        get => base.CurrentSecondaryWeapon;
        set
        {
            base.CurrentSecondaryWeapon = value;
            if (value is not null) UnitWeaponDesc.applyPurchasedUpgrades(value, UnitClass);
        }
    }

    /// <summary>While its weapons are held nothing enters or leaves the tower's range.</summary>
    public override bool IsWeaponsFree
    {
        get => base.IsWeaponsFree;
        set
        {
            if (base.IsWeaponsFree == value) return;
            // This only logs; the weapons are freed all the same.
            if (value && NumberOfCurrentOffensiveSuppressionRequests != 0)
                logError($"Setting to weapons free but number of numberOfCurrentOffensiveSuppressionRequests is [{NumberOfCurrentOffensiveSuppressionRequests}]");
            base.IsWeaponsFree = value;
            WeaponMaxRangeSphereCollider?.SceneObject.Layer = value ? weaponMaxRangeSphereColliderLayer : GlobalLayers.noCollision;
            weaponMinRangeSphereCollider?.SceneObject.Layer = value ? weaponMinRangeSphereColliderLayer : GlobalLayers.noCollision;
        }
    }

    // What is known of the weapon also before the tower has it.
    public bool IsLineOfSightRequiredToHitTarget =>
        CurrentPrimaryWeapon?.IsLineOfSightRequiredToHitTarget ?? PrimaryWeaponDesc.IsLineOfSightRequiredToHitTarget;

    public Range DamageMinMax => UsualWeapon?.getDamageRange() ?? PrimaryWeaponDesc.getDamageRange(UnitClass);

    /// <summary>
    /// Before a weapon is fitted, the descriptor must have one on its template.
    /// </summary>
    public DamageType DamageType => (UsualWeapon ?? PrimaryWeaponDesc.WeaponOnTemplate!).DamageType;

    /// <summary>
    /// Unlike damage and rate of fire, the range follows the weapon in use, so during a swap it is
    /// that of the special attack's weapon.
    /// </summary>
    public float MaxRange => CurrentPrimaryWeapon?.Range.Max ?? PrimaryWeaponDesc.getMaxRange(UnitClass);

    public float MinRange => CurrentPrimaryWeapon?.Range.Min ?? PrimaryWeaponDesc.getMinRange();

    public float? RateOfFire =>
        UsualWeapon is { } weapon ? weapon.RateOfFire : PrimaryWeaponDesc.getRateOfFire(UnitClass);

    /// <summary>Also while a special attack has put another one in its place.</summary>
    private Weapon? UsualWeapon => SpecialAttack.AreWeaponsSwapped ? CurrentSecondaryWeapon : CurrentPrimaryWeapon;

    /// <summary>It unfolds first.</summary>
    protected override bool IsWeaponsFreeAtReuse => false;

    public void forceWeaponsFree()
    {
        // Drops all open requests at once. It comes first because the setter logs an error when it
        // frees the weapons with requests still counted.
        NumberOfCurrentOffensiveSuppressionRequests = 0;
        IsWeaponsFree = true;
    }

    public bool applyWeaponDamageBoost(float boostFraction)
    {
        // The coefficient is set, not multiplied: 0.25 gives 1.25, and a later 0.5 gives 1.5, not
        // 1.875. A boost of 0 therefore removes whatever was set before.
        CurrentPrimaryWeapon?.DamageBoostCoefficient = 1 + boostFraction;
        CurrentSecondaryWeapon?.DamageBoostCoefficient = 1 + boostFraction;
        return true;
    }

    public bool removeWeaponDamageBoost() => applyWeaponDamageBoost(0);

    public void startShielding() => AttackableTarget?.IsShielded = true;

    /// <summary>The gun on the command centre's roof, which has no platform, is out of harm's way for good.</summary>
    public void stopShielding() => AttackableTarget?.IsShielded = OwningTowerPlatform is null;

    /// <summary>Holds the weapons until as many requests have ended. The tower folds meanwhile.</summary>
    public override void suppressOffensiveCapabilities(bool playDisabledAudio)
    {
        if (playDisabledAudio) disabledAudio?.playRandom(SceneObject);
        suppressOffensiveCapabilities(suppressionPeriod: 0);
    }

    /// <summary>As the other one, but ends by itself.</summary>
    public void suppressOffensiveCapabilities(float suppressionPeriod)
    {
        IsWeaponsFree = false;
        // Counts also when the weapons are already held, so two overlapping requests make 2.
        NumberOfCurrentOffensiveSuppressionRequests++;
        Silence.begin(suppressionPeriod);
        SpecialAttack.endWhenDropped();
    }

    private void findRangeTriggers()
    {
        // The search goes by layer, so it has to come before the weapons are first held, which
        // moves the colliders to noCollision.
        var furthest = findRange(GlobalLayers.playerUnitWeaponMaxRange);
        if (furthest is null)
        {
            logError("Must have a child AttackableTargetTriggerEventDispatcher to redirect weapon range trigger entry");
            return;
        }

        furthest.OnTriggerEnterCallbacks.add(onTargetEnterMaxAttackRange);
        furthest.OnTriggerExitCallbacks.add(onTargetLeaveMaxAttackRange);
        WeaponMaxRangeSphereCollider = furthest.getRequiredComponent<SphereCollider>();
        weaponMaxRangeSphereColliderLayer = furthest.SceneObject.Layer;
        // A missing inner trigger is no error here; the setter of the primary weapon reports it if
        // that weapon has a minimum range above zero.
        if (findRange(GlobalLayers.playerUnitWeaponMinRange) is not { } nearest) return;
        nearest.OnTriggerEnterCallbacks.add(onTargetEnterMinAttackRange);
        nearest.OnTriggerExitCallbacks.add(onTargetLeaveMinAttackRange);
        weaponMinRangeSphereCollider = nearest.getRequiredComponent<SphereCollider>();
        weaponMinRangeSphereColliderLayer = nearest.SceneObject.Layer;
    }

    private AttackableTargetTriggerEventDispatcher? findRange(int layer) =>
        SceneObject.getComponentInChildrenOrSelf<AttackableTargetTriggerEventDispatcher>(layer, includeInactive: false);

    /// <summary>Once for all lives: the weapons stay with the tower in the pool.</summary>
    private void fitWeapons()
    {
        // Both the first activation and activateTower call this; whichever comes second finds the
        // weapon in place and leaves.
        if (CurrentPrimaryWeapon is not null || PrimaryWeaponDesc.WeaponTemplate is null) return;
        CurrentPrimaryWeapon = fit(PrimaryWeaponDesc, isPrimary: true);
        if (SecondaryWeaponDesc.WeaponTemplate is not null)
        {
            CurrentSecondaryWeapon = fit(SecondaryWeaponDesc, isPrimary: false);
            // Without a state manager of its own it is only a spare for the special attack.
            if (UnitSecondaryStateManager is null) CurrentSecondaryWeapon.SceneObject.Active = false;
        }

        // Only the primary weapon is asked, so a secondary one that can be blocked doesn't start
        // the watch.
        if (CurrentPrimaryWeapon.CanBeBlockedByObstructions) watchObstructions();
    }

    private Weapon fit(UnitWeaponDesc desc, bool isPrimary)
    {
        var weapon = ResourceManager.Instance.loadInstance(desc.WeaponTemplate!, Transform).getRequiredComponent<Weapon>();
        // The offset counts from the tower, whose transform was passed to loadInstance above.
        weapon.LocalPosition = desc.WeaponOffset;
        weapon.onWeaponParented(this, isPrimary);
        return weapon;
    }

    private void watchObstructions()
    {
        if (SceneObject.getComponentInChildren<ObstructionTriggerEventDispatcher>(includeInactive: false) is not { } dispatcher)
        {
            logError("No ObstructionTriggerEventDispatcher found on max range trigger.  Tower will not monitor for dynamic obstacles when firing");
            return;
        }

        dispatcher.OnTriggerEnterCallbacks.add(onObstructionEnterMaxAttackRange);
        dispatcher.OnTriggerExitCallbacks.add(onObstructionExitMaxAttackRange);
    }
}
