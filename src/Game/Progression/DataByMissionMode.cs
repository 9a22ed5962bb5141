using System.Text.Json;
using System.Text.Json.Serialization;

namespace Redoubt;

/// <summary>Three lists side by side: entry i of each belongs to the mode at i. That is their form in saved files.</summary>
public sealed class DataByMissionMode : IJsonOnDeserialized
{
    [JsonRequired]
    public List<MissionMode> MissionModes { get; set; } = [];

    [JsonRequired]
    public List<int> BestScores { get; set; } = [];

    [JsonRequired]
    public List<bool> MissionsCompleted { get; set; } = [];

    /// <summary>Only a damaged file has lists of different lengths, or a mode twice.</summary>
    void IJsonOnDeserialized.OnDeserialized()
    {
        if (BestScores.Count != MissionModes.Count || MissionsCompleted.Count != MissionModes.Count
            || MissionModes.Distinct().Count() != MissionModes.Count)
            throw new JsonException("The lists of the mission's modes don't belong together.");
    }

    public bool isMissionCompleted(MissionMode mode) => MissionModes.IndexOf(mode) is >= 0 and var entry && MissionsCompleted[entry];

    public void setMissionCompleted(MissionMode mode) => MissionsCompleted[getOrAddEntry(mode)] = true;

    public int getBestScore(MissionMode mode) => MissionModes.IndexOf(mode) is >= 0 and var entry ? BestScores[entry] : 0;

    /// <summary>Whether it is a new best. The mode's first score always is.</summary>
    public bool replaceScoreIfBest(MissionMode mode, int score)
    {
        var isFirst = !MissionModes.Contains(mode);
        var entry = getOrAddEntry(mode);
        if (!isFirst && BestScores[entry] >= score) return false;
        BestScores[entry] = score;
        return true;
    }

    public void reset()
    {
        MissionModes.Clear();
        BestScores.Clear();
        MissionsCompleted.Clear();
    }

    private int getOrAddEntry(MissionMode mode)
    {
        if (MissionModes.IndexOf(mode) is >= 0 and var entry) return entry;
        MissionModes.Add(mode);
        BestScores.Add(0);
        MissionsCompleted.Add(false);
        return MissionModes.Count - 1;
    }
}
