/*
 * Fires ballistic shells from a tower and checks where they land, how salvos are timed and shared
 * out, when a place can't be hit, and that steady fire allocates no memory. The constructor builds
 * the tower, whose weapon comes from addWeapon(), and keeps it as a launcher. Tests either let the
 * tower find its enemy or call fire() themselves, advance the time, and look up the shells in the
 * scene with findShells().
 */
using System.Numerics;
using Redoubt.Engine;
using Redoubt.Tests.Units;

namespace Redoubt.Tests.TowerUnits;

public sealed class ArtilleryTests : TowerTest
{
    private static readonly Template shell = Template.define("Tests/Artillery shell", shot =>
    {
        shot.addChild("Blast", blast =>
        {
            // The blast starts switched off, so a shell in flight has no active damage volume.
            blast.Active = false;
            blast.Layer = GlobalLayers.damageVolume;
            blast.add<SphereCollider>(sphere => (sphere.IsTrigger, sphere.Radius) = (true, 1));
            blast.add<DamageVolumeInflictorRedirector>();
        });
        shot.add<BallisticExplosive>();
    });

    private readonly TowerUnit tower;
    private readonly BallisticProjectileLauncher launcher;

    public ArtilleryTests()
    {
        new SceneObject("Navigation").add<NavigationManager>();
        tower = createTower();
        launcher = (BallisticProjectileLauncher)tower.CurrentPrimaryWeapon!;
    }

    [Fact]
    public void aShellLandsOnTheGroundBelowItsTarget()
    {
        var enemy = createEnemy(new(6, 0, -3), health: 1000);
        // Stops at the first hit, which takes 100. The limit of 500 frames turns a miss into a
        // failed check instead of an endless loop.
        for (var i = 0; i < 500 && enemy.Target.Health == 1000; i++) runFrames();
        Assert.Equal(900, enemy.Target.Health, 1f);
    }

    [Fact]
    public void aSalvoComesBarrelByBarrelAndOutlivesItsTarget()
    {
        launcher.MultiShot = new(0.25f, [tower.Transform, tower.Transform]);
        var enemy = createEnemy(new(4, 0, 0), health: 1000);
        launcher.fire(enemy.Target);
        Assert.Single(findShells());
        // The second barrel is due after 0.25 seconds: not yet at 0.2, but fired at 0.3 towards
        // the old place, though the target is lost.
        enemy.Target.forceCannotBeAttacked();
        runSeconds(0.2f);
        Assert.Single(findShells());
        runSeconds(0.1f);
        Assert.Equal(2, findShells().Count);

        runSeconds(3);
        Assert.All(findShells(), landed => Assert.Equal(4, landed.Position.X, 0.01f));
    }

    [Fact]
    public void twoPlacesAreSharedOutToTheBarrels()
    {
        launcher.MultiShot = new(0, [tower.Transform, tower.Transform]);
        launcher.fire(new(4, 0, 0), new(0, 0, 4));
        // With no delay both shells are already in the scene. The list is taken once, so it still
        // holds them after landing, and its order is the one compared below.
        var shells = findShells();
        while (shells.Exists(flying => flying.Position.Y > 0)) runFrames();
        Assert.Equal([new(0, 0, 4), new(4, 0, 0)], shells.Select(landed => landed.Position));
    }

    [Fact]
    public void aRoofKeepsShellsOut()
    {
        var place = new Vector3(4, 0, 0);
        Assert.True(launcher.canTargetPositionBeHit(place, 1));
        // 12 lies beyond the range of 10 set in addWeapon().
        Assert.False(launcher.canTargetPositionBeHit(new(12, 0, 0), 1));
        var roof = new SceneObject("Roof") { Layer = GlobalLayers.obstruction };
        roof.Transform.Position = new(4, 5, 0);
        roof.add<BoxCollider>();
        // A physics step passes before the launcher is asked again, so that the new collider can
        // be found.
        runStep();
        Assert.False(launcher.canTargetPositionBeHit(place, 1));
    }

    [Fact]
    public void shellingAllocatesNothing()
    {
        launcher.MultiShot = new(0.25f, [tower.Transform, tower.Transform]);
        createEnemy(new(4, 0, 0), health: 1e6f);
        // Twenty seconds of firing fill pools and lists before the measurement. The enemy outlasts
        // it: even 52 shells of 100 take only 5200 of its million.
        runSeconds(20);
        Assert.Equal(0, bytesAllocatedBy(() => runSeconds(6)));
    }

    protected override void addWeapon(SceneObject holder) => holder.add<BallisticProjectileLauncher>(weapon =>
    {
        weapon.BaseRange = new(0, 10);
        weapon.timeBetweenFiring = 1;
        weapon.ProjectileTemplate = shell;
        // The same damage for each armour class, so results don't depend on the enemy's armour.
        weapon.damageByArmourClass = [100, 100, 100, 100, 100];
    });

    private static List<BallisticExplosive> findShells()
    {
        var shells = new List<BallisticExplosive>();
        Scenes.findAll(shells, includeInactive: false);
        return shells;
    }
}
