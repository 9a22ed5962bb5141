/*
 * Loads a minimal level scene for each test and drives it through start, pause, speed changes,
 * victory and exit. The constructor defines the scenes and loads the level, then runs a single
 * frame, so the battle hasn't started yet: tests that need it running let three more frames pass
 * first. Several things want to control the time scale, and most checks are about who prevails.
 */
using Redoubt.Engine;
using Redoubt.Engine.Tests;

namespace Redoubt.Tests;

/// <summary>A level on its own, as after a restart.</summary>
public sealed class LevelTests : EngineTest
{
    /// <summary>
    /// This field and the next three are filled by the scene definition, so after a reload they
    /// refer to the new scene's objects.
    /// </summary>
    private SceneManager level = null!;
    private InGameUIManager battleUI = null!;
    private FastForwardButton speedButton = null!;
    private TextLabel speedText = null!;

    public LevelTests()
    {
        Scenes.define("Level", () =>
        {
            var holder = new SceneObject("Level");
            level = holder.add<SceneManager>(manager => manager.MissionIdentifier = new(7));
            holder.add<DifficultyManager>();
            battleUI = holder.add<InGameUIManager>();
            speedText = holder.add<TextLabel>();
            speedButton = holder.add<FastForwardButton>();
        });
        Scenes.define(SceneLoader.MAIN_MENU_SCENE, () => new SceneObject("Menu"));
        load();
    }

    [Fact]
    public void startsByItselfAndStandsStillUntilThen()
    {
        // The faulty handler is registered first on purpose: the one behind it must still be
        // called, the level must start, and the failure is logged once.
        level.OnLevelStartCallback.add(() => throw new InvalidOperationException("faulty"));
        level.OnLevelStartCallback.add(() => Events.Add("start"));
        runFrames();
        speedButton.onFastForwardButtonPressed();
        Assert.Equal(0, Time.TimeScale);

        runFrames(3);
        Assert.Equal(1, Time.TimeScale);
        Assert.Equal("start", takeEvents());
        Assert.Contains("faulty", Assert.Single(Logged));
    }

    [Fact]
    public void theChosenModeHoldsHoweverEarlySomebodyAsks()
    {
        // Saved under the identifier that the new level will carry. Until a level exists the
        // difficulty answers Medium, and it must not hold on to that answer: no frame passes
        // before it is asked again.
        PersistenceManager.save(7, new MissionData { SelectedMissionMode = MissionMode.Hard });
        level.SceneObject.destroyImmediately();
        var difficulty = new SceneObject("Difficulty").add<DifficultyManager>();
        Assert.Equal(MissionMode.Medium, difficulty.MissionMode);
        new SceneObject("Level").add<SceneManager>(manager => manager.MissionIdentifier = new(7));
        Assert.Equal(MissionMode.Hard, difficulty.MissionMode);
    }

    [Fact]
    public void speedButtonShowsTheSpeedInForce()
    {
        runFrames(3);
        Assert.Equal("x1", speedText.Text);
        speedButton.onFastForwardButtonPressed();
        // The physics step shrinks by the same factor as time speeds up, so a step covers the same
        // real time at x4 as at x1.
        Assert.Equal((4, Time.DefaultPhysicsStep / 4, "x4"), (Time.TimeScale, Time.PhysicsStep, speedText.Text));

        level.pause();
        // Pausing twice for the same owner counts once, so the single `unPause` below is enough.
        // The button pressed in between must not set time going, nor change the speed that returns
        // afterwards.
        level.pause();
        speedButton.onFastForwardButtonPressed();
        Assert.Equal(0, Time.TimeScale);

        level.unPause();
        runFrames();
        Assert.Equal((4, Time.DefaultPhysicsStep / 4, "x4"), (Time.TimeScale, Time.PhysicsStep, speedText.Text));
        speedButton.onFastForwardButtonPressed();
        Assert.Equal((1, Time.DefaultPhysicsStep), (Time.TimeScale, Time.PhysicsStep));
    }

    [Fact]
    public void battleGoesOnWhenTheLastOneLetsGo()
    {
        // Nobody has paused yet, so letting go must not start the battle ahead of its time.
        level.unPause();
        Assert.Equal(0, Time.TimeScale);
        runFrames(3);
        level.pause(PauseOwner.Tutorial);
        pressEscape();
        Assert.True(battleUI.IsInGameMenuOpen);
        pressEscape();
        // Closing the menu gives back the menu's pause, but the tutorial still holds its own and
        // time stands still until that is released too.
        Assert.Equal((false, true, 0), (battleUI.IsInGameMenuOpen, level.IsPaused, Time.TimeScale));

        level.unPause(PauseOwner.Tutorial);
        Assert.Equal(1, Time.TimeScale);

        // Releasing all input at once opens the menu as well, and with it pauses the battle.
        Input.releaseAll();
        runFrames();
        Assert.Equal((true, 0), (battleUI.IsInGameMenuOpen, Time.TimeScale));
        pressEscape();
        Assert.Equal((false, 1), (battleUI.IsInGameMenuOpen, Time.TimeScale));
    }

