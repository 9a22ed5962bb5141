/*
 * Tests how the command centre loses and regains health, shows its damage, and upgrades itself and
 * its gun. The constructor loads Karst Landing, keeps the centre with its target, and empties the
 * research registry so that no upgrade is locked. Tests then hurt the target directly and let time
 * pass with run. Upgrades are taken from the centre's own menu through findStep and handed to
 * deploy, after which the menu offers different steps.
 */
using Redoubt.Content;
using Redoubt.Engine;
using Redoubt.Engine.Tests;

namespace Redoubt.Tests.Player;

public sealed class CommandCentreTests : EngineTest
{
    private readonly CommandCentre centre;
    /// <summary>
    /// Stays valid when the centre reaches its second level; the tests go on reading health from
    /// it.
    /// </summary>
    private readonly AttackableTarget target;

    public CommandCentreTests()
    {
        GameContent.define();
        Scenes.load("Karst Landing");
        runFrames(5);
        centre = CommandCentreManager.Instance.CommandCentre!;
        target = centre.AttackableTarget!;
        // Where nothing can be researched nothing is locked.
        PurchasedUpgradeManager.Instance.sharedPurchasableUpgradeRegistry = new();
    }

    [Fact]
    public void oneHealthPointComesBackInFifteenSeconds()
    {
        // Full health is 20 here. At 14 seconds the first point is still missing, at 16 it is
        // back.
        hurt(2);
        run(14);
        Assert.Equal(18, target.Health);
        run(2);
        Assert.Equal(19, target.Health);

        // Five times as fast, for ten seconds.
        hurt(10);
        // One point now takes 15 / 5 = 3 seconds, so 9.5 seconds bring three: 19 - 10 + 3 = 12.
        // After the tenth second the normal 15 must apply again.
        CommandCentreManager.Instance.executeQuickRepair(5, 10);
        run(9.5f);
        Assert.Equal(12, target.Health);
        run(1);
        Assert.Equal(15, centre.HealthRegenerationTimePerHealthPoint);
        Assert.Empty(Logged);
    }

    [Fact]
    public void itIsNotMendedUnderTheHandsOfTheLastEnemies()
    {
        var waves = EnemyWaveSpawnManager.Instance;
        hurt(2);
        // The centre is entered as its own attacker, so it counts as attacked with no enemy near.
        // That alone doesn't stop the mending.
        target.Attackers.onAttackStart(centre, doShowHealthBar: false);
        run(16);
        Assert.Equal(19, target.Health);
        while (!waves.IsLastWave) waves.spawnNextWave();
        // With the last wave called and cut short, the open attack does hold the health at 19,
        // until onAttackEnd closes it.
        Scenes.findFirst<EnemyPrimaryWaveSpawner>(includeInactive: false)!.abortCurrentWave();
        run(16);
        Assert.Equal(19, target.Health);
        target.Attackers.onAttackEnd(0);
        run(16);
        Assert.Equal(20, target.Health);
    }

    [Fact]
    public void itsPictureTellsItsHealth()
    {
        var picture = Scenes.findFirst<CommandCentreSpriteDamageController>(includeInactive: false)!.getComponent<SpriteRenderer>()!;
        var stages = Art.CommandCentre.Level1;
        // The damage adds up: from 20 the health goes to 13, 12, 7, 6, 1 and 0. The picture thus
        // changes at 60 percent, at 30 percent and at nothing.
        foreach (var (damage, stage) in new[] { (7, 0), (1, 1), (5, 1), (1, 2), (5, 2), (1, 3) })
        {
            hurt(damage);
            Assert.Equal(stages[0, stage], picture.Sprite);
        }

        Assert.False(centre.IsAvailableForSelection);
        // Longer than the 15 seconds that a point takes, to show that a destroyed centre doesn't
        // mend.
        run(20);
        Assert.Equal(0, target.Health);
    }

    [Theory]
    [InlineData(2)]
    [InlineData(0.2f)]
    public void itsBurstPipeBlowsOnlyWhileItIsHurt(float seconds)
    {
        var steam = Scenes.findFirst<CommandCentreHealthTriggeredSpriteAnimation>(includeInactive: false)!;
        // Down to 12 of 20 the pipe blows; the next 6 points of damage must end it, whether the
        // steam has blown for long or only just begun.
        hurt(8);
        run(seconds);
        Assert.NotNull(steam.SpriteRenderer!.Sprite);
        hurt(6);
        run(2);
        Assert.Null(steam.SpriteRenderer.Sprite);
    }

    [Fact]
    public void itsPipeBurstsAgainWhenItIsHurtBeforeTheSteamIsGone()
    {
        var steam = Scenes.findFirst<CommandCentreHealthTriggeredSpriteAnimation>(includeInactive: false)!;
        hurt(8);
        run(2);
        target.regenerateHealth(8);
        // Too short for the old steam to vanish, so the second burst begins while the first is
        // still ending. It must not be swept away with it.
        run(0.1f);
        hurt(8);
        run(6);
        Assert.NotNull(steam.SpriteRenderer!.Sprite);
    }

