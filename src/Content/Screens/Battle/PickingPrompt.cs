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
        if (Plate.Active) findRoom();
        if (timeToComplain <= 0) return;
        timeToComplain -= Time.RealDeltaTime;
        if (timeToComplain <= 0) say();
    }

    private void say()
    {
        var isRefused = timeToComplain > 0;
        Plate.Active = isRefused || mode != InputMode.Standard;
        if (Plate.Active) findRoom();
        Text.Colour = isRefused ? Palette.Red : Palette.CyanLight;
        Text.Text = isRefused ? "OUT OF REACH" : mode switch
        {
            InputMode.SelectPlayerUnitForSpecialAbility => "CHOOSE A BUILDING",
            InputMode.PickEnemyOrPositionOnPath => "CHOOSE AN ENEMY OR A PLACE",
            _ => "CHOOSE A PLACE ON THE ROAD",
        };
    }

    /// <summary>At the lower edge, or above what lies there: the box of a tower stays open during its special attack.</summary>
    private void findRoom()
    {
        var rectangle = Plate.getComponent<RectTransform>()!;
        var pixel = Screen.Size.Y / rectangle.Parent!.Height;
        var edge = InGameUIManager.Instance.findLowerEdge(Screen.Size.X / 2, Width * pixel);
        Plate.at(Place.Bottom, 0, edge / pixel + Style.ScreenMargin);
    }
}
