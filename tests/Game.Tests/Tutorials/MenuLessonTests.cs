/*
 * Follows the lessons of the main menu over repeated visits, checking the line on the screen
 * together with tech points and purchases. A visit loads the menu scene anew, while progress and
 * purchases carry over, so most tests act, visit again and look at what is left. Buttons are
 * clicked directly and not through touches, and assertLine expects its line at once, so the frames
 * run by visit and open must suffice for it to appear.
 */
using Redoubt.Content;
using Redoubt.Engine;
using Redoubt.Engine.Tests;
using Lessons = Redoubt.Content.Tutorials;

namespace Redoubt.Tests.Tutorials;

/// <summary>A new player's first visits to the main menu.</summary>
public sealed class MenuLessonTests : EngineTest
{
    public MenuLessonTests()
    {
        GameContent.define();
        Lessons.AreShown = true;
        visit();
    }

    private static TutorialScreen Screen => TutorialScreen.Instance;

    private static ResearchTreeUIManager Research => ResearchTreeUIManager.Instance;

    private static int Points => TechPointsManager.Instance.Points;

    private static bool OwnsAirstrike => !PurchasedUpgradeManager.Instance.isAbilityLocked(AbilityClass.Bomber);

    public override void Dispose()
    {
        Lessons.AreShown = false;
        base.Dispose();
    }

    [Fact]
    public void theLessonFollowsWhereverThePlayerGoes()
    {
        Assert.Equal(5, Points);
        assertLine("You have some tech points");
        open<ResearchTreeMainMenuButton>();
        assertLine("Choose the airstrike");
        open<TacticalDatabaseMainMenuButton>();
        assertLine("You have some tech points");
        open<ResearchTreeMainMenuButton>();
        // During this step the other upgrades are locked, so the points can't go anywhere but to
        // the airstrike.
        Assert.DoesNotContain(Research.upgradeSubjectButtons, subject => subject.Button.Interactable);
        Research.BomberUnlockButton!.Button.click();
        runFrames();
        assertLine("What you buy here");

        // Without money he is free to leave.
        TechPointsManager.Instance.Points = 0;
        Assert.False(Research.purchaseCurrentlySelectedUpgrade());
        open<LevelSelectionMainMenuButton>();
        visit();
        // The points set to 0 above are back at 5, because the airstrike is still not bought.
        Assert.Equal(5, Points);
        buyAirstrike();
        assertLine("That will do");
        Assert.Contains(Research.upgradeSubjectButtons, subject => subject.Button.Interactable);
        // Selling the airstrike after the lesson has moved on must not send it back to an earlier
        // line.
        PurchasedUpgradeManager.Instance.sellAllPurchases();
        runFrames();
        assertLine("That will do");

        open<LevelSelectionMainMenuButton>();
        assertLine("Choose the first one");
        Scenes.findFirst<LevelSelectionButton>(includeInactive: false)!.Button.click();
        runFrames(2);
        assertLine("Read the briefing");
        MainMenuManager.Instance.onBriefingButtonClicked();
        runFrames(400);
        Assert.False(Screen.textBox.Active);
        visit();
        // Comparing tuples shows both values when the test fails. The finished lesson stays silent
        // and adds nothing to the 5 points.
        Assert.Equal((false, 5), (Screen.textBox.Active, Points));
        Assert.Empty(Logged);
    }

    [Fact]
    public void whoGoesStraightToAMissionIsLeftAlone()
    {
        var menu = MainMenuManager.Instance;
        Scenes.findFirst<LevelSelectionButton>(includeInactive: false)!.Button.click();
        menu.onBriefingButtonClicked();
        runFrames(400);
        Assert.False(Screen.textBox.Active || MainMenuTutorialManager.Instance.highlight.SceneObject.Active);
        // Ignoring the lesson doesn't use it up: it starts as soon as the research screen is
        // opened.
        open<ResearchTreeMainMenuButton>();
        assertLine("Choose the airstrike");
    }

    [Fact]
    public void anInterruptedLessonLeavesWhatWasBought()
    {
        buyAirstrike();
        visit();
        // The airstrike took all 5 points, and the new visit neither returns them nor takes the
        // purchase back.
        Assert.Equal((false, true, 0), (Screen.textBox.Active, OwnsAirstrike, Points));
    }

    [Fact]
    public void whoBoughtItWithoutTheLessonMayBuyItAgain()
    {
        // Switched off before the visit, so that the purchase is made with no lesson running. With
        // lessons on again, the next visit takes the airstrike back and restores the 5 points.
        Lessons.AreShown = false;
        visit();
        Assert.Equal(5, Points);
        buyAirstrike();
        Lessons.AreShown = true;
        visit();
        Assert.Equal((true, false, 5), (Screen.textBox.Active, OwnsAirstrike, Points));
    }

    [Fact]
    public void newsOfExperienceComeOneAfterTheOtherAndOnce()
    {
        // Bought first, so that the lesson about tech points has nothing more to say and leaves
        // the text box to the news.
        buyAirstrike();
        var experience = ExperiencePointsManager.Instance;
        experience.Points = 1_000_000;
        experience.saveExperiencePointsToDisk();
        visit();
        runFrames(100);
        assertLine("Your experience opens \"Level 2\"");
        Screen.onTextClicked();
        runFrames(20);
        assertLine("Your experience opens the air drone");
        Screen.onTextClicked();
        runFrames(2);
        visit();
        runFrames(100);
        Assert.False(Screen.textBox.Active);
    }

    private static void visit()
    {
        Scenes.load(SceneLoader.MAIN_MENU_SCENE);
        runFrames(30);
        // The pattern is false when no tutorial screen exists yet, so that passes too. A line may
        // appear in the 40 frames after this check.
        Assert.False(TutorialScreen.IfPresent is { textBox.Active: true }, "There is no menu yet.");
        runFrames(40);
    }

    private static void buyAirstrike()
    {
        open<ResearchTreeMainMenuButton>();
        Research.BomberUnlockButton!.Button.click();
        runFrames();
        // Needs enough points, and fails here if the purchase is refused.
        Assert.True(Research.purchaseCurrentlySelectedUpgrade());
        runFrames();
    }

    private static void open<T>() where T : MainMenuButton
    {
        Scenes.findFirst<T>(includeInactive: false)!.Button.click();
        runFrames(70);
    }

    private static void assertLine(string start)
    {
        Assert.True(Screen.textBox.Active);
        Assert.StartsWith(start, Screen.text.Text);
        // Two lines would lie over the list of missions.
        Assert.InRange(Screen.textBox.getComponent<RectTransform>()!.Size.Y, 1, 70);
    }
}
