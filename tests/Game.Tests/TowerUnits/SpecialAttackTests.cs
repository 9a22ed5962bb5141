/*
 * Plays whole special attacks of towers in a loaded mission and checks how they charge, swap the
 * weapons, rest and colour the light bar of the platform. The constructor loads the mission and
 * picks a platform without a tower. Each test then calls build, which deploys a level and waits
 * until its tower is activated, and lets time pass with run. Tower is read from the platform anew
 * at each use, so it follows whoever stands there now and is null once the tower has gone.
 */
using System.Numerics;
using Redoubt.Content;
using Redoubt.Engine;
using Redoubt.Engine.Tests;
using Redoubt.Tests.Units;

namespace Redoubt.Tests.TowerUnits;

/// <summary>A gatling gun on a platform of a quiet mission, and whoever is put in front of it.</summary>
public sealed class SpecialAttackTests : EngineTest
{
    /// <summary>
    /// Seconds that one frame simulates here. The helper run turns a duration into whole frames
    /// with it, so 5.5 s become 110 frames.
    /// </summary>
    private const float Step = 0.05f;

    private static readonly TowerLevel gatlingGun = Towers.MachineGun.Levels[4];

    private readonly TowerPlatform platform;
    private readonly LightProgressBar lights;

    public SpecialAttackTests()
    {
        GameContent.define();
        Scenes.load("Karst Landing");
        runFrames(5);
        platform = PlayerUnitManager.Instance.listAllTowerPlatforms().First(place => place.CurrentTower is null);
        lights = platform.SpecialAbilityLightProgressBar!;
    }

    private TowerUnit Tower => platform.CurrentTower!;

    [Fact]
    public void theSpecialAttackChargesRunsCoolsDownAndChargesAgain()
    {
        Assert.False(lights.SceneObject.Active);
        build(gatlingGun);
        // Both weapons are kept from before the attack, since the attack exchanges them and the
        // end of the rest has to exchange them back.
        var (usual, spare) = (Tower.CurrentPrimaryWeapon, Tower.CurrentSecondaryWeapon);
        Assert.False(Tower.IsSpecialAttackAvailable);
        assertLights(Palette.Cyan, 0.01f, 0.1f);
        // A full charge takes about 120 s, so after 60 s the bar stands just past its half and
        // after 120 s it is full and amber.
        run(60);
        assertLights(Palette.Cyan, 0.5f, 0.6f);
        run(60);
        assertLights(Palette.Amber, 1, 1);

        Assert.True(Tower.IsSpecialAttackAvailable);
        Assert.True(Tower.attackSpecial());
        Assert.False(Tower.IsSpecialAttackAvailable || platform.CanBeSold);
        Assert.Equal((spare, usual), (Tower.CurrentPrimaryWeapon, Tower.CurrentSecondaryWeapon));
        // The attack lasts ten seconds, so the white bar is near its half after five. At 10.5 s
        // the attack is over and the red bar of the rest has taken its place.
        run(5);
        assertLights(Colour.White, 0.45f, 0.55f);
        Assert.True(Tower.IsWeaponsFree);
        run(5.5f);
        assertLights(Palette.Red, 1, 1);
        Assert.False(Tower.IsWeaponsFree || Tower.IsSpecialAttackInProgress);
        // Attack and rest end together at 10 + 8 = 18 s. This brings the time to 17.5 s, when the
        // weapons are still held, and the next step to 18.5 s, when they are free and a new charge
        // has just begun.
        run(7);
        Assert.False(Tower.IsWeaponsFree);
        run(1);
        Assert.True(Tower.IsWeaponsFree && platform.CanBeSold);
        Assert.Equal((usual, spare), (Tower.CurrentPrimaryWeapon, Tower.CurrentSecondaryWeapon));
        assertLights(Palette.Cyan, 0, 0.02f);
        run(121);
        Assert.True(Tower.IsSpecialAttackAvailable);
        Assert.Empty(Logged);
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(3, false)]
    [InlineData(14, false)]
    [InlineData(0, true)]
    [InlineData(3, true)]
    [InlineData(14, true)]
    public void theNextLifeBeginsAfreshWhateverWasUnderWay(float secondsAfterOrder, bool isKilled)
    {
        // The tower goes before any attack was ordered (0), in the middle of one (3 of its ten
        // seconds) or during the rest (14, which lies between 10 and 18).
        build(gatlingGun);
        var first = Tower;
        var usual = first.CurrentPrimaryWeapon;
        run(121);
        if (secondsAfterOrder > 0) Assert.True(first.attackSpecial());
        run(secondsAfterOrder);
        if (isKilled) first.AttackableTarget!.applyDamage(10000, applyCreditsIfKilled: false, showHealthBar: false);
        else build(Towers.MachineGun.Levels[0]);
        run(15);
        Assert.False(lights.SceneObject.Active);

        build(gatlingGun);
        // The same object serves again, so a charge, a swapped weapon or a rest left over from its
        // last life would show in the checks below.
        Assert.Same(first, Tower);
        Assert.Same(usual, Tower.CurrentPrimaryWeapon);
        Assert.False(Tower.IsSpecialAttackAvailable || Tower.IsSpecialAttackInProgress);
        assertLights(Palette.Cyan, 0, 0.1f);
        run(121);
        Assert.True(Tower.attackSpecial());
        // 19 s outlast the 18 s of attack and rest, so by now the usual weapon must be back.
        run(19);
        Assert.Same(usual, Tower.CurrentPrimaryWeapon);
        Assert.True(Tower.IsWeaponsFree);
        Assert.Empty(Logged);
    }

