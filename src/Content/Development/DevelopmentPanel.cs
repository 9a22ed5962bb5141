/*
 * Builds a cover with a column of buttons and returns it for the caller to show. Clicks that
 * change progress go to a DevelopmentButtons component on the cover itself, the test range starts
 * through the menu, and DONE closes the cover through its Fader.
 */
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>For developers, in the main menu: try any progress without playing for it.</summary>
internal static class DevelopmentPanel
{
    private const int Order = 10;
    private const int TechPoints = 3;

    /// <summary>Closed at first.</summary>
    public static SceneObject build(MainMenuManager menu)
    {
        var cover = Style.addCanvas("Development", Order).SceneObject.addCover("Development");
        // The group is looked up on the cover, so addCover must already have put a CanvasGroup
        // there.
        var fader = cover.add<Fader>(fade => fade.Group = cover.getComponent<CanvasGroup>()!);
        var progress = cover.add<DevelopmentButtons>();
        var panel = cover.addColumn(new PlatePainting(new(20)), 460, 28).at(Place.Middle);
        panel.addText("Development", Lettering.Heading, align: TextAlign.Centre);
        add("ONE EXPERIENCE LEVEL MORE", progress.addExperienceLevel);
        add("ONE EXPERIENCE LEVEL LESS", progress.removeExperienceLevel);
        // Label and call share one constant, so the button can't promise another number than it
        // gives.
        add($"{TechPoints} TECH POINTS MORE", () => progress.addTechPoints(TechPoints));
        add("NO TECH POINTS", progress.removeTechPoints);
        add("WIN ALL MISSIONS", progress.unlockAllMissions);
        add("BEGIN THE CAMPAIGN ANEW", progress.resetMissionProgress);
        add("FORGET ALL DISCOVERIES", progress.deleteDiscoveredUnits);
        add("PLAY THE TEST RANGE", () => menu.startLevel(Levels.TestRange.Description));
        panel.addTextButton("DONE", 0, clicked: fader.close).withSound(Sounds.Click);
        return cover;

        void add(string text, Action clicked) => panel.addTextButton(text, 0, 52, clicked).withSound(Sounds.Click);
    }
}
