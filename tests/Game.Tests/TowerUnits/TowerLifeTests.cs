/*
 * Follows a tower from the first enemy that makes it unfold to its return to the pool, and checks
 * whom it picks as target and when its weapons are held. A tower at rest activates, turns and
 * fires, idles when nobody is left, then folds with a turn to its angle of rest in between. Tests
 * step into this sequence at a chosen state, which they read with getState, and give an order or
 * add an enemy there. A released tower comes back as the same object, so nothing of its last life
 * may remain.
 */
using System.Numerics;
using Redoubt.Engine;
using Redoubt.Tests.Units;

namespace Redoubt.Tests.TowerUnits;

public sealed class TowerLifeTests : TowerTest
{
    /// <summary>
    /// Within the gun's range of 5 for a tower at the origin. The other place is out of its reach
    /// and serves for a second tower or a second life.
    /// </summary>
    private static readonly Vector3 near = new(3, 0, 0);
    private static readonly Vector3 far = new(30, 0, 0);

    [Fact]
    public void aTowerUnfoldsForAnEnemyTurnsFiresAndFoldsAgain()
    {
        var tower = createTower();
        runSeconds(1);
        Assert.Equal(typeof(TowerDeactivatedState), getState(tower));
        Assert.Equal(140, tower.CurrentAngleAroundYAxis);

        var seen = new List<string>();
        // A state that is reported twice in a row is entered once, so the list shows the changes
        // from one state to another.
        tower.UnitPrimaryStateManager!.OnStateChangeListener.add(state =>
        {
            if (seen.LastOrDefault() != state.GetType().Name) seen.Add(state.GetType().Name);
        });
        var enemy = createEnemy(near, health: 3);
        runSeconds(10);
        Assert.False(enemy.Target.CanBeAttacked);
        Assert.Equal(typeof(TowerDeactivatedState), getState(tower));
        Assert.Equal(140, tower.CurrentAngleAroundYAxis, 0.01f);
        // Attacking appears on both sides of the turn, since the tower begins to attack, has to
        // face its target first and then resumes. Folding is interrupted in the same way by the
        // turn to the angle of rest.
        Assert.Equal(
            [
                nameof(TowerActivatingState), nameof(TowerGunAttackingState), nameof(TowerTurningToAttackTargetState),
                nameof(TowerGunAttackingState), nameof(TowerIdleState), nameof(TowerDeactivatingState), nameof(TowerTurningToAngleState),
                nameof(TowerDeactivatingState), nameof(TowerDeactivatedState),
            ], seen);
        Assert.Empty(Logged);
    }

    [Fact]
    public void anEnemyCallsBackATowerThatStillTurnsToItsRest()
    {
        var tower = createTower();
        var first = createEnemy(near, health: 1);
        while (getState(tower) != typeof(TowerTurningToAngleState)) runFrames();
        Assert.False(first.Target.CanBeAttacked);
        createEnemy(near);
        // Two frames are far too short to fold and unfold, which take half a second each, so the
        // tower must have gone straight back to turning or firing.
        runFrames(2);
        Assert.Contains(getState(tower), (Type?[])[typeof(TowerTurningToAttackTargetState), typeof(TowerGunAttackingState)]);
    }

    [Fact]
    public void heldWeaponsStayHeldUntilTheLastRequestEnds()
    {
        var tower = createTower();
        var enemy = createEnemy(near, health: 1000);
        runSeconds(3);
        var health = enemy.Target.Health;
        Assert.InRange(health, 995, 999);

        // Two requests hold the weapons: the first ends by itself after 3 s, the second has no
        // period and lasts until it is withdrawn. After 8 s just the second is left, and the tower
        // has folded although an enemy is near.
        tower.suppressOffensiveCapabilities(suppressionPeriod: 3);
        tower.suppressOffensiveCapabilities(playDisabledAudio: false);
        runSeconds(8);
        Assert.Equal(typeof(TowerDeactivatedState), getState(tower));
        // One hit is allowed for a shot that was already under way when the weapons were silenced.
        Assert.InRange(enemy.Target.Health, health - 1, health);
        Assert.Equal(0, tower.NumberOfTargetsInRange);

        tower.requestUnsuppressOffensiveCapabilities();
        runSeconds(3);
        Assert.True(tower.IsWeaponsFree);
        Assert.InRange(enemy.Target.Health, health - 10, health - 2);
        Assert.Empty(Logged);
    }

