using Redoubt.Engine;

namespace Redoubt.Content;

internal static class PauseMenu
{
    public static InGameMenu build(SceneObject canvas, InGameUIManager manager)
    {
        var cover = canvas.addCover("Pause menu");
        // Alarms of the interface would go on.
        cover.add<InterfaceSilence>();
        var panel = cover.addBox("Panel", 0, 0, 0, 0);
        return cover.add<InGameMenu>(menu =>
        {
            menu.Group = cover.getComponent<CanvasGroup>()!;
            menu.Panel = panel.getComponent<RectTransform>()!.stretch();
            menu.InGameMenuParent = addOwnButtons(panel, manager, menu);
            menu.TacticalDatabase = addDatabase(panel, manager, menu);
        });
    }

    private static SceneObject addOwnButtons(SceneObject panel, InGameUIManager manager, InGameMenu menu)
    {
        var own = panel.addLayer("Own buttons").SceneObject;
        // Whoever has paused the battle with the mouse needn't move it to go on.
        own.addIconButton(Icons.Play, LevelControls.KeySize, manager.hideInGameMenu)
            .at(Place.UpperRight, LevelControls.PauseKeyMargin, LevelControls.PauseKeyMargin).withTick();
        var column = own.addColumn(new PlatePainting(new(20)), SettingsPanel.Width, SettingsPanel.Padding).at(Place.Middle);
        column.addText("Paused", Lettering.Heading, align: TextAlign.Centre);
        column.addEntry(Icons.Play, "RESUME", manager.hideInGameMenu).withTick();
        column.addEntry(Icons.Database, "TACTICAL DATABASE", () => menu.displayTacticalDatabase(entry: null))
            .withSound(Sounds.Click, menu.SceneObject);
        var restart = column.addEntry(Icons.Restart, "RESTART MISSION").withSound(Sounds.Click);
        restart.askFirst("PRESS AGAIN TO RESTART", restart.SceneObject.add<RestartLevelButton>().restartLevel);
        var exit = column.addEntry(Icons.Exit, "EXIT TO MENU").withSound(Sounds.Click);
        exit.askFirst("PRESS AGAIN TO GIVE UP", exit.SceneObject.add<ExitToMainMenuButton>().loadMainMenu);
        column.addGap(4);
        column.addSettings();
        own.add<Shortcut>(enter => (enter.Key, enter.Pressed) = (Key.Enter, manager.hideInGameMenu));
        return own;
    }

    private static InGameTacticalDatabaseMenuController addDatabase(SceneObject panel, InGameUIManager manager, InGameMenu menu)
    {
        const float top = 64;
        var layer = panel.addReadingLayer("Database").SceneObject;
        layer.Active = false;
        return layer.add<InGameTacticalDatabaseMenuController>(controller => controller.BuildDatabase = () =>
        {
            var (database, row) = DatabaseScreen.build(layer, top);
            var click = menu.SceneObject.addSound(Sounds.Click);
            row.addTextButton("BACK", 180, clicked: () =>
            {
                menu.goBack();
                // Else the battle goes on, which has a sound of its own.
                if (manager.IsInGameMenuOpen) click.play();
            }).withTick();
            return database;
        });
    }
}
