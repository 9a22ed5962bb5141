using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>Says what an ability waits for while the player picks its target.</summary>
internal sealed class PickingPrompt : CompRefEnhancedBehaviour
{
    private const float ComplaintTime = 2;
    private const float Width = 420;

    private InputMode mode;
    private float timeToComplain;

    public SceneObject Plate { get; set; } = null!;

    public TextLabel Text { get; set; } = null!;

    public static void addTo(SceneObject hud)
    {
        var plate = hud.addPainting(PanelPainting.translucent(12), 0, 0, Width, 52).at(Place.Bottom, 0, Style.ScreenMargin);
        plate.WantsTouches = false;
        var text = plate.SceneObject.addText("", Lettering.Button, 0, 0, 0, 0, Palette.CyanLight, TextAlign.Centre);
        text.Rectangle.stretch();
        plate.SceneObject.Active = false;
        hud.add<PickingPrompt>(prompt => (prompt.Plate, prompt.Text) = (plate.SceneObject, text));
    }

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        InputManager.Instance.OnInputModeChangeCallback.add((_, newMode) =>
        {
            (mode, timeToComplain) = (newMode, 0);
            say();
        });
        InGameUIManager.Instance.OnMenuActionRefusedCallback.add(reason =>
        {
            if (reason != RefusalReason.OutOfReach) return;
            timeToComplain = ComplaintTime;
            say();
        });
    }

    protected override void onFrame()
    {
        if (timeToComplain <= 0) return;
        timeToComplain -= Time.RealDeltaTime;
        if (timeToComplain <= 0) say();
    }

    private void say()
    {
        var isRefused = timeToComplain > 0;
        Plate.Active = isRefused || mode != InputMode.Standard;
        if (Plate.Active) standBesideBox();
        Text.Colour = isRefused ? Palette.Red : Palette.CyanLight;
        Text.Text = isRefused ? "OUT OF REACH" : mode switch
        {
            InputMode.SelectPlayerUnitForSpecialAbility => "CHOOSE A BUILDING",
            InputMode.PickEnemyOrPositionOnPath => "CHOOSE AN ENEMY OR A PLACE",
            _ => "CHOOSE A PLACE ON THE ROAD",
        };
    }

    /// <summary>The box of a tower stays open during its special attack. At the left it may reach beyond the middle of the screen.</summary>
    private void standBesideBox()
    {
        var shift = 0f;
        if (InGameUIManager.Instance.TowerInfoBox is { IsDisplayed: true } box)
        {
            var area = box.SceneObject.getComponent<RectTransform>()!;
            var overlap = area.AnchoredPosition.X + area.Width - (area.Parent!.Width - Width) / 2;
            if (area.AnchorMin.X == Place.LowerLeft.X) shift = Math.Max(0, overlap);
        }

        Plate.at(Place.Bottom, shift, Style.ScreenMargin);
    }
}
