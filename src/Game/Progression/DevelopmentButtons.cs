using Redoubt.Engine;

namespace Redoubt;

/// <summary>Moves the player's progress about without playing. Only developers get these buttons.</summary>
public sealed class DevelopmentButtons : EnhancedBehaviour
{
    /// <summary>Just over the threshold, so that a second press goes one further. Pays the level's tech points.</summary>
    public void addExperienceLevel() => changeExperience(level => (int)level.Max + 2);

    public void removeExperienceLevel() => changeExperience(level => Math.Max(0, (int)level.Min - 2));

    public void addTechPoints(int amount) => TechPointsManager.Instance.Points += amount;

    public void removeTechPoints() => TechPointsManager.Instance.Points = 0;

    /// <summary>All that the menu offers, as won in Hard. Chosen modes and scores stay.</summary>
    public void unlockAllMissions()
    {
        for (var mission = 1; mission <= MainMenuManager.Instance.TotalNumberOfLevels; mission++)
        {
            var record = SceneManager.getMissionData(mission);
            record.setMissionCompleted(MissionMode.Hard);
            PersistenceManager.save(mission, record);
        }

        MainMenuManager.Instance.refreshLevelUnlockedStatus();
    }

    /// <summary>Tech points and research stay.</summary>
    public void resetMissionProgress()
    {
        ExperiencePointsManager.Instance.Points = 0;
        ExperiencePointsManager.Instance.saveExperiencePointsToDisk();
        ExperiencePointsManager.resetMissionProgress();
        MainMenuManager.Instance.refreshLevelUnlockedStatus();
    }

    public void deleteDiscoveredUnits()
    {
        Log.info("Deleting discovered units");
        DiscoveryManager.Instance.removeAllDiscoveredUnitsAndSave();
    }

    private void changeExperience(Func<Range, int> choosePoints)
    {
        var experience = ExperiencePointsManager.Instance;
        if (experience.getExperiencePointRangeForLevel(experience.getCurrentExperienceLevel()) is not { } level) return;
        experience.Points = choosePoints(level);
        experience.saveExperiencePointsToDisk();
    }
}
