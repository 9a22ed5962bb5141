using Redoubt.Content;
using Redoubt.Engine;
using Redoubt.Engine.Tests;

namespace Redoubt.Tests;

/// <summary>The first mission from its first wave to its end, by nothing but taps.</summary>
public sealed class MissionTests : EngineTest
{
    private const int Mission = 1;

    private readonly TrialPlayer player;

    public MissionTests()
    {
        Device.SaveFolder = Path.Combine(Path.GetTempPath(), $"redoubt-tests-{Environment.ProcessId}");
        PersistenceManager.save(Mission, new MissionData());
        GameContent.define();
        GameRandom.seed(7);
        Scenes.load(Levels.KarstLanding.Name);
        runFrames(5);
        player = new SceneObject("Trial player").add<TrialPlayer>();
    }

    [Fact]
    public void towersHoldTheRoadAndTheVictoryIsSaved()
    {
        runToTheEnd();
        Assert.StartsWith("mission: result=won wave=10/10 ", describe());
        Assert.Contains(" kills=131 alive=0 ", describe());
        Assert.Equal(801, GlobalManagerRegistry.getManager<ScoreManager>()!.TotalExperiencePointsEarnedFromKillingEnemies);
        Assert.True(SceneManager.isMissionCompleteInCampaignMode(Mission));
        Assert.Empty(Logged);
    }

    [Fact]
    public void withoutTowersTheCommandCentreFalls()
    {
        player.BuysTowers = false;
        runToTheEnd();
        Assert.StartsWith("mission: result=lost ", describe());
        Assert.Contains(" credits=80 kills=0 ", describe());
        Assert.False(SceneManager.isMissionCompleteInCampaignMode(Mission));
        Assert.Empty(Logged);
    }

    private static string describe() => Scenes.findFirst<IRunResult>(includeInactive: false)!.describe();

    /// <summary>Until the player may leave.</summary>
    private static void runToTheEnd()
    {
        var debrief = Scenes.findFirst<MissionDebriefController>(includeInactive: true)!;
        for (var seconds = 0; !debrief.IsComplete; seconds++)
        {
            Assert.True(seconds < 900, describe());
            runFrames(60);
        }
    }
}
