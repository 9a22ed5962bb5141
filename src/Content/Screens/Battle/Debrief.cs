/*
 * Builds the hidden debrief screen once, in advance, and returns the controller that holds its
 * parts. build puts a headline over a panel with two columns, results and bonuses at the left,
 * score and experience at the right, and a row of buttons below. Each helper creates its texts and
 * bars, attaches the component that will fill them, and stores in the controller what that needs
 * to reach. Numbers start at zero or empty, and the buttons start disabled.
 */
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>The end of the battle: a headline, what it has brought, and the ways on.</summary>
internal static class Debrief
{
    private const float Padding = 30;
    private const float ColumnWidth = 440;
    private const float ButtonWidth = 290;

    /// <summary>From the middle of the screen up.</summary>
    private const float HeadlineHeight = 345;

    private static readonly TextStyle headlineStyle = Lettering.GameName with { FontSize = 76 };
    private static readonly TextStyle remarkStyle = Lettering.Sentence with { FontSize = 24, Shadow = Palette.Ink };
    private static readonly TextStyle scoreStyle = Lettering.GameName with { FontSize = 92, LetterSpacing = 0 };

    public static MissionDebriefController build(SceneObject canvas, Level level)
    {
        var cover = canvas.addCover("Debrief");
        // The group comes from addCover; without it the fader would have nothing to fade.
        cover.add<Fader>(fade => fade.Group = cover.getComponent<CanvasGroup>()!);
        cover.add<UiAudioSourceController>();
        return cover.add<MissionDebriefController>(debrief =>
        {
            (debrief.SuccessAudio, debrief.FailureAudio) = (createAudio(Sounds.Victory), createAudio(Sounds.Defeat));
            addHeadline(cover, debrief, level);
            var panel = cover.addColumn(spacing: 18, align: 0.5f).at(Place.Middle, marginY: -55);
            debrief.Panel = panel;
            var results = panel.addRow(PanelPainting.translucent(18), Padding, 44);
            // After a defeat the left column is shorter.
            results.getComponent<HorizontalLayout>()!.Alignment = Place.UpperLeft;
            addResults(results.addColumn(ColumnWidth, 8), debrief);
            addScore(results.addColumn(ColumnWidth, 8), debrief);
            addButtons(panel, debrief);
            // As most battles end: without the third button.
            debrief.CreditsButton.SceneObject.Active = false;
            // Has to come after all parts are added, and while the third button is hidden, because
            // the plate is as wide as its active buttons. Two take 14 + 290 + 14 + 290 + 14 = 622,
            // three take 926. The button is switched on again right after, so that the painting
            // alone is affected.
            canvas.getComponent<Canvas>()!.paintInAdvance(panel);
            debrief.CreditsButton.SceneObject.Active = true;
        });
    }

    private static void addHeadline(SceneObject cover, MissionDebriefController debrief, Level level)
    {
        debrief.Headline = cover.addText("", headlineStyle, align: TextAlign.Centre).at(Place.Middle);
        // The headline itself is created in the middle of the screen; this is the place higher up,
        // handed to the controller separately.
        debrief.HeadlinePlace = new(0, HeadlineHeight);
        // As a child of the headline, the remark moves along with it and stays 62 below its
        // middle.
        debrief.Remark = debrief.Headline.SceneObject.addText("", remarkStyle, Palette.LightGrey, TextAlign.Centre)
            .at(Place.Middle, marginY: -62);
        (debrief.SuccessRemark, debrief.FailureRemark) = (level.Victory, "The outpost is closed. The road is still there.");
        // This remark and the next are formats, unlike the two above: the wave has to be filled in
        // before they are shown. With 12, this one ends in "until wave 12."
        debrief.SurvivalRemark = "Nobody survives for ever. You held the line until wave {0}.";
        debrief.SurvivalSuccessRemark = "Nobody survives for ever, they said. After wave {0} nobody came any more.";
    }