    [Fact]
    public void aTowerThatIsKilledWhileItAttacksAPlaceLeavesItsPlatform()
    {
        TowerLevel[] towers = [Towers.PlasmaGun.Levels[4], Towers.MachineGun.Levels[3], Towers.Artillery.Levels[3]];
        // All three use the same platform in turn, so each build also depends on the tower before
        // it having left.
        foreach (var level in towers)
        {
            build(level);
            run(121);
            Assert.True(Tower.attackSpecial(platform.Position + Vector3.UnitX * 2.5f));
            while (Tower.UnitPrimaryStateManager!.CurrentState is not AttackingLocationState) runFrames(1, Step);
            Tower.AttackableTarget!.applyDamage(10000, applyCreditsIfKilled: false, showHealthBar: false);
            run(1);
            Assert.Null(platform.CurrentTower);
        }
    }

    [Fact]
    public void whoeverSilencesATowerDoesSoBeyondItsRest()
    {
        build(gatlingGun);
        run(121);
        Assert.True(Tower.attackSpecial());
        run(1);
        // The attack lasts ten seconds, the rest eight.
        Tower.AttackableTarget!.suppressAnyOffensiveCapabilities();
        // 19 s after the order both attack and rest are over, so just the request made through the
        // target still holds the weapons. Ending it frees them at once, without a frame in
        // between.
        run(18);
        Assert.False(Tower.IsWeaponsFree || Tower.SpecialAbility!.IsInCoolDownPeriod);
        Tower.AttackableTarget.requestUnsuppressOffensiveCapabilities();
        Assert.True(Tower.IsWeaponsFree);
        Assert.Empty(Logged);
    }

    [Fact]
    public void theDeadTakeNoMoreOrders()
    {
        build(gatlingGun);
        run(121);
        createTarget(2.5f);
        while (Tower.UnitPrimaryStateManager!.CurrentState is not TowerActivatingState) runFrames(1, Step);
        Assert.True(platform.CanUpgrade && platform.CanBeSold && Tower.IsSpecialAttackAvailable);
        Tower.AttackableTarget!.applyDamage(10000, applyCreditsIfKilled: false, showHealthBar: false);
        // No frame has run since the kill. The tower still stands on its platform, yet it must
        // already refuse upgrade, sale and attack.
        Assert.NotNull(platform.CurrentTower);
        Assert.False(platform.CanUpgrade || platform.CanBeSold || Tower.IsSpecialAttackAvailable);
        run(5);
        Assert.Null(platform.CurrentTower);
    }

    [Fact]
    public void aTowerThatIsKilledWhileItFiresTakesNoPlaceToAttack()
    {
        build(Towers.Artillery.Levels[3]);
        run(121);
        var place = createTarget(2.5f).Position;
        while (!Tower.UnitAnimationManager!.InflictingDamage) runFrames(1, Step);
        Tower.AttackableTarget!.applyDamage(10000, applyCreditsIfKilled: false, showHealthBar: false);
        Assert.False(Tower.attackSpecial(place));
        run(5);
        Assert.Null(platform.CurrentTower);
        Assert.Empty(Logged);
    }

