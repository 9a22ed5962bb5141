namespace Redoubt;

/// <summary>For platforms: a preview shows the range and the values of the tower that would stand there.</summary>
public sealed class TowerMenu : UnitMenu
{
    private TowerRangeVisualisationController? towerRangeVisualisationController;

    /// <summary>The player is reading what a step would bring.</summary>
    public bool IsPreviewing => towerRangeVisualisationController is not null;

    public override void hide(bool hideInstantly)
    {
        if (IsLockedVisible) return;
        base.hide(hideInstantly);
        releasePreview();
        InGameUIManager.Instance.hideTowerInfoBox(hideInstantly);
    }

    public override void previewUpgrade(UnitUpgrade upgradeToPreview, IUpgradeable upgradeableUnit)
    {
        var step = (TowerUpgrade)upgradeToPreview;
        var tower = step.UpgradeTemplate!.read<TowerUnit>()!;
        step.TowerInfo!.Cost = step.Cost;
        var platform = upgradeableUnit as TowerPlatform;
        towerRangeVisualisationController = platform?.TowerRangeVisualisationController;
        towerRangeVisualisationController?.displayRangeVisualisation(tower);
        InGameUIManager.Instance.displayTowerInfoUpgradeBox(step.TowerInfo, tower, platform?.CurrentTower);
    }

    /// <summary>Whoever is used to improving towers must not change something else when there is no further step.</summary>
    protected override int getNumberOfFreePlaces(IReadOnlyList<UnitMenuAction> actions) => actions.Any(static action => action is UnitUpgrade) ? 0 : 1;

    protected override void onDisabled() => releasePreview();

    private void releasePreview()
    {
        towerRangeVisualisationController?.releaseRangeVisualisation();
        towerRangeVisualisationController = null;
    }
}
