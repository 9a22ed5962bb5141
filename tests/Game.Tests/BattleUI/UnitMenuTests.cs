/*
 * Plays the first mission through its menus with a simulated finger and checks credits, menus,
 * selection and the towers that result. The constructor loads the level and picks two free
 * platforms near the middle of the view; tap turns a world place into a touch, tapEntry and
 * tapButton find what to touch, and runUntil waits for building to finish. Purchases take two
 * taps, a preview and a confirmation, which is why many calls stand in pairs. Buttons are looked
 * up afresh for most taps, since menus hand them back to a cache.
 */
using System.Numerics;
using Redoubt.Content;
using Redoubt.Engine;
using Redoubt.Engine.Tests;

namespace Redoubt.Tests.BattleUI;

/// <summary>A finger builds, improves, re-targets and sells in the first mission.</summary>
public sealed class UnitMenuTests : EngineTest
{
    private readonly InGameUIManager screen;
    private readonly ScoreManager score;
    private readonly Camera camera;
    private readonly TowerPlatform platform;
    private readonly TowerPlatform other;
    private readonly List<RefusalReason> refusals = [];

    public UnitMenuTests()
    {
        GameContent.define();
        Scenes.load(Levels.KarstLanding.Name);
        runFrames(120);
        screen = InGameUIManager.Instance;
        score = ScoreManager.Instance;
        camera = CameraManager.Instance.MainCamera;
        screen.OnMenuActionRefusedCallback.add(refusals.Add);
        // Keeps to platforms within 0.35 of the middle of the view, so that they can be tapped.
        // The first and the last are taken; they must differ, or the test that moves from one menu
        // to another would just close it.
        var free = PlayerUnitManager.Instance.listAllTowerPlatforms()
            .Where(place => place.CurrentTower is null && Vector2.Distance(camera.worldToViewport(place.Position).asVector2(), new(0.5f)) < 0.35f)
            .ToArray();
        (platform, other) = (free[0], free[^1]);
    }

    private static int FirstPrice => Towers.MachineGun.Levels[0].Values.Price;

    private static int SecondPrice => Towers.MachineGun.Levels[1].Values.Price;

    [Fact]
    public void aTowerIsBoughtImprovedAndSoldByTaps()
    {
        const int rest = 46;
        // The odd rest shows that exactly the price is taken, neither more nor all there is.
        score.Credits = FirstPrice + rest;
        tap(platform);
        Assert.True(screen.TowerBuildMenu!.IsActive);
        tapEntry("Machine gun 1");
        Assert.Equal(FirstPrice + rest, score.Credits);
        // Another preview takes the first one back.
        tapEntry("Artillery 1");
        tapEntry("Machine gun 1");
        Assert.Equal(FirstPrice + rest, score.Credits);
        tapEntry("Machine gun 1");
        Assert.Equal(rest, score.Credits);
        // One tap more than needed must not buy a second time.
        tapEntry("Machine gun 1");
        runFrames(20);
        Assert.Equal((rest, false, null), (score.Credits, screen.TowerBuildMenu.IsActive, Hands.CurrentSelection));

        runUntil(() => platform is { IsInteractable: true, CurrentTower.IsWeaponsFree: true });
        tap(platform);
        Assert.True(screen.TowerUpgradeMenu!.isDisplayedForUnit(platform));
        // Three taps lead through the modes and back to the default.
        foreach (var mode in (TargetingMode[])[TargetingMode.Weakest, TargetingMode.Strongest, TargetingMode.Default])
        {
            tapButton<ChangeTowerTargetingModeButton>();
            Assert.Equal(mode, platform.TargetingMode);
        }

        // Exactly enough.
        score.Credits = SecondPrice;
        tapButton<ImmediateUpgradeButton>();
        tapButton<ImmediateUpgradeButton>();
        Assert.Equal(0, score.Credits);
        runUntil(() => platform is { IsInteractable: true, CurrentTower: { IsWeaponsFree: true, Name: "Machine gun 2" } });

        tap(platform);
        tapButton<SellUnitButton>();
        runFrames(60);
        // The first tap merely asks. Even 60 frames later the tower still stands, and the second
        // tap sells it.
        Assert.NotNull(platform.CurrentTower);
        tapButton<SellUnitButton>();
        runUntil(() => platform is { IsInteractable: true, CurrentTower: null });
        // The balance was 0, so this is the refund alone: half the price of the second level,
        // rounded down, with nothing for the first.
        Assert.Equal(SecondPrice / 2, score.Credits);
        tap(platform);
        Assert.True(screen.TowerBuildMenu.isDisplayedForUnit(platform));
        Assert.Empty(refusals);
        Assert.Empty(Logged);
    }

