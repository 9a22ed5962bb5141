/*
 * Checks how a turret notices, ranks, attacks and forgets targets that are placed by hand around
 * it. Detection advances with physics steps and reactions with frames, so a test runs one or the
 * other before it looks. The turret from the constructor stands at the origin with a range of 0 to
 * 5, and its callbacks write + and - entries into the shared event list. Tests about detection or
 * ranking alone switch IsWeaponsFree off, since shots would change the health they compare. Pool
 * tests define a template under a fresh name, so the pool can return only the instance they
 * released.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Tests.Units;

public sealed class TargetingTests : UnitTest
{
    private readonly TestTurret turret;
    private readonly TestGun gun;

    public TargetingTests()
    {
        turret = createTurret(new(0, 5));
        gun = (TestGun)turret.CurrentPrimaryWeapon!;
        turret.OnEnterMaxAttackRangeAndVisibleCallback.add(target => Events.Add($"+{target.Name}"));
        turret.OnExitMaxAttackRangeCallback.add(target => Events.Add($"-{target.Name}"));
    }

    [Fact]
    public void aTurretPicksTurnsAndFires()
    {
        var enemy = createEnemy("a", new(3, 0, 0));
        runFrames(2);
        // Two frames are enough to choose the enemy and begin the turn, but no shot falls before
        // the turret has turned.
        Assert.IsType<TurningToAttackTargetState>(turret.States.CurrentState);
        Assert.Equal(0, gun.Shots);
        runFrames(15);
        // Angles count from +Z, so an enemy on +X stands at 90.
        Assert.Equal(90, turret.CurrentAngleAroundYAxis, 0.01f);
        Assert.True(turret.IsAttacking);
        Assert.Equal(1, enemy.Attackers.Count);
        Assert.Equal(9, enemy.Health);
        // Ten points of health at two shots a second take about five seconds. The other five show
        // that firing stops with the tenth shot.
        runFrames(10 * 50);
        Assert.False(enemy.CanBeAttacked);
        Assert.False(turret.IsAttacking);
        Assert.Equal(10, gun.Shots);
        Assert.Equal("+a -a", takeEvents());
    }

    [Fact]
    public void anAttackOnACrowdedOrLostTargetEndsAsItBegins()
    {
        // Beyond the range of 5, so the turret doesn't choose it by itself and the attack can be
        // started by hand.
        var enemy = createEnemy("a", new(9, 0, 0));
        enemy.Attackers.Limit = 1;
        // Takes the only place. The attack below must end on entry and leave the count at 1,
        // neither adding itself nor removing what was there.
        enemy.Attackers.onAttackStart(turret, doShowHealthBar: false);
        gun.getAttackingState(turret.States).withTargetToAttack(enemy).executeImmediately();
        Assert.False(turret.IsAttacking);
        Assert.Equal(1, enemy.Attackers.Count);

        var lost = createEnemy("b", new(9, 0, 0));
        lost.forceCannotBeAttacked();
        gun.getAttackingState(turret.States).withTargetToAttack(lost).executeImmediately();
        Assert.False(turret.IsAttacking);
    }

    [Fact]
    public void aTargetBehindAnObstructionIsLeftAloneUntilItShows()
    {
        var wall = createWall(new(1.5f, 0, 0));
        // Lets the wall be noticed before the enemy appears behind it.
        runStep();
        var enemy = createEnemy("a", new(3, 0, 0));
        runFrames(30);
        Assert.Equal("", takeEvents());
        // Range and visibility are separate: the enemy is listed and counted as one that can't be
        // attacked, but causes neither a callback nor a shot.
        Assert.True(turret.isTargetInRanged(enemy));
        Assert.Equal((1, 0), (turret.NumberOfTargetsInRangeThatCannotBeAttacked, gun.Shots));

        // Seen along the diagonal, it is clear of the wall on the X axis. The 30 frames, 0.6
        // seconds, cover the turn and one shot.
        enemy.Position = new(2, 0, 2);
        runFrames(30);
        Assert.Equal(1, gun.Shots);
        wall.destroy();
        runFrames(2);
        Assert.False(turret.IsObstructionInRange);
    }

    [Fact]
    public void onlyObstaclesOfTheListedKindsBlock()
    {
        var enemy = createEnemy("a", new(3, 0, 0));
        var obstacle = createEnemy("obstacle", new(1.5f, 0, 0), unit =>
        {
            // As on a wall: the unit is an obstacle itself, and so is the box below it.
            unit.add<AttackableUnitBlockingObstacle>();
            unit.addChild("Wall", wall =>
            {
                wall.Layer = GlobalLayers.obstruction;
                wall.add<BoxCollider>();
                wall.add<AttackableUnitBlockingObstacle>();
            });
        });
        // With the mask's initial value the obstacle shields the enemy behind it, but its own box
        // doesn't shield the obstacle.
        Assert.False(gun.canTargetBeHit(enemy));
        Assert.True(gun.canTargetBeHit(obstacle));
        // Narrowed to this kind, the mask lets shots pass the obstacle, while a plain wall on the
        // obstruction layer still stops them. With None even that wall no longer blocks.
        gun.blockingObstructionSecondaryLayerMask = SecondaryLayer.FortificationWall;
        Assert.True(gun.canTargetBeHit(enemy));
        createWall(new(2, 0, 0));
        Assert.False(gun.canTargetBeHit(enemy));
        gun.blockingObstructionSecondaryLayerMask = SecondaryLayer.None;
        Assert.True(gun.canTargetBeHit(enemy));
    }

    /// <summary>
    /// Distances are 2.2 for weak, 2 for strong, 1 for near and 3 for far; health is 1, 5 out of
    /// 20, 12 and 10. TargetWithMostHealth goes by what is left and picks near, StrongestTarget
    /// goes by the full 20 and picks strong. FlyingTarget tells none of them apart, so the strategy
    /// after it decides. In the other two rows with a pair, the first settles it, although
    /// WeakestTarget would say weak.
    /// </summary>
    [Theory]
    [InlineData("far")]
    [InlineData("near", TargetPrioritisationStrategy.TargetWithMostHealth)]
    [InlineData("weak", TargetPrioritisationStrategy.WeakestTarget)]
    [InlineData("near", TargetPrioritisationStrategy.SmallestAngle)]
    [InlineData("far", TargetPrioritisationStrategy.FurthestTarget, TargetPrioritisationStrategy.WeakestTarget)]
    [InlineData("strong", TargetPrioritisationStrategy.FlyingTarget, TargetPrioritisationStrategy.StrongestTarget)]
    [InlineData("far", TargetPrioritisationStrategy.LastTargetToEnterAttackRange, TargetPrioritisationStrategy.WeakestTarget)]
    public void ranksByTheFirstStrategyThatTellsTargetsApart(string best, params TargetPrioritisationStrategy[] strategies)
    {
        turret.prefer(strategies);
        turret.IsWeaponsFree = false;
        createEnemy("weak", new(2, 0, -1), health: 1);
        // It counts as strong however little is left of it.
        createEnemy("strong", new(2, 0, 0), health: 20).applyDamage(15, applyCreditsIfKilled: false, showHealthBar: false);
        createEnemy("near", new(0, 0, 1), health: 12);
        var far = createEnemy("far", new(3, 0, 0));
        runStep();
        Assert.Equal(best, turret.getBestInRangeTarget(gun)!.Name);

        // What can't be attacked gives way to the next best.
        far.IsShielded = true;
        // Matters in the rows where far was best: the choice has to move on to another target
        // instead of coming back empty.
        Assert.NotEqual("far", turret.getBestInRangeTarget(gun)!.Name);
    }

    [Fact]
    public void aSearchAnswersAllWhoAskedAfterTheFrame()
    {
        turret.IsWeaponsFree = false;
        // With nobody in range the answer is null and arrives within the call, without waiting for
        // a frame.
        turret.getBestInRangeTargetAsync(gun, target => Events.Add($"{target?.Name ?? "none"}"));
        Assert.Equal("none", takeEvents());

        turret.prefer(TargetPrioritisationStrategy.StrongestTarget);
        createEnemy("a", new(1, 0, 0));
        createEnemy("b", new(2, 0, 0), health: 20);
        runStep();
        // Both callers share one search and hear of b in the next frame. The request made inside
        // the callback belongs to a new search, so its answer comes one frame later.
        turret.getBestInRangeTargetAsync(gun, target =>
        {
            Events.Add(target!.Name);
            turret.getBestInRangeTargetAsync(gun, next => Events.Add($"next:{next!.Name}"));
        });
        turret.getBestInRangeTargetAsync(gun, target => Events.Add(target!.Name));
        Assert.Equal("", takeEvents());
        runFrames();
        Assert.Equal("b b", takeEvents());
        runFrames();
        Assert.Equal("next:b", takeEvents());

        // Who is gone by then is passed over.
        turret.getBestInRangeTargetAsync(gun, target => Events.Add(target!.Name));
        // Lost between request and answer: the search must check again when it answers and fall
        // back on the other target.
        turret.TargetsInRange[1].forceCannotBeAttacked();
        runFrames();
        Assert.Contains("a", takeEvents());
    }

    [Fact]
    public void targetsLeaveByWalkingDyingAndPooling()
    {
        var template = Template.define($"Tests/{Guid.NewGuid()}", build);
        var walker = createEnemy("walker", new(1, 0, 0));
        var victim = createEnemy("victim", new(2, 0, 0));
        var pooled = Pool.loadInstance(template, new Vector3(3, 0, 0)).getComponent<TestTarget>()!;
        turret.IsWeaponsFree = false;
        runStep();
        Assert.Equal(3, turret.TargetsInRange.Count);
        // Three ways out of range: walking off, switching detection off and returning to the pool.
        // Each of them must report one event, which the count of 3 below checks.
        walker.Position = new(9, 0, 0);
        victim.disableInRangeDetectionFiringTriggersExitEvents();
        Pool.release(pooled.SceneObject);
        runStep();
        Assert.Empty(turret.TargetsInRange);
        Assert.Equal(3, takeEvents().Split(' ').Length);

        // The same object returns at its old place and has to be noticed as a newcomer, whatever
        // its release did to the turret's list.
        Assert.Same(pooled, Pool.loadInstance(template, new Vector3(3, 0, 0)).getComponent<TestTarget>());
        runStep();
        Assert.Equal([pooled], turret.TargetsInRange);
    }

    [Fact]
    public void heldWeaponsHearOfTheirTargetsWhenTheyAreFreed()
    {
        turret.OnWeaponsFreeChangedCallback.add(isFree => Events.Add($"free:{isFree}"));
        // Requests are counted: two holds need two releases. Only the first hold and the last
        // release change the weapons, so free:False appears once.
        turret.suppressOffensiveCapabilities(playDisabledAudio: false);
        turret.suppressOffensiveCapabilities(playDisabledAudio: false);
        createEnemy("a", new(1, 0, 0));
        runFrames(3);
        turret.requestUnsuppressOffensiveCapabilities();
        Assert.Equal("free:False", takeEvents());
        turret.requestUnsuppressOffensiveCapabilities();
        // The target that came while the weapons were held is reported before the change itself.
        Assert.Equal("+a free:True", takeEvents());
        // A release too many leaves the count at zero instead of making it negative.
        turret.requestUnsuppressOffensiveCapabilities();
        Assert.Equal(0, turret.NumberOfCurrentOffensiveSuppressionRequests);
    }

    [Fact]
    public void equalAnglesAreSettledByAllButTheLastWish()
    {
        turret.IsWeaponsFree = false;
        var (weak, strong) = (createEnemy("weak", new(2, 0, 0), health: 5), createEnemy("strong", new(3, 0, 0), health: 9));
        // Both stand in the same direction, so their angles tie. The last strategy listed has no
        // say in that tie: with TargetWithLeastHealth last, strong wins with 9 against 5. Once
        // FlyingTarget follows it, the health strategy counts and weak wins.
        turret.prefer(TargetPrioritisationStrategy.SmallestAngle, TargetPrioritisationStrategy.TargetWithLeastHealth);
        Assert.Same(strong, turret.getBestTarget(gun, [weak, strong]));
        turret.prefer(TargetPrioritisationStrategy.SmallestAngle, TargetPrioritisationStrategy.TargetWithLeastHealth, TargetPrioritisationStrategy.FlyingTarget);
        Assert.Same(weak, turret.getBestTarget(gun, [weak, strong]));
    }

    [Fact]
    public void targetsThatAreTooNearAreOutOfRange()
    {
        // The turret from the constructor would see the same enemies and write to the same list.
        turret.SceneObject.destroyImmediately();
        // Attacks from 2 to 5 units away, so a target at 1 is too near.
        var launcher = createTurret(new(2, 5));
        launcher.OnEnterMaxAttackRangeAndVisibleCallback.add(target => Events.Add($"+{target.Name}"));
        launcher.OnExitMaxAttackRangeCallback.add(target => Events.Add($"-{target.Name}"));
        var near = createEnemy("near", new(1, 0, 0));
        createEnemy("far", new(4, 0, 0));
        runStep();
        // An entry shows up only after the second step, so not even far is reported yet. Leaving
        // for the inner range takes one step.
        Assert.DoesNotContain("+", takeEvents());
        runStep();
        Assert.Equal("+far", takeEvents());
        near.Position = new(3, 0, 0);
        runStep();
        runStep();
        Assert.Equal("+near", takeEvents());
        near.Position = new(1, 0, 0);
        runStep();
        Assert.Equal("-near", takeEvents());
        Assert.Single(launcher.TargetsInRange);

        // Far away or out of play it leaves the inner range too, and must not come back by that.
        near.Position = new(30, 0, 0);
        runStep();
        Assert.Single(launcher.TargetsInRange);
        // Goes back into the inner range and is lost there. Far must remain the only target.
        near.Position = new(1, 0, 0);
        runStep();
        near.forceCannotBeAttacked();
        runStep();
        Assert.Single(launcher.TargetsInRange);
    }

    [Fact]
    public void aReusedTurretIsArmedAndKnowsNobody()
    {
        var template = Template.define($"Tests/{Guid.NewGuid()}", root => TestTurret.build(root, new(0, 5), 1, 1));
        var reused = Pool.loadInstance(template, new Vector3(50, 0, 0)).getComponent<TestTurret>()!;
        // Enemy and wall stand within reach of x = 50, so the turret has both a target and an
        // obstruction to forget.
        createEnemy("a", new(51, 0, 0));
        createWall(new(48, 0, 0));
        runStep();
        reused.suppressOffensiveCapabilities(playDisabledAudio: false);
        reused.AttackableLayerMask = SecondaryLayer.None;
        // Still unanswered at the release, this request must be dropped and not carried into the
        // next life.
        reused.getBestInRangeTargetAsync(reused.CurrentPrimaryWeapon, _ => Events.Add("late"));
        // Without time no step comes that would report how all leave its range.
        Time.TimeScale = 0;
        Pool.release(reused.SceneObject);
        // It returns 50 units from its old place, so whatever it still listed would be left over
        // from its first life.
        Assert.Same(reused, Pool.loadInstance(template, new Vector3(100, 0, 0)).getComponent<TestTurret>());
        Assert.Empty(reused.TargetsInRange);
        Assert.True(reused is { IsWeaponsFree: true, NumberOfCurrentOffensiveSuppressionRequests: 0, IsObstructionInRange: false });
        Assert.True(reused.canIAttackLayer((int)SecondaryLayer.EnemyGroundUnit));
        Time.TimeScale = 1;
        // With time running again, this step would bring out a delayed entry or the old search's
        // answer.
        runStep();
        Assert.Empty(reused.TargetsInRange);
        Assert.DoesNotContain("late", takeEvents());
    }

    [Fact]
    public void aWeaponFromThePoolStartsItsUnitsNextLifeUpgradedButNotBoosted()
    {
        var template = Template.define($"Tests/{Guid.NewGuid()}", root => TestTurret.build(root, new(0, 5), 1, 1));
        var reused = Pool.loadInstance(template, new Vector3(50, 0, 0)).getComponent<TestTurret>()!;
        var weapon = new SceneObject("Gun").add<TestGun>();
        reused.CurrentPrimaryWeapon = weapon;
        (weapon.DamageBoostCoefficient, weapon.DamageUpgradeBoostMultiplier) = (1.3f, 1.1f);
        // The release alone resets the boost to 1, before the turret is taken out again. The
        // upgrade stays at 1.1.
        Pool.release(reused.SceneObject);
        Assert.Equal((1, 1.1f), (weapon.DamageBoostCoefficient, weapon.DamageUpgradeBoostMultiplier));
    }

    /// <summary>
    /// Keeps the turret inactive until it is built, so that it starts with its range and weapon
    /// already set.
    /// </summary>
    private static TestTurret createTurret(Range range)
    {
        var turret = new SceneObject("Turret", active: false);
        TestTurret.build(turret, range, damage: 1, shotsPerSecond: 2);
        turret.Active = true;
        return turret.getComponent<TestTurret>()!;
    }

    /// <summary>
    /// Returns the target component, not the unit. The extra configuration runs last, so it can
    /// override position and health.
    /// </summary>
    private static TestTarget createEnemy(string name, Vector3 position, Action<SceneObject>? configure = null, float health = 10)
    {
        var unit = createUnit(name, unit =>
        {
            unit.Transform.Position = position;
            unit.getComponent<TestTarget>()!.baseHealth = health;
            configure?.Invoke(unit);
        });
        return unit.Target;
    }

    private static SceneObject createWall(Vector3 position)
    {
        var wall = new SceneObject("Wall") { Layer = GlobalLayers.obstruction };
        // Moved before the collider is added, so that the box never exists at the origin, where
        // the turret stands.
        wall.Transform.Position = position;
        wall.add<BoxCollider>();
        return wall;
    }
}
