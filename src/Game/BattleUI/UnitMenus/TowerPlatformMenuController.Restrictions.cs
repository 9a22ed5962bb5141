/*
 * Narrows what the player can choose in a platform's menu by setting IsInteractable on its
 * available entries. No restriction is stored here, so where two calls touch the same entry, the
 * later one wins.
 */
namespace Redoubt;

/// <summary>For tutorials, which let the player choose only what they are about.</summary>
public sealed partial class TowerPlatformMenuController
{
    /// <summary>
    /// Entries that aren't upgrade steps keep their setting. Without templates, every step can be
    /// chosen.
    /// </summary>
    public void forceAllUpgradeOptionsAvailableExcept(params ReadOnlySpan<Template> upgradeTemplates)
    {
        foreach (var action in AvailableMenuActions)
            if (action is UnitUpgrade step) step.IsInteractable = !upgradeTemplates.Contains(step.UpgradeTemplate!);
    }

    /// <summary>
    /// Without templates, no step can be chosen.
    /// </summary>
    public void forceOnlySelectableUpgradeOptions(params ReadOnlySpan<Template> upgradeTemplates)
    {
        foreach (var action in AvailableMenuActions)
            if (action is UnitUpgrade step) step.IsInteractable = upgradeTemplates.Contains(step.UpgradeTemplate!);
    }

    /// <summary>
    /// Sets the other kinds of entry too: with SellUnit as T, the steps go off and the sale stays
    /// on.
    /// </summary>
    public void forceOnlySelectableUpgradeOptionByType<T>() where T : UnitMenuAction
    {
        foreach (var action in AvailableMenuActions) action.IsInteractable = action is T;
    }

    public void allowAllUpgradesToBeSelected()
    {
        foreach (var action in AvailableMenuActions) action.IsInteractable = true;
    }
}
