/*
 * Tests sprites that depend on others: a group of one-shot animations played together, and a child
 * sprite that follows its unit's state and direction. Time passes in frames of 0.125 s, the time
 * of one sprite. Both tests end by checking that nothing was logged, since late callbacks or
 * missing animations could otherwise go unnoticed.
 */
using System.Numerics;
using Redoubt.Engine;
using Redoubt.Tests.Units;

namespace Redoubt.Tests.Presentation;

/// <summary>Sprites that go with others: groups, and what follows a unit's state and direction.</summary>
public sealed class LinkedAnimationTests : UnitTest
{
    private const float Frame = 0.125f;

    private static readonly RotationSpriteAnimations idle = new(TestSheets.create("idle", 8, 4, loops: true));
    private static readonly RotationSpriteAnimations probe = new(TestSheets.create("probe", 8, 4, loops: true));

    [Fact]
    public void aGroupIsSeenUntilItsLastMemberHasEnded()
    {
        var template = Template.define("Tests/Blasts", blasts =>
        {
            blasts.add<SimpleSpriteAnimationGroupController>();
            // Makes two blasts, of two and of four sprites, so that one ends well before the
            // other.
            for (var frames = 2; frames <= 4; frames += 2)
                blasts.addChild("Blast", blast =>
                {
                    var renderer = blast.add<SpriteRenderer>();
                    blast.add<UpdateManager>();
                    blast.add<SimpleSpriteAnimationManager>(film =>
                    {
                        film.SpriteRenderer = renderer;
                        film.spriteAnimation = new(TestSheets.create("blast", 1, frames));
                        film.playOnStart = false;
                    });
                });
        });
        var group = Pool.loadInstance(template, Vector3.Zero).getComponent<SimpleSpriteAnimationGroupController>()!;
        // True only while all blasts are active, so a single one that is gone makes it false.
        bool isSeen() => group.SceneObject.Children.All(blast => blast.Active);
        Assert.False(isSeen());
        group.playAll();
        runFrames(3, Frame);
        // Three frames are enough for the short blast to end but not for the long one. Playing the
        // group again must show both.
        group.playAll();
        Assert.True(isSeen());
        runFrames(2, Frame);
        Assert.False(isSeen());

        group.playAll();
        // Released while playing. The five frames after it would outlast the longest blast, and
        // the reloaded group must stay hidden until it is played.
        Pool.release(group.SceneObject);
        runFrames(5, Frame);
        Assert.Same(group.SceneObject, Pool.loadInstance(template, Vector3.Zero));
        Assert.False(isSeen());
        group.playAll();
        Assert.True(isSeen());
        Assert.Empty(Logged);
    }

    [Fact]
    public void aSecondSpriteFollowsStateAndDirection()
    {
        UnitStateLinkedSpriteAnimationManager lights = null!;
        TowerSpriteAnimationManager body = null!;
        var unit = createUnit(hasLook: false, configure: holder =>
        {
            // Takes the place of the usual look, which createUnit is told to leave out.
            body = holder.add<TowerSpriteAnimationManager>(main => main.TurningAnimations = main.AttackingAnimations = idle);
            holder.addChild("Lights", child =>
            {
                child.add<SpriteRenderer>();
                child.add<UpdateManager>();
                // OtherProbeState is left out of the list on purpose for the last check below.
                lights = child.add<UnitStateLinkedSpriteAnimationManager>(s => s.stateTypeToRotationAnimationMappings =
                    [new(typeof(IdleState), idle), new(typeof(ProbeState), probe)]);
            });
        });
        body.playRotationAnimation();
        runFrames(1, Frame);
        Assert.Equal("idle0.0", lights.SpriteRenderer!.Sprite!.Name);

        // Side 2 is 90 / 45, and the lights must turn at once, with no frame run in between.
        unit.CurrentAngleAroundYAxis = 90;
        Assert.Equal("idle2.0", lights.SpriteRenderer.Sprite.Name);
        // Going off and on again mustn't cut the link to the unit's states.
        lights.Enabled = false;
        lights.Enabled = true;
        unit.States.getStateInstance<ProbeState>().executeImmediately();
        Assert.Equal("probe2.0", lights.SpriteRenderer.Sprite.Name);
        // Nothing belongs to this state.
        unit.States.getStateInstance<OtherProbeState>().executeImmediately();
        // A state without an animation of its own keeps the last one.
        Assert.Equal("probe2.0", lights.SpriteRenderer.Sprite.Name);
        Assert.Empty(Logged);
    }
}
