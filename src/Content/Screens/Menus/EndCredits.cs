/*
 * Builds the closing scene: a planet in the background, and over it a summary and the rolling
 * credits, both in the same place on the left. EndGameCreditManager receives a CanvasGroup and a
 * button for each of the two, and the clicks go back to its methods. Nothing is hidden here, so
 * which of the two is seen, and when, is up to the manager.
 */
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>What follows the last victory: a dispatch from the line, then everybody who had a share in it.</summary>
internal static class EndCredits
{
    /// <summary>Beside the planet also on a narrow screen.</summary>
    private const float Width = 760;

    /// <summary>
    /// Also counts for the shade behind the text, which reaches 110 + 760 * 1.5 = 1250 from the
    /// left.
    /// </summary>
    private const float Margin = 110;

    private static readonly TextStyle dispatch = Lettering.Sentence with { FontSize = 30 };

    public static void build()
    {
        SceneParts.addPermanentManagers();
        SceneParts.addMenuSound();
        addLastWorld();

        var screen = Style.addCanvas("End credits").SceneObject;
        // Stars between the letters would look like accents.
        screen.addPainting(new ShadePainting(IsFromLeft: true), 0, 0, Margin + Width * 1.5f, Canvas.ReferenceHeight).at(Place.Left);
        // Both parts are added in here because they write to the manager and tie their buttons to
        // its methods.
        screen.add<EndGameCreditManager>(manager =>
        {
            manager.mainCanvas = screen.add<CanvasGroup>();
            addSummary(screen, manager);
            addCredits(screen, manager);
        });
    }

    /// <summary>The last world of the line, half out of sight, as somebody sees it who leaves.</summary>
    private static void addLastWorld()
    {
        var space = Space.addSpace();
        // The last level of the campaign, so a longer campaign changes the planet by itself.
        var planet = space.addPlanet(Levels.Campaign[^1], default);
        space.addCamera(new(0, 0, -3.6f), planet.Transform).keepBesideText(new(0.87f, 0.42f), smallestDistance: 1520);
    }

    private static void addSummary(SceneObject screen, EndGameCreditManager manager)
    {
        var column = screen.addColumn(Width, spacing: 40).at(Place.Left, Margin);
        manager.missionSummaryCanvasGroup = column.add<CanvasGroup>();
        column.addText("The line holds", Lettering.GameName with { FontSize = 64, IsInCapitals = true });
        column.addPainting(new PanelPainting(default, Palette.Amber, Palette.Amber, Colour.Clear), 0, 0, 0, 4);
        manager.missionCompleteText = column.addParagraph(
            "Along the line the roads are empty, and the lamps burn through the night again. Eleven outposts have "
            + "answered the roll call. Freight resumes tomorrow, under guard. Nobody has asked yet who lit the kiln.", dispatch);
        // Holds 92 of height in the column, whether the button in it is active or not.
        var place = column.addBox("Place of the button", 0, 0, 0, 92);
        manager.showCreditsButton = place.addCommitButton("CREDITS", 330, clicked: manager.onShowCreditsButtonClicked)
            .withSound(Sounds.Click).withKey(Key.Enter);
    }

    private static void addCredits(SceneObject screen, EndGameCreditManager manager)
    {
        var credits = screen.addBox("Credits", 0, 0, 0, 0);
        // Made without a size and then stretched over the screen, so that the window and SKIP are
        // placed from the screen's edges.
        credits.getComponent<RectTransform>()!.stretch();
        manager.creditsCanvasGroup = credits.add<CanvasGroup>();

        var window = credits.addBox("Window", 0, 0, Width, Canvas.ReferenceHeight).at(Place.Left, Margin);
        window.add<ViewWindow>();
        var column = window.addColumn(Width, spacing: 0);
        manager.creditsView = window.add<ScrollView>(view => view.Content = column.getComponent<RectTransform>());
        // An empty stretch as high as the window comes first, so the text starts out of sight
        // below and rises into view. The same gap at the end lets the last line leave at the top.
        column.addGap(Canvas.ReferenceHeight);
        column.addCredits();
        column.addGap(Canvas.ReferenceHeight);

        manager.skipCreditsButton = credits.addTextButton("SKIP", 160, clicked: manager.onSkipCreditsButtonClicked)
            .withSound(Sounds.Click).withKey(Key.Enter).withKey(Key.Escape).at(Place.LowerRight, Style.ScreenMargin, Style.ScreenMargin);
    }
}
