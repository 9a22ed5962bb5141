/*
 * Follows the power of a lightning shot through a chain of enemies, and checks the tower that
 * fires it, its ball of lightning and the picture of a bolt. Most chain tests go through prepare,
 * which holds the tower, places the enemies and hands out the gun, so that a shot starts only when
 * the test calls fire. The strike method adds the firing and the waiting and returns what each
 * enemy has lost. Bolts and balls are small templates defined here and given to the gun in
 * addWeapon.
 */
using System.Numerics;
using Redoubt.Engine;
using Redoubt.Tests.Units;

namespace Redoubt.Tests.TowerUnits;

/// <summary>Full shots do 100 damage. Nobody walks.</summary>
public sealed class LightningGunTests : TowerTest
{
    /// <summary>
    /// Shared by the template and the test that waits for a bolt to end.
    /// </summary>
    private const float BoltTime = 0.5f;

    private static readonly Template bolt = Template.define("Tests/Bolt", effect =>
    {
        effect.add<LightningRenderer>();
        effect.add<LightningFiringEffect>(shot => shot.boltLifeTime = BoltTime);
    });

    private static readonly Template ball = Template.define("Tests/Lightning ball", ball =>
    {
        ball.add<LightningRenderer>();
        ball.add<ParticleSystemController>();
        ball.add<PlasmaLightningBallController>();
    });

    /// <summary>
    /// One apart, and all within the gun's range of 5.
    /// </summary>
    private static readonly Vector3[] row = [new(2, 0, 0), new(3, 0, 0), new(4, 0, 0)];

    /// <summary>
    /// The first one has a neighbour on either side, one of them slightly nearer: 1 against 1.1.
    /// </summary>
    private static readonly Vector3[] fork = [new(2, 0, 0), new(2, 0, 1), new(2, 0, -1.1f)];

    /// <summary>
    /// A shot starts with 100. If the first has 60 health it takes 60 and passes 40 on; the second
    /// survives those, so nothing reaches the third. With 20 and 30 health before it, the third
    /// gets the remaining 50.
    /// </summary>
    [Theory]
    [InlineData(new float[] { 1000, 1000, 1000 }, new float[] { 100, 0, 0 })]
    [InlineData(new float[] { 60, 1000, 1000 }, new float[] { 60, 40, 0 })]
    // Half a shot would be needed, less is left: it is still enough.
    [InlineData(new float[] { 60, 50, 1000 }, new float[] { 60, 50, 0 })]
    [InlineData(new float[] { 20, 30, 1000 }, new float[] { 20, 30, 50 })]
    public void eachTakesWhatItsDeathNeedsAndTheRestGoesOn(float[] health, float[] expected) =>
        Assert.Equal(expected, strike(row, health));

    /// <summary>
    /// The first takes 50 and leaves 50 for both neighbours. One can use only 20 of it, so the
    /// other gets 30.
    /// </summary>
    [Fact]
    public void neighboursShareThePower() => Assert.Equal([50, 20, 30], strike(fork, [50, 20, 1000]));

    [Fact]
    public void lightningRunsFromNeighbourToNeighbourATenthOfASecondApart()
    {
        // With 10 health each, every one of them dies and plenty of power is left to run on.
        var (gun, enemies) = prepare(row, [10, 10, 10]);
        gun.fire(enemies[0].Target);
        float[] begins = [0, 0, 0];
        for (var time = 0f; time < 1; time += FrameTime)
        {
            runFrames();
            // Zero stands for not struck yet, so only the first frame with a loss is kept for each
            // enemy.
            for (var i = 0; i < 3; i++) if (begins[i] == 0 && enemies[i].Target.Health < 10) begins[i] = time;
        }

        Assert.Equal(0.1f, begins[0], 0.04f);
        Assert.Equal(0.1f, begins[1] - begins[0], 0.04f);
        Assert.Equal(0.1f, begins[2] - begins[1], 0.04f);
    }

    [Fact]
    public void anObstacleEndsTheChain()
    {
        // It fills 3.3 to 3.7, between the second enemy at 3 and the third at 4. Without it the
        // third would lose 50.
        var rock = new SceneObject("Rock") { Layer = GlobalLayers.obstruction };
        rock.Transform.Position = new(3.5f, 0, 0);
        rock.add<SphereCollider>(sphere => sphere.Radius = 0.2f);
        Assert.Equal([20, 30, 0], strike(row, [20, 30, 1000]));
    }

    [Fact]
    public void whoIsGoneMeanwhilePassesThePowerOn()
    {
        var (gun, enemies) = prepare(row, [20, 1000, 1000]);
        gun.fire(enemies[0].Target);
        // The shot is already on its way, but has not reached the second enemy yet.
        enemies[1].Target.forceCannotBeAttacked();
        runSeconds(2);
        // The first uses up 20, and the third gets the full 80 that are left, with no loss for the
        // gap.
        Assert.Equal([1000, 920], enemies[1..].Select(enemy => MathF.Round(enemy.Target.Health)));
    }

    [Fact]
    public void aTowerFiresInItsRhythmAndIsFreeWhenItsWeaponIsTakenAway()
    {
        var tower = createTower();
        var enemy = createEnemy(new(3, 0, 0), health: 1e6f);
        runSeconds(4);
        var before = enemy.Target.Health;
        // A shot every 0.25 + 0.5 seconds makes about 13.3 in ten seconds.
        runSeconds(10);
        // The picture of a shot takes a quarter of a second, the timer half of one.
        Assert.InRange((before - enemy.Target.Health) / 100, 12, 13.4f);
        Assert.Equal(0, bytesAllocatedBy(() => runSeconds(2)));

        while (!((LightningGun)tower.CurrentPrimaryWeapon!).IsFiring) runFrames();
        // Switched off in the middle of a shot. The tower can only come to rest below if it no
        // longer waits for that shot to end.
        tower.CurrentPrimaryWeapon!.SceneObject.Active = false;
        tower.suppressOffensiveCapabilities(playDisabledAudio: false);
        runSeconds(1.5f);
        Assert.Equal(typeof(TowerDeactivatedState), getState(tower));
    }

