namespace Redoubt;

/// <summary>Explains one kind of entry in the menu of a tower, with the menu open.</summary>
public abstract class TowerMenuTutorialSnippet : BattleTutorialSnippet
{
    private TowerPlatform? platform;

    /// <summary>From the way there to the end.</summary>
    protected bool IsExplaining => platform is not null;

    public override void onTutorialSnippetComplete()
    {
        if (platform?.TowerMenuController is { } menu)
        {
            menu.allowAllUpgradesToBeSelected();
            menu.DoShowRangeVisualisation = true;
            // Who is still comparing may go on, and buy.
            if (InGameUIManager.Instance.TowerUpgradeMenu is { IsPreviewing: true }) stayThere();
            else deselect(platform);
        }

        platform = null;
        base.onTutorialSnippetComplete();
    }

    /// <summary>Goes there; only these entries can be pressed meanwhile.</summary>
    protected void explain<T>(TowerPlatform platform) where T : UnitMenuAction
    {
        this.platform = platform;
        pauseAndDisableInputs();
        moveCameraTo(platform.Position, () =>
        {
            if (!IsExplaining) return;
            platform.TowerMenuController!.DoShowRangeVisualisation = false;
            platform.TowerMenuController.forceOnlySelectableUpgradeOptionByType<T>();
            selectAlone(platform, InGameUIManager.Instance.TowerUpgradeMenu!.SceneObject, InGameUIManager.Instance.TowerInfoBox!.SceneObject);
            startSequence();
        });
    }
}