    private static void addResults(SceneObject column, MissionDebriefController debrief)
    {
        debrief.EnemiesKilled = column.addCount<TotalEnemiesKilledDebriefVisualiser>(Icons.Defeated, "ENEMIES KILLED");
        debrief.WavesSurvived = column.addCount<TotalWavesSurvivedDebriefVisualiser>(Icons.Wave, "WAVES SURVIVED");

        // A column within the column, so that the bonuses and their controller share one object,
        // apart from the two counts above.
        var bonuses = column.addColumn(ColumnWidth, 8);
        bonuses.addGap(6);
        bonuses.addText("BONUSES", Lettering.Label, Palette.Amber);
        bonuses.addAward<MissionDebriefBonusAward>(Icons.CommandCentre, "Outpost held");
        bonuses.addAward<MissionDebriefAbilityNotUsedBonusAward>(Icons.QuickRepair, "No quick repair")
            .abilityClass = AbilityClass.QuickRepair;
        // The multiplier is set on this award alone; the other two keep what their classes start
        // with.
        bonuses.addAward<MissionDebriefWavesCalledEarlyAward>(Icons.Countdown, "Waves called early").creditsEarnedMultiplier = 2;
        debrief.BonusAwards = bonuses.add<MissionDebriefBonusAwardController>();
    }

    private static void addScore(SceneObject column, MissionDebriefController debrief)
    {
        var heading = column.addBox("Heading", 0, 0, 0, 26);
        heading.addText("SCORE", Lettering.Label, Palette.Amber).at(Place.Left);
        var best = heading.addText("NEW BEST SCORE", Lettering.Label, Palette.Cyan).at(Place.Right);
        // The icon is first placed against the heading's right edge, 8 beyond the width of the
        // text: for a text 180 wide, 188 from the edge. Then it becomes a child of the text, so
        // that showing or hiding the text does the same to the icon.
        heading.addIcon(Icons.BestScore, 0, 0, 22, Palette.Cyan).at(Place.Right, best.Rectangle.Width + 8)
            .SceneObject.setParent(best.SceneObject);
        best.SceneObject.Active = false;
        var score = column.addText("0", scoreStyle, 0, 0, 0, 96);
        score.SceneObject.add<UiAudioSourceController>();
        debrief.TotalScore = score.SceneObject.add<MissionDebriefTotalScore>(total =>
        {
            (total.TotalScoreText, total.NewHighestScoreText) = (score, best.SceneObject);
            total.TickAudio = createAudio(Sounds.Typing);
            total.NewHighestScoreAudio = createAudio(Sounds.Notification);
        });
        column.addGap(10);
        // Only possible after TotalScore is set, since the experience bar and the tech points both
        // keep a reference to it.
        addExperience(column, debrief.TotalScore);
    }

    private static void addExperience(SceneObject column, MissionDebriefTotalScore score)
    {
        var line = column.addBox("Level", 0, 0, 0, 28);
        var level = line.addText("", Lettering.Label, 0, 0, 260, 28);
        var points = line.addText("", Lettering.Number, 0, 0, 180, 28, Palette.Grey, TextAlign.Right).at(Place.Right);
        var cells = new CellsPainting(22);
        var trace = column.addPainting(cells, 0, 0, 0, 12);
        trace.Colour = Palette.Rim.withAlpha(0.45f);
        // The bar is a child stretched over its trace and shares its painting, so both have the
        // same 22 cells at the same places, whatever width the trace gets.
        var bar = trace.SceneObject.addPainting(cells, 0, 0, 0, 0);
        bar.Rectangle.stretch();
        (bar.Colour, bar.Fill) = (Palette.Cyan, FillKind.FromLeft);
        column.add<ExperiencePointAndLevelDebriefVisualiser>(experience =>
        {
            experience.Score = score;
            (experience.Bar, experience.CurrentLevelText, experience.CurrentPointsProgress) = (bar, level, points);
        });

        // The holder stays active and keeps its height of 48, and only the badge inside is hidden.
        // So the column does not shift when the badge appears, and the component and its sound sit
        // on an object that is active before that.
        var holder = column.addBox("Tech points", 0, 0, 0, 48);
        var badge = holder.addRow(10).at(Place.Left);
        badge.addIcon(Icons.TechPoint, 0, 0, 34, Palette.Cyan);
        var number = badge.addText("+0", Lettering.Title, Palette.Cyan);
        // Lets the text's box follow its content, so that the label beside it in the row moves
        // along when "+0" becomes a longer number.
        number.FitsText = true;
        badge.addText("TECH POINTS", Lettering.Label, Palette.Grey);
        badge.Active = false;
        holder.add<UiAudioSourceController>();
        holder.add<MissionDebriefTechPoints>(techPoints =>
        {
            techPoints.Score = score;
            (techPoints.TechPointsText, techPoints.Badge) = (number, badge);
            techPoints.TechPointsAudio = createAudio(Sounds.AbilityCharged);
        });
    }

