/*
 * Checks what flame towers do to the units around them: jets, walls of fire, napalm pools and the
 * special attacks. The constructor defines the content, loads a scene and keeps its first free
 * platform, and build puts a tower of one level there. The tests then place targets by their
 * offset from that platform, let time pass with run, and compare the health lost with the Damage
 * of that level. Tower is empty until build has been called, so build comes first in each test
 * that uses the tower.
 */
using System.Numerics;
using Redoubt.Content;
using Redoubt.Engine;
using Redoubt.Engine.Tests;
using Redoubt.Tests.Units;

namespace Redoubt.Tests.TowerUnits;

/// <summary>Flame towers in a quiet mission, and whoever is put beside them. Nobody walks unless he is told to.</summary>
public sealed class FlameTowerTests : EngineTest
{
    /// <summary>
    /// Seconds per frame. Times given to run become whole frames of this length.
    /// </summary>
    private const float Step = 0.05f;
    /// <summary>
    /// Far more than the burns measured here can take, so targets outlive the test and losses can
    /// be read as differences.
    /// </summary>
    private const float Health = 1e5f;

    private readonly TowerPlatform platform;

    public FlameTowerTests()
    {
        GameContent.define();
        Scenes.load("Karst Landing");
        runFrames(5);
        platform = PlayerUnitManager.Instance.listAllTowerPlatforms().First(place => place.CurrentTower is null);
    }

    private TowerUnit Tower => platform.CurrentTower!;

    [Fact]
    public void aJetBurnsEverybodyInItsWayOnTheGround()
    {
        build(1);
        TestTarget[] inTheWay = [createTarget(new(1.2f, 0)), createTarget(new(2, 0.2f))];
        var (beside, flyer) = (createTarget(new(1.5f, 1.3f)), createTarget(new(1.5f, 0), isFlyer: true));
        // While he can't be attacked the tower can't choose him, so the jet settles on the two in
        // its way before measuring begins.
        beside.forceCannotBeAttacked();
        run(4);
        beside.forceCanBeAttacked();
        var before = inTheWay.Select(target => target.Health).ToArray();
        run(10);
        var damage = valuesOf(1).Damage;
        // Damage is what a jet costs per second: ten seconds take ten times that from each, give
        // or take 0.14.
        Assert.All(inTheWay.Zip(before), pair => Assert.Equal(10, (pair.Second - pair.First.Health) / damage, 0.14f));
        Assert.Equal(Health, flyer.Health);

        // Who leaves burns on for a second, less and less.
        var left = inTheWay[1].Health;
        inTheWay[1].Transform.Position += Vector3.UnitX * 5;
        run(3);
        // Burning that fades evenly from full to nothing within one second costs 1 * 1 / 2, which
        // is half of Damage.
        Assert.Equal(0.5f, (left - inTheWay[1].Health) / damage, 0.1f);
        Assert.Empty(Logged);
    }

    [Fact]
    public void whoStandsBehindSomethingMassiveIsSpared()
    {
        build(3);
        var massive = createTarget(new(1.5f, 0), isMassive: true);
        run(5);
        Assert.True(massive.Health < Health - valuesOf(3).Damage);
        var behind = createTarget(new(2.4f, 0));
        // Held back for a second so that the tower stays with the massive one. The two seconds
        // after that, in which he could be hit, must cost him nothing.
        behind.forceCannotBeAttacked();
        run(1);
        behind.forceCanBeAttacked();
        run(2);
        Assert.Equal(Health, behind.Health);
        // With its target gone the tower has only the one behind left to aim at, and now he does
        // burn.
        massive.forceCannotBeAttacked();
        run(4);
        Assert.True(behind.Health < Health - valuesOf(3).Damage);
        Assert.Empty(Logged);
    }

