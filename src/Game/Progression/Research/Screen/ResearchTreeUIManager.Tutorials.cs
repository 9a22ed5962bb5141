/*
 * Lets a tutorial narrow the research screen to the bomber unlock and learn when an ability is
 * bought. A lesson can read the button and the selection, close the other choices, and open them
 * again with enableAllUpgrades. Its callbacks wait in a list that purchaseCurrentlySelectedUpgrade
 * empties through offerToAbilityClassUnlockCallbacks after a successful purchase.
 */
using Redoubt.Engine;

namespace Redoubt;

/// <summary>What lessons need.</summary>
public sealed partial class ResearchTreeUIManager
{
    private readonly List<(Action Callback, AbilityClass[] AbilityClasses)> onAbilityClassUnlockCallbacks = [];

    /// <summary>Called when the next purchase unlocks one of the abilities; any other purchase ends the wait as well.</summary>
    public void registerOneTimeOnAbilityClassUnlockCallback(Action callback, params AbilityClass[] abilityClasses) =>
        onAbilityClassUnlockCallbacks.Add((callback, abilityClasses));

    /// <summary>Whether the screen has been opened before.</summary>
    public bool IsReady => upgradeSubjectButtons.Exists(subject => subject.IsActive);

    public bool IsBomberUnlockSelected => selectedUpgrade is { } upgrade && isBomberUnlock(upgrade);

    /// <summary>None while another subject is shown.</summary>
    public ResearchTreeUpgradeOptionButton? BomberUnlockButton =>
        researchTreeUpgradeOptionButtons.Find(option => option.CurrentPurchasableUpgrade is { } upgrade && isBomberUnlock(upgrade));

    /// <summary>Leaves the player nothing to choose but the airstrike.</summary>
    public void disableAllUpgradeExceptCommandCentreBomberUnlock()
    {
        // There is no fallback: one of the subject buttons must offer a bomber unlock, since
        // displayUpgradeButtons can't work with null.
        var subject = upgradeSubjectButtons.Find(button => button.UpgradeOptions.PurchasableUpgrades.Any(isBomberUnlock))!;
        // Has to come before the options are closed, because BomberUnlockButton searches only the
        // upgrades that the option buttons hold now.
        displayUpgradeButtons(subject);
        foreach (var button in upgradeSubjectButtons) button.IsSelectable = button == subject;
        foreach (var option in researchTreeUpgradeOptionButtons) option.IsSelectable = option == BomberUnlockButton;
    }

    public void enableAllUpgrades()
    {
        foreach (var button in upgradeSubjectButtons) button.IsSelectable = true;
        foreach (var option in researchTreeUpgradeOptionButtons) option.IsSelectable = true;
    }

    private static bool isBomberUnlock(PurchasableUpgrade upgrade) => upgrade is AbilityUnlockUpgrade { AbilityClass: AbilityClass.Bomber };

    private void offerToAbilityClassUnlockCallbacks(PurchasableUpgrade upgrade)
    {
        // Copied and cleared before a callback runs, so that a callback may register the next wait
        // without disturbing the loop or having it cleared.
        var waiting = onAbilityClassUnlockCallbacks.ToArray();
        onAbilityClassUnlockCallbacks.Clear();
        if (upgrade is not AbilityUnlockUpgrade unlock) return;
        foreach (var (callback, abilityClasses) in waiting)
            if (abilityClasses.Contains(unlock.AbilityClass)) callback();
    }
}
