using Redoubt.Engine;

namespace Redoubt.Content;

internal static class StartMenu
{
    public static void build()
    {
        SceneParts.addPermanentManagers();
        SceneParts.addMenuCamera();
        SceneParts.addMenuSound();

        var screen = Style.addCanvas("Start menu").SceneObject;
        var group = screen.add<CanvasGroup>();
        var manager = screen.add<StartMenuManager>(menu => menu.MasterGroup = group);
        screen.addPicture(Planets.Space);
        addPlanet(screen);
        screen.addText("Alpha v0.0.0", Lettering.Label, Palette.Grey).at(Place.LowerRight, Style.ScreenMargin, Style.ScreenMargin)
            .SceneObject.add<BuildVersion>();
        addTitle(screen, manager.loadMainMenu, SettingsPanel.build());
        screen.addCurtain();
    }

    /// <summary>Never under the title, and not far from it on a wide screen.</summary>
    private static void addPlanet(SceneObject screen)
    {
        const float size = 1120, fromTitle = 340, shareOfWidth = 0.27f;
        var planet = screen.addBox("Planet", 0, 0, size, size).add<Image>(image => image.Sprite = Levels.Campaign[0].PlanetPicture);
        planet.Rectangle.pin(new(shareOfWidth, 0.5f), new(fromTitle, 0), new(size));
        planet.Rectangle.Pivot = Place.Left;
    }

    private static void addTitle(SceneObject screen, Action start, SceneObject settings)
    {
        var column = screen.addColumn(spacing: 16).at(Place.Left, 110);
        column.addIcon(Icons.CommandCentre, 0, 0, 96, Palette.Amber);
        column.addText("REDOUBT", Lettering.GameName);
        column.addPainting(new PanelPainting(default, Palette.Amber, Palette.Amber, Colour.Clear), 0, 0, 96, 4);
        column.addText("Hold the last ground", Lettering.Name, Palette.LightGrey);
        column.addGap(12);
        column.addCommitButton("START", 330, clicked: start).withSound(Sounds.Click);
        var row = column.addRow();
        row.addTextButton("SETTINGS", 159, 56, () => settings.Active = true).withSound(Sounds.Click);
        row.addTextButton("QUIT", 159, 56, Device.quit);
    }
}
