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
        panel = new("Panel", active: false);
        image = panel.add<Image>();
        sprite = panel.addChild("Sprite", child =>
        {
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
        fades.fadeOut(0.1f, () => completions += 10);
        runFrames(3);
        Assert.InRange(sprite.Alpha, 0.01f, 0.49f);
        Assert.Equal(0, completions);
        runFrames(4);
        Assert.Equal((10, 0, 0), (completions, image.Colour.A, sprite.Alpha));

        fades.fadeIn(0.1f);
        runFrames(7);
        Assert.Equal((1, 0.5f), (image.Colour.A, sprite.Alpha));
        fades.fadeOutAndDisable(0.1f);
        runFrames(7);
        Assert.False(panel.Active);
    }

    [Fact]
    public void whatIsDestroyedHoldsNobodyUp()
    {
        fades.fadeOut(0.1f, () => completions++);
        runFrames(3);
        sprite.SceneObject.destroy();
        runFrames(4);
        Assert.Equal(1, completions);
        fades.fadeIn(0.1f, () => completions++);
        runFrames(7);
        Assert.Equal((2, 1), (completions, image.Colour.A));
    }

    [Theory]
    [InlineData(true, true)]
    [InlineData(true, false)]
    [InlineData(false, true)]
    public void aPauseHoldsFadesUnlessBothAgree(bool isAllowedByInterface, bool isAllowedByController)
    {
        new SceneObject("Interface").add<InGameUIManager>(ui => ui.DoAllowTowerSelectionWhenPaused = isAllowedByInterface);
        fades.canFlickerWhenPaused = isAllowedByController;
        Time.TimeScale = 0;
        fades.fadeOut(0.1f);
        runFrames(7);
        Assert.Equal(isAllowedByInterface && isAllowedByController ? 0 : 1, image.Colour.A);
    }
}