    [Fact]
    public void aTowerThatIsLostTakesItsMenuAlong()
    {
        tap(platform);
        tapEntry("Machine gun 1");
        tapEntry("Machine gun 1");
        runUntil(() => platform is { IsInteractable: true, CurrentTower.IsWeaponsFree: true });
        tap(platform);
        // One tap leaves an upgrade preview open, so menu, info box and range are all on display
        // when the tower is lost.
        tapButton<ImmediateUpgradeButton>();
        platform.CurrentTower!.AttackableTarget!.applyDamage(10000, applyCreditsIfKilled: false, showHealthBar: false);
        runFrames(40);
        Assert.False(screen.TowerUpgradeMenu!.IsActive || screen.TowerInfoBox!.IsDisplayed
            || platform.TowerRangeVisualisationController!.IsRangeVisualisationActiveAndEnabled);
        // One tap is enough for the next one.
        tap(platform);
        Assert.True(screen.TowerBuildMenu!.isDisplayedForUnit(platform));
        Assert.Empty(Logged);
    }

    [Fact]
    public void whoCannotPayIsToldWhyAndKeepsTheMenu()
    {
        // One credit short. The first tap may still preview, the second is refused, and the reason
        // arrives once.
        score.Credits = FirstPrice - 1;
        tap(platform);
        tapEntry("Machine gun 1");
        tapEntry("Machine gun 1");
        Assert.Equal([RefusalReason.NotEnoughCredits], refusals);
        Assert.True(platform.IsInteractable && screen.TowerBuildMenu!.IsActive);
        // The wish is known: as soon as there is enough, one tap buys.
        score.Credits = FirstPrice;
        tapEntry("Machine gun 1");
        Assert.Equal(0, score.Credits);
    }

    [Fact]
    public void onlyOneMenuIsOpen()
    {
        tap(platform);
        tap(other);
        Assert.True(screen.TowerBuildMenu!.isDisplayedForUnit(other));
        Assert.Same(other, Hands.CurrentSelection?.Unit);
        // A tap on the unit whose menu is open closes it.
        tap(other);
        Assert.False(screen.TowerBuildMenu.IsActive);

        // Open, closed and open again, faster than the menu moves.
        for (var i = 0; i < 3; i++) tap(other.Position, framesAfter: 2);
        runFrames(20);
        Assert.True(screen.TowerBuildMenu.isDisplayedForUnit(other));
        Assert.Same(other, Hands.CurrentSelection?.Unit);
        screen.TowerBuildMenu.IsLockedVisible = true;
        // A locked menu outlasts the general closing; unlocked, it obeys the same call.
        screen.closeAllInGameMenusAndDeselectUnits();
        runFrames(20);
        Assert.True(screen.TowerBuildMenu.IsActive);
        screen.TowerBuildMenu.IsLockedVisible = false;
        screen.closeAllInGameMenusAndDeselectUnits();
        runFrames(20);
        Assert.False(screen.TowerBuildMenu.IsActive);
        Assert.Empty(Logged);
    }

    [Fact]
    public void theMenuStaysOpenAndInViewWhenTheWindowChanges()
    {
        var (window, width) = (Screen.Size, camera.OrthographicSize);
        // The platform farthest to the side is the hardest case, as its buttons are the first to
        // run out of a narrow window.
        var outermost = PlayerUnitManager.Instance.listAllTowerPlatforms().MaxBy(place => MathF.Abs(place.Position.X - camera.Transform.Position.X))!;
        tap(outermost);
        foreach (var size in new[] { new Vector2(700, 1000), new(2560, 1080), new(1024, 768) })
        {
            Screen.Size = size;
            runFrames(2);
            var buttons = findButtons<BuildTowerButton>();
            Assert.NotEmpty(buttons);
            Assert.All(buttons, button =>
            {
                var area = button.getComponent<RectTransform>()!.getRectInScreenSpace();
                // One pixel of tolerance on each side covers rounding.
                Assert.True(area is { MinX: > -1, MinY: > -1 } && area.MaxX < size.X + 1 && area.MaxY < size.Y + 1, $"{area} in {size}");
            });
        }

        Screen.Size = window;
        runFrames(2);
        // Going back to the first window must restore the size of the view, so passing through
        // other shapes leaves no trace.
        Assert.Equal(width, camera.OrthographicSize, 0.01f);
    }

