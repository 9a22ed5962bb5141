namespace Redoubt.Content;

/// <summary>What a player of a first campaign has reached before a mission: he has won all missions before it, once and on Medium.</summary>
internal static class Progress
{
    private const int ScoreForEachWave = 100;

    /// <summary>Outpost held, and no quick repair.</summary>
    private const int Bonuses = 1000;

    /// <summary>Ids of research in the order in which a sensible player buys it.</summary>
    private static readonly int[] wishes = [420, 100, 0, 300, 330, 30, 10, 310, 400, 110, 410, 320, 20, 430, 200, 210];

    /// <summary>Saves it as the present progress.</summary>
    public static void saveFor(Level mission)
    {
        var experience = Levels.Campaign.Where(level => level.Number < mission.Number).Sum(getScore);
        PersistenceManager.save(new ExperiencePoints { Number = experience });
        var level = ExperienceLevels.All.getCurrentExperienceLevelForPoints(experience);
        var techPoints = ExperienceLevels.All.getTechPointsForMovingBetweenLevels(1, level) + MainMenuManager.FirstTechPoints;
        var purchases = new PurchasesForSerialisation();
        foreach (var wish in wishes.Select(id => ResearchTree.All.getPurchasableUpgrade(id)!).Where(wish => wish.RequiredExperienceLevel <= level))
        {
            if (wish.Cost > techPoints) break;
            techPoints -= wish.Cost;
            purchases.add(wish);
        }

        PersistenceManager.save(purchases);
        PersistenceManager.save(new TechPoints { Number = techPoints });
    }

    private static int getScore(Level mission) => Bonuses + ScoreForEachWave * mission.Waves.Length
        + WaveTable.read(mission, MissionMode.Medium).SelectMany(wave => wave).Sum(group => group.Number * (group.Kind?.Values.Credits ?? 0));
}
