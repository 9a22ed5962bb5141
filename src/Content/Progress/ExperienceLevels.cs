namespace Redoubt.Content;

/// <summary>How much a player must score for each level, and the tech points that it pays.</summary>
public static class ExperienceLevels
{
    public static readonly SharedExperiencePointLevelsDefinition All = define(
        // Everybody starts here, so it pays nothing.
        (1200, 0),
        (2900, 5),
        (5000, 5),
        (7500, 5),
        (10500, 5),
        (13900, 5),
        (17800, 6),
        (22100, 6),
        (26800, 6),
        (32000, 6),
        (37600, 6),
        (43700, 6),
        (50200, 6),
        (57100, 6),
        (64500, 6),
        (72300, 6),
        (80600, 6),
        (89300, 6),
        (98400, 7),
        (108000, 7));

    private static SharedExperiencePointLevelsDefinition define(params (int UpTo, int Pays)[] levels) =>
        new([.. levels.Select((level, i) => new ExperiencePointLevel(i == 0 ? 0 : levels[i - 1].UpTo + 1, level.UpTo, level.Pays))]);
}
