using Redoubt.Engine;

namespace Redoubt.Content;

internal static class StartMenu
{
    public static void build()
    {
        SceneParts.addPermanentManagers();
        SceneParts.addMenuCamera();
        new SceneObject("Music").add<MenuMusicManager>(music => music.Music = Sounds.CalmMusic);

        var screen = Style.addCanvas("Start menu").SceneObject;
        var group = screen.add<CanvasGroup>();
        var manager = screen.add<StartMenuManager>(menu => menu.MasterGroup = group);
        screen.addPicture(Planets.Space);
        addPlanet(screen);
        addTitle(screen, manager.loadMainMenu);
    }

    private static void addPlanet(SceneObject screen)
    {
        var planet = screen.addBox("Planet", 0, 0, 0, 0).add<Image>(image => image.Sprite = Levels.Campaign[0].PlanetPicture);
        planet.Rectangle.pin(new(1, 0.5f), new(-40, 0), new(1120, 1120));
    }

    private static void addTitle(SceneObject screen, Action start)
    {
        const float width = 720, height = 470;
        var box = screen.addBox("Title", 0, 0, 0, 0);
        box.getComponent<RectTransform>()!.pin(new(0, 0.5f), new(130, 0), new(width, height));
        box.addIcon(Icons.CommandCentre, 0, 0, 96, Palette.Amber);
        box.addText("REDOUBT", Lettering.GameName, 0, 108, width, 130);
        box.addPainting(new PanelPainting(default, Palette.Amber, Palette.Amber, Colour.Clear), 4, 252, 96, 4);
        box.addText("HOLD THE LAST GROUND", Lettering.Name, 4, 268, width, 44, Palette.LightGrey);
        box.addCommitButton("START", 0, 356, 330, 92, start).withSound(Sounds.Click);
    }
}
