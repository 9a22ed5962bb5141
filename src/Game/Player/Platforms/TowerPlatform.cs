using Redoubt.Engine;

namespace Redoubt;

/// <summary>A place on which the player builds, improves and sells towers.</summary>
public partial class TowerPlatform : Unit, IUpgradeable, ISellable, ITargetingModeController
{
    public TowerUnit? CurrentTower { get; private set; }

    public override Unit? UnitForSpecialAbility => CurrentTower;

    public bool IsMenuActionAllowed => true;

    public RectTransform? MenuCentreAnchorRectTransform => null;

    public bool CanUpgrade => true;

    public bool CanBeSold => CurrentTower is not null;

    public TargetingMode TargetingMode
    {
        get => CurrentTower?.TargetingMode ?? TargetingMode.Default;
        set => CurrentTower?.TargetingMode = value;
    }

    public void deploy(UnitUpgrade upgrade) { }

    public void onUpgradeRequested(UnitUpgrade upgrade) { }

    public void sell(float fractionOfOriginalCost) { }

    public void previewSale() { }

    public void onTowerUnitKilled() { }
}
