/*
 * Plays out timed scenes in which a ThinkerEnemyUnit with one of two weapons meets towers and
 * walls. createThinker gives it the lightning that silences towers, createBrain the weapon that
 * kills them with one shot. The waits within a test add up, so an assertion depends on all the
 * time run before it, and changing one wait shifts the later ones. In the tests with roads,
 * actions attached to a path point free the weapon, hold it or order a single shot when the unit
 * gets there.
 */
using System.Numerics;
using Redoubt.Engine;
using Redoubt.Tests.Units;

namespace Redoubt.Tests.EnemyUnits;

/// <summary>What the two bosses do to towers and walls.</summary>
public sealed class BossTests : EnemyTest
{
    [Fact]
    public void theThinkerSilencesTowersForAWhileAndThenSparesThem()
    {
        // With 2 others allowed, three towers fall silent: one target and two more. The one at z =
        // 4 and the one aside at x = 4 stay free.
        var thinker = createThinker(new(2, 30));
        AttackableTarget[] towers = [createTower(new(0, 0, 2)), createTower(new(0.5f, 0, 3)), createTower(new(-0.5f, 0, 3)), createTower(new(0, 0, 4))];
        var aside = createTower(new(4, 0, 0));
        runSeconds(0.5f);
        Assert.All(towers, tower => Assert.True(tower.IsWeaponsFree));
        runSeconds(1);
        Assert.Equal([false, false, false, true], towers.Select(tower => tower.IsWeaponsFree));
        Assert.True(aside.IsWeaponsFree);

        // A shield sets one free, and the others stay silent.
        towers[1].IsShielded = true;
        runFrames(5);
        Assert.Equal([false, true, false, true], towers.Select(tower => tower.IsWeaponsFree));
        // The silence began between 0.5 and 1.5 seconds, and about 11.3 have passed after this
        // wait, so it has run out. Towers that were silenced may then not be attacked again yet,
        // while the fourth, which was spared, still may.
        runSeconds(9.8f);
        Assert.All(towers, tower => Assert.True(tower.IsWeaponsFree));
        Assert.False(thinker.isAllowedToAttack(towers[0]));
        Assert.False(thinker.isAllowedToAttack(towers[2]));
        Assert.True(thinker.isAllowedToAttack(towers[3]));
    }

    [Fact]
    public void towersWakeWhenTheThinkerDies()
    {
        var thinker = createThinker(new(0, 0));
        var tower = createTower(new(0, 0, 2));
        runSeconds(1.5f);
        Assert.False(tower.IsWeaponsFree);
        // In the test above a tower is still silent at this same moment, 1.5 seconds and five
        // frames in, so it is the death that frees this one.
        thinker.AttackableTarget!.applyDamage(1000, applyCreditsIfKilled: false, showHealthBar: false);
        runFrames(5);
        Assert.True(tower.IsWeaponsFree);
    }

    [Fact]
    public void theThinkerWearsWallsDown()
    {
        createThinker(new(0, 0));
        var wall = createBuilding(new(0, 0, 3), SecondaryLayer.FortificationWall).Target;
        runSeconds(3);
        // About 2 of 100 points are lost in three seconds.
        Assert.InRange(wall.Health, 97.5f, 98.5f);
    }

    [Fact]
    public void theBrainKillsATowerWithOneShotAndRests()
    {
        // At this speed it covers less than 0.1 units in the 6.4 seconds of the test, so the
        // distances to the towers hardly change.
        var brain = createBrain(unit => unit.Speed = 0.01f);
        brain.moveAlongPathFromSpawnPoint(new VectorPath(new(0, 0, 0), new(0, 0, 9)));
        var (first, second) = (createTower(new(0, 0, 2), health: 5000), createTower(new(0, 0, 4), health: 5000));
        // The first tower is unhurt at 0.9 seconds and dead by 1.4; the second lives at 4.4 and is
        // dead by 6.4. The rest between two shots is therefore 3 to 5.5 seconds.
        runSeconds(0.9f);
        Assert.Equal(5000, first.Health);
        runSeconds(0.5f);
        Assert.False(first.CanBeAttacked);
        runSeconds(3);
        Assert.True(second.CanBeAttacked);
        runSeconds(2);
        Assert.False(second.CanBeAttacked);
        Assert.True(brain.AttackableTarget!.CanBeAttacked);
    }

    [Fact]
    public void aShotThatHasNotLeftIsCalledOff()
    {
        createBrain();
        var tower = createTower(new(0, 0, 3));
        runSeconds(0.5f);
        // Two frames of being no target are enough to drop the shot in preparation. Had it gone
        // on, it would have struck by 1.4 seconds, as in the test above. A new one has had only
        // 0.9 seconds when the health is read, which is too short to strike.
        tower.forceCannotBeAttacked();
        runFrames(2);
        tower.forceCanBeAttacked();
        runSeconds(0.9f);
        Assert.Equal(100, tower.Health);
    }

    [Fact]
    public void aHeldWeaponFiresOnlyAtWhatIsInTheWay()
    {
        var brain = createBrain(unit => unit.Speed = 1);
        brain.IsWeaponsFree = false;
        var wall = createBuilding(new(0, 0, 6), SecondaryLayer.CommandCentre, proximity: 3).Target;
        var tower = createTower(new(2, 0, 4));
        brain.moveAlongPathFromSpawnPoint(new VectorPath([.. Enumerable.Range(0, 12).Select(i => new Vector3(0, 0, i))]));
        runFrames(3000);
        // The upper bound shows that it fired although its weapon is held, the lower one that the
        // building still stands and blocks the road.
        Assert.InRange(wall.Health, 1, 99);
        wall.applyDamage(1000, applyCreditsIfKilled: false, showHealthBar: false);
        // The whole road is 11 units long, so at speed 1 this is time enough to reach its end from
        // wherever the unit stood.
        runSeconds(15);
        Assert.InRange(brain.Position.Z, 10, 11);
        Assert.Equal(100, tower.Health);
    }

