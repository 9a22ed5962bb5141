/*
 * Checks the animation controllers of structures against hand-made sheets and a hand-made animator
 * graph. The first test drives a turret's animation manager by its properties and reads the name
 * of the sprite that its child, the charge controller, shows. The second sends a platform through
 * its animator states and collects the callbacks as words in Events, so that both their presence
 * and their order are compared. Both move time on through runFrames, in steps of an eighth of a
 * second.
 */
using Redoubt.Engine;
using Redoubt.Tests.Units;

namespace Redoubt.Tests.Presentation;

public sealed class StructureAnimationTests : UnitTest
{
    /// <summary>
    /// The sheets play 8 frames a second, so a step of this length moves an animation on by one
    /// sprite.
    /// </summary>
    private const float Frame = 0.125f;

    private static readonly RotationSpriteAnimations turning = new(TestSheets.create("turn", 8, 1, loops: true));
    private static readonly RotationSpriteAnimations charging = new(TestSheets.create("charge", 8, 4));

    [Fact]
    public void theChargeGrowsBetweenShotsAndTurnsWithTheTurret()
    {
        TowerChargeSpriteAnimationController charge = null!;
        var turret = new SceneObject("Turret", active: false);
        turret.add<SpriteRenderer>();
        turret.add<UpdateManager>();
        var tower = turret.add<TowerSpriteAnimationManager>(t =>
        {
            t.TurningAnimations = t.AttackingAnimations = turning;
            t.ActivatingAnimation = new(TestSheets.create("wake", 1, 1), 0, AnimatorStateTags.Activating);
        });
        turret.addChild("Charge", child =>
        {
            child.add<SpriteRenderer>();
            charge = child.add<TowerChargeSpriteAnimationController>(c => c.ChargingAnimations = charging);
        });
        turret.Active = true;
        string? shown() => charge.SpriteRenderer!.Sprite?.Name;

        tower.playRotationAnimation();
        tower.Attacking = true;
        Assert.Null(shown());
        tower.playActivationAnimation(_ => tower.playRotationAnimation());
        runFrames(1, Frame);

        // Nothing is known of a weapon yet.
        Assert.Null(shown());
        charge.WeaponChargeTime = 1;
        // The charge appears once the damage has ended; while damage is being inflicted it is
        // hidden, as the last assertion shows.
        tower.InflictingDamage = true;
        tower.InflictingDamage = false;
        Assert.Equal("charge0.0", shown());
        // Four steps are 0.5 s, half of the charge time of 1, and halfway through four sprites is
        // index 2.
        runFrames(4, Frame);
        Assert.Equal("charge0.2", shown());
        // Eight facings lie 45 degrees apart, so 90 degrees is facing 2. The progress of the
        // charge stays at sprite 2.
        tower.AngleAroundLocalYAxis = 90;
        Assert.Equal("charge2.2", shown());
        tower.InflictingDamage = true;
        Assert.Null(shown());
    }

    [Fact]
    public void aPlatformHearsOfItsAnimatorsStates()
    {
        var graph = new AnimatorGraph("Platform").withTrigger(nameof(AnimatorParameters.upgradeBeingInstalled));
        var still = graph.addState("Still");
        // The clip event comes at 0.25 s and the state ends at 0.5 s, so the 8 steps below, 1 s in
        // all, reach the last state.
        var lowering = graph.addState("Lowering",
            new AnimationClip("Lower", 0.5f).call(0.25f, UnitStateMachineEventDispatcher.onClipEvent),
            nameof(AnimatorStateTags.Activating)).with(UnitStateMachineEventDispatcher.Instance);
        var done = graph.addState("Done", tag: nameof(AnimatorStateTags.Complete)).with(UnitStateMachineEventDispatcher.Instance);
        still.to(lowering).when(nameof(AnimatorParameters.upgradeBeingInstalled));
        lowering.to(done).atClipEnd();

        var platform = new SceneObject("Platform", active: false);
        platform.addChild("Lift", lift => lift.add<Animator>(animator => animator.Graph = graph));
        var manager = platform.add<TowerPlatformMultiAnimationManager>();
        platform.Active = true;
        manager.OnAnimationClipEventCallback.add(() => Events.Add("hidden"));
        manager.getAnimationStateExitCallback(AnimatorStateTags.Activating).add(() => Events.Add("lowered"));
        manager.getAnimationStateStartCallback(AnimatorStateTags.Complete).add(() => Events.Add("complete"));

        // Selling sets off the same lowering as an upgrade, although the graph has only the
        // upgrade's trigger.
        manager.unitBeingSold();
        runFrames(8, Frame);
        Assert.Equal("hidden lowered complete", takeEvents());
        // No transition leaves Done, so the second round depends on reset bringing the animator
        // back to Still. The callbacks stay registered.
        manager.reset();
        manager.upgradeBeingInstalled();
        runFrames(8, Frame);
        Assert.Equal("hidden lowered complete", takeEvents());
    }
}