    [Fact]
    public void timedSilencesThatOverlapEndWithTheLast()
    {
        var tower = createTower();
        tower.suppressOffensiveCapabilities(suppressionPeriod: 3);
        runSeconds(2);
        tower.suppressOffensiveCapabilities(suppressionPeriod: 3);
        // The first silence ends at 3 s, the second at 2 + 3 = 5 s. Now, at 4 s, the weapons must
        // still be held, and at 8 s they must be free.
        runSeconds(2);
        Assert.False(tower.IsWeaponsFree);
        runSeconds(4);
        Assert.True(tower.IsWeaponsFree);
        Assert.Empty(Logged);
    }

    [Fact]
    public void aSoldTowerFoldsFirstAndItsNextLifeBeginsAfresh()
    {
        var tower = createTower();
        createEnemy(near, health: 1000);
        runSeconds(3);
        // Gives the tower something to forget: its next life must start with a coefficient of 1.
        tower.applyWeaponDamageBoost(0.3f);
        var hasFolded = false;
        // The callback comes when the folding is done and not during the call, so the tower is
        // released only after it.
        tower.deactivateAheadOfRelease(() => hasFolded = true);
        runFrames();
        Assert.False(hasFolded);
        runSeconds(3);
        Assert.True(hasFolded);
        Pool.release(tower.SceneObject);
        runSeconds(1);

        // The first enemy is still alive near the origin. Far from him the tower has no reason to
        // unfold, so its state and picture at rest can be checked.
        var next = createTower(far);
        Assert.Same(tower, next);
        runSeconds(1);
        Assert.Equal(typeof(TowerDeactivatedState), getState(next));
        Assert.Equal(1, next.CurrentPrimaryWeapon!.DamageBoostCoefficient);
        Assert.Equal("unfold0.0", next.getComponent<SpriteRenderer>()!.Sprite?.Name);
        var enemy = createEnemy(far + near, health: 5);
        runSeconds(6);
        Assert.False(enemy.Target.CanBeAttacked);
        Assert.Empty(Logged);
    }

    [Fact]
    public void aTowerThatHasToGoWhileItFoldsDoesNotUnfoldForAnEnemyFirst()
    {
        var tower = createTower();
        createEnemy(near, health: 1);
        while (getState(tower) != typeof(TowerTurningToAngleState)) runFrames();
        while (getState(tower) != typeof(TowerDeactivatingState)) runFrames();
        var enemy = createEnemy(near, health: 1000);
        runFrames(2);
        // Both an enemy in range and an order to attack him would call the tower back. The order
        // to leave, which follows in the same frame, must win, and 2 s are plenty for what is left
        // of the folding.
        tower.requestAttackPriorityTarget(enemy.Target);
        var hasFolded = false;
        tower.deactivateAheadOfRelease(() => hasFolded = true);
        runSeconds(2);
        Assert.True(hasFolded);
    }

    [Fact]
    public void aTowerThatIsKilledWhileItFiresLeavesForThePool()
    {
        var tower = createTower();
        createEnemy(near, health: 1000);
        runSeconds(3);
        tower.AttackableTarget!.applyDamage(1000, applyCreditsIfKilled: false, showHealthBar: false);
        runSeconds(1);
        // A killed tower reaches the pool by itself, without deactivateAheadOfRelease and without
        // a call to release.
        Assert.True(tower.IsInCache);
        Assert.False(tower.IsActivated);
        Assert.Empty(Logged);
    }

