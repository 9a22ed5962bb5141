using Redoubt.Engine;

namespace Redoubt;

/// <summary>
/// The side of a unit that can be hurt: its health, who attacks it, and its death. It sits beside the
/// <see cref="Unit"/> and, on units that fight back, the <see cref="OffensiveUnit"/>.
/// </summary>
public abstract partial class AttackableTarget : CompRefEnhancedBehaviour, ISecondaryLayer
{
    private OffensiveUnit? offensiveUnit;
    private int initialSceneObjectLayer;

    public ArmourClass ArmourClass { get; set; } = ArmourClass.Weak;

    public virtual int SecondaryLayerAsInt => Unit?.SecondaryLayerAsInt ?? 0;

    /// <summary>The bit of the physics layer that the target lives on.</summary>
    public int LayerMask { get; private set; }

    /// <summary>Part of it stops particles.</summary>
    public bool IsParticleObstruction { get; private set; }

    /// <summary>Too near to something that artillery must not hit.</summary>
    public bool IsInArtilleryExclusionZone { get; set; }

    public AttackableUnitBlockingObstacle? AttackableUnitBlockingObstacle { get; private set; }

    public DynamicUnitBlockingObstacle? DynamicUnitBlockingObstacle { get; private set; }

    public bool IsBlockingObstacle => AttackableUnitBlockingObstacle is not null;

    public bool IsDynamicBlockingObstacle => DynamicUnitBlockingObstacle is not null;

    public bool IsOffensiveUnit => offensiveUnit is not null;

    public bool CanBeSuppressed => IsOffensiveUnit;

    public bool IsAttacking => offensiveUnit is { IsAttacking: true };

    public bool IsWeaponsFree => offensiveUnit is { IsWeaponsFree: true };

    /// <summary>Called with this target and whether its unit may fire now.</summary>
    public Callback<AttackableTarget, bool> OnWeaponsFreeChangedCallback { get; } = new();

    /// <summary>The kinds that the target's own unit attacks.</summary>
    public int AttackableLayerMask { get; private set; }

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

    public int RenderingSortingLayerId => Unit?.RenderingSortingLayerId ?? GlobalSortingsLayers.Default;

    public string RenderingSortingLayerName => Unit?.RenderingSortingLayerName ?? "";

    public int RenderingSortingOrder => Unit?.RenderingSortingOrder ?? 0;

    public bool isInSecondaryLayer(SecondaryLayer targetLayer) => SecondaryLayerAsInt == (int)targetLayer;

    public void suppressAnyOffensiveCapabilities() => offensiveUnit?.suppressOffensiveCapabilities(playDisabledAudio: true);

    public void requestUnsuppressOffensiveCapabilities() => offensiveUnit?.requestUnsuppressOffensiveCapabilities();

    /// <summary>0 for units without a path.</summary>
    public float getTotalRemainingDistanceAlongCurrentPath() =>
        getTotalRemainingDistanceAlongCurrentPathInternal(returnDistanceSqr: false);

    public float getTotalRemainingDistanceSqrAlongCurrentPath() =>
        getTotalRemainingDistanceAlongCurrentPathInternal(returnDistanceSqr: true);

    public override void onRelease()
    {
        base.onRelease();
        abandonDeathEffect();
        hideHealthBar(1, FadeTime);
        Health = FullHealthValue;
    }

    public override void onLoadFromCacheComplete()
    {
        base.onLoadFromCacheComplete();
        NumberOfAttackers = 0;
        // Nobody was told when it went out of view into the pool.
        IsVisibleToCamera = false;
        PositionOnDeath = null;
        healthBarTemplateInstance?.Instance?.HealthFraction = 1;
        forceCanBeAttacked();
    }

    protected virtual float getTotalRemainingDistanceAlongCurrentPathInternal(bool returnDistanceSqr) => 0;

    protected override void onCreated()
    {
        base.onCreated();
        initialSceneObjectLayer = SceneObject.Layer;
        LayerMask = Layers.mask(initialSceneObjectLayer);
        IsParticleObstruction =
            SceneObject.getComponentInChildrenOrSelf<Collider>(GlobalLayers.particleObstruction, includeInactive: false) is not null;
        spriteRenderer = SceneObject.getComponentInChildrenOrSelf<SpriteRenderer>(initialSceneObjectLayer, includeInactive: true);
        if (spriteRenderer is null) logError("No sprite renderer found on self or children");
        AttackableUnitBlockingObstacle =
            SceneObject.getComponentInChildren<AttackableUnitBlockingObstacle>(includeInactive: false);
        DynamicUnitBlockingObstacle = AttackableUnitBlockingObstacle as DynamicUnitBlockingObstacle;
        followOffensiveUnit();
    }

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        setUpAimingPoint();
        scaleHealth();
        prepareHealthBar();
    }

    private void followOffensiveUnit()
    {
        offensiveUnit = getComponent<OffensiveUnit>();
        if (offensiveUnit is null) return;
        offensiveUnit.OnWeaponsFreeChangedCallback.add(isFree => OnWeaponsFreeChangedCallback.invoke(this, isFree));
        offensiveUnit.registerOnBecameVisibleCallback(onVisibleToCamera);
        offensiveUnit.registerOnBecameInVisibleCallback(onNotVisibleToCamera);
        AttackableLayerMask = offensiveUnit.AttackableLayerMaskAsInt;
    }
}
