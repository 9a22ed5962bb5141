/*
 * Builds the mission page and leaves its state in MainMenuManager: the keys and the scrolling read
 * menu.SelectedLevel, so no selection is kept here. The build method lays out the planet frame,
 * then the list, then the briefing panel. Arrow keys and Enter end in a click on a Button, so they
 * take the same path as the pointer. The world views must already hang under
 * menu.planetCamerasParent, since each row looks up its own while it is built.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>All missions at the left, the world of the chosen one in the middle, and what is known of it at the right.</summary>
internal static class MissionScreen
{
    private const float ListWidth = 480;
    private const float RowHeight = 74;
    private const float RowGap = 6;

    /// <summary>Leaves a strip below it, in the lowest window as well.</summary>
    private const float ListHeight = 880;

    private static readonly Template newMission = Template.define("Menus/New mission", mission =>
    {
        mission.add<EffectBundle>();
        mission.add<LabelPulseEffect>(effect => effect.pulseColour = Palette.Amber);
    });

    public static void build(SceneObject screen, MainMenuManager menu, float top)
    {
        menu.missionTextUnlockedEffectBundle = newMission;
        // First, so that it never takes a touch from the others.
        menu.planetFrame = screen.addBox("Planet frame", 0, 0, 0, 0).getComponent<RectTransform>()!;
        // Each side leaves out a panel and two margins, one outside the panel and one between it
        // and the frame.
        menu.planetFrame.stretch(ListWidth + Style.ScreenMargin * 2, 40, BriefingPanel.Width + Style.ScreenMargin * 2, top + 10);

        addMissions(screen, menu, top);
        BriefingPanel.build(screen, menu, top);
    }

    private static void addMissions(SceneObject screen, MainMenuManager menu, float top)
    {
        const float padding = 14;
        var plate = screen.addColumn(new PlatePainting(new(18)), ListWidth, padding).at(Place.UpperLeft, Style.ScreenMargin, top);
        // A row counts as 80 with its gap, so 11 rows make exactly 880 and still stand in a plain
        // column, while 12 make 960 and get a scrolling list.
        var isLong = Levels.Campaign.Count * (RowHeight + RowGap) > ListHeight;
        var list = isLong
            ? plate.addList(0, 0, ListWidth - padding * 2, ListHeight, RowGap).SceneObject
            : plate.addColumn(ListWidth - padding * 2, RowGap);
        // ToArray creates the rows once; a lazy sequence would add new buttons to the list at
        // every search below.
        var buttons = Levels.Campaign.Select(level => addMission(list, menu, level)).ToArray();
        // The newest one is the one to play next.
        var newest = Array.FindLastIndex(buttons, button => SceneManager.isMissionUnlocked(button.LevelMainMenuDesc.MissionNumber));
        if (isLong)
            plate.add<ScrollToRow>(scroll =>
            {
                // A mission chosen between building and first showing wins over the newest one.
                scroll.findFirstRow = () => menu.SelectedLevel is { } selected
                    ? Array.FindIndex(buttons, button => button.LevelMainMenuDesc == selected)
                    : newest;
                // ScrollToRow finds the middle of a row at (row + 0.5) / Rows of the content, so
                // this must match the rows built.
                scroll.Rows = buttons.Length;
            });
        screen.addListKeys(step =>
        {
            // With nothing chosen this is -1: down then gives 0, the first row, and up gives -2,
            // for which ElementAtOrDefault returns null and nothing is clicked.
            var chosen = Array.FindIndex(buttons, button => button.LevelMainMenuDesc == menu.SelectedLevel);
            // A locked row stops the walk instead of being skipped.
            if (buttons.ElementAtOrDefault(chosen + step) is { touchable.IsInteractable: true } next) next.Button.click();
        });
        screen.add<Shortcut>(enter => (enter.Key, enter.Pressed) = (Key.Enter, () => goOn(menu, buttons[newest])));
    }

    /// <summary>The next step to a battle, whatever it is.</summary>
    private static void goOn(MainMenuManager menu, LevelSelectionButton newest)
    {
        // With nothing chosen, the first press selects the newest mission; a later one starts it
        // or opens its briefing, depending on whether the start button is active.
        if (menu.SelectedLevel is null) newest.Button.click();
        else if (menu.startLevelButton.Active) menu.startLevelButton.getComponent<Button>()!.click();
        else menu.briefingButton.getComponent<Button>()!.click();
    }

    private static LevelSelectionButton addMission(SceneObject list, MainMenuManager menu, Level level)
    {
        const float cut = 14;
        var button = list.addButton(PanelPainting.row(cut), 0, 0, list.getComponent<RectTransform>()!.Size.X, RowHeight);
        var face = button.Target!.SceneObject;
        face.addBox("Planet", 0, 0, 68, 68).at(Place.Left, 12).add<Image>(image => image.Sprite = level.PlanetPicture);
        var texts = face.addColumn(spacing: 0).at(Place.Left, 96);
        texts.addText(level.Name, Lettering.Name);
        texts.addText(level.Land, Lettering.Sentence, Palette.LightGrey);
        button.SceneObject.add<UiAudioSourceController>();
        return button.SceneObject.add<LevelSelectionButton>(choice =>
        {
            (choice.mainMenuManager, choice.LevelMainMenuDesc) = (menu, level.Description);
            // Space.addView names its object after the level, and this lookup relies on that name.
            choice.LevelMenuVisualisation = menu.planetCamerasParent.findChild(level.Name)!.getComponent<LevelMenuVisualisation>();
            choice.touchable = button.SceneObject.add<Touchable>();
            choice.lockedMark = face.addIcon(Icons.Lock, 0, 0, 30, Palette.Grey).at(Place.Right, 20).SceneObject;
            choice.completedMark = face.addIcon(Icons.Confirm, 0, 0, 30, Palette.Amber).at(Place.Right, 20).SceneObject;
            choice.successfulAudio = Sounds.Click;
            choice.showAs(PanelPainting.selected(new(0, 0, cut, 0)), PanelPainting.row(cut));
        });
    }
}
