/*
 * Follows a pooled unit from its fatal hit through dying and parking into its next life. The
 * constructor loads a unit from the shared template; kill deals the fatal damage, with or without
 * a death effect, and load brings the parked unit back. Between the two, a test ends the dying
 * animation or the effect by hand and runs two steps, after which the unit is in the cache.
 * Assert.Same on the loaded unit matters, since the checks for leftovers mean something only if
 * the same object returns.
 */
using System.Numerics;
using Redoubt.Engine;
using Redoubt.Tests.Presentation;

namespace Redoubt.Tests.Units;

public sealed class DeathTests : UnitTest
{
    /// <summary>
    /// Static, so that loads in this class draw on one template and a released unit can come back.
    /// </summary>
    private static readonly Template template = Template.define("Tests/Units/Mortal", build);

    private readonly TestUnit unit;
    private readonly TestTarget target;

    public DeathTests()
    {
        unit = load();
        target = unit.Target;
        runStep();
    }

    [Fact]
    public void aDeadUnitReturnsAsNew()
    {
        // Leaves traces that the next life must not inherit: a full attacker limit and half speed
        // for a long time.
        target.Attackers.Limit = 1;
        target.Attackers.onAttackStart(unit, false);
        unit.changeSpeed(0.5f, 100);
        kill();
        var dying = unit.States.CurrentState;
        Assert.IsType<AnimatedDyingState>(dying);
        Assert.True(unit.UnitAnimationManager!.IsDying);
        runStep();
        // The dying state waits for its animation, so a step alone does not end it.
        Assert.Same(dying, unit.States.CurrentState);

        ((TestAnimationManager)unit.UnitAnimationManager).finishDying();
        // The end of the animation returns the state instance to its cache within the call, before
        // another step runs.
        Assert.True(target.IsPreparingForCache && dying!.InCache);
        runStep();
        runStep();
        Assert.True(target.IsInCache);
        Assert.Null(unit.States.CurrentState);

        Assert.Same(unit, load());
        Assert.Equal((10, 4, 1), (target.Health, unit.Speed, target.Generation));
        Assert.True(target.CanBeAttacked && target.Enabled && target.Attackers.IsAcceptingMore);
        Assert.Null(target.PositionOnDeath);
        Assert.Equal(GlobalLayers.enemyUnit, unit.SceneObject.Layer);
        Assert.IsType<IdleState>(unit.States.CurrentState);

        // A second life ends like the first one.
        kill();
        Assert.IsType<AnimatedDyingState>(unit.States.CurrentState);
        ((TestAnimationManager)unit.UnitAnimationManager).finishDying();
        Assert.True(target.IsPreparingForCache);
    }

    [Fact]
    public void damageDoesNotFollowAUnitIntoItsNextLife()
    {
        // Spread over 10 seconds, so the damage is still outstanding when the unit is released.
        target.applyDamage(8, null, 10, doShowHealthBar: false);
        // Keeps the generation along with the target, which lets a holder notice that the same
        // object has begun another life.
        var held = new AttackableTargetDesc(target);
        Pool.release(unit.SceneObject);
        runStep();
        runStep();
        Assert.Same(unit, load());
        Assert.True(held.HasGenerationChanged);
        runFrames(10);
        Assert.Equal(10, target.Health);
    }

    [Fact]
    public void aDyingUnitIsReleasedOnce()
    {
        kill();
        target.OnReleaseCallback.add(() => Events.Add("released"));
        // The unit is already on its way out through the dying state; releasing it as well must
        // give one callback and no log line.
        Pool.release(unit.SceneObject);
        runStep();
        runStep();
        Assert.Equal("released", takeEvents());
        Assert.Empty(Logged);
    }

