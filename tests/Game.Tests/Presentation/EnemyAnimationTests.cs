/*
 * Tests which sprite a pooled enemy shows as its speed, angle, attack and death change. The tests
 * set these on look, let frames of 0.125 s pass and compare the sprite's name, which gives the
 * animation, the side and the frame: walk2.1 is the second frame of side 2. At full speed one such
 * frame of time brings one new sprite. The constructor runs a step first, so that each test begins
 * with the idle sprite.
 */
using Redoubt.Engine;
using Redoubt.Tests.Units;

namespace Redoubt.Tests.Presentation;

public sealed class EnemyAnimationTests : UnitTest
{
    /// <summary>
    /// Eight sides are 45 degrees apart, so an angle of 90 shows side 2. The death sheet makes do
    /// with four sides.
    /// </summary>
    private static readonly RotationSpriteAnimations walk = new(TestSheets.create("walk", 8, 4, loops: true));
    private static readonly RotationSpriteAnimations idle = new(TestSheets.create("idle", 8, 1, loops: true));
    private static readonly RotationSpriteAnimations attack = new(TestSheets.create("attack", 8, 4), AnimatorStateTags.Attacking);
    private static readonly RotationSpriteAnimations death = new(TestSheets.create("death", 4, 4), AnimatorStateTags.Dying);

    private static readonly Template template = Template.define("Tests/Presentation/Enemy", enemy =>
    {
        enemy.Layer = GlobalLayers.enemyUnit;
        enemy.add<SpriteRenderer>();
        enemy.add<UpdateManager>();
        // The walk keeps its full pace at this speed and slows in proportion below it.
        enemy.add<TestUnit>(unit => unit.Speed = 4);
        enemy.add<TestTarget>(target => target.baseHealth = 10);
        enemy.add<TestStateManager>();
        enemy.add<EnemySpriteAnimationManager>(look =>
            (look.MovingAnimations, look.IdleAnimations, look.AttackingAnimations, look.DyingAnimations) = (walk, idle,
                attack, death));
    });

    private readonly TestUnit unit;
    private readonly EnemySpriteAnimationManager look;

    public EnemyAnimationTests()
    {
        unit = load();
        look = (EnemySpriteAnimationManager)unit.UnitAnimationManager!;
        runStep();
    }

    private string Shown => look.SpriteRenderer!.Sprite!.Name;

    [Fact]
    public void theWalkFollowsTheSpeed()
    {
        Assert.Equal("idle0.0", Shown);
        look.Speed = 2;
        runFrames(1, 0.125f);
        Assert.Equal("walk0.1", Shown);
        look.Speed = 2;
        // Half of the unit's speed of 4 needs two frames of time for one sprite, from walk0.1 to
        // walk0.2.
        runFrames(2, 0.125f);
        Assert.Equal("walk0.2", Shown);
        // Almost standing still, the unit keeps its walk sprite and doesn't fall back to idle.
        look.Speed = 0.01f;
        runFrames(4, 0.125f);
        Assert.Equal("walk0.2", Shown);
    }

    [Fact]
    public void legsGoOnFromWhereTheyAre()
    {
        look.Speed = 4;
        runFrames(2, 0.125f);
        // Two frames at full speed lead to sprite 2; at a quarter of it, four more are needed for
        // sprite 3.
        look.Speed = 1;
        runFrames(4, 0.125f);
        Assert.Equal("walk0.3", Shown);
        look.Speed = 4;
        // Sprite 3 is the last, so the loop goes round to 0. A change of speed doesn't start the
        // walk over.
        runFrames(1, 0.125f);
        Assert.Equal("walk0.0", Shown);

        // Turned while it stands, the unit doesn't begin to walk.
        look.Speed = 0;
        look.AngleAroundLocalYAxis = 90;
        runFrames(5, 0.125f);
        Assert.Equal("walk2.0", Shown);
        look.Speed = 4;
        runFrames(1, 0.125f);
        Assert.Equal("walk2.1", Shown);
    }

    [Fact]
    public void anAttackHoldsUntilTheNextStep()
    {
        look.Speed = 4;
        // Its last steps were slow, the attack isn't.
        look.Speed = 0.4f;
        look.InflictingDamage = true;
        look.Speed = 4;
        // The speed set during the attack doesn't end it, and the attack runs at its own pace, two
        // sprites in two frames.
        runFrames(2, 0.125f);
        Assert.Equal("attack0.2", Shown);
        // Each new hit starts the attack from its first sprite, even in the middle of the last
        // one.
        look.InflictingDamage = true;
        Assert.Equal("attack0.0", Shown);
        // The end of the attack alone changes nothing on screen; the next speed that is set brings
        // the walk back, from its start.
        look.InflictingDamage = false;
        Assert.Equal("attack0.0", Shown);
        look.Speed = 4;
        Assert.Equal("walk0.0", Shown);
    }

    [Fact]
    public void deathIsSeenToItsEndAndTheNextLifeBeginsFresh()
    {
        unit.Target.applyDamage(100, applyCreditsIfKilled: false, showHealthBar: false);
        // After three frames the last of the four death sprites is up, and the unit mustn't be
        // released before that one has had its time too.
        runFrames(3, 0.125f);
        Assert.Equal(("death0.3", false), (Shown, unit.Target.IsPreparingForCache));
        runFrames(1, 0.125f);
        runStep();
        runStep();
        Assert.True(unit.Target.IsInCache);
        // The pool hands out the same unit, so a dying flag or death sprite left over would show
        // here.
        Assert.Same(unit, load());
        Assert.Equal(("idle0.0", false), (Shown, look.IsDying));
    }

    [Fact]
    public void anAnimatorsUnitAnswersTheSideThatItShows()
    {
        var turret = createUnit(hasLook: false, configure: unit =>
        {
            unit.add<Animator>();
            unit.add<UnitSingleAnimationManager>();
            unit.add<AnimatorDrivenAttributes>();
        });
        turret.CurrentAngleAroundYAxis = 50;
        runFrames();
        Assert.Equal(45, turret.SnappedAngleAroundYAxis);
        // The nearest side of 350 is 360, which must come out as 0; 50 likewise snaps to 45.
        turret.CurrentAngleAroundYAxis = 350;
        runFrames();
        Assert.Equal(0, turret.SnappedAngleAroundYAxis);
    }

    private TestUnit load() => Pool.loadInstance(template, System.Numerics.Vector3.Zero).getComponent<TestUnit>()!;
}
