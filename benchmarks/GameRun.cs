using Redoubt.Content;
using Redoubt.Engine;

namespace Redoubt.Benchmarks;

/// <summary>The whole game without a window, led through its scenes as a player would go. Says so when it doesn't get there.</summary>
internal static class GameRun
{
    private const float FrameTime = 1f / 60;
    private const float LongestWay = 60;

    private static string place = "";

    /// <summary>Simulated seconds.</summary>
    public static double Seconds { get; private set; }

    /// <summary>Chosen by the variable SEED.</summary>
    public static int Seed => int.TryParse(Environment.GetEnvironmentVariable("SEED"), out var seed) ? seed : 1;

    public static void start()
    {
        Device.SaveFolder = Directory.CreateTempSubdirectory("redoubt-").FullName;
        GameRandom.seed(Seed);
        Log.Written += (_, _) => Console.Error.WriteLine($"  after {Seconds:0.0} s, in {place}");
        GameContent.define();
        Scenes.load(GameContent.FirstScene);
    }

    public static void end()
    {
        GameLoop.shutDown();
        PersistenceManager.close();
        Directory.Delete(Device.SaveFolder, recursive: true);
    }

    public static void runFrame(float seconds = FrameTime)
    {
        place = Scenes.Active.Name;
        Seconds += seconds;
        GameLoop.runFrame(seconds);
    }

    public static bool reach(string goal, Func<bool> isReached, float longest = LongestWay)
    {
        for (var end = Seconds + longest; !isReached(); runFrame())
        {
            if (Seconds < end) continue;
            Log.error($"Stuck on the way to {goal} at a time scale of {Time.TimeScale}.");
            return false;
        }

        return true;
    }

    /// <summary>From wherever the game is. As long as another change of scenes is under way, the wish must be repeated.</summary>
    public static bool goToMainMenu() => reach("the main menu", () =>
    {
        if (Scenes.Active.Name == SceneLoader.MAIN_MENU_SCENE && SceneLoader.IfPresent is { IsLoading: false }) return true;
        if (LevelTransitionManager.IfPresent is { StartButton.SceneObject.Active: true } screen) screen.StartButton.click();
        if (SceneManager.IfPresent is { IsStarted: true } level) level.loadMainMenu(0);
        StartMenuManager.IfPresent?.loadMainMenu();
        EndGameCreditManager.IfPresent?.showCreditsButton.click();
        EndGameCreditManager.IfPresent?.skipCreditsButton.click();
        return false;
    });

    /// <summary>In some missions it lands first, and no menu may hold it up.</summary>
    public static bool awaitCommandCentre(SceneManager level) => reach("the command centre", () =>
    {
        if (level.UnitToProtect is not null) return true;
        // The menu stays open for a player who has turned to another window.
        if (!Input.IsAttended) Hand.press(Key.A);
        InGameUIManager.Instance.hideInGameMenu();
        return false;
    });

    public static bool goToMission(Level mission)
    {
        if (!goToMainMenu()) return false;
        var isReady = reach(mission.Name, () =>
        {
            if (MainMenuManager.IfPresent is { IsFirstActivated: true } menu) menu.startLevel(mission.Description);
            // From a way out of the menu that had begun already.
            StartMenuManager.IfPresent?.loadMainMenu();
            return LevelTransitionManager.IfPresent is { StartButton.SceneObject.Active: true };
        });
        if (!isReady) return false;
        LevelTransitionManager.Instance.StartButton.click();
        return reach($"the start of {mission.Name}", () => SceneManager.IfPresent is { IsStarted: true } && Scenes.Loaded.Count == 1);
    }
}