    private static void addButtons(SceneObject panel, MissionDebriefController debrief)
    {
        var buttons = panel.addRow(new PlatePainting(new(14)), 14, 14);
        debrief.RestartButton = add("PLAY AGAIN").add<RestartLevelButton>();
        debrief.ExitButton = add("EXIT TO MENU").add<ExitToMainMenuButton>();
        debrief.CreditsButton = add("THE END OF THE LINE").add<ShowEndGameCreditsButton>();
        // Enter and Escape both lead onward, by the exit or by the credits. Playing again has no
        // key here.
        foreach (var way in (SceneObject[])[debrief.ExitButton.SceneObject, debrief.CreditsButton.SceneObject])
            way.getComponent<Button>()!.withKey(Key.Enter).withKey(Key.Escape);
        debrief.RestartButton.getComponent<Button>()!.Clicked += debrief.RestartButton.restartLevel;
        debrief.ExitButton.getComponent<Button>()!.Clicked += debrief.ExitButton.loadMainMenu;
        debrief.CreditsButton.getComponent<Button>()!.Clicked += debrief.CreditsButton.showEndGameCredits;

        SceneObject add(string text)
        {
            var button = buttons.addTextButton(text, ButtonWidth).withSound(Sounds.Click);
            // All three start disabled and nothing in this class enables them; until that is done,
            // a click has no effect.
            button.Interactable = false;
            return button.SceneObject;
        }
    }

    private static T addCount<T>(this SceneObject column, Icon icon, string name) where T : DebriefCount, new()
    {
        const float height = 56;
        var row = column.addPainting(PanelPainting.row(8), 0, 0, 0, height).SceneObject;
        row.addIcon(icon, 0, 0, 30, Palette.Amber).at(Place.Left, 14);
        row.addText(name, Lettering.Label).at(Place.Left, 58);
        var number = row.addText("0", Lettering.Title, 0, 0, 160, height, align: TextAlign.Right).at(Place.Right, 16);
        return row.add<T>(count =>
        {
            (count.CanvasGroup, count.Text) = (row.add<CanvasGroup>(), number);
            // Transparent but still active, so the row keeps its place in the column and the rows
            // below do not jump when it appears.
            count.CanvasGroup.Alpha = 0;
        });
    }

    private static T addAward<T>(this SceneObject column, Icon icon, string name) where T : MissionDebriefBonusAward, new()
    {
        const float height = 42, pale = 0.35f;
        var row = column.addPainting(PanelPainting.row(8), 0, 0, 0, height).SceneObject;
        // The smaller icon stands further in, so that its middle is in line with the icons of the
        // counts: 17 + 12 = 29, as 14 + 15 = 29 there. The names begin at 58 in both.
        row.addIcon(icon, 0, 0, 24, Palette.Amber).at(Place.Left, 17);
        row.addText(name, Lettering.Sentence).at(Place.Left, 58);
        var points = row.addText("", Lettering.Number, 0, 0, 140, height, Palette.Amber, TextAlign.Right).at(Place.Right, 16);
        row.add<UiAudioSourceController>();
        return row.add<T>(award =>
        {
            (award.CanvasGroup, award.ExperiencePointsText) = (row.add<CanvasGroup>(), points);
            // Unlike a count, an award can be read from the start, only faintly, so the player
            // sees which bonuses there are.
            award.CanvasGroup.Alpha = pale;
            award.AwardAudio = createAudio(Sounds.CreditsGained);
        });
    }

    private static Audio createAudio(AudioClipList clips) => new() { audioClipList = clips, audioPlayBackChannel = AudioChannel.UI };
}
