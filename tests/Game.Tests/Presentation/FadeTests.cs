/*
 * Tests fades run by a GraphicsFadeController for a whole panel, and components that fade or scale
 * a pooled object by themselves on each use. The fades last 0.1 s: three frames end inside one and
 * seven go past its end. Pooled templates are used twice, since what the first use leaves behind
 * only shows in the second.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Tests.Presentation;

public sealed class FadeTests : GameTest
{
    private readonly SceneObject panel;
    private readonly Image image;
    private readonly SpriteRenderer sprite;
    private readonly GraphicsFadeController fades;
    private int completions;

    public FadeTests()
    {
        // The panel is switched on only after its image, sprite and controller are in place.
        panel = new("Panel", active: false);
        image = panel.add<Image>();
        sprite = panel.addChild("Sprite", child =>
        {
            // Half transparent from the start, so a fade in that simply went to 1 would be
            // noticed.
            child.add<SpriteRenderer>(sprite => sprite.Alpha = 0.5f);
            child.add<FadeableSpriteRenderer>();
        }).getComponent<SpriteRenderer>()!;
        fades = panel.add<GraphicsFadeController>();
        panel.Active = true;
    }

    [Fact]
    public void everythingFadesTogetherAndBackToHowItWasMade()
    {
        fades.fadeOut(0.1f, () => completions++);
        // The second call takes the place of the first, whose callback is dropped: completions
        // ends at 10, not 1 or 11.
        fades.fadeOut(0.1f, () => completions += 10);
        runFrames(3);
        Assert.InRange(sprite.Alpha, 0.01f, 0.49f);
        Assert.Equal(0, completions);
        runFrames(4);
        Assert.Equal((10, 0, 0), (completions, image.Colour.A, sprite.Alpha));

        fades.fadeIn(0.1f);
        runFrames(7);
        Assert.Equal((1, 0.5f), (image.Colour.A, sprite.Alpha));
    }

    [Fact]
    public void whatIsDestroyedHoldsNobodyUp()
    {
        fades.fadeOut(0.1f, () => completions++);
        runFrames(3);
        // The sprite goes in the middle of the fade. The controller must still complete with the
        // image alone, now and in the next fade.
        sprite.SceneObject.destroy();
        runFrames(4);
        Assert.Equal(1, completions);
        fades.fadeIn(0.1f, () => completions++);
        runFrames(7);
        Assert.Equal((2, 1), (completions, image.Colour.A));
    }

    [Fact]
    public void whatFadesInOrGrowsDoesSoWithEachUse()
    {
        var template = Template.define("Tests/Entrance", holder =>
        {
            // With the mask (1, 2, 1) this scale of 2 should grow to (2, 4, 2).
            holder.Transform.LocalScale = new(2);
            holder.add<SpriteRenderer>(sprite => sprite.Alpha = 0.5f);
            holder.add<FadeableSpriteRenderer>();
            holder.add<FadeInFadeablesOnStart>(fade => (fade.fadeDelay, fade.fadeTime) = (0.1f, 0.1f));
            holder.add<ScaleUpOnEnable>(growth => (growth.scaleMask, growth.scaleTimeInSeconds) = (new(1, 2, 1), 0.1f));
        });
        for (var use = 0; use < 2; use++)
        {
            var instance = Pool.loadInstance(template, Vector3.Zero);
            var body = instance.getComponent<SpriteRenderer>()!;
            runFrames(3);
            // The delay of 0.1 s still holds the alpha at 0, while the growth has no delay set
            // here and is under way.
            Assert.Equal(0, body.Alpha);
            Assert.InRange(instance.Transform.LocalScale.X, 0.1f, 1.9f);
            // The first use ends half way.
            runFrames(use == 0 ? 5 : 12);
            // Eight frames end within the fade, fifteen go past the delay and the fade together.
            if (use == 0) Assert.InRange(body.Alpha, 0.01f, 0.49f);
            else Assert.Equal((0.5f, new Vector3(2, 4, 2)), (body.Alpha, instance.Transform.LocalScale));
            // Released half faded in the first round, the instance must start again from alpha 0
            // in the second.
            Pool.release(instance);
            runFrames(2);
        }
    }

    [Fact]
    public void whatFadesOutGoesHomeAndComesBackWhole()
    {
        var paint = new Material(Shader.Sprite);
        var template = Template.define("Tests/Exit", holder =>
        {
            holder.add<SpriteRenderer>(sprite => sprite.SharedMaterial = paint);
            holder.addChild("Line").add<LineRenderer>(line => line.SharedMaterial = paint);
            holder.add<RendererGroupController>();
            holder.add<FadeOutRendererOnStart>(fade => (fade.fadeDelay, fade.fadeTime) = (0.1f, 0.1f));
        });
        for (var use = 0; use < 2; use++)
        {
            var instance = Pool.loadInstance(template, Vector3.Zero);
            var line = instance.getComponentInChildren<LineRenderer>(includeInactive: true)!;
            // In the second round this shows that the fade gave the line its own material back and
            // left it enabled.
            Assert.True(line.Enabled);
            Assert.Same(paint, line.SharedMaterial);
            runFrames(10);
            // The fade sits on the parent, so the line beneath it has to fade along.
            Assert.InRange(line.SharedMaterial!.getColour(ShaderProperty.Colour).A, 0.01f, 0.99f);
            runFrames(8);
            // The object leaves by itself when the fade is over; the test never releases it.
            Assert.False(instance.ActiveInHierarchy);
        }
    }
}
