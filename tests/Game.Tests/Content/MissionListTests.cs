/*
 * Drives the main menu with button clicks and key presses and checks which missions and modes are
 * open, chosen and announced. Tests save mission records through PersistenceManager, mostly with
 * win, then call visit to load the menu scene and read the result from MainMenuManager and the
 * scene's active buttons. A record has to be saved before visit for the menu to show it. Choosing
 * a mission or a key press runs some frames as well, so assertions see the menu after it has
 * answered.
 */
using Redoubt.Content;
using Redoubt.Engine;
using Redoubt.Engine.Tests;

namespace Redoubt.Tests;

/// <summary>The main menu, as a player finds it between his battles.</summary>
public sealed class MissionListTests : EngineTest
{
    public MissionListTests() => GameContent.define();

    private static MainMenuManager Menu => MainMenuManager.Instance;

    private static TechPointsManager TechPoints => TechPointsManager.Instance;

    [Fact]
    public void aVictoryOpensTheNextMissionAndHandsItsModeOn()
    {
        visit();
        Assert.Equal(("1", false, false), (findOpen(), Menu.briefingButton.IsInteractable, isAnnounced(1)));
        // Mission 2 is still closed, so clicking its button must choose nothing.
        button(2).Button.click();
        Assert.Null(Menu.SelectedLevel);

        win(1, MissionMode.Hard);
        visit();
        // Mission 2 is open but not yet won, so Survival stays closed.
        Assert.Equal(("1 2", true, false), (findOpen(), isAnnounced(2), mode(MissionMode.Survival).Button.IsInteractable));
        choose(2);
        Assert.Equal(MissionMode.Hard, Menu.SelectedMissionData!.SelectedMissionMode);

        // In whatever mode; but Survival opens with the mission's own victory.
        win(2, MissionMode.Survival);
        visit();
        Assert.Equal(("1 2 3", false, true), (findOpen(), isAnnounced(2), isAnnounced(3)));
        // Survival isn't handed on as Hard was: mission 3 starts with Medium.
        choose(3);
        Assert.Equal(MissionMode.Medium, Menu.SelectedMissionData!.SelectedMissionMode);
        Assert.Empty(Logged);
    }

    [Fact]
    public void aModeIsKeptWhenAnotherMissionIsChosen()
    {
        var record = new MissionData();
        record.setMissionCompleted(MissionMode.Medium);
        record.replaceScoreIfBest(MissionMode.Hard, 12345);
        PersistenceManager.save(1, record);
        visit();
        // Hard is pressed before mission 1 is chosen. The score of 0 shown next proves that
        // mission 1 isn't on Hard, whose best score is 12345.
        Menu.onMissionModeButtonClicked(MissionMode.Hard);
        choose(1);
        Assert.Equal(("0", true), (Menu.bestScoreText.Text, mode(MissionMode.Survival).Button.IsInteractable));
        mode(MissionMode.Hard).Button.click();
        Assert.Equal(("12,345", true, false), (Menu.bestScoreText.Text, mode(MissionMode.Hard).IsActive, mode(MissionMode.Medium).IsActive));
        // Choosing a mode in the menu leaves the record as it was; the choice of Hard still
        // survives the detour over mission 2 below.
        Assert.Equal(MissionMode.Medium, SceneManager.getMissionData(1).SelectedMissionMode);

        choose(2);
        Assert.Equal(("0", false), (Menu.bestScoreText.Text, mode(MissionMode.Survival).Button.IsInteractable));
        choose(1);
        Assert.True(mode(MissionMode.Hard).IsActive);
        Assert.Empty(Logged);
    }

    [Fact]
    public void whoComesBackFromAReplayFindsItChosen()
    {
        for (var mission = 1; mission < 4; mission++) win(mission, MissionMode.Medium);
        visit();
        // Mission 4 is open by now, yet the replayed mission 2 is chosen, since no new victory
        // came with it.
        playAndComeBack(2);
        Assert.Equal(2, Menu.SelectedMissionNumber);

        // A victory that opens another one leads there.
        win(4, MissionMode.Medium);
        visit();
        Assert.Equal(5, Menu.SelectedMissionNumber);
        Assert.Empty(Logged);
    }

    [Theory, InlineData(false, null), InlineData(true, 1)]
    public void whoLosesHisFirstMissionFindsItChosenUnlessHeIsStillLedToIt(bool isTaught, int? chosen)
    {
        // As long as the menu's tutorial is incomplete, coming back must leave nothing chosen;
        // once it is complete, mission 1 is chosen.
        PersistenceManager.save(new TutorialProgressionData { IsMainMenuTutorialComplete = isTaught });
        visit();
        playAndComeBack(1);
        Assert.Equal(chosen, Menu.SelectedLevel?.MissionNumber);
    }