    [Fact]
    public void itsGunMovesToTheSecondLevel()
    {
        centre.deploy(findStep<CommandCentreTurretUpgrade>());
        run(3);
        var gun = centre.Turret!;
        Assert.True(gun.IsWeaponsFree);
        var towers = PlayerUnitManager.Instance;
        var numberOfTowers = towers.TotalNumberOfActiveTowers;
        Assert.DoesNotContain(listSteps(), step => step is CommandCentreTurretUpgrade);

        // Leaves 5 health, so that the 32 found later shows that the new level starts at full
        // health.
        hurt(15);
        centre.deploy(findStep<CommandCentreUpgrade>());
        run(0.5f);
        // The gun holds its fire while the centre is rebuilt around it.
        Assert.False(gun.IsWeaponsFree);
        run(6);
        Assert.Equal(32, target.Health);
        Assert.Empty(listSteps());
        Assert.True(centre.Turret is { IsWeaponsFree: true, IsActivated: true });
        // Asks the centre for its gun again and expects it under the second level's object. The
        // move must not count as one more tower.
        Assert.Equal("Level 2", centre.Turret!.SceneObject.Parent!.Parent!.Name);
        Assert.Equal(numberOfTowers, towers.TotalNumberOfActiveTowers);
        Assert.Empty(Logged);
    }

    [Fact]
    public void itsGunOutlivesTheShieldOfADrone()
    {
        centre.deploy(findStep<CommandCentreTurretUpgrade>());
        run(3);
        var gun = centre.Turret!;
        // Taking the shield away must not leave the gun destructible: it stays active after far
        // more damage than a tower bears.
        gun.startShielding();
        gun.stopShielding();
        gun.AttackableTarget!.applyDamage(1000, applyCreditsIfKilled: false, showHealthBar: false);
        run(1);
        Assert.True(gun is { IsActivated: true, AttackableTarget.CanBeAttacked: true });
    }

    [Fact]
    public void itsGunScattersIntoACrowdAtTheDoor()
    {
        centre.deploy(findStep<CommandCentreTurretUpgrade>());
        run(3);
        var enemies = EnemyUnitManager.Instance;
        AttackableTarget[] crowd = [.. from side in new[] { -0.5f, 0, 0.5f }
                                       select enemies.loadInstance(Enemies.Crusher.Template, centre.Position + BattleGround.at(new(side, -1.9f)), false).AttackableTarget!];
        run(8);
        // Two of the three must be hurt, since one alone could be the work of a plain shot.
        Assert.True(crowd.Count(one => one.Health < one.FullHealthValue) >= 2);
        Assert.Empty(Logged);
    }

    [Fact]
    public void aLevelMayKeepItAsItIs()
    {
        Scenes.load("Test range");
        runFrames(5);
        // The registry is emptied again for the newly loaded level, and the centre is fetched from
        // its manager, as the field belongs to the level before.
        PurchasedUpgradeManager.Instance.sharedPurchasableUpgradeRegistry = new();
        var menu = CommandCentreManager.Instance.CommandCentre!.SceneObject.getComponentInChildren<UnitMenuController>(includeInactive: false)!;
        Assert.IsType<CommandCentreTurretUpgrade>(Assert.Single(menu.AvailableMenuActions));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void theStartButtonComesBackOnlyIfItIsStillWanted(bool isCalledElsewhere)
    {
        centre.deploy(findStep<CommandCentreUpgrade>());
        // Waits for the second level by its full health of 32, for at most 200 steps of 0.05
        // seconds, or 10 seconds.
        for (var i = 0; target.FullHealthValue < 32; i++)
        {
            Assert.True(i < 200);
            run(0.05f);
        }

        run(1);
        // Starts the first wave before the button has come back; it then has nothing left to start
        // and must stay away.
        if (isCalledElsewhere) EnemyWaveSpawnManager.Instance.spawnNextWave(expectedWaveNumber: 1);
        run(3);
        Assert.Equal(isCalledElsewhere, Scenes.findFirst<CommandCentreWaveStartButton>(includeInactive: false) is null);
        Assert.Empty(Logged);
    }

    /// <summary>
    /// Cuts off a fraction of a step: 0.2 seconds are 4 steps of 0.05.
    /// </summary>
    private static void run(float seconds) => runFrames((int)(seconds / 0.05f), 0.05f);

    private IEnumerable<UnitUpgrade> listSteps() =>
        centre.SceneObject.getComponentInChildren<UnitMenuController>(includeInactive: false)!.AvailableMenuActions.OfType<UnitUpgrade>();

    /// <summary>
    /// Compares the exact type, so a derived step doesn't match, and throws unless the menu offers
    /// just one.
    /// </summary>
    private T findStep<T>() where T : UnitUpgrade => (T)listSteps().Single(step => step.GetType() == typeof(T));

    /// <summary>
    /// Works at once, with no frame in between, so the picture test sees the direct answer to the
    /// damage.
    /// </summary>
    private void hurt(float damage) => target.applyDamage(damage, applyCreditsIfKilled: false, showHealthBar: false);
}
