/*
 * Checks the research tree's data and what becomes of purchases when they are registered, saved,
 * loaded, sold or deleted. xUnit builds the class anew for each test, so the constructor wipes the
 * saved files, sets up tech points and experience, and then calls restart() for a manager that
 * finds no purchases to load. Tests that need to see the saved state call restart() again, which
 * replaces the research manager but leaves the two point managers running.
 */
using Redoubt.Content;
using Redoubt.Engine;

namespace Redoubt.Tests.Progression;

/// <summary>Owning, selling and saving.</summary>
public sealed class ResearchTests : GameTest
{
    /// <summary>
    /// The first four are ids in the research tree; FirstPoints is the balance that refunds are
    /// added to.
    /// </summary>
    private const int MachineGunDamage = 100, AirDrone = 410, AirDroneSpeed = 530, RoofGunRange = 440, FirstPoints = 20;

    private readonly TechPointsManager techPoints;
    private readonly ExperiencePointsManager experience;
    private PurchasedUpgradeManager research;

    public ResearchTests()
    {
        PersistenceManager.deleteAll();
        var holder = new SceneObject("Progress");
        techPoints = holder.add<TechPointsManager>();
        techPoints.Points = FirstPoints;
        experience = holder.add<ExperiencePointsManager>(manager => manager.sharedExperiencePointLevelsDefinition = ExperienceLevels.All);
        research = restart();
    }

    [Fact]
    public void theTreeIsWhole()
    {
        var upgrades = ResearchTree.All.AllPurchasableUpgrades;
        Assert.Equal(upgrades.Length, upgrades.Select(upgrade => upgrade.Id).Distinct().Count());
        // The null-forgiving operator in find() does nothing at run time, so an unknown
        // prerequisite id arrives here as null.
        Assert.All(upgrades.SelectMany(upgrade => upgrade.PrerequisiteUpgradeIds), id => Assert.NotNull(find(id)));
        // The first visit to the tree buys it with the first five points.
        Assert.True(find(420) is { Cost: 5, RequiredExperienceLevel: 1, PrerequisiteUpgradeIds: [] });
        Assert.Equal(["Damage\n+10%", "Cost\n-10%", "Quick Repair\n+50%", "Recharge\n-20%", "Reuse x2", "Level 2"],
            new[] { 0, 30, 450, 600, 640, 400 }.Select(id => find(id).UpgradeDescShort));
    }

    [Fact]
    public void purchasesStayUntilAllAreSoldForTheirFullPrice()
    {
        // Each kind is saved in a list of its own.
        var upgrades = ResearchTree.All.AllPurchasableUpgrades;
        foreach (var upgrade in upgrades) research.registerNewPurchase(upgrade);
        research = restart();
        Assert.All(upgrades, upgrade => Assert.True(research.isOwned(upgrade)));

        research.OnAllPurchaseSoldCallback.add(() => Events.Add("sold"));
        research.sellAllPurchases();
        // Registering takes no points: the balance is still 20 at the sale, so the refund ends at
        // 20 plus the sum of the costs.
        Assert.Equal((FirstPoints + upgrades.Sum(upgrade => upgrade.Cost), "sold"), (techPoints.Points, takeEvents()));
        Assert.False(restart().isOwned(AirDrone));
    }

    [Fact]
    public void aWrongEntryInTheFileCostsNobodyTheRightOne()
    {
        PersistenceManager.save(new PurchasesForSerialisation
        {
            UnitWeaponUpgrades = [new(MachineGunDamage), new(MachineGunDamage)],
            UnitCostUpgrades = [new(MachineGunDamage), new(999)],
        });
        research = restart();
        // Of the four entries two are reported, and the sale below pays for the upgrade once
        // although its id stands in the file three times.
        Assert.Equal(2, Logged.Count(text => text.Contains("Attempting to remove invalid upgrade with id [")));
        research.sellAllPurchases();
        Assert.Equal(FirstPoints + find(MachineGunDamage).Cost, techPoints.Points);
    }

    [Fact]
    public void deletedProgressTakesResearchWithIt()
    {
        research.registerNewPurchase(find(MachineGunDamage));
        research.OnAllPurchaseSoldCallback.add(() => Events.Add("sold"));
        PersistenceManager.deleteAll();
        // Deleting is no sale: the balance drops to 0 instead of rising by the price, yet the sold
        // callback runs.
        Assert.Equal((false, 0, "sold"), (research.isOwned(MachineGunDamage), techPoints.Points, takeEvents()));
    }

    [Fact]
    public void whatIsMissingIsNamed()
    {
        Assert.Equal("Experience Level Required: 2", research.getLockedText(find(RoofGunRange)));
        experience.Points = 2000;
        // The level is named before the prerequisite; the missing upgrade shows only once 2000
        // experience points have met the level.
        Assert.Equal("Upgrade Required: Machine Gun", research.getLockedText(find(RoofGunRange)));
        research.registerNewPurchase(find(430));
        Assert.Null(research.getLockedText(find(RoofGunRange)));

        Assert.True(research.canPurchase(find(RoofGunRange)));
        techPoints.Points = 2;
        Assert.False(research.canPurchase(find(RoofGunRange)));
        techPoints.Points = 3;
        research.registerNewPurchase(find(RoofGunRange));
        Assert.False(research.canPurchase(find(RoofGunRange)));
    }

    [Fact]
    public void aLockedSubjectSellsNothing()
    {
        experience.Points = 100_000;
        research.registerNewPurchase(find(AirDrone));
        Assert.True(research.canPurchase(find(AirDroneSpeed)));
        research.sellAllPurchases();
        // The sale leaves at least the 20 points that sufficed above, so the lost prerequisite is
        // what refuses the purchase.
        Assert.Equal(("Upgrade Required: Air Drone", false), (research.getLockedText(find(AirDroneSpeed)), research.canPurchase(find(AirDroneSpeed))));
    }

    private static PurchasableUpgrade find(int id) => ResearchTree.All.getPurchasableUpgrade(id)!;

    /// <summary>As when the game starts again.</summary>
    private PurchasedUpgradeManager restart()
    {
        // The field is null on the constructor's call. The old manager goes before its successor
        // is made, and the caller must store the result, as the field isn't set here.
        research?.SceneObject.destroyImmediately();
        var manager = new SceneObject("Research").add<PurchasedUpgradeManager>(manager =>
            manager.sharedPurchasableUpgradeRegistry = ResearchTree.All);
        runFrames();
        return manager;
    }
}
