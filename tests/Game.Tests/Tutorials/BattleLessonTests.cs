/*
 * Brings about the events that start lessons in real missions and checks that the game pauses,
 * that the text box appears and that the progress is noted, or that nothing happens where a lesson
 * would disturb. The constructor turns on the static switch for lessons and Dispose turns it off
 * again. For the upgrade lesson beginSecondWaveWithATower leads to a second wave with one tower
 * and no credits, and the test then gives the credits that start it. Since lessons begin some
 * frames after their cause, tests wait with runUntil, or run a fixed number of frames to show that
 * none comes.
 */
using Redoubt.Content;
using Redoubt.Engine;
using Redoubt.Engine.Tests;
using Lessons = Redoubt.Content.Tutorials;

namespace Redoubt.Tests.Tutorials;

/// <summary>Lessons of the battle, each in the mission where a player meets it.</summary>
public sealed class BattleLessonTests : EngineTest
{
    public BattleLessonTests()
    {
        GameContent.define();
        Lessons.AreShown = true;
    }

    /// <summary>
    /// This and the properties below ask for the current instance at each use, so they stay right
    /// when a test loads another scene.
    /// </summary>
    private static TutorialScreen Screen => TutorialScreen.Instance;

    private static TutorialProgressionData Progress => TutorialSnippetManager.Instance.Progress;

    private static ScoreManager Score => ScoreManager.Instance;

    private static bool IsPaused => SceneManager.Instance.IsPaused;

    public override void Dispose()
    {
        // The switch is static and outlives this test, so it is reset for those that follow.
        Lessons.AreShown = false;
        base.Dispose();
    }

    [Fact]
    public void theFirstAffordableUpgradeIsExplainedOnce()
    {
        var platform = beginSecondWaveWithATower();
        Score.Credits = 44;
        Assert.False(IsPaused);
        Score.Credits = 100;
        runUntil(() => Screen.textBox.Active);
        var menu = InGameUIManager.Instance.TowerUpgradeMenu!;
        Assert.True(IsPaused && menu.isDisplayedForUnit(platform));
        // One action of the three stays enabled, so the player can take just the step that is
        // explained. Sorting puts it first wherever it stands in the menu.
        Assert.Equal([true, false, false], platform.TowerMenuController!.AvailableMenuActions
            .Select(action => action.IsInteractable).OrderDescending());

        // The pause menu is never out of reach.
        InGameUIManager.Instance.toggleMainInGameMenu();
        // While the pause menu is open the lesson waits: its box stays active with hidden content,
        // and 300 frames don't bring it to its end.
        runFrames(300);
        Assert.True(IsPaused && Screen is { textBox.Active: true, content.Active: false });
        InGameUIManager.Instance.toggleMainInGameMenu();
        runUntil(() => !IsPaused);
        runFrames(60);
        Assert.False(Screen.textBox.Active || menu.IsActive);
        Assert.All(platform.TowerMenuController.AvailableMenuActions, action => Assert.True(action.IsInteractable));
        Assert.True(DiscoveryManager.Instance.isTutorialEntryDiscovered(TacticalDatabase.UpgradingTowers.UniqueId));
        // Loaded from storage and not read from memory, which shows that the progress has been
        // saved.
        Assert.True(PersistenceManager.load<TutorialProgressionData>()!.IsTowerUpgradeTutorialComplete);
        // Enough credits once more, but a completed lesson must not come back.
        Score.Credits = 200;
        runFrames(100);
        Assert.False(IsPaused);
        Assert.Empty(Logged);
    }

