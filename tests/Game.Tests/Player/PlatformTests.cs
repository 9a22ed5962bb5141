/*
 * Plays through what can happen to a tower platform in Karst Landing: delivery, upgrade, sale,
 * loss, and an order without a ship. The constructor picks two free platforms and notes how many
 * towers stand already. New towers go through order, which requests a menu step and has a cargo
 * ship bring it, while an upgrade of a standing tower goes to deploy directly. As this takes
 * seconds of game time, the tests wait with runUntil, which fails once its limit is reached.
 */
using Redoubt.Content;
using Redoubt.Engine;
using Redoubt.Engine.Tests;

namespace Redoubt.Tests.Player;

/// <summary>What the player does on platforms, in a real level.</summary>
public sealed class PlatformTests : EngineTest
{
    private readonly List<string> events = [];
    private readonly PlayerUnitManager playerUnits;
    private readonly TowerPlatform platform;
    private readonly TowerPlatform other;
    private readonly int towersAtFirst;

    public PlatformTests()
    {
        GameContent.define();
        Scenes.load("Karst Landing");
        runFrames(5);
        playerUnits = PlayerUnitManager.Instance;
        // The level must have at least two platforms without a tower.
        var free = playerUnits.listAllTowerPlatforms().Where(place => place.CurrentTower is null).ToArray();
        (platform, other) = (free[0], free[1]);
        // Later counts are compared with this one, so towers that the level brings along don't
        // matter.
        towersAtFirst = playerUnits.TotalNumberOfActiveTowers;
    }

    private static ScoreManager Score => ScoreManager.Instance;

    private static int FirstPrice => Towers.MachineGun.Levels[0].Values.Price;

    private static int SecondPrice => Towers.MachineGun.Levels[1].Values.Price;

    [Fact]
    public void aTowerIsDeliveredImprovedAndSold()
    {
        playerUnits.OnNewlyBuiltTowerBecameInteractableCallback.add(tower => events.Add($"{tower.Name} is ready"));

        order(platform, "Machine gun 1");
        // The platform is locked from the order on, before the ship has even appeared.
        Assert.False(platform.IsAvailableForSelection);
        Assert.False(platform.IsMenuActionAllowed);
        runUntil(() => Scenes.findFirst<CargoShipUnit>(includeInactive: false) is not null, 1);
        runUntil(() => platform.CurrentTower is { IsActivated: true }, 15);
        // The tower is active before the platform can be used again, hence a second wait; the
        // ready event has come by then.
        runUntil(() => platform.IsInteractable, 3);
        Assert.Equal(["Machine gun 1 is ready"], events);
        Assert.Equal(towersAtFirst + 1, playerUnits.TotalNumberOfActiveTowers);
        Assert.True(platform.CanUpgrade && platform.CanBeSold && platform.IsMenuActionAllowed);
        Assert.Equal(FirstPrice, platform.CurrentTower!.OriginalCost);

        // Tests the edge: credits equal to the price are enough, one less finds no tower.
        Assert.NotNull(playerUnits.findFirstTowerUnitThatCanBeUpgradedForCredits(SecondPrice));
        Assert.Null(playerUnits.findFirstTowerUnitThatCanBeUpgradedForCredits(SecondPrice - 1));
        // Set before the upgrade to show that the mode passes to the improved tower. After the
        // sale a new tower starts with the default again.
        platform.TargetingMode = TargetingMode.Strongest;
        events.Clear();
        var step = findStep(platform, "Machine gun 2");
        // The request comes before deploy, in the same order as for a delivery.
        platform.onUpgradeRequested(step);
        platform.deploy(step);
        Assert.False(platform.CanUpgrade);
        runUntil(() => platform.CurrentTower is { IsActivated: true } && platform.IsInteractable, 10);
        Assert.Equal(["Machine gun 2 is ready"], events);
        Assert.Equal(TargetingMode.Strongest, platform.TargetingMode);
        // The mission ends at the second level.
        Assert.DoesNotContain(platform.TowerMenuController!.AvailableMenuActions, action => action is UnitUpgrade);

        var credits = Score.Credits;
        platform.sell(0.5f);
        // The money isn't paid at the moment of the sale, but has arrived once the platform is
        // free again.
        Assert.Equal(credits, Score.Credits);
        runUntil(() => platform.IsInteractable, 10);
        // Half the price of the second level alone, without the first; integer division drops an
        // odd credit.
        Assert.Equal(credits + SecondPrice / 2, Score.Credits);
        // The label may be hidden again by now, so inactive objects are searched too.
        Assert.Equal($"+<sprite=credits>{SecondPrice / 2}", Scenes.findFirst<TextAwardVisualisationController>(includeInactive: true)!
            .SceneObject.getComponentInChildren<TextLabel>(includeInactive: true)!.Text);
        Assert.Null(platform.CurrentTower);
        Assert.Equal(towersAtFirst, playerUnits.TotalNumberOfActiveTowers);

        order(platform, "Machine gun 1");
        runUntil(() => platform.CurrentTower is { IsActivated: true }, 15);
        Assert.Equal(TargetingMode.Default, platform.TargetingMode);
        runUntil(() => Scenes.findFirst<CargoShipUnit>(includeInactive: false) is null, 15);
        Assert.Empty(Logged);
    }

