/*
 * Plays missions in their real scenes and checks how they end, what they pay and how enemies
 * behave on the way. The constructor loads the first mission with an empty record and a fixed
 * random seed. Two tests then let a bot play it through runToTheEnd, which returns the report's
 * text; the others load another level in its place and step through it themselves.
 */
using Redoubt.Content;
using Redoubt.Engine;
using Redoubt.Engine.Tests;

namespace Redoubt.Tests;

/// <summary>The first mission from its first wave to its end.</summary>
public sealed class MissionTests : EngineTest
{
    private const int Mission = 1;

    public MissionTests()
    {
        // Record and seed are set before the scene loads, so that the battle starts from the same
        // state in each test.
        PersistenceManager.save(Mission, new MissionData());
        GameContent.define();
        GameRandom.seed(7);
        Scenes.load(Levels.KarstLanding.Name);
        runFrames(5);
    }

    [Theory]
    [InlineData("taps")]
    [InlineData("hasty")]
    public void towersHoldTheRoadAndTheVictoryIsSaved(string bot)
    {
        var report = runToTheEnd(bot);
        Assert.Contains(" result=won waves=10/10 ", report);
        // Every enemy in the wave texts has to be killed and paid: a group adds its number times
        // its kind's credits to the sum, and its number to the kills.
        var enemies = Levels.KarstLanding.Waves.SelectMany(WaveGroup.parse).ToArray();
        Assert.Contains($" earned={enemies.Sum(group => group.Number * group.Kind!.Values.Credits)} kills={enemies.Sum(group => group.Number)} ", report);
        Assert.True(SceneManager.isMissionCompleteInCampaignMode(Mission));
        Assert.Empty(Logged);
    }

    [Fact]
    public void withoutTowersTheCommandCentreFalls()
    {
        // Without credits the bot can't pay for a tower, so nothing is killed or earned.
        Scenes.findFirst<ScoreManager>(includeInactive: false)!.Credits = 0;
        var report = runToTheEnd("wide");
        Assert.Contains(" result=lost ", report);
        Assert.Contains(" credits=0 earned=0 kills=0 ", report);
        Assert.False(SceneManager.isMissionCompleteInCampaignMode(Mission));
        Assert.Empty(Logged);
    }

    [Fact]
    public void whoLeavesBeforeTheBossWakesHasNotMetIt()
    {
        // The second round checks that leaving the level the first time didn't count as meeting
        // the boss either.
        for (var visit = 0; visit < 2; visit++)
        {
            Scenes.load(Levels.LastKiln.Name);
            runFrames(5);
            Assert.False(DiscoveryManager.Instance.isEnemyUnitDiscovered(TacticalDatabase.Brain.UniqueId));
        }

        Assert.Empty(Logged);
    }

    /// <summary>Also those who come beside the waves.</summary>
    [Fact]
    public void nobodyCanBeShotBeforeHeIsInSight()
    {
        PersistenceManager.save(Levels.OchreGate.Number, new MissionData { SelectedMissionMode = MissionMode.Hard });
        Scenes.load(Levels.OchreGate.Name);
        runFrames(5);
        for (var wave = 1; wave <= 3; wave++) EnemyWaveSpawnManager.Instance.spawnNextWave();
        var (enemies, seenOutside) = (new List<EnemyUnit>(), new HashSet<string>());
        for (var i = 0; i < 60; i++)
        {
            runFrames(10);
            Scenes.findAll(enemies, includeInactive: false);
            // An enemy further than 16 from the middle along X counts as out of sight here.
            foreach (var enemy in enemies.Where(enemy => MathF.Abs(enemy.Position.X) > 16))
            {
                seenOutside.Add(enemy.Name);
                Assert.False(enemy.AttackableTarget!.CanBeAttacked, enemy.Name);
            }
        }

        // Without this the test would also pass if no enemy had ever been seen outside.
        Assert.Contains(Enemies.Spawnling.Name, seenOutside);
    }

    [Fact]
    public void theCommandCentreComesDownAmongWildOnesWhoThenGatherAroundIt()
    {
        Scenes.load(Levels.LastKiln.Name);
        runFrames(60);
        var centres = CommandCentreManager.Instance;
        var enemies = EnemyUnitManager.Instance;
        Assert.Null(centres.CommandCentre);
        Assert.True(enemies.TotalNumberOfAliveEnemies > Levels.LastKiln.Nests.Length, "The boss sleeps there, too.");
        runFrames(60 * 20);
        // By now the centre has landed and has one attacker for each nest.
        Assert.Equal(Levels.LastKiln.Nests.Length, centres.CommandCentre!.AttackableTarget!.Attackers.Count);
        enemies.killAllRemainingSecondaryEnemies();
        runFrames(120);
        Assert.Equal(0, enemies.TotalNumberOfAliveEnemies);
        // An empty field alone is no victory.
        Assert.False(SceneManager.Instance.IsMissionComplete);
        Assert.Empty(Logged);
    }

    /// <summary>Until the player may leave.</summary>
    private static string runToTheEnd(string bot)
    {
        var report = Bots.join(bot);
        // Looks at the report after every 60 frames and fails with its text when the count reaches
        // 900, so a battle that never ends can't hang the run.
        for (var seconds = 0; !report.IsOver; seconds++)
        {
            runFrames(60);
            Assert.True(seconds < 900, report.describe());
        }

        return report.describe();
    }
}