    [Fact]
    public void nothingTakesTheMenuAwayThatThePlayerReads()
    {
        var platform = beginSecondWaveWithATower();
        var menu = InGameUIManager.Instance.TowerUpgradeMenu!;
        // The player has opened the menu himself, so the credits that would begin the lesson must
        // not pause the game now.
        platform.showUpgradeMenu(doShowMenuInstantly: true);
        Score.Credits = 100;
        runFrames(10);
        Assert.False(IsPaused);
        platform.hideUpgradeMenu(hideInstantly: true);
        runUntil(() => !menu.IsActive);
        // The menu is closed, and a further change of the credits, from 100 to 101, gives the
        // lesson its occasion.
        Score.Credits = 101;
        runUntil(() => Screen.textBox.Active);
        // A click beside the menu must not take it away during the lesson.
        InputManager.Instance.onBackgroundPointerClickRelease();
        runFrames(60);
        Assert.True(menu.IsActive);
        // The player looks at an upgrade while the lesson runs, so the menu must outlast its end.
        menu.previewUpgrade(platform.TowerMenuController!.AvailableMenuActions.OfType<UnitUpgrade>().First(), platform);
        runUntil(() => !IsPaused);
        runFrames(60);
        Assert.True(menu.IsActive);
        // From now on it is a menu like any other.
        CameraManager.Instance.PlayerOrthographicCameraController!.moveWithinLimits(new(-1, 0));
        runUntil(() => !menu.IsActive);
        Assert.Empty(Logged);
    }

    [Fact]
    public void aLessonOpensItsMenuAlsoUnderAFingerThatMovesTheView()
    {
        beginSecondWaveWithATower();
        // The namespace is written out because Screen alone means the tutorial's screen in this
        // class. The finger goes from the middle of the view to a third of it, far enough to count
        // as a drag.
        Input.touchBegan(0, Engine.Screen.Size / 2);
        runFrames();
        Input.touchMoved(0, Engine.Screen.Size / 3);
        runFrames();
        Assert.True(InputManager.Instance.IsSingleFingerDragging);
        Score.Credits = 100;
        runUntil(() => Screen.textBox.Active);
        Assert.True(InGameUIManager.Instance.TowerUpgradeMenu!.IsActive);
    }

    [Fact]
    public void nobodyIsAskedToRebuildATowerInAFight()
    {
        var platform = beginSecondWaveWithATower();
        // The enemy stands right at the platform, so the lesson must wait although the credits
        // suffice. Once he is dead it begins without any new credits.
        var enemy = EnemyUnitManager.Instance.loadInstance(Enemies.Ripper.Template, platform.Position, isPrimaryInWave: true);
        Score.Credits = 100;
        runFrames(60);
        Assert.False(IsPaused);
        enemy.AttackableTarget!.applyDamage(1e6f, applyCreditsIfKilled: false, showHealthBar: false);
        runUntil(() => IsPaused);
    }

    /// <param name="creditsLeft">What is left of his credits may begin the lesson, just before the step is his.</param>
    [Theory]
    [InlineData(0)]
    [InlineData(100)]
    public void whoImprovesATowerByHimselfNeedsNoLesson(int creditsLeft)
    {
        var platform = beginSecondWaveWithATower();
        Score.Credits = creditsLeft;
        platform.onUpgradeRequested((UnitUpgrade)platform.TowerMenuController!.AvailableMenuActions.First(action => action is UnitUpgrade));
        // The player's own upgrade completes the lesson at once, so the 200 credits below must not
        // start it.
        Assert.True(Progress.IsTowerUpgradeTutorialComplete);
        Score.Credits = 200;
        runFrames(100);
        Assert.False(IsPaused);
    }

    [Fact]
    public void aSpecialAttackIsExplainedWhenItsTowerStands()
    {
        Scenes.load(Levels.FernHollow.Name);
        runFrames(50);
        // Another lesson comes first in this mission. It has to be over, or its text box would be
        // taken for the one under test.
        runUntil(() => Progress.IsUranusExperimentalTurretsUnlockedTutorialComplete);
        var platform = PlayerUnitManager.Instance.listAllTowerPlatforms().First();
        // Four steps bring the tower to its fourth level, which has a special attack.
        for (var level = 1; level <= 4; level++) improve(platform);
        runUntil(() => Screen.textBox.Active);
        Assert.IsType<TowerSpecialAttackMenuAction>(platform.TowerMenuController!.AvailableMenuActions.Single(action => action.IsInteractable));
        runUntil(() => !IsPaused);
        Assert.True(Progress.IsTowerSpecialAbilityUsageTutorialComplete);
        Assert.Empty(Logged);
    }

