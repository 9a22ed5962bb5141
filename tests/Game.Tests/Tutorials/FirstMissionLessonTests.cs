/*
 * Plays the first mission through simulated touches, keys and wheel turns, and checks which lesson
 * line the player reads at which point. The constructor switches the lessons on and loads the map;
 * the tests then alternate between waiting for a line with hear and acting on it with tap, choose
 * or build. These helpers work on the running scene through static engine state, so the steps of a
 * test depend on their order. A purchase tried too early, for instance, must be refused by the
 * game, and the next hear shows whether the lesson went on.
 */
using System.Numerics;
using Redoubt.Content;
using Redoubt.Engine;
using Redoubt.Engine.Tests;
using Lessons = Redoubt.Content.Tutorials;

namespace Redoubt.Tests.Tutorials;

/// <summary>Somebody plays for the first time, by taps alone.</summary>
public sealed class FirstMissionLessonTests : EngineTest
{
    /// <summary>
    /// A field initialiser runs before the base constructor, so the engine test already starts with
    /// this fresh folder. The chained assignment gives the same path to the device and to the
    /// field, which Dispose needs to delete it.
    /// </summary>
    private readonly string saves = Device.SaveFolder = Directory.CreateTempSubdirectory("redoubt-tests").FullName;

    public FirstMissionLessonTests()
    {
        GameContent.define();
        Lessons.AreShown = true;
        Scenes.load(Levels.KarstLanding.Name);
        runFrames(2);
    }

    /// <summary>
    /// This and the getters below look their manager up at every use, so they still answer
    /// correctly after a test has loaded the scene again.
    /// </summary>
    private static TutorialScreen Screen => find<TutorialScreen>();

    private static InGameUIManager Interface => find<InGameUIManager>();

    private static EnemyWaveSpawnManager Waves => find<EnemyWaveSpawnManager>();

    private static Camera Camera => find<CameraManager>().MainCamera;

    private static bool IsPaused => find<SceneManager>().IsPaused;

    public override void Dispose()
    {
        // The flag is static and would stay on for tests that run later in this process. The
        // folder goes last, after the base class has shut down.
        Lessons.AreShown = false;
        base.Dispose();
        Directory.Delete(saves, recursive: true);
    }

