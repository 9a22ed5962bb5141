using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>The end of the battle: a headline, then the ways on.</summary>
internal static class Debrief
{
    private const float ButtonWidth = 290;

    private static readonly TextStyle headlineStyle = Lettering.GameName with { FontSize = 76 };

    public static MissionDebriefController build(SceneObject canvas)
    {
        var cover = canvas.addCover("Debrief");
        cover.add<Fader>(fade => fade.Group = cover.getComponent<CanvasGroup>()!);
        var headline = cover.addText("", headlineStyle, align: TextAlign.Centre).at(Place.Middle, marginY: 60);
        headline.FitsText = true;

        var buttons = cover.addRow(new PlatePainting(new(14)), 14, 14).at(Place.Middle, marginY: -60);
        var restart = buttons.addTextButton("PLAY AGAIN", ButtonWidth).withSound(Sounds.Click);
        var exit = buttons.addTextButton("EXIT TO MENU", ButtonWidth).withSound(Sounds.Click);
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
