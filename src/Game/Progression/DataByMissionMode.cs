using System.Text.Json;
using System.Text.Json.Serialization;

namespace Redoubt;

/// <summary>Three lists side by side: entry i of each belongs to the mode at i. That is their form in saved files.</summary>
public sealed partial class DataByMissionMode : IJsonOnDeserialized
{
    public List<MissionMode> MissionModes { get; init; } = [];

    public List<int> BestScores { get; init; } = [];

    public List<bool> MissionsCompleted { get; init; } = [];

    /// <summary>Only a damaged file has lists of different lengths, or lacks one.</summary>
    void IJsonOnDeserialized.OnDeserialized()
    {
        if (MissionModes?.Count is not { } entries || BestScores?.Count != entries || MissionsCompleted?.Count != entries)
            throw new JsonException("The lists of the mission's modes don't belong together.");
    }

    public bool isMissionCompleted(MissionMode mode) => MissionModes.IndexOf(mode) is >= 0 and var entry && MissionsCompleted[entry];

    public void setMissionCompleted(MissionMode mode)
    {
        var entry = MissionModes.IndexOf(mode);
        if (entry >= 0)
        {
            MissionsCompleted[entry] = true;
            return;
        }

        MissionModes.Add(mode);
        BestScores.Add(0);
        MissionsCompleted.Add(true);
    }
}
