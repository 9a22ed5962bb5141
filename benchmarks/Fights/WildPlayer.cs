/*
 * Once its time has come, act carries out one randomly drawn order against the running level and
 * draws the moment of the next. The orders and the mishaps among them share one seeded generator,
 * so the same seed and the same course of the game give the same orders. An order that needs a
 * target draws it first and tests afterwards whether it can be obeyed; if not, nothing happens and
 * the pause passes all the same.
 */
using Redoubt.Content;
using Redoubt.Engine;

namespace Redoubt.Benchmarks;

/// <summary>Gives orders without any sense, most of all for walls, while a bot plays on as well as it can.</summary>
internal sealed class WildPlayer
{
    /// <summary>Seconds from one order to the next: at once, soon, or when their effects are over.</summary>
    private static readonly float[] pauses = [0.2f, 3, 15];

    private readonly Random chance;
    private readonly Action[] orders;
    private readonly List<EnemyUnit> enemies = [];
    /// <summary>
    /// In time since the level was loaded, so its first 20 seconds pass without orders.
    /// </summary>
    private float nextOrder = 20;

    public WildPlayer(int seed)
    {
        chance = new(seed);
        // How often an entry stands here is its chance: walls rise in 4 of 15 draws and are torn
        // down in 2.
        orders =
        [
            raiseWall, raiseWall, raiseWall, raiseWall, tearDownWall, tearDownWall,
            sellTower, attackSpecially, attackSpecially, strikeFromTheAir, callDrone, repair, callWave,
            () => Mishaps.silenceTower(chance), () => Mishaps.destroyTower(chance),
        ];
    }

    public void act()
    {
        if (TimeManager.TimeSinceLevelLoaded < nextOrder) return;
        // The factor lies between 0.5 and 1.5, so a pause of 3 seconds becomes 1.5 to 4.5.
        nextOrder = TimeManager.TimeSinceLevelLoaded + pauses[chance.Next(pauses.Length)] * (0.5f + chance.NextSingle());
        orders[chance.Next(orders.Length)]();
    }

    /// <summary>Charged or not, so that there are many.</summary>
    private void raiseWall()
    {
        if (pickWall() is { IsMenuActionAllowed: true } place && place.menuController.getUpgradeOfType<UnitUpgrade>() is { } step) place.deploy(step);
    }

    private void tearDownWall() =>
        pickWall()?.FortificationPlatformWall?.AttackableTarget?.applyDamage(1e9f, applyCreditsIfKilled: false, showHealthBar: true);

    private void sellTower()
    {
        if (pickPlatform() is { IsAvailableForSelection: true, CanBeSold: true } platform) platform.sell(UpgradeManager.TowerSaleFractionOfOriginalCost);
    }

    private void attackSpecially()
    {
        if (pickPlatform()?.CurrentTower is not { IsSpecialAttackAvailable: true } tower) return;
        if (PlanningPlayer.needsPlace(tower)) tower.attackSpecial(pickTarget().Position);
        else tower.attackSpecial();
    }

    private void strikeFromTheAir() => BomberManager.Instance.executeBombingRun(pickTarget().Position);

    private void callDrone()
    {
        if (pickPlatform() is { CurrentTower.TakesOrders: true } platform) AirDroneManager.IfPresent?.callAirDrone(platform);
    }

    private static void repair()
    {
        if (Scenes.findFirst<CommandCentreQuickRepairButton>(includeInactive: true) is { IsLocked: false, IsFullyCharged: true } repair) repair.Button.click();
    }

    private static void callWave()
    {
        if (EnemyWaveSpawnManager.Instance is { CurrentWaveNumber: > 0, ScheduledTimeUntilNextWave: > 0 } waves) waves.tryCallNextWave();
    }

    private FortificationPlatformBase? pickWall() => pick(PlayerUnitManager.Instance.FortificationPlatformBases);

    private TowerPlatform? pickPlatform() => pick([.. PlayerUnitManager.Instance.listAllTowerPlatforms()]);

    /// <summary>
    /// An enemy that can be attacked, or one of the player's buildings if there is none. The list
    /// is a field so that it can be reused, and is emptied so that it holds no units between
    /// orders.
    /// </summary>
    private Unit pickTarget()
    {
        Scenes.findAll(enemies, includeInactive: false);
        enemies.RemoveAll(static enemy => enemy.AttackableTarget is not { CanBeAttacked: true });
        var target = pick(enemies);
        enemies.Clear();
        return target ?? Mishaps.pickBuilding(chance);
    }

    /// <summary>
    /// Null for an empty list, which the callers must expect.
    /// </summary>
    private T? pick<T>(IReadOnlyList<T> units) where T : Unit => units.Count == 0 ? null : units[chance.Next(units.Count)];
}
