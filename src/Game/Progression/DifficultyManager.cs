using Redoubt.Engine;

namespace Redoubt;

/// <summary>How hard the player wants it.</summary>
public sealed class DifficultyManager : SingletonManager
{
    public DifficultySettingGroup enemyDifficultySettings = new(1, 1, 1);
    public DifficultySettingGroup playerDifficultySettings = new(1, 1, 1);

    private MissionMode? missionMode;

    static DifficultyManager() => GameLoop.Resetting += () => TrialMode = null;

    /// <summary>Holds for all missions of a developer's run, whatever the player chose.</summary>
    public static MissionMode? TrialMode { get; set; }

    /// <summary>The mode that the player chose for the mission; kept for the whole level once that is known.</summary>
    public MissionMode MissionMode => (missionMode ??= TrialMode ?? loadMissionMode()) ?? MissionMode.Medium;

    public DifficultyLevel DifficultyLevel
    {
        get
        {
            switch (MissionMode)
            {
                case MissionMode.Medium: return DifficultyLevel.Medium;
                case MissionMode.Hard: return DifficultyLevel.Hard;
                case MissionMode.Survival: return DifficultyLevel.Survival;
                default:
                    logException($"No difficulty mapping for mission mode [{MissionMode}]");
                    return DifficultyLevel.Medium;
            }
        }
    }

    public float getEnemyHealthCoefficient() => enemyDifficultySettings[DifficultyLevel];

    public float getPlayerHealthCoefficient() => playerDifficultySettings[DifficultyLevel];

    private static MissionMode? loadMissionMode() => SceneManager.IfPresent is { } level
        ? SceneManager.getMissionData(level.MissionId).SelectedMissionMode
        : null;
}