    [Fact]
    public void whoDoesWhatIsAskedLearnsEverythingOnce()
    {
        hear("This is the command centre");
        hear("They will come along this road");
        // While the lesson waits for a gun on platform 0, a tap on another platform must not open
        // the build menu.
        tap(platformAt(4).Position);
        Assert.False(Interface.IsUnitMenuOpen);
        // The flame thrower is ordered in vain: the platform stays interactable, and the menu
        // stays open, so choose can find the machine gun's button without another tap on the
        // platform.
        build(platformAt(0), UnitClass.FlameThrower);
        Assert.True(platformAt(0).IsInteractable);
        choose(UnitClass.MachineGun);
        hear("The arrow shows where");
        hear("Press \"First wave\"");
        // The key must not start the wave while the lesson asks for the button, hence wave 0 after
        // 60 frames.
        Input.keyPressed(Key.N);
        runFrames(60);
        Assert.Equal(0, Waves.CurrentWaveNumber);
        tap(findFirstWaveButton()!.Button.Transform.Position);
        hear("Machine guns alone won't stop them all");
        build(platformAt(2), UnitClass.FlameThrower);
        hear("Spread two fingers");
        var reminder = find<PlutoTutorialManager>().cameraZoomGraphicalReminder;
        Assert.False(reminder.Active);
        // The reminder is hidden at first, comes up within 600 frames without a zoom, and must be
        // gone once the wheel has turned and the next line is there.
        runFrames(60 * 10);
        Assert.True(reminder.Active);
        Assert.Null(Scenes.findFirst<MaterialReplacementHighlightEffect>(includeInactive: false));
        Input.wheelTurned(1);
        hear("Drag the ground");
        Assert.False(reminder.Active);
        tap(Vector3.Zero, movement: new(200, 0));
        hear("Each kill pays credits");

        hear("Something thicker is coming");
        runFrames();
        // Nothing is tapped between this line and the next, so it has to give way by itself
        // although the mark is showing.
        Assert.True(Screen.goOnMark!.Active);
        hear("Build a plasma gun");
        runFrames();
        Assert.False(Screen.goOnMark.Active, "A tap alone doesn't go on here.");
        Assert.True(IsPaused);
        var view = Camera.Transform.Position;
        // A drag of 100 pixels must still move the camera while the game is paused.
        tap(Vector3.Zero, movement: new(100, 0));
        Assert.NotEqual(view, Camera.Transform.Position);
        Assert.True(find<ScoreManager>().Credits >= 125);
        // The selector is expected to be switched off here, so the search has to include inactive
        // objects. The same one is checked again after the tower is bought.
        var centre = find<CommandCentreManager>().CommandCentre!.SceneObject.getComponentInChildren<UnitSelector>(includeInactive: true)!;
        Assert.False(centre.SceneObject.Active, "The credits for the tower can be spent elsewhere.");
        Scenes.findFirst<EnemyUnit>(includeInactive: false)!.select(forceSelect: false);
        Assert.Null(find<InputManager>().CurrentSelection);
        // Single throws unless exactly one platform has its selector switched on, so this also
        // proves that the lesson leaves one place to build.
        build(find<PlayerUnitManager>().listAllTowerPlatforms().Single(platform => platform.SceneObject.getComponentInChildren<UnitSelector>(includeInactive: true)!
            .SceneObject.Active), UnitClass.Plasma);
        Assert.True(centre.SceneObject.Active);
        hear("A tower shoots at whoever");
        hear("This wall is charged");
        // No platform is tapped first: the wall's button must already be on the screen when the
        // line appears, or choose throws.
        choose(UnitClass.FortificationWall);
        Assert.Null(find<InputManager>().CurrentSelection);
        Assert.Contains(find<PlayerUnitManager>().FortificationPlatformBases, wallBase => wallBase.FortificationPlatformWall is not null);
        hear("These charge by themselves");
        find<EnemyUnitManager>().killAllEnemies();
        hear("Nobody has to wait");
        var wave = Waves.CurrentWaveNumber;
        tap(Screen.listWaveStartButtons()[0].Button.Transform.Position);
        runFrames(30);
        Assert.Equal(wave + 1, Waves.CurrentWaveNumber);
        Assert.False(IsPaused);

        // The second visit has nothing left to teach: 600 frames pass without a text box, early
        // calls are enabled at once, and the saved progress holds the three flags.
        Scenes.load(Levels.KarstLanding.Name);
        runFrames(600);
        Assert.False(Screen.textBox.Active);
        Assert.True(find<InputManager>().IsEarlyWaveCallEnabled);
        Assert.True(PersistenceManager.load<TutorialProgressionData>() is
        { IsPlutoTutorialComplete: true, IsFortificationWallTutorialComplete: true, IsTowerAiTutorialComplete: true });
        Assert.Empty(Logged);
    }

    /// <summary>The second site is the one that the lesson would mark.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(3)]
    public void aGunOrderedBeforeALessonIsNoAnswerToIt(int site)
    {
        hear("They will come along this road");
        build(platformAt(0), UnitClass.MachineGun);
        hear("Press \"First wave\"");
        // This second gun is bought before the lesson about flame throwers begins. The line must
        // then stay up for 960 frames, which shows that the earlier purchase did not count as its
        // answer.
        build(platformAt(site), UnitClass.MachineGun);
        runFrames(60);
        tap(findFirstWaveButton()!.Button.Transform.Position);
        hear("Machine guns alone won't stop them all");
        runFrames(60 * 16);
        Assert.StartsWith("Machine guns alone", Screen.text.Text);
        var marked = find<PlutoTutorialManager>().towerPlatformHighlightHelper.HighlightedPlatforms.Single();
        var hint = Scenes.findFirst<SpriteHighlightWithTextLabelEffect>(includeInactive: false)!.text.Transform.Position;
        // The label has no link to its platform that could be compared, so the platform nearest to
        // it must be the marked one.
        Assert.Equal(marked, find<PlayerUnitManager>().listAllTowerPlatforms().MinBy(platform => Vector3.Distance(platform.Position, hint)));
        // Gives the player money for the flame thrower whatever the guns have cost, so that the
        // purchase can answer the lesson.
        find<ScoreManager>().Credits = 100;
        build(marked, UnitClass.FlameThrower);
        hear("Spread two fingers");
    }