    [Fact]
    public void atAMarkedPointAHeldWeaponFiresOnce()
    {
        var brain = createBrain(unit => unit.Speed = 1);
        brain.IsWeaponsFree = false;
        // The road is switched on only when its points, their actions and the path are all in
        // place.
        var road = new SceneObject("Road", active: false);
        for (var i = 0; i < 5; i++)
            road.addChild("Point", point => point.Transform.Position = new(0, 0, i)).add<UnitPathPoint>(point =>
            {
                // Only the point at z = 2 has actions: first the single attack, then a layer mask
                // of 0.
                if (i != 2) return;
                point.PointArrivalActionsToApply.AddRange([new OneOffAttackInRangePlayerUnitAction(), new ChangeEnemyUnitAttackableLayerMaskAction(0)]);
            });
        var path = road.add<UnitPath>();
        road.Active = true;
        var (near, far) = (createTower(new(1, 0, 4)), createTower(new(-2, 0, 5)));
        brain.moveAlongPathFromSpawnPoint(path);
        // At speed 1 it has not reached z = 2 yet. Three seconds later it is still near that
        // point, so it stops there for its attack and walks on to z = 4 afterwards.
        runSeconds(1.7f);
        Assert.True(near.CanBeAttacked && far.CanBeAttacked);
        runSeconds(3);
        Assert.InRange(brain.Position.Z, 1.5f, 2.5f);
        runSeconds(8);
        Assert.Equal((false, true), (near.CanBeAttacked, far.CanBeAttacked));
        Assert.False(brain.IsWeaponsFree);
        Assert.Equal(0, brain.AttackableLayerMaskAsInt);
        Assert.InRange(brain.Position.Z, 3.5f, 4.5f);
    }

    [Fact]
    public void aMarkedPointCountsForABossThatGetsOnInAQueue()
    {
        var brain = createBrain(unit => unit.Speed = 1);
        brain.IsWeaponsFree = false;
        var road = createRoad([.. Enumerable.Range(0, 20).Select(i => new Vector3(0, 0, i))]);
        road.PathPoints[5].PointArrivalActionsToApply.Add(new OneOffAttackInRangePlayerUnitAction());
        var tower = createTower(new(1, 0, 7));
        var wall = createBuilding(new(0, 0, 17), SecondaryLayer.FortificationWall).Target;
        brain.moveAlongPathFromSpawnPoint(road);
        // It joins the queue near z = 1, before the marked point at z = 5, so the action has to be
        // applied in the queueing state as well.
        runSeconds(1);
        ((EnemyMovingAlongPathState)stateOf(brain)).joinQueue(wall);
        runSeconds(30);
        Assert.False(tower.CanBeAttacked);
        Assert.True(wall.Health < 100, "It doesn't attack what it has waited for");

        var place = brain.Position.Z;
        wall.applyDamage(1000, applyCreditsIfKilled: false, showHealthBar: false);
        runSeconds(5);
        Assert.True(brain.Position.Z > place, $"It has turned back from {place} to {brain.Position.Z}");
    }

    [Fact]
    public void aFreedWeaponFindsWhoIsInRangeAlready()
    {
        var thinker = createThinker(new(0, 0));
        var road = new SceneObject("Road", active: false);
        for (var i = 0; i < 5; i++)
            road.addChild("Point", point => point.Transform.Position = new(0, 0, i)).add<UnitPathPoint>(point =>
            {
                // Passes false at the first point and true at the third, so the weapon is held
                // from the start until z = 2. The tower is in range before that, and no new
                // arrival triggers the attack.
                if (i is 0 or 2) point.PointArrivalActionsToApply.Add(new ChangeEnemyUnitWeaponsFree(i == 2));
            });
        var path = road.add<UnitPath>();
        road.Active = true;
        thinker.Speed = 1;
        var tower = createTower(new(1, 0, 3));
        thinker.moveAlongPathFromSpawnPoint(path);
        runSeconds(1.5f);
        Assert.True(tower.IsWeaponsFree);
        runSeconds(2.5f);
        Assert.False(tower.IsWeaponsFree);
        Assert.InRange(thinker.Position.Z, 1.5f, 2.5f);
    }

    /// <summary>
    /// Rounding keeps a quotient such as 29.9999 at 30 frames, where the cast alone would cut it to
    /// 29.
    /// </summary>
    private static void runSeconds(float seconds) => runFrames((int)MathF.Round(seconds / FrameTime));

    /// <summary>
    /// X is the number of targets besides the main one, cut to a whole number; Y is passed on as it
    /// is.
    /// </summary>
    private static ThinkerEnemyUnit createThinker(Vector2 others) => create<ThinkerEnemyUnit, ThinkerLightningWeapon>(unit =>
        unit.MultipleTargetAttackAttributes = new((int)others.X, others.Y));

    private static ThinkerEnemyUnit createBrain(Action<ThinkerEnemyUnit>? configure = null) =>
        create<ThinkerEnemyUnit, BrainBossWeapon>(configure);

    private static AttackableTarget createTower(Vector3 place, float health = 100)
    {
        var tower = new SceneObject("Tower", active: false);
        tower.Transform.Position = place;
        TestTurret.build(tower, new(0, 1), damage: 0, shotsPerSecond: 1);
        tower.add<BoxCollider>(box => box.Size = new(0.5f));
        // Health is set while the tower is inactive, so it is there before activation.
        tower.add<TestTarget>(target => target.baseHealth = health);
        tower.Active = true;
        return tower.getComponent<AttackableTarget>()!;
    }
}
