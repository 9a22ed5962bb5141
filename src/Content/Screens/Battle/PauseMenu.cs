using Redoubt.Engine;

namespace Redoubt.Content;

internal static class PauseMenu
{
    private const float Width = 420;
    private const float ButtonHeight = 66;
    private const float Pitch = 80;
    private const float Padding = 28;
    private const float Top = 100;
    private const float Height = Top + Pitch * 2 + ButtonHeight + Padding;

    public static InGameMenu build(SceneObject canvas, InGameUIManager manager)
    {
        var cover = canvas.addCover("Pause menu");
        var plate = cover.addPlate(0, 0, Width, Height, 20);
        plate.Rectangle.pin(new(0.5f), default, new(Width, Height));
        var panel = plate.SceneObject;
        panel.addText("PAUSED", Lettering.Heading, Padding, 26, Width - Padding * 2, 50, align: TextAlign.Centre);
        addEntry(panel, 0, Icons.Play, "RESUME").withSound(Sounds.Resume).Clicked += manager.hideInGameMenu;

        var restart = addEntry(panel, 1, Icons.Restart, "RESTART MISSION").withSound(Sounds.Click);
        restart.Clicked += restart.SceneObject.add<RestartLevelButton>().restartLevel;
        var exit = addEntry(panel, 2, Icons.Exit, "EXIT TO MENU").withSound(Sounds.Click);
        exit.Clicked += exit.SceneObject.add<ExitToMainMenuButton>().loadMainMenu;
        return cover.add<InGameMenu>(menu =>
            (menu.Panel, menu.Group) = (plate.Rectangle, cover.getComponent<CanvasGroup>()!));
    }

    private static Button addEntry(SceneObject panel, int place, Icon icon, string text)
    {
        const float width = Width - Padding * 2;
        var button = panel.addButton(new KeyPainting(), Padding, Top + place * Pitch, width, ButtonHeight);
        button.Target!.SceneObject.addIcon(icon, 22, (ButtonHeight - 30) / 2, 30, Palette.Amber);
        button.Target.SceneObject.addText(text, Lettering.Button, 74, 0, width - 80, ButtonHeight);
        return button;
    }
}
