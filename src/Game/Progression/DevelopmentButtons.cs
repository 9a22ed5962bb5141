using Redoubt.Engine;

namespace Redoubt;

/// <summary>Moves the player's progress about without playing. Only developers get these buttons.</summary>
public sealed class DevelopmentButtons : InjectableEnhancedBehaviour
{
    [InjectManager] private ExperiencePointsManager experiencePointsManager = null!;
    [InjectManager] private TechPointsManager techPointsManager = null!;
    [InjectManager] private DiscoveryManager discoveryManager = null!;
    [InjectManager] private MainMenuManager mainMenuManager = null!;

    /// <summary>Just over the threshold, so that a second press goes one further. Pays the level's tech points.</summary>
    public void addExperienceLevel() => changeExperience(level => (int)level.Max + 2);

    public void removeExperienceLevel() => changeExperience(level => Math.Max(0, (int)level.Min - 2));

    public void addTechPoints(int amount) => techPointsManager.Points += amount;

    public void removeTechPoints() => techPointsManager.Points = 0;

    /// <summary>All that the menu offers, as won in Hard. Chosen modes and scores stay.</summary>
    public void unlockAllMissions()
    {
        for (var mission = 1; mission <= mainMenuManager.TotalNumberOfLevels; mission++)
        {
            var record = SceneManager.getMissionData(mission);
            record.setMissionCompleted(MissionMode.Hard);
            PersistenceManager.save(mission, record);
        }

        mainMenuManager.refreshLevelUnlockedStatus();
    }

    /// <summary>Tech points and research stay.</summary>
    public void resetMissionProgress()
    {
        experiencePointsManager.Points = 0;
        experiencePointsManager.saveExperiencePointsToDisk();
        ExperiencePointsManager.resetMissionProgress();
        mainMenuManager.refreshLevelUnlockedStatus();
    }

    public void deleteDiscoveredUnits()
    {
        Log.info("Deleting discovered units");
        discoveryManager.removeAllDiscoveredUnitsAndSave();
    }

    private void changeExperience(Func<Range, int> choosePoints)
    {
        if (experiencePointsManager.getExperiencePointRangeForLevel(experiencePointsManager.getCurrentExperienceLevel()) is not { } level) return;
        experiencePointsManager.Points = choosePoints(level);
        experiencePointsManager.saveExperiencePointsToDisk();
    }
}