    /// <param name="secondsBefore">The flame thrower stands already, or is on its way.</param>
    [Theory]
    [InlineData(30)]
    [InlineData(1)]
    public void whoHasOrderedAFlameThrowerIsNotAskedForOne(int secondsBefore)
    {
        hear("They will come along this road");
        build(platformAt(0), UnitClass.MachineGun);
        hear("Press \"First wave\"");
        build(platformAt(3), UnitClass.FlameThrower);
        runFrames(60 * secondsBefore);
        tap(findFirstWaveButton()!.Button.Transform.Position);
        // Unlike hear, this loop stops at the first line that replaces "Press", so the assertion
        // below catches a request for a flame thrower that hear would have skipped.
        for (var frame = 0; frame < 60 * 10 && Screen.text.Text.StartsWith("Press", StringComparison.Ordinal); frame++) runFrames();
        Assert.StartsWith("Spread two fingers", Screen.text.Text);
        hear("Each kill pays credits");
    }

    [Fact]
    public void nobodyIsHeldByATaskThatHeCannotPayFor()
    {
        hear("They will come along this road");
        build(platformAt(0), UnitClass.MachineGun);
        hear("Press \"First wave\"");
        // Emptied after the gun is bought, so the task that follows can't be paid for. Its line
        // holds for at least 480 frames, then must give way with nothing built and no platform
        // left marked.
        find<ScoreManager>().Credits = 0;
        tap(findFirstWaveButton()!.Button.Transform.Position);
        hear("Machine guns alone won't stop them all");
        runFrames(60 * 8);
        Assert.StartsWith("Machine guns alone", Screen.text.Text);
        hear("Spread two fingers");
        Assert.Empty(find<PlutoTutorialManager>().towerPlatformHighlightHelper.HighlightedPlatforms);
    }

    [Fact]
    public void whoLostBeforeHisWallsWereQuietLearnsOfThemInTheNextBattle()
    {
        // Set before the scene loads again, so the opening lesson counts as learnt and the wall
        // lesson can come up without it.
        find<TutorialSnippetManager>().Progress.IsPlutoTutorialComplete = true;
        Scenes.load(Levels.KarstLanding.Name);
        runFrames(50);
        Waves.tryCallNextWave();
        // Enemies are cleared every 60 frames to keep the battle going. The loop ends at the first
        // text box, or after 150 rounds, when hear has to find the line itself.
        for (var second = 0; second < 150 && !Screen.textBox.Active; second++)
        {
            runFrames(60);
            find<EnemyUnitManager>().killAllEnemies();
        }

        hear("This wall is charged");
    }

    [Theory]
    [InlineData(1)]
    public void whoPressesAnythingAtAllIsNeverStuck(int seed)
    {
        var chance = new Random(seed);
        var mission = find<SceneManager>();
        // Victory and defeat both end the run. After 5000 presses without either, the player
        // counts as stuck, and the message tells the wave and the line he was left with.
        for (var i = 0; mission is { IsMissionComplete: false, IsMissionFailed: false }; i++)
        {
            Assert.True(i < 5000, $"Wave {Waves.CurrentWaveNumber}: {Screen.text.Text}");
            pressAnything(chance);
        }

        Assert.Empty(Logged);
    }

    [Fact]
    public void theFirstMissionHasWhatItsLessonsAreAbout()
    {
        var level = Levels.KarstLanding;
        // Compares the mission's data with what the lessons rely on, so a change of prices, waves
        // or starting credits fails here and not halfway through a lesson.
        Assert.True(level.Waves.Length >= Scenes.findFirst<EarlyWaveCallTutorialSnippet>(includeInactive: true)!.showWhenNextWave);
        Assert.True(Towers.MachineGun.Levels[0].Values.Price + Towers.FlameThrower.Levels[0].Values.Price <= level.Credits.Campaign);
        foreach (var tower in new[] { Towers.PlasmaGun, Towers.Artillery })
        {
            // The price may not exceed the credits that the lesson waits for, or the player would
            // be asked for a tower he can't afford.
            Assert.InRange(tower.Levels[0].Values.Price, 1, HeavyTowerTutorialSnippet.MinRequiredCredits);
            Assert.True(level.HighestTowers[tower.Levels[0].Values.UnitClass] > 0);
        }

        Assert.NotEmpty(find<PlayerUnitManager>().FortificationPlatformBases);
        Assert.NotNull(Scenes.findFirst<CommandCentreQuickRepairButton>(includeInactive: false));
    }

