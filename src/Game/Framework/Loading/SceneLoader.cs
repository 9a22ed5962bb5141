using Redoubt.Engine;

namespace Redoubt;

/// <summary>
/// Takes the player from scene to scene: into a level behind a loading screen, and out of it through an empty scene, so
/// that a level and what follows never fill the memory together. Lives on a permanent object, as its routines go on
/// across the loads that they ask for.
/// </summary>
public sealed class SceneLoader : SingletonManager
{
    public const string START_MENU_SCENE = "Start Menu";
    public const string MAIN_MENU_SCENE = "Main Menu";
    public const string END_CREDITS_SCENE = "End Credits";
    public const string LEVEL_LOADING_SCENE = "Level Loading Scene";
    public const string MAIN_MENU_LOAD_SCENE = "Load Main Menu Scene";

    /// <summary>Real seconds in which the loading screen comes and goes.</summary>
    private const float FadeTime = 0.5f;

    private bool isLevelReady;

    /// <summary>The way into a level has begun, and its end isn't reached: nobody else may load a scene.</summary>
    public bool IsLoading { get; private set; }

    /// <summary>The last one that the player has gone to since the game was started.</summary>
    public LevelDesc? LastLevel { get; private set; }

    /// <summary>Called when the level has been loaded and waits for the player.</summary>
    public Callback OnLevelReadyCallbacks { get; } = new();

    public bool IsLevelReady
    {
        get => isLevelReady;
        set
        {
            if (isLevelReady == value) return;
            isLevelReady = value;
            if (value) OnLevelReadyCallbacks.invoke();
        }
    }

    /// <summary>Ignored while another load is under way.</summary>
    public void loadLevelASync(LevelDesc level)
    {
        if (IsLoading) return;
        if (!Scenes.isDefined(level.SceneName))
        {
            // The menu stays, instead of a loading screen that never ends.
            logException($"There is no scene [{level.SceneName}] for the mission [{level.MissionName}]");
            return;
        }

        IsLoading = true;
        LastLevel = level;
        startRoutine(showLoadingScreen(level));
    }

    /// <summary>The player is ready as well.</summary>
    public void onStartNewLevelClicked()
    {
        if (!isLevelReady) return;
        isLevelReady = false;
        LevelTransitionManager.Instance.fadeOut(FadeTime, () => startRoutine(startLevel()));
    }

    public static void restartCurrentScene() => Scenes.load(Scenes.Active.Name);

    public void returnToMainMenu() => leaveLevel(MAIN_MENU_SCENE);

    public void showEndGameCredits() => leaveLevel(END_CREDITS_SCENE);

    private void leaveLevel(string finalScene)
    {
        Time.TimeScale = 1;
        startRoutine(loadSceneViaEmptySceneAsync(finalScene));
    }

    private IEnumerator<Wait?> showLoadingScreen(LevelDesc level)
    {
        freeMemory();
        isLevelReady = false;
        var menu = Scenes.Active;
        var load = Scenes.loadAdditive(LEVEL_LOADING_SCENE);
        while (!load.IsDone) yield return null;
        LevelTransitionManager.Instance
            .initialise(level, FadeTime, () => startRoutine(loadLevel(level, menu)));
    }

    private IEnumerator<Wait?> loadLevel(LevelDesc level, Scene menu)
    {
        if (SceneTransitionMusicManager.IfPresent is { } music)
            yield return Yielders.getWaitScaled(MusicManager.CrossFadeTimeSeconds);
        yield return startRoutine(unloadScene(menu));
        var load = Scenes.loadAdditive(level.SceneName);
        while (!load.IsDone || Graphics.IsLoadingPictures) yield return null;
        freeMemory();
        IsLoading = false;
        IsLevelReady = true;
    }

    private IEnumerator<Wait?> startLevel()
    {
        yield return startRoutine(unloadScene(Scenes.find(LEVEL_LOADING_SCENE)!));
        SceneManager.IfPresent?.startLevel();
    }

    private IEnumerator<Wait?> unloadScene(Scene scene)
    {
        var unload = Scenes.unload(scene.Name);
        while (!unload.IsDone) yield return null;
        if (scene.IsLoaded) logException($"originalScene [{scene.Name}] wasn't successfuly unloaded");
    }

    private IEnumerator<Wait?> loadSceneViaEmptySceneAsync(string finalScene)
    {
        isLevelReady = false;
        foreach (var name in (string[])[MAIN_MENU_LOAD_SCENE, finalScene])
        {
            var load = Scenes.load(name);
            while (!load.IsDone) yield return null;
            freeMemory();
        }
    }

    /// <summary>At the seams between scenes nobody notices the pause.</summary>
    private static void freeMemory() => GC.Collect();
}