    [Fact]
    public void besideTheCommandCentreATowerRanksByTheOtherList()
    {
        // Put together while inactive and switched on at the end, so that its parts awake when all
        // of them are there.
        var centre = new SceneObject("Centre", active: false);
        centre.Transform.Position = new(0, 0, 4);
        centre.add<SpriteRenderer>();
        var target = centre.add<TargetOfEnemyUnit>();
        centre.addChild("Reach").add<AttackableTargetRangeHelper>().SceneObject.addChild("Door");
        centre.Active = true;
        Scenes.findFirst<SceneManager>(includeInactive: false)!.UnitToProtect = target;

        // One tower stands 4 from the centre, the other about 30.
        var (beside, away) = (createTower(), createTower(far));
        foreach (var tower in (TowerUnit[])[beside, away])
        {
            // Both enemies are equally far from their tower, so health alone decides. The usual
            // list takes the one with 900, the list used beside the centre the one with 500.
            var strong = createEnemy(tower.Position + new Vector3(3, 0, 1), health: 900);
            var weak = createEnemy(tower.Position + new Vector3(3, 0, -1), health: 500);
            runSeconds(3);
            Assert.Equal(tower == beside ? weak.Target : strong.Target, tower.CurrentPrimaryTarget);
        }
    }

    [Theory]
    [InlineData(TargetingMode.Default, true)]
    [InlineData(TargetingMode.Strongest, false)]
    public void whoAttacksTheCommandCentreComesFirstUnlessThePlayerChoseOthers(TargetingMode mode, bool isPreferred)
    {
        var managers = new SceneObject("Managers of towers");
        var units = managers.add<PlayerUnitManager>();
        // A list is set for Strongest alone. In Default mode the tower goes by that of its weapon,
        // which also puts the most health first, so both rows start with the strong enemy as
        // target.
        managers.add<TowerBehaviourAssistant>(assistant => assistant.TargetingModeToTargetPrioritisationHierarchy[TargetingMode.Strongest] =
            new([TargetPrioritisationStrategy.StrongestTarget], []));
        var tower = createTower();
        tower.TargetingMode = mode;
        var (strong, weak) = (createEnemy(near, health: 1000), createEnemy(new(-3, 0, 0), health: 4));
        runSeconds(2);
        Assert.Equal(strong.Target, tower.CurrentPrimaryTarget);
        units.registerPriorityTarget(weak.Target);
        runSeconds(1);
        Assert.Equal(isPreferred ? weak.Target : strong.Target, tower.CurrentPrimaryTarget);
        // Four hits are enough for the weak enemy if he is preferred. Afterwards the tower must
        // have returned to the strong one and forgotten its priority.
        runSeconds(6);
        Assert.Equal(isPreferred, !weak.Target.CanBeAttacked);
        Assert.Equal(strong.Target, tower.CurrentPrimaryTarget);
        Assert.Null(tower.CurrentPriorityTarget);
        Assert.Empty(Logged);
    }

    [Fact]
    public void whoStepsOutOfHidingToAttackTheCommandCentreIsFiredAtByTheOthersToo()
    {
        var managers = new SceneObject("Managers of towers");
        var units = managers.add<PlayerUnitManager>();
        managers.add<TowerBehaviourAssistant>(assistant => assistant.TargetingModeToTargetPrioritisationHierarchy[TargetingMode.Strongest] =
            new([TargetPrioritisationStrategy.StrongestTarget], []));
        var rock = new SceneObject("Rock") { Layer = GlobalLayers.obstruction };
        // The rock lies halfway between the tower and the enemy at x = 3, so he is in range but
        // out of sight.
        rock.Transform.Position = new(1.5f, 0, 0);
        rock.add<BoxCollider>(box => box.Size = new(0.4f, 4, 1));
        var tower = createTower();
        tower.TargetingMode = TargetingMode.Strongest;
        var enemy = createEnemy(near);
        runSeconds(2);
        Assert.Null(tower.CurrentPrimaryTarget);
        // The rock reaches just 0.5 to each side along z, so from here nothing covers him. The
        // mode doesn't favour attackers of the centre, but he must be found all the same.
        enemy.Position = new(0, 0, 3);
        units.registerPriorityTarget(enemy.Target);
        runSeconds(2);
        Assert.Equal(enemy.Target, tower.CurrentPrimaryTarget);
    }
}
