/*
 * Sends enemies along short paths, runs a number of frames and checks where they are and in which
 * state. The frame counts follow from the distances and the default speed of 2: they must leave
 * enough time for what is expected, yet stop before the next thing happens. Interruptions,
 * teleports, reuse from the pool, flight, hatching and traffic each have their own test. The small
 * nested classes supply effects, actions and states whose end can be foreseen.
 */
using System.Numerics;
using Redoubt.Engine;
using Redoubt.Tests.Units;

namespace Redoubt.Tests.EnemyUnits;

/// <summary>What happens to an enemy between its first and its last point.</summary>
public sealed class EnemyWalkTests : EnemyTest
{
    [Fact]
    public void anInterruptedWalkGoesOnAndAnEndedOneBeginsAnew()
    {
        var enemy = create<EnemyUnit>(Vector3.Zero);
        enemy.moveAlongPathFromSpawnPoint(Road);
        runFrames(170);
        // The first point after the start lies 4 units away and the corner 8, so by now the enemy
        // is between them and heads for the corner.
        Assert.Equal(2, enemy.PathFollowData.CurrentIndexOfPath);
        // A speed factor of 0 turns the walk into idling at once. The 20 frames outlast the 0.2
        // seconds, and the index must still be 2, since a restarted walk would have gone back to
        // the start.
        enemy.changeSpeed(0, 0.2f);
        Assert.IsType<EnemyIdleState>(stateOf(enemy));
        runFrames(20);
        Assert.IsType<EnemyMovingAlongPathState>(stateOf(enemy));
        Assert.Equal(2, enemy.PathFollowData.CurrentIndexOfPath);

        // Taken past the point, it doesn't turn back.
        enemy.Position = new(8.4f, 0, 1);
        enemy.changeSpeed(0, 0.1f);
        runFrames(20);
        // The new position lies beyond the corner at (8, 0, 0) and 1 unit into the last leg, so
        // the corner counts as passed and the end is the next goal.
        Assert.Equal(3, enemy.PathFollowData.CurrentIndexOfPath);
        // Unlike the interruptions above, an abort gives up the progress: the walk that follows
        // starts from index 0.
        enemy.UnitPrimaryStateManager!.abortCurrentStateAndDispatchNext();
        Assert.Equal(0, enemy.PathFollowData.CurrentIndexOfPath);
    }

    [Fact]
    public void whoIsNoLongerSlowedWalksAtItsOwnSpeedAlsoWhenItHasToTurnFirst()
    {
        var enemy = create<EnemyUnit>(Vector3.Zero);
        enemy.moveAlongPathFromSpawnPoint(createRoad(new(0, 0, 0), new(1, 0, 0), new(100, 0, 0)));
        runFrames(120);
        // The slowdown lasts 1 second and the idling 2, so the factor of 0.5 expires while the
        // enemy stands. Turned by 60 degrees, it then has to turn before it walks.
        enemy.changeSpeed(0.5f, 1);
        enemy.UnitPrimaryStateManager!.getStateInstance<IdleState>().withExitDelay(2).divertVia();
        enemy.CurrentAngleAroundYAxis += 60;
        runFrames(240);
        // A factor kept from before the pause would show here as 1 instead of 2.
        Assert.Equal(enemy.Speed, enemy.Velocity.Length(), 3);
    }

    [Fact]
    public void pointsActOnThoseWhoArrive()
    {
        var enemy = create<EnemyUnit>(Vector3.Zero);
        var road = createRoad(new(0, 0, 0), new(1, 0, 0), new(2, 0, 0));
        // Two actions on one point check that the sequence is passed on, and in the order of the
        // list. The last point has its own, to show that the end of the road counts as an arrival
        // too.
        road.PathPoints[1].PointArrivalActionsToApply.AddRange([new Note("first", Events), new Note("second", Events)]);
        road.PathPoints[2].PointArrivalActionsToApply.Add(new Note("last", Events));
        enemy.moveAlongPathFromSpawnPoint(road);
        runFrames(150);
        Assert.Equal("first second last", takeEvents());
        Assert.IsType<EnemyIdleState>(stateOf(enemy));
    }

