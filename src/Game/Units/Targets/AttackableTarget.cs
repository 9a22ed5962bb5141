using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>
/// The side of a unit that can be hurt: its health, who attacks it, and whether it is in play. It sits beside the
/// <see cref="Unit"/> and, on units that fight back, the <see cref="OffensiveUnit"/>.
/// </summary>
public abstract class AttackableTarget : CompRefEnhancedBehaviour, ISecondaryLayer
{
    private const float LeastHealth = 0.01f;
    private const float SecondsBetweenShownHits = 0.2f;

    /// <summary>The health that the unit is made with, before it is scaled by the difficulty.</summary>
    public float baseHealth = 1;

    /// <summary>The interface shows this target's health all the time.</summary>
    public bool linkToHUDHealth;

    public HealthLevelLinkedAudio? healthLevelLinkedAudio;

    public HealthBarTemplateInstance? healthBarTemplateInstance;

    /// <summary>A child at the point that weapons aim at.</summary>
    public Transform? targetTransform;

    public WeaponParticleCollisionDesc? weaponParticleCollisionDesc;

    public Audio? deathAudio;

    private readonly Callback<AttackableTarget> onTargetCanNoLongerBeAttackedCallbacks = new();
    private readonly TargetDeath death;
    private OffensiveUnit? offensiveUnit;
    private DamageOverPeriod? damageOverPeriod;
    private float? health;
    private float? fullHealthValue;
    private int initialSceneObjectLayer;
    private float nextShownHit;

    protected AttackableTarget() => (HealthBar, Body, Attackers, death) = (new(this), new(this), new(this), new(this));

    public TargetHealthBar HealthBar { get; }

    public TargetBody Body { get; }

    public TargetAttackers Attackers { get; }

    public UnitFlameBurnController FlameBurnController => field ??= SceneObject.getOrCreateComponent<UnitFlameBurnController>();

    public UnitRadiationBurnController RadiationBurnController =>
        field ??= SceneObject.getOrCreateComponent<UnitRadiationBurnController>();

    /// <summary>The enemies around it.</summary>
    public Crowd Crowd => field ??= new();

    public SpriteRenderer? SpriteRenderer { get; private set; }

    public ArmourClass ArmourClass { get; set; } = ArmourClass.Weak;

    public int SecondaryLayerAsInt => Unit?.SecondaryLayerAsInt ?? 0;

    /// <summary>The bit of the physics layer that the target lives on.</summary>
    public int LayerMask { get; private set; }

    /// <summary>Part of it stops particles.</summary>
    public bool IsParticleObstruction { get; private set; }

    /// <summary>Shown where bullets go through the target.</summary>
    public TemplateDesc<ParticleEffect>? BulletPassThroughEffect { get; set; }

    /// <summary>Too near to something that artillery must not hit.</summary>
    public bool IsInArtilleryExclusionZone { get; set; }

    public AttackableUnitBlockingObstacle? AttackableUnitBlockingObstacle { get; private set; }

    public DynamicUnitBlockingObstacle? DynamicUnitBlockingObstacle => AttackableUnitBlockingObstacle as DynamicUnitBlockingObstacle;

    public bool IsBlockingObstacle => AttackableUnitBlockingObstacle is not null;

    public bool IsDynamicBlockingObstacle => DynamicUnitBlockingObstacle is not null;

    public bool CanBeSuppressed => offensiveUnit is not null;

    public bool IsAttacking => offensiveUnit is { IsAttacking: true };

    public bool IsWeaponsFree => offensiveUnit is { IsWeaponsFree: true };

    /// <summary>Called with this target and whether its unit may fire now.</summary>
    public Callback<AttackableTarget, bool> OnWeaponsFreeChangedCallback { get; } = new();

    /// <summary>The kinds that the target's own unit attacks.</summary>
    public int AttackableLayerMask { get; private set; }

    /// <summary>Only units that fight back are told.</summary>
    public virtual bool IsVisibleToCamera { get; private set; }

    public virtual float Health
    {
        get => health ?? baseHealth;
        protected set
        {
            if (value < Health && IsShielded) return;
            if (value < LeastHealth) value = 0;
            if (value > FullHealthValue) value = FullHealthValue;
            var oldFraction = HealthFraction;
            health = value;
            var newFraction = HealthFraction;
            OnHealthFractionChangedCallback.invoke(oldFraction, newFraction);
            HealthBar.onHealthChange(newFraction);
            healthLevelLinkedAudio?.onHealthChange(SceneObject, newFraction);
            if (linkToHUDHealth) InGameUIManager.IfPresent?.HUDHealth?.setHealthFraction(newFraction);
        }
    }

    /// <summary>The authored health until the first activation, which scales it.</summary>
    public float FullHealthValue => fullHealthValue ?? baseHealth;

    public float HealthFraction => FullHealthValue == 0 ? 0 : Health / FullHealthValue;

