using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

internal static class MainMenu
{
    private const float BarHeight = 78;
    private const float PanelTop = 96;

    private static readonly Colour mapTint = Colour.parse("#4E9FB4");

    public static void build()
    {
        SceneParts.addPermanentManagers();
        SceneParts.addMenuCamera();
        new SceneObject("Music").add<MenuMusicManager>(music => music.Music = Sounds.CalmMusic);

        var level = Levels.Campaign[0];
        var screen = Style.addCanvas("Main menu").SceneObject;
        var menu = screen.add<MainMenuManager>(menu => menu.SelectedLevel = level.Description);
        screen.addPicture(Planets.Space);
        addPlanet(screen, level);
        addBar(screen);
        addMissions(screen);
        addBriefing(screen, menu, level);
    }

    private static void addBar(SceneObject screen)
    {
        var bar = screen.addPainting(new PanelPainting(default, Palette.SteelLight, Palette.SteelDark, Palette.Rim), 0, 0, 0, 0);
        bar.Rectangle.pin(new(0.5f, 1), default, new(screen.getComponent<Canvas>()!.Rectangle.Width, BarHeight));
        (bar.Rectangle.AnchorMin, bar.Rectangle.AnchorMax) = (new(0, 1), new(1, 1));
        bar.Rectangle.SizeDelta = new(0, BarHeight);
        bar.SceneObject.addIcon(Icons.CommandCentre, 30, 18, 40, Palette.Amber);
        bar.SceneObject.addText("REDOUBT", Lettering.Title, 84, 0, 300, BarHeight);
    }

    /// <summary>With the place of the mission marked on it.</summary>
    private static void addPlanet(SceneObject screen, Level level)
    {
        const float size = 1000, marker = 54;
        var planet = screen.addBox("Planet", 0, 0, 0, 0).add<Image>(image => image.Sprite = level.PlanetPicture);
        planet.Rectangle.pin(new(0.5f), new(0, -30), new(size, size));

        var place = planet.SceneObject.addPainting(new BracketsPainting(), 470, 480, marker, marker);
        place.Colour = Palette.Amber;
        place.SceneObject.addPainting(new RingPainting(6), marker / 2 - 9, marker / 2 - 9, 18, 18).Colour = Palette.Amber;
        var tag = place.SceneObject.addPainting(new PanelPainting(default, Palette.Ink, Palette.Ink, Colour.Clear), 0, 0, 0, 0);
        tag.Colour = Colour.White.withAlpha(0.8f);
        var name = tag.SceneObject.addText(level.Name.ToUpperInvariant(), Lettering.Name, 14, 0, 0, 46);
        tag.Rectangle.fromTopLeft(marker + 14, 4, name.TextBounds.Size.X + 28, 46);
    }

    private static void addMissions(SceneObject screen)
    {
        const float width = 480, rowHeight = 92, gap = 10;
        var plate = screen.addPlate(Style.ScreenMargin, PanelTop, width, 76 + Levels.Campaign.Count * (rowHeight + gap) + 14,
            18).SceneObject;
        plate.addText("AVAILABLE MISSIONS", Lettering.Heading, 24, 14, width, 46);
        for (var i = 0; i < Levels.Campaign.Count; i++)
        {
            var row = plate.addPainting(PanelPainting.selected(new(0, 0, 14, 0)), 14, 72 + i * (rowHeight + gap), width - 28,
                rowHeight).SceneObject;
            var level = Levels.Campaign[i];
            row.addBox("Planet", 16, 10, 72, 72).add<Image>(image => image.Sprite = level.PlanetPicture);
            row.addText(level.Name.ToUpperInvariant(), Lettering.Name, 108, 16, width, 34);
            row.addText(level.Land, Lettering.Sentence, 108, 50, width, 26, Palette.LightGrey);
        }
    }

    private static void addBriefing(SceneObject screen, MainMenuManager menu, Level level)
    {
        const float width = 460, padding = 24, mapWidth = width - padding * 2, mapHeight = 232;
        var panel = screen.addPainting(PanelPainting.translucent(16), 0, 0, 0, 0);
        panel.Rectangle.pin(new(1, 1), new(-Style.ScreenMargin, -PanelTop), new(width, 122 + mapHeight + 50 + padding));
        panel.SceneObject.addText("BRIEFING", Lettering.Label, 24, 20, width, 22, Palette.Amber);
        panel.SceneObject.addText(level.Name.ToUpperInvariant(), Lettering.Heading, 24, 46, width, 46);
        addMap(panel.SceneObject.addGlass(padding, 102, mapWidth, mapHeight).SceneObject, level);
        panel.SceneObject.addParagraph(level.Briefing, padding, 122 + mapHeight, mapWidth);

        var plate = screen.addPlate(0, 0, width, 128, 14);
        plate.Rectangle.pin(new(1, 0), new(-Style.ScreenMargin, Style.ScreenMargin), new(width, 128));
        plate.SceneObject.addCommitButton("START MISSION", 14, 14, width - 28, 100,
            menu.loadCurrentlySelectedLevel).withSound(Sounds.Click);
    }

    /// <summary>The battlefield as the sensors see it.</summary>
    private static void addMap(SceneObject glass, Level level)
    {
        const float border = 4;
        var size = glass.getComponent<RectTransform>()!.Size - new Vector2(border * 2);
        var scale = size / level.Ground.PictureSize;
        glass.addBox("Ground", border, border, size.X, size.Y).add<Image>(image =>
            (image.Sprite, image.Colour) = (level.Map, mapTint));

        // The way of the enemies, in dashes.
        const float dash = 8, icon = 26;
        var way = level.Ground.curve();
        var travelled = 0f;
        for (var i = 1; i < way.Length; i++)
        {
            var (from, to) = (place(way[i - 1]), place(way[i]));
            travelled += Vector2.Distance(from, to);
            if (travelled < dash * 1.6f || !isOnMap(to)) continue;
            travelled = 0;
            var stroke = glass.addPainting(new PanelPainting(default, Palette.Red, Palette.Red, Colour.Clear), to.X - dash / 2,
                to.Y - 1.5f, dash, 3);
            stroke.Transform.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, MathF.Atan2(from.Y - to.Y, to.X - from.X));
        }

        var centre = place(level.Ground.CommandCentre);
        glass.addIcon(Icons.CommandCentre, centre.X - icon / 2, centre.Y - icon / 2, icon, Palette.Amber);

        Vector2 place(Vector2 onGround)
        {
            var inWorld = BattleGround.at(onGround);
            return new Vector2(border) + size / 2 + new Vector2(inWorld.X, -inWorld.Y) * scale;
        }

        bool isOnMap(Vector2 point) => point.X > border + dash && point.X < border + size.X - dash;
    }
}
