using Redoubt.Engine;

namespace Redoubt;

/// <summary>The research that the player owns. What it changes in battle is told by the other half.</summary>
public sealed partial class PurchasedUpgradeManager : SingletonManager
{
    public SharedPurchasableUpgradeRegistry sharedPurchasableUpgradeRegistry = null!;

    /// <summary>In the order of their purchase.</summary>
    private readonly List<PurchasableUpgrade> purchasedUpgrades = [];

    /// <summary>Nothing is owned any more.</summary>
    public Callback OnAllPurchaseSoldCallback { get; } = new();

    public bool IsAnythingOwned => purchasedUpgrades.Count > 0;

    public bool isOwned(PurchasableUpgrade upgrade) => purchasedUpgrades.Contains(upgrade);

    public bool isOwned(int id)
    {
        foreach (var upgrade in purchasedUpgrades)
            if (upgrade.Id == id) return true;
        return false;
    }

    /// <summary>What the player lacks besides tech points, in his words; none when nothing.</summary>
    public string? getLockedText(PurchasableUpgrade upgrade)
    {
        if (ExperiencePointsManager.Instance.getCurrentExperienceLevel() < upgrade.RequiredExperienceLevel)
            return $"Experience Level Required: {upgrade.RequiredExperienceLevel}";
        return getMissingUpgradeText(upgrade.PrerequisiteUpgradeIds)
            ?? getMissingUpgradeText(sharedPurchasableUpgradeRegistry.getSubject(upgrade).PrerequisiteUpgradeIds);
    }

    /// <summary>None when all are owned.</summary>
    public string? getMissingUpgradeText(IReadOnlyList<int> prerequisiteUpgradeIds)
    {
        foreach (var id in prerequisiteUpgradeIds)
            if (!isOwned(id)) return $"Upgrade Required: {getAvailableUpgradeShortName(id)}";
        return null;
    }

    public string? getAvailableUpgradeShortName(int id) => sharedPurchasableUpgradeRegistry.getPurchasableUpgrade(id)?.UpgradeDescShort;

    public bool canPurchase(PurchasableUpgrade upgrade) =>
        !isOwned(upgrade) && TechPointsManager.Instance.Points >= upgrade.Cost && getLockedText(upgrade) is null;

    /// <summary>Who sells it takes the tech points.</summary>
    public void registerNewPurchase(PurchasableUpgrade upgrade)
    {
        purchasedUpgrades.Add(upgrade);
        save();
    }

    /// <summary>For the full price of each.</summary>
    public void sellAllPurchases()
    {
        var refund = purchasedUpgrades.Sum(upgrade => upgrade.Cost);
        purchasedUpgrades.Clear();
        // Whoever ends the game between the two files gains rather than loses.
        TechPointsManager.Instance.addTechPoints(refund);
        save();
        OnAllPurchaseSoldCallback.invoke();
    }

    protected override void onRegistered()
    {
        base.onRegistered();
        load();
        PersistenceManager.OnSerialisedDataDeletedCallback.add(onSerialisedDataDeleted);
    }

    protected override void onDestroyed()
    {
        PersistenceManager.OnSerialisedDataDeletedCallback.remove(onSerialisedDataDeleted);
        base.onDestroyed();
    }

    /// <summary>Leaves out what the game doesn't know, and what a list holds that it doesn't belong to.</summary>
    private void load()
    {
        var purchases = PersistenceManager.load<PurchasesForSerialisation>() ?? new();
        foreach (var list in purchases.AllLists)
        {
            foreach (var id in list.Select(purchase => purchase.Id))
            {
                var upgrade = sharedPurchasableUpgradeRegistry.getPurchasableUpgrade(id);
                if (upgrade?.listIn(purchases) != list) Log.warning(formatLogMessage($"Attempting to remove invalid upgrade with id [{id}]"));
                else if (!isOwned(upgrade)) purchasedUpgrades.Add(upgrade);
            }
        }
    }

    private void save()
    {
        var purchases = new PurchasesForSerialisation();
        foreach (var upgrade in purchasedUpgrades) purchases.add(upgrade);
        PersistenceManager.save(purchases);
    }

    private void onSerialisedDataDeleted()
    {
        purchasedUpgrades.Clear();
        OnAllPurchaseSoldCallback.invoke();
    }
}
