/*
 * Checks how notifications are queued, shown, closed and timed. The manager creates its panels
 * from a small template and gets a callback that records which entries a click would open. Tests
 * announce entries, advance time in fixed steps and read the active panels by their text, which is
 * the title in capitals, ordered from the top of the screen down.
 */
using Redoubt.Engine;

namespace Redoubt.Tests.BattleUI;

public sealed class NotificationTests : GameTest
{
    /// <summary>
    /// Defined once for the class, since xUnit constructs a new instance for each test case and the
    /// template is registered under a fixed name.
    /// </summary>
    private static readonly Template template = Template.define("Test/Notification", notification =>
    {
        notification.add<RectTransform>(rectangle => rectangle.Size = new(100, 20));
        notification.add<PlayerNotificationPanel>(panel => (panel.panelText, panel.image) =
            (new SceneObject("Text", notification).add<TextLabel>(), new SceneObject("Image", notification).add<Image>()));
    });

    private readonly PlayerNotificationManager manager;
    private readonly List<string> opened = [];

    public NotificationTests()
    {
        var parent = new SceneObject("Screen");
        parent.add<RectTransform>(rectangle => rectangle.Size = new(1000, 500));
        manager = parent.add<PlayerNotificationManager>(manager =>
        {
            manager.uiRectTransformParent = parent.getComponent<RectTransform>()!;
            manager.timeToDisplay = 1;
            manager.showTacticalDatabase = entry => opened.Add(entry.TitleName);
            manager.playerNotificationPanelTemplate = template;
        });
        runFrames();
    }

    [Fact]
    public void aFewAreShownAtOnceAndTheOthersFollow()
    {
        foreach (var name in "abcde") manager.announce(new TutorialInfo { UniqueId = name, TitleName = $"{name}" });
        run(1.5f);
        Assert.Equal(["A", "B", "C"], shown());
        panel("B").hide();
        // Hiding a panel twice must free its place once; otherwise E would appear along with D.
        panel("B").hide();
        run(1.5f);
        // It takes the free place, not the one below all.
        Assert.Equal(["A", "D", "C"], shown());
        // A click opens the entry and also closes the panel, which is why E can move into the top
        // place.
        panel("A").onClick();
        Assert.Equal(["a"], opened);
        run(1.5f);
        Assert.Equal(["E", "D", "C"], shown());
        run(15);
        Assert.Empty(shown());
        Assert.Empty(Logged);
    }

    [Fact]
    public void tutorialsMayKeepThePlayerWhereHeIs()
    {
        manager.IsLinkToTacticalDatabaseEntryEnabled = false;
        manager.announce(new TutorialInfo { UniqueId = 1, TitleName = "a" });
        run(0.2f);
        panel("A").onClick();
        // With the link disabled the click opens nothing, and hiding the panel still works right
        // after it.
        panel("A").hide();
        run(1.5f);
        Assert.Empty(opened);
        Assert.Empty(shown());
    }

    [Fact]
    public void aPanelThatAMenuHidesGoesOnAfterwards()
    {
        manager.announce(new TutorialInfo { UniqueId = 1, TitleName = "a" });
        run(2);
        manager.SceneObject.Active = false;
        // An announcement made while the manager is inactive is kept, and the 15 seconds spent
        // hidden don't count against the first panel. Both are there as soon as the manager
        // returns.
        manager.announce(new TutorialInfo { UniqueId = 2, TitleName = "b" });
        run(15);
        manager.SceneObject.Active = true;
        Assert.Equal(["A", "B"], shown());
        run(13);
        Assert.Empty(shown());
        Assert.Empty(Logged);
    }

    /// <summary>
    /// At fourfold speed a panel is still there after 8 more seconds and gone after 13, so its time
    /// doesn't shrink with the game speed. At speed 0 it stays, even after 13.
    /// </summary>
    [Theory]
    [InlineData(4, 8, 1)]
    [InlineData(4, 13, 0)]
    [InlineData(0, 13, 1)]
    public void thePlayerReadsInHisOwnTimeButNotDuringAPause(float speed, float seconds, int left)
    {
        manager.announce(new TutorialInfo { UniqueId = 1, TitleName = "a" });
        run(1.5f);
        Time.TimeScale = speed;
        run(seconds);
        Assert.Equal(left, shown().Count());
    }

    /// <summary>
    /// Twenty frames of 0.05 make a second, so 1.5 seconds are 30 frames.
    /// </summary>
    private static void run(float seconds) => runFrames((int)(seconds * 20), 0.05f);

    /// <summary>
    /// Finds active panels only. If none has the text the result is null despite the annotation,
    /// and the caller's next access fails the test.
    /// </summary>
    private PlayerNotificationPanel panel(string text) => panels().Find(panel => panel.panelText.Text == text)!;

    /// <summary>From above.</summary>
    private IEnumerable<string> shown() =>
        panels().OrderByDescending(panel => panel.Rectangle.AnchoredPosition.Y).Select(panel => panel.panelText.Text);

    /// <summary>
    /// Panels on inactive objects are left out, so one that has closed doesn't count as shown.
    /// </summary>
    private List<PlayerNotificationPanel> panels()
    {
        var found = new List<PlayerNotificationPanel>();
        manager.SceneObject.getComponentsInChildren(found, includeInactive: false);
        return found;
    }
}
