/*
 * Plays the end credits in simulated time, once to their end and once skipped. The constructor
 * loads the scene and lets it run for 0.2 seconds before it takes the manager. Each test then
 * moves on with run, so the times in it add up.
 */
using Redoubt.Content;
using Redoubt.Engine;
using Redoubt.Engine.Tests;

namespace Redoubt.Tests.Content;

public sealed class EndCreditsTests : EngineTest
{
    private const float Frame = 1 / 60f;

    private readonly EndGameCreditManager credits;

    public EndCreditsTests()
    {
        GameContent.define();
        Scenes.load(SceneLoader.END_CREDITS_SCENE);
        run(0.2f);
        credits = EndGameCreditManager.Instance;
    }

    [Fact]
    public void theyRollByAndLeadBackToTheMenu()
    {
        Assert.False(credits.showCreditsButton.SceneObject.Active);
        run(5);
        Assert.True(credits.missionCompleteText.VisibleCharacters >= credits.missionCompleteText.Text.Length);
        Assert.True(credits.showCreditsButton.SceneObject.Active);
        credits.onShowCreditsButtonClicked();
        // A second click must change nothing: the position checked after 21.5 seconds is that of a
        // single start.
        credits.onShowCreditsButtonClicked();
        run(21.5f);
        Assert.Equal(0.5f, credits.creditsView.Position.Y, 0.03f);
        run(19.3f);
        // 40.8 seconds after the click the credits are still there, and after 42.8 the menu must
        // have come.
        Assert.Equal(SceneLoader.END_CREDITS_SCENE, Scenes.Active.Name);
        run(2);
        Assert.Equal(SceneLoader.MAIN_MENU_SCENE, Scenes.Active.Name);
    }

    [Fact]
    public void theyCanBeSkippedAfterAWhile()
    {
        run(5);
        credits.onShowCreditsButtonClicked();
        run(5);
        // The skip button is still hidden 5 seconds after the click and shown after 6.2.
        Assert.False(credits.skipCreditsButton.SceneObject.Active);
        run(1.2f);
        Assert.True(credits.skipCreditsButton.SceneObject.Active);
        credits.onSkipCreditsButtonClicked();
        run(1);
        Assert.Equal(SceneLoader.MAIN_MENU_SCENE, Scenes.Active.Name);
    }

    /// <summary>
    /// Passes the frame length explicitly, so that seconds are exact to a frame. The cast cuts off
    /// any fraction of a frame.
    /// </summary>
    private static void run(float seconds) => runFrames((int)(seconds / Frame), Frame);
}