    [Fact]
    public void theCameraGlidesToTheChosenWorldAndOthersGo()
    {
        for (var mission = 1; mission < 4; mission++) win(mission, MissionMode.Medium);
        visit();
        // The choices follow each other after 15 frames, and only the world of the last one may be
        // left at the end.
        foreach (var mission in (int[])[1, 2, 3, 4]) choose(mission);
        var camera = CameraManager.Instance.MainCamera;
        runFrames(100);
        Assert.Equal(["Ochre Gate"], findWorlds());
        // The viewport's fractions times the screen's size give pixels, so the point looked at may
        // lie at most 2 pixels from the middle of the frame.
        var seen = camera.worldToViewport(Scenes.findFirst<LevelMenuVisualisation>(false)!.VirtualCamera.LookAt!.Position);
        var frame = Menu.planetFrame.getRectInScreenSpace();
        Assert.InRange(System.Numerics.Vector2.Distance(seen.asVector2() * Screen.Size, frame.Min + frame.Size / 2), 0, 2);

        // Whoever changes his mind gets what he asked for last.
        Scenes.findFirst<ResearchTreeMainMenuButton>(false)!.Button.click();
        runFrames(10);
        Scenes.findFirst<LevelSelectionMainMenuButton>(false)!.Button.click();
        runFrames(80);
        Assert.Equal((true, false, "AVAILABLE MISSIONS"), (Menu.levelSelectionCanvasGroup.SceneObject.Active,
            Menu.researchTreeCanvasGroup.SceneObject.Active, Menu.subMenuHeaderText.Text));
        Assert.Empty(Logged);
    }

    [Fact]
    public void keysLeadIntoTheBattleAndBack()
    {
        visit();
        press(Key.Escape);
        runFrames(60);
        Assert.Equal(SceneLoader.START_MENU_SCENE, Scenes.Active.Name);
        press(Key.Enter);
        runFrames(60);
        Assert.Equal(SceneLoader.MAIN_MENU_SCENE, Scenes.Active.Name);
        // From a fresh menu, three presses of Enter have to be enough to start loading a battle.
        for (var step = 0; step < 3; step++)
        {
            runFrames(40);
            press(Key.Enter);
        }

        runFrames(60);
        Assert.True(SceneLoader.Instance.IsLoading);
    }

    [Fact]
    public void upAndDownChooseAmongTheOpenMissions()
    {
        win(1, MissionMode.Medium);
        visit();
        choose(1);
        press(Key.Down);
        // Only missions 1 and 2 are open, so the second press has to stay at 2; a list that wraps
        // round would be back at 1. The same holds for Up at the other end.
        press(Key.Down);
        Assert.Equal(2, Menu.SelectedMissionNumber);
        press(Key.Up);
        press(Key.Up);
        Assert.Equal(1, Menu.SelectedMissionNumber);
    }

    [Fact]
    public void newPlayersGetTheirFirstTechPointsOnce()
    {
        visit();
        Assert.Equal(5, TechPoints.Points);
        // Points at 0 on a second visit must not be taken for a new player's; only deleting the
        // saved data brings the 5 points back.
        TechPoints.Points = 0;
        visit();
        Assert.Equal(0, TechPoints.Points);

        new SceneObject("Delete all").add<DeleteAllSavedData>().onClick();
        runFrames(3);
        Assert.Equal(5, TechPoints.Points);
    }

    private static void visit()
    {
        Scenes.load(SceneLoader.MAIN_MENU_SCENE);
        runFrames(3);
    }

    /// <summary>
    /// Loads the chosen level and returns to the menu without a victory. The mission must be open,
    /// or SelectedLevel wouldn't be the one asked for. Waiting ends after 600 frames at the latest,
    /// so a load that never gets ready can't hang the test.
    /// </summary>
    private static void playAndComeBack(int mission)
    {
        choose(mission);
        var loader = SceneLoader.Instance;
        loader.loadLevelASync(Menu.SelectedLevel!);
        for (var i = 0; i < 600 && !loader.IsLevelReady; i++) runFrames(1);
        visit();
    }

    /// <summary>
    /// Changes the stored record instead of a new one, so that scores and victories from before are
    /// kept.
    /// </summary>
    private static void win(int mission, MissionMode mode)
    {
        var record = SceneManager.getMissionData(mission);
        record.SelectedMissionMode = mode;
        record.setMissionCompleted(mode);
        PersistenceManager.save(mission, record);
    }

    private static void choose(int mission)
    {
        button(mission).Button.click();
        runFrames(15);
    }

    /// <summary>
    /// Holds the key down for one whole frame before letting it go.
    /// </summary>
    private static void press(Key key)
    {
        Input.keyPressed(key);
        runFrames(1);
        Input.keyReleased(key);
    }

    /// <summary>
    /// Counts on the active buttons being found in the order of the missions, so that mission 1 is
    /// at index 0.
    /// </summary>
    private static LevelSelectionButton button(int mission) => findAll<LevelSelectionButton>()[mission - 1];

    /// <summary>
    /// Single fails the test unless exactly one active button has this mode.
    /// </summary>
    private static MissionModeButton mode(MissionMode mode) => findAll<MissionModeButton>().Single(button => button.missionMode == mode);

    /// <summary>
    /// Gives the numbers of the missions that can be clicked, such as "1 2" after the first
    /// victory.
    /// </summary>
    private static string findOpen() => string.Join(' ', findAll<LevelSelectionButton>()
        .Where(button => button.Button.IsInteractable).Select(button => button.LevelMainMenuDesc.MissionNumber));

    private static string[] findWorlds() => [.. findAll<LevelMenuVisualisation>().Select(view => view.Name)];

    /// <summary>
    /// Without a running effect the left side is null, which equals no button, so the answer is
    /// false.
    /// </summary>
    private static bool isAnnounced(int mission) => Menu.missionTextUnlockedEffectBundle.Instance?.SceneObjectToApplyEffectTo == button(mission).SceneObject;

    private static List<T> findAll<T>() where T : class
    {
        var found = new List<T>();
        Scenes.findAll(found, includeInactive: false);
        return found;
    }
}