    [Fact]
    public void aFlameCannonLaysWallsOfFireThatBurnOut()
    {
        build(4);
        var target = createTarget(new(3, 0));
        run(12);
        var before = target.Health;
        run(42);
        // Each of ten walls burns for about three seconds where it was aimed at.
        Assert.InRange((before - target.Health) / valuesOf(4).Damage, 22, 40);
        // Without a target no new walls are laid, and six seconds outlast the ones that still
        // burn.
        target.forceCannotBeAttacked();
        run(6);
        Assert.Empty(find<FlameWall>());
        Assert.Empty(Logged);
    }

    [Fact]
    public void aWallBurnsOutFromItsBeginningAsFastAsItGrew()
    {
        var pool = ResourceManager.Instance;
        var (wall, point) = (createWall(), createWall());
        run(1.5f);
        wall.growWallToIncludePoint(wall.Position + Vector3.UnitZ * 6);
        var capsule = (CapsuleCollider)wall.DamageVolumeCollider!;
        // The capsule reaches from the beginning of the wall to one radius past its end: centre
        // minus half the height is 0, centre plus half the height is 6 + radius.
        Assert.Equal((6 + capsule.Radius, 3 + capsule.Radius / 2), (capsule.Height, capsule.Centre.Z));
        // Its flames burn for four seconds, and it begins to shrink after eight tenths of that.
        run(2.7f);
        // The wall grew 6 in 1.5 seconds, so 4 a second. It is now 4.2 seconds old and has been
        // shrinking since 3.2, which takes 4 off and leaves 2.
        Assert.Equal(2 + capsule.Radius, capsule.Height, 0.3f);
        // Only the beginning moves up; the far end stays where it was.
        Assert.Equal(6 + capsule.Radius, capsule.Centre.Z + capsule.Height / 2, 0.01f);
        // The other wall never grew beyond its starting point, so it went out when its first
        // flames did, after four seconds.
        Assert.Equal((true, false), (wall.IsBurning, point.IsBurning));
        // At 4.9 seconds the shrinking, which takes 1.5 seconds from 3.2 on, is over.
        run(0.7f);
        Assert.False(wall.IsBurning);

        FlameWall createWall()
        {
            var wall = pool.loadInstance(BattleEffects.FlameWall, platform.Position).getComponent<FlameWall>()!;
            wall.growWallToIncludePoint(wall.Position);
            return wall;
        }
    }

    [Fact]
    public void aFastCannonFiresEverySecondForTenSeconds()
    {
        build(4);
        var target = createTarget(new(3, 0));
        run(6);
        var (usual, before) = (Tower.CurrentPrimaryWeapon, target.Health);
        Assert.True(Tower.attackSpecial());
        run(12);
        Assert.InRange((before - target.Health) / valuesOf(4).SecondWeapon!.Damage, 9, 36);
        Assert.False(Tower.IsSpecialAttackInProgress);
        run(10);
        // 22 seconds after the order the tower must have its usual weapon back.
        Assert.Equal(usual, Tower.CurrentPrimaryWeapon);
        Assert.Empty(Logged);
    }

    [Fact]
    public void aNapalmPoolBurnsWhoeverIsInItWhileTheTowerRests()
    {
        build(5);
        var usual = Tower.CurrentPrimaryWeapon;
        TestTarget[] inside = [createTarget(new(-0.4f, -2.5f)), createTarget(new(0.6f, -3.6f))];
        var outside = createTarget(new(0, -5.4f));
        var place = platform.Position + BattleGround.at(new(0, -2.6f));
        Assert.True(Tower.SpecialAttackWeapon!.canTargetPositionBeHit(place, 1));
        Assert.True(Tower.attackSpecial(place));
        while (find<NapalmPool>().Count == 0) run(Step);
        // Counted from the frame in which the pool appears, so it doesn't matter how long aiming
        // and pouring take.
        var before = inside[0].Health;
        run(6);
        var damage = valuesOf(5).SecondWeapon!.Damage;
        Assert.InRange((before - inside[0].Health) / damage, 5.7f, 6);
        // He stands about 1.17 from the middle of the pool, the first one about 0.41, and so he
        // loses less. The one outside is 2.8 away.
        Assert.InRange((before - inside[1].Health) / damage, 4.5f, 5.65f);
        Assert.Equal(Health, outside.Health);
        // The tower may not fire while its pool burns; five seconds later both the pool and the
        // rest are over.
        Assert.False(Tower.IsWeaponsFree);
        run(5);
        Assert.Equal((usual, true), (Tower.CurrentPrimaryWeapon, Tower.IsWeaponsFree));
        Assert.Empty(find<NapalmPool>());
        Assert.Empty(Logged);
    }