    [Fact]
    public void whoChoosesHisTargetEndsTheLesson()
    {
        Scenes.load(Levels.Dustwater.Name);
        runFrames(50);
        var bomber = BomberManager.Instance;
        var input = InputManager.Instance;
        // Aiming is switched on and announced by hand, in place of a press on the bomber's button.
        input.switchToPickPointOnPathInputMode(bomber.executeBombingRun, static () => { });
        bomber.onPathSelectionModeEnabled();
        runUntil(() => IsPaused);
        // The pause must leave the aiming mode alone, or the player couldn't choose the place he
        // is asked for.
        Assert.Equal(InputMode.PickPositionOnPath, input.InputMode);
        bomber.executeBombingRun(PathAreaVisualisationManager.Instance.paths[0][2]);
        runFrames(2);
        Assert.False(IsPaused || Screen.textBox.Active);
        Assert.True(Progress.IsBomberTutorialComplete);
        Assert.Empty(Logged);
    }

    [Fact]
    public void theLessonAboutRepairsLeavesTheCommandCentreInView()
    {
        Scenes.load(Levels.OchreGate.Name);
        runFrames(60);
        // The callback alone starts the lesson, so nothing has to be damaged and repaired first.
        CommandCentreManager.Instance.OnQuickRepairExecutedCallback.invoke();
        runUntil(() => Screen.textBox.Active);
        // It stands at the upper edge of this mission.
        Assert.True(getRect(Screen.textBox).MaxY < Redoubt.Engine.Screen.Size.Y / 2);
    }

    [Fact]
    public void flyersAreExplainedWhenThePlayerHasAimed()
    {
        Scenes.load(Levels.Dustwater.Name);
        runFrames(50);
        InputManager.Instance.switchToPickPointOnPathInputMode(static _ => { }, static () => { });
        // A flyer arrives while the player is still aiming. For 360 frames the lesson must neither
        // pause the game nor end his aiming.
        EnemyUnitManager.Instance.loadInstance(Enemies.Shrike.Template, PathAreaVisualisationManager.Instance.paths[0][0], isPrimaryInWave: true);
        runFrames(60 * 6);
        Assert.Equal((false, InputMode.PickPositionOnPath), (IsPaused, InputManager.Instance.InputMode));
        InputManager.Instance.resetInputMode();
        // He sees what he has called for.
        runFrames(60 * 4);
        Assert.False(IsPaused);
        runUntil(() => IsPaused);
        runUntil(() => !IsPaused);
        Assert.True(Progress.IsAirUnitEnemyTutorialComplete);
    }

    [Fact]
    public void lessonsOfOneMissionFollowEachOther()
    {
        const int secondLevel = 400;
        Scenes.load(SceneLoader.MAIN_MENU_SCENE);
        runFrames(2);
        // Registered from the main menu, so that the mission finds the purchase already made when
        // it loads.
        PurchasedUpgradeManager.Instance.registerNewPurchase(ResearchTree.All.getPurchasableUpgrade(secondLevel)!);
        Scenes.load(Levels.ShelfNine.Name);
        runFrames(2);
        runUntil(() => Screen.textBox.Active);
        Assert.True(IsPaused && InGameUIManager.Instance.CommandCentreUpgradeMenu!.IsActive);
        runFrames(60);
        var box = InGameUIManager.Instance.CommandCentreInfoBox!.SceneObject.Children[0];
        // The lower edge of the text lies above the upper edge of the info box, so neither covers
        // the other.
        Assert.True(box.ActiveInHierarchy && getRect(Screen.textBox).MinY > getRect(box).MaxY);
        var first = Screen.text.Text;
        // A new text marks the passage to the second lesson. The first one had paused the game,
        // while this one lets it run.
        runUntil(() => Screen.text.Text != first);
        Assert.True(Progress.IsCommandCentreUpgradeTutorialComplete);
        Assert.False(IsPaused);
        runUntil(() => !Screen.textBox.Active);
        Assert.True(Progress.IsNeptuneLevel3TurretsUnlockedTutorialComplete);

        Scenes.load(Levels.ShelfNine.Name);
        runFrames(2);
        // On the second visit both lessons are complete. Each frame is checked, since a box that
        // came and went would be missed at the end.
        for (var i = 0; i < 500; i++)
        {
            runFrames();
            Assert.False(Screen.textBox.Active);
        }

        Assert.Empty(Logged);
    }

