/*
 * Brings a level to its end with an invented result and checks what the debrief shows and what is
 * saved. The staging is done by end: it loads the level, credits one invented kill, forces victory
 * or defeat and, unless told otherwise, waits for the debrief panel. The tests then let the
 * counting run or cut it short with skip or taps, and assertScore compares the saved numbers. A
 * victory is worth Credits plus Award, a defeat half of Credits.
 */
using Redoubt.Content;
using Redoubt.Engine;
using Redoubt.Engine.Tests;

namespace Redoubt.Tests.Progression;

/// <summary>The debrief of a real level, whose results are made up.</summary>
public sealed class DebriefTests : EngineTest
{
    /// <summary>
    /// Being odd, it also shows how a defeat rounds: 301 / 2 gives 150.
    /// </summary>
    private const int Credits = 301;
    private const int Award = 1000;

    private MissionDebriefController debrief = null!;
    private ScoreManager score = null!;

    public DebriefTests() => GameContent.define();

    [Fact]
    public void aVictoryPaysWhatIsShown()
    {
        end(isSuccess: true);
        Assert.True(SceneManager.isMissionCompleteInCampaignMode(1));
        var seconds = 0;
        while (!debrief.IsComplete)
        {
            Assert.False(debrief.ExitButton.getComponent<Button>()!.Interactable);
            // Turns a count that never ends into a failure after 20 rounds of 50 frames.
            Assert.InRange(++seconds, 0, 20);
            runFrames(50);
        }

        Assert.Equal("MISSION ACCOMPLISHED", debrief.Headline.Text);
        Assert.True(debrief.ExitButton.getComponent<Button>()!.IsInteractable);
        assertScore(Credits + Award);
        Assert.Empty(Logged);
    }

    [Theory]
    [InlineData(2)]
    [InlineData(30)]
    [InlineData(100)]
    [InlineData(300)]
    public void countingCanBeSkippedAtAnyMoment(int frames)
    {
        end(isSuccess: true);
        runFrames(frames);
        debrief.skip();
        Assert.True(debrief.IsComplete);
        runFrames(100);
        // This skip meets a finished debrief and must not pay a second time.
        debrief.skip();
        assertScore(Credits + Award);
        Assert.Empty(Logged);
    }

    [Fact]
    public void aTapAtTheVeryFirstMomentLosesNothing()
    {
        // No further frame runs once the panel is active, so the first tap comes at the earliest
        // possible moment. Two taps have to be enough to finish the debrief.
        end(isSuccess: false, framesAfter: 0);
        for (var i = 0; i < 2; i++)
        {
            Input.touchBegan(0, default);
            Input.touchEnded(0, default);
            runFrames();
            Assert.Empty(Logged);
        }

        Assert.True(debrief.IsComplete);
    }

    [Fact]
    public void aDefeatPaysHalf()
    {
        end(isSuccess: false);
        debrief.skip();
        assertScore(Credits / 2);
        // The mission has no earlier score, so even a defeat sets a record.
        Assert.True(debrief.TotalScore.NewHighestScoreText.Active);
        Assert.Equal("MISSION FAILED", debrief.Headline.Text);
        Assert.False(debrief.BonusAwards.SceneObject.Active);
    }

    [Fact]
    public void aVictoryInSurvivalIsNotThatOfTheCampaign()
    {
        // Saved before end loads the level, so that the mode is there from the start of the
        // battle.
        PersistenceManager.save(1, new MissionData { SelectedMissionMode = MissionMode.Survival });
        end(isSuccess: true);
        Assert.Equal("MISSION ACCOMPLISHED", debrief.Headline.Text);
        Assert.NotEqual(Levels.KarstLanding.Victory, debrief.Remark.Text);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void theResultsAreSavedAtTheVeryEndOfTheBattle(bool isSuccess)
    {
        // Returns before the debrief is shown, so saving can't depend on the player watching it or
        // leaving it.
        end(isSuccess, untilShown: false);
        assertScore(isSuccess ? Credits + Award : Credits / 2);
    }

    private static void assertScore(int expected)
    {
        // Read back from storage and not from the managers, so it is the saved state that is
        // compared.
        Assert.Equal(expected, PersistenceManager.load<ExperiencePoints>()!.Number);
        Assert.Equal(expected, SceneManager.getMissionData(1).getBestScore(MissionMode.Medium));
    }

    private void end(bool isSuccess, int framesAfter = 1, bool untilShown = true)
    {
        Scenes.load(Levels.KarstLanding.Name);
        runFrames(5);
        debrief = Scenes.findFirst<MissionDebriefController>(includeInactive: true)!;
        score = ScoreManager.Instance;
        // The enemy is never activated; it only carries its credits into the score.
        var enemy = new SceneObject("Enemy", active: false);
        enemy.add<SpriteRenderer>();
        score.onEnemyTargetKilled(enemy.add<TargetOfPlayerUnit>(target => target.DeathCredits = Credits));
        var level = SceneManager.Instance;
        // Victory is declared outright, while defeat follows from heavy damage to the unit that
        // must be protected.
        if (isSuccess) level.onLevelCompleted();
        else level.UnitToProtect!.applyDamage(1e6f, null, 0, doShowHealthBar: false);
        // Damage takes effect with the next frame.
        runFrames();
        if (!untilShown) return;
        while (!debrief.SceneObject.Active || !debrief.Panel.Active) runFrames();
        runFrames(framesAfter);
    }
}
