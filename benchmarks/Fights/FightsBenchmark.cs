using System.Diagnostics;
using Redoubt.Content;
using Redoubt.Engine;

namespace Redoubt.Benchmarks;

/// <summary>
/// Bots play all missions in all modes, some disturbed by wild orders, while code watches everybody on the battlefield: what
/// goes wrong there is soon over, and nobody who looks at results ever sees it.
/// </summary>
internal static class FightsBenchmark
{
    private const int Battles = 66;

    /// <summary>Seconds.</summary>
    private const float LongestBattle = 5400, LongestSiege = 900;

    public static void run()
    {
        var mission = Environment.GetEnvironmentVariable("MISSION");
        var clock = Stopwatch.StartNew();
        var figures = new FightFigures();
        var (battles, errors) = (0, 0);
        foreach (var fight in Enumerable.Range(GameRun.Seed, Battles).Select(static number => new Fight(number)))
        {
            if (mission is not null && fight.Mission.Name != mission) continue;
            GameRun.start();
            Bots.prepareProgress(fight.Mission.Name);
            DifficultyManager.TrialMode = fight.Mode;
            GameRandom.seed(fight.Number);
            if (GameRun.goToMission(fight.Mission)) play(fight, figures);
            GameRun.end();
            battles++;
            errors += Log.ErrorCount;
            // Each battle in a game of its own is the same whatever was fought before.
            GameLoop.reset();
        }

        Console.WriteLine($"fights: {battles} battles, {GameRun.Seconds / 60:0} minutes in {clock.Elapsed.TotalMinutes:0.0}, {figures}, {errors} errors");
    }

    private static void play(Fight fight, FightFigures figures)
    {
        var level = SceneManager.Instance;
        var report = Bots.join(fight.Plan);
        var watch = new FightWatch(fight, figures);
        var stranger = fight.IsWild ? new WildPlayer(fight.Number) : null;
        GameRun.reach($"the end of {fight}", () =>
        {
            if (level.IsBattleOver) return report.IsOver;
            if (fight.IsSiege) level.UnitToProtect?.IsShielded = TimeManager.TimeSinceLevelLoaded < LongestSiege;
            watch.look();
            stranger?.act();
            return false;
        }, LongestBattle);
    }
}
