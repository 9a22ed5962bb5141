/*
 * Checks how taps, the Escape key, camera moves and scripts change what is selected. The
 * constructor sets up a level with a clickable background, addBuilding places units that note
 * "+name" and "-name" when selected and deselected, and each test compares that record with the
 * expected order. Hands holds the current selection, and its AreInGameButtonsEnabled switch
 * decides whether taps may change it.
 */
using System.Numerics;
using Redoubt.Engine;
using Redoubt.Tests.Presentation;

namespace Redoubt.Tests.BattleUI;

public sealed class SelectionTests : BattleViewTest
{
    public SelectionTests()
    {
        new SceneObject("Level").add<SceneManager>();
        // Lies on the same layer as the selectors but far behind them at z = 40, so a tap reaches
        // it where no building is in the way, and notes "ground".
        var background = new SceneObject("Background") { Layer = GlobalLayers.selector };
        background.Transform.Position = new(0, 0, 40);
        background.add<BoxCollider>(box => box.Size = new(30, 30, 1));
        Hands.OnBackgroundPointerClickReleaseCallback.add(() => Events.Add("ground"));
        runFrames(5);
    }

    [Fact]
    public void tapsGoThroughThoseThatHideEachOther()
    {
        var front = addBuilding("front", new(2, 0, -1));
        addBuilding("back", new(2, 0, 1));
        tap(new(2, 0, 0));
        tap(new(2, 0, 0));
        tap(new(2, 0, 0));
        // The nearer one, at z = -1, comes first; each further tap at the same spot lets go of one
        // and takes the next, and after the last it starts again at the front.
        Assert.Equal("+front -front +back -back +front", takeEvents());
        tap(new(-3, 0, 0));
        // A tap on the ground doesn't deselect by itself: no "-front" is noted, and front is still
        // selected for the next step.
        Assert.Equal("ground", takeEvents());
        // Switches off the selector, not the building. Back is now alone under the finger, so the
        // first tap takes it and the second lets go of it instead of moving on.
        front.SceneObject.Active = false;
        tap(new(2, 0, 0));
        tap(new(2, 0, 0));
        Assert.Equal("-front +back -back", takeEvents());
    }

    [Fact]
    public void aTapThatJustMissesStillSelects()
    {
        addBuilding("small", default);
        // Two taps bracket the tolerance: 0.57 from the middle still selects, 1.2 already meets
        // the ground.
        tap(new(0.57f, 0, 0));
        Assert.Equal("+small", takeEvents());
        tap(new(1.2f, 0, 0));
        Assert.Equal("ground", takeEvents());
    }

    [Fact]
    public void tutorialsDecideWhatIsSelected()
    {
        var selector = addBuilding("a", default);
        Hands.AreInGameButtonsEnabled = false;
        tap(default);
        Assert.Equal("", takeEvents());
        // Forcing works although buttons are disabled. The tap and the camera move that follow
        // would normally end the selection, but while the switch is off they leave it alone.
        selector.select(forceSelect: true);
        tap(default);
        View.Position2D += new Vector2(1, 0);
        Assert.Equal("+a", takeEvents());
        selector.select(forceSelect: true);
        // Forcing the unit that is selected already lets go of it and takes it again, so both
        // callbacks run.
        Assert.Equal("-a +a", takeEvents());
        Assert.Same(selector, Hands.CurrentSelection);
        Hands.forceDeselectAllInstantly();
        Assert.Equal("-a", takeEvents());
        Assert.Null(Hands.CurrentSelection);
    }

    [Fact]
    public void escapeLetsGoBeforeItOpensTheMenu()
    {
        var screen = new SceneObject("Interface").add<InGameUIManager>();
        // The test starts the level itself before it presses Escape, as the menu is part of a
        // running level.
        Scenes.findFirst<SceneManager>(includeInactive: false)!.startLevel();
        runFrames();
        addBuilding("a", default);
        tap(default);
        pressEscape();
        Assert.Equal(("+a -a", false), (takeEvents(), screen.IsInGameMenuOpen));
        pressEscape();
        Assert.True(screen.IsInGameMenuOpen);

        static void pressEscape()
        {
            Input.keyPressed(Key.Escape);
            Input.keyReleased(Key.Escape);
            runFrames(3);
        }
    }

    [Fact]
    public void aMovingViewLetsGoUnlessTheSelectionIsPinned()
    {
        var selector = addBuilding("a", default);
        tap(default);
        selector.Unit.IsSelectionPinned = true;
        View.Position2D += new Vector2(1, 0);
        selector.Unit.IsSelectionPinned = false;
        // Neither the pinned move nor the unpinning itself deselects. The next change of the view
        // does, and a zoom counts as much as a move.
        Assert.Equal("+a", takeEvents());
        View.OrthographicSize += 1;
        Assert.Equal("-a", takeEvents());
    }

