namespace Redoubt;

/// <summary>What is kept of a mission between games.</summary>
public sealed partial class MissionData
{
    public MissionMode SelectedMissionMode { get; set; } = MissionMode.Medium;

    public DataByMissionMode DataByMissionMode { get; init; } = new();

    public void setMissionCompleted(MissionMode mode) => DataByMissionMode.setMissionCompleted(mode);

    public bool isMissionCompleted(MissionMode mode) => DataByMissionMode.isMissionCompleted(mode);

    /// <summary>Survival is no part of the campaign.</summary>
    public bool isMissionCompleteInCampaignMode() => isMissionCompleted(MissionMode.Medium) || isMissionCompleted(MissionMode.Hard);

    public int getBestScore(MissionMode mode) => DataByMissionMode.getBestScore(mode);

    public bool replaceScoreIfBest(MissionMode mode, int score) => DataByMissionMode.replaceScoreIfBest(mode, score);

    public void resetMissionProgress() => DataByMissionMode.reset();
}
