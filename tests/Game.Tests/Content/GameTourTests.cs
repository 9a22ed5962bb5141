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
        runFrames(2);
    }

    [Fact]
    public void menuLeadsIntoLevelAndBack()
    {
        manager<StartMenuManager>().loadMainMenu();
        runUntil(() => Scenes.Active.Name == SceneLoader.MAIN_MENU_SCENE);
        runFrames();

        var loader = manager<SceneLoader>();
        manager<MainMenuManager>().loadCurrentlySelectedLevel();
        manager<MainMenuManager>().loadCurrentlySelectedLevel();
        runUntil(() => GlobalManagerRegistry.isManagerRegistered<LevelTransitionManager>());
        runFrames();
        var screen = manager<LevelTransitionManager>();
        Assert.Equal("|  Mission 1", screen.MissionNumberText.Text);
        Assert.False(screen.StartButton.SceneObject.Active);

        runUntil(() => loader.IsLevelReady);
        runFrames(10);
        Assert.Equal(["Level Loading Scene", "Test range"], Scenes.Loaded.Select(scene => scene.Name));
        Assert.Equal((0, 30), (Time.TimeScale, Device.TargetFrameRate));
        screen.StartButton.click();
        screen.StartButton.click();
        runUntil(() => manager<SceneManager>().IsStarted);
        Assert.Equal(["Test range"], Scenes.Loaded.Select(scene => scene.Name));
        Assert.Equal((1, 60, true), (Time.TimeScale, Device.TargetFrameRate, manager<CameraManager>().MainCamera.Enabled));

        manager<InGameUIManager>().toggleMainInGameMenu();
        runFrames(20);
        Assert.Equal(0, Time.TimeScale);
        Scenes.findFirst<RestartLevelButton>(includeInactive: false)!.restartLevel();
        Scenes.findFirst<ExitToMainMenuButton>(includeInactive: false)!.loadMainMenu();
        var first = manager<SceneManager>();
        runUntil(() => manager<SceneManager>() is { IsStarted: true } now && now != first);

        manager<SceneManager>().loadMainMenu(0);
        runUntil(() => Scenes.Active.Name == SceneLoader.MAIN_MENU_SCENE);
        runFrames(5);
        Assert.Equal([SceneLoader.MAIN_MENU_SCENE], Scenes.Loaded.Select(scene => scene.Name));
        Assert.Same(loader, manager<SceneLoader>());
        Assert.Equal(1, Time.TimeScale);
        Assert.Empty(Logged);
    }

    private static T manager<T>() where T : SingletonManager => GlobalManagerRegistry.getManager<T>()!;

    private static void runUntil(Func<bool> isReached)
    {
        for (var frame = 0; !isReached(); frame++)
        {
            Assert.True(frame < 500);
            runFrames();
        }
    }
}
