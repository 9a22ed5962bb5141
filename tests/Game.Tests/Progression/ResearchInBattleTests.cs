/*
 * Measures what bought research does in a loaded mission: damage dealt, prices, unlocked steps and
 * the values of abilities. For damage, fight puts one tower and one sturdy enemy on the field and
 * returns the health lost, first without research and then with one upgrade at a time. Purchases
 * are registered with the manager held in research. Where a change is looked for in the next
 * battle, buy loads the mission again and takes the manager of the new scene.
 */
using Redoubt.Content;
using Redoubt.Engine;
using Redoubt.Engine.Tests;
using Redoubt.Tests.Units;

namespace Redoubt.Tests.Progression;

/// <summary>What research changes, measured in a real mission with it and without.</summary>
public sealed class ResearchInBattleTests : EngineTest
{
    /// <summary>
    /// Not readonly, because buy replaces it with the manager of the newly loaded scene.
    /// </summary>
    private PurchasedUpgradeManager research;

    public ResearchInBattleTests()
    {
        GameContent.define();
        research = beginMission();
    }

    [Fact]
    public void towersHurtMoreFireFasterAndReachFarther()
    {
        foreach (var tower in Towers.Buildable.Select(family => family.Levels[0]).Append(Towers.RoofGun))
        {
            var reach = tower.Values.Range.Max;
            // This is well inside the reach, while 1.05 times the reach plus 0.1 lies just
            // outside. For a reach of 10 the two distances are 8 and 10.6.
            var usual = fight(tower, reach * 0.8f);
            // Besides proving that the tower fires, this keeps the divisor of the gain below from
            // being zero.
            Assert.True(usual > 0, tower.Name);
            Assert.Equal(0, fight(tower, reach * 1.05f + 0.1f));
            foreach (var upgrade in ResearchTree.All.AllPurchasableUpgrades.OfType<UnitWeaponUpgrade>())
            {
                if (upgrade.UnitClass != tower.Values.UnitClass) continue;
                research.registerNewPurchase(upgrade);
                var isRange = upgrade is UnitWeaponRangeUpgrade;
                // A range upgrade is tried where the tower did no damage before, so any damage
                // proves it. The others are tried at the usual distance and must add about a
                // tenth, between 8% and 12%.
                var gain = fight(tower, isRange ? reach * 1.05f + 0.1f : reach * 0.8f) / usual;
                Assert.True(isRange ? gain > 0 : gain is > 1.08f and < 1.12f, $"{tower.Name}, upgrade {upgrade.Id}: {gain}");
                // Sold again so that the next upgrade is measured alone.
                research.sellAllPurchases();
            }
        }

        Assert.Empty(Logged);
    }

    [Fact]
    public void stepsCostLess()
    {
        foreach (var family in Towers.Buildable)
        {
            var step = family.Levels[1].Step.read<TowerUpgrade>()!;
            // Read before the purchase, because the same step gives a lower Cost as soon as the
            // upgrade is owned.
            var usual = step.Cost;
            // Purchases for earlier families are kept, yet each step falls by just a tenth, so an
            // upgrade counts for its own unit class alone. A cost of 200 would become 180.
            research.registerNewPurchase(ResearchTree.All.AllPurchasableUpgrades.OfType<UnitCostUpgrade>()
                .Single(upgrade => upgrade.UnitClass == step.UnitClass));
            Assert.Equal((int)MathF.Round(usual * 0.9f), step.Cost);
        }
    }

    [Fact]
    public void theCommandCentreOffersWhatResearchHasUnlocked()
    {
        Assert.Equal("", listSteps());
        buy(400);
        Assert.Equal("CommandCentreUpgrade", listSteps());
        buy(430);
        Assert.Equal("CommandCentreTurretUpgrade CommandCentreUpgrade", listSteps());

        // Finds the command centre anew on each call, since buy loads the scene again, and names
        // the types of its unlocked steps in the order of the menu.
        static string listSteps() => string.Join(' ', CommandCentreManager.Instance.CommandCentre!.SceneObject
            .getComponentInChildren<UnitMenuController>(includeInactive: false)!
            .AvailableMenuActions.OfType<UnitUpgrade>().Where(step => !step.IsLocked).Select(step => step.GetType().Name));
    }

