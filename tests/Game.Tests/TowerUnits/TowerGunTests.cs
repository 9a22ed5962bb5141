/*
 * Measures when a tower's gun fires, how hard and whom it hits, mostly by the health that enemies
 * lose. The tower comes from TowerTest, whose gun takes 1 from an enemy with each shot, so lost
 * health can be read as a count of hits. Tests that need another gun change the fields of the one
 * the tower holds after createTower has returned it.
 */
using System.Numerics;
using Redoubt.Engine;
using Redoubt.Tests.Units;

namespace Redoubt.Tests.TowerUnits;

public sealed class TowerGunTests : TowerTest
{
    [Fact]
    public void aShotComesOnePeriodAfterTheEndOfTheLastOne()
    {
        var tower = createTower();
        var enemy = createEnemy(new(3, 0, 0), health: 1000);
        // Three seconds cover unfolding, turning and the first shots, so that the count starts in
        // steady fire.
        runSeconds(3);
        var before = enemy.Target.Health;
        runSeconds(10);

        // A quarter of a second each for the picture of the shot and the timer, and a frame for whoever notices their ends.
        Assert.InRange(before - enemy.Target.Health, 18, 20);

        getGun(tower).RateOfDamageApplicationUpgradeBoostMultiplier = 5;
        // The rate counts the timer alone: one shot in 0.25 s is 4 a second, and five times that
        // is 20. The picture of the shot takes its time as well, so fewer than half as many rounds
        // leave the gun.
        Assert.Equal(20, tower.RateOfFire!.Value, 0.01f);
        runSeconds(1);
        before = enemy.Target.Health;
        runSeconds(10);
        // The picture is as much quicker.
        Assert.InRange(before - enemy.Target.Health, 88, 94);
    }

    [Fact]
    public void thePlayerReadsWhatAllPartsOfAShotDoTogether()
    {
        var tower = createTower();
        var gun = getGun(tower);
        // The least and the greatest entry, 1 and 4, become the two ends of the range, each
        // sixfold: 6 and 24.
        gun.damageByArmourClass = [4, 3, 2, 2, 1];
        (gun.pelletsPerShot, gun.DamageUpgradeBoostMultiplier, gun.DamageBoostCoefficient) = (3, 1.5f, 2);
        // A boost for a time isn't counted.
        Assert.Equal(new(6, 24), tower.DamageMinMax);
    }

    [Fact]
    public void aShotMayLeaveSomeTimeAfterTheTrigger()
    {
        var tower = createTower();
        getGun(tower).fireDelay = 0.5f;
        var enemy = createEnemy(new(3, 0, 0), health: 1000);
        while (!tower.UnitAnimationManager!.InflictingDamage) runFrames();
        // Counted from the moment the picture inflicts damage. At 0.45 s the delay of 0.5 s still
        // holds the round back, at 0.55 s it has hit once.
        runSeconds(0.45f);
        Assert.Equal(1000, enemy.Target.Health);
        runSeconds(0.1f);
        Assert.Equal(999, enemy.Target.Health);
    }

    [Fact]
    public void aLoadedGunStaysLoadedForWhoComesNext()
    {
        var tower = createTower();
        // The timer of a finished gun has a period of its own, so it is set together with the
        // field.
        getGun(tower).timeBetweenFiring = getGun(tower).FireTimer.PeriodicityInSeconds = 3;
        var first = createEnemy(new(3, 0, 0), health: 1);
        while (first.Target.Health > 0) runFrames();
        // 3.5 s without a target are more than the period of 3 s, so the gun is loaded when the
        // next enemy comes. He is hit within 0.3 s, and the 2.5 s after that are too short for a
        // second shot.
        runSeconds(3.5f);
        var next = createEnemy(new(3, 0, 0));
        runSeconds(0.3f);
        Assert.Equal(9, next.Target.Health);
        runSeconds(2.5f);
        Assert.Equal(9, next.Target.Health);
    }

