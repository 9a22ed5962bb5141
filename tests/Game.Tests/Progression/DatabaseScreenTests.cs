/*
 * Drives the tactical database of the main menu and reads what its three pages, for towers, aliens
 * and tutorials, then show. The constructor defines the content, loads the menu scene and takes
 * its managers. A test then opens the database with open, or jumps straight to an entry with
 * showTacticalDatabase. Discoveries decide which aliens can be looked at, so they are added before
 * the alien page is selected. Changes of screen and scrolling take time, which runFrames supplies.
 */
using Redoubt.Content;
using Redoubt.Engine;
using Redoubt.Engine.Tests;

namespace Redoubt.Tests.Progression;

public sealed class DatabaseScreenTests : EngineTest
{
    private readonly MainMenuManager menu;
    private readonly DiscoveryManager discoveries;

    public DatabaseScreenTests()
    {
        GameContent.define();
        Scenes.load(SceneLoader.MAIN_MENU_SCENE);
        runFrames(2);
        menu = MainMenuManager.Instance;
        discoveries = DiscoveryManager.Instance;
    }

    private TacticalDatabaseTowerClassInfoDisplayManager Humans => menu.tacticalDatabaseMenuManager.TacticalDatabaseTowerClassInfoDisplayManager;

    private TacticalDatabaseAlienInfoDisplayManager Aliens => menu.tacticalDatabaseMenuManager.TacticalDatabaseAlienInfoDisplayManager;

    private TacticalDatabaseTutorialInfoDisplayManager Tutorials => menu.tacticalDatabaseMenuManager.TacticalDatabaseTutorialInfoDisplayManager;

    [Fact]
    public void eachKindOfTowerRemembersItsCard()
    {
        open();
        Assert.Equal(("Machine Gun (Level 1)", 0), (Humans.detailedInfoHeader.Text, Humans.towersHorizontalScrollRect.Position.X));
        // On the first card a step back changes nothing: the two steps forward still end on level
        // 3, the third card.
        Humans.trySelectPreviousTower();
        Humans.trySelectNextTower();
        Humans.trySelectNextTower();
        runFrames(40);
        Assert.Equal("Machine Gun (Level 3)", Humans.detailedInfoHeader.Text);
        // Index 2 at 0.5, like index 3 at 0.75 for the Arc Tower further down, fits five evenly
        // spaced cards: 2 / 4 and 3 / 4.
        Assert.Equal(0.5f, Humans.towersHorizontalScrollRect.Position.X, 0.01f);

        Humans.tacticalDatabaseTowerClassButtons[^1].Button.click();
        // The tower classes share one set of cards. The Command Centre uses three of them, and the
        // rest are inactive.
        Assert.Equal(("Command Centre (Level 1)", 3), (Humans.detailedInfoHeader.Text, Humans.tacticalDatabaseTowerInfos.Count(card => card.SceneObject.Active)));
        Assert.False(Humans.tacticalDatabaseTowerInfos[0].towerStatsParent.Active);
        // These are more steps than three cards need, and the selection ends on the Roof Gun.
        for (var i = 0; i < 5; i++) Humans.trySelectNextTower();
        Assert.Equal("Roof Gun", Humans.detailedInfoHeader.Text);

        Humans.tacticalDatabaseTowerClassButtons[0].Button.click();
        // No frame runs between the click and these checks, so the remembered card and its scroll
        // position must be back at once.
        Assert.Equal("Machine Gun (Level 3)", Humans.detailedInfoHeader.Text);
        Assert.Equal(0.5f, Humans.towersHorizontalScrollRect.Position.X, 0.01f);
        Assert.Empty(Logged);
    }

    [Fact]
    public void aSwipeGoesToTheNextCard()
    {
        open();
        swipe(-30);
        Assert.Equal("Machine Gun (Level 2)", Humans.detailedInfoHeader.Text);
        // The first swipe back leads from level 2 to level 1, and the second finds no card before
        // it.
        swipe(200);
        swipe(200);
        Assert.Equal("Machine Gun (Level 1)", Humans.detailedInfoHeader.Text);

        void swipe(float way)
        {
            // The finger starts on the second card, whose place is read anew for each swipe
            // because the list has scrolled since.
            var card = Humans.tacticalDatabaseTowerInfos[1].getComponent<RectTransform>()!.getRectInScreenSpace().Centre;
            Input.touchBegan(1, card);
            // Each phase of the touch gets a frame of its own, and the 40 frames at the end let
            // the list come to rest on a card.
            runFrames();
            Input.touchMoved(1, card + new System.Numerics.Vector2(way, 0));
            runFrames();
            Input.touchEnded(1, card + new System.Numerics.Vector2(way, 0));
            runFrames(40);
        }
    }

