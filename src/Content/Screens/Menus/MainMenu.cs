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
        SceneParts.addMenuSound();
        new SceneObject("Progress").addProgress();

        var level = Levels.Campaign[0];
        var screen = Style.addCanvas("Main menu").SceneObject;
        var menu = screen.add<MainMenuManager>(menu => menu.SelectedLevel = level.Description);
        screen.addPicture(Planets.Space);
        var missions = addSubMenu(screen, "Missions");
        addPlanet(missions, level);
        addMissions(missions, menu);
        addBriefing(missions, menu, level);
        var research = addSubMenu(screen, "Research");
        ResearchScreen.build(research, PanelTop);

        var bar = addBar(screen, menu);
        var tabs = bar.addRow(spacing: 4).at(Place.LowerLeft, 350);
        addTab(tabs, menu, Icons.TargetFirst, "MISSIONS", 190, missions).startActive = true;
        addTab(tabs, menu, Icons.Research, "RESEARCH TREE", 240, research);
        research.Active = false;
        research.getComponent<CanvasGroup>()!.Alpha = 0;
        screen.addCurtain();
    }

    private static SceneObject addSubMenu(SceneObject screen, string name)
    {
        var subMenu = screen.addBox(name, 0, 0, 0, 0);
        subMenu.getComponent<RectTransform>()!.stretch();
        subMenu.add<CanvasGroup>();
        return subMenu;
    }

    private static MainMenuButton addTab(SceneObject row, MainMenuManager menu, Icon icon, string name, float width, SceneObject subMenu)
    {
        const float height = 66, cut = 10;
        var button = row.addButton(PanelPainting.row(cut), 0, 0, width, height);
        button.Colours = Style.ButtonColours with { Disabled = Colour.White };
        var face = button.Target!.SceneObject;
        face.addIcon(icon, 0, 0, 26).at(Place.Left, 18);
        face.addText(name, Lettering.Button).at(Place.Left, 56);
        button.SceneObject.add<UiAudioSourceController>();
        var tab = button.SceneObject.add<MainMenuButton>(tab =>
        {
            (tab.mainMenuManager, tab.subMenu) = (menu, subMenu.getComponent<CanvasGroup>()!);
            tab.successfulAudio = Sounds.Click;
            tab.showAs(PanelPainting.preview(new(cut, cut, 0, 0)), PanelPainting.row(cut));
        });
        menu.mainMenuButtons.Add(tab);
        return tab;
    }

    private static SceneObject addBar(SceneObject screen, MainMenuManager menu)
    {
        var bar = screen.addPainting(new PanelPainting(default, Palette.SteelLight, Palette.SteelDark, Palette.Rim), 0, 0, 0, 0);
        bar.Rectangle.stretch();
        (bar.Rectangle.AnchorMin, bar.Rectangle.Pivot) = (Place.UpperLeft, Place.Top);
        (bar.Rectangle.SizeDelta, bar.Rectangle.AnchoredPosition) = (new(0, BarHeight), default);
        var title = bar.SceneObject.addRow().at(Place.Left, 30);
        title.addIcon(Icons.CommandCentre, 0, 0, 40, Palette.Amber);
        title.addText("REDOUBT", Lettering.Title);

        var settings = SettingsPanel.build();
        var keys = bar.SceneObject.addRow(spacing: 8).at(Place.Right, Style.ScreenMargin);
        keys.addIconButton(Icons.Settings, 54, () => settings.Active = true).withSound(Sounds.Click);
        keys.addIconButton(Icons.Exit, 54, menu.returnToStartMenu).withSound(Sounds.Click);
        return bar.SceneObject;
    }

    /// <summary>With the place of the mission marked on it.</summary>
    private static void addPlanet(SceneObject screen, Level level)
    {
        const float size = 1000, marker = 54;
        var planet = screen.addBox("Planet", 0, 0, 0, 0).add<Image>(image => image.Sprite = level.PlanetPicture);
        planet.Rectangle.pin(new(0.5f), new(0, -30), new(size, size));

        var place = planet.SceneObject.addPainting(new BracketsPainting(), 350, 480, marker, marker);
        place.Colour = Palette.Amber;
        place.SceneObject.addPainting(new RingPainting(6), marker / 2 - 9, marker / 2 - 9, 18, 18).Colour = Palette.Amber;
        var tag = place.SceneObject.addPainting(new PanelPainting(default, Palette.Ink, Palette.Ink, Colour.Clear), 0, 0, 0, 0);
        tag.Colour = Colour.White.withAlpha(0.8f);
        var name = tag.SceneObject.addText(level.Name, Lettering.Name, 14, 0, 0, 46);
        tag.Rectangle.fromTopLeft(marker + 14, 4, name.TextBounds.Size.X + 28, 46);
    }

    private static void addMissions(SceneObject screen, MainMenuManager menu)
    {
        var plate = screen.addColumn(new PlatePainting(new(18)), 480, 14).at(Place.UpperLeft, Style.ScreenMargin, PanelTop);
        plate.addText("  Available missions", Lettering.Heading);
        foreach (var level in Levels.Campaign)
        {
            var row = plate.addPainting(PanelPainting.selected(new(0, 0, 14, 0)), 0, 0, 0, 92).SceneObject;
            row.addBox("Planet", 0, 0, 72, 72).at(Place.Left, 16).add<Image>(image => image.Sprite = level.PlanetPicture);
            var texts = row.addColumn(spacing: 0).at(Place.Left, 108);
            texts.addText(level.Name, Lettering.Name);
            texts.addText(level.Land, Lettering.Sentence, Palette.LightGrey);
            if (SceneManager.isMissionCompleteInCampaignMode(level.Number)) row.addIcon(Icons.Confirm, 0, 0, 30, Palette.Amber).at(Place.Right, 20);
        }

        if (Log.IsDevelopment) addTestRange(plate, menu);
    }

    /// <summary>For developers: it is no mission.</summary>
    private static void addTestRange(SceneObject plate, MainMenuManager menu)
    {
        var button = plate.addTextButton("TEST RANGE", 0, Style.SmallestTarget);
        button.Clicked += () =>
        {
            menu.SelectedLevel = Levels.TestRange.Description;
            button.SceneObject.getComponentInChildren<TextLabel>(includeInactive: true)!.Text = "TEST RANGE CHOSEN";
        };
    }

    private static void addBriefing(SceneObject screen, MainMenuManager menu, Level level)
    {
        const float width = 460, padding = 24;
        var panel = screen.addColumn(PanelPainting.translucent(16), width, padding)
            .at(Place.UpperRight, Style.ScreenMargin, PanelTop);
        panel.add<CanvasGroup>();
        panel.add<FadeInCanvasGroupOnEnable>(fade => fade.fadeTime = 0.6f);
        panel.addText("BRIEFING", Lettering.Label, Palette.Amber);
        panel.addText(level.Name, Lettering.Heading);
        addMap(panel.addGlass(0, 0, width - padding * 2, 232).SceneObject, level);
        panel.addParagraph(level.Briefing);

        screen.addRow(new PlatePainting(new(14)), 14).at(Place.LowerRight, Style.ScreenMargin, Style.ScreenMargin)
            .addCommitButton("START MISSION", width - 28, 100, menu.loadCurrentlySelectedLevel).withSound(Sounds.Click);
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