    [Fact]
    public void abilitiesAskForTheirs()
    {
        // Without research the quick repair can be used, while the drone and the bomber are
        // locked.
        Assert.Equal((true, true, false), (research.isAbilityLocked(AbilityClass.AirDrone), research.isAbilityLocked(AbilityClass.Bomber),
            research.isAbilityLocked(AbilityClass.QuickRepair)));
        // Without research both values are 0, which stands for no boost, even for the one called a
        // multiplier.
        Assert.Equal((0, 0), (research.getAbilityExecutionsPerChargeMultiplier(AbilityClass.Bomber),
            research.getAbilityLengthBoostFraction(AbilityClass.QuickRepair)));
        // With the whole tree bought, a 0 in the lists below marks an ability or unit that no
        // upgrade helps in that respect.
        foreach (var upgrade in ResearchTree.All.AllPurchasableUpgrades) research.registerNewPurchase(upgrade);

        Assert.False(research.isAbilityLocked(AbilityClass.AirDrone) || research.isAbilityLocked(AbilityClass.Bomber));
        Assert.Equal([0.5f, 0.25f, 0.3f, 0], new[]
        {
            AbilityClass.QuickRepair, AbilityClass.AirDrone, AbilityClass.AirDroneRocketAttack, AbilityClass.Bomber,
        }.Select(research.getAbilityLengthBoostFraction));
        Assert.Equal([0.2f, 0.2f, 0], new[] { AbilityClass.AirDrone, AbilityClass.Bomber, AbilityClass.QuickRepair }
            .Select(research.getAbilityRechargeTimeReductionFraction));
        Assert.Equal([2, 2, 0], new[] { AbilityClass.AirDroneShield, AbilityClass.Bomber, AbilityClass.AirDrone }
            .Select(research.getAbilityExecutionsPerChargeMultiplier));
        Assert.Equal([0.25f, 0.25f, 0], new[] { UnitClass.AirDrone, UnitClass.Bomber, UnitClass.MachineGun }
            .Select(research.getUnitSpeedBoostFraction));
        Assert.Equal([610, 630], research.listUnitWeaponUpgrades(UnitClass.Bomber).Select(upgrade => upgrade.Id));
    }

    /// <summary>
    /// The damage that a tower does to somebody who stands at a distance for ten minutes and then leaves: quicker fire burns on
    /// for longer.
    /// </summary>
    private static float fight(TowerLevel level, float distance)
    {
        // Large enough to outlast the fight: the death of the enemy would cap the damage and spoil
        // the ratios.
        const float health = 1e5f;
        var tower = ResourceManager.Instance.loadInstance(level.Template, BattleGround.at(default))
            .getComponent<TowerUnit>()!;
        runFrames();
        tower.onTowerBuildComplete();
        var enemy = UnitTest.createUnit(configure: unit =>
        {
            unit.Transform.Position = BattleGround.at(new(distance, 0));
            unit.getComponent<TestTarget>()!.baseHealth = health;
        });
        // At 60 frames a second these are the ten minutes.
        runFrames(36000);
        // The enemy is now far away, and the 4000 frames let the burning run out and count towards
        // the damage.
        enemy.Transform.Position = BattleGround.at(new(100, 0));
        runFrames(4000);
        var damage = health - enemy.Target.Health;
        // Both must go before the next fight, which would otherwise find a second target and a
        // second tower on the same field.
        enemy.SceneObject.destroy();
        tower.SceneObject.destroy();
        runFrames(2);
        return damage;
    }

    private static PurchasedUpgradeManager beginMission()
    {
        Scenes.load(Levels.KarstLanding.Name);
        runFrames(5);
        return PurchasedUpgradeManager.Instance;
    }

    /// <summary>Between two missions.</summary>
    private void buy(int id)
    {
        research.registerNewPurchase(ResearchTree.All.getPurchasableUpgrade(id)!);
        research = beginMission();
    }
}