    [Theory]
    [InlineData(0.2f)]
    [InlineData(2)]
    public void aTowerSilencedWhileItPoursSetsNothingOnFire(float seconds)
    {
        build(5);
        var usual = Tower.CurrentPrimaryWeapon;
        Assert.True(Tower.attackSpecial(platform.Position + BattleGround.at(new(0, -2.6f))));
        run(seconds);
        Tower.suppressOffensiveCapabilities(suppressionPeriod: 1);
        // Looks after every frame, because a pool that came and went between two looks would be
        // missed by a single check at the end.
        for (var time = 0f; time < 12; time += Step)
        {
            run(Step);
            Assert.Empty(find<NapalmPool>());
        }

        Assert.Equal((usual, false), (Tower.CurrentPrimaryWeapon, Tower.IsSpecialAttackInProgress));
        Assert.Empty(Logged);
    }

    [Theory]
    [InlineData(3)]
    [InlineData(4)]
    [InlineData(5)]
    public void burningCostsNoGarbage(int level)
    {
        build(level);
        createTarget(new(2.5f, 0));
        // The tower has to be well into its routine first, so that what is allocated only once
        // isn't counted.
        run(40);
        Assert.Equal(0, bytesAllocatedBy(() => run(5)));
    }

    /// <summary>
    /// Levels are counted from 1 here and from 0 in the content: level 4 is Levels[3].
    /// </summary>
    private static TowerValues valuesOf(int level) => Towers.FlameThrower.Levels[level - 1].Values;

    /// <summary>
    /// Rounds instead of cutting off, since a quotient such as 13.9999 would otherwise lose a
    /// frame. Less than half a step runs no frame at all.
    /// </summary>
    private static void run(float seconds) => runFrames((int)MathF.Round(seconds / Step), Step);

    /// <summary>
    /// Finds active ones only, so effects that are switched off after use count as gone.
    /// </summary>
    private static List<T> find<T>() where T : class
    {
        var found = new List<T>();
        Scenes.findAll(found, includeInactive: false);
        return found;
    }

    /// <summary>
    /// Returns only after 135 seconds of game time, when the tower is up. Targets are created
    /// afterwards, so their health is still full when a test begins.
    /// </summary>
    private void build(int level)
    {
        platform.deploy(ResourceManager.Instance
            .loadInstance(Towers.FlameThrower.Levels[level - 1].Step, Vector3.Zero).getComponent<TowerUpgrade>()!);
        run(135);
    }

    /// <param name="place">On the ground, from the tower.</param>
    private TestTarget createTarget(Vector2 place, bool isFlyer = false, bool isMassive = false) => UnitTest.createUnit(configure: enemy =>
    {
        enemy.Transform.Position = platform.Position + BattleGround.at(place);
        var target = enemy.getComponent<TestTarget>()!;
        (target.baseHealth, target.ArmourClass) = (Health, ArmourClass.None);
        if (isFlyer) enemy.getComponent<TestUnit>()!.become(SecondaryLayer.EnemyAirUnit);
        // The collider sits on a child with a layer of its own, so the layer of the unit itself
        // stays as it is.
        if (isMassive) enemy.addChild("Bulk", bulk => bulk.Layer = GlobalLayers.particleObstruction).add<SphereCollider>(bulk => bulk.Radius = 0.09f);
    }).Target;
}