    [Fact]
    public void noLineEndsWithAWordThatStandsAlone()
    {
        Scenes.load(Levels.ShelfNine.Name);
        runFrames(2);
        var lessons = new List<BattleTutorialSnippet>();
        Scenes.findAll(lessons, includeInactive: true);
        foreach (var lesson in lessons)
        {
            // Switching on the sequencer puts the text of its lesson on the screen.
            lesson.sequencer.SceneObject.Active = true;
            var (line, height) = (Screen.text.Text, Screen.text.TextBounds.Height);
            // Without its last word the text must be as high as before. If it became lower, that
            // word had a line of its own.
            Screen.text.Text = line[..line.LastIndexOf(' ')];
            Assert.True(Screen.text.TextBounds.Height == height, line);
        }
    }

    [Fact]
    public void aTowerThatIsReadyAfterTheBattleTeachesNothing()
    {
        Scenes.load(Levels.KarstLanding.Name);
        runFrames(50);
        var platform = PlayerUnitManager.Instance.listAllTowerPlatforms().First();
        Scenes.findFirst<TowerTargetingModeTutorialSnippet>(includeInactive: true)!.startWhenTowerDeployed(platform);
        // The battle ends after the lesson was told to wait for a tower and before that tower is
        // ready, so its completion finds no battle to teach in.
        SceneManager.Instance.OnBattleEndCallback.invoke();
        improve(platform);
        Assert.Empty(Logged);
    }

    [Fact]
    public void nobodyIsAskedToBuildWhereATowerHasJustBeenOrdered()
    {
        Scenes.load(Levels.KarstLanding.Name);
        runFrames(50);
        // The fourth wave is announced without having been fought, which is enough to make the
        // lesson ask for a tower.
        EnemyWaveSpawnManager.Instance.OnWaveNumberChangeCallback.invoke(4);
        runUntil(() => IsPaused);
        Score.Credits = 1000;
        // Orders on all platforms leave the lesson no free place to point at. It must then end by
        // itself, without an error.
        foreach (var platform in PlayerUnitManager.Instance.listAllTowerPlatforms())
            Assert.Null(Purchase.build(platform, platform.TowerMenuController!.AvailableMenuActions.OfType<TowerUpgrade>().First()));
        runUntil(() => !IsPaused);
        Assert.Empty(Logged);
    }

    private static Rect getRect(SceneObject part) => part.getComponent<RectTransform>()!.getRectInScreenSpace();

    private static TowerPlatform beginSecondWaveWithATower()
    {
        Scenes.load(Levels.Dustwater.Name);
        runFrames(50);
        // Far from where they come.
        var platform = PlayerUnitManager.Instance.listAllTowerPlatforms().Last();
        improve(platform);
        var waves = EnemyWaveSpawnManager.Instance;
        // With no credits the upgrade lesson can't begin until a test grants some.
        Score.Credits = 0;
        waves.tryCallNextWave();
        // The second wave is called only when it has been scheduled, and one frame passes before
        // its number is read.
        runUntil(() => waves.ScheduledTimeUntilNextWave > 0);
        waves.tryCallNextWave();
        runFrames();
        Assert.Equal(2, waves.CurrentWaveNumber);
        return platform;
    }

    private static void improve(TowerPlatform platform)
    {
        // The menu depends on what stands there: on an empty platform the first entry builds a
        // tower, otherwise it improves the present one. Waiting until the platform is ready lets
        // the next call find the new menu.
        platform.deploy(platform.TowerMenuController!.AvailableMenuActions.OfType<UnitUpgrade>().First());
        runUntil(() => platform is { IsInteractable: true, CurrentTower: not null });
    }

    private static void runUntil(Func<bool> isReached)
    {
        // The condition is asked before the first frame, so nothing runs if it already holds.
        // After 3600 frames the test fails instead of going on without end.
        for (var frame = 0; !isReached(); frame++)
        {
            Assert.True(frame < 60 * 60);
            runFrames();
        }
    }
}
