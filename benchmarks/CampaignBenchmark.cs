using System.Diagnostics;
using System.Globalization;
using Redoubt.Content;
using Redoubt.Engine;

namespace Redoubt.Benchmarks;

/// <summary>
/// Code plays all missions in all modes, one after the other in one game, and what is left of them in the main menu is counted:
/// neither memory, nor objects, nor listeners may grow.
/// </summary>
internal static class CampaignBenchmark
{
    private const int Rounds = 3;
    private const float LongestMission = 3600;

    public static void run()
    {
        GameRun.start();
        Leftovers? early = null;
        var missions = 0;
        for (var round = 1; round <= Rounds; round++)
            foreach (var mode in Enum.GetValues<MissionMode>())
            {
                foreach (var mission in Levels.Campaign)
                {
                    play(mission, mode);
                    missions++;
                }

                GameRun.goToMainMenu();
                // Until what was under way has ended.
                for (var frame = 0; frame < 60; frame++) GameRun.runFrame();
                var now = Leftovers.count();
                Console.WriteLine($"campaign: {missions} missions, {GameRun.Seconds / 60:0} minutes, {Log.ErrorCount} errors, {now}");
                // By then everything has been met once.
                if (round == 1) early = now;
                else foreach (var growth in now.findGrowth(early!)) Console.WriteLine($"  {growth}");
            }

        GameRun.end();
    }

    private static void play(Level mission, MissionMode mode)
    {
        Bots.prepareProgress(mission.Name);
        DifficultyManager.TrialMode = mode;
        if (!GameRun.goToMission(mission)) return;
        var start = (GameRun.Seconds, Stopwatch.GetTimestamp());
        var report = Bots.join("wide");
        if (!GameRun.reach($"the end of {mission.Name} in {mode}", () => report.IsOver, LongestMission)) return;
        var speed = (GameRun.Seconds - start.Seconds) / Stopwatch.GetElapsedTime(start.Item2).TotalSeconds;
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{speed:0} times real time  {report.describe()}"));
    }
}
