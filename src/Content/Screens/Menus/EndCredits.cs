using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>What follows the last victory: a dispatch from the line, then everybody who had a share in it.</summary>
internal static class EndCredits
{
    /// <summary>Beside the planet also on a narrow screen.</summary>
    private const float Width = 760;

    private const float Margin = 110;

    /// <summary>Of the interface, at any size of the window.</summary>
    private const float ScreenHeight = 1080;

    private static readonly TextStyle dispatch = Lettering.Sentence with { FontSize = 30 };

    public static void build()
    {
        SceneParts.addPermanentManagers();
        SceneParts.addMenuCamera();
        SceneParts.addMenuSound();

        var screen = Style.addCanvas("End credits").SceneObject;
        screen.addPicture(Planets.Space);
        addLastPlanet(screen);
        screen.add<EndGameCreditManager>(manager =>
        {
            manager.mainCanvas = screen.add<CanvasGroup>();
            addSummary(screen, manager);
            addCredits(screen, manager);
        });
    }

    /// <summary>For the start menu: the same list, to be scrolled by hand.</summary>
    public static SceneObject buildPanel()
    {
        const float height = 760;
        var cover = Style.addCanvas("Credits", order: 10).SceneObject.addCover("Credits");
        var fader = cover.add<Fader>(fade => fade.Group = cover.getComponent<CanvasGroup>()!);
        var panel = cover.addColumn(new PlatePainting(new(20)), 760, 28).at(Place.Middle);
        addAll(panel.addList(0, 0, 760 - 56, height).SceneObject);
        var license = panel.addTextButton("READ THE FONT LICENSE", 0, 52).withSound(Sounds.Click);
        license.Clicked += license.SceneObject.add<OpenURLButton>(link => link.URL = "https://openfontlicense.org").openURL;
        panel.addTextButton("DONE", 0, clicked: fader.close).withSound(Sounds.Click);
        return cover;
    }

    /// <summary>Half out of sight, as somebody sees it who leaves.</summary>
    private static void addLastPlanet(SceneObject screen)
    {
        const float size = 1400;
        var planet = screen.addBox("Planet", 0, 0, size, size).add<Image>(image => image.Sprite = Levels.Campaign[^1].PlanetPicture);
        planet.Rectangle.pin(Place.Right, new(250, -60), new(size));
    }

    private static void addSummary(SceneObject screen, EndGameCreditManager manager)
    {
        var column = screen.addColumn(Width, spacing: 40).at(Place.Left, Margin);
        manager.missionSummaryCanvasGroup = column.add<CanvasGroup>();
        column.addPainting(new PanelPainting(default, Palette.Amber, Palette.Amber, Colour.Clear), 0, 0, 0, 4);
        manager.missionCompleteText = column.addParagraph(
            "The kiln is cold. Along the line the roads are empty, and the lamps burn through the night again. Eleven outposts have "
            + "answered the roll call. Freight resumes tomorrow, under guard. Nobody has asked yet who lit the kiln.", dispatch);
        var place = column.addBox("Place of the button", 0, 0, 0, 92);
        manager.showCreditsButton = place.addCommitButton("CREDITS", 330, clicked: manager.onShowCreditsButtonClicked)
            .withSound(Sounds.Click);
    }

    private static void addCredits(SceneObject screen, EndGameCreditManager manager)
    {
        var credits = screen.addBox("Credits", 0, 0, 0, 0);
        credits.getComponent<RectTransform>()!.stretch();
        manager.creditsCanvasGroup = credits.add<CanvasGroup>();

        var window = credits.addBox("Window", 0, 0, Width, ScreenHeight).at(Place.Left, Margin);
        window.add<ViewWindow>();
        var column = window.addColumn(Width, spacing: 0);
        manager.creditsView = window.add<ScrollView>(view => view.Content = column.getComponent<RectTransform>());
        column.addGap(ScreenHeight);
        addAll(column);
        column.addGap(ScreenHeight);

        manager.skipCreditsButton = credits.addTextButton("SKIP", 160, clicked: manager.onSkipCreditsButtonClicked)
            .withSound(Sounds.Click).at(Place.LowerRight, Style.ScreenMargin, Style.ScreenMargin);
    }

    private static void addAll(SceneObject column)
    {
        column.addLine("REDOUBT", Lettering.GameName, 150, Palette.Bone);
        column.addGap(60);
        addGroup(column, "Made with", ".NET", "SDL", "Silk.NET", "SkiaSharp", "HarfBuzz", "Jitter Physics", "Clipper2", "Concentus");
        addGroup(column, "Type", "Chakra Petch", "Saira Semi Condensed", "under the SIL Open Font License");
        addGroup(column, "The line", [.. Levels.Campaign.Select(level => level.Name)]);
        column.addLine("Every picture, sound and piece of music was made by code, for this game.", Lettering.Sentence, 80, Palette.LightGrey);
        column.addLine("Thank you for holding the line.", Lettering.Name, 120, Palette.Amber);
    }

    private static void addGroup(SceneObject column, string heading, params string[] names)
    {
        column.addLine(heading, Lettering.Label, 44, Palette.Amber);
        foreach (var name in names) column.addLine(name, Lettering.Name, 46, Palette.Bone);
        column.addGap(70);
    }

    private static void addLine(this SceneObject column, string text, TextStyle style, float height, Colour colour) =>
        column.addText(text, style, 0, 0, column.getComponent<RectTransform>()!.Width, height, colour);
}
