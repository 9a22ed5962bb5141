/*
 * Assembles the main menu: managers, the canvas with MainMenuManager, the planets, one layer for
 * each tab, and the bar. The manager is what the parts share: build and its helpers write groups,
 * cameras and texts into it, and tabs and buttons call it back. So it has to exist before the
 * screens, the settings before the bar that opens them, and the tabs before the tutorials. The
 * mission layer alone stays active, to match the tab that starts chosen.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>Tabs above, and below them the screen of the chosen one.</summary>
internal static class MainMenu
{
    /// <summary>
    /// The screens begin at 96, which leaves 96 - 78 = 18 free below the bar.
    /// </summary>
    private const float BarHeight = 78;

    /// <summary>Where the screens below the tabs begin.</summary>
    private const float PanelTop = 96;

    public static void build()
    {
        SceneParts.addPermanentManagers();
        SceneParts.addMenuSound();
        var managers = new SceneObject("Managers");
        managers.addProgress();
        managers.add<ResourceManager>(pool => pool.FreeResourceParentTransform = managers.Transform);

        var screen = Style.addCanvas("Main menu").SceneObject;
        var menu = screen.add<MainMenuManager>(menu =>
        {
            menu.menuUiCanvasGroup = screen.add<CanvasGroup>();
            menu.uiToggleSfx = new() { audioClipList = Sounds.Click, audioPlayBackChannel = AudioChannel.UI };
            menu.uiSuccessfulSfx = new() { audioClipList = Sounds.Click, audioPlayBackChannel = AudioChannel.UI };
        });
        screen.add<UiAudioSourceController>();
        addWorlds(menu);

        menu.levelSelectionCanvasGroup = screen.addLayer("Missions");
        MissionScreen.build(menu.levelSelectionCanvasGroup.SceneObject, menu, PanelTop);
        menu.researchTreeCanvasGroup = screen.addReadingLayer("Research");
        ResearchScreen.build(menu.researchTreeCanvasGroup.SceneObject, PanelTop);
        // Switched off once it is built, as the database is below, so that the menu opens on the
        // missions.
        menu.researchTreeCanvasGroup.SceneObject.Active = false;

        menu.tacticalDatabaseCanvasGroup = screen.addReadingLayer("Database");
        menu.tacticalDatabaseMenuManager = DatabaseScreen.build(menu.tacticalDatabaseCanvasGroup.SceneObject, PanelTop).Manager;
        menu.tacticalDatabaseCanvasGroup.SceneObject.Active = false;

        var notifications = Notifications.addToMenu(screen, menu.showTacticalDatabase);
        // A function and not a fixed list, so a tutorial that appears after this point is found as
        // well. While there is none, the second entry is null.
        menu.tacticalDatabaseCanvasGroup.SceneObject.add<UncoveredPage>(database =>
            database.ListCovers = () => [notifications, TutorialScreen.IfPresent?.content]);
        var settings = SettingsPanel.build();
        var tabs = addBar(screen, menu, settings);
        var missions = addTab<LevelSelectionMainMenuButton>(tabs, menu, Icons.TargetFirst, "MISSIONS", 190);
        missions.startActive = true;
        var research = addTab<ResearchTreeMainMenuButton>(tabs, menu, Icons.Research, "RESEARCH TREE", 240);
        menu.tacticalDatabaseMainMenuButton = addTab<TacticalDatabaseMainMenuButton>(tabs, menu, Icons.Database, "DATABASE", 200);
        // Escape goes back in two steps: from research or database it clicks the missions tab, and
        // only from there does it leave for the start menu. Clicking the button takes the same
        // path as a player's click.
        screen.add<Shortcut>(escape => (escape.Key, escape.Pressed) = (Key.Escape, () =>
        {
            if (missions.IsActive) menu.loadStartLevel();
            else missions.Button.click();
        }
        ));
        Tutorials.addTo(menu, missions, research);
    }

    private static void addWorlds(MainMenuManager menu)
    {
        menu.planetCamerasParent = Space.addSpace();
        // Each campaign level gets its own view in the one space, which the manager holds as the
        // parent of the cameras.
        foreach (var level in Levels.Campaign) menu.planetCamerasParent.addView(level);
        // Where no mission is looked at: over the night side of the first world, along the line of the others.
        const float radius = 6;
        var home = menu.planetCamerasParent.addPlanet(Levels.Campaign[0], new(-40, 0, 0), radius);
        // The sun stands at positive z and the camera below at negative z, so the camera looks at
        // the side turned away from the light.
        home.ToSun = Vector3.Normalize(new(-0.35f, 0.5f, 0.8f));
        // Shares x with the planet and is about 14 from its centre, the root of 5.2² + 13². With a
        // radius of 6 that is 8 above the surface.
        menu.defaultVirtualCamera = menu.planetCamerasParent.addCamera(new(-40, 5.2f, -13));
    }

    /// <summary>
    /// Returns the tab component and not its button, so that build can set startActive, ask
    /// IsActive, or hand the tab on.
    /// </summary>
    private static T addTab<T>(SceneObject row, MainMenuManager menu, Icon icon, string name, float width) where T : MainMenuButton, new()
    {
        const float height = 66, cut = 10;
        var button = row.addButton(PanelPainting.row(cut), 0, 0, width, height);
        var face = button.Target!.SceneObject;
        face.addIcon(icon, 0, 0, 26).at(Place.Left, 18);
        face.addText(name, Lettering.Button).at(Place.Left, 56);
        button.SceneObject.add<UiAudioSourceController>();
        return button.SceneObject.add<T>(tab =>
        {
            (tab.mainMenuManager, tab.successfulAudio) = (menu, Sounds.Click);
            tab.showAs(PanelPainting.preview(new(cut, cut, 0, 0)), PanelPainting.row(cut));
        });
    }

    /// <summary>Returns the row for the tabs.</summary>
    private static SceneObject addBar(SceneObject screen, MainMenuManager menu, SceneObject settings)
    {
        const float headerWidth = 380;
        var bar = screen.addPainting(new PanelPainting(default, Palette.SteelLight, Palette.SteelDark, Palette.Rim), 0, 0, 0, 0);
        // Stretching sets all the anchors; the lines after it move the lower ones to the top edge.
        // The bar is then as wide as the screen and 78 high, and hangs down from the top.
        bar.Rectangle.stretch();
        (bar.Rectangle.AnchorMin, bar.Rectangle.Pivot) = (Place.UpperLeft, Place.Top);
        (bar.Rectangle.SizeDelta, bar.Rectangle.AnchoredPosition) = (new(0, BarHeight), default);
        var title = bar.SceneObject.addRow(spacing: 16).at(Place.Left, 30);
        title.addIcon(Icons.CommandCentre, 0, 0, 40, Palette.Amber);
        menu.subMenuHeaderText = title.addText(MainMenuManager.levelSelectionHeaderText, Lettering.Name, 0, 0, headerWidth, 40);

        var keys = bar.SceneObject.addRow(spacing: 8).at(Place.Right, Style.ScreenMargin);
        // Outside development the panel isn't even built, so nothing else may count on it.
        if (Log.IsDevelopment)
        {
            var development = DevelopmentPanel.build(menu);
            keys.addTextButton("DEV", 80, 54, () => development.Active = true).withSound(Sounds.Click);
        }

        keys.addIconButton(Icons.Settings, 54, () => settings.Active = true).withSound(Sounds.Click);
        // Does the same as Escape on the missions tab.
        keys.addIconButton(Icons.Exit, 54, menu.loadStartLevel).withSound(Sounds.Click);
        // Still empty: tabs stand in the order in which build adds them, starting 380 + 24 = 404
        // from the left.
        return bar.SceneObject.addRow(spacing: 4).at(Place.LowerLeft, headerWidth + 24);
    }
}
