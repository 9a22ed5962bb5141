/*
 * Checks the rocket rack that a machine gun tower at Levels[3] carries as its secondary weapon. In
 * the ordinary case it fires volleys of six beside the gun, and most tests use waitForVolley to
 * start from the first frame of one. The special attack sends 18 rockets to a place instead,
 * breaks off a volley under way and leaves the tower at rest for some seconds. Damage is compared
 * with that of the second weapon, which is the damage of one rocket.
 */
using System.Numerics;
using Redoubt.Content;
using Redoubt.Engine;
using Redoubt.Engine.Tests;
using Redoubt.Tests.Units;

namespace Redoubt.Tests.TowerUnits;

/// <summary>The rack beside the gun, and its special attack.</summary>
public sealed class RocketGunTests : ChargedTowerTest
{
    /// <summary>
    /// Read through the current tower each time, so after a rebuild it is the rack of the tower
    /// that stands there now.
    /// </summary>
    private TowerMissileLauncher Rack => (TowerMissileLauncher)Tower.CurrentSecondaryWeapon!;

    [Fact]
    public void aVolleyLeavesEvery8SecondsBesideTheGun()
    {
        build(Towers.MachineGun.Levels[3]);
        var target = createTarget(2.5f);
        waitForVolley();
        var before = target.Health;
        var gun = Towers.MachineGun.Levels[3].Values;
        var volley = 6 * gun.SecondWeapon!.Damage;
        run(8);
        var perSecond = (before - target.Health) / 8;
        // The gun's own share, Damage / Cycle per second, is taken off first. What remains is one
        // volley in eight seconds, of which at least half must have told.
        Assert.InRange(perSecond - gun.Damage / gun.Cycle, volley * 0.5f / 8, volley / 8);
        // 8.1 seconds after the start of the first volley the next one is under way.
        run(0.1f);
        Assert.True(Rack.IsFiring);
        Assert.Equal(0, bytesAllocatedBy(() => run(1)));
        Assert.Empty(Logged);
    }

    [Fact]
    public void whenTheTargetIsLostTheOthersFlyToWhereItWas()
    {
        build(Towers.MachineGun.Levels[3]);
        var target = createTarget(2.5f);
        waitForVolley();
        run(0.45f);
        // Part of the volley is out by now. The neighbour comes only afterwards, 0.3 further out,
        // and is hurt by rockets meant for the place of the lost target.
        target.forceCannotBeAttacked();
        var neighbour = createTarget(2.8f);
        run(0.8f);
        Assert.False(Rack.IsFiring);
        run(1.5f);
        Assert.InRange(1e5f - neighbour.Health, 60, 1000);
        Assert.Empty(Logged);
    }