    [Fact]
    public void firstWayOutWins()
    {
        runFrames(3);
        level.fastForwardTime(4);
        var first = level;
        // Both exits are asked for before either has happened. The restart came first, so the menu
        // must not load. The delay of 0 still needs frames to take effect.
        level.restartLevel(0);
        level.loadMainMenu(0);
        runFrames(2);
        Assert.NotSame(first, level);
        Assert.Equal("Level", Scenes.Active.Name);
        // A restart at full speed must not make the short steps the normal ones.
        Assert.Equal(Time.DefaultPhysicsStep, Time.PhysicsStep);

        // Lets the restarted level settle, then shows that the earlier refusal doesn't block a
        // later way out.
        runFrames(2);
        level.loadMainMenu(0);
        runFrames(2);
        Assert.Equal((SceneLoader.MAIN_MENU_SCENE, 1), (Scenes.Active.Name, Time.TimeScale));
    }

    [Fact]
    public void missionIsWonOnceAndRemembered()
    {
        runFrames(3);
        Assert.False(SceneManager.isMissionCompleteInCampaignMode(7));
        level.onLevelCompleted();
        Assert.True(level.IsMissionComplete);
        // The second report is logged and changes nothing.
        level.onLevelCompleted();
        Assert.Contains("Mission already completed", Assert.Single(Logged));

        Assert.True(SceneManager.isMissionCompleteInCampaignMode(7));
        var file = Path.Combine(Device.SaveFolder, "gd", "7", "mdl.dat");
        // The file holds Base64 text around the JSON. The three lists run in parallel: entry 0 of
        // each belongs to the same mode, so they must have equal lengths.
        Assert.Equal(
            """{"selectedMissionMode":1,"dataByMissionMode":{"missionModes":[1],"bestScores":[0],"missionsCompleted":[true]}}""",
            System.Text.Encoding.UTF8.GetString(Convert.FromBase64String(File.ReadAllText(file))));

        // Lists that are missing altogether, partly missing or of unequal length must read as not
        // completed instead of failing on an index.
        foreach (var lists in (string[])["", "\"missionModes\":[1]", "\"missionModes\":[1],\"bestScores\":[],\"missionsCompleted\":[]"])
        {
            var json = "{\"dataByMissionMode\":{" + lists + "}}";
            File.WriteAllText(file, Convert.ToBase64String(System.Text.Encoding.UTF8.GetBytes(json)));
            Assert.False(SceneManager.isMissionCompleteInCampaignMode(7));
        }

        // Seven characters can't be valid Base64, so this fails before any JSON is read, and must
        // also count as not completed.
        File.WriteAllText(file, "damaged");
        Assert.False(SceneManager.isMissionCompleteInCampaignMode(7));
    }

    [Fact]
    public void groundIsMeasuredInTheLevelsOwnDirections()
    {
        // Tilts the ground by 50 degrees, so that a calculation with the world's axes instead of
        // the level's would give wrong results.
        level.BaseTransform.Rotation = System.Numerics.Quaternion.CreateFromAxisAngle(System.Numerics.Vector3.UnitX,
            -50 * MathF.PI / 180);
        var above = level.BaseUpVector * 2 + level.BaseForwardVector;
        Assert.Equal(2, level.getDistanceToGroundPlane(above), 1e-4f);

        level.LightDirection = new SceneObject("Light").Transform;
        level.LightDirection.Rotation = level.BaseRotation
            * System.Numerics.Quaternion.CreateFromAxisAngle(System.Numerics.Vector3.UnitX, MathF.PI / 4);
        // The light falls at 45 degrees: from a height of 2 the shadow moves 2 units forward, and
        // with the 1 unit that the point was ahead already, that makes 3.
        var shadow = level.getShadowPosition(above)!.Value;
        Assert.True((shadow - level.BaseForwardVector * 3).Length() < 1e-4f);
        // The mirrored point lies below the ground and has no shadow on it.
        Assert.Null(level.getShadowPosition(-above));
    }

    /// <summary>
    /// Press and release both happen before the frame, so one call is one complete keystroke and
    /// the next call counts as a new one.
    /// </summary>
    private static void pressEscape()
    {
        Input.keyPressed(Key.Escape);
        Input.keyReleased(Key.Escape);
        runFrames();
    }

    private static void load()
    {
        Scenes.load("Level");
        runFrames();
    }
}
