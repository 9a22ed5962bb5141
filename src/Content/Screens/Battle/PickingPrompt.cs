using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>Says what an ability waits for while the player picks its target.</summary>
internal sealed class PickingPrompt : CompRefEnhancedBehaviour
{
    public SceneObject Plate { get; set; } = null!;

    public TextLabel Text { get; set; } = null!;

    public static void addTo(SceneObject hud)
    {
        var plate = hud.addPainting(PanelPainting.translucent(12), 0, 0, 420, 52).at(Place.Bottom, 0, Style.ScreenMargin);
        plate.WantsTouches = false;
        var text = plate.SceneObject.addText("", Lettering.Button, 0, 0, 0, 0, Palette.CyanLight, TextAlign.Centre);
        text.Rectangle.stretch();
        plate.SceneObject.Active = false;
        hud.add<PickingPrompt>(prompt => (prompt.Plate, prompt.Text) = (plate.SceneObject, text));
    }

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        InputManager.OnInputModeChangeCallback.add((_, mode) =>
        {
            Plate.Active = mode != InputMode.Standard;
            Text.Text = mode == InputMode.SelectPlayerUnitForSpecialAbility ? "CHOOSE A BUILDING" : "CHOOSE A PLACE ON THE ROAD";
        });
    }
}
