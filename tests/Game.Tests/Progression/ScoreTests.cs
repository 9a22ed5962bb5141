/*
 * Checks how the mission mode sets starting credits and enemy health, how credits are earned, what
 * a mission's record remembers, and which objects a mode removes. Tests that need a running level
 * call start(), which saves the wanted mode, builds the managers and fills the fields; from then
 * on each announced balance is added to a list. The record test needs no level and works on
 * MissionData alone.
 */
using Redoubt.Engine;

namespace Redoubt.Tests.Progression;

public sealed class ScoreTests : GameTest
{
    private const int Mission = 3;

    private readonly List<int> announced = [];
    /// <summary>
    /// Null until start() has run, as is the difficulty below.
    /// </summary>
    private ScoreManager score = null!;
    private DifficultyManager difficulty = null!;

    [Theory]
    [InlineData(MissionMode.Medium, 20, 1)]
    [InlineData(MissionMode.Hard, 20, 1.3f)]
    [InlineData(MissionMode.Survival, 300, 1.25f)]
    public void theChosenModeSetsCreditsAndHealth(MissionMode mode, int credits, float enemyHealth)
    {
        start(mode);
        Assert.Equal([credits], announced);
        Assert.Equal(enemyHealth, difficulty.getEnemyHealthCoefficient());
    }

    [Fact]
    public void callsAndKillsPay()
    {
        start(MissionMode.Medium);
        // Drops the starting 20, so that only the changes made below are compared.
        announced.Clear();
        score.OnWaveCalledEarlyCallback.add(seconds => Events.Add($"{seconds:0.0}"));
        // Only whole seconds pay: 2.9 gives 2 credits and 0.5 gives none, though listeners hear of
        // both calls.
        Assert.Equal((2, 0), (score.onEarlyWaveCall(2.9f), score.onEarlyWaveCall(0.5f)));
        Assert.Equal("2.9 0.5", takeEvents());
        Assert.Equal(0, score.onEarlyWaveCall(-1));
        Assert.Contains("Wave time must not be negative [-1]", Assert.Single(Logged));
        Logged.Clear();

        var enemy = new SceneObject("Enemy", active: false);
        enemy.add<SpriteRenderer>();
        var target = enemy.add<TargetOfPlayerUnit>(t => t.DeathCredits = 5);
        score.onEnemyTargetKilled(target);
        score.Credits -= 26;
        target.DeathCredits = 0;
        score.onEnemyTargetKilled(target);
        // 20 + 2 = 22, + 5 = 27, - 26 = 1. The calls worth nothing and the kill worth 0 leave the
        // balance alone and aren't announced.
        Assert.Equal([22, 27, 1], announced);
        Assert.Equal((5, 2), (score.TotalExperiencePointsEarnedFromKillingEnemies, score.TotalCreditsForCallingWavesEarly));
    }

    [Fact]
    public void aMissionRemembersEachModeByItself()
    {
        var record = new MissionData();
        record.setMissionCompleted(MissionMode.Survival);
        Assert.False(record.isMissionCompleteInCampaignMode());
        // A first score counts even if it is 0; later ones must be higher, so the second 750 and
        // the 700 are refused.
        Assert.Equal([true, true, false, false], new[] { 0, 750, 750, 700 }.Select(points => record.replaceScoreIfBest(MissionMode.Hard, points)));
        Assert.Equal((750, 0, 0), (record.getBestScore(MissionMode.Hard), record.getBestScore(MissionMode.Medium), record.getBestScore(MissionMode.Survival)));
        // A score alone doesn't complete a mode, and winning Survival didn't count for the
        // campaign.
        Assert.False(record.isMissionCompleted(MissionMode.Hard));
        record.setMissionCompleted(MissionMode.Hard);
        Assert.True(record.isMissionCompleteInCampaignMode());
        Assert.Equal(750, record.getBestScore(MissionMode.Hard));
    }

    [Fact]
    public void someThingsAreNotWantedInAMode()
    {
        start(MissionMode.Hard);
        var unwanted = new SceneObject("Unwanted");
        // The modes are flags, and one match is enough for the object to go.
        unwanted.add<DestroyByMissionMode>(mask => mask.missionModes = MissionMode.Hard | MissionMode.Survival);
        var wanted = new SceneObject("Wanted");
        wanted.add<DestroyByMissionMode>(mask => mask.missionModes = MissionMode.Medium);
        runFrames(2);
        Assert.Equal((true, false), (unwanted.IsDestroyed, wanted.IsDestroyed));

        var pooled = Pool.loadInstance(Template.define("Tests/Unwanted", thing =>
            thing.add<ReleaseToCacheByMissionMode>(mask => mask.missionModes = MissionMode.Hard)), System.Numerics.Vector3.Zero);
        runFrames(10);
        Assert.True(pooled.Active);
        runFrames(30);
        // This component waits longer than 10 frames, and at most 40, then hands the object back
        // to the pool instead of destroying it.
        Assert.False(pooled.Active || pooled.IsDestroyed);
    }

    private void start(MissionMode mode)
    {
        // Must be saved before the level wakes, as the managers learn the mode from this record.
        PersistenceManager.save(Mission, new MissionData { SelectedMissionMode = mode });
        var level = new SceneObject("Level", active: false);
        level.add<SceneManager>(manager => manager.MissionIdentifier = new(Mission));
        difficulty = level.add<DifficultyManager>(rules => rules.enemyDifficultySettings = new(1, 1.3f, 1.25f));
        score = level.add<ScoreManager>();
        // The level is still inactive, so the listener is in place before the starting credits are
        // announced.
        score.OnCreditsChangeCallback.add(announced.Add);
        level.Active = true;
        level.getComponent<SceneManager>()!.startLevel();
        runFrames();
    }
}