    [Fact]
    public void anAbilityIsGivenTheTowerOfThePlatform()
    {
        var platform = (Building)addBuilding("platform", default).Unit;
        var wall = (Building)addBuilding("wall", new(3, 0, 0)).Unit;
        wall.Kind = SecondaryLayer.FortificationWall;
        // Stands far from the taps at x = 100, so it can be handed over just by way of the
        // platform.
        var tower = (Building)addBuilding("tower", new(100, 0, 0)).Unit;
        tower.Kind = SecondaryLayer.PlayerTowerUnit;
        Hands.OnInputModeChangeCallback.add((before, now) => Events.Add($"{before}>{now}"));
        Hands.switchToSelectPlayerUnitForSpecialAbility(unit => Events.Add(unit.SceneObject.Name));
        // Throws away the event of the mode change, so the next check sees what the taps do.
        takeEvents();
        tap(default);
        tap(new(3, 0, 0));
        // Without a tower the platform offers itself, and its layer isn't that of a tower, so it
        // is refused like the wall. Neither is selected, as this mode takes the taps for itself.
        Assert.Equal("", takeEvents());
        platform.Tower = tower;
        tap(default);
        Assert.Equal("tower", takeEvents());
        Hands.resetInputMode();
        tap(default);
        // The mode outlasts a successful pick and ends with the reset; after that a tap selects
        // again.
        Assert.Equal("SelectPlayerUnitForSpecialAbility>Standard +platform", takeEvents());
    }

    [Fact]
    public void theReticleSnapsOntoItsUnitAndLeavesWithIt()
    {
        var reticle = new SceneObject("Reticle").add<SpriteRenderer>(renderer => renderer.Sprite = TestSheets.create("Reticle", 1, 1).First).SceneObject
            .add<UnitSelectionReticle>();
        var unit = addBuilding("a", new(2, 1, 0)).Unit;
        reticle.display(unit, GlobalSortingsLayers.UI, 0);
        var brackets = reticle.getComponent<SpriteRenderer>()!;
        // The brackets start at twice their final size and close in to 1 within 15 frames.
        Assert.Equal(new Vector2(2), brackets.SlicedSize);
        runFrames(15);
        Assert.Equal(new Vector2(1), brackets.SlicedSize);
        Assert.Equal(new Vector2(2, 1), reticle.Position2D);
        unit.SceneObject.destroy();
        runFrames(2);
        Assert.Null(reticle.SelectedUnit);
        Assert.False(reticle.SceneObject.Active);
    }

    [Fact]
    public void anEnemyTakesTheSelectionUnlessATutorialHoldsItAndLosesItWithItsLife()
    {
        new SceneObject("Interface").add<InGameUIManager>();
        runFrames();
        addBuilding("a", default);
        // Created inactive, so that it comes to life after its renderer, collider and unit are in
        // place.
        var body = new SceneObject("Enemy", active: false) { Layer = GlobalLayers.enemyUnit };
        body.Transform.Position = new(3, 0, 0);
        body.add<SpriteRenderer>();
        body.add<SphereCollider>();
        var enemy = body.add<EnemyUnit>();
        body.Active = true;
        tap(default);
        Hands.AreInGameButtonsEnabled = false;
        tap(new(3, 0, 0));
        // With buttons disabled the enemy can't take the selection from the building.
        Assert.Equal("+a", takeEvents());
        Hands.AreInGameButtonsEnabled = true;
        tap(new(3, 0, 0));
        Assert.Equal("-a", takeEvents());
        Assert.Same(enemy, Hands.CurrentSelection);
        // Releasing the enemy must clear the selection, or Hands would keep pointing at a unit
        // that is out of play.
        enemy.onRelease();
        Assert.Null(Hands.CurrentSelection);
    }

    /// <summary>
    /// Builds a unit with a child that catches the taps. The building stays inactive until its
    /// parts and callbacks are complete, and the selector that is returned leads back to it through
    /// Unit.
    /// </summary>
    private UnitSelector addBuilding(string name, Vector3 place)
    {
        var building = new SceneObject(name, active: false);
        building.Transform.Position = place;
        building.add<SpriteRenderer>();
        building.add<BoxCollider>();
        var unit = building.add<Building>();
        unit.OnSelectedCallback.add(() => Events.Add("+" + name));
        unit.OnDeselectedCallback.add(() => Events.Add("-" + name));
        var selector = new SceneObject("Selector", building) { Layer = GlobalLayers.selector };
        selector.add<BoxCollider>();
        var result = selector.add<UnitSelector>();
        building.Active = true;
        return result;
    }

    private sealed class Building : Unit
    {
        public SecondaryLayer Kind { set => SecondaryLayer = value; }

        public Unit? Tower { get; set; }

        /// <summary>
        /// Falls back to the unit itself, so a building without a tower is judged by its own layer.
        /// </summary>
        public override Unit? UnitForSpecialAbility => Tower ?? this;
    }
}
