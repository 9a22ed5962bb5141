using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>Lies first over the menu and then over the level, so it holds nothing but itself and its music.</summary>
internal static class LoadingScreen
{
    /// <summary>Above every canvas of the scenes below.</summary>
    private const int Order = 1000;

    private const float Margin = 72;
    private const float FooterHeight = 320;

    /// <summary>There is time to read, and room.</summary>
    private static readonly TextStyle story = Lettering.Sentence with { FontSize = 22 };

    public static void build()
    {
        new SceneObject("Music").add<SceneTransitionMusicManager>(music => music.Music = Sounds.CalmMusic);

        var screen = Style.addCanvas("Loading screen", Order).SceneObject;
        screen.add<LevelTransitionManager>(manager =>
        {
            manager.MainCanvasGroup = screen.add<CanvasGroup>();
            screen.addBox("Ground", 0, 0, 0, 0).add<Image>(image => image.Colour = Palette.Ink).Rectangle.stretch();
            manager.LoadingBackgroundImage = screen.addPicture(Planets.Space);
            var footer = screen.addPainting(new ShadePainting(), 0, 0, 0, 0);
            footer.Rectangle.stretch();
            (footer.Rectangle.AnchorMax, footer.Rectangle.SizeDelta) = (new(1, 0), new(0, FooterHeight + 160));
            footer.Rectangle.Pivot = new(0.5f, 0);
            footer.Rectangle.AnchoredPosition = default;
            addMission(screen, manager);
            addStart(screen, manager);
        });
    }

    private static void addMission(SceneObject screen, LevelTransitionManager manager)
    {
        const float width = 900;
        var box = screen.addBox("Mission", 0, 0, 0, 0);
        box.getComponent<RectTransform>()!.pin(default, new(Margin, 56), new(width, 190));
        var line = box.addBox("Heading", 0, 0, width, 60);
        line.add<HorizontalLayout>(layout => layout.Spacing = new(18, 0));
        manager.MissionNameText = line.addText("", Lettering.Title, 0, 0, 0, 60);
        manager.MissionNumberText = line.addText("", Lettering.Title, 0, 0, 0, 60, Palette.Amber);
        manager.MissionNameText.FitsText = manager.MissionNumberText.FitsText = true;
        var description = box.addParagraph("", 0, 74, 840, story);
        manager.MissionDescriptionText = description.SceneObject.add<TextInputController>();
    }

    private static void addStart(SceneObject screen, LevelTransitionManager manager)
    {
        const float width = 330, height = 92;
        var box = screen.addBox("Start", 0, 0, 0, 0);
        box.getComponent<RectTransform>()!.pin(new(1, 0), new(-Margin, 56), new(width, height + 44));
        manager.LoadingText = box.addText("LOADING", Lettering.Name, 0, 44, width, height, Palette.Cyan, TextAlign.Right);
        manager.PressToStartText = box.addText("PRESS TO START", Lettering.Label, 0, 0, width, 30, Palette.LightGrey,
            TextAlign.Centre);
        manager.PressToStartText.SceneObject.Active = false;
        manager.StartButton = box.addCommitButton("START", 0, 44, width, height).withSound(Sounds.Click);
        manager.StartButton.SceneObject.Active = false;
        var start = manager.StartButton.SceneObject.add<StartLevelButton>();
        manager.StartButton.Clicked += start.onLevelStartButtonClicked;
    }
}