    [Fact]
    public void onlyThoseWhomThePlayerHasMetAreShown()
    {
        open();
        menu.tacticalDatabaseMenuManager.onAliensSelected();
        runFrames(1);
        Assert.Equal(("", false), (Aliens.detailedInfoHeader.Text, Aliens.infoButtons.Any(button => button.Button.IsInteractable)));

        discoveries.addDiscoveredEnemyUnit(TacticalDatabase.Crusher.UniqueId);
        // Going to the other page and back makes the alien page take up the new discovery.
        menu.tacticalDatabaseMenuManager.onHumansSelected();
        menu.tacticalDatabaseMenuManager.onAliensSelected();
        Aliens.infoButtons.Single(button => button.Button.IsInteractable).Button.click();
        Assert.Equal(("Crusher", TacticalDatabase.Crusher.Health.ToString()), (Aliens.detailedInfoHeader.Text, Aliens.healthText.Text));
        Assert.Equal("TOUGH ", Aliens.armourText.Text);
        // The Brain has not been met, so even a direct request for it shows neither name nor
        // details.
        menu.showTacticalDatabase(TacticalDatabase.Brain);
        Assert.Equal(("", false), (Aliens.detailedInfoHeader.Text, Aliens.detailParent.Active));
        Assert.Empty(Logged);
    }

    /// <summary>As from a notification, while another screen is open.</summary>
    [Fact]
    public void anEntryOpensFromAnyScreen()
    {
        discoveries.addDiscoveredTutorialEntry(TacticalDatabase.StartingWaves.UniqueId);
        discoveries.addDiscoveredTutorialEntry(TacticalDatabase.Elites.UniqueId);
        // The database was not opened first, so this call has to change the screen as well, and
        // the 70 frames cover that change.
        menu.showTacticalDatabase(TacticalDatabase.Elites);
        runFrames(70);
        Assert.True(Tutorials.SceneObject.ActiveInHierarchy && menu.tacticalDatabaseMainMenuButton.IsActive);
        Assert.Equal(("Elites", 0f), (Tutorials.detailedInfoHeader.Text, Tutorials.list!.Position.Y));

        // With the database already open, the page, the card and the scroll position change
        // without a frame in between.
        menu.showTacticalDatabase(TacticalDatabase.ArcTower);
        Assert.Equal(("Arc Tower (Level 4)", false), (Humans.detailedInfoHeader.Text, Tutorials.SceneObject.Active));
        Assert.Equal(0.75f, Humans.towersHorizontalScrollRect.Position.X, 0.01f);
        Assert.Empty(Logged);
    }

    [Fact]
    public void theDatabaseIsReadByKeysAndNothingCoversIt()
    {
        discoveries.addDiscoveredEnemyUnit(TacticalDatabase.Ripper.UniqueId);
        discoveries.addDiscoveredEnemyUnit(TacticalDatabase.Crusher.UniqueId);
        var notifications = PlayerNotificationManager.Instance.SceneObject;
        Assert.True(notifications.ActiveInHierarchy);
        open();
        Assert.False(notifications.ActiveInHierarchy);
        press(Key.Down);
        Assert.Equal("Flame Thrower (Level 1)", Humans.detailedInfoHeader.Text);

        menu.tacticalDatabaseMenuManager.onAliensSelected();
        runFrames(1);
        Assert.Equal("Ripper", Aliens.detailedInfoHeader.Text);
        // Up on the first entry stays there. If it wrapped round between the two known aliens,
        // Down would lead back to the Ripper.
        press(Key.Up);
        press(Key.Down);
        Assert.Equal("Crusher", Aliens.detailedInfoHeader.Text);
        press(Key.Escape);
        runFrames(70);
        Assert.True(notifications.ActiveInHierarchy);
        Assert.Empty(Logged);

        static void press(Key key)
        {
            Input.keyPressed(key);
            runFrames(1);
            Input.keyReleased(key);
        }
    }

    [Fact]
    public void everyUnitMovesOnItsPageAndIsSharp()
    {
        open();
        var entries = Aliens.infoButtons.Concat(Tutorials.infoButtons).Select(button => button.Entry)
            .Concat(Humans.tacticalDatabaseTowerClassButtons.SelectMany(button => button.TowerInfos)).ToHashSet();
        // Compared as sets: no entry may be missing from the pages, and the pages may hold none
        // that All lacks.
        Assert.Equal(TacticalDatabase.All.ToHashSet(), entries);
        foreach (var entry in entries.OfType<UnitInfo>())
        {
            var film = entry.Film!();
            // Takes 60 samples, evenly spread from the start to 59/60 of the film. At least five
            // different sprites among them count as movement.
            var sprites = Enumerable.Range(0, 60).Select(i => film.at(film.Duration * i / 60)).Distinct().ToList();
            Assert.True(sprites.Count > 4, entry.TitleName);
            // "./studio bake" makes them.
            Assert.True(sprites.TrueForAll(sprite => sprite.CloseUp is not null), $"{entry.TitleName} has no close-ups.");
        }
    }

    /// <summary>
    /// Clicks the main menu's button and waits until the change of screens is over.
    /// </summary>
    private void open()
    {
        menu.tacticalDatabaseMainMenuButton.Button.click();
        runFrames(70);
    }
}
