namespace Redoubt;

public sealed partial class DifficultyManager
{
    private MissionMode? missionMode;

    /// <summary>The mode that the player chose for the mission; kept for the whole level once that is known.</summary>
    public MissionMode MissionMode => (missionMode ??= loadMissionMode()) ?? MissionMode.Medium;

    private static MissionMode? loadMissionMode() => GlobalManagerRegistry.getManager<SceneManager>() is { } level
        ? SceneManager.getMissionData(level.MissionId).SelectedMissionMode
        : null;
}