    [Fact]
    public void aTowerLostInAVolleyFiresAgainInItsNextLife()
    {
        build(Towers.MachineGun.Levels[3]);
        createTarget(2.5f);
        waitForVolley();
        var first = Tower;
        first.AttackableTarget!.applyDamage(10000, applyCreditsIfKilled: false, showHealthBar: false);
        run(15);
        build(Towers.MachineGun.Levels[3]);
        // The same object has to come back, or the test would say nothing about what the broken
        // volley left behind in it.
        Assert.Same(first, Tower);
        waitForVolley();
        // A volley is over within 1.3 seconds, also the first one of the new life.
        run(1.3f);
        Assert.False(Rack.IsFiring);
        waitForVolley();
        Assert.Empty(Logged);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void theSpecialAttackRains18RocketsOnWhoeverIsAtAPlace(bool isVolleyUnderWay)
    {
        build(Towers.MachineGun.Levels[3]);
        TestTarget[] targets = [createTarget(3), createTarget(3.7f)];
        if (isVolleyUnderWay) waitForVolley();
        else run(4);
        var before = targets.Select(target => target.Health).ToArray();
        Assert.True(Tower.attackSpecial(Platform.Position + Vector3.UnitX * 3.4f));
        // The order ends the volley at once, not after its last rocket.
        Assert.False(Rack.IsFiring);
        run(5);
        // A rocket hurts the one that it is for most, and the other one less.
        var rocket = Towers.MachineGun.Levels[3].Values.SecondWeapon!.Damage;
        // 18 rockets for two targets make 9 each, of which 60 percent must tell. More than 18 full
        // hits is impossible.
        Assert.All(targets.Zip(before), pair => Assert.InRange(pair.Second - pair.First.Health, 9 * rocket * 0.6f, 18 * rocket));
        Assert.False(Tower.IsSpecialAttackInProgress || Tower.IsWeaponsFree);
        run(8);
        Assert.True(Tower.IsWeaponsFree);
        waitForVolley();
        Assert.Empty(Logged);
    }

    [Fact]
    public void beyondTheReachOfTheGunTheRocketsCoverTheRoad()
    {
        build(Towers.MachineGun.Levels[3]);
        var navigation = NavigationManager.Instance;
        // Tries 36 directions, 10 degrees apart, a little beyond the gun's range, and moves each
        // point to the nearest place on the road. That move can shift it a lot, so the distance is
        // checked again: more than 0.3 beyond the range, but less than 1.4 times it.
        var place = Enumerable.Range(0, 36)
            .Select(i => Platform.Position + Vector3.Transform(new(Tower.MaxRange + 0.8f, 0, 0), Quaternion.CreateFromAxisAngle(Vector3.UnitZ, i * MathF.PI / 18)))
            .Select(point => navigation.getClosestPointOnNavMesh(point, navigation.DefaultAgentType)!.Value)
            .First(point => Vector3.Distance(point, Platform.Position) is var distance && distance > Tower.MaxRange + 0.3f && distance < Tower.MaxRange * 1.4f);
        // The rack's ordinary fire can't reach the place, yet the special attack accepts it.
        Assert.False(Rack.canTargetPositionBeHit(place, 1));
        Assert.True(Tower.attackSpecial(place));
        var impacts = new List<Vector3>();
        var missiles = new List<TowerMissile>();
        // Where each missile was one step ago. One that has not moved since then has landed.
        var last = new Dictionary<TowerMissile, Vector3>();
        for (var time = 0f; time < 8; time += Step)
        {
            run(Step);
            Scenes.findAll(missiles, includeInactive: false);
            // Impacts are kept by position, so a missile that lies still for many steps counts
            // once, and one that is used again counts for each landing.
            foreach (var missile in missiles)
            {
                // It stays where it has landed for a while.
                if (last.TryGetValue(missile, out var position) && position == missile.Position && !impacts.Contains(position)) impacts.Add(position);
                last[missile] = missile.Position;
            }

            missiles.Clear();
        }

        Assert.Equal(18, impacts.Count);
        Assert.All(impacts, impact => Assert.InRange(Vector3.Distance(impact, place), 0, 3));
        Assert.Empty(Logged);
    }

    [Fact]
    public void whatStrikesTheBackOfALargeTargetFliesBehindIt()
    {
        build(Towers.MachineGun.Levels[3]);
        // Both sides get the same order, 7, so only the layer tells which direction was chosen.
        createTarget(2.5f).SceneObject.add<ProjectileRenderLayerChangeHelper>(sides => sides.directionLinkedLayerDescs =
        [
            (Vector3.UnitX, new(GlobalSortingsLayers.air, 7)),
            (-Vector3.UnitX, new(GlobalSortingsLayers.behindDefault, 7)),
        ]);
        waitForVolley();
        run(Step);
        var missile = Scenes.findFirst<TowerMissile>(includeInactive: false)!;
        Assert.All(missile.RendererGroupController.listRenderers(), renderer =>
            Assert.Equal((GlobalSortingsLayers.behindDefault, 7), (renderer.SortingLayerId, renderer.SortingOrder)));
        Assert.Empty(Logged);
    }

    /// <summary>
    /// Returns at once if a volley is already under way, so to catch a new one the last must be
    /// over. Volleys come every 8 seconds, and after 15 without one the test fails instead of
    /// looping on.
    /// </summary>
    private void waitForVolley()
    {
        for (var time = 0f; !Rack.IsFiring; time += Step)
        {
            Assert.True(time < 15);
            run(Step);
        }
    }
}
