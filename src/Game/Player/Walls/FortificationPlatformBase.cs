using Redoubt.Engine;

namespace Redoubt;

/// <summary>
/// A place across a road where the player can raise a wall. It charges from the first wave on, and anew whenever its wall
/// is gone.
/// </summary>
public sealed class FortificationPlatformBase : Unit, IRechargeableUpgradeable
{
    private const float ChargeUpdatePeriod = 1;

    /// <summary>Seconds from empty to full.</summary>
    public float chargeTime = 120;

    /// <summary>The wall stands below it.</summary>
    public Transform wallAttachPoint = null!;

    /// <summary>Its object sleeps unless a wall can be raised or is being charged.</summary>
    public UnitMenuController menuController = null!;

    public Effect? fullyChargedEffect;

    /// <summary>Of each wall raised here, in place of the template's own.</summary>
    public Optional<float> wallHealth;

    private readonly Action onWallFullyRaisedAction;
    private readonly Action onWallReleasedAction;
    private readonly Action<AttackableTarget> onWallDestroyedAction;
    private RechargeController rechargeController = null!;

    public FortificationPlatformBase()
    {
        SecondaryLayer = SecondaryLayer.FortificationBase;
        onWallFullyRaisedAction = OnWallFullyRaisedCallback.invoke;
        onWallReleasedAction = onWallReleased;
        onWallDestroyedAction = onWallDestroyed;
    }

    public FortificationPlatformWall? FortificationPlatformWall { get; private set; }

    /// <summary>The last wall has returned to the pool.</summary>
    public Callback OnWallReleasedCallback { get; } = new();

    public Callback<FortificationPlatformBase> OnFullyChargedCallback { get; } = new();

    public Callback OnWallFullyRaisedCallback { get; } = new();

    public Callback OnWallDestroyedCallback { get; } = new();

    /// <summary>Called with the new wall; none when the step brought none.</summary>
    public Callback<FortificationPlatformWall?> OnWallDeployedCallback { get; } = new();

    public Callback<float> OnChargeFractionChangeCallback => rechargeController.OnChargeFractionChangeCallback;

    public float FractionCharged => rechargeController.FractionCharged;

    public bool CanUpgrade => true;

    public bool IsMenuActionAllowed => FortificationPlatformWall is null;

    public RectTransform? MenuCentreAnchorRectTransform { get; private set; }

    public override bool IsAvailableForSelection => menuController.SceneObject.Active;

    /// <summary>Walls need no delivery.</summary>
    public void onUpgradeRequested(UnitUpgrade upgrade) { }

    public void deploy(UnitUpgrade upgrade)
    {
        var wall = ResourceManager.Instance.loadInstance(upgrade.UpgradeTemplate!, wallAttachPoint).getComponent<FortificationPlatformWall>();
        FortificationPlatformWall = wall;
        if (wall is null)
        {
            logError($"The step [{upgrade.Name}] brings no wall");
        }
        else
        {
            wall.face(CurrentAngleAroundYAxis);
            if (wallHealth.HasValue) setHealth(wall.AttackableTarget!, wallHealth.Value);
            wall.AttackableTarget!.registerOnTargetCanNoLongerBeAttackedCallback(onWallDestroyedAction);
            wall.OnWallFullyRaisedCallback.add(onWallFullyRaisedAction);
            wall.OnReleaseCallback.add(onWallReleasedAction);
        }

        InputManager.IfPresent?.letGoOf(this);
        rechargeController.FractionCharged = 0;
        menuController.SceneObject.Active = false;
        instantlyHideFullyChargedHighlightEffect();
        OnWallDeployedCallback.invoke(wall);
    }

    /// <summary>Raises the wall as the menu's button does. False while the base isn't charged.</summary>
    public bool tryRaiseWall()
    {
        if (FractionCharged < 1 || !IsMenuActionAllowed || menuController.getUpgradeOfType<UnitUpgrade>() is not { } step) return false;
        deploy(step);
        return true;
    }

    public override void onSelected()
    {
        base.onSelected();
        menuController.showUpgradeMenu(doShowMenuInstantly: false);
    }

    public override void onDeselected(bool hideGraphicsInstantly)
    {
        base.onDeselected(hideGraphicsInstantly);
        menuController.hideUpgradeMenu(hideGraphicsInstantly);
    }

    /// <summary>Also for tutorials, which point to the base in their own way.</summary>
    public void instantlyHideFullyChargedHighlightEffect() => fullyChargedEffect?.SceneObject.Active = false;

    protected override void onCreated()
    {
        base.onCreated();
        MenuCentreAnchorRectTransform = menuController.getComponent<RectTransform>();
        rechargeController = new(this, chargeTime, ChargeUpdatePeriod);
        rechargeController.OnTargetChargeReachedCallback.add(onFullyCharged);
    }

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        if (EnemyWaveSpawnManager.IfPresent is { } waves) waves.OnFirstWaveStartCallback.add(startCharging);
        else startCharging();
    }

    /// <summary>A new wall takes its full health from the authored value, but later; one from the pool has it already.</summary>
    private static void setHealth(AttackableTarget target, float health)
    {
        target.baseHealth = health;
        target.setMaxHealth(health);
    }

    private void startCharging()
    {
        menuController.SceneObject.Active = true;
        rechargeController.startRecharging(0);
    }

    private void onFullyCharged()
    {
        // After the battle nobody needs a wall.
        if (!SceneManager.Instance.IsBattleOver) fullyChargedEffect?.apply(SceneObject);
        OnFullyChargedCallback.invoke(this);
    }

    private void onWallDestroyed(AttackableTarget target)
    {
        FortificationPlatformWall?.OnWallFullyRaisedCallback.remove(onWallFullyRaisedAction);
        FortificationPlatformWall = null;
        OnWallDestroyedCallback.invoke();
    }

    private void onWallReleased()
    {
        startCharging();
        OnWallReleasedCallback.invoke();
    }
}
