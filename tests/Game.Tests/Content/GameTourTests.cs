/*
 * Walks through the real scenes as a player would: start menu, main menu, loading screen, battle
 * and back. The constructor goes as far as the start menu, and each test continues from there or
 * loads a scene directly. manager fetches whatever singleton the current scene has registered, so
 * it must be called again after a change of scene. fight runs a battle from a fixed seed and
 * returns its description, which makes two runs comparable.
 */
using System.Runtime.CompilerServices;
using Redoubt.Content;
using Redoubt.Engine;
using Redoubt.Engine.Tests;

namespace Redoubt.Tests;

/// <summary>Through the real scenes, from the first screen into a battle and back.</summary>
public sealed class GameTourTests : EngineTest
{
    public GameTourTests()
    {
        GameContent.define();
        Scenes.load(GameContent.FirstScene);
        runUntil(() => Scenes.Active.Name == SceneLoader.START_MENU_SCENE);
        runFrames(2);
    }

    [Fact]
    public void menuLeadsIntoLevelAndBack()
    {
        manager<StartMenuManager>().loadMainMenu();
        runUntil(() => Scenes.Active.Name == SceneLoader.MAIN_MENU_SCENE);
        runFrames();

        var loader = manager<SceneLoader>();
        Scenes.findFirst<LevelSelectionButton>(includeInactive: false)!.Button.click();
        // Two clicks and a direct call ask for the same level. Only one may be loaded, which the
        // list of loaded scenes shows further down.
        manager<MainMenuManager>().onStartButtonClicked();
        manager<MainMenuManager>().onStartButtonClicked();
        manager<MainMenuManager>().loadStartLevel();
        runUntil(() => GlobalManagerRegistry.isManagerRegistered<LevelTransitionManager>());
        runFrames();
        var screen = manager<LevelTransitionManager>();
        Assert.Equal($"|  Mission {Levels.Campaign[0].Number}", screen.MissionNumberText.Text);
        Assert.False(screen.StartButton.SceneObject.Active);

        runUntil(() => loader.IsLevelReady);
        runFrames(10);
        // The level already lies loaded behind the loading screen, so both scenes are there at
        // once.
        Assert.Equal(["Level Loading Scene", Levels.Campaign[0].Name], Scenes.Loaded.Select(scene => scene.Name));
        // Until the player starts, the battle stands still and the device draws at 30 frames. Both
        // change once the level has started.
        Assert.Equal((0, 30), (Time.TimeScale, Device.TargetFrameRate));
        Assert.Null(Scenes.findFirst<SfxAudioClipPlayer>(includeInactive: false));
        // Meant for a battle: behind the loading screen they do nothing.
        foreach (var key in (Key[])[Key.Digit4, Key.Space]) Input.keyPressed(key);
        runFrames();
        Assert.Equal((0, false), (Time.TimeScale, manager<SceneManager>().IsPaused));
        screen.StartButton.click();
        screen.StartButton.click();
        runUntil(() => manager<SceneManager>().IsStarted);
        Assert.Equal([Levels.Campaign[0].Name], Scenes.Loaded.Select(scene => scene.Name));
        Assert.Equal((1, 60, true), (Time.TimeScale, Device.TargetFrameRate, manager<CameraManager>().MainCamera.Enabled));

        manager<InGameUIManager>().toggleMainInGameMenu();
        runFrames(20);
        Assert.Equal(0, Time.TimeScale);
        // Restart and exit are asked for in the same frame. The first one wins: the wait below
        // ends only with a new, started SceneManager, not in the menu.
        Scenes.findFirst<RestartLevelButton>(includeInactive: false)!.restartLevel();
        Scenes.findFirst<ExitToMainMenuButton>(includeInactive: false)!.loadMainMenu();
        var first = manager<SceneManager>();
        runUntil(() => manager<SceneManager>() is { IsStarted: true } now && now != first);

        manager<SceneManager>().loadMainMenu(0);
        runUntil(() => Scenes.Active.Name == SceneLoader.MAIN_MENU_SCENE);
        runFrames(5);
        Assert.Equal([SceneLoader.MAIN_MENU_SCENE], Scenes.Loaded.Select(scene => scene.Name));
        // The loader outlives all these changes of scene, unlike the SceneManager, which is a new
        // one for each battle.
        Assert.Same(loader, manager<SceneLoader>());
        Assert.Equal(1, Time.TimeScale);
        Assert.Empty(Logged);
    }

