using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>The end of the battle: a headline, then the ways on.</summary>
internal static class Debrief
{
    private const float Padding = 14;
    private const float ButtonWidth = 290;
    private const float ButtonHeight = 66;
    private const float Width = ButtonWidth * 2 + Padding * 3;
    private const float Height = ButtonHeight + Padding * 2;

    private static readonly TextStyle headlineStyle = Lettering.GameName with { FontSize = 76 };

    public static MissionDebriefController build(SceneObject canvas)
    {
        var cover = canvas.addCover("Debrief");
        cover.add<FadeIn>(fade => fade.Group = cover.getComponent<CanvasGroup>()!);
        var headline = cover.addText("", headlineStyle, 0, 0, 0, 0, align: TextAlign.Centre);
        headline.Rectangle.pin(new(0.5f), new(0, 60), new(1400, 100));

        var plate = cover.addPlate(0, 0, Width, Height);
        plate.Rectangle.pin(new(0.5f), new(0, -60), new(Width, Height));
        var buttons = plate.SceneObject;
        var restart = buttons.addTextButton("PLAY AGAIN", Padding, Padding, ButtonWidth, ButtonHeight).withSound(Sounds.Click);
        var exit = buttons.addTextButton("EXIT TO MENU", Padding * 2 + ButtonWidth, Padding, ButtonWidth,
            ButtonHeight).withSound(Sounds.Click);
        restart.Interactable = exit.Interactable = false;
        return cover.add<MissionDebriefController>(debrief =>
        {
            (debrief.Headline, debrief.Panel) = (headline, buttons);
            (debrief.SuccessText, debrief.FailureText) = ("MISSION COMPLETE", "COMMAND CENTRE LOST");
            debrief.RestartButton = restart.SceneObject.add<RestartLevelButton>();
            debrief.ExitButton = exit.SceneObject.add<ExitToMainMenuButton>();
            restart.Clicked += debrief.RestartButton.restartLevel;
            exit.Clicked += debrief.ExitButton.loadMainMenu;
        });
    }
}
