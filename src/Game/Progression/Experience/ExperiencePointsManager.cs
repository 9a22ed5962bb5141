namespace Redoubt;

/// <summary>
/// The sum of all that the player has scored, and the level that it means. A higher level pays tech points. The points are saved
/// by whoever changes them, when he has finished; only a payment saves them by itself, or the same level could pay twice.
/// </summary>
public sealed class ExperiencePointsManager : SingletonManager
{
    public SharedExperiencePointLevelsDefinition sharedExperiencePointLevelsDefinition = null!;

    private ExperiencePoints? experiencePoints;

    /// <summary>Handlers get the new points.</summary>
    public Callback<int> OnExperiencePointsChangedCallback { get; } = new();

    public int Points
    {
        get => Record.Number;
        set
        {
            if (Record.Number == value) return;
            if (value < 0) logError($"Experience points cannot go negative [{value}]");
            var oldLevel = getCurrentExperienceLevel();
            Record.Number = Math.Max(0, value);
            var techPoints = sharedExperiencePointLevelsDefinition.getTechPointsForMovingBetweenLevels(oldLevel, getCurrentExperienceLevel());
            if (techPoints > 0) saveExperiencePointsToDisk();
            OnExperiencePointsChangedCallback.invoke(Record.Number);
            if (techPoints > 0) TechPointsManager.Instance.addTechPoints(techPoints);
        }
    }

    private ExperiencePoints Record => experiencePoints ??= load();

    public int getCurrentExperienceLevel() => sharedExperiencePointLevelsDefinition.getCurrentExperienceLevelForPoints(Points);

    public Range? getExperiencePointRangeForLevel(int level) => sharedExperiencePointLevelsDefinition.getExperiencePointLevelRange(level);

    public void saveExperiencePointsToDisk() => PersistenceManager.save(Record);

    /// <summary>Whether it is a new best.</summary>
    public static bool updateBestScoreForLevel(int missionId, int score, MissionMode mode)
    {
        var record = SceneManager.getMissionData(missionId);
        if (!record.replaceScoreIfBest(mode, score)) return false;
        PersistenceManager.save(missionId, record);
        return true;
    }

    /// <summary>No mission is won any more. The chosen modes stay.</summary>
    public static void resetMissionProgress()
    {
        for (var missionId = 1; missionId <= SceneManager.LastMissionId; missionId++)
        {
            if (PersistenceManager.loadMissionData(missionId) is not { } record) continue;
            record.resetMissionProgress();
            PersistenceManager.save(missionId, record);
        }
    }

    protected override void onRegistered()
    {
        base.onRegistered();
        PersistenceManager.OnSerialisedDataDeletedCallback.add(forget);
    }

    protected override void onDestroyed()
    {
        base.onDestroyed();
        PersistenceManager.OnSerialisedDataDeletedCallback.remove(forget);
    }

    /// <summary>A file changed by hand may hold less than nothing, or more than can be added to.</summary>
    private static ExperiencePoints load() =>
        new() { Number = Math.Clamp(PersistenceManager.load<ExperiencePoints>()?.Number ?? 0, 0, 1_000_000_000) };

    private void forget() => experiencePoints = null;
}
