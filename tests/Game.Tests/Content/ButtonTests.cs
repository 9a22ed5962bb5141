/*
 * Opens each listed screen, clicks its buttons one by one and demands a visible change and an
 * empty log. A screen is a scene plus an action that leads on from it, and open loads that scene
 * anew for every button, so one click cannot spoil the next. The verdict comes from comparing two
 * texts made by describe, before and shortly after the click.
 */
using System.Numerics;
using Redoubt.Content;
using Redoubt.Engine;
using Redoubt.Engine.Tests;

namespace Redoubt.Tests;

/// <summary>Presses every button of every screen, each on a fresh one.</summary>
public sealed class ButtonTests : EngineTest
{
    /// <summary>
    /// The action runs after the scene has loaded and settled, and it relies on the labels that
    /// buttons show. An empty action means that the scene itself is the screen.
    /// </summary>
    private static readonly Dictionary<string, (string Scene, Action Open)> screens = new()
    {
        ["start"] = (SceneLoader.START_MENU_SCENE, () => { }
        ),
        ["settings"] = (SceneLoader.START_MENU_SCENE, () => press("SETTINGS")),
        ["credits"] = (SceneLoader.START_MENU_SCENE, () =>
        {
            press("CREDITS");
            runFrames(70);
        }
        ),
        ["main"] = (SceneLoader.MAIN_MENU_SCENE, () => { }
        ),
        ["research"] = (SceneLoader.MAIN_MENU_SCENE, () =>
        {
            press("RESEARCH TREE");
            runFrames(70);
            // With something to sell.
            var research = PurchasedUpgradeManager.Instance;
            // Selling everything first leaves the purchase registered next as the only one,
            // whatever was bought before. The points allow for buying as well.
            research.sellAllPurchases();
            research.registerNewPurchase(ResearchTree.All.getPurchasableUpgrade(100)!);
            TechPointsManager.Instance.Points = 10;
        }
        ),
        ["loading"] = (SceneLoader.MAIN_MENU_SCENE, () =>
        {
            foreach (var step in (string[])[Levels.Campaign[0].Name, "BRIEFING", "START MISSION"]) press(step);
            // Loading takes a varying number of frames, so this waits for the START button, but
            // for no more than 500 frames.
            for (var i = 0; i < 500 && !findAll<Button>().Exists(static button => textOf(button) == "START"); i++) runFrames();
        }
        ),
        ["battle"] = ("Test range", () => { }
        ),
        ["pause"] = ("Test range", () => InGameUIManager.Instance.toggleMainInGameMenu()),
        ["pause, database"] = ("Test range", () =>
        {
            InGameUIManager.Instance.toggleMainInGameMenu();
            press("TACTICAL DATABASE");
        }
        ),
        ["debrief"] = (Levels.KarstLanding.Name, () =>
        {
            SceneManager.Instance.onLevelCompleted();
            runFrames(700);
        }
        ),
    };

    public ButtonTests() => GameContent.define();

    /// <summary>
    /// The numbers are lower bounds. They keep the test from passing on a screen where few or no
    /// buttons are found.
    /// </summary>
    [Theory]
    [InlineData("start", 4)]
    [InlineData("credits", 1)]
    [InlineData("settings", 2)]
    [InlineData("main", 3)]
    [InlineData("research", 13)]
    [InlineData("loading", 1)]
    [InlineData("battle", 2)]
    [InlineData("pause", 6)]
    [InlineData("pause, database", 8)]
    [InlineData("debrief", 2)]
    public void everyButtonDoesSomething(string screen, int atLeast)
    {
        var count = open(screen).Count;
        Assert.True(count >= atLeast, $"Only {count} buttons are found.");
        for (var i = 0; i < count; i++)
        {
            // The screen is opened again and the button taken by its index, so the order in which
            // buttons are found must be the same on every opening.
            var button = open(screen)[i];
            var name = $"{screen}, button {i} [{textOf(button)}]";
            var before = describe();
            button.click();
            // Looks after just three frames, as a button that only shakes may be back in its place
            // later. The 60 frames after the check give delayed errors time to reach the log.
            runFrames(3);
            Assert.True(describe() != before, $"{name} does nothing.");
            runFrames(60);
            Assert.True(Logged.Count == 0, $"{name}: {string.Join('\n', Logged)}");
        }
    }

    [Fact]
    public void aFullSliderIsTakenByAnyPartOfItsKnob()
    {
        open("settings");
        var slider = findAll<Slider>()[0];
        Assert.Equal(1, slider.Value);
        var knob = slider.Handle!.getRectInScreenSpace();
        // 0.4 of the width from the centre is still on the knob, whose edge is at 0.5. On a full
        // slider this is the outermost part.
        var place = knob.Centre + new Vector2(knob.Width * 0.4f, 0);
        Input.touchBegan(1, place);
        Input.touchMoved(1, place - new Vector2(100, 0));
        runFrames();
        Assert.InRange(slider.Value, 0.1f, 0.9f);
    }

    /// <summary>The buttons that the screen brings with it, not those that it covers.</summary>
    private static List<Button> open(string screen)
    {
        var (scene, show) = screens[screen];
        // A level that was never started has stopped the clock.
        Time.TimeScale = 1;
        Scenes.load(scene);
        runFrames(5);
        // Taken before the screen is shown, to tell later which buttons it has added.
        var covered = findAll<Button>();
        show();
        runFrames(15);
        // Web pages open outside the game, and notifications come only the first time.
        var buttons = findAll<Button>().FindAll(button => button.IsInteractable && button.getComponent<OpenURLButton>() is null
            && button.SceneObject.getComponentInParents<PlayerNotificationPanel>(includeSelf: true) is null);
        // The level waits behind the loading screen.
        if (Scenes.find(SceneLoader.LEVEL_LOADING_SCENE) is { } top) buttons.RemoveAll(button => button.SceneObject.Scene != top);
        // If nothing new has appeared, as on the start screen with its empty action, all remaining
        // buttons belong to the screen.
        return buttons.Exists(button => !covered.Contains(button)) ? buttons.FindAll(button => !covered.Contains(button)) : buttons;
    }

    /// <summary>What a player would notice: other screens, texts, parts that come, go or shake, the clock, the end.</summary>
    private static string describe() => string.Join('|', [
        .. Scenes.Loaded.Select(scene => scene.Name), $"{Time.TimeScale}", $"{Device.IsQuitting}",
        .. findAll<Camera>().Select(camera => $"{camera.Fade.A}"), .. findAll<CanvasGroup>().Select(group => $"{group.Alpha}"),
        .. findAll<TextLabel>().Select(label => label.Text), .. findAll<BaseButton>().Select(button => $"{button.Position}")]);

    /// <summary>
    /// Takes the first active button with exactly this text. If there is none, the call fails at
    /// once and the test with it.
    /// </summary>
    private static void press(string text) => findAll<Button>().Find(button => textOf(button) == text)!.click();

    private static string? textOf(Button button) =>
        button.SceneObject.getComponentInChildren<TextLabel>(includeInactive: false)?.Text;

    private static List<T> findAll<T>() where T : class
    {
        var found = new List<T>();
        Scenes.findAll(found, includeInactive: false);
        return found;
    }
}
