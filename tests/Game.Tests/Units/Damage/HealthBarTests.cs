/*
 * Checks when the health bar of a unit appears, how it looks and when it goes. The constructor
 * gives the unit a bar template before its first frames and then keeps the created instance. The
 * tests raise the visibility callbacks of the animation manager by hand, because a bar needs both
 * a reason to show, such as a hit or an attacker, and a unit that is in view.
 */
using Redoubt.Engine;

namespace Redoubt.Tests.Units;

public sealed class HealthBarTests : UnitTest
{
    private static readonly Template template = Template.define("Tests/Units/Health bar", root =>
    {
        var bar = root.add<HealthBar>();
        root.addChild("Green", green => bar.greenHealth = green.add<SpriteRenderer>());
        root.addChild("Red", red => bar.redHealth = red.add<SpriteRenderer>());
        // Differs from the scale of 3 given with the instance, so the result shows that the two
        // multiply: 2 * 3 = 6.
        root.Transform.LocalScale = new(2);
    });

    private readonly TestUnit unit;
    private readonly HealthBar bar;

    public HealthBarTests()
    {
        unit = createUnit(configure: built => built.getComponent<TestTarget>()!.healthBarTemplateInstance =
            new HealthBarTemplateInstance(template) { PositionOffset = new(0, 1, 0), Scale = new(3) });
        runFrames();
        bar = unit.Target.healthBarTemplateInstance!.Instance!;
    }

    [Fact]
    public void theBarWaitsUntilItsUnitIsSeen()
    {
        hit();
        Assert.False(bar.SceneObject.Active);
        // The earlier hit is not lost while the unit is unseen: becoming visible brings up the bar
        // without another hit.
        unit.UnitAnimationManager!.OnBecameVisibleCallback.invoke();
        Assert.True(bar.SceneObject.Active);
        unit.Position = new(5, 0, 0);
        runFrames(20);
        Assert.Equal(new(5, 1, 0), bar.Position);
        Assert.Equal(0.8f, bar.greenHealth.Alpha);
        // With 2.5 of 10 gone, green keeps 0.75 of its width and red gets 0.25.
        Assert.Equal(0.75f, bar.greenHealth.Transform.LocalScale.X);
        Assert.Equal(0.25f, bar.redHealth.Transform.LocalScale.X);
        Assert.Equal(new(6), bar.LocalScale);
    }

    [Fact]
    public void theBarStaysForItsTimeAndANewHitKeepsIt()
    {
        unit.UnitAnimationManager!.OnBecameVisibleCallback.invoke();
        unit.Target.HealthBar.show(periodInSeconds: 1, fadeInTime: 0.1f);
        runFrames(10);
        Assert.Equal(0.8f, bar.greenHealth.Alpha);
        hit();
        // Together with the ten frames before, these outlast the one second asked for, so it is
        // the hit that keeps the bar.
        runFrames(100);
        Assert.True(bar.SceneObject.Active);

        unit.Target.HealthBar.hide(0, 0.1f);
        runFrames(10);
        Assert.False(bar.SceneObject.Active);
        unit.Target.HealthBar.IsSuppressed = true;
        hit();
        Assert.False(bar.SceneObject.Active);
    }

    /// <summary>The pause menu takes all units out of sight as well.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void theBarOfWhoIsAttackedComesBackIntoViewWithIt(bool isAttacked)
    {
        unit.UnitAnimationManager!.OnBecameVisibleCallback.invoke();
        unit.Target.Attackers.onAttackStart(unit, doShowHealthBar: true);
        // The delay keeps the end of the attack from hiding the bar at once. After the unit has
        // gone out of view and back, the bar returns just for the one still attacked.
        if (!isAttacked) unit.Target.Attackers.onAttackEnd(hideHealthBarDelay: 5);
        unit.UnitAnimationManager.OnBecameInvisibleCallback.invoke();
        unit.UnitAnimationManager.OnBecameVisibleCallback.invoke();
        runFrames(100);
        Assert.Equal(isAttacked, bar.SceneObject.Active);
    }

    [Fact]
    public void aUnitFromThePoolIsUnseenAgain()
    {
        var kind = Template.define($"Tests/{Guid.NewGuid()}", build);
        var target = Pool.loadInstance(kind, System.Numerics.Vector3.Zero).getComponent<TestTarget>()!;
        target.UnitAnimationManager!.OnBecameVisibleCallback.invoke();
        Assert.True(target.IsVisibleToCamera);
        Pool.release(target.SceneObject);
        runFrames(3);
        Assert.Same(target, Pool.loadInstance(kind, System.Numerics.Vector3.Zero).getComponent<TestTarget>());
        // Visibility is set by callbacks, so it must be cleared between two lives, or the new one
        // would count as seen too early.
        Assert.False(target.IsVisibleToCamera);
    }

    private void hit() => unit.Target.applyDamage(2.5f, applyCreditsIfKilled: false, showHealthBar: true);
}