    [Fact]
    public void aUnitOfAKindThatCannotDieSlowlyLeavesAtOnce()
    {
        // This kind has no animation manager and a state manager that adds nothing to its base, so
        // the fatal hit logs one line and prepares the unit for the cache at once.
        var template = Template.define($"Tests/{Guid.NewGuid()}", unit =>
        {
            unit.add<SpriteRenderer>();
            unit.add<UpdateManager>();
            unit.add<TestUnit>();
            unit.add<TestTarget>();
            unit.add<ShipStateManager>();
        });
        var ship = Pool.loadInstance(template, Vector3.Zero).getComponent<TestTarget>()!;
        Assert.True(ship.applyDamage(100, applyCreditsIfKilled: false, showHealthBar: false));
        Assert.True(ship.IsPreparingForCache);
        Assert.Single(Logged);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void aDeathEffectReplacesTheAnimation(bool isBeforeDeath)
    {
        var effect = createDeathEffect(isBeforeDeath);
        kill(effect);
        // An effect that comes before the death state holds the unit back until onEffectComplete.
        // The other kind lets it go at once, while the effect is still unfinished.
        Assert.Equal(!isBeforeDeath, target.IsPreparingForCache);
        effect.getComponent<ProbeEffect>()!.onEffectComplete();
        Assert.True(target.IsPreparingForCache);
        runStep();
        Assert.True(effect.IsDestroyed);

        // The next death is an ordinary one.
        runStep();
        Assert.Same(unit, load());
        kill();
        Assert.True(unit.UnitAnimationManager!.IsDying);
    }

    [Fact]
    public void whoDiesOnItsWayThroughAGateDiesOnce()
    {
        kill(createDeathEffect(isBeforeDeath: true));
        // The unit is dead, but its effect holds it in play. Being made attackable and damaged
        // again must neither leave it open to attack nor start the dying animation.
        target.forceCanBeAttacked();
        target.applyDamage(1, null, FrameTime, doShowHealthBar: false);
        runFrames(3);
        Assert.False(target.CanBeAttacked || unit.UnitAnimationManager!.IsDying);
    }

    [Fact]
    public void anUnfinishedDeathEffectSparesTheNextLife()
    {
        var effect = createDeathEffect(isBeforeDeath: true);
        kill(effect);
        Pool.release(unit.SceneObject);
        runStep();
        runStep();
        Assert.Same(unit, load());
        // The effect belongs to the former life, so its late completion must not touch the unit
        // that now lives in the same object.
        effect.getComponent<ProbeEffect>()!.onEffectComplete();
        Assert.True(target.CanBeAttacked);
        Assert.IsType<IdleState>(unit.States.CurrentState);
    }

    [Fact]
    public void livingAndDyingCostsNoGarbage()
    {
        Assert.Equal(0, bytesAllocatedBy(live));

        // Goes through one whole life and ends with load, which leaves unit and target alive as
        // they were at the start. This relies on the pool returning the same object.
        void live()
        {
            unit.States.getStateInstance<TurningToAngleState>().withTargetAngle(1).withTurnSpeed(90).divertVia();
            target.applyDamage(1, null, FrameTime, doShowHealthBar: true);
            runStep();
            runStep();
            target.applyDamage(100, applyCreditsIfKilled: false, showHealthBar: true);
            ((TestAnimationManager)unit.UnitAnimationManager!).finishDying();
            runStep();
            runStep();
            load();
        }
    }

    private static DeathEffectBundle createDeathEffect(bool isBeforeDeath)
    {
        var effect = new SceneObject("Effect");
        effect.add<ProbeEffect>();
        return effect.add<DeathEffectBundle>(bundle => bundle.DoApplyBeforeDeathState = isBeforeDeath);
    }

    private void kill(DeathEffectBundle? effect = null)
    {
        // A hit of 100 is fatal at 10 health. A null effect leaves the death to the ordinary
        // animation.
        var weapon = new SceneObject("Weapon").add<TestWeapon>(w => w.DeathEffect = effect);
        Assert.True(target.applyDamage(100, weapon, applyCreditsIfKilled: true, doShowHealthBar: true));
    }

    private TestUnit load() => Pool.loadInstance(template, System.Numerics.Vector3.Zero).getComponent<TestUnit>()!;

    private sealed class ShipStateManager : UnitPrimaryStateManager;
}
