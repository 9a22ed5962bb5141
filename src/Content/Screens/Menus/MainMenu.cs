using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

internal static class MainMenu
{
    private const float BarHeight = 78;
    private const float PanelTop = 96;
    private const float BriefingWidth = 460;

    private static readonly Colour mapTint = Colour.parse("#4E9FB4");

    public static void build()
    {
        SceneParts.addPermanentManagers();
        SceneParts.addMenuCamera();
        SceneParts.addMenuSound();
        new SceneObject("Progress").addProgress();

        var screen = Style.addCanvas("Main menu").SceneObject;
        var menu = screen.add<MainMenuManager>();
        screen.addPicture(Planets.Space);
        var missions = addSubMenu(screen, "Missions");
        addMissions(missions, menu);
        addStartButton(missions, menu);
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
        const float width = 480, padding = 14, rowHeight = 92, gap = 8;
        const int mostRows = 7;
        // The newest one is the one to play next.
        var next = Levels.Campaign.Last(level => SceneManager.isMissionUnlocked(level.Number));
        menu.SelectedLevel = next.Description;
        var views = screen.addBox("Views", 0, 0, 0, 0);
        views.getComponent<RectTransform>()!.stretch();
        var plate = screen.addColumn(new PlatePainting(new(18)), width, padding).at(Place.UpperLeft, Style.ScreenMargin, PanelTop);
        plate.addText("  Available missions", Lettering.Heading);
        var list = Levels.Campaign.Count > mostRows
            ? plate.addList(0, 0, width - padding * 2, mostRows * (rowHeight + gap) - gap, gap).SceneObject
            : plate.addColumn(width - padding * 2, gap);
        foreach (var level in Levels.Campaign) addMission(list, menu, level, addView(views, level), rowHeight).startActive = level == next;
        if (Log.IsDevelopment) addTestRange(plate, menu);
    }

    private static LevelSelectionButton addMission(SceneObject list, MainMenuManager menu, Level level, SceneObject view, float height)
    {
        const float cut = 14;
        var isUnlocked = SceneManager.isMissionUnlocked(level.Number);
        var button = list.addButton(PanelPainting.row(cut), 0, 0, list.getComponent<RectTransform>()!.Size.X, height);
        // The chosen one is no button any more, yet as bright as the others.
        if (isUnlocked) button.Colours = Style.ButtonColours with { Disabled = Colour.White };
        var face = button.Target!.SceneObject;
        var planet = face.addBox("Planet", 0, 0, 72, 72).at(Place.Left, 16).add<Image>(image => image.Sprite = level.PlanetPicture);
        var texts = face.addColumn(spacing: 0).at(Place.Left, 108);
        texts.addText(level.Name, Lettering.Name);
        var land = texts.addText(level.Land, Lettering.Sentence, Palette.LightGrey);
        if (!isUnlocked)
        {
            planet.Colour = land.Colour = Palette.Grey.withAlpha(0.5f);
            face.addIcon(Icons.Lock, 0, 0, 30, Palette.Grey).at(Place.Right, 20);
        }
        else if (SceneManager.isMissionCompleteInCampaignMode(level.Number))
        {
            face.addIcon(Icons.Confirm, 0, 0, 30, Palette.Amber).at(Place.Right, 20);
        }

        button.SceneObject.add<UiAudioSourceController>();
        var choice = button.SceneObject.add<LevelSelectionButton>(choice =>
        {
            (choice.mainMenuManager, choice.levelMainMenuDesc, choice.levelMenuVisualisation) = (menu, level.Description, view);
            (choice.isUnlocked, choice.successfulAudio) = (isUnlocked, Sounds.Click);
            choice.showAs(PanelPainting.selected(new(0, 0, cut, 0)), PanelPainting.row(cut));
            if (!isUnlocked) choice.inactiveTextColor = Palette.Grey;
        });
        menu.levelSelectionButtons.Add(choice);
        return choice;
    }

    /// <summary>All that is shown of a mission while it is chosen.</summary>
    private static SceneObject addView(SceneObject views, Level level)
    {
        var view = views.addBox(level.Name, 0, 0, 0, 0);
        view.getComponent<RectTransform>()!.stretch();
        addPlanet(view, level);
        addBriefing(view, level);
        return view;
    }

    /// <summary>For developers: it is no mission.</summary>
    private static void addTestRange(SceneObject plate, MainMenuManager menu) =>
        plate.addTextButton("TEST RANGE", 0, Style.SmallestTarget, () =>
        {
            menu.SelectedLevel = Levels.TestRange.Description;
            menu.loadCurrentlySelectedLevel();
        });

    private static void addBriefing(SceneObject screen, Level level)
    {
        const float padding = 24;
        var panel = screen.addColumn(PanelPainting.translucent(16), BriefingWidth, padding)
            .at(Place.UpperRight, Style.ScreenMargin, PanelTop);
        panel.add<CanvasGroup>();
        panel.add<FadeInCanvasGroupOnEnable>(fade => fade.fadeTime = 0.6f);
        panel.addText("BRIEFING", Lettering.Label, Palette.Amber);
        panel.addText(level.Name, Lettering.Heading);
        addMap(panel.addGlass(0, 0, BriefingWidth - padding * 2, 232).SceneObject, level);
        panel.addParagraph(level.Briefing);
    }

    private static void addStartButton(SceneObject screen, MainMenuManager menu) =>
        screen.addRow(new PlatePainting(new(14)), 14).at(Place.LowerRight, Style.ScreenMargin, Style.ScreenMargin)
            .addCommitButton("START MISSION", BriefingWidth - 28, 100, () => start(menu)).withSound(Sounds.Click);

    /// <summary>Nobody could play on a battlefield that isn't seen.</summary>
    private static void start(MainMenuManager menu)
    {
        var level = Levels.All.First(level => level.Description == menu.SelectedLevel);
        if (level.GroundPictures is { IsComplete: true }) menu.loadCurrentlySelectedLevel();
        else GlobalManagerRegistry.getManager<TroubleNotice>()?.show(
            $"{level.Name} can't be played: pictures of its ground are missing. Install the game again; your progress is kept.");
    }

    /// <summary>The battlefield as the sensors see it.</summary>
    private static void addMap(SceneObject glass, Level level)
    {
        const float border = 4;
        var size = glass.getComponent<RectTransform>()!.Size - new Vector2(border * 2);
        var scale = size / level.Ground.PictureSize;
        glass.addBox("Ground", border, border, size.X, size.Y).add<Image>(image =>
            (image.Sprite, image.Colour) = (level.Map, mapTint));

        // The ways of the enemies, in dashes.
        const float dash = 8, icon = 26;
        for (var road = 0; road < level.Ground.Paths.Length; road++) addDashes(level.Ground.curve(road));

        var centre = place(level.Ground.CommandCentre);
        glass.addIcon(Icons.CommandCentre, centre.X - icon / 2, centre.Y - icon / 2, icon, Palette.Amber);

        void addDashes(Vector2[] way)
        {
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
        }

        Vector2 place(Vector2 onGround)
        {
            var inWorld = BattleGround.at(onGround);
            return new Vector2(border) + size / 2 + new Vector2(inWorld.X, -inWorld.Y) * scale;
        }

        bool isOnMap(Vector2 point) => point.X > border + dash && point.X < border + size.X - dash;
    }
}