    [Fact]
    public void onlyInOverdriveDoRoundsGoThroughTheirTarget()
    {
        build(gatlingGun);
        run(121);
        var (front, middle, back) = (createTarget(2.2f), createTarget(3), createTarget(3.8f));
        run(8);
        var losses = measure(front, middle, back);
        // Losses are counted in the Damage of the weapon. Usual rounds hurt one enemy of the
        // three, and sorting makes it irrelevant which one the tower chose.
        Assert.Equal([0, 0, 1], losses.Order().Select(loss => MathF.Round(loss / gatlingGun.Values.Damage, 2)));

        Assert.True(Tower.attackSpecial());
        run(1);
        losses = measure(front, middle, back);
        // Unsorted now, from front to back: each body a round passes leaves 0.9 of the damage for
        // the next, hence 1, 0.9 and 0.9 x 0.9 = 0.81.
        Assert.Equal([1, 0.9f, 0.81f], losses.Select(loss => MathF.Round(loss / gatlingGun.Values.SecondWeapon!.Damage, 2)));
        Assert.Equal(0, bytesAllocatedBy(() => run(0.5f)));
        Assert.Empty(Logged);
    }

    [Fact]
    public void theGunIsHeardUntilItsBarrelsRest()
    {
        build(gatlingGun);
        var sound = Tower.CurrentPrimaryWeapon!.AudioSourceController!;
        var target = createTarget(2.5f);
        run(8);
        Assert.True(sound.isPlaying(Sounds.GatlingFire));
        target.forceCannotBeAttacked();
        run(2);
        // Two seconds after the target is lost the firing has fallen silent while the barrels can
        // still be heard turning. Ten more seconds see the tower folded and quiet.
        Assert.Equal((false, true), (sound.isPlaying(Sounds.GatlingFire), sound.isPlaying(Sounds.GatlingSpin)));
        run(10);
        Assert.True(Tower.UnitPrimaryStateManager!.CurrentState is TowerDeactivatedState);
        Assert.False(sound.IsAnyClipPlaying);
        Assert.Empty(Logged);
    }

    private static void run(float seconds) => runFrames((int)MathF.Round(seconds / Step), Step);

    /// <summary>What each loses in a second.</summary>
    private static float[] measure(params AttackableTarget[] targets)
    {
        // The array fixes the health before time passes. A lazy query would read it after the
        // fight and show no loss.
        var before = targets.Select(target => target.Health).ToArray();
        run(1);
        return [.. targets.Select((target, i) => before[i] - target.Health)];
    }

    private void build(TowerLevel level)
    {
        // The step is loaded from the level itself and not taken from the menu, so a test can put
        // up a fifth level without climbing through the four below it.
        var step = ResourceManager.Instance.loadInstance(level.Step, Vector3.Zero).getComponent<TowerUpgrade>()!;
        platform.deploy(step);
        // Waits for the platform and its tower to be ready, and fails after 15 simulated seconds
        // instead of waiting forever.
        for (var time = 0f; platform is not { IsInteractable: true, CurrentTower.IsActivated: true }; time += Step)
        {
            Assert.True(time < 15);
            runFrames(1, Step);
        }

        Assert.Equal(level.Name, Tower.Name);
    }

    private void assertLights(Colour colour, float least, float most)
    {
        // The alpha is set to 1 on the colour that is compared, so a bar that is partly
        // transparent still matches.
        Assert.Equal(colour, lights.Colour.withAlpha(1));
        Assert.InRange(lights.ProgressFraction, least, most);
    }

    /// <summary>An enemy that stands still, to the right of the tower.</summary>
    private TestTarget createTarget(float distance) => UnitTest.createUnit(configure: enemy =>
    {
        enemy.Transform.Position = platform.Position + Vector3.UnitX * distance;
        var target = enemy.getComponent<TestTarget>()!;
        (target.baseHealth, target.ArmourClass) = (1e5f, ArmourClass.None);
    }).Target;
}
