/*
 * Builds the tower's menu actions on demand and shows or hides its info box. The first read of
 * AvailableMenuActions turns the templates that pass the checks into instances and keeps them in a
 * list that later reads share. Releasing hands those instances back and empties the list, so the
 * next read builds it anew.
 */
using Redoubt.Engine;

namespace Redoubt;

public partial class TowerUnit
{
    private readonly List<UnitMenuAction> availableMenuActionInstances = [];

    /// <summary>What the tower's menu offers.</summary>
    public List<Template> AvailableMenuActionTemplates { get; } = [];

    /// <summary>Whether the platform may offer the tower's menu actions.</summary>
    public bool IsMenuActionAllowed { get; set; } = true;

    /// <summary>Those that can be had in this mission.</summary>
    public IReadOnlyList<UnitMenuAction> AvailableMenuActions
    {
        get
        {
            // An empty list counts as not loaded, so when the checks drop every template, each
            // read tries again.
            if (availableMenuActionInstances.Count == 0) loadMenuActions();
            return availableMenuActionInstances;
        }
    }

    /// <param name="isSalePrice">What a sale would return.</param>
    public void showTowerInfoBox(bool isSalePrice, bool doShowPrice)
    {
        if (UnitInfo is null) return;
        if (UnitInfo is not TowerInfo info)
        {
            logError("Unit Info definition provided, but of wrong type.  Needs to be a TowerInfo");
            return;
        }

        info.Cost = doShowPrice ? OriginalCost : 0;
        // A sale price overrides doShowPrice, and the cast cuts off the fraction: 0.5 of 125 gives
        // 62.
        if (isSalePrice && UpgradeManager.IfPresent is { } upgrades)
            info.Cost = (int)(upgrades.TowerSaleFractionOfOriginalCost * OriginalCost);
        InGameUIManager.Instance.displayTowerInfoBox(info, this);
    }

    public void hideTowerInfoBox(bool hideInstantly) => InGameUIManager.Instance.hideTowerInfoBox(hideInstantly);

    private void loadMenuActions()
    {
        var upgrades = UpgradeManager.IfPresent;
        foreach (var template in AvailableMenuActionTemplates)
        {
            if (template.read<UnitMenuAction>() is not { IsLocked: false } action) continue;
            // Without an UpgradeManager the comparison with null is false and the upgrade stays;
            // with a maximum of 2, level 3 is dropped.
            if (action is TowerUpgrade step && step.UpgradeLevel > upgrades?.getMaxUpgradeLevel(step.UnitClass)) continue;
            availableMenuActionInstances.Add(ResourceManager.Instance.loadInstance(template, Position).getComponent<UnitMenuAction>()!);
        }
    }

    private void releaseMenuActions()
    {
        if (ResourceManager.IfPresent is not null)
            foreach (var action in availableMenuActionInstances)
                if (!action.IsInCacheOrIsBeingPreparedForCached) ResourceManager.Instance.release(action.SceneObject);
        availableMenuActionInstances.Clear();
    }
}