    [Fact]
    public void aRestartedBattleIsLikeTheFirstAndLeavesNothingBehind()
    {
        var first = fight(() => Scenes.load("Test range"));
        // The second battle is a restart out of one that ran in fast forward. Had the speed or
        // anything else carried over, the two descriptions would differ.
        Assert.Equal(first, fight(static () =>
        {
            manager<SceneManager>().fastForwardTime(4);
            runFrames(100);
            manager<SceneManager>().restartLevel(0);
        }));

        var level = findLevel();
        Scenes.load(SceneLoader.MAIN_MENU_SCENE);
        runFrames(5);
        // Only a weak reference is held here, so the collector can take the old level unless
        // something else still points to it.
        GC.Collect();
        Assert.False(level.IsAlive, "Something keeps the old battlefield in memory.");
        Assert.Empty(Logged);
    }

    [Fact]
    public void whoLeavesWhileTheBattleAppearsSeesItFadeOutForGood()
    {
        Scenes.load("Test range");
        runUntil(() => SceneManager.IfPresent is { IsStarted: true });
        runFrames(20);
        var camera = manager<CameraManager>().MainCamera;
        manager<SceneManager>().loadMainMenu(0);
        for (var covered = 0f; camera.exists(); runFrames())
        {
            // The battle is still fading in when the player leaves. The cover may only grow from
            // then on, until the camera is gone with its scene.
            Assert.True(camera.Fade.A >= covered);
            covered = camera.Fade.A;
        }
    }

    /// <summary>Somebody taps whatever he finds, several times and too early, over all screens and through every change of them.</summary>
    [Fact]
    public void whoeverTapsWildlyBreaksNothing()
    {
        // A fixed seed makes the taps themselves repeatable.
        var chance = new Random(1);
        var buttons = new List<Button>();
        var seen = new HashSet<string>();
        // Loading takes real time, so the way into a battle differs.
        for (var i = 0; i < 3000 || (i < 20000 && !Levels.All.Any(level => seen.Contains(level.Name))); i++)
        {
            seen.Add(Scenes.Active.Name);
            buttons.Clear();
            Scenes.findAll(buttons, includeInactive: false);
            // About half the rounds aim at a button, if there is one. The others hit any point of
            // the screen.
            var aim = buttons.Count > 0 && chance.Next(2) == 0
                ? buttons[chance.Next(buttons.Count)].Transform.Position.asVector2()
                : new(chance.Next(Screen.Width), chance.Next(Screen.Height));
            for (var taps = chance.Next(4); taps > 0; taps--)
            {
                Input.touchBegan(1, aim);
                Input.touchEnded(1, aim);
            }

            if (chance.Next(50) == 0) Input.keyPressed(Key.Escape);
            if (chance.Next(50) == 0) Input.releaseAll();
            // Mostly a single frame passes, but in one round of twelve up to 199, so that slow
            // changes can also finish.
            runFrames(chance.Next(12) == 0 ? chance.Next(200) : 1);
        }

        Assert.Superset(new HashSet<string>([SceneLoader.START_MENU_SCENE, SceneLoader.MAIN_MENU_SCENE]), seen);
        Assert.Contains(Levels.All, level => seen.Contains(level.Name));
        Assert.Empty(Logged);
    }

    /// <summary>Twenty seconds of the battle that an action leads to.</summary>
    private static string fight(Action begin)
    {
        // Put into the scene that is about to end. Its destruction sets the seed, so both battles
        // draw the same random numbers from the start.
        new SceneObject("Chance").add<Chance>();
        var old = SceneManager.IfPresent;
        begin();
        // The old manager may still be present and started for some frames, so a different one is
        // required.
        runUntil(() => SceneManager.IfPresent is { IsStarted: true } now && now != old);
        runFrames(1000);
        return Scenes.findFirst<IRunResult>(includeInactive: false)!.describe();
    }

    // Apart, as the test's own method would keep the level alive.
    [MethodImpl(MethodImplOptions.NoInlining)]
    private static WeakReference findLevel() => new(manager<SceneManager>());

    private static T manager<T>() where T : SingletonManager => GlobalManagerRegistry.getManager<T>()!;

    private static void runUntil(Func<bool> isReached)
    {
        for (var frame = 0; !isReached(); frame++)
        {
            // Each wait may take 500 frames at most, then the test fails.
            Assert.True(frame < 500);
            runFrames();
        }
    }

    /// <summary>Begins anew when its scene ends, just before the next one is built.</summary>
    private sealed class Chance : Component
    {
        protected override void onDestroyed() => GameRandom.seed(7);
    }
}
