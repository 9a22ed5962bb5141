/*
 * Checks how experience points turn into levels, tech points and saved progress. The constructor
 * clears the storage, puts both point managers on one object with three small levels, and notes
 * changes of tech points in Events as "before>now". Setting experience.Points drives the rest:
 * reaching a new level pays tech points and saves both numbers. Further tests cover best scores,
 * discoveries and the developers' level buttons.
 */
using Redoubt.Content;
using Redoubt.Engine;

namespace Redoubt.Tests.Progression;

public sealed class ExperienceTests : GameTest
{
    private readonly TechPointsManager techPoints;
    private readonly ExperiencePointsManager experience;

    public ExperienceTests()
    {
        // Cleared before the managers exist, so that they don't start from the progress of an
        // earlier test.
        PersistenceManager.deleteAll();
        var holder = new SceneObject("Progress");
        techPoints = holder.add<TechPointsManager>();
        experience = holder.add<ExperiencePointsManager>(manager => manager.sharedExperiencePointLevelsDefinition =
            new([new(0, 100, 1), new(101, 300, 2), new(301, 600, 3)]));
        techPoints.OnTechPointsChangeCallback.add((now, before) => Events.Add($"{before}>{now}"));
        runFrames();
    }

    [Fact]
    public void eachLevelHasItsPoints()
    {
        var levels = experience.sharedExperiencePointLevelsDefinition;
        // Both bounds belong to their level: 100 is still level 1 and 101 is level 2. Points
        // beyond the last level, such as 601, stay at level 3.
        Assert.Equal([1, 1, 2, 3, 3], new[] { 0, 100, 101, 600, 601 }.Select(levels.getCurrentExperienceLevelForPoints));
        // A range starts where the level before it ends, so level 2 begins at 100 and not at 101,
        // and neighbouring ranges meet without a gap.
        Assert.Equal([new(0, 100), new(100, 300), new(300, 600)], Enumerable.Range(1, 3).Select(levels.getExperiencePointLevelRange));
        // Levels 0 and 4 don't exist. Each request gives null and logs a message, hence the two
        // counted below.
        Assert.Equal((null, null), (levels.getExperiencePointLevelRange(0), levels.getExperiencePointLevelRange(4)));
        Assert.Equal(2, Logged.Count);
        // All levels together pay for the whole tree of research.
        Assert.Equal(ResearchTree.All.AllPurchasableUpgrades.Sum(upgrade => upgrade.Cost),
            MainMenuManager.FirstTechPoints + ExperienceLevels.All.getTechPointsForMovingBetweenLevels(1, 20));
    }

    [Fact]
    public void newLevelsPayOnceHoweverTheGameEnds()
    {
        experience.Points = 50;
        // Points gained within level 1 are not written yet; reaching a new level is what saves
        // them.
        Assert.Null(PersistenceManager.load<ExperiencePoints>());
        experience.Points = 350;
        // One jump from level 1 to level 3 pays for both levels entered, 2 + 3 = 5.
        Assert.Equal("0>5", takeEvents());
        Assert.Equal((350, 5), (PersistenceManager.load<ExperiencePoints>()!.Number, PersistenceManager.load<TechPoints>()!.Number));

        // Falling back lowers the level but takes away no tech points that were paid.
        experience.Points = 50;
        Assert.Equal("", takeEvents());
        Assert.Equal((1, 5), (experience.getCurrentExperienceLevel(), techPoints.Points));
    }

    [Fact]
    public void nobodyOwesTechPoints()
    {
        techPoints.Points = 5;
        techPoints.Points = -3;
        // The -3 becomes 0 and is logged, and listeners hear of 0 and not of -3.
        Assert.Equal("0>5 5>0", takeEvents());
        Assert.Contains("Tech points cannot go negative", Assert.Single(Logged));
    }

    [Fact]
    public void deletedProgressIsGoneAtOnce()
    {
        experience.Points = 350;
        // The living managers drop their numbers too, and listeners are told of the loss.
        PersistenceManager.deleteAll();
        Assert.Equal((0, 1, 0), (experience.Points, experience.getCurrentExperienceLevel(), techPoints.Points));
        Assert.Equal("0>5 5>0", takeEvents());
    }

    [Fact]
    public void missionsCanBeginAnew()
    {
        SceneManager.LastMissionId = Levels.Campaign[^1].Number;
        PersistenceManager.save(7, new MissionData { SelectedMissionMode = MissionMode.Hard });
        // An equal score is no new best: the first 750 counts, the second doesn't, and 751 does
        // again.
        Assert.Equal([true, false, true], new[] { 750, 750, 751 }.Select(score =>
            ExperiencePointsManager.updateBestScoreForLevel(7, score, MissionMode.Hard)));
        // The best score goes but the chosen mode stays, and mission 8, which has no data, gets
        // none.
        ExperiencePointsManager.resetMissionProgress();
        Assert.Equal(0, SceneManager.getMissionData(7).getBestScore(MissionMode.Hard));
        Assert.Equal(MissionMode.Hard, SceneManager.getMissionData(7).SelectedMissionMode);
        Assert.Null(PersistenceManager.loadMissionData(8));
    }

    [Fact]
    public void whoWasMetIsRememberedWhenThePlayerRests()
    {
        var device = new SceneObject("Device").add<DeviceManager>();
        var holder = new SceneObject("Discovery");
        var discovery = holder.add<DiscoveryManager>();
        discovery.OnNextEnemyUnitDiscoveredCallback.add(() => Events.Add("met"));
        runFrames();
        // The callback serves a single discovery, so the second alien brings no further event.
        discovery.addDiscoveredEnemyUnit(11);
        discovery.addDiscoveredEnemyUnit(12);
        Assert.Equal("met", takeEvents());
        // Discoveries stay in memory until low power mode begins or the manager is destroyed. Both
        // ways of saving are tried here.
        Assert.Null(PersistenceManager.load<DiscoveredEnemyUnits>());
        device.startLowPowerMode();
        Assert.True(PersistenceManager.load<DiscoveredEnemyUnits>()!.isDiscovered(12));

        discovery.addDiscoveredPlayerUnit(1);
        holder.destroyImmediately();
        discovery = new SceneObject("Discovery").add<DiscoveryManager>();
        // Number 11 is known as an enemy but not as a player unit, so the two kinds are kept
        // apart.
        Assert.Equal((true, true, false), (discovery.isEnemyUnitDiscovered(11), discovery.isPlayerUnitDiscovered(1), discovery.isPlayerUnitDiscovered(11)));
    }

    [Fact]
    public void developersStepFromLevelToLevel()
    {
        var buttons = new SceneObject("Buttons").add<DevelopmentButtons>();
        runFrames();
        // A button goes two points past the edge of the current level: 50 rises to 100 + 2, 250 to
        // 300 + 2, 150 falls to 100 - 2, and 50 would fall to 0 - 2 but is held at 0.
        Assert.Equal([102, 302, 98, 0], new[] { 50, 250, 150, 50 }.Select((points, i) =>
        {
            experience.Points = points;
            if (i < 2) buttons.addExperienceLevel();
            else buttons.removeExperienceLevel();
            return experience.Points;
        }));
    }
}