    [Fact]
    public void aTeleportNeverLosesItsTraveller()
    {
        // Departure and arrival share one effect that completes after 0.3 seconds, so the time the
        // traveller spends away is short and known.
        var flash = Template.define("Tests/Short flash", effects =>
        {
            effects.add<EffectBundle>();
            effects.add<ShortFlash>();
        });
        Pool.SceneObject.add<SceneVfxManager>(effects =>
            (effects.TeleportDepartEffectBundle, effects.TeleportArriveEffectBundle) = (flash, flash));
        var road = createRoad(new(0, 0, 0), new(1, 0, 0), new(20, 0, 0), new(20, 0, 5));
        // The leg from x = 1 to x = 20 is jumped instead of walked. At a speed of 2 it would take
        // more than nine seconds, far longer than this test waits.
        road.PathPoints[2].TeleportToHere = new(FastTeleport: false);
        road.PathPoints[2].PointArrivalActionsToApply.Add(new ChangeEnemyUnitWeaponsFree(true));
        var enemy = create<EnemyUnit>(Vector3.Zero);
        enemy.moveAlongPathFromSpawnPoint(road);
        waitFor<TeleportingToPointOnPathState>(enemy);
        // While it is away, the traveller is parked at x = 9999. The loop stops at that moment,
        // the worst one for an interruption, and its limit keeps a failed teleport from hanging
        // the test.
        for (var i = 0; i < 100 && enemy.Position.X < 9999; i++) runStep();
        Assert.Equal(9999, enemy.Position.X);
        // Whoever cuts the teleport short must still find the enemy at its destination and open to
        // attack, not left at the parking place.
        enemy.UnitPrimaryStateManager!.interruptCurrentState();
        runFrames(2);
        Assert.Equal(20, enemy.Position.X, 0.1f);
        Assert.True(enemy.AttackableTarget!.CanBeAttacked);
        runFrames(60);
        Assert.InRange(enemy.Position.Z, 0.5f, 5);
        // Weapons free proves that the arrival action of the point ran although the teleport was
        // interrupted.
        Assert.Equal((true, true), (enemy.AttackableTarget.CanBeAttacked, enemy.IsWeaponsFree));
    }

    [Fact]
    public void whatComesFirstInALifeComesOnce()
    {
        var template = Template.define("Tests/Sleeper", sleeper =>
        {
            build<EnemyUnit>(sleeper);
            // The hook is set on the template, and both lives must start with the nap.
            sleeper.getComponent<EnemyUnitPrimaryStateManager>()!.getStartState = states => states.getStateInstance<ShortNap>();
        });
        for (var life = 0; life < 2; life++)
        {
            // The counter is static and outlives the enemy, so each life starts it again from 0.
            ShortNap.Number = 0;
            var enemy = Pool.loadInstance(template, Vector3.Zero).getComponent<EnemyUnit>()!;
            enemy.moveAlongPathFromSpawnPoint(Road);
            // Two frames are too few for the ten updates of a nap, and the 20 that follow are
            // enough. The order to walk, given before the nap, must not get lost meanwhile.
            runFrames(2);
            Assert.IsType<ShortNap>(stateOf(enemy));
            runFrames(20);
            Assert.IsType<EnemyMovingAlongPathState>(stateOf(enemy));
            Assert.Equal(1, ShortNap.Number);
            Pool.release(enemy.SceneObject);
            runFrames(3);
        }
    }

