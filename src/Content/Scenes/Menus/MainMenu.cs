/*
 * Builds the main menu entirely in code: managers, camera and music first, then one canvas with
 * the background, the bar, the list of missions and the briefing. The MainMenuManager holds the
 * selected level, which the briefing reads and the start button loads. Each add method places its
 * own panel, pinned to an edge or corner where it must follow the size of the screen.
 */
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
        Parts.addPermanentManagers();
        Parts.addMenuCamera();
        new SceneObject("Music").add<MenuMusicManager>(music => music.Music = Sounds.CalmMusic);

        var screen = Style.addCanvas("Main menu").SceneObject;
        // Selected before addBriefing runs, which reads the level while it builds its texts.
        var menu = screen.add<MainMenuManager>(menu => menu.SelectedLevel = Missions.All[0]);
        screen.addPicture(Planets.Space);
        // The box has no size until pin centres it, 30 below the middle and 1000 wide and high.
        screen.addBox("Planet", 0, 0, 0, 0).add<Image>(image => image.Sprite = Planets.Ochre)
            .Rectangle.pin(new(0.5f), new(0, -30), new(1000, 1000));
        addBar(screen);
        addMissions(screen);
        addBriefing(screen, menu);
    }

    private static void addBar(SceneObject screen)
    {
        var bar = screen.addPainting(new PanelPainting(default, Palette.SteelLight, Palette.SteelDark, Palette.Rim), 0, 0, 0, 0);
        bar.Rectangle.pin(new(0.5f, 1), default, new(screen.getComponent<Canvas>()!.Rectangle.Width, BarHeight));
        (bar.Rectangle.AnchorMin, bar.Rectangle.AnchorMax) = (new(0, 1), new(1, 1));
        // Must follow the anchors. Once they span the screen, the width here is added to theirs,
        // so 0 means exactly as wide as the screen.
        bar.Rectangle.SizeDelta = new(0, BarHeight);
        bar.SceneObject.addIcon(Icons.CommandCentre, 30, 18, 40, Palette.Amber);
        bar.SceneObject.addText("REDOUBT", Lettering.Title, 84, 0, 300, BarHeight);
    }

    private static void addMissions(SceneObject screen)
    {
        const float width = 480, rowHeight = 92, gap = 10;
        // Grows with the list: one mission gives 76 + 102 + 14 = 192, two give 294.
        var plate = screen.addPlate(Style.ScreenMargin, PanelTop, width, 76 + Missions.All.Length * (rowHeight + gap) + 14, 18).SceneObject;
        plate.addText("AVAILABLE MISSIONS", Lettering.Heading, 24, 14, width, 46);
        for (var i = 0; i < Missions.All.Length; i++)
        {
            // Rows start at 72 and follow every 102, a row and its gap.
            var row = plate.addPainting(PanelPainting.selected(new(0, 0, 14, 0)), 14, 72 + i * (rowHeight + gap), width - 28, rowHeight).SceneObject;
            row.addBox("Planet", 16, 10, 72, 72).add<Image>(image => image.Sprite = Planets.Ochre);
            row.addText(Missions.All[i].MissionName.ToUpperInvariant(), Lettering.Name, 108, 16, width, 34);
            row.addText("Canal desert", Lettering.Sentence, 108, 50, width, 26, Palette.LightGrey);
        }
    }

    private static void addBriefing(SceneObject screen, MainMenuManager menu)
    {
        const float width = 460, padding = 24, mapWidth = width - padding * 2, mapHeight = 232;
        var panel = screen.addPainting(PanelPainting.translucent(16), 0, 0, 0, 0);
        // Hangs from the upper right corner, so both offsets are negative to move it inwards. The
        // map ends at 102 + 232 = 334, the description starts at 354, and the last 110 of the
        // height are its room. A longer description needs more.
        panel.Rectangle.pin(new(1, 1), new(-Style.ScreenMargin, -PanelTop), new(width, 122 + mapHeight + 110));
        var level = menu.SelectedLevel;
        panel.SceneObject.addText("BRIEFING", Lettering.Label, 24, 20, width, 22, Palette.Amber);
        panel.SceneObject.addText(level.MissionName.ToUpperInvariant(), Lettering.Heading, 24, 46, width, 46);
        addMap(panel.SceneObject.addGlass(padding, 102, mapWidth, mapHeight).SceneObject);
        panel.SceneObject.addParagraph(level.MainMenuDescription, padding, 122 + mapHeight, mapWidth);

        var plate = screen.addPlate(0, 0, width, 128, 14);
        // Pinned to the lower right corner, where a positive height moves it up into the screen.
        plate.Rectangle.pin(new(1, 0), new(-Style.ScreenMargin, Style.ScreenMargin), new(width, 128));
        plate.SceneObject.addCommitButton("START MISSION", 14, 14, width - 28, 100, menu.loadCurrentlySelectedLevel).withSound(Sounds.Click);
    }

    /// <summary>The battlefield as the sensors see it.</summary>
    private static void addMap(SceneObject glass)
    {
        const float border = 4;
        var tiles = Art.GroundLanding.Tiles;
        // The border is taken off on both sides: a glass of 412 by 232 leaves 404 by 224 for the
        // map.
        var size = glass.getComponent<RectTransform>()!.Size - new Vector2(border * 2);
        // Worked out for each axis by itself, so the tiles fill the glass even if the picture has
        // other proportions.
        var scale = size / Grounds.GroundPlans.Landing.PictureSize;
        for (var i = 0; i < tiles.Frames; i++)
        {
            var tile = tiles[0, i];
            // The ground has its origin in the middle and Y pointing up, while the box counts from
            // its upper left corner downwards. So the tile's top edge is negated and half the map
            // is added: a tile at the upper left of the picture comes out at 0, 0.
            var corner = new Vector2(tile.BoundsMin.X, -tile.BoundsMax.Y) * scale + size / 2;
            glass.addBox("Tile", border + corner.X, border + corner.Y, tile.Size.X * scale.X, tile.Size.Y * scale.Y)
                .add<Image>(image => (image.Sprite, image.Colour) = (tile, mapTint));
        }
    }
}