    [Fact]
    public void aShotInFlightIsLostWithItsTarget()
    {
        var tower = createTower();
        // At this speed a round needs 3 / 2.5 = 1.2 s to its target, so after 0.9 s it is still in
        // the air.
        getGun(tower).ProjectileSpeed = 2.5f;
        var enemy = createEnemy(new(3, 0, 0), health: 1000);
        while (!tower.UnitAnimationManager!.InflictingDamage) runFrames();
        runSeconds(0.9f);
        Assert.Equal(1000, enemy.Target.Health);
        enemy.Target.forceCannotBeAttacked();
        runSeconds(2);
        Assert.Equal(1000, enemy.Target.Health);

        // The same enemy may be fired at again, which shows that the lost round did not stop the
        // gun.
        enemy.Target.forceCanBeAttacked();
        runSeconds(3);
        Assert.InRange(enemy.Target.Health, 990, 999);
    }

    [Theory]
    [InlineData(0.2f, 1)]
    [InlineData(0.001f, 0)]
    public void whoStandsInTheLineOfFireTakesHalf(float radius, int hitsBesideTheLine)
    {
        var tower = createTower();
        getGun(tower).damageAlongLineOfSight = new(radius);
        var main = createEnemy(new(4, 0, 0), health: 1000);
        while (main.Target.Health == 1000) runFrames();
        // They arrive just after a hit, so the next shot is the first to find them. The tower
        // prefers the most health, so it stays with the main enemy at 999 and doesn't turn to
        // those with 500.
        var (between, beside) = (createEnemy(new(2, 0, 0), health: 500), createEnemy(new(3, 0, 0.25f), health: 500));
        var health = main.Target.Health;
        while (main.Target.Health == health) runFrames();
        Assert.Equal(499.5f, between.Target.Health);
        Assert.Equal(500 - 0.5f * hitsBesideTheLine, beside.Target.Health);
        Assert.Equal(health - 1, main.Target.Health);
    }

    [Fact]
    public void aForceFieldLiesAlongAShotAndOutlastsItForAMoment()
    {
        var gun = getGun(createTower());
        var field = gun.SceneObject.addChild("Wake", wake =>
        {
            wake.add<ParticleForceField>(force => force.Shape = ParticleForceShape.Cylinder);
            wake.add<GunParticleForceFieldController>();
        }).getComponent<ParticleForceField>()!;
        runFrames();
        Assert.False(field.IsActiveAndEnabled);
        // The callbacks are invoked by hand, so no enemy is needed. A shot from x = 1 to x = 5
        // gives a field of length 4 around x = 3, whose Up points back to the gun.
        gun.OnProjectileLaunchCallback.invoke(new(1, 0, 0), new(5, 0, 0));
        runSeconds(2);
        Assert.Equal((true, 4), (field.IsActiveAndEnabled, field.Length));
        Assert.Equal(0, Vector3.Distance(new(3, 0, 0), field.Transform.Position), 0.001f);
        Assert.Equal(0, Vector3.Distance(-Vector3.UnitX, field.Transform.Up), 0.001f);
        gun.OnProjectileImpactCallback.invoke();
        // The field goes out about a second after the impact: it is still there at 0.9 s and gone
        // at 1.1 s.
        runSeconds(0.9f);
        Assert.True(field.IsActiveAndEnabled);
        runSeconds(0.2f);
        Assert.False(field.IsActiveAndEnabled);
    }

    [Fact]
    public void aFightAllocatesNothing()
    {
        var tower = createTower();
        getGun(tower).damageAlongLineOfSight = new(0.2f);
        createEnemy(new(3, 0, 0), health: 1e6f);
        createEnemy(new(2, 0, 0), health: 1e5f);
        // Whatever is allocated once, while the fight gets going, falls into these ten seconds and
        // not into the measured two.
        runSeconds(10);
        Assert.Equal(0, bytesAllocatedBy(() => runSeconds(2)));
    }
}