    [Fact]
    public void aFlyerKeepsItsHeightForALife()
    {
        var template = Template.define("Tests/Flyer", flyer => build<FlyingEnemyUnit>(flyer, 0, unit => unit.heightAbovePath = new(1, 3)));
        var heights = new HashSet<float>();
        for (var life = 0; life < 3; life++)
        {
            var flyer = Pool.loadInstance(template, Vector3.Zero).getComponent<FlyingEnemyUnit>()!;
            var height = flyer.getOffsetFromPath().Y;
            Assert.InRange(height, 1, 3);
            // Lifts the flyer to its own height before it sets out, so that it needn't climb first
            // and the height can be compared after 60 frames.
            flyer.Position += flyer.getOffsetFromPath();
            flyer.moveAlongPathFromSpawnPoint(Road);
            runFrames(60);
            Assert.Equal(height, flyer.Position.Y, 0.01f);
            heights.Add(height);

            // Far more than the base health of 10, so the flyer dies. It sinks to the ground
            // first, and goes back to the cache once the dying clip has ended.
            flyer.AttackableTarget!.applyDamage(100, applyCreditsIfKilled: false, showHealthBar: false);
            runFrames(55);
            Assert.Equal(0, flyer.Position.Y, 0.01f);
            clipsOf(flyer).end(AnimatorStateTags.Dying);
            runFrames(3);
            Assert.True(flyer.IsInCache);
        }

        // A set drops duplicates, so 3 means that no life took over the height of an earlier one.
        Assert.Equal(3, heights.Count);
    }

    [Fact]
    public void anEggBecomesAWalker()
    {
        var hatchling = create<EnemyUnit>(new(2, 0, 0));
        // Hatching takes half a second: the event is still missing after 20 frames and has come
        // exactly once after 80. The walk doesn't begin by itself then, but when the activating
        // clip ends.
        hatchling.UnitPrimaryStateManager!.getStateInstance<HatchingState>()
            .withTimeToHatch(0.5f).withForwardDirection(Vector3.UnitX).withPathToFollow(Road).executeImmediately();
        Assert.True(clipsOf(hatchling).IsHatching);
        runFrames(20);
        Assert.Equal(0, clipsOf(hatchling).Events);
        runFrames(60);
        Assert.Equal(1, clipsOf(hatchling).Events);
        clipsOf(hatchling).end(AnimatorStateTags.Activating);
        Assert.IsType<EnemyMovingAlongPathState>(stateOf(hatchling));
        runFrames(30);
        // It started at x = 2 and can cover about 1 unit in these frames. The lower bound shows
        // that it moves, the upper one that it didn't jump to a point.
        Assert.InRange(hatchling.Position.X, 2.2f, 4);
    }

    [Fact]
    public void walkersKeepApart()
    {
        Pool.SceneObject.add<EnemyTrafficManager>();
        var herd = new List<EnemyUnit>();
        for (var i = 0; i < 12; i++)
        {
            var walker = create<EnemyUnit>(Vector3.Zero);
            // Each walker starts in its own lane beside the path, or the first steps would be
            // spent getting there.
            walker.Position += walker.getOffsetFromPath();
            walker.moveAlongPathFromSpawnPoint(new VectorPath(new(0, 0, 0), new(30, 0, 0)));
            herd.Add(walker);
            runFrames(20);
        }

        runFrames(240);
        // Rounding to a tenth puts walkers of nearly the same lane together, so at least five
        // distinct lanes are in use.
        Assert.True(herd.Select(walker => MathF.Round(walker.Position.Z, 1)).Distinct().Count() > 4, "They go side by side.");
        foreach (var walker in herd)
            foreach (var other in herd)
                if (walker != other) Assert.True(Vector3.Distance(walker.Position, other.Position) > 0.3f, "They stand in each other.");
        // The position on the path leaves out the lane: however far a walker stands to the side,
        // it is 0 across this straight road.
        Assert.All(herd, walker => Assert.Equal(0, walker.PositionOnPath.Z, 0.01f));
    }

