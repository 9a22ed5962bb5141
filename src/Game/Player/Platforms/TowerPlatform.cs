using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>
/// A place on which the player builds, improves and sells towers. What is asked of it runs as a state of its own; the tower
/// itself is exchanged below ground, halfway through the lift's animation.
/// </summary>
public sealed partial class TowerPlatform : Unit, IUpgradeable, ISellable, ITargetingModeController
{
    private TargetingMode lastSelectedTargetingMode;
    private TowerUnit? currentTower;

    public TowerPlatform() => SecondaryLayer = SecondaryLayer.PlayerTowerUnitBase;

    public TowerPlatformMenuController? TowerMenuController { get; set; }

    public TowerRangeVisualisationController? TowerRangeVisualisationController { get; private set; }

    /// <summary>Tells of the special attack of the tower, if it has one; asleep otherwise.</summary>
    public LightProgressBar? SpecialAbilityLightProgressBar { get; set; }

    public DeliverySign? DeliverySign { get; set; }

    /// <summary>What stands there before the first tower does.</summary>
    public Template? TowerDeploymentCapsuleTemplate { get; set; }

    /// <summary>Carries whatever stands on the platform; the lift moves it.</summary>
    public Transform AnimatedTowerProxyParent { get; set; } = null!;

    /// <summary>Runs only while something is exchanged.</summary>
    public Animator? ObjectOnPlatformAnimator { get; set; }

    /// <summary>Hides what has sunk into the ground.</summary>
    public SpriteRenderer? SpriteMask { get; set; }

    public Audio? TowerKilledAudio { get; set; }

    public Audio? TowerSoldAudio { get; set; }

    /// <summary>Tells above the platform what a sale has returned.</summary>
    public TemplateDesc<TextAwardVisualisationController>? RefundTemplate { get; set; }

    /// <summary>Called with the old and the new tower before they change places.</summary>
    public Callback<TowerUnit?, TowerUnit?> OnTowerChangeCallback { get; } = new();

    /// <summary>Called at the next request only.</summary>
    public Callback OnUpgradeRequestedCallback { get; } = new();

    /// <summary>Nothing is under way here: the player can choose the platform.</summary>
    public bool IsInteractable { get; set; } = true;

    public TowerUnit? CurrentTower
    {
        get => currentTower;
        internal set
        {
            if (currentTower != value) OnTowerChangeCallback.invoke(currentTower, value);
            (currentTower, OrderedTower) = (value, null);
            if (value is null) return;
            TowerMenuController?.replaceAvailableMenuActionsWithInstances(value.MenuActions.Available);
            value.TargetingMode = lastSelectedTargetingMode;
        }
    }

    /// <summary>On its way to the empty platform.</summary>
    public Template? OrderedTower { get; private set; }

    /// <summary>Abilities for towers find them by their platforms.</summary>
    public override Unit? UnitForSpecialAbility => CurrentTower;

    /// <summary>
    /// Not while something is under way here, or while the player moves the view or picks a place for an ability. A lesson that has
    /// taken the view from his finger may still open the menu.
    /// </summary>
    public override bool IsAvailableForSelection => IsInteractable && InputManager.IfPresent is not
        ({ IsSingleFingerDragging: true, AreInGameButtonsEnabled: true } or { InputMode: not (InputMode.Standard or InputMode.SelectPlayerUnitForSpecialAbility) });

    /// <summary>What is sunk into the platform is hidden where the picture carries this id.</summary>
    public int StencilMaskValue { get; private set; }

    public RectTransform? MenuCentreAnchorRectTransform { get; private set; }

    public bool CanUpgrade => CurrentTower is { TakesOrders: true };

    public bool CanBeSold => CurrentTower is { TakesOrders: true, IsSpecialAttackInProgress: false };

    public bool IsMenuActionAllowed => TowerMenuController is { NumberOfAvailableActions: > 0 }
        && UnitPrimaryStateManager!.CurrentState is IdleState;

    /// <summary>The one that the player chose for this place; each new tower here takes it over.</summary>
    public TargetingMode TargetingMode
    {
        get
        {
            if (CurrentTower is { } tower) return tower.TargetingMode;
            logError("Cannot get targeting mode - no current tower");
            return lastSelectedTargetingMode;
        }

        set
        {
            lastSelectedTargetingMode = value;
            if (CurrentTower is not { } tower)
            {
                logError("Cannot set targeting mode - no current tower");
                return;
            }

            tower.TargetingMode = value;
            if (TowerMenuController is { IsTowerMenuDisplayed: true } menu) menu.showCurrentTowerInfo(isSalePrice: false);
        }
    }

