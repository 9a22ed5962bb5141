/*
 * Checks how buttons answer clicks and how they show that they can't be used. The constructor
 * prepares an inactive button object; each test adds the component it is about and only then
 * activates the holder. Clicks that count leave a word in the event list, which the tests read
 * back.
 */
using Redoubt.Engine;

namespace Redoubt.Tests.BattleUI;

public sealed class ButtonToolkitTests : GameTest
{
    private readonly SceneObject holder;
    private readonly Image face;

    public ButtonToolkitTests()
    {
        new SceneObject("Sound").add<AudioManager>();
        holder = new("Button", active: false);
        holder.add<UiAudioSourceController>();
        face = holder.add<Image>();
        holder.add<Button>();
    }

    [Fact]
    public void aClickIsAnsweredOnceOrShakenOff()
    {
        var button = holder.add<Trial>();
        holder.Active = true;
        button.OnValidClickCallback.add(() => Events.Add("bought"));
        button.IsAffordable = false;
        button.Button.click();
        // A refused click moves the button sideways. The second click lands while it is still
        // displaced, and it must nevertheless come to rest at exactly 0.
        runFrames(2);
        Assert.NotEqual(0, holder.Transform.LocalPosition.X);
        button.Button.click();
        runFrames(40);
        Assert.Equal(0, holder.Transform.LocalPosition.X);
        Assert.Equal("", takeEvents());

        button.IsAffordable = true;
        button.Button.click();
        // No frame runs between these two clicks, so the second falls into the answer to the first
        // and "bought" is recorded once.
        button.Button.click();
        Assert.Equal("bought", takeEvents());
        button.Enabled = false;
        button.OnValidClickCallback.add(() => Events.Add("off"));
        button.Button.click();
        Assert.Equal("", takeEvents());
    }

    [Fact]
    public void whatCantBeTouchedLooksSoAndRecovers()
    {
        var icon = new SceneObject("Icon", holder).add<Image>(image => image.Colour = new(0.5f, 0, 1));
        var touchable = holder.add<Touchable>(touchable => touchable.IsInteractable = false);
        holder.Active = true;
        Assert.False(holder.getComponent<Button>()!.Interactable);
        Assert.NotEqual(1, icon.VisibleAlpha);
        touchable.IsInteractable = true;
        // The icon's own colour and the tint for its state are separate, so recovery resets the
        // tint to white and leaves (0.5, 0, 1) untouched.
        Assert.Equal((new Colour(0.5f, 0, 1), Colour.White), (icon.Colour, icon.StateTint));
        Assert.Equal(Colour.White, face.Colour);
    }

    private sealed class Trial : StatefulButton
    {
        public bool IsAffordable { get; set; }

        protected override void onClick()
        {
            if (IsAffordable) onValidButtonClick();
            else onInvalidButtonClick();
        }
    }
}
