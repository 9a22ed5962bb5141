using Redoubt.Engine;

namespace Redoubt;

/// <summary>All experience levels, the first one being level 1. The points of each begin where those of the one before end.</summary>
public sealed class SharedExperiencePointLevelsDefinition(IReadOnlyList<ExperiencePointLevel> experiencePointLevels)
{
    /// <summary>Who has more points than the table knows stays at the highest level.</summary>
    public int getCurrentExperienceLevelForPoints(int points)
    {
        for (var i = 0; i < experiencePointLevels.Count; i++)
        {
            if (points <= experiencePointLevels[i].MaxPoints) return i + 1;
        }

        return experiencePointLevels.Count;
    }

    /// <summary>From the top of the level before to the top of this one; none for a level that doesn't exist.</summary>
    public Range? getExperiencePointLevelRange(int level)
    {
        if (level < 1 || level > experiencePointLevels.Count)
        {
            Log.error($"requested experience point level [{level}] is out of range [{experiencePointLevels.Count}]");
            return null;
        }

        return new Range(level == 1 ? 0 : experiencePointLevels[level - 2].MaxPoints, experiencePointLevels[level - 1].MaxPoints);
    }

    /// <summary>What all levels above the old one pay, up to the new one. Falling back neither pays nor costs.</summary>
    public int getTechPointsForMovingBetweenLevels(int oldLevel, int newLevel)
    {
        var sum = 0;
        for (var i = oldLevel; i < newLevel; i++) sum += experiencePointLevels[i].UnlockTechPointsAwarded;
        return sum;
    }
}
