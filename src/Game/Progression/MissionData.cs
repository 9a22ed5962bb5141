/*
 * Holds a mission's chosen mode and, in DataByMissionMode, its completions and best scores by
 * mode. Its methods change only memory, so whoever calls them must pass the record to
 * PersistenceManager.save with the mission's id.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Redoubt;

/// <summary>What is kept of a mission between games.</summary>
public sealed class MissionData : ISavedRecord, IJsonOnDeserialized
{
    public static string FileName => "mdl.dat";

    /// <summary>
    /// A file without this property fails with a JsonException, which PersistenceManager answers
    /// with a fresh record.
    /// </summary>
    [JsonRequired]
    public MissionMode SelectedMissionMode { get; set; } = MissionMode.Medium;

    [JsonRequired]
    public DataByMissionMode DataByMissionMode { get; set; } = new();

    public void setMissionCompleted(MissionMode mode) => DataByMissionMode.setMissionCompleted(mode);

    public bool isMissionCompleted(MissionMode mode) => DataByMissionMode.isMissionCompleted(mode);

    /// <summary>Survival is no part of the campaign.</summary>
    public bool isMissionCompleteInCampaignMode() => isMissionCompleted(MissionMode.Medium) || isMissionCompleted(MissionMode.Hard);

    public int getBestScore(MissionMode mode) => DataByMissionMode.getBestScore(mode);

    public bool replaceScoreIfBest(MissionMode mode, int score) => DataByMissionMode.replaceScoreIfBest(mode, score);

    public void resetMissionProgress() => DataByMissionMode.reset();

    /// <summary>Only a damaged file knows other modes.</summary>
    void IJsonOnDeserialized.OnDeserialized()
    {
        // IsDefined accepts only single named modes: 2 is Hard and passes, but 3, Medium and Hard
        // together, has no name and is refused. The loader catches the exception and starts the
        // mission afresh.
        if (!Enum.IsDefined(SelectedMissionMode)) throw new JsonException($"There is no mode {SelectedMissionMode}.");
    }
}