    [Fact]
    public void theCommandCentreBuysEachStepOnce()
    {
        score.Credits = 1000;
        // Where nothing can be researched nothing is locked.
        PurchasedUpgradeManager.Instance.sharedPurchasableUpgradeRegistry = new();
        var centre = CommandCentreManager.Instance.CommandCentre!;
        tap(centre.Position);
        // The place is kept instead of the button, because the hurried taps go on after the button
        // may have gone.
        var roofGun = findButtons<ImmediateUpgradeButton>().Single(button => button.MenuAction is CommandCentreTurretUpgrade).Button.Transform.Position;
        // Impatient hands.
        for (var i = 0; i < 5; i++) tap(roofGun, framesAfter: 1);
        Assert.NotNull(centre.Turret);
        // Of the five taps the first previews and the second buys; the others must not pay again,
        // so the price is missing once.
        Assert.Equal(1000 - Towers.RoofGun.Values.Price, score.Credits);
        runFrames(20);
        tap(centre.Position);
        Assert.Single(findButtons<ImmediateUpgradeButton>());

        // The second level keeps the gun, and its menu doesn't offer another one.
        tapButton<ImmediateUpgradeButton>();
        tapButton<ImmediateUpgradeButton>();
        // The new level counts as reached when the full health is that of the second level.
        runUntil(() => centre.AttackableTarget!.FullHealthValue == centre.Level2!.FullHealthValue);
        tap(centre.Position);
        Assert.Empty(findButtons<ImmediateUpgradeButton>());

        // It doesn't go on firing from a ruin.
        centre.AttackableTarget!.applyDamage(centre.AttackableTarget.Health, applyCreditsIfKilled: false, showHealthBar: false);
        runUntil(() => !centre.Turret!.SceneObject.ActiveInHierarchy);
        Assert.Empty(Logged);
    }

    [Fact]
    public void aMenuOfTheOldCommandCentreClosesWhenTheNewOneRises()
    {
        score.Credits = 1000;
        PurchasedUpgradeManager.Instance.sharedPurchasableUpgradeRegistry = new();
        var centre = CommandCentreManager.Instance.CommandCentre!;
        tap(centre.Position);
        var rise = findButtons<ImmediateUpgradeButton>().Single(button => button.MenuAction is not CommandCentreTurretUpgrade).Button;
        tap(rise.Transform.Position);
        tap(rise.Transform.Position);
        runFrames(20);
        // Opens the menu while the new level is still being built. It belongs to the old centre
        // and must close when the new one takes its place.
        tap(centre.Position);
        Assert.True(screen.CommandCentreUpgradeMenu!.IsActive);
        runUntil(() => centre.AttackableTarget!.FullHealthValue == centre.Level2!.FullHealthValue);
        runFrames(20);
        Assert.False(screen.CommandCentreUpgradeMenu.IsActive);
    }

    [Fact]
    public void theCommandCentreTellsOfItsLevelAlsoWithoutAMenu()
    {
        var centre = CommandCentreManager.Instance.CommandCentre!;
        var box = screen.CommandCentreInfoBox!;
        tap(centre.Position);
        // The upgrade registry is left as the level sets it here, unlike in the two tests above,
        // and so no step is offered, yet the info box opens.
        Assert.Empty(findButtons<ImmediateUpgradeButton>());
        Assert.Equal((true, TacticalDatabase.CommandCentre1.Level), (box.IsDisplayed, box.weaponLevelText.Text));
        // What is open when the levels change places belongs to the old one.
        centre.upgradeToLevel2();
        runFrames(40);
        Assert.False(box.IsDisplayed);
        tap(centre.Position);
        Assert.Equal((true, TacticalDatabase.CommandCentre2.Level), (box.IsDisplayed, box.weaponLevelText.Text));
        Assert.Empty(Logged);
    }

