/*
 * Sets off explosive shells at the origin and checks the damage by distance, the effect of range
 * research, damage spread over time, and what stays behind at the impact. The tower stands 50
 * units away and serves only as owner of the gun, whose damage and range boost the shells use.
 * explode() takes a shell from the pool, configures it and drops it; tests then advance the time
 * and read the enemies' health.
 */
using System.Numerics;
using Redoubt.Engine;
using Redoubt.Tests.Units;

namespace Redoubt.Tests.TowerUnits;

public sealed class ExplosiveProjectileTests : TowerTest
{
    private static readonly Vector3 farAway = new(50, 0, 0);

    private static readonly Template impact = Template.define("Tests/Impact", effect =>
    {
        // Half a second is the lifetime that the fallout test measures against.
        effect.add<FixedDurationImpactEffect>(fixedImpact => fixedImpact.animationDuration = 0.5f);
        effect.add<Fallout>();
    });

    private static readonly Template shell = Template.define("Tests/Explosive", shot =>
    {
        shot.addChild("Blast", blast =>
        {
            blast.Active = false;
            blast.Layer = GlobalLayers.damageVolume;
            blast.add<SphereCollider>(sphere => (sphere.IsTrigger, sphere.Radius) = (true, 4));
            blast.add<DamageVolumeInflictorRedirector>();
        });
        shot.add<ExplosiveProjectile>(explosive => explosive.impactEffectTemplate = impact);
    });

    private readonly TowerGun gun;

    public ExplosiveProjectileTests()
    {
        gun = getGun(createTower(farAway));
        gun.damageByArmourClass = [100, 100, 100, 100, 100];
    }

    [Fact]
    public void theBlastWeakensTowardItsRimAndStrikesOnce()
    {
        var enemies = Array.ConvertAll([0, 1, 3.5f, 4.05f, 4.5f], x => createEnemy(new(x, 0, 0), health: 1000));
        explode();
        runSeconds(2);
        // Damage falls with distance over the radius of 4 but not below 20: at 1 it is 100 * (1 -
        // 1/4) = 75, and at 3.5 it is 20 instead of 12.5. The enemy at 4.05 is still touched, the
        // one at 4.5 isn't.
        Assert.Equal([900, 925, 980, 980, 1000], enemies.Select(enemy => MathF.Round(enemy.Target.Health)));
        // A flyer above the place is as near as whoever stands there.
        var flyer = createEnemy(new(1, 2, 0), health: 1000);
        explode();
        runSeconds(1);
        // Height is left out: the true distance of about 2.24 would cost only 44, not 75.
        Assert.Equal(925, MathF.Round(flyer.Target.Health));
        Assert.All(enemies, enemy => Assert.Equal(0, enemy.Target.Attackers.Count));
    }

    [Fact]
    public void researchWidensOnlyBlastsThatAllowItAndDoesNotAddUp()
    {
        var enemy = createEnemy(new(4.9f, 0, 0), health: 1000);
        gun.RangeUpgradeBoostMultiplier = 1.25f;
        explode();
        runSeconds(1);
        Assert.Equal(1000, enemy.Target.Health);
        for (var shots = 1; shots <= 2; shots++)
        {
            explode(explosive => explosive.doesRangeUpgradeApplyToBlastRadius = true);
            runSeconds(1);
            // The radius grows from 4 to 5, so the enemy at 4.9 takes the least damage, 20. Were
            // the boost applied twice, 6.25 would give about 21.6, which the tolerance catches.
            Assert.Equal(1000 - shots * 20, enemy.Target.Health, 0.01f);
        }
    }

    [Fact]
    public void damageMayComeBitByBit()
    {
        var enemy = createEnemy(default, health: 1000);
        explode(explosive => explosive.periodToApplyDamage = new(2));
        runSeconds(1);
        // Half of the 100 is due after half of the two seconds.
        Assert.InRange(enemy.Target.Health, 945, 955);
        runSeconds(1.1f);
        Assert.Equal(900, enemy.Target.Health, 0.1f);
    }

    [Fact]
    public void whatIsLeftAtTheImpactHurtsForTheWeaponUntilItEnds()
    {
        explode();
        var fallout = Scenes.findFirst<Fallout>(includeInactive: false)!;
        // The effect is handed the gun that fired the shell, so its damage can be credited to that
        // weapon.
        Assert.Same(gun, fallout.ParentWeapon);
        runSeconds(0.45f);
        Assert.False(fallout.HasStopped);
        // By now 0.6 seconds and the frames run by explode() have passed, more than the effect's
        // 0.5.
        runSeconds(0.15f);
        Assert.True(fallout.HasStopped);
        Assert.True(fallout.IsInCache);
    }

    [Fact]
    public void whoWalksOverHotGroundBurnsOnForAWhile()
    {
        var place = new SceneObject("Hot ground") { Layer = GlobalLayers.damageVolume };
        var sphere = place.add<SphereCollider>(sphere => (sphere.IsTrigger, sphere.Radius) = (true, 1));
        place.add<RadioactiveArea>(area => (area.damageVolumeCollider, area.damageByArmourClass) = (sphere, [60, 60, 60, 60, 60]))
            .ParentWeapon = gun;
        var enemy = createEnemy(default, health: 1000);
        runSeconds(1);
        Assert.Equal(940, enemy.Target.Health, 3f);
        // Outside the radius of 1, so whatever is lost from here on is the burning that continues.
        enemy.Position = new(3, 0, 0);
        runSeconds(3);
        Assert.InRange(enemy.Target.Health, 870, 930);
        var left = enemy.Target.Health;
        runSeconds(1);
        // Exactly equal, since the burning must have ended within the three seconds before.
        Assert.Equal(left, enemy.Target.Health);
    }

    private ExplosiveProjectile explode(Action<ExplosiveProjectile>? configure = null)
    {
        var explosive = Pool.loadInstance(shell, Vector3.UnitY).getComponent<ExplosiveProjectile>()!;
        // Runs before the drop, so that the shell goes off with the changed settings.
        configure?.Invoke(explosive);
        explosive.ParentWeapon = gun;
        explosive.drop(default, 0.001f, default);
        runFrames(2);
        return explosive;
    }

    /// <summary>
    /// Stands in for a lasting damage source: it ignores who enters or leaves and only records its
    /// weapon and the call to stop.
    /// </summary>
    private sealed class Fallout : EnhancedBehaviour, IDamageVolumeInflictor, IParentWeaponRequired
    {
        public Weapon? ParentWeapon { get; set; }

        public bool HasStopped { get; private set; }

        public void onDamageVolumeEnter(Collider other) { }

        public void onDamageVolumeExit(Collider other) { }

        public void stopTriggering() => HasStopped = true;
    }
}