    [Fact]
    public void whoIsFastPassesWhoIsSlow()
    {
        Pool.SceneObject.add<EnemyTrafficManager>();
        // Forty points, 1 unit apart, so that progress is counted in many small legs rather than
        // one long one.
        var road = new VectorPath([.. Enumerable.Range(0, 40).Select(x => new Vector3(x, 0, 0))]);
        var slow = create<EnemyUnit>(Vector3.Zero, configure: unit => unit.Speed = 0.5f);
        var fast = create<EnemyUnit>(Vector3.Zero, configure: unit => unit.Speed = 1);
        slow.moveAlongPathFromSpawnPoint(road);
        runFrames(130);
        // In its very track, and far ahead of its path: a bend has turned its lane.
        slow.changeLane(-slow.Lane);
        // `changeLane` takes a difference: this sets the lane to exactly (0.6, 0, 0), along the
        // road instead of across it, while the slow one's lane became zero.
        fast.changeLane(new Vector3(0.6f, 0, 0) - fast.Lane);
        fast.moveAlongPathFromSpawnPoint(road);
        runFrames(360);
        Assert.True(fast.Position.X > slow.Position.X + 0.5f, $"{fast.Position.X} {slow.Position.X}");
        Assert.InRange(MathF.Abs(fast.Position.Z), 0, 0.8f);
        // Passing may shift the lane but must not let it grow: it began at a length of 0.6.
        Assert.True(fast.Lane.Length() < 0.63f, "The next bend would lead it off the road.");
    }

    [Fact]
    public void whoRisesFromTheGroundTakesNoStepYet()
    {
        var enemy = create<EnemyUnit>(Vector3.Zero);
        enemy.moveAlongPathFromSpawnPoint(Road);
        runFrames(10);
        ((EnemyMovingAlongPathState)stateOf(enemy)).Pace = 0.5f;
        enemy.UnitPrimaryStateManager!.abortCurrentStateAndDispatchNext();
        // The zero serves as a marker: had fetching the walking state applied its pace to the
        // clips, the value would have changed.
        clipsOf(enemy).Speed = 0;
        // The walk is prepared while another state runs.
        enemy.getMovingAlongPathStateInstance();
        Assert.Equal(0, clipsOf(enemy).Speed);
    }

    [Fact]
    public void nobodyIsHurtBeforeHeIsInside()
    {
        var road = createRoad(new(0, 0, 0), new(1, 0, 0), new(2, 0, 0));
        // The start counts as a point too, so the enemy is out of reach from there until it
        // arrives at the second point, 1 unit on. Ten frames fall before that arrival and seventy
        // after it.
        road.PathPoints[0].PointArrivalActionsToApply.Add(new ChangeEnemyUnitCanBeAttacked(false));
        road.PathPoints[1].PointArrivalActionsToApply.Add(new ChangeEnemyUnitCanBeAttacked(true));
        var enemy = create<EnemyUnit>(Vector3.Zero);
        enemy.moveAlongPathFromSpawnPoint(road);
        runFrames(10);
        Assert.False(enemy.AttackableTarget!.CanBeAttacked);
        runFrames(60);
        Assert.True(enemy.AttackableTarget.CanBeAttacked);
    }

    private sealed class Note(string text, List<string> events) : EnemyUnitAction
    {
        public override void apply(EnemyUnit unit) => events.Add(text);

        /// <summary>
        /// An action in a sequence has to call the next one itself. Without this the second note of
        /// a point would never be written; at the end there is no next action and the chain stops.
        /// </summary>
        public override void apply(EnemyUnit unit, EnemyUnitActionSequence unitActionSequence)
        {
            apply(unit);
            unitActionSequence.getNextAction()?.apply(unit, unitActionSequence);
        }
    }

    /// <summary>Over before a traveller would be out of reach by itself.</summary>
    private sealed class ShortFlash : Effect
    {
        public override void apply(SceneObject target) => startRoutine(end());

        private IEnumerator<Wait?> end()
        {
            yield return Wait.seconds(0.3f);
            // The effect has to report its end itself, since the teleport waits for it.
            onEffectComplete();
        }
    }

    private sealed class ShortNap : State
    {
        private int frames;

        public static int Number { get; set; }

        public override void onStateEnter()
        {
            base.onStateEnter();
            Number++;
            // State instances are fetched again for later use, so the count must not carry over
            // from an earlier nap.
            frames = 0;
        }

        /// <summary>
        /// True means that the state goes on. Updates 1 to 9 return it, and the tenth ends the nap
        /// and returns false, because the state is over by then.
        /// </summary>
        public override bool managedUpdate()
        {
            if (!base.managedUpdate()) return false;
            if (++frames < 10) return true;
            endStateSuccessfully();
            return false;
        }
    }
}