    [Fact]
    public void aDestroyedTowerLeavesItsPlatformFree()
    {
        order(platform, "Artillery 1");
        order(other, "Machine gun 1");
        runUntil(() => playerUnits.TotalNumberOfActiveTowers == towersAtFirst + 2, 15);
        // Waits until building is over, so that the damage hits a finished tower.
        runUntil(() => platform.IsInteractable, 3);
        var lost = platform.CurrentTower!;
        lost.AttackableTarget!.applyDamage(10000, applyCreditsIfKilled: false, showHealthBar: false);
        runFrames(5);
        Assert.Null(platform.CurrentTower);
        // A loss frees the platform within five frames, with no waiting as after a sale.
        Assert.True(platform.IsMenuActionAllowed);
        Assert.Equal(towersAtFirst + 1, playerUnits.TotalNumberOfActiveTowers);
        Assert.True(other.CurrentTower!.IsActivated);

        // The next one here is as good as new.
        order(platform, "Artillery 1");
        runUntil(() => platform.CurrentTower is { IsActivated: true }, 15);
        // Neither the damage nor the destroyed state of the lost tower may carry over to its
        // successor.
        Assert.Equal(1, platform.CurrentTower!.AttackableTarget!.HealthFraction);
        Assert.True(platform.CurrentTower.AttackableTarget.CanBeAttacked);
        Assert.Empty(Logged);
    }

    [Fact]
    public void anOrderThatNoShipCanBringIsPlacedAtOnce()
    {
        var ships = CargoShipManager.Instance;
        // Moves the bounds for ship paths far from the level, so that no entry point is found.
        ships.pathBoundingCollider.Transform.Position = new(0, 500, 0);
        order(platform, "Machine gun 1");
        Assert.Contains(Logged, line => line.Contains("Could not find path entry point"));
        // The tower must come all the same, and within 6 seconds instead of the 15 granted to a
        // ship.
        runUntil(() => platform.CurrentTower is { IsActivated: true }, 6);
    }

    private static void order(TowerPlatform platform, string tower)
    {
        var step = findStep(platform, tower);
        platform.onUpgradeRequested(step);
        CargoShipManager.Instance.deliverUpgrade(platform, step);
    }

    /// <summary>
    /// Throws unless the menu offers just one upgrade of that name, so a test can't order what the
    /// player couldn't.
    /// </summary>
    private static UnitUpgrade findStep(TowerPlatform platform, string tower) =>
        platform.TowerMenuController!.AvailableMenuActions.OfType<UnitUpgrade>().Single(step => step.UpgradeTemplate!.Name == tower);

    private static void runUntil(Func<bool> isDone, float seconds)
    {
        // The condition is asked before each step of 0.05 seconds, so one that already holds lets
        // no time pass.
        for (var time = 0f; time < seconds; time += 0.05f)
        {
            if (isDone()) return;
            runFrames(1, 0.05f);
        }

        Assert.Fail($"It takes longer than {seconds} seconds.");
    }
}
