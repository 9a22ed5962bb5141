using Redoubt.Engine;

namespace Redoubt.Content;

internal static class PauseMenu
{
    public static InGameMenu build(SceneObject canvas, InGameUIManager manager)
    {
        var cover = canvas.addCover("Pause menu");
        var panel = cover.addColumn(new PlatePainting(new(20)), 460, 28).at(Place.Middle);
        panel.addText("Paused", Lettering.Heading, align: TextAlign.Centre);
        panel.addEntry(Icons.Play, "RESUME", manager.hideInGameMenu).withSound(Sounds.Resume);
        var restart = panel.addEntry(Icons.Restart, "RESTART MISSION").withSound(Sounds.Click);
        restart.askFirst("PRESS AGAIN TO RESTART", restart.SceneObject.add<RestartLevelButton>().restartLevel);
        var exit = panel.addEntry(Icons.Exit, "EXIT TO MENU").withSound(Sounds.Click);
        exit.askFirst("PRESS AGAIN TO GIVE UP", exit.SceneObject.add<ExitToMainMenuButton>().loadMainMenu);
        panel.addGap(4);
        panel.addSettings();
        // Alarms of the interface would go on.
        cover.add<InterfaceSilence>();
        return cover.add<InGameMenu>(menu =>
            (menu.Panel, menu.Group) = (panel.getComponent<RectTransform>()!, cover.getComponent<CanvasGroup>()!));
    }

    /// <summary>A battle is not thrown away by one slip.</summary>
    public static void askFirst(this Button button, string question, Action confirmed) =>
        button.Clicked += button.SceneObject.add<SecondThought>(thought =>
        {
            thought.Label = button.Target!.SceneObject.getComponentInChildren<TextLabel>(includeInactive: true)!;
            (thought.Question, thought.Confirmed) = (question, confirmed);
        }).onPressed;
}