    /// <summary>Damage can't lower the health meanwhile.</summary>
    public bool IsShielded
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            if (value) OnShieldStartCallback.invoke(this);
        }
    }

    public Callback<AttackableTarget> OnShieldStartCallback { get; } = new();

    /// <summary>False while the target is dead, teleports or is out of play for another reason.</summary>
    public bool CanBeAttacked
    {
        get => field && !IsInCacheOrIsBeingPreparedForCached;
        private set;
    } = true;

    /// <summary>None while alive.</summary>
    public Vector3? PositionOnDeath { get; private set; }

    /// <summary>Where weapons aim now.</summary>
    public Vector3 AttackPosition => Position + Body.AimOffset;

    public AttackableTargetRangeHelper? AttackTargetRangeHelper =>
        field ??= SceneObject.getComponentInChildren<AttackableTargetRangeHelper>(includeInactive: false);

    /// <summary>Handlers get the old and the new fraction.</summary>
    public Callback<float, float> OnHealthFractionChangedCallback { get; } = new();

    /// <summary>A single round has struck, whether it hurt or not.</summary>
    public Callback OnRoundHitCallback { get; } = new();

    /// <summary>Where to aim with a shot that arrives after so many seconds.</summary>
    public Vector3 getPredictedAttackablePosition(float seconds) =>
        Unit is { } unit ? unit.getPredictedPosition(seconds) + Body.AimOffset : AttackPosition;

    public bool isInSecondaryLayer(SecondaryLayer targetLayer) => SecondaryLayerAsInt == (int)targetLayer;

    public void suppressAnyOffensiveCapabilities() => offensiveUnit?.suppressOffensiveCapabilities(playDisabledAudio: true);

    public void requestUnsuppressOffensiveCapabilities() => offensiveUnit?.requestUnsuppressOffensiveCapabilities();

    /// <summary>0 for units without a path.</summary>
    public float getTotalRemainingDistanceAlongCurrentPath() =>
        getTotalRemainingDistanceAlongCurrentPathInternal(returnDistanceSqr: false);

    public float getTotalRemainingDistanceSqrAlongCurrentPath() =>
        getTotalRemainingDistanceAlongCurrentPathInternal(returnDistanceSqr: true);

    /// <summary>Also heals the target completely.</summary>
    public void setMaxHealth(float newMaxHealthValue)
    {
        if (newMaxHealthValue == 0) logError("Health value cannot be zero on start");
        fullHealthValue = getHealthCoefficient() * newMaxHealthValue;
        Health = FullHealthValue;
    }

    /// <summary>For good: after the battle nobody can do anything about it.</summary>
    public void endLowHealthAlarm()
    {
        healthLevelLinkedAudio?.stop();
        healthLevelLinkedAudio = null;
    }

    /// <summary>The dead stay dead.</summary>
    public void regenerateHealth(float regenerationAmount)
    {
        if (Health <= 0) return;
        if (regenerationAmount > 0) Health += regenerationAmount;
        else logError($"Health amount must be positive.  Is [{regenerationAmount}]");
    }

    /// <summary>
    /// Applies damage at once; negative damage heals. True when it killed the target. The weapon, if there is one, shows
    /// the death.
    /// </summary>
    public bool applyDamage(float damage, Weapon? weaponApplyingDamage, bool applyCreditsIfKilled, bool doShowHealthBar)
    {
        if (!CanBeAttacked || Health == 0) return false;
        Health -= damage;
        if (doShowHealthBar) HealthBar.show();
        return dieWithoutHealth(weaponApplyingDamage, applyCreditsIfKilled);
    }

    public bool applyDamage(float damage, bool applyCreditsIfKilled, bool showHealthBar) =>
        applyDamage(damage, null, applyCreditsIfKilled, showHealthBar);

    /// <summary>Spreads the damage evenly over the seconds to come.</summary>
    public void applyDamage(float damage, Weapon? weaponApplyingDamage, float periodOverWhichToApplyDamage, bool doShowHealthBar)
    {
        if (!CanBeAttacked) return;
        if (doShowHealthBar) HealthBar.show();
        if (damage <= 0) return;
        damageOverPeriod ??= SceneObject.add<DamageOverPeriod>();
        damageOverPeriod.add(this, damage, weaponApplyingDamage, periodOverWhichToApplyDamage);
    }

    /// <summary>For single heavy hits. Under heavy fire only some are shown, or the body would just glow.</summary>
    public void showHit(TemplateDesc<EffectBundle> effect)
    {
        var now = TimeManager.TimeSinceLevelLoaded;
        if (!IsVisibleToCamera || now < nextShownHit) return;
        nextShownHit = now + SecondsBetweenShownHits;
        ResourceManager.Instance.loadInstance(effect, Vector3.Zero)?.apply(SceneObject, automaticallyReleaseOnCompletion: true);
    }

    /// <summary>Only what is seen stops; the burn itself goes on.</summary>
    public void forceStopAllBurnEffects()
    {
        getComponent<UnitFlameBurnController>()?.forceStop();
        getComponent<UnitRadiationBurnController>()?.forceStop();
    }

    /// <summary>Called once. Ignored while the target is out of play, so it has to be renewed after each return.</summary>
    /// <remarks>Not a plain callback, as a handler added to a dead target would hear of its next life's end.</remarks>
    public void registerOnTargetCanNoLongerBeAttackedCallback(Action<AttackableTarget> handler)
    {
        if (CanBeAttacked) onTargetCanNoLongerBeAttackedCallbacks.add(handler);
    }

    public void deregisterOnTargetCanNoLongerBeAttackedCallback(Action<AttackableTarget> handler) =>
        onTargetCanNoLongerBeAttackedCallbacks.remove(handler);

    /// <summary>Takes the target out of play: attackers lose it.</summary>
    public void forceCannotBeAttacked()
    {
        CanBeAttacked = false;
        disableInRangeDetectionFiringTriggersExitEvents();
        Enabled = false;
        onTargetCanNoLongerBeAttackedCallbacks.invokeOnce(this);
    }

    /// <summary>The dead stay out of play, such as one that still burns when it comes out of a gate. Nobody dies twice.</summary>
    public void forceCanBeAttacked()
    {
        if (Health <= 0) return;
        SceneObject.Layer = initialSceneObjectLayer;
        CanBeAttacked = true;
        Enabled = true;
    }

    /// <summary>Every volume that the target is in reports that it has left.</summary>
    public void disableInRangeDetectionFiringTriggersExitEvents() => SceneObject.Layer = GlobalLayers.noCollision;

    public override void onRelease()
    {
        base.onRelease();
        death.abandon();
        HealthBar.hide(1);
        Health = FullHealthValue;
    }

    public override void onLoadFromCacheComplete()
    {
        base.onLoadFromCacheComplete();
        Attackers.forget();
        // Nobody was told when it went out of view into the pool.
        IsVisibleToCamera = false;
        PositionOnDeath = null;
        HealthBar.onHealthChange(1);
        forceCanBeAttacked();
    }

    /// <summary>One frame's part of damage that is spread over time. Whether it killed the target.</summary>
    internal bool applyPartOfDamage(float damage, Weapon? weapon)
    {
        Health -= damage;
        return dieWithoutHealth(weapon, applyCredit: true);
    }

    /// <summary>Turns the authored health into the full one.</summary>
    protected virtual float getHealthCoefficient() => 1;

    protected virtual float getTotalRemainingDistanceAlongCurrentPathInternal(bool returnDistanceSqr) => 0;

    /// <summary>Takes the target out of play and lets its unit die.</summary>
    protected virtual void onDie(DeathEffectBundle? deathEffectBundle, bool applyCredit)
    {
        PositionOnDeath = Position;
        forceCannotBeAttacked();
        death.begin(deathEffectBundle);
    }

    protected override void onCreated()
    {
        base.onCreated();
        initialSceneObjectLayer = SceneObject.Layer;
        LayerMask = Layers.mask(initialSceneObjectLayer);
        IsParticleObstruction =
            SceneObject.getComponentInChildrenOrSelf<Collider>(GlobalLayers.particleObstruction, includeInactive: false) is not null;
        SpriteRenderer = SceneObject.getComponentInChildrenOrSelf<SpriteRenderer>(initialSceneObjectLayer, includeInactive: true);
        if (SpriteRenderer is null) logError("No sprite renderer found on self or children");
        AttackableUnitBlockingObstacle =
            SceneObject.getComponentInChildren<AttackableUnitBlockingObstacle>(includeInactive: false);
        followOffensiveUnit();
    }

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        Body.setUpAim();
        if (fullHealthValue is null) scaleHealth();
        HealthBar.prepare();
    }

    /// <summary>Damage that came before is kept, in proportion.</summary>
    private void scaleHealth()
    {
        var fraction = HealthFraction;
        setMaxHealth(baseHealth);
        if (fraction < 1) Health *= fraction;
    }

    private bool dieWithoutHealth(Weapon? weapon, bool applyCredit)
    {
        if (Health > 0) return false;
        var deathEffect = weapon?.getDeathEffectBundleInstance(Position - Vector3.UnitZ, this);
        HealthBar.hide(deathEffect is null ? TargetHealthBar.FadeTime : 0);
        onDie(deathEffect, applyCredit);
        return true;
    }

    private void followOffensiveUnit()
    {
        offensiveUnit = getComponent<OffensiveUnit>();
        if (offensiveUnit is null) return;
        offensiveUnit.OnWeaponsFreeChangedCallback.add(isFree => OnWeaponsFreeChangedCallback.invoke(this, isFree));
        offensiveUnit.OnBecameVisibleCallback?.add(() => onVisibilityChange(isVisible: true));
        offensiveUnit.OnBecameInvisibleCallback?.add(() => onVisibilityChange(isVisible: false));
        AttackableLayerMask = offensiveUnit.AttackableLayerMaskAsInt;
    }

    private void onVisibilityChange(bool isVisible)
    {
        IsVisibleToCamera = isVisible;
        HealthBar.onVisibilityChange(isVisible);
    }
}
