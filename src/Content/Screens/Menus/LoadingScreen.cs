/*
 * Builds the canvas that covers a change of scene, from back to front: plain colour, picture,
 * shade, mission texts, start button. LevelTransitionManager gets a reference to each part that
 * changes while loading; addMission and addStart supply the texts and the button. At first the
 * mission texts are empty and the button is off, so of all the words only "Loading" shows.
 */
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
        new SceneObject("Music").add<SceneTransitionMusicManager>(music => music.music = Sounds.LoadingMusic);

        var screen = Style.addCanvas("Loading screen", Order).SceneObject;
        screen.add<LevelTransitionManager>(manager =>
        {
            manager.MainCanvasGroup = screen.add<CanvasGroup>();
            // Lies behind the picture and fills the screen, so any part the picture leaves open
            // shows this colour.
            screen.addBox("Ground", 0, 0, 0, 0).add<Image>(image => image.Colour = Palette.Ink).Rectangle.stretch();
            manager.LoadingBackgroundImage = screen.addPicture(Levels.Campaign[0].Outlook);
            var footer = screen.addPainting(new ShadePainting(), 0, 0, 0, 0);
            // Stretched first, then narrowed: with the upper anchors drawn down to the lower edge,
            // the shade keeps the screen's width and gets a fixed height of 320 + 160 = 480. The
            // pivot at the bottom makes it grow upwards. Stretching later would undo this.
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
        var column = screen.addColumn(840).at(Place.LowerLeft, Margin, 56);
        var line = column.addRow(18);
        manager.MissionNameText = line.addText("", Lettering.Title);
        manager.MissionNumberText = line.addText("", Lettering.Title, Palette.Amber);
        // Both labels start empty, so they have to widen with their text for the number to stand
        // right behind the name.
        manager.MissionNameText.FitsText = manager.MissionNumberText.FitsText = true;
        var text = column.addParagraph("", story).SceneObject;
        manager.MissionDescriptionText = text.add<TextInputController>();
        // As high as the title and the text beside it turn out to be.
        text.addPainting(new PanelPainting(default, Palette.Amber, Palette.Amber, Colour.Clear), 0, 0, 4, 1).at(Place.LowerLeft, -22)
            .SceneObject.add<UIElementHeightSynchroniser>(bar => (bar.broadcaster, bar.additionalHeight) = (text, 50));
    }

    private static void addStart(SceneObject screen, LevelTransitionManager manager)
    {
        var box = screen.addBox("Start", 0, 0, 330, 92).at(Place.LowerRight, Margin, 56);
        manager.LoadingText = box.addText("Loading", Lettering.Name, Palette.Cyan).at(Place.Right);
        manager.StartButton = box.addCommitButton("START", 330).withSound(Sounds.Click).withKey(Key.Enter);
        // Shares its box with the loading text, so it stays off until the manager wants it. Being
        // off, its label is found below only because the search includes inactive objects.
        manager.StartButton.SceneObject.Active = false;
        // The button says it itself.
        manager.PressToStartText = manager.StartButton.Target!.SceneObject.getComponentInChildren<TextLabel>(includeInactive: true)!;
        var start = manager.StartButton.SceneObject.add<StartLevelButton>();
        manager.StartButton.Clicked += start.onLevelStartButtonClicked;
    }
}
