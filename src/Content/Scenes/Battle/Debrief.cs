/*
 * Builds the dialogue that ends a battle and returns the controller that runs it. The controller
 * receives the headline, the box of buttons and the texts for victory and defeat, while the
 * buttons are wired here.
 */
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>The end of the battle: a headline, then the ways on.</summary>
internal static class Debrief
{
    /// <summary>
    /// Two buttons of 270 and margins of 28 leave 24 between the buttons.
    /// </summary>
    private const float Width = 620;
    private const float ButtonWidth = 270;
    private const float ButtonHeight = 66;

    public static MissionDebriefController build(SceneObject canvas)
    {
        var cover = canvas.addCover("Debrief");
        var plate = cover.addDialogue(Width, 220);
        var headline = plate.addText("", Lettering.Title, 0, 30, Width, 60, align: TextAlign.Centre);
        var buttons = plate.addBox("Buttons", 0, 124, Width, ButtonHeight);
        var restart = buttons.addTextButton("PLAY AGAIN", 28, 0, ButtonWidth, ButtonHeight).withSound(Sounds.Click);
        var exit = buttons.addTextButton("EXIT TO MENU", Width - 28 - ButtonWidth, 0, ButtonWidth, ButtonHeight).withSound(Sounds.Click);
        // Neither button reacts at first, and nothing in build changes that.
        restart.Interactable = exit.Interactable = false;
        return cover.add<MissionDebriefController>(debrief =>
        {
            (debrief.Headline, debrief.Panel) = (headline, buttons);
            (debrief.SuccessText, debrief.FailureText) = ("MISSION COMPLETE", "COMMAND CENTRE LOST");
            // Each action sits on its button's own object and must exist before Clicked can refer
            // to it.
            debrief.RestartButton = restart.SceneObject.add<RestartLevelButton>();
            debrief.ExitButton = exit.SceneObject.add<ExitToMainMenuButton>();
            restart.Clicked += debrief.RestartButton.restartLevel;
            exit.Clicked += debrief.ExitButton.loadMainMenu;
        });
    }
}