    /// <summary>The step is paid. On an empty platform it has to wait for its delivery.</summary>
    public void onUpgradeRequested(UnitUpgrade upgrade)
    {
        if (CurrentTower is { } tower)
        {
            PlayerUnitManager.IfPresent?.onTowerUpgradeRequested(tower);
        }
        else
        {
            UnitPrimaryStateManager!.executeImmediately<WaitingForUpgradeToArriveState>();
            IsInteractable = false;
            OrderedTower = upgrade.UpgradeTemplate;
            DeliverySign?.show(upgrade);
        }

        OnUpgradeRequestedCallback.invokeOnce();
    }

    public void deploy(UnitUpgrade upgrade)
    {
        silenceTower();
        DeliverySign?.hide();
        UnitPrimaryStateManager!.getStateInstance<TowerPlatformUpgradingState>().withUpgrade(upgrade).executeImmediately();
    }

    public int getSalePrice(float fractionOfOriginalCost) => (int)((CurrentTower?.OriginalCost ?? 0) * fractionOfOriginalCost);

    public void sell(float fractionOfOriginalCost)
    {
        if (CurrentTower is null)
        {
            logError("Tried to sell tower but no tower found");
            return;
        }

        silenceTower();
        UnitPrimaryStateManager!.getStateInstance<TowerPlatformSellingState>()
            .forAmount(getSalePrice(fractionOfOriginalCost)).executeImmediately();
    }

    public override void onSelected()
    {
        base.onSelected();
        showUpgradeMenu(doShowMenuInstantly: false);
    }

    public override void onDeselected(bool hideGraphicsInstantly)
    {
        base.onDeselected(hideGraphicsInstantly);
        hideUpgradeMenu(hideGraphicsInstantly);
    }

    public void previewSale()
    {
        if (TowerMenuController is { IsTowerMenuDisplayed: true } menu) menu.showCurrentTowerInfo(isSalePrice: true);
    }

    public void onTowerUnitKilled()
    {
        TowerKilledAudio?.playRandom(SceneObject);
        removeCurrentTower();
    }

    internal void removeCurrentTower()
    {
        InputManager.IfPresent?.letGoOf(this);
        CurrentTower = null;
        resetAfterRemoval();
    }

    /// <summary>Something begins to be exchanged: the platform can't be chosen until that is over.</summary>
    internal void onUpgradeStart()
    {
        IsInteractable = false;
        ObjectOnPlatformAnimator?.Enabled = true;
        SpriteMask?.Enabled = true;
    }

    internal void onUpgradeEnd()
    {
        ObjectOnPlatformAnimator?.Enabled = false;
        SpriteMask?.Enabled = false;
    }

    internal void onTowerSold()
    {
        onUpgradeEnd();
        resetAfterRemoval();
    }

    /// <summary>An instance that stands on the lift.</summary>
    internal SceneObject place(Template template)
    {
        var instance = ResourceManager.Instance.loadInstance(template, AnimatedTowerProxyParent);
        mask(instance);
        return instance;
    }

    /// <summary>Until the object returns to the pool.</summary>
    internal void mask(SceneObject objectOnPlatform) =>
        objectOnPlatform.getComponent<MaterialGroupStencilValueController>()?.overrideStencilValue(StencilMaskValue);

    protected override void onCreated()
    {
        base.onCreated();
        TowerRangeVisualisationController = getComponent<TowerRangeVisualisationController>();
        MenuCentreAnchorRectTransform = TowerMenuController?.getComponent<RectTransform>();
    }

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        StencilMaskValue = SceneManager.Instance.NextAvailableStencilValue;
        if (SpriteMask is { SharedMaterial: { } shared } mask)
        {
            mask.SharedMaterial = new(shared);
            mask.SharedMaterial.setInt(ShaderProperty.StencilValue, StencilMaskValue);
        }

        if (SceneObject.getComponentInChildren<TowerUnit>(includeInactive: false) is not { } tower) return;
        CurrentTower = tower;
        tower.onTowerPlacedOnPlatform(this);
        startRoutine(activateTower(tower));
    }

    private static IEnumerator<Wait?> activateTower(TowerUnit tower)
    {
        yield return null;
        tower.activateTower();
    }

    /// <summary>Nobody fights from a platform that is about to sink.</summary>
    private void silenceTower()
    {
        if (CurrentTower is not { } tower) return;
        TowerMenuController?.hideRangeVisualisationInstantly();
        if (tower.IsWeaponsFree) tower.suppressOffensiveCapabilities(playDisabledAudio: false);
        tower.blockFromBeingAttack();
    }

    private void resetAfterRemoval()
    {
        UnitAnimationManager?.reset();
        TowerMenuController?.replaceAvailableMenuActionsWithTemplates(TowerMenuController.StartMenuActionTemplates);
        lastSelectedTargetingMode = TargetingMode.Default;
    }
}
