using System.Diagnostics;
using System.Numerics;
using Redoubt.Content;
using Redoubt.Engine;

namespace Redoubt.Benchmarks;

/// <summary>Wild input over all screens and missions, while code plays half of the battles to their end.</summary>
internal static class TourBenchmark
{
    private const float SecondsForEachMission = 1200;

    /// <summary>Then he is led back into the battle.</summary>
    private const float LongestStayInMenus = 20;

    /// <summary>Outside of the menu, until somebody does what a lesson may be waiting for.</summary>
    private const float LongestPause = 240;

    private const float LongestDebrief = 60;

    private static readonly Key[] keys = Enum.GetValues<Key>();
    private static readonly Vector2[] windows = [new(1280, 720), new(1920, 1080), new(1024, 768), new(2560, 1080)];
    private static readonly List<Button> buttons = [];
    private static readonly List<UnitSelector> selectors = [];
    private static readonly Dictionary<string, double> visits = [];
    private static Random chance = new();

    public static void run()
    {
        chance = new(GameRun.Seed);
        // As players have it.
        Log.IsDevelopment = false;
        Tutorials.AreShown = true;
        GameRun.start();
        var clock = Stopwatch.StartNew();
        // From the first screen a player finds his own way.
        play(LongestStayInMenus);
        foreach (var mission in Levels.Campaign)
        {
            Bots.prepareProgress(mission.Name);
            for (var end = GameRun.Seconds + SecondsForEachMission; GameRun.Seconds < end && GameRun.goToMission(mission);)
            {
                if (chance.Next(2) == 0) beginLongBattle();
                play((float)(end - GameRun.Seconds));
            }

            win();
        }

        Console.WriteLine($"tour: {GameRun.Seconds / 60:0} minutes in {clock.Elapsed.TotalMinutes:0.0}, {Log.ErrorCount} errors");
        foreach (var (scene, seconds) in visits) Console.WriteLine($"  {scene,-30}{seconds,6:0} s");
        GameRun.end();
    }

    private static void play(float seconds)
    {
        double paused = 0, away = 0;
        var wasAdvised = false;
        for (var end = GameRun.Seconds + seconds; GameRun.Seconds < end && away < LongestStayInMenus;)
        {
            var before = GameRun.Seconds;
            var level = SceneManager.IfPresent;
            var scene = Scenes.Active.Name + (level switch
            {
                { IsMissionComplete: true } => ", won",
                { IsMissionFailed: true } => ", lost",
                _ => "",
            });
            act();
            Hand.wait(chance.Next(12) == 0 ? chance.Next(200) : chance.Next(4));
            var passed = GameRun.Seconds - before;
            visits[scene] = visits.GetValueOrDefault(scene) + passed;
            var isFighting = SceneManager.IfPresent is { IsStarted: true };
            away = isFighting ? 0 : away + passed;
            // The pause menu has a way out at any time.
            var isHeld = isFighting && Time.TimeScale == 0;
            if (!isHeld) (paused, wasAdvised) = (0, false);
            else if (InGameUIManager.IfPresent is { IsInGameMenuOpen: false }) paused += passed;
            if (paused <= LongestPause) continue;
            // The next lesson may follow at once, so only the second time counts.
            if (wasAdvised) Log.error("Nothing ends this pause.");
            Hand.followAdvice();
            wasAdvised = true;
            paused = 0;
        }

        Input.releaseAll();
    }

    /// <summary>Else nobody would ever see a late wave.</summary>
    private static void beginLongBattle()
    {
        Bots.join("wide");
        buttons.Clear();
        InGameUIManager.Instance.InGameMenu!.SceneObject.getComponentsInChildren(buttons, includeInactive: true);
        foreach (var button in buttons)
            if (button.SceneObject.getComponent<ExitToMainMenuButton>() is not null || button.SceneObject.getComponent<RestartLevelButton>() is not null)
                button.SceneObject.Active = false;
    }

    /// <summary>Whoever taps like that hardly ever sees a victory, and what follows the last one.</summary>
    private static void win()
    {
        if (SceneManager.IfPresent is not { IsStarted: true, IsLeaving: false, IsBattleOver: false } level || !GameRun.awaitCommandCentre(level)) return;
        level.UnitToProtect!.IsShielded = true;
        level.onLevelCompleted();
        play(LongestDebrief);
    }

    private static void act()
    {
        var finger = chance.NextInt64(Input.MiddleMouseButton, 3);
        switch (chance.Next(20))
        {
            case < 11:
                var aim = findAim();
                for (var taps = chance.Next(1, 4); taps > 0; taps--)
                {
                    Input.touchBegan(finger, aim);
                    Hand.wait(chance.Next(3));
                    Input.touchEnded(finger, aim);
                }

                break;
            case < 14:
                // Sometimes it never ends, so that several fingers are down.
                Input.touchBegan(finger, findAim());
                for (var moves = chance.Next(1, 20); moves > 0; moves--)
                {
                    Input.touchMoved(finger, findPlace());
                    Hand.wait(1);
                }

                if (chance.Next(3) > 0) Input.touchEnded(finger, findPlace());
                else if (chance.Next(2) > 0) Input.touchCancelled(finger);
                break;
            case < 16:
                Input.mouseMoved(findAim());
                Input.wheelTurned(chance.Next(-5, 6));
                break;
            case < 19:
                var key = chance.Next(4) == 0 ? Key.Escape : keys[chance.Next(keys.Length)];
                Input.keyPressed(key);
                Hand.wait(chance.Next(3));
                Input.keyReleased(key);
                break;
            case var _ when chance.Next(4) == 0:
                Screen.Size = windows[chance.Next(windows.Length)];
                break;
            default:
                Input.releaseAll();
                Input.mouseLeft();
                // The system had better things to do.
                GameRun.runFrame(chance.NextSingle());
                break;
        }
    }

    private static Vector2 findPlace() => new(chance.Next(Screen.Width), chance.Next(Screen.Height));

    private static Vector2 findAim()
    {
        if (chance.Next(4) == 0)
        {
            selectors.Clear();
            Scenes.findAll(selectors, includeInactive: false);
            if (selectors.Count > 0)
                return Hand.find(selectors[chance.Next(selectors.Count)].Position);
        }

        buttons.Clear();
        Scenes.findAll(buttons, includeInactive: false);
        // Some lessons wait for a tower: whoever has found a platform must have a chance to buy one.
        if (InGameUIManager.IfPresent is { IsUnitMenuOpen: true } && chance.Next(2) == 0)
            buttons.RemoveAll(button => button.SceneObject.getComponentInParents<ActionButton>(includeSelf: true) is null);
        if (buttons.Count == 0 || chance.Next(3) == 0) return findPlace();
        return Hand.find(buttons[chance.Next(buttons.Count)]);
    }
}
