/*
 * Opens and closes the pause menu and the tactical database in a running battle and checks what is
 * shown, heard and held at each step. The constructor loads the level and only then takes its
 * managers. The tests act through press and openNotification, which both run 20 frames so that the
 * menus can change, and read the outcome from Shown and the time scale.
 */
using Redoubt.Content;
using Redoubt.Engine;
using Redoubt.Engine.Tests;

namespace Redoubt.Tests;

/// <summary>The pause menu of a real battle, and the tactical database in it.</summary>
public sealed class PauseMenuTests : EngineTest
{
    private readonly InGameUIManager battleUI;
    private readonly SceneManager level;

    public PauseMenuTests()
    {
        GameContent.define();
        Scenes.load("Test range");
        runFrames(60);
        battleUI = InGameUIManager.Instance;
        level = SceneManager.Instance;
    }

    /// <summary>
    /// A menu counts as shown when a part that belongs to it is found active: the restart button
    /// for the main menu, the manager for the database.
    /// </summary>
    private (bool Menu, bool Database) Shown => (Scenes.findFirst<RestartLevelButton>(includeInactive: false) is not null,
        Scenes.findFirst<TacticalDatabaseMenuManager>(includeInactive: false) is not null);

    [Fact]
    public void theWayBackGoesStepByStep()
    {
        Scenes.findFirst<UnitSelector>(includeInactive: false)!.select(forceSelect: false);
        // Each Escape takes back one step: the first drops the selection, the second opens the
        // menu, the third leads from the database to the menu, and the fourth into the battle.
        press(Key.Escape);
        Assert.Equal((false, false), Shown);
        press(Key.Escape);
        Assert.Equal((true, false), Shown);
        battleUI.InGameMenu!.displayTacticalDatabase(entry: null);
        runFrames(20);
        Assert.Equal((false, true), Shown);
        press(Key.Escape);
        Assert.Equal((true, false), Shown);
        press(Key.Escape);
        Assert.Equal((false, false), Shown);
        Assert.Equal(1, Time.TimeScale);
        Assert.Empty(Logged);
    }

    [Fact]
    public void pausingAndGoingOnAreHeardByKeyAsWell()
    {
        // The order matters: the first press of Space pauses and the second goes on. Each sound
        // has to end within 60 frames, the pause sound even while the battle stands still.
        foreach (var sound in (AudioSource[])[battleUI.PauseSound!, battleUI.ResumeSound!])
        {
            Input.keyPressed(Key.Space);
            Input.keyReleased(Key.Space);
            runFrames(3);
            Assert.True(sound.IsPlaying);
            runFrames(60);
            Assert.False(sound.IsPlaying);
        }
    }

    [Fact]
    public void aNotificationLeadsToItsEntryAndBackIntoTheBattle()
    {
        var entry = TacticalDatabase.All.OfType<TutorialInfo>().Last();
        openNotification(entry);
        Assert.Equal((false, true), Shown);
        Assert.Equal(0, Time.TimeScale);
        Assert.Contains(texts(), text => text == entry.TitleName);
        // Opened straight from the battle, the entry closes into the battle and not into the menu.
        press(Key.Escape);
        Assert.Equal((false, false), Shown);
        Assert.Equal(1, Time.TimeScale);

        // In the open menu it shows the entry and nothing else changes.
        press(Key.Escape);
        openNotification(entry);
        Assert.Equal((false, true), Shown);
        press(Key.Escape);
        Assert.Equal((true, false), Shown);
        press(Key.Escape);
        Assert.Equal(1, Time.TimeScale);
        Assert.Empty(Logged);
    }

    [Fact]
    public void whatATutorialHoldsStaysHeld()
    {
        var cameras = CameraManager.Instance;
        // First the tutorial holds pause and camera, then it lets both go. Opening and closing the
        // menu must each time bring back what was there before: paused without camera control,
        // then running with it.
        foreach (var isHeld in (bool[])[true, false])
        {
            cameras.enableCameraControls(!isHeld);
            if (isHeld) level.pause(PauseOwner.Tutorial);
            else level.unPause(PauseOwner.Tutorial);
            press(Key.Escape);
            Assert.False(cameras.PlayerOrthographicCameraController!.IsCameraControlEnabled);
            press(Key.Escape);
            Assert.Equal((isHeld, !isHeld), (level.IsPaused, cameras.PlayerOrthographicCameraController.IsCameraControlEnabled));
        }
    }

    private static void openNotification(TacticalDatabaseInfo entry)
    {
        PlayerNotificationManager.Instance.showTacticalDatabase!(entry);
        runFrames(20);
    }

    private static IEnumerable<string> texts()
    {
        var labels = new List<TextLabel>();
        Scenes.findAll(labels, includeInactive: false);
        return labels.Select(label => label.Text);
    }

    /// <summary>
    /// Both key events arrive before the next frame runs, so the game has to notice a key that is
    /// already up again.
    /// </summary>
    private static void press(Key key)
    {
        Input.keyPressed(key);
        Input.keyReleased(key);
        runFrames(20);
    }
}