    [Fact]
    public void buttonsFlickerFaintlyBesideClearPrices()
    {
        tap(platform);
        var button = findButtons<BuildTowerButton>()[0];
        // Starts from the opposite ends, so the first sample replaces both.
        var (least, most) = (1f, 0f);
        for (var i = 0; i < 180; i++)
        {
            runFrames();
            var alpha = button.ButtonImage!.Colour.A;
            (least, most) = (Math.Min(least, alpha), Math.Max(most, alpha));
            Assert.Equal(1, button.tag!.Colour.A);
        }

        // The image has to dip below 0.97 but not under 0.75, and to return to full strength,
        // while the price beside it stays opaque in each frame.
        Assert.InRange(least, 0.75f, 0.97f);
        Assert.Equal(1, most, 0.01f);
    }

    [Fact]
    public void aTutorialDecidesWhatCanBeChosen()
    {
        platform.TowerMenuController!.forceOnlySelectableUpgradeOptions(Towers.Artillery.Levels[0].Template);
        tap(platform);
        tapEntry("Machine gun 1");
        tapEntry("Machine gun 1");
        // Two taps would normally buy, so unchanged credits show that the barred entry takes none.
        Assert.Equal(Levels.KarstLanding.Credits.Campaign, score.Credits);
        // Compared in the order of the buildable towers: the permitted one is opaque, the others
        // are dimmed to 0.4.
        Assert.Equal(Towers.Buildable.Select(family => family == Towers.Artillery ? 1 : 0.4f),
            findButtons<BuildTowerButton>().Select(button => button.CanvasGroup.Alpha));
    }

    [Fact]
    public void entriesOnceHiddenBySpecialAttacksComeBack()
    {
        tap(platform);
        var kept = findButtons<BuildTowerButton>()[0];
        screen.TowerBuildMenu!.disableMenuActionsExcept(kept);
        runFrames(5);
        Assert.Equal([kept], findButtons<BuildTowerButton>());
        // The first tap closes the menu, the second opens it anew, and the entries hidden before
        // must be back.
        tap(platform);
        tap(platform);
        Assert.Equal(Towers.Buildable.Count, findButtons<BuildTowerButton>().Length);
        Assert.Empty(Logged);
    }

    private static InputManager Hands => InputManager.Instance;

    private static T[] findButtons<T>() where T : ActionButton
    {
        var buttons = new List<T>();
        Scenes.findAll(buttons, includeInactive: false);
        // Leaves out buttons that wait in the cache, which the search can still find.
        return [.. buttons.Where(button => !button.IsInCacheOrIsBeingPreparedForCached)];
    }

    /// <summary>
    /// Checks before the first frame, so it costs no time when the goal is already reached, and
    /// fails after 1200 frames instead of waiting for ever.
    /// </summary>
    private static void runUntil(Func<bool> isReached)
    {
        for (var frame = 0; !isReached(); frame++)
        {
            Assert.True(frame < 60 * 20);
            runFrames();
        }
    }

    private void tap(TowerPlatform place) => tap(place.Position);

    /// <summary>
    /// Single makes this fail when the kind of button is missing or ambiguous.
    /// </summary>
    private void tapButton<T>() where T : ActionButton => tap(findButtons<T>().Single().Button.Transform.Position);

    /// <summary>In the order of the menu.</summary>
    private void tapEntry(string tower)
    {
        // The buttons stand in the order of the platform's upgrade actions, so the index of the
        // name is that of the button. An unknown name gives -1 and the indexing throws. With no
        // build button on display it does nothing, which the surplus tap after a purchase relies
        // on.
        var entries = platform.TowerMenuController!.AvailableMenuActions.OfType<UnitUpgrade>().ToArray();
        var index = Array.FindIndex(entries, step => step.UpgradeTemplate!.Name == tower);
        if (findButtons<BuildTowerButton>() is { Length: > 0 } buttons) tap(buttons[index].Button.Transform.Position);
    }

    /// <summary>
    /// Takes one frame between press and release and then framesAfter more. Small values imitate a
    /// hurried finger, while the default gives menus time to move.
    /// </summary>
    private void tap(Vector3 place, int framesAfter = 15)
    {
        var pixel = camera.worldToScreen(place).asVector2();
        Input.touchBegan(1, pixel);
        runFrames();
        Input.touchEnded(1, pixel);
        runFrames(framesAfter);
    }
}