    private static T find<T>() where T : SingletonManager => GlobalManagerRegistry.getManager<T>()!;

    /// <summary>
    /// Sites are counted in the order of listAllTowerPlatforms, so the numbers in the tests change
    /// their meaning if that order does.
    /// </summary>
    private static TowerPlatform platformAt(int site) => find<PlayerUnitManager>().listAllTowerPlatforms().ElementAt(site);

    /// <summary>
    /// Runs up to 6000 frames until the visible text begins as given, and returns at once if it
    /// already does. Other lines on the way are passed over without complaint.
    /// </summary>
    private static void hear(string beginning)
    {
        for (var frame = 0; !Screen.textBox.Active || !Screen.text.Text.StartsWith(beginning, StringComparison.Ordinal); frame++)
        {
            Assert.True(frame < 60 * 100, $"Not heard: {beginning}");
            runFrames();
        }
    }

    private static void pressAnything(Random chance)
    {
        // Next(12) gives 0 to 11: one chance in twelve each for keys, wheel, drag and wave button,
        // four for a platform (3 to 6) and four for a button (7 to 10).
        switch (chance.Next(12))
        {
            case 0:
                Key[] keys = [Key.Space, Key.Escape, Key.N];
                var key = keys[chance.Next(keys.Length)];
                Input.keyPressed(key);
                runFrames(3);
                Input.keyReleased(key);
                runFrames(chance.Next(40));
                // Closes a menu that a key may have opened, so that it doesn't cover what is
                // pressed next.
                Interface.hideInGameMenu();
                break;
            case 1:
                Input.wheelTurned(chance.Next(5) - 2);
                break;
            case 2:
                tap(Camera.viewportToWorld(new(chance.NextSingle(), chance.NextSingle(), 0)), new(chance.Next(400) - 200, chance.Next(400) - 200));
                break;
            case < 7:
                tap(platformAt(chance.Next(Levels.KarstLanding.Ground.TowerSites.Length)).Position);
                break;
            case < 11:
                var buttons = new List<ActionButton>();
                Scenes.findAll(buttons, includeInactive: false);
                // Next(0) returns 0, and reading that entry of an empty list would throw.
                if (buttons.Count == 0) break;
                // Read once, because the first tap may move or remove the button; the second lands
                // on the same place regardless.
                var place = buttons[chance.Next(buttons.Count)].Button.Transform.Position;
                tap(place);
                tap(place);
                break;
            default:
                if (findFirstWaveButton() is { } start) tap(start.Button.Transform.Position);
                break;
        }
    }

    private static CommandCentreWaveStartButton? findFirstWaveButton() => Scenes.findFirst<CommandCentreWaveStartButton>(includeInactive: false);

    /// <summary>Three taps: on the platform, to see what the step would bring, and to buy it.</summary>
    private static void build(TowerPlatform platform, UnitClass kind)
    {
        tap(platform.Position);
        // Stops here if the tap did not open this platform's menu, before choose looks for a
        // button in another one.
        Assert.True(Interface.TowerBuildMenu!.isDisplayedForUnit(platform));
        choose(kind);
    }

    /// <summary>
    /// Needs a menu that is already open, and throws if no active button, or more than one, offers
    /// this unit. It doesn't check that the purchase went through; callers do that.
    /// </summary>
    private static void choose(UnitClass kind)
    {
        var buttons = new List<UpgradeButton>();
        Scenes.findAll(buttons, includeInactive: false);
        var button = buttons.Single(button => button.MenuAction!.UpgradeTemplate!.read<Unit>()!.UnitClass == kind);
        tap(button.Button.Transform.Position);
        tap(button.Button.Transform.Position);
    }

    private static void tap(Vector3 place, Vector2 movement = default)
    {
        // The pixel is worked out once, so the finger keeps its course even if the camera moves
        // under it. Touch, movement and release get a frame apiece, and 30 more let the game
        // react; a movement other than zero makes it a drag.
        var pixel = Camera.worldToScreen(place).asVector2();
        Input.touchBegan(1, pixel);
        runFrames();
        Input.touchMoved(1, pixel + movement);
        runFrames();
        Input.touchEnded(1, pixel + movement);
        runFrames(30);
    }
}