    /// <summary>
    /// One number below and one above five, the least number of branches that a ball throws.
    /// </summary>
    [Theory]
    [InlineData(2)]
    [InlineData(6)]
    public void aBallOfLightningStrikesAllAroundItAfterASecond(int number)
    {
        var (gun, enemies) = prepare([.. Enumerable.Range(0, number).Select(i => new Vector3(4 + i * 0.7f, 0, 0))],
            [.. Enumerable.Repeat(1000f, number)]);
        // 5.5 away from the ball at 4, while the farthest of six enemies, at 7.5, is only 3.5
        // away.
        var beyond = createEnemy(new(-1.5f, 0, 0), 1000);
        var states = gun.FiringUnit!.UnitPrimaryStateManager!;
        gun.FiringUnit.CurrentAngleAroundYAxis = 90;
        var ends = new List<CompletionStatus>();
        var attack = states.getStateInstance<TowerLightningSpecialAttackingState>().withChargeAttributes(1, null);
        attack.OnStateExitCallback.add(ends.Add);
        attack.withLocation(new(4, 0, 0)).withWeapon(gun).executeImmediately();
        // The strike has to fall between 0.9 and 1.3 seconds, and to take one full shot from each
        // enemy.
        runSeconds(0.9f);
        Assert.All(enemies, enemy => Assert.Equal(1000, enemy.Target.Health));
        runSeconds(0.4f);
        Assert.All(enemies, enemy => Assert.Equal(900, enemy.Target.Health));
        Assert.Equal(1000, beyond.Target.Health);
        var bolts = new List<LightningFiringEffect>();
        Scenes.findAll(bolts, includeInactive: false);
        // With the one from the tower.
        Assert.Equal(1 + Math.Max(number, 5), bolts.Count);
        runSeconds(1);
        Assert.Equal(CompletionStatus.Successful, ends[^1]);

        var isOver = false;
        // Fired without the tower's state, to see that a gun switched off midway still reports the
        // end and takes its bolt away. Otherwise whoever waits for the callback would wait
        // forever.
        gun.fireSpecial(new(4, 0, 0), () => isOver = true);
        Assert.True(hasBoltFromGun());
        gun.SceneObject.Active = false;
        runFrames(2);
        Assert.Equal((true, false), (isOver, hasBoltFromGun()));

        // The bolt from the tower is told from the branches by its start, which is exactly the
        // gun's position.
        bool hasBoltFromGun()
        {
            bolts.Clear();
            Scenes.findAll(bolts, includeInactive: false);
            return bolts.Exists(bolt => bolt.getComponent<LightningRenderer>()!.Start == gun.Position);
        }
    }

    [Fact]
    public void aBoltFollowsItsTargetToTheEnd()
    {
        var enemy = createEnemy(new(3, 0, 0));
        var effect = Pool.loadInstance(bolt, Vector3.Zero).getComponent<LightningFiringEffect>()!;
        var picture = effect.getComponent<LightningRenderer>()!;
        effect.apply(Vector3.UnitY, enemy.Target);
        enemy.Position = new(4, 0, 0);
        runFrames();
        Assert.Equal((Vector3.UnitY, enemy.Target.AttackPosition), (picture.Start, picture.End));

        // From here on the bolt keeps the last end it had, at 4, although the enemy moves on to 9.
        enemy.Target.forceCannotBeAttacked();
        enemy.Position = new(9, 0, 0);
        runFrames();
        Assert.Equal(new(4, 0, 0), picture.End);
        runSeconds(BoltTime);
        Assert.False(effect.SceneObject.Active);
    }

    protected override void addWeapon(SceneObject holder) => holder.add<LightningGun>(gun =>
    {
        gun.BaseRange = new(0, 5);
        gun.timeBetweenFiring = 0.5f;
        // The same for each armour class, so the expected numbers don't depend on the enemy's
        // armour.
        gun.damageByArmourClass = [100, 100, 100, 100, 100];
        gun.lightningFiringEffectTemplate = gun.specialAttackLightningTrunkEffectTemplate = gun.specialAttackLightningBranchEffectTemplate = bolt;
        gun.specialAttackLightningBallTemplate = ball;
    });

    /// <summary>The damage that each has taken from one shot at the first one.</summary>
    private float[] strike(Vector3[] places, float[] health)
    {
        var (gun, enemies) = prepare(places, health);
        gun.fire(enemies[0].Target);
        // Long enough for the whole chain, whose links are a tenth of a second apart. Rounding
        // then removes float noise from the losses.
        runSeconds(2);
        return [.. enemies.Select((enemy, i) => MathF.Round(health[i] - enemy.Target.Health))];
    }

    /// <summary>The tower is held, so that only the test fires.</summary>
    private (LightningGun Gun, TestUnit[] Enemies) prepare(Vector3[] places, float[] health)
    {
        var tower = createTower();
        // Has to come before the enemies, or the tower would shoot at them by itself. Health is
        // matched to places by index, so it needs at least as many entries.
        tower.suppressOffensiveCapabilities(playDisabledAudio: false);
        TestUnit[] enemies = [.. places.Select((place, i) => createEnemy(place, health[i]))];
        runSeconds(1);
        return ((LightningGun)tower.CurrentPrimaryWeapon!, enemies);
    }
}
