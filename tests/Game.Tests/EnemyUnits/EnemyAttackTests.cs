/*
 * Puts enemies on roads near buildings and checks whom they attack, when an attack starts and
 * ends, and how a crowd waits its turn. A typical scene creates buildings and units, starts them
 * with moveAlongPathFromSpawnPoint, runs frames and then reads stateOf, positions and health. The
 * range given to create decides the kind of attack: without one a unit strikes in
 * EnemyMeleeAttackingState, with one it shoots in EnemyProjectileAttackingState. Where a shot or a
 * further blow is wanted, the test drives the animation itself through clipsOf. Queues come about
 * through an EnemyTrafficManager or by a direct call of joinQueue.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Tests.EnemyUnits;

/// <summary>Whom enemies attack, and how.</summary>
public sealed class EnemyAttackTests : EnemyTest
{
    [Fact]
    public void theNearestOneIsAttackedThatCanBe()
    {
        var enemy = create<EnemyUnit>(Vector3.Zero, range: 5);
        var near = createBuilding(new(0, 0, 2), SecondaryLayer.PlayerTowerUnit, isObstacle: false).Target;
        var far = createBuilding(new(0, 0, 4), SecondaryLayer.PlayerTowerUnit).Target;
        var behind = createBuilding(new(0, 0, -1), SecondaryLayer.PlayerTowerUnit).Target;
        var weapon = enemy.CurrentPrimaryWeapon;
        // The furthest comes first, so the order of the list can't give the right answer by
        // chance. The one behind is only 1 away, yet the shooter prefers the one 2 ahead.
        AttackableTarget[] all = [far, behind, near];
        Assert.Same(near, enemy.getBestTarget(weapon, all));

        // Only who blocks the way is worth a shot at its shield.
        near.IsShielded = far.IsShielded = true;
        Assert.Same(far, enemy.getBestTarget(weapon, all));
        // Now only the one behind is unshielded and can be attacked, and the answer is still null:
        // it is no candidate for the shooter, though it is for the clawed enemy below.
        far.forceCannotBeAttacked();
        Assert.Null(enemy.getBestTarget(weapon, all));
        var claws = create<EnemyUnit>(Vector3.Zero);
        Assert.Same(behind, claws.getBestTarget(claws.CurrentPrimaryWeapon, all));
    }

    [Fact]
    public void clawsStrikeAtOnceAndThenWithTheAnimation()
    {
        var enemy = create<EnemyUnit>(Vector3.Zero);
        var centre = createBuilding(new(7, 0, 0), SecondaryLayer.CommandCentre, proximity: 2.5f).Target;
        enemy.moveAlongPathFromSpawnPoint(new VectorPath(new(0, 0, 0), new(4, 0, 0), new(7, 0, 0)));
        runFrames(240);
        Assert.IsType<EnemyMeleeAttackingState>(stateOf(enemy));
        // The first blow has landed without any clip having ended.
        Assert.Equal(99, centre.Health);
        Assert.InRange(enemy.Position.X, 5.5f, 6.5f);
        // Each end of the attack clip lands one more blow of 1, so 99 becomes 97.
        clipsOf(enemy).end(AnimatorStateTags.Attacking);
        clipsOf(enemy).end(AnimatorStateTags.Attacking);
        Assert.Equal(97, centre.Health);
        Assert.Equal(1, centre.Attackers.Count);

        // Its place in the crowd may be out of reach.
        enemy.Position -= Vector3.UnitX * 3;
        runFrames(5);
        Assert.IsType<EnemyMeleeAttackingState>(stateOf(enemy));

        // More than the 97 points left, so the building falls and the attack has to end by itself,
        // with the clips no longer set to inflict damage.
        centre.applyDamage(200, applyCreditsIfKilled: false, showHealthBar: false);
        runFrames(5);
        Assert.IsNotType<EnemyMeleeAttackingState>(stateOf(enemy));
        Assert.False(clipsOf(enemy).InflictingDamage);
    }

    [Theory]
    [InlineData(2, 0)]
    // Near it all the time.
    [InlineData(6, 0)]
    [InlineData(2, 2)]
    public void aRoadThatPassesABuildingIsWalkedToItsEnd(float proximity, float range)
    {
        var enemy = create<EnemyUnit>(Vector3.Zero, range);
        var centre = createBuilding(new(3, 0, 2), SecondaryLayer.CommandCentre, proximity).Target;
        // The road passes 2 units from the centre at (3, 0, 0), goes round it and ends on it. Its
        // largest x is 6, so getting beyond 5.5 shows that the unit didn't stop when it first came
        // close. A proximity of 6 covers the whole road, whose furthest corner is about 4.2 away.
        enemy.moveAlongPathFromSpawnPoint(new VectorPath(new(0, 0, 0), new(3, 0, 0), new(6, 0, 0), new(6, 0, 5), new(3, 0, 5), new(3, 0, 2)));
        var furthest = 0f;
        for (var i = 0; i < 3000 && centre.Health == centre.FullHealthValue; i++)
        {
            runStep();
            furthest = MathF.Max(furthest, enemy.Position.X);
            // A shooter does no damage until its clip reaches the shot, so without this the loop
            // would run to its limit in the third case. Claws land their first blow without help.
            if (range > 0) clipsOf(enemy).reachShot();
        }

        Assert.True(furthest > 5.5f, $"It left the road after {furthest}");
        Assert.True(centre.Health < centre.FullHealthValue);
    }

    [Fact]
    public void shotsHurtWhenTheyArrive()
    {
        var enemy = create<EnemyUnit>(Vector3.Zero, range: 3);
        var centre = createBuilding(new(10, 0, 0), SecondaryLayer.CommandCentre).Target;
        enemy.moveAlongPathFromSpawnPoint(new VectorPath(new(0, 0, 0), new(9, 0, 0)));
        waitFor<EnemyProjectileAttackingState>(enemy);
        // This is 3.5 from the middle of the building, half a unit more than the range.
        Assert.Equal(6.5f, enemy.Position.X, 0.2f);
        runFrames(30);
        Assert.Equal(100, centre.Health);
        // Nothing is fired in the 30 frames before this. The shot is still in the air 20 frames
        // later and has landed after 60.
        clipsOf(enemy).reachShot();
        runFrames(20);
        Assert.Equal(100, centre.Health);
        runFrames(40);
        Assert.Equal(99, centre.Health);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void whoLosesItsTargetWhileItTurnsToItWalksOn(bool isAnotherOneNear)
    {
        // Slow turning keeps the unit in TurningToAttackTargetState long enough for the wall to
        // fall meanwhile.
        var enemy = create<EnemyUnit>(Vector3.Zero, 3, unit => unit.MaxTurnSpeed = 60);
        var wall = createBuilding(new(4, 0, 2), SecondaryLayer.FortificationWall).Target;
        enemy.moveAlongPathFromSpawnPoint(new VectorPath(new(0, 0, 0), new(9, 0, 0)));
        waitFor<TurningToAttackTargetState>(enemy);
        // Placed only once the unit is turning to the first wall, so it can't be chosen in its
        // stead. When the first wall falls, the unit takes this one, and walks on to x = 9 only
        // when it is gone too.
        var other = isAnotherOneNear ? createBuilding(new(4, 0, -1), SecondaryLayer.FortificationWall).Target : null;
        runFrames(5);
        wall.applyDamage(1000, applyCreditsIfKilled: false, showHealthBar: false);
        if (other is not null)
        {
            waitFor<EnemyProjectileAttackingState>(enemy);
            other.applyDamage(1000, applyCreditsIfKilled: false, showHealthBar: false);
        }

        runFrames(400);
        Assert.InRange(enemy.Position.X, 8.5f, 9.1f);
    }

    [Fact]
    public void theCommandCentreIsSparedUntilTheRoadIsNearlyWalked()
    {
        // The road passes the centre, and ends there after a long way round.
        createBuilding(new(4, 0, 2), SecondaryLayer.CommandCentre);
        var enemy = create<EnemyUnit>(Vector3.Zero, range: 3);
        // At (4, 0, 0) the centre is 2 units away, within range 3, but 37 of the 41 units of road
        // are still to come.
        enemy.moveAlongPathFromSpawnPoint(new VectorPath(new(0, 0, 0), new(14, 0, 0), new(14, 0, 10), new(4, 0, 10), new(4, 0, 3)));
        // The state is checked after every call, so that even a short attack on the way past is
        // noticed.
        for (var i = 0; i < 420; i++)
        {
            runFrames();
            Assert.IsNotType<EnemyProjectileAttackingState>(stateOf(enemy));
        }

        waitFor<EnemyProjectileAttackingState>(enemy);
    }

    [Fact]
    public void aWallIsShotAtOnlyWhenTheRoadSoonMeetsIt()
    {
        // There and back, two units apart.
        var road = new VectorPath([.. Enumerable.Range(0, 15).Select(i => new Vector3(i, 0, 0)), .. Enumerable.Range(0, 15).Select(i => new Vector3(14 - i, 0, 2))]);
        var enemy = create<EnemyUnit>(Vector3.Zero, range: 3);
        enemy.moveAlongPathFromSpawnPoint(road);
        runFrames(2);
        // What counts is the way along the road. (4, 0, 0) is soon reached and (7, 0, 0) is too
        // far ahead. (1, 0, 2) is the nearest in a straight line, about 2.2 away, but lies near
        // the end of the way back. Select is lazy, so each building is made only when the
        // assertion asks for its answer.
        var answers = new[] { new Vector3(4, 0, 0), new Vector3(7, 0, 0), new Vector3(1, 0, 2) }
            .Select(place => enemy.isSoonInTheWay(createBuilding(place, SecondaryLayer.FortificationWall).Target));
        Assert.Equal([true, false, false], answers);
    }

    /// <summary>
    /// Null stands for a target that can't be attacked, 0 for one straight ahead, and 70 for one
    /// the unit has to turn to first.
    /// </summary>
    [Theory]
    [InlineData(null)]
    [InlineData(0f)]
    [InlineData(70f)]
    public void aSingleAttackAlwaysEndsOnce(float? angle)
    {
        var enemy = create<EnemyUnit>(Vector3.Zero, 4, unit => unit.Speed = 0.01f);
        // Held, so that it doesn't attack of its own accord in the frames before the single attack
        // is ordered.
        enemy.IsWeaponsFree = false;
        enemy.moveAlongPathFromSpawnPoint(new VectorPath(new(0, 0, 0), new(0, 0, 9)));
        var target = createBuilding(new(0, 0, 2), SecondaryLayer.PlayerTowerUnit, isObstacle: false).Target;
        if (angle is null) target.forceCannotBeAttacked();
        runFrames(3);
        enemy.CurrentAngleAroundYAxis = angle ?? 0;
        var ends = 0;
        enemy.attackSingleTargetInRange(() =>
        {
            ends++;
            // The target survives within range 4, so a weapon left free could fire again and spoil
            // the count and the health.
            enemy.IsWeaponsFree = false;
        });
        if (angle is not null)
        {
            Assert.Equal(0, ends);
            runFrames(30);
            Assert.IsType<EnemyProjectileAttackingState>(stateOf(enemy));
            clipsOf(enemy).reachShot();
            clipsOf(enemy).end(AnimatorStateTags.Attacking);
        }

        // Without a target there is no clip to play, and the callback must have come once by now
        // all the same. In the other cases this also gives the shot time to land.
        runFrames(60);
        Assert.Equal(1, ends);
        Assert.Equal(angle is null ? 100 : 99, target.Health);
        Assert.IsType<EnemyMovingAlongPathState>(stateOf(enemy));
        Assert.Empty(Logged);
    }

    [Fact]
    public void aPausedAttackGoesOn()
    {
        var enemy = create<EnemyUnit>(Vector3.Zero);
        var target = createBuilding(new(0, 0, 1), SecondaryLayer.PlayerTowerUnit).Target;
        enemy.CurrentPrimaryWeapon!.getAttackingState(enemy.UnitPrimaryStateManager!).withTargetToAttack(target).executeImmediately();
        var attack = (EnemyMeleeAttackingState)stateOf(enemy);
        enemy.pauseAttacking(0.5f);
        // A second call during a pause doesn't lengthen it: 40 frames later the attack goes on,
        // far sooner than 5 seconds.
        enemy.pauseAttacking(5);
        Assert.True(attack.IsPaused);
        runFrames(40);
        Assert.False(attack.IsPaused);
        Assert.Same(attack, stateOf(enemy));
    }

    [Fact]
    public void aTowerThatSurvivesIsSparedForAWhile()
    {
        var enemy = create<TowerAttackingEnemyUnit>(Vector3.Zero, 3, unit => unit.minTimeBeforeATowerCanBeAttackedAgain = 2);
        var tower = createBuilding(new(0, 0, 1), SecondaryLayer.PlayerTowerUnit, isObstacle: false).Target;
        Assert.True(enemy.isAllowedToAttack(tower));
        // Reported by hand, without a real attack. The tower is still spared after 100 frames and
        // allowed again after 130, so the 2 seconds end in between.
        enemy.onCompletedAttackingTarget(tower);
        runFrames(100);
        Assert.False(enemy.isAllowedToAttack(tower));
        runFrames(30);
        Assert.True(enemy.isAllowedToAttack(tower));
    }

    [Fact]
    public void whoHuntsTowersDoesSoInAQueueToo()
    {
        Pool.SceneObject.add<EnemyTrafficManager>();
        createBuilding(new(0, 0, 0), SecondaryLayer.CommandCentre, proximity: 3);
        var road = new VectorPath([.. Enumerable.Range(0, 20).Select(i => new Vector3(20 - i, 0, 0))]);
        // Fifteen clawed enemies fill the road ahead, so that the hunter has to wait for a place.
        for (var i = 0; i < 15; i++)
        {
            create<EnemyUnit>(new(20, 0, 0)).moveAlongPathFromSpawnPoint(road);
            runFrames(25);
        }

        var hunter = create<TowerAttackingEnemyUnit>(new(20, 0, 0), 3);
        hunter.moveAlongPathFromSpawnPoint(road);
        waitFor<WaitingForPlaceState>(hunter);
        runFrames(100);
        // 1.5 ahead and 1.5 to the side is about 2.1 away, within range 3. It is no obstacle, so
        // the hunter leaves its place for it only because it is a tower, and goes back to waiting
        // once it is gone.
        var tower = createBuilding(hunter.Position + new Vector3(-1.5f, 0, 1.5f), SecondaryLayer.PlayerTowerUnit, isObstacle: false).Target;
        waitFor<EnemyProjectileAttackingState>(hunter);
        tower.applyDamage(1000, applyCreditsIfKilled: false, showHealthBar: false);
        waitFor<WaitingForPlaceState>(hunter);
    }

    [Fact]
    public void aCrowdQueuesUpAndMovesUp()
    {
        Pool.SceneObject.add<EnemyTrafficManager>();
        var centre = createBuilding(new(0, 0, 0), SecondaryLayer.CommandCentre, proximity: 3).Target;
        var road = new VectorPath([.. Enumerable.Range(0, 30).Select(i => new Vector3(30 - i, 0, 0))]);
        var crowd = new List<EnemyUnit>();
        for (var i = 0; i < 20; i++)
        {
            var enemy = create<EnemyUnit>(new(30, 0, 0));
            // Each starts at its own offset from the road, so they don't all set out from one
            // spot.
            enemy.Position += enemy.getOffsetFromPath();
            enemy.moveAlongPathFromSpawnPoint(road);
            crowd.Add(enemy);
            runFrames(25);
        }

        runFrames(1200);
        var attackers = crowd.Count(isAttacking);
        Assert.InRange(attackers, 1, 3);
        // Together with the attackers this accounts for all 20: nobody is still walking or in some
        // other state.
        Assert.Equal(crowd.Count - attackers, crowd.Count(enemy => stateOf(enemy) is WaitingForPlaceState));
        foreach (var enemy in crowd)
            foreach (var other in crowd)
                if (enemy != other) Assert.True(Vector3.Distance(enemy.Position, other.Position) > 0.5f, "They stand in each other.");

        // Where one falls another one steps in.
        crowd.First(isAttacking).AttackableTarget!.applyDamage(100, applyCreditsIfKilled: false, showHealthBar: false);
        runFrames(120);
        // One attacker has just been killed, so an equal count means that its place has been
        // taken.
        Assert.Equal(attackers, crowd.Count(isAttacking));
        centre.applyDamage(500, applyCreditsIfKilled: false, showHealthBar: false);
        runFrames(30);
        Assert.DoesNotContain(crowd, enemy => stateOf(enemy) is WaitingForPlaceState);

        static bool isAttacking(EnemyUnit enemy) => stateOf(enemy) is EnemyMeleeAttackingState;
    }

    /// <summary>Also when it is so far away that another part of the road is much nearer.</summary>
    [Theory]
    [InlineData(10)]
    [InlineData(60)]
    public void whoJoinsAQueueBehindABendFollowsTheRoad(int length)
    {
        var centre = createBuilding(new(0, 0, 0), SecondaryLayer.CommandCentre, proximity: 2).Target;
        // Out along z = 6, down at x = length and back along z = 0. The start is only 6 from the
        // centre in a straight line, but the way there is 25 units for a length of 10 and 125 for
        // 60.
        Vector3[] places = [.. Enumerable.Range(0, length).Select(x => new Vector3(x, 0, 6)), .. Enumerable.Range(0, 6).Select(i => new Vector3(length, 0, 6 - i)),
            .. Enumerable.Range(0, length).Select(i => new Vector3(length - i, 0, 0))];
        var road = createRoad(places);
        // The unit can't be attacked from the first point on, and only the sixth point undoes
        // that. The check at the end thus shows that actions on the road are applied to one who
        // queues as well.
        road.PathPoints[0].PointArrivalActionsToApply.Add(new ChangeEnemyUnitCanBeAttacked(false));
        road.PathPoints[5].PointArrivalActionsToApply.Add(new ChangeEnemyUnitCanBeAttacked(true));
        var enemy = create<EnemyUnit>(places[0]);
        enemy.moveAlongPathFromSpawnPoint(road);
        runFrames(50);
        ((EnemyMovingAlongPathState)stateOf(enemy)).joinQueue(centre);
        // The limit grows with the road, from 3000 steps to 18000.
        for (var i = 0; i < 300 * length && stateOf(enemy) is not EnemyMeleeAttackingState; i++)
        {
            runStep();
            // A short cut to the centre fails here: halfway between the two legs, at z = 3, the
            // nearest point is 3 away.
            Assert.True(places.Min(place => Vector3.Distance(place, enemy.Position)) < 1.5f, $"It left the road at {enemy.Position}");
        }

        Assert.IsType<EnemyMeleeAttackingState>(stateOf(enemy));
        Assert.True(enemy.AttackableTarget!.CanBeAttacked);

        centre.applyDamage(200, applyCreditsIfKilled: false, showHealthBar: false);
        runFrames(150);
        Assert.True(enemy.Position.Length() < 3, $"It has turned back to {enemy.Position}");
    }

    [Fact]
    public void aDenseCrowdSpreadsOnlyOnItsSideOfAGate()
    {
        var centre = createBuilding(new(0, 0, 0), SecondaryLayer.CommandCentre).Target;
        // The third point is the far side of the gate: the road leaps from z = 8 to z = 0 there,
        // and the rest of it runs along x.
        var road = createRoad(new(4, 0, 9), new(4, 0, 8), new(4, 0, 0), new(3, 0, 0), new(2, 0, 0), new(1, 0, 0));
        road.PathPoints[2].TeleportToHere = new(FastTeleport: true);
        // All have just come out of the gate, and there is no room for so many.
        var crowd = Enumerable.Range(0, 25).Select(i => create<EnemyUnit>(new(3.9f, 0, 0))).ToList();
        foreach (var enemy in crowd) enemy.moveAlongPathFromSpawnPoint(road);
        foreach (var enemy in crowd)
        {
            // The units were started at the beginning of the road, so they are put beyond the gate
            // by hand before they queue up.
            enemy.PathFollowData.CurrentIndexOfPath = 3;
            ((EnemyMovingAlongPathState)stateOf(enemy)).joinQueue(centre);
        }

        runFrames(300);
        // Whoever took the points before the gate for free places would turn up at z = 8 or 9.
        Assert.All(crowd, enemy => Assert.InRange(enemy.Position.Z, -1, 1));
        Assert.True(crowd.DistinctBy(enemy => enemy.Position).Count() > 15, "Most stand in each other.");
    }

    [Fact]
    public void thoseWhoSpitStandOnTheRoadToo()
    {
        Pool.SceneObject.add<EnemyTrafficManager>();
        createBuilding(new(0, 0, 0), SecondaryLayer.CommandCentre);
        // Aslant to the building.
        Vector3[] places = [.. Enumerable.Range(0, 15).Select(i => new Vector3(15 - i, 0, 15 - i) * 0.7f)];
        var crowd = new List<EnemyUnit>();
        for (var i = 0; i < 12; i++)
        {
            var enemy = create<EnemyUnit>(places[0], range: 3);
            enemy.moveAlongPathFromSpawnPoint(new VectorPath(places));
            crowd.Add(enemy);
            runFrames(15);
        }

        runFrames(600);
        Assert.All(crowd, enemy => Assert.True(places.Min(place => Vector3.Distance(place, enemy.Position)) < 0.9f, $"It stands at {enemy.Position}"));
    }

    [Fact]
    public void whoSpitsGoesThroughAQueueUntilItReachesItsTarget()
    {
        var centre = createBuilding(new(0, 0, 0), SecondaryLayer.CommandCentre).Target;
        var enemy = create<EnemyUnit>(new(15, 0, 0), range: 3);
        enemy.moveAlongPathFromSpawnPoint(new VectorPath([.. Enumerable.Range(0, 16).Select(i => new Vector3(15 - i, 0, 0))]));
        runFrames(50);
        ((EnemyMovingAlongPathState)stateOf(enemy)).joinQueue(centre);
        for (var i = 0; i < 3000 && centre.Health == 100; i++) runStep();
        // Two rows may stand before it, over whose heads it spits.
        Assert.InRange(enemy.Position.X, 2.5f, 5.5f);
    }

    [Fact]
    public void aQueueFromTheEndOfTheRoadStaysOnIt()
    {
        var centre = createBuilding(new(0, 0, 0), SecondaryLayer.CommandCentre).Target;
        var enemy = create<EnemyUnit>(new(15, 0, 0), range: 3);
        // There are just two points, and the last is 5 short of the building, so the search for a
        // place must not step beyond index 1.
        enemy.moveAlongPathFromSpawnPoint(new VectorPath([new(15, 0, 0), new(5, 0, 0)]));
        runFrames(50);
        ((EnemyMovingAlongPathState)stateOf(enemy)).joinQueue(centre);
        for (var i = 0; i < 600; i++)
        {
            runStep();
            Assert.InRange(enemy.PathFollowData.CurrentIndexOfPath, 0, 1);
        }
    }

    [Fact]
    public void aBroodQueuesUpOnTheRoadOfItsMother()
    {
        Pool.SceneObject.add<EnemyTrafficManager>();
        Pool.SceneObject.add<EnemyUnitManager>();
        createBuilding(new(0, 0, 0), SecondaryLayer.CommandCentre, proximity: 3);
        Vector3[] places = [.. Enumerable.Range(0, 10).Select(i => new Vector3(10 - i, 0, 3)), .. Enumerable.Range(0, 4).Select(i => new Vector3(0, 0, 3 - i))];
        var hatchling = Template.define("Tests/Hatchling", child => build<EnemyUnit>(child));
        // The mother doesn't walk: she is put on the bend at (0, 0, 3) and given the road with the
        // next point as her goal. Her brood starts from there and has to queue back round the
        // corner.
        var mother = create<SpawningEnemyUnit>(places[10], configure: unit => unit.templateToSpawn = hatchling);
        (mother.PathFollowData.Path, mother.PathFollowData.CurrentIndexOfPath) = (new VectorPath(places), 11);
        for (var i = 0; i < 20; i++) mother.spawn();
        var brood = new List<EnemyUnit>();
        Scenes.findAll(brood, includeInactive: false);
        // Hatchlings begin with an activating clip, which has to be ended by hand before they set
        // out.
        foreach (var child in brood) clipsOf(child).end(AnimatorStateTags.Activating);
        runFrames(600);
        Assert.Contains(brood, child => stateOf(child) is WaitingForPlaceState);
        Assert.All(brood, child => Assert.True(places.Min(place => Vector3.Distance(place, child.Position)) < 0.9f, $"It stands at {child.Position}"));
    }

    [Fact]
    public void nobodyWalksBackThroughADenseCrowdToQueueUp()
    {
        var centre = createBuilding(new(0, 0, 0), SecondaryLayer.CommandCentre, proximity: 2).Target;
        var road = new VectorPath([.. Enumerable.Range(0, 30).Select(i => new Vector3(30 - i, 0, 0))]);
        // From x = 18 down to 12.15, 0.15 apart, with those furthest behind first in the list.
        var crowd = Enumerable.Range(0, 40).Select(i => create<EnemyUnit>(new(18 - i * 0.15f, 0, 0))).ToList();
        foreach (var enemy in crowd) enemy.moveAlongPathFromSpawnPoint(road);
        runFrames(3);
        var starts = crowd.ConvertAll(enemy => enemy.Position.X);
        // Point i lies at x = 30 - i, so this picks the next one ahead: a unit at 18 gets index
        // 13, at x = 17. Otherwise they would still be bound for the start of the road.
        foreach (var enemy in crowd) enemy.PathFollowData.CurrentIndexOfPath = 31 - (int)enemy.Position.X;
        // Those behind are the first to notice.
        foreach (var enemy in crowd) ((EnemyMovingAlongPathState)stateOf(enemy)).joinQueue(centre);
        for (var i = 0; i < 300; i++)
        {
            runStep();
            // A larger x is further back. Making room may cost up to 2.5 units, but no more.
            for (var j = 0; j < crowd.Count; j++) Assert.InRange(crowd[j].Position.X, 0, starts[j] + 2.5f);
        }

        // Once they have settled, no two may be closer than 0.3, twice the spacing they began
        // with.
        runFrames(600);
        foreach (var enemy in crowd)
            foreach (var other in crowd)
                if (enemy != other) Assert.True(Vector3.Distance(enemy.Position, other.Position) > 0.3f, "They stand in each other.");
    }
}
