/*
 * Builds the map and briefing column of the mission screen, and beneath it the plate with the two
 * buttons that lead into the mission. The methods keep no state of their own: labels, buttons and
 * groups go into fields of MainMenuManager, which fills and switches them later. What depends on
 * the chosen mission is read from SelectedLevel only when an event or a click comes, so build can
 * run before anything is chosen.
 */
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>Map, briefing and modes of the chosen mission, and the way into it.</summary>
internal static class BriefingPanel
{
    public const float Width = 520;

    private const float Padding = 24;
    /// <summary>
    /// 520 - 24 * 2 = 472, the width that the parts in the column share.
    /// </summary>
    private const float InnerWidth = Width - Padding * 2;

    /// <summary>
    /// The order here is the order of the buttons from left to right, and the number of entries
    /// decides how wide each becomes.
    /// </summary>
    private static readonly (MissionMode Mode, Icon Icon, string Name)[] modes =
    [
        (MissionMode.Medium, Icons.Medium, "MEDIUM"), (MissionMode.Hard, Icons.Hard, "HARD"), (MissionMode.Survival, Icons.Survival, "SURVIVAL"),
    ];

    public static void build(SceneObject screen, MainMenuManager menu, float top)
    {
        // The plate with the buttons goes on the screen and not into this layer, so fading or
        // hiding this group leaves the buttons as they are.
        menu.planetInformationGroup = screen.addLayer("Briefing");
        var panel = menu.planetInformationGroup.SceneObject.addColumn(PanelPainting.translucent(16), Width, Padding)
            .at(Place.UpperRight, Style.ScreenMargin, top);
        menu.mainMenuMissionBriefingTextController = addTexts(panel, menu);
        addModes(panel, menu);
        addBestScore(panel, menu);
        addButtons(screen, menu);
    }

    private static MainMenuMissionBriefingTextController addTexts(SceneObject panel, MainMenuManager menu)
    {
        const float mapHeight = 266, textHeight = 190;
        var headline = panel.addText("", Lettering.Heading, 0, 0, InnerWidth, 36);
        var glass = panel.addGlass(0, 0, InnerWidth, mapHeight).SceneObject;
        // One map for each campaign level is made now and switched off, so that a change of
        // mission only has to switch boxes. Each box carries the level's name, by which it is
        // found again.
        foreach (var level in Levels.Campaign)
        {
            var map = glass.addBox(level.Name, 0, 0, InnerWidth, mapHeight);
            map.addMap(level);
            map.Active = false;
        }

        menu.OnSelectedMissionChanged.add(_ =>
        {
            // A map shows if its name equals the MissionName of the chosen level; were the two to
            // differ, no map would show. SelectedLevel must be set before the event is raised.
            foreach (var map in glass.Children) map.Active = map.Name == menu.SelectedLevel!.MissionName;
        });

        var box = panel.addBox("Text", 0, 0, InnerWidth, textHeight);
        var list = box.addList(0, 0, InnerWidth, textHeight).SceneObject;
        var scroll = box.add<TextScrollViewController>(scroll =>
        {
            // The list has to be in the box by now, because its ScrollView is looked up from
            // there, also while switched off.
            scroll.scrollView = box.getComponentInChildren<ScrollView>(includeInactive: true)!;
            scroll.textLabel = list.addParagraph("");
        });
        return panel.add<MainMenuMissionBriefingTextController>(texts =>
            (texts.headline, texts.bodyTextScrollViewController) = (headline, scroll));
    }

    private static void addModes(SceneObject panel, MainMenuManager menu)
    {
        const float gap = 8, height = 88, cut = 10;
        // With three modes: (472 - 8 * 2) / 3 = 152 for each button.
        var width = (InnerWidth - gap * (modes.Length - 1)) / modes.Length;
        var row = panel.addRow(gap);
        foreach (var (mode, icon, name) in modes)
        {
            var button = row.addButton(PanelPainting.row(cut), 0, 0, width, height);
            var face = button.Target!.SceneObject;
            var chevrons = face.addIcon(icon, 0, 0, 36).at(Place.Top, 0, 12);
            face.addText(name, Lettering.Label).at(Place.Bottom, 0, 12);
            button.SceneObject.add<UiAudioSourceController>();
            button.SceneObject.add<MissionModeButton>(choice =>
            {
                (choice.mainMenuManager, choice.missionMode, choice.chevronImage) = (menu, mode, chevrons);
                (choice.chevronsActiveColour, choice.chevronsInActiveColour) = (Palette.Amber, Palette.Grey);
                (choice.canvasGroup, choice.toggleAudio) = (button.SceneObject.add<CanvasGroup>(), Sounds.Click);
                // Paints both looks at the size the button has now, so width and height must be
                // given before.
                choice.showAs(PanelPainting.selected(new(0, 0, cut, 0)), PanelPainting.row(cut));
            });
        }

        menu.modeText = panel.addText("", Lettering.Sentence, 0, 0, InnerWidth, 26, Palette.LightGrey);
        // Medium has no case of its own: it gets the last sentence, as would a mode added without
        // one.
        menu.describeMode = static mode => mode switch
        {
            MissionMode.Hard => "Tougher enemies, and uninvited elites.",
            MissionMode.Survival => "Wave after wave, until you fall.",
            _ => "The campaign. A victory opens Survival.",
        };
    }

    private static void addBestScore(SceneObject panel, MainMenuManager menu)
    {
        var row = panel.addBox("Best score", 0, 0, InnerWidth, 30);
        row.addIcon(Icons.BestScore, 0, 0, 24, Palette.Cyan).at(Place.Left);
        row.addText("BEST SCORE", Lettering.Label, Palette.Grey).at(Place.Left, 36);
        // Takes the right half, from 236 to 472, and is aligned right, so longer scores grow
        // towards the words.
        menu.bestScoreText = row.addText("", Lettering.LargeNumber, InnerWidth / 2, 0, InnerWidth / 2, 30, align: TextAlign.Right);
    }

    /// <summary>At one place: first the briefing, then the start.</summary>
    private static void addButtons(SceneObject screen, MainMenuManager menu)
    {
        const float height = 100, padding = 14;
        var plate = screen.addPlate(0, 0, Width, height + padding * 2).at(Place.LowerRight, Style.ScreenMargin, Style.ScreenMargin).SceneObject;
        var briefing = plate.addCommitButton("BRIEFING", Width - padding * 2, height, menu.onBriefingButtonClicked).withTick().at(Place.Middle);
        menu.briefingButton = briefing.SceneObject.add<Touchable>();
        // Both buttons lie in the middle of the same plate, so only one of them may be active at a
        // time.
        var start = plate.addCommitButton("START MISSION", Width - padding * 2, height, () => startMission(menu)).withTick().at(Place.Middle);
        menu.startLevelButton = start.SceneObject;
        start.SceneObject.Active = false;
    }

    /// <summary>Nobody could play on a battlefield that isn't seen.</summary>
    private static void startMission(MainMenuManager menu)
    {
        // Searches all levels, not just the campaign; First throws if none has the chosen
        // description.
        var level = Levels.All.First(level => level.Description == menu.SelectedLevel);
        // Pictures that are null fail this test just as incomplete ones do. Then the notice is
        // shown, if the scene has one, and the menu stays where it is.
        if (level.GroundPictures is { IsComplete: true }) menu.onStartButtonClicked();
        else TroubleNotice.IfPresent?.show(
            $"{level.Name} can't be played: its ground is missing or damaged. Install the game again; your progress is kept.");
    }
}
