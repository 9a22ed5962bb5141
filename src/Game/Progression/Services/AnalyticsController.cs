using Redoubt.Engine;

namespace Redoubt;

/// <summary>Tells how levels go. No service is connected: the events end in the log.</summary>
public static class AnalyticsController
{
    /// <summary>A menu counts as a level, too.</summary>
    public static void onLevelStart() => Log.info($"Level started: [{Scenes.Active.Name}]");

    public static void onLevelStart(MissionMode mode) => Log.info($"Level started: [{Scenes.Active.Name}] {mode}");

    public static void onWaveStart(int waveNumber, MissionMode mode) => Log.info($"Wave started: [{Scenes.Active.Name}] {mode}, wave {waveNumber}");

    public static void onLevelComplete(MissionMode mode) => Log.info($"Level complete: [{Scenes.Active.Name}] {mode}");

    public static void onLevelFail(int waveReached, MissionMode mode) =>
        Log.info($"Level failed: [{Scenes.Active.Name}] {mode}, wave {waveReached}");
}
