/*
 * Plays each campaign mission, or only the one named in MISSION, once per mode, plan and seed, and
 * prints one table row per mission. run lists the battles by mission, then column, then seed; play
 * starts a game process for each of them, several at a time, and describe shortens its output to
 * one entry. Results come back in the order of the list, so the loop needs no key to tell where
 * one belongs: it counts them into rows. getShareOfLastWave adds a figure from the mission's own
 * data, without any battle.
 */
using System.Collections.Concurrent;
using System.Diagnostics;
using System.Text.RegularExpressions;
using Redoubt.Content;

namespace Redoubt.Benchmarks;

/// <summary>Lets bots play the missions, each battle in a process of its own, and prints how hard they were.</summary>
internal static partial class BalanceBenchmark
{
    private const int Seeds = 3;
    private const int NearTheEndOfTheRoad = 90;

    private static readonly (MissionMode Mode, string Plan)[] columns =
    [
        (MissionMode.Medium, "wide"), (MissionMode.Medium, "high"), (MissionMode.Medium, "careless"), (MissionMode.Medium, "hasty"),
        (MissionMode.Hard, "whole"), (MissionMode.Survival, "whole"),
    ];

    public static void run()
    {
        var wanted = Environment.GetEnvironmentVariable("MISSION");
        var missions = Levels.Campaign.Where(mission => wanted is null || mission.Name == wanted).ToArray();
        // Builds once for all.
        play("--help");
        var battles = (from mission in missions from column in columns from seed in Enumerable.Range(GameRun.Seed, Seeds) select (mission, column, seed)).ToArray();
        // One after the other, so that the first missions are told first.
        var results = Partitioner.Create(battles, EnumerablePartitionerOptions.NoBuffering).AsParallel().AsOrdered()
            .WithMergeOptions(ParallelMergeOptions.NotBuffered)
            .Select(battle => describe(play("--headless", "--scene", battle.mission.Name, "--mode", $"{battle.column.Mode}",
                "--bot", battle.column.Plan, "--seed", $"{battle.seed}")));

        Console.WriteLine("""
            For each seed: lowest health of the command centre in percent and, in brackets, the waves that hurt it, destroyed a tower
            or came to the end of the road; or L and the wave in which the battle was lost. "Last" is what the last wave pays of all credits.

            """);
        Console.WriteLine($"{"",-15}{"last",4}  {string.Concat(columns.Select(column => $"{column.Mode + " " + column.Plan,-24}"))}".TrimEnd());
        var row = new List<string>();
        foreach (var result in results)
        {
            row.Add(result);
            // With 6 columns and 3 seeds a row is full at 18 results; it then belongs to the first
            // mission still left in missions.
            if (row.Count < columns.Length * Seeds) continue;
            var mission = missions[0];
            missions = missions[1..];
            Console.WriteLine($"{mission.Name,-15}{getShareOfLastWave(mission),3}%  {string.Concat(row.Chunk(Seeds).Select(cell => $"{string.Join(' ', cell),-24}"))}".TrimEnd());
            row.Clear();
        }
    }

    private static int getShareOfLastWave(Level mission)
    {
        int[] pay = [.. mission.Waves.Select(wave => WaveGroup.parse(wave).Sum(group => group.Number * group.Kind!.Values.Credits))];
        // With 1000 credits at the start and waves that pay 100, 300 and 600, the last gives 600
        // of 2000, so 30.
        return (int)MathF.Round(100f * pay[^1] / (mission.Credits.Campaign + pay.Sum()));
    }

    private static string describe(string output)
    {
        if (!output.Contains(" errors=0 ")) return "FAULTY";
        // Keeps the first value of a name that is printed twice, because ToDictionary throws on a
        // repeated key.
        var values = Value().Matches(output).DistinctBy(value => value.Groups[1].Value).ToDictionary(value => value.Groups[1].Value, value => value.Groups[2].Value);
        if (values["result"] != "won") return "L" + values["waves"].Split('/')[0];
        // Zip joins the three lists wave by wave, and a wave counts once however many of the
        // conditions it meets.
        var dangers = read("fronts").Zip(read("lows"), read("losses")).Count(wave => wave.First >= NearTheEndOfTheRoad || wave.Second < 100 || wave.Third > 0);
        return $"{read("lows").Min()}({dangers})";

        IEnumerable<int> read(string name) => values[name].Split(',').Select(int.Parse);
    }

    private static string play(params string[] options)
    {
        using var game = Process.Start(new ProcessStartInfo("./play", options) { RedirectStandardOutput = true })!;
        // Read before waiting: a game that fills the pipe would block, and WaitForExit would never
        // return.
        var output = game.StandardOutput.ReadToEnd();
        game.WaitForExit();
        return output;
    }

    [GeneratedRegex(@"(\w+)=(\[.*?\]|\S+)")]
    private static partial Regex Value();
}
