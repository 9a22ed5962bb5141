/*
 * Runs the research screen, where the player picks a subject, then one of its upgrades, then buys
 * it. The buttons call displayUpgradeButtons, onUpgradeSelected and
 * purchaseCurrentlySelectedUpgrade, which share selectedUpgrade. What is shown comes from refresh,
 * which reads the managers afresh and also runs when points change or the purchases are sold. The
 * first activation subscribes to those managers, and then a routine opens the first subject.
 */
using Redoubt.Engine;

namespace Redoubt;

/// <summary>The screen where tech points are spent. After each change it shows everything anew.</summary>
public sealed partial class ResearchTreeUIManager : SingletonManager
{
    /// <summary>The screen opens with the first.</summary>
    public readonly List<UpgradeSubjectButton> upgradeSubjectButtons = [];

    /// <summary>As many as the largest subject has upgrades.</summary>
    public readonly List<ResearchTreeUpgradeOptionButton> researchTreeUpgradeOptionButtons = [];

    public TextLabel currentExperienceLevel = null!;
    public TextLabel currentTechPoints = null!;
    public TextLabel upgradeName = null!;
    public TextLabel upgradeDescription = null!;

    /// <summary>Why the selected upgrade can't be bought, or that it is owned.</summary>
    public TextLabel lockedText = null!;

    public TextLabel ownedText = null!;

    /// <summary>Of the selected upgrade.</summary>
    public TextLabel costText = null!;

    public Colour canAffordColour;
    public Colour unaffordableColour;
    public Touchable buyButton = null!;
    public Touchable sellAllButton = null!;

    private PurchasableUpgrade? selectedUpgrade;

    public void displayUpgradeButtons(UpgradeSubjectButton subject)
    {
        foreach (var button in upgradeSubjectButtons) button.setActive(button == subject);
        var upgrades = subject.UpgradeOptions.PurchasableUpgrades;
        // Buttons beyond the subject's upgrades get null, which hides them: with 8 buttons and 5
        // upgrades, those at 5 to 7. Upgrades beyond the number of buttons would not appear.
        for (var i = 0; i < researchTreeUpgradeOptionButtons.Count; i++)
            researchTreeUpgradeOptionButtons[i].changeAssociatedUpgrade(i < upgrades.Count ? upgrades[i] : null);
        // The options were deselected by their change of upgrade, so the selection goes too;
        // otherwise the buy button would still act on an upgrade of the previous subject.
        selectedUpgrade = null;
        refresh();
    }

    public void onUpgradeSelected(ResearchTreeUpgradeOptionButton option)
    {
        foreach (var other in researchTreeUpgradeOptionButtons)
            if (other != option) other.deSelect();
        selectedUpgrade = option.CurrentPurchasableUpgrade;
        refresh();
    }

    /// <summary>Whether it was possible.</summary>
    public bool purchaseCurrentlySelectedUpgrade()
    {
        // Checked here as well as in the state of the buy button, so a call without a selection,
        // or for an upgrade that can't be bought, changes nothing.
        if (selectedUpgrade is not { } upgrade || !PurchasedUpgradeManager.Instance.canPurchase(upgrade)) return false;
        // An upgrade without a database entry skips this, and so does one whose entry is already
        // discovered, which keeps it from being announced twice.
        if (upgrade.TacticalDatabaseInfo is { } entry && !DiscoveryManager.Instance.isDiscovered(entry))
        {
            if (entry is TutorialInfo) DiscoveryManager.Instance.addDiscoveredTutorialEntry(entry.UniqueId);
            else DiscoveryManager.Instance.addDiscoveredPlayerUnit(entry.UniqueId);
            PlayerNotificationManager.IfPresent?.announce(entry);
        }

        // Registered before the points are taken, because the change of points leads to refresh
        // through the callback added in onFirstActivated, and that refresh must already find the
        // upgrade owned.
        PurchasedUpgradeManager.Instance.registerNewPurchase(upgrade);
        TechPointsManager.Instance.Points -= upgrade.Cost;
        offerToAbilityClassUnlockCallbacks(upgrade);
        // Matched by the upgrade each button holds now, since a callback just run may have shown
        // another subject; without a match nothing is animated.
        foreach (var option in researchTreeUpgradeOptionButtons)
            if (option.CurrentPurchasableUpgrade == upgrade) option.showPurchase();
        return true;
    }

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        PurchasedUpgradeManager.Instance.OnAllPurchaseSoldCallback.add(refresh);
        // The arguments are ignored because refresh reads the current values from the managers
        // itself.
        TechPointsManager.Instance.OnTechPointsChangeCallback.add((_, _) => refresh());
        ExperiencePointsManager.Instance.OnExperiencePointsChangedCallback.add(_ => refresh());
        startRoutine(initialise());
    }

    /// <summary>The buttons awake after their screen.</summary>
    private IEnumerator<Wait?> initialise()
    {
        yield return null;
        // Needs at least one subject button; with an empty list the index throws.
        displayUpgradeButtons(upgradeSubjectButtons[0]);
    }

    private void refresh()
    {
        currentExperienceLevel.Text = $"Experience Level: {ExperiencePointsManager.Instance.getCurrentExperienceLevel()}";
        currentTechPoints.Text = $"Tech Points: {TechPointsManager.Instance.Points}";
        sellAllButton.IsInteractable = PurchasedUpgradeManager.Instance.IsAnythingOwned;
        foreach (var subject in upgradeSubjectButtons)
            subject.show(PurchasedUpgradeManager.Instance.getMissingUpgradeText(subject.UpgradeOptions.PrerequisiteUpgradeIds));
        foreach (var option in researchTreeUpgradeOptionButtons)
        {
            // Hidden buttons hold no upgrade, so there is no status or price to work out for them.
            if (option.CurrentPurchasableUpgrade is not { } upgrade) continue;
            option.showStatus(PurchasedUpgradeManager.Instance.isOwned(upgrade), PurchasedUpgradeManager.Instance.getLockedText(upgrade) is not null);
            showCost(option.costText, upgrade);
        }

        showDetails(selectedUpgrade);
    }

    /// <summary>
    /// Fills the detail panel, with null standing for no selection: the name is emptied, a hint
    /// replaces the description, and buying is disabled. An owned upgrade shows neither a lock
    /// reason nor a cost.
    /// </summary>
    private void showDetails(PurchasableUpgrade? upgrade)
    {
        var isOwned = upgrade is not null && PurchasedUpgradeManager.Instance.isOwned(upgrade);
        upgradeName.Text = upgrade?.UpgradeDescShort.Replace('\n', ' ') ?? "";
        upgradeDescription.Text = upgrade?.UpgradeDescLong ?? "Choose an upgrade to see what it changes.";
        ownedText.Text = isOwned ? "Owned" : "";
        lockedText.Text = upgrade is null || isOwned ? "" : PurchasedUpgradeManager.Instance.getLockedText(upgrade) ?? "";
        if (upgrade is null || isOwned) costText.Text = "";
        else showCost(costText, upgrade);
        buyButton.IsInteractable = upgrade is not null && PurchasedUpgradeManager.Instance.canPurchase(upgrade);
    }

    /// <summary>
    /// Having exactly enough counts as affordable: with 5 points, a cost of 5 gets canAffordColour
    /// and a cost of 6 unaffordableColour. Only points are compared, so the colour says nothing
    /// about locks.
    /// </summary>
    private void showCost(TextLabel label, PurchasableUpgrade upgrade)
    {
        label.Text = $"{upgrade.Cost}tp";
        label.Colour = TechPointsManager.Instance.Points >= upgrade.Cost ? canAffordColour : unaffordableColour;
    }
}
